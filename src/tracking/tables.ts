/*
 * Holds the texts and lookup tables from which the page and teaser reports are built. pages.ts
 * uses the screen names as keys of its rows and takes content types and link types from here,
 * while screens.ts turns a row's chapter key into the text for the current station. Several types
 * are derived from the tables, so the compiler notices a key or text that doesn't fit. The values
 * are reported data, not labels for the interface: changing one changes what is reported.
 */
import { type StationKey } from '@/config/buildConstants';

/** The analytics service knows pages, chapters and actions by exactly these texts. */
export const TRACKING_SCREEN_NAMES = {
  DISCOVER_SCREEN: 'Entdecken',
  DETAIL_SCREEN: 'Details',
  INAPP_BROWSER: 'In-App-Browser',
  WEATHER_SETTINGS: 'Wetter - Orte verwalten',
  // The name of the place is appended.
  WEATHER_PERSONALIZED: 'Wetter - ',
  TRAFFIC_NRW: 'Verkehr - In NRW',
  TRAFFIC_MYROUTE: 'Verkehr - Meine Strecke',
  TRAFFIC_SETTINGS: 'Verkehr - Strecke einstellen',
  PLAYLIST_SCREEN: 'Playlist',
  EPG_SCREEN: 'Programm',
  AUDIO_FAVORITES_SCREEN: 'Gemerkte Audios',
  PODCAST_FAVORITES_SCREEN: 'Abos',
  PODCAST_DETAIL_SCREEN: 'Podcast - Detail',
  FAVORITES_ALL_SCREEN: 'Alle Abos',
  MENUE_SCREEN: 'Menü',
  SETTINGS_SCREEN: 'Einstellungen',
  MAXIPLAYER_SCREEN: 'Maxi-Player',
  STREAMS_SCREEN: 'Radio auswählen',
  PRIVACY_SCREEN: 'Datenschutzbestimmungen',
  MESSENGER_PROFILE: 'Profil',
  MESSENGER_SCREEN: 'Chat',
  CONTACT_SCREEN: 'Formular',
  ONBOARDING_SCREEN: 'Onboarding',
  MODAL_AUDIO: 'Audio',
  MODAL_VIDEO: 'Video',
  LAST_SCREEN: 'LetzterScreen',
  // The stream type is put in front.
  BACKGROUND: ' im Hintergrund',
  SEARCH_SCREEN: 'Suche',
  OVERVIEW: 'Übersicht',
  SEARCH_RESULTS: 'Suchschlitz',
  SIDEMENU_SCREEN: 'SideMenu',
} as const;

/**
 * The union of all texts above. It ties the route table to them: if "Profil" were changed only in
 * the first table, the old text in the second would no longer compile.
 */
type TrackingScreenName = (typeof TRACKING_SCREEN_NAMES)[keyof typeof TRACKING_SCREEN_NAMES];

/** The reported names of the pages from which an overview can be opened. */
export const ROUTE_NAME_TRACKING_MAP: Readonly<Record<string, TrackingScreenName>> = {
  Discover: 'Entdecken',
  Detail: 'Details',
  InAppBrowser: 'In-App-Browser',
  WeatherSettings: 'Wetter - Orte verwalten',
  WeatherPersonalized: 'Wetter - ',
  TrafficNRW: 'Verkehr - In NRW',
  TrafficMyRoute: 'Verkehr - Meine Strecke',
  TrafficSettings: 'Verkehr - Strecke einstellen',
  Playlist: 'Playlist',
  EPG: 'Programm',
  AudioFavorites: 'Gemerkte Audios',
  PodcastFavorites: 'Abos',
  PodcastDetail: 'Podcast - Detail',
  FavoritesAll: 'Alle Abos',
  Menue: 'Menü',
  Settings: 'Einstellungen',
  MaxiPlayer: 'Maxi-Player',
  Streams: 'Radio auswählen',
  Privacy: 'Datenschutzbestimmungen',
  MessengerProfile: 'Profil',
  Messenger: 'Chat',
  Contact: 'Formular',
  Onboarding: 'Onboarding',
  ModalAudio: 'Audio',
  ModalVideo: 'Video',
  LastScreen: 'LetzterScreen',
  Background: ' im Hintergrund',
  Search: 'Suche',
  SearchScreen: 'Suche',
  Overview: 'Übersicht',
  SideMenu: 'SideMenu',
};

/**
 * The default first chapters, shared by the stations. A key added here becomes a valid
 * `ChapterOne` and is available for every station at once.
 */
const chapterOne = {
  DISCOVER: 'Entdecken',
  AUDIO: 'Audio',
  VIDEO: 'Video',
  INAPP_BROWSER: 'In-App-Browser',
  WEATHER: 'Wetter',
  TRAFFIC: 'Verkehr',
  PLAYLIST: 'Playlist',
  FAVORITES: 'Mein App Bereich',
  PODCAST: 'Abos',
  MENUE: 'Menü',
  MAXI_PLAYER: 'Maxi-Player',
  MESSENGER: 'Messenger',
  CONTACT: 'Kontakt',
  EPG: 'Programm',
  ONBOARDING: 'Onboarding',
  BACKGROUND: 'Hintergrundaktivität',
  SEARCH: 'Suche',
  OVERVIEW: 'Übersicht',
};

/**
 * Lets a page row name only chapters that have a text.
 */
export type ChapterOne = keyof typeof chapterOne;

/**
 * Needs an entry for each `StationKey`, so a new station doesn't compile until it is added. Most
 * entries are the same shared object; a station with its own wording spreads it first and then
 * overrides, because later keys win. For qrx4 the messenger and the contact form thus share the
 * first chapter "Kontakt", and only the second one, "Chat" or "Formular", tells them apart.
 */
export const PAGE_CHAPTER_ONE_STATION_MAP: Readonly<
  Record<StationKey, Readonly<Record<ChapterOne, string>>>
> = {
  vivanto: chapterOne,
  qrx2: chapterOne,
  qrx3: chapterOne,
  qrx4: { ...chapterOne, DISCOVER: 'Home', MESSENGER: 'Kontakt' },
  qrx5: chapterOne,
  orbela: chapterOne,
  devazevu: chapterOne,
};

/**
 * Different keys may carry the same text: `CONFIGURATION` and `SETTINGS` are both reported as
 * "Konfiguration" and can't be told apart by type.
 */
export const CONTENT_TYPE = {
  FEED: 'Teaser-Feed',
  CONFIGURATION: 'Konfiguration',
  AUDIO: 'Audio',
  VIDEO: 'Video',
  INAPP_BROWSER: 'In-App-Browser',
  WEATHER: 'Wetter',
  TRAFFIC: 'Verkehr',
  SETTINGS: 'Konfiguration',
  PLAYLIST: 'RadioAPI-Playlist',
  FAVORITES: 'Nutzer-Profil',
  FAVORITES_ALL: 'Abo-Liste',
  FAVORITES_PODCAST: 'AV-Feed',
  MENUE: 'Allgemeine Informationen',
  MAXI_PLAYER: 'Maxi-Player',
  MESSENGER: 'UGC-Chat',
  CONTACT: 'UGC-Kontakt',
  EPG: 'RadioAPI-Programm',
  ONBOARDING: 'Onboarding',
  SEARCH: 'Suche',
} as const;

/**
 * The chosen text serves as title, second chapter and content type of the browser page alike.
 */
export const INAPP_LINKTYPE = { internal: 'Internal-Link', external: 'External-Link' } as const;

/** The listener's actions with a teaser. */
export const TEASERCLICKACTION_TYPE = {
  PLAY_AUDIO: 'Play Audio',
  PLAY_VIDEO: 'Play Video',
  PLAYBUTTON_CLICK: 'Playbutton click',
  TEASER_CLICK: 'Teaser click',
  SUBSCRIPTION: 'Subscription',
  SHARE: 'Share',
  DOT_MENU: 'Dot Menu',
  DOWNLOAD: 'Download',
  LIVESTREAM_CLICK: 'Livestream click',
} as const;

/**
 * Accepts the reported texts, such as "Play Audio", not the keys.
 */
export type TeaserClickAction =
  (typeof TEASERCLICKACTION_TYPE)[keyof typeof TEASERCLICKACTION_TYPE];

/** The medium to report if the link or notification doesn't name one. */
export const SOURCE_OF_ENTRY = { STANDARD: '', PUSH: 'Notification', SHARELINK: 'Link' } as const;

/**
 * Keyed by a teaser's media type. A link gets one text for both kinds, since the media type alone
 * doesn't tell internal from external.
 */
const teaserContentTypes: Readonly<Record<string, string>> = {
  audio: 'Audio',
  video: 'Video',
  sendungDoc: 'AV-Feed',
  link: 'Internal-Link / External-Link',
  special: 'Special',
  weather: 'Wetter',
  traffic: 'Verkehr',
  uebersicht: 'Übersicht',
  labeledFilter: 'Filter',
};

/**
 * A type without an entry is reported unchanged, so "audio" gives "Audio" but "gallery" stays
 * "gallery". No argument gives an empty text.
 */
export const getTeaserContentType = (mediaType = ''): string =>
  teaserContentTypes[mediaType] ?? mediaType;
