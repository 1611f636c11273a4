import { voidPromise } from '@radio/toolkit';
import { getMaxiPlayerScreenTexts } from '@/config/getters';
import { placeholderTranslator } from '@/config/placeholders';
import { deviceFacts } from '@/platform/deviceFacts';
import { shareSheet } from '@/platform/share';

const QUOTED_PLACEHOLDER = '"%%%TEXT%%%"';

/** iOS takes the link as a separate field; Android only shares a link that is part of the text. */
const showSheet = (sentence: string, link?: string): Promise<unknown> => {
  // For an empty link, iOS would share the folder that the app is in.
  if (!link) return shareSheet.share({ message: sentence });
  return shareSheet.share(
    deviceFacts.os === 'ios'
      ? { message: `${sentence} \n\n`, url: link }
      : { message: `${sentence} \n\n ${link}` },
  );
};

export const share = (sentence: string, link?: string): void =>
  voidPromise(showSheet(sentence, link));

/** What follows the title. The second placeholder stands for the programme; not all texts have it. */
const getEnding = ([, between = '', end]: string[], title: string, programme: string): string => {
  if (end === undefined) return between;
  // Otherwise the sentence would end with "von", or name the title twice.
  return programme && programme !== title ? `${between}${programme}` : '';
};

export const shareTeaser = (
  link: string | undefined,
  title: string,
  programme: string,
  audio = true,
): void => {
  const texts = getMaxiPlayerScreenTexts();
  const template = audio ? texts.outgoingAudioShareMessage : texts.outgoingVideoShareMessage;
  const pieces = template.split(QUOTED_PLACEHOLDER);
  share(`${pieces[0]}"${title}"${getEnding(pieces, title, programme)}`, link);
};

export const shareStory = (link: string | undefined, title: string): void => {
  const template = getMaxiPlayerScreenTexts().outgoingStoryShareMessage;
  const [before = '', after = ''] = template.split(QUOTED_PLACEHOLDER);
  share(`${before}"${title}"${after}`, link);
};

export const shareSendung = (title: string, link: string | undefined): void => {
  const template = getMaxiPlayerScreenTexts().outgoingSendungShareMessage;
  share(template ? placeholderTranslator(template, { title }) : title, link);
};
