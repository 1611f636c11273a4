import { type UserMessage } from '@radio/toolkit';
import { type ScreenConfiguration } from './screenTexts';
import { type EndpointConfiguration } from './serviceTypes';

export type * from './screenTexts';
export type * from './serviceTypes';

export type SideMenuItem = { id: string; categoryId?: string; externalLink?: string };

export type SettingsElement = { sectionId: string; position: number };

type TabConfigEntry = { routeName: string; visible: boolean; label: string; active: boolean };

/** Picture addresses; "%%FORMAT%%" stands for the size. Empty ones mean the app's own picture. */
type DefaultImageConfiguration = {
  player: { ondemand: string; livestream: string; livestreamDelayed: string; lockscreen: string };
  playlist: { cover: string };
  /** By media type. */
  teaser: { default: string; [mediaType: string]: string };
};

export type ForceClientUpdate = {
  /** The builds of each app version that are too old; "*" means all of them. */
  versions: Record<string, string[]>;
  metaInfo: {
    updateAppTitle: string;
    message: string;
    updateAppUntilTitle: string;
    messageUpdateUntil: string;
    url: string;
    buttonText: string;
    buttonTextLater: string;
  };
  /** "31.12.2026"; empty if the update is required at once. */
  updateUntilDate: string;
};

type SentryConfiguration = {
  active: boolean;
  enabledAppReleases: string[];
  dsn: string;
  tracesSampleRate: number;
  ignoredEventMessages: string[];
  ignoredEventTopics: string[];
};

export type ProfileItemConfig = {
  name: string;
  type: 'avatar' | 'text' | 'selection' | 'switch' | 'hidden';
  quasslOnly: boolean;
  keyboardType?: 'default' | 'email-address' | 'phone-pad';
  maxLength?: number;
};

export type FeatureConfig = {
  enabled: boolean;
  appVersion?: string;
  date?: string;
  platformVersion?: unknown;
};

export type OnboardingSlideConfig = {
  /** Address template of the picture; also identifies the slide. */
  img: string;
  headline: string;
  text: string;
  /** Replaces `text` while a screen reader is on. */
  a11yText?: string;
  visible: boolean;
};

/** A station's configuration document: services, switches, menus and every text of the app. */
export type EbboConfig = {
  endpointConfiguration: EndpointConfiguration;
  drawerConfiguration: Record<'version' | 'epilogue', { id: string; displayText: string }>;
  inAppReviewConfiguration: { active: boolean; askForReviewCount: number };
  sideMenuConfigurationV2: SideMenuItem[];
  settingsConfiguration: {
    settingsSections: string[];
    settingsElements: Partial<Record<string, SettingsElement>>;
  };
  tabConfiguration_v2: { tabs: TabConfigEntry[] };
  favoritesConfiguration: {
    tabs: { routeName: string; label: string }[];
    audioFav: { teaserShape: string };
    podcastRubrics: string[];
  };
  screenConfiguration: ScreenConfiguration;
  defaultImageConfiguration: DefaultImageConfiguration;
  platformConfiguration: {
    ios: { forceClientUpdate: ForceClientUpdate; customHeaders: Record<string, string> };
    android: { forceClientUpdate: ForceClientUpdate };
  };
  sentryConfiguration: SentryConfiguration;
  errorMessages: Record<string, UserMessage>;
  stormWarningConfiguration: {
    urlZeitblickUnwetter: string;
    stormWarnings: string[];
    title: string;
  };
  playerConfiguration: { trackPartsConfig: string[]; shouldUseRadioTextWhenNoMusic: boolean };
  /** Characters of a text, seconds of a voice message. */
  messengerConfiguration: { textLength: number; audioLength?: number };
  profileConfiguration: { profileItems: ProfileItemConfig[] };
  /** Maps the part of an in-app link after "rerove://" to a path of the navigation. */
  inAppLinkConfiguration: Partial<Record<string, string>>;
  featureConfiguration: Record<string, FeatureConfig>;
  trafficConfiguration: { tabs: { routeName: string; label: string }[] };
  onboardingConfiguration: Record<string, OnboardingSlideConfig[]>;
  recommendationConfiguration: { recommendationVideoLabeledFilterUUID: string };
  deeplinkIgnoreList: string[];
};
