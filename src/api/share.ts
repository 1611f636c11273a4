import { voidPromise } from '@radio/toolkit';
import { getMaxiPlayerScreenTexts } from '@/config/getters';
import { placeholderTranslator } from '@/config/placeholders';
import { deviceFacts } from '@/platform/deviceFacts';
import { shareSheet } from '@/platform/share';

const QUOTED_PLACEHOLDER = '"%%%TEXT%%%"';

/** Phones of one maker take the link apart from the text, the others only within it. */
export const share = (sentence: string, link?: string): void => {
  const content =
    deviceFacts.os === 'ios'
      ? { message: `${sentence} \n\n`, url: link }
      : { message: link ? `${sentence} \n\n ${link}` : sentence };
  voidPromise(shareSheet.share(content));
};

export const shareTeaser = (
  link: string | undefined,
  title: string,
  suffix: string,
  audio = true,
): void => {
  const texts = getMaxiPlayerScreenTexts();
  const template = audio ? texts?.outgoingAudioShareMessage : texts?.outgoingVideoShareMessage;
  const [before = '', between = ''] = (template ?? '').split(QUOTED_PLACEHOLDER);
  share(`${before}"${title}"${between}${suffix}`, link);
};

export const shareStory = (link: string | undefined, title: string): void => {
  const template = getMaxiPlayerScreenTexts()?.outgoingStoryShareMessage ?? '';
  const [before = '', after = ''] = template.split(QUOTED_PLACEHOLDER);
  share(`${before}"${title}"${after}`, link);
};

export const shareSendung = (title: string, link: string | undefined): void => {
  const template = getMaxiPlayerScreenTexts()?.outgoingSendungShareMessage;
  share(template ? placeholderTranslator(template, { title }) : title, link);
};
