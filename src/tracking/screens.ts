/*
 * Builds the analytics properties of a page, sends them as a page display and remembers them for
 * later use. `trackPageDisplay` gets the row from pages.ts, adds the station's texts and the
 * listener's library counts, and hands the result to the event gate. Two module variables keep the
 * last main screen, which is reported again when an overlay closes, and the last remembered page,
 * to which playback is credited. An unknown name is still sent, with empty chapters, but is never
 * remembered.
 */
import { handleError, type PageFields } from '@radio/toolkit';
import { station } from '@/config/buildConstants';
import { getEndpointConfig } from '@/config/getters';
import { watchPage } from '@/signals/navigation';
import {
  getAllFavoriteAudioUuids,
  getAllFavoriteSendungUuids,
  getAllOfflineAudios,
} from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';
import { trackPageDisplayEvent } from './gates';
import { getPage, type ScreenTrackingParams } from './pages';
import { PAGE_CHAPTER_ONE_STATION_MAP, TRACKING_SCREEN_NAMES as names } from './tables';

export type ScreenTrackingProps = PageFields & { doTracking: boolean };

const BYTES_PER_MEGA = 1024 * 1024;

/** Known names without a page of their own. */
const namesWithoutPage: string[] = [names.DETAIL_SCREEN, names.LAST_SCREEN];
/**
 * Kept as long as the module is loaded, so a page opened repeatedly causes one report only.
 */
const reportedNames = new Set<string>();

const reportUnknown = (screenName: string): void => {
  if (namesWithoutPage.includes(screenName) || reportedNames.has(screenName)) return;
  reportedNames.add(screenName);
  handleError(new Error(`No page is known for "${screenName}"`), {
    topic: 'trackingScreens:getSourceScreenProperties',
    level: 'warning',
  });
};

/** The properties of a page for the analytics service. */
export const getSourceScreenProperties = (
  screenName: string,
  params: ScreenTrackingParams = {},
): ScreenTrackingProps => {
  // Read on every call, so a configuration that arrives later applies from the next page on.
  const { brand, siteLevel2 } = getEndpointConfig().trackingConfiguration;
  const page = getPage(screenName, { ...params, brand, stationName: station });
  if (!page) reportUnknown(screenName);
  // `openedFrom` goes before the station's text. An unknown page gets an empty chapter.
  const pageChapterOne =
    page?.openedFrom ?? (page ? PAGE_CHAPTER_ONE_STATION_MAP[station][page.one] : '');
  // Drops missing and empty chapters from the joined name only. An audio page without `param2`
  // joins its title directly after "Audio", while the title is still sent as chapter three.
  const laterChapters = [page?.two, page?.three, page?.four].filter(Boolean);
  return {
    title: page?.title ?? screenName,
    pageChapterOne,
    pageChapterTwo: page?.two ?? '',
    contentType: page?.type ?? '',
    quelle: params.contentCreator ?? '',
    page: [siteLevel2, pageChapterOne, ...laterChapters].join('_'),
    additionalInfo: {
      pageChapterThree: page?.three ?? '',
      pageChapterFour: page?.four ?? '',
      contentID: params.sophoraId,
      contentCreator: params.contentCreator,
      redaktionellerStand: params.lastEditoralUpdate,
    },
    doTracking: true,
  };
};

/**
 * The screens to which a closing overlay can return in the reports.
 */
const mainScreens: string[] = [
  names.DISCOVER_SCREEN,
  names.PLAYLIST_SCREEN,
  names.EPG_SCREEN,
  names.AUDIO_FAVORITES_SCREEN,
  names.PODCAST_FAVORITES_SCREEN,
  names.FAVORITES_ALL_SCREEN,
  names.PODCAST_DETAIL_SCREEN,
  names.CONTACT_SCREEN,
];

/**
 * A name added to the table is remembered by default, unless it is also listed below.
 */
const knownScreens: string[] = Object.values(names);

/** Pages that aren't remembered: playback that starts there counts for the previous page. */
const unrememberedScreens: string[] = [
  names.SEARCH_SCREEN,
  names.SEARCH_RESULTS,
  names.OVERVIEW,
  names.BACKGROUND,
  names.DETAIL_SCREEN,
];

/**
 * After "Entdecken" and then "Menü", this still holds "Entdecken", while `lastPageProps` holds
 * "Menü".
 */
let lastMainScreenProps: ScreenTrackingProps | undefined;
let lastPageProps: ScreenTrackingProps | undefined;

/** The last remembered page; playback is counted for it. */
export const lastPageDisplayParams = (): ScreenTrackingProps | undefined => lastPageProps;

const setLastScreenParams = (screenName: string, props: ScreenTrackingProps | undefined): void => {
  if (!knownScreens.includes(screenName) || unrememberedScreens.includes(screenName)) return;
  if (mainScreens.includes(screenName)) lastMainScreenProps = props;
  lastPageProps = props;
};

const getLibraryCounts = () => {
  const state = store.getState();
  // Downloads without a known size count as 0. The sum is rounded to whole units of 1024 * 1024
  // bytes, so 5,500,000 bytes give 5.
  const bytes = getAllOfflineAudios(state).reduce(
    (sum, { meta }) => sum + (meta.downloadSize ?? 0),
    0,
  );
  return {
    userBookmarksCount: getAllFavoriteAudioUuids(state).length,
    userSubscriptionsCount: getAllFavoriteSendungUuids(state).length,
    userDownloadedSizeTotal: Math.round(bytes / BYTES_PER_MEGA),
  };
};

/** "LetzterScreen" reports the page beneath an overlay that closes. */
export const trackPageDisplay = (screenName: string, params?: ScreenTrackingParams): void => {
  // For "LetzterScreen" the stored properties are reused as they were and `params` is ignored;
  // only the library counts are fresh. The replayed page also becomes the last remembered one. If
  // no main screen has been shown yet, that memory is cleared and nothing is sent.
  const props =
    screenName === names.LAST_SCREEN
      ? lastMainScreenProps
      : getSourceScreenProperties(screenName, params);
  setLastScreenParams(screenName, props);
  if (!props?.doTracking) return;
  // `doTracking` is a switch for this code and not part of the event.
  const { doTracking: _doTracking, ...page } = props;
  trackPageDisplayEvent({ ...page, ...getLibraryCounts() });
};

/**
 * Call this when an overlay opens. The returned function is for its end: it reports the page beneath
 * again, unless the overlay has closed for a new page, which reports itself.
 */
export const coverPage = (): (() => void) => {
  // Has to start when the overlay opens; started at the close, it could not notice a page change
  // in between.
  const isSamePage = watchPage();
  return () => {
    if (isSamePage()) trackPageDisplay(names.LAST_SCREEN);
  };
};
