import { type NavigatorScreenParams } from '@react-navigation/native';

// Keep the names of routes and parameters. A browser that reloads the page restores them, and may get
// a newer version of the app: the open page would be lost.

/** Routes that every tab with content can open on top of its first screen. */
export type DetailParams = {
  Overview: { apiUrl?: string; title?: string; [key: string]: unknown } | undefined;
  SendungenList: { title?: string; [key: string]: unknown } | undefined;
  SendungDetail: { itemUUID: string; [key: string]: unknown };
  AudioDetail: { itemUUID: string; [key: string]: unknown };
  VideoDetail: { itemUUID: string; [key: string]: unknown };
  StreamDetail: { itemUUID?: string; [key: string]: unknown } | undefined;
};

/** Days of the played tracks, counted back from today, in the order of their tabs. */
export const playlistDays = [6, 5, 4, 3, 2, 1, 0] as const;
/** Days of the programme guide, counted from today. */
export const guideDays = [-6, -5, -4, -3, -2, -1, 0, 1, 2, 3, 4, 5, 6] as const;

export type PlaylistDayParams = Record<`Playlist-${(typeof playlistDays)[number]}`, undefined>;
export type GuideDayParams = Record<
  `Epg-${(typeof guideDays)[number]}`,
  { date?: string; dateText?: string; trackingScreenName?: 'Epg' } | undefined
>;
/** Without `streamUUID`, the tracks of the first stream are shown. */
type PlaylistParams =
  (NavigatorScreenParams<PlaylistDayParams> & { streamUUID?: string }) | undefined;
type GuideParams = NavigatorScreenParams<GuideDayParams> | undefined;

type DiscoverStackParams = { Discover: undefined } & DetailParams;
export type SearchParams = {
  /** What the listener has searched for. */
  search?: { text: string; filters: readonly { key: string; value: string }[] };
};
type SearchStackParams = { SearchScreen: SearchParams | undefined } & DetailParams;
export type SideMenuStackParams = {
  SideMenuStacked: undefined;
  AudioFav: undefined;
  /** `shouldUpdate` reloads the page after the listener has opened it from a notification. */
  SendungenFav: { shouldUpdate?: boolean } | undefined;
  QuasslProfile: { isSettingsProfile?: boolean } | undefined;
} & DetailParams;
/** Actions that the chat performs once when it opens. */
export type ChatParams = {
  hideMiniPlayer?: boolean;
  /** Fetches the newest messages after the listener has opened the chat from a notification. */
  shouldUpdate?: boolean;
  /** Starts the running form with its first question. */
  startFormDialog?: boolean;
  /** Continues an interrupted form without asking. */
  continueFormDialog?: boolean;
  /** Tells the station that the listener cancelled another form for this one. */
  abortedExistingDialog?: boolean;
};
export type MessengerStackParams = {
  QuasslMessenger: ChatParams | undefined;
  QuasslPrivacy: undefined;
  QuasslProfile: { showMigrationHint?: boolean } | undefined;
  QuasslMailRegistration: undefined;
};

export type TabParams = {
  DiscoverTab: NavigatorScreenParams<DiscoverStackParams> | undefined;
  SearchTab: NavigatorScreenParams<SearchStackParams> | undefined;
  PlaylistTab: NavigatorScreenParams<{ Playlist: PlaylistParams }> | undefined;
  ProgrammTab: NavigatorScreenParams<{ Epg: GuideParams }> | undefined;
  ContactTab: NavigatorScreenParams<{ Contact: undefined }> | undefined;
  MessengerTab: NavigatorScreenParams<MessengerStackParams> | undefined;
  SideMenuTab: NavigatorScreenParams<SideMenuStackParams> | undefined;
};

/** The pages of `TrafficDetail`. */
export type TrafficTabParams = {
  TrafficDetailScreen: undefined;
  TrafficPersonalizedDetailScreen: undefined;
};

export type RootStackParams = {
  Home: NavigatorScreenParams<TabParams> | undefined;
  /** The slides; if they are missing, the story is fetched. */
  Stories: { stories?: unknown[]; itemUUID?: string };
  WeatherDetail: { screen?: string; params?: object } | undefined;
  TrafficDetail: NavigatorScreenParams<TrafficTabParams> | undefined;
  TeaserMessengerStack: NavigatorScreenParams<MessengerStackParams> | undefined;
  PlaylistMenu: PlaylistParams;
  ProgramMenu: GuideParams;
  Settings: undefined;
  WeatherSettings: { title?: string; data?: object } | undefined;
  TrafficSettings: { title?: string } | undefined;
  Developer: undefined;
  MyDevice: undefined;
  FeatureFlags: undefined;
  Licenses: undefined;
  RootMiniProfil:
    { isSettingsProfile?: boolean; backTo?: string; backToParams?: object } | undefined;
  PrivacyPolicy: undefined;
  Imprint: undefined;
  Accessibility: undefined;
  PrivacyPolicyNonModal: undefined;
};

export type RouteName =
  | keyof RootStackParams
  | keyof TabParams
  | keyof DiscoverStackParams
  | keyof SearchStackParams
  | keyof SideMenuStackParams
  | keyof MessengerStackParams
  | 'Playlist'
  | 'Epg'
  | 'Contact';
