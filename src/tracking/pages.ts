/*
 * Turns a screen name and its details into one row of texts: a title, a key for the first chapter,
 * up to three further chapters and a content type. `getPage` looks the name up in `pages`, which
 * holds finished rows for pages with fixed texts and functions for pages whose texts depend on the
 * details, the station or the day. The caller in screens.ts adds station and brand, then
 * translates the key `one` into the station's own text. Nothing is stored here, but the day pages
 * read the clock, so the same call can give another row after midnight.
 */
import { addDays, countDays, readStationTime, toDay, toWeekdayText } from '@/config/stationTime';
import {
  type ChapterOne,
  CONTENT_TYPE,
  INAPP_LINKTYPE,
  ROUTE_NAME_TRACKING_MAP,
  TRACKING_SCREEN_NAMES as names,
} from './tables';

/** Details of a page. `param1` and `param2` have a different meaning on each page. */
export type ScreenTrackingParams = {
  param1?: string;
  param2?: string;
  /**
   * Not used by the rows here; screens.ts passes it on as the content ID.
   */
  sophoraId?: string;
  contentCreator?: string;
  lastEditoralUpdate?: string;
  /**
   * Read for the in-app browser only. If missing, the link counts as external.
   */
  inapp_isInternal?: boolean;
};

type Context = ScreenTrackingParams & { stationName: string; brand: string };

type PageRow = {
  /** If absent, the page's name is used. */
  title?: string;
  /**
   * A key, not the reported text: the text can differ between stations.
   */
  one: ChapterOne;
  /** Replaces the first chapter. */
  openedFrom?: string;
  /**
   * Chapters two to four are optional. An absent one is left out of the joined page name, so later
   * chapters move up there.
   */
  two?: string;
  three?: string;
  four?: string;
  type: string;
};

/**
 * Finished row, or a function that builds one from the context at each request.
 */
type Page = PageRow | ((context: Context) => PageRow);

/**
 * Day offsets from today, below zero for the past. Other offsets have no word, so callers fall
 * back to the date label.
 */
const dayWords: Readonly<Record<number, string>> = {
  [-2]: 'Vor 2 Tagen',
  [-1]: 'Gestern',
  0: 'Heute',
  1: 'Morgen',
};

const getPlaylistDay = ({ param1, param2, stationName }: Context): PageRow => {
  // `param2` is an offset in days as text: "-1" gives -1. Missing or unreadable text gives NaN,
  // which `|| 0` turns into today, as it does with the -0 from "-0".
  const days = Number.parseInt(param2 ?? '', 10) || 0;
  // On Sunday 15.12., an offset of -1 gives "Sa. 14.12." as the label and "Gestern" as the third
  // chapter.
  const label = toWeekdayText(addDays(toDay(Date.now()), days));
  return {
    title: label,
    one: 'PLAYLIST',
    two: param1 ?? stationName,
    three: dayWords[days] ?? label,
    four: label,
    type: CONTENT_TYPE.PLAYLIST,
  };
};

const getGuideDay = ({ param2, brand, stationName }: Context): PageRow => {
  const today = toDay(Date.now());
  // Here `param2` is a point in time, not an offset as for the playlist. Without it, today is used
  // and nothing is parsed.
  const day = param2 ? toDay(readStationTime(param2)) : today;
  // Positive for days to come, so tomorrow gives 1 and "Morgen".
  const days = countDays(today, day);
  const label = toWeekdayText(day);
  return {
    title: label,
    one: 'EPG',
    two: brand || stationName,
    three: dayWords[days] ?? label,
    four: label,
    type: CONTENT_TYPE.EPG,
  };
};

const getBrowserPage = ({ inapp_isInternal }: Context): PageRow => {
  const kind = inapp_isInternal ? INAPP_LINKTYPE.internal : INAPP_LINKTYPE.external;
  return { title: kind, one: 'INAPP_BROWSER', two: kind, type: kind };
};

/**
 * `param2` is the route from which the overview was opened: "Discover" makes the first chapter
 * "Entdecken". A route without an entry leaves `openedFrom` undefined, and the usual first chapter
 * stays.
 */
const getOverview = ({ param1, param2 = '' }: Context): PageRow => ({
  title: param1 ?? names.OVERVIEW,
  one: 'OVERVIEW',
  openedFrom: ROUTE_NAME_TRACKING_MAP[param2],
  two: 'Übersicht',
  type: CONTENT_TYPE.FEED,
});

const background = ({ param1 = '' }: Context): PageRow => ({
  title: `${param1}${names.BACKGROUND}`,
  one: 'BACKGROUND',
  two: `${param1}${names.BACKGROUND}`,
  type: 'Hintergrundaktivität',
});

/** How each page is reported. A function is used if texts depend on the page's details. */
const pages: Readonly<Partial<Record<string, Page>>> = {
  [names.BACKGROUND]: background,
  // The title moves to the third chapter because `param2` takes the second.
  [names.MODAL_AUDIO]: ({ param1 = 'Audio', param2 }) => ({
    title: param1,
    one: 'AUDIO',
    two: param2,
    three: param1,
    type: CONTENT_TYPE.AUDIO,
  }),
  [names.MODAL_VIDEO]: ({ param1 = 'Video' }) => ({
    title: param1,
    one: 'VIDEO',
    two: param1,
    type: CONTENT_TYPE.VIDEO,
  }),
  [names.DISCOVER_SCREEN]: { one: 'DISCOVER', type: CONTENT_TYPE.FEED },
  [names.MENUE_SCREEN]: { one: 'MENUE', type: CONTENT_TYPE.MENUE },
  [names.SETTINGS_SCREEN]: { one: 'MENUE', two: 'Einstellungen', type: CONTENT_TYPE.SETTINGS },
  [names.SIDEMENU_SCREEN]: { one: 'MENUE', two: 'SideMenu', type: CONTENT_TYPE.CONFIGURATION },
  [names.PLAYLIST_SCREEN]: getPlaylistDay,
  [names.EPG_SCREEN]: getGuideDay,
  [names.TRAFFIC_MYROUTE]: { one: 'TRAFFIC', two: 'Meine Strecke', type: CONTENT_TYPE.TRAFFIC },
  [names.TRAFFIC_NRW]: { one: 'TRAFFIC', two: 'In NRW', type: CONTENT_TYPE.TRAFFIC },
  [names.TRAFFIC_SETTINGS]: {
    one: 'TRAFFIC',
    two: 'Strecke einstellen',
    type: CONTENT_TYPE.CONFIGURATION,
  },
  [names.WEATHER_SETTINGS]: {
    one: 'WEATHER',
    two: 'Orte verwalten',
    type: CONTENT_TYPE.CONFIGURATION,
  },
  // The key in this table is the bare prefix, so callers must pass the place as `param1` and not
  // append it to the screen name. "Köln" gives the title "Wetter - Köln" and the second chapter
  // "Köln".
  [names.WEATHER_PERSONALIZED]: ({ param1 }) => ({
    title: `${names.WEATHER_PERSONALIZED}${param1 ?? ''}`,
    one: 'WEATHER',
    two: param1 ?? 'Ort fehlt',
    type: CONTENT_TYPE.WEATHER,
  }),
  [names.INAPP_BROWSER]: getBrowserPage,
  [names.MAXIPLAYER_SCREEN]: {
    one: 'MAXI_PLAYER',
    two: names.MAXIPLAYER_SCREEN,
    type: CONTENT_TYPE.MAXI_PLAYER,
  },
  [names.STREAMS_SCREEN]: {
    one: 'MAXI_PLAYER',
    two: names.STREAMS_SCREEN,
    type: CONTENT_TYPE.MAXI_PLAYER,
  },
  [names.ONBOARDING_SCREEN]: ({ param1 }) => ({
    title: param1 ?? names.ONBOARDING_SCREEN,
    one: 'ONBOARDING',
    two: param1,
    type: CONTENT_TYPE.ONBOARDING,
  }),
  [names.AUDIO_FAVORITES_SCREEN]: {
    one: 'FAVORITES',
    two: 'Gemerkte Audios',
    type: CONTENT_TYPE.FAVORITES,
  },
  [names.PODCAST_FAVORITES_SCREEN]: {
    one: 'FAVORITES',
    two: 'Abos',
    type: CONTENT_TYPE.FAVORITES,
  },
  [names.FAVORITES_ALL_SCREEN]: {
    one: 'PODCAST',
    two: 'Alle Abos',
    type: CONTENT_TYPE.FAVORITES_ALL,
  },
  [names.PODCAST_DETAIL_SCREEN]: ({ param1 }) => ({
    title: param1 ?? names.PODCAST_DETAIL_SCREEN,
    one: 'PODCAST',
    two: param1,
    type: CONTENT_TYPE.FAVORITES_PODCAST,
  }),
  [names.MESSENGER_PROFILE]: { one: 'MESSENGER', two: 'Profil', type: CONTENT_TYPE.CONFIGURATION },
  [names.PRIVACY_SCREEN]: {
    one: 'MESSENGER',
    two: 'Datenschutzbestimmungen',
    type: CONTENT_TYPE.CONFIGURATION,
  },
  [names.MESSENGER_SCREEN]: { one: 'MESSENGER', two: 'Chat', type: CONTENT_TYPE.MESSENGER },
  [names.CONTACT_SCREEN]: { one: 'CONTACT', two: 'Formular', type: CONTENT_TYPE.CONTACT },
  [names.SEARCH_SCREEN]: { one: 'SEARCH', two: 'Suche', type: CONTENT_TYPE.SEARCH },
  [names.SEARCH_RESULTS]: { one: 'SEARCH', two: 'Suchschlitz', type: CONTENT_TYPE.SEARCH },
  [names.OVERVIEW]: getOverview,
};

/**
 * Gives undefined for a name without a row; the caller has to handle that.
 */
export const getPage = (screenName: string, context: Context): PageRow | undefined => {
  const page = pages[screenName];
  return typeof page === 'function' ? page(context) : page;
};
