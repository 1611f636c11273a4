import { handleError, setSourceOfEntryPiano, type SourceOfEntry } from '@radio/toolkit';
import { type CDSDocument, CDSMediaTypeEnum } from '@/api/model';
import { urlToTeaser } from '@/api/urlToTeaser';
import { getEbboConfig } from '@/config/getters';
import { getErrorMessageFromEbbo, showErrorAlert } from '@/config/userMessages';
import { PageWantedObservable } from '@/signals/layers';
import { openPage } from '@/signals/pages';
import { SOURCE_OF_ENTRY } from '@/tracking/tables';
import { openLink } from './links';
import { isAppLink } from './pageAddresses';

/** Shows a web page over the app; resolves when it is closed. */
export type OpenWebPage = (url: string) => Promise<void>;

/** The link of the player's notification, which only opens the app. */
const PLAYER_PREFIX = 'trackplayer://';

const pages: Partial<Record<string, 'AudioDetail' | 'VideoDetail' | 'SendungDetail'>> = {
  [CDSMediaTypeEnum.Audio]: 'AudioDetail',
  [CDSMediaTypeEnum.Video]: 'VideoDetail',
  [CDSMediaTypeEnum.LabeledFilter]: 'SendungDetail',
};

const parse = (link: string): URL | undefined => {
  try {
    return new URL(link);
  } catch {
    return undefined;
  }
};

/** The campaign parameters of the link; missing ones are taken from `known`. */
const getSourceOfEntry = ({ searchParams }: URL, known: SourceOfEntry = {}): SourceOfEntry => ({
  medium: searchParams.get('at_medium') ?? known.medium ?? SOURCE_OF_ENTRY.STANDARD,
  campaign: searchParams.get('at_campaign') ?? known.campaign ?? '',
  content: searchParams.get('at_content') ?? known.content ?? '',
  at_adtype: searchParams.get('at_adtype') ?? '',
});

const getShareLinkSourceOfEntry = (url: URL, { shareLink, title }: CDSDocument): SourceOfEntry =>
  getSourceOfEntry(url, { medium: SOURCE_OF_ENTRY.SHARELINK, campaign: shareLink, content: title });

/** The latest link, unless another page has been opened since then. */
let lastLink: URL | undefined;
PageWantedObservable.subscribe(() => (lastLink = undefined));

const followWebLink = async (url: URL, link: string, openWebPage: OpenWebPage): Promise<void> => {
  const document = await urlToTeaser(link);
  // A slow answer must not cover the page of a later link or notification.
  if (lastLink !== url) return;
  const page = pages[document?.mediaType ?? ''];
  if (document?.uuid && page) {
    // Set before the page opens, because the page's first analytics event contains it.
    setSourceOfEntryPiano(getShareLinkSourceOfEntry(url, document));
    openPage(page, { itemUUID: document.uuid });
  } else {
    await openWebPage(link);
    // If something else has closed the web page, its campaign no longer counts.
    if (lastLink === url) setSourceOfEntryPiano(getSourceOfEntry(url));
  }
};

/**
 * Opens a link from outside the app: a page of the app, a document of the station's web site, or
 * another web page. Other links are ignored, because other apps can send anything.
 */
export const navigateToLinkedURL = async (
  link: string,
  openWebPage: OpenWebPage,
): Promise<void> => {
  if (link.startsWith(PLAYER_PREFIX) || getEbboConfig().deeplinkIgnoreList.includes(link)) return;
  const url = parse(link);
  lastLink = url;
  try {
    if (url && isAppLink(link)) {
      setSourceOfEntryPiano(getSourceOfEntry(url));
      openLink(link);
    } else if (url && ['http:', 'https:'].includes(url.protocol)) {
      await followWebLink(url, link, openWebPage);
    }
  } catch (error) {
    const { title, message } = getErrorMessageFromEbbo('audioNotAvailable');
    showErrorAlert(title, message);
    handleError(error, {
      topic: 'appStartHelper:handleLinkingURL',
      message: 'Could not start an audio from URL',
    });
  }
};
