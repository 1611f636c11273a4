import { handleError, setSourceOfEntryPiano, type SourceOfEntry } from '@radio/toolkit';
import { type CDSDocument, CDSMediaTypeEnum } from '@/api/model';
import { getEbboConfig } from '@/config/getters';
import { getErrorMessageFromEbbo, showErrorAlert } from '@/config/userMessages';
import { urlToTeaser } from '@/player/converters';
import { openPage } from '@/signals/pages';
import { type DetailParams } from '@/signals/routes';
import { SOURCE_OF_ENTRY } from '@/tracking/tables';
import { LINK_PREFIX } from './linking';
import { openLink } from './links';

/** Shows a web page over the app; settles when it is closed. */
export type OpenWebPage = (url: string) => Promise<void>;

/** A tap on the player's notification: it opens the app, and that is all. */
const PLAYER_PREFIX = 'trackplayer://';

const pages: Partial<Record<string, 'AudioDetail' | 'VideoDetail' | 'SendungDetail'>> = {
  [CDSMediaTypeEnum.Audio]: 'AudioDetail',
  [CDSMediaTypeEnum.Video]: 'VideoDetail',
  [CDSMediaTypeEnum.LabeledFilter]: 'SendungDetail',
} satisfies Partial<Record<string, keyof DetailParams>>;

const parse = (link: string): URL | undefined => {
  try {
    return new URL(link);
  } catch {
    return undefined;
  }
};

/** What the link itself says of the campaign that it belongs to; else what is known without it. */
const getSourceOfEntry = ({ searchParams }: URL, known: SourceOfEntry = {}): SourceOfEntry => ({
  medium: searchParams.get('at_medium') ?? known.medium ?? SOURCE_OF_ENTRY.STANDARD,
  campaign: searchParams.get('at_campaign') ?? known.campaign ?? '',
  content: searchParams.get('at_content') ?? known.content ?? '',
  at_adtype: searchParams.get('at_adtype') ?? '',
});

const getShareLinkSourceOfEntry = (url: URL, { shareLink, title }: CDSDocument): SourceOfEntry =>
  getSourceOfEntry(url, { medium: SOURCE_OF_ENTRY.SHARELINK, campaign: shareLink, content: title });

/** The way in that counts: a web page may have been closed by the next link. */
let lastLink: URL | undefined;

const followWebLink = async (url: URL, link: string, openWebPage: OpenWebPage): Promise<void> => {
  const document = await urlToTeaser(link);
  const page = pages[document?.mediaType ?? ''];
  if (document?.uuid && page) {
    // The page's own report is the first that tells of the way in.
    setSourceOfEntryPiano(getShareLinkSourceOfEntry(url, document));
    openPage(page, { itemUUID: document.uuid });
  } else {
    await openWebPage(link);
    if (lastLink === url) setSourceOfEntryPiano(getSourceOfEntry(url));
  }
};

/**
 * A link that has reached the app from outside: a page of the app, a document of the station's web
 * site, or any other web page. Everything else opens nothing: other apps can hand over anything.
 */
export const followLink = async (link: string, openWebPage: OpenWebPage): Promise<void> => {
  if (link.startsWith(PLAYER_PREFIX) || getEbboConfig().deeplinkIgnoreList.includes(link)) return;
  const url = parse(link);
  lastLink = url;
  try {
    if (url && link.startsWith(LINK_PREFIX)) {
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
