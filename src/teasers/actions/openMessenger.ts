/*
 * Turns a press on an audio, video or podcast into a chat with a prepared first message. The topic
 * picks the opening text and a label, and the document supplies title, programme, link and
 * picture. The context is built and stored only inside the callback given to
 * continueFormContextAlert, so nothing is dispatched before that callback runs.
 */
import { qrxImageParser } from '@/api/images';
import { type CDSDocument } from '@/api/model';
import { getMessengerScreenTexts } from '@/config/getters';
import { placeholderTranslator } from '@/config/placeholders';
import { type MessengerHandOffContext, setQuasslContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { continueFormContextAlert, openChat } from './openChat';

type Topic = 'audio' | 'video' | 'podcast';
type Texts = ReturnType<typeof getMessengerScreenTexts>;

/** The chat's first message about the document. */
const openings: Record<Topic, (item: CDSDocument, texts: Texts) => string> = {
  // An audio with a programme name counts as an episode; an absent or empty name selects the
  // general audio text.
  audio: ({ programmeName }, texts) =>
    programmeName ? texts.initMessagePodcastEpisode : texts.initMessageAudio,
  video: (_item, texts) => texts.initMessageVideo,
  podcast: (_item, texts) => texts.initMessagePodcast,
};

const labels: Record<Topic, string> = { audio: 'Audio', video: 'Video', podcast: 'Sendung' };

/** Episodes and videos belong to a programme, whose name tells more than their title. */
const getProgramme = (topic: Topic, { programmeName = '' }: CDSDocument): string =>
  topic === 'podcast' ? '' : programmeName;

/** The context that the editors get with a message about a document. */
const getMessengerContext = (topic: Topic, item: CDSDocument): MessengerHandOffContext => {
  const { title = '', shareLink, teaserImage } = item;
  // Empty for a podcast or a document without a programme. The filters below then drop it: an
  // audio titled "X" without a programme gets the labels ["Audio"] and the media title "X", with
  // no leading space.
  const programme = getProgramme(topic, item);
  const opening = openings[topic](item, getMessengerScreenTexts());
  return {
    initialMessages: [placeholderTranslator(opening, { title, sendung: programme })],
    labels: [labels[topic], topic === 'podcast' ? title : programme].filter(Boolean),
    media: {
      type: topic,
      url: shareLink,
      title: [programme, title].filter(Boolean).join(' '),
      imageUrl: teaserImage?.url ? qrxImageParser(teaserImage.url, 'square-xs') : undefined,
    },
  };
};

/** Opens the chat with a first message about a document. */
export const openMessengerAbout = (topic: Topic, item: CDSDocument): void => {
  // An empty name falls back to the label, so a video without a programme is announced as "Video".
  const name = topic === 'podcast' ? item.title : getProgramme(topic, item);
  continueFormContextAlert({
    newContext: { topic: name || labels[topic] },
    onSelectNewContext: (abortedExistingDialog) => {
      // Dispatched before openChat, so the context is already in the store when the chat opens.
      store.dispatch(setQuasslContext(getMessengerContext(topic, item)));
      openChat({ abortedExistingDialog });
    },
  });
};

const makeHook = (topic: Topic) => (item: CDSDocument) => (): void =>
  openMessengerAbout(topic, item);

export const useOpenMessengerAudio = makeHook('audio');
export const useOpenMessengerVideo = makeHook('video');
export const useOpenMessengerPodcast = makeHook('podcast');
