import { handleError } from '@radio/toolkit';
import { type CDSDocument, CDSMediaTypeEnum } from '@/api/model';
import { getLinkTarget, getTelAddress } from './linkTarget';
import { openUrl } from './openUrl';
import { links } from '@/platform/links';

export const openTelLink = async (number: string): Promise<void> => {
  try {
    await links.open(getTelAddress(number));
  } catch (error) {
    handleError(error, { topic: 'linking:openTelLink' });
  }
};

/** Starts a new e-mail; the address is expected in "mailto:" form. */
export const openEmailLink = async (address: string): Promise<void> => {
  try {
    if (await links.canOpen(address)) await links.open(address);
  } catch (error) {
    handleError(error, { topic: 'linking:email', skip: { capture: true } });
  }
};

/** Opens a pressed link or address of a text: a web page or a new e-mail, and nothing else. */
export const handlePressLink = async (part: string): Promise<void> => {
  try {
    const target = getLinkTarget(part);
    await (target.startsWith('mailto:') ? openEmailLink(target) : openUrl(target));
  } catch (error) {
    handleError(error, {
      topic: 'linkedTextHelper:handlePressLink',
      extra: { file: 'linkedTextHelper', location: 'handlePressLink', part },
    });
  }
};

/** Opens a link of an HTML text: a web page here, a page of the app with `onNavigate`. */
export const aTagLinkClicked = async (
  document: CDSDocument,
  onNavigate: () => void,
): Promise<void> => {
  switch (document.mediaType) {
    case CDSMediaTypeEnum.Link:
      return handlePressLink(document.shareLink ?? '');
    case CDSMediaTypeEnum.Beitrag:
      return handlePressLink(document.teaser?.shareLink ?? '');
    case CDSMediaTypeEnum.LabeledFilter:
    case CDSMediaTypeEnum.SendereihenDoc:
    case CDSMediaTypeEnum.Audio:
    case CDSMediaTypeEnum.Video:
      onNavigate();
  }
};
