import { qrxImageParser } from '@/api/images';
import { type CDSDocument } from '@/api/model';
import { getMessengerScreenTexts } from '@/config/getters';
import { placeholderTranslator } from '@/config/placeholders';
import { navigate } from '@/signals/navigation';
import { closePlayer } from '@/signals/pages';
import { type QuasslContext, setQuasslContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';

type Topic = 'audio' | 'video' | 'podcast';
type Texts = ReturnType<typeof getMessengerScreenTexts>;

/** What the listener is asked about the document, before the first word of their own. */
const openings: Record<Topic, (item: CDSDocument, texts: Texts) => string> = {
  audio: ({ programmeName }, texts) =>
    programmeName ? texts.initMessagePodcastEpisode : texts.initMessageAudio,
  video: (_item, texts) => texts.initMessageVideo,
  podcast: (_item, texts) => texts.initMessagePodcast,
};

const labels: Record<Topic, string> = { audio: 'Audio', video: 'Video', podcast: 'Sendung' };

/** What the editors need to know of the document that a message is about. */
export const getMessengerContext = (topic: Topic, item: CDSDocument): QuasslContext => {
  const { title = '', shareLink, teaserImage } = item;
  const programme = topic === 'podcast' ? '' : (item.programmeName ?? '');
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

/** Opens the chat with the station, with a context about that, or as the listener left it. */
export const openMessenger = (context?: QuasslContext): void => {
  if (context) store.dispatch(setQuasslContext(context));
  navigate('Home', { screen: 'MessengerTab', params: { screen: 'QuasslMessenger' } });
  closePlayer();
};

const makeHook = (topic: Topic) => (item: CDSDocument) => (): void =>
  openMessenger(getMessengerContext(topic, item));

export const useOpenMessengerAudio = makeHook('audio');
export const useOpenMessengerVideo = makeHook('video');
export const useOpenMessengerPodcast = makeHook('podcast');
