/*
 * Turns the settings of one station into the full app configuration. createProfile derives the
 * update policy and a picture URL builder from the station key, then passes the remaining parts of
 * the profile to the menu, service, text and onboarding builders. Wording that depends on the form
 * of address comes from the words table, while the screen texts arrive in the profile itself. The
 * values that don't vary by station are written here or spread in from sharedSections.
 */
import { CRASH_REPORT_DSN, SERVICES_URL } from '@/config/buildSettings';
import { type StationKey } from '@/config/buildConstants';
import {
  type EbboConfig,
  type ForceClientUpdate,
  type OlderFavoritesTexts,
  type ScreenConfiguration,
  type SettingsElement,
} from '@/config/types';
import { createSettings, createSideMenu, createTabs, type SideMenuGroups } from './menus';
import { createOnboarding, type OnboardingSlide } from './onboarding';
import { mergeTexts } from './mergeTexts';
import { inAppLinkConfiguration, sharedSections } from './sections';
import { createServices, type StationServices } from './services';
import { type FormOfAddress, words } from './words';

/**
 * Swaps the full older favourites group for OlderFavoritesTexts, because createScreens fills in
 * the rest from favoritesScreenV2.
 */
type StationTexts = Omit<ScreenConfiguration, 'favoritesScreen'> & {
  favoritesScreen: OlderFavoritesTexts;
};

type StationProfile = {
  station: StationKey;
  /**
   * Selects only the update and error wording in words. It has no effect on texts, so both have to
   * use the same form of address.
   */
  address: FormOfAddress;
  services: StationServices;
  sideMenu: SideMenuGroups;
  settings: Record<string, SettingsElement>;
  /**
   * Both entries of a pair are strings, so the compiler accepts them in the wrong order; the route
   * name comes first.
   */
  tabs: [routeName: string, label: string][];
  /** The station's word for programmes that listeners can subscribe to. */
  subscriptionsLabel: string;
  texts: StationTexts;
  onboarding: { welcome: OnboardingSlide; studio: OnboardingSlide };
  player: EbboConfig['playerConfiguration'];
  /** Uuid of the filter for the videos that are recommended if a video has no related content. */
  recommendedVideos: string;
};

/**
 * The spread sits between the titles and the link: a key in words[address].update would replace a
 * title above it, but not the url or button texts below.
 */
const createUpdatePolicy = (station: StationKey, address: FormOfAddress): ForceClientUpdate => ({
  versions: {},
  metaInfo: {
    updateAppTitle: 'Zeit für ein Update',
    updateAppUntilTitle: 'Es gibt eine neue Version',
    ...words[address].update,
    url: `${SERVICES_URL}/website/${station}/app`,
    buttonText: 'Jetzt laden',
    buttonTextLater: 'Später',
  },
  updateUntilDate: '',
});

/**
 * The picture keys are the same for all stations, and only pictureOf makes the results differ.
 * Some keys serve several places: radio-livestream fills three player images, and radio-ondemand
 * is also the audio teaser.
 */
const createDefaultImages = (pictureOf: (key: string) => string) => ({
  player: {
    ondemand: pictureOf('radio-ondemand'),
    livestream: pictureOf('radio-livestream'),
    livestreamDelayed: pictureOf('radio-livestream'),
    lockscreen: pictureOf('radio-livestream'),
  },
  playlist: { cover: pictureOf('music-cover') },
  teaser: {
    default: pictureOf('radio-teaser'),
    audio: pictureOf('radio-ondemand'),
    video: pictureOf('culture-video'),
    imageGallery: pictureOf('nature-story'),
    link: pictureOf('city-link'),
    labeledFilter: pictureOf('radio-sendung'),
  },
});

/** Both groups of favourites texts are the same, except for additional texts in the older one. */
const createScreens = (texts: StationTexts): ScreenConfiguration => {
  // Leaves downloadInfo out of the older group. The rest pattern builds a new object, so
  // favoritesScreenV2 itself keeps that text.
  const { downloadInfo: _, ...miscellaneous } = texts.favoritesScreenV2.miscellaneous;
  // The spread has to come first; after favoritesScreen it would put the station's partial older
  // texts back in place of the merged ones.
  return {
    ...texts,
    favoritesScreen: mergeTexts(
      { miscellaneous, accessibility: texts.favoritesScreenV2.accessibility },
      {},
      texts.favoritesScreen,
    ),
  };
};

/** Creates a station's complete configuration from its own settings and the shared ones. */
export const createProfile = (profile: StationProfile): EbboConfig => {
  const { station, address, onboarding } = profile;
  // iOS and Android receive this same object, so changing it through one platform would change the
  // other too.
  const forceClientUpdate = createUpdatePolicy(station, address);
  // The format marker stays in the URL as literal text. The key music-cover, for example, gives a
  // path ending in the station key, a dot and music-cover/%%FORMAT%%.
  const pictureOf = (key: string) => `${SERVICES_URL}/pictures/${station}.${key}/%%FORMAT%%`;
  // Order matters around sharedSections: a key in it would override an equally named entry above,
  // whereas the entries after it, from playerConfiguration on, take precedence over it.
  return {
    endpointConfiguration: createServices(station, profile.services),
    drawerConfiguration: {
      version: { id: 'version', displayText: 'Version' },
      epilogue: {
        id: 'epilogue',
        displayText: 'Vielen Dank fürs Herunterladen. Viel Spaß!',
      },
    },
    inAppReviewConfiguration: { active: false, askForReviewCount: 10 },
    sideMenuConfigurationV2: createSideMenu(station, profile.sideMenu),
    settingsConfiguration: createSettings(profile.settings),
    tabConfiguration_v2: createTabs(profile.tabs),
    favoritesConfiguration: {
      tabs: [
        { routeName: 'AudioFav', label: 'Gemerkte Audios' },
        { routeName: 'SendungenFav', label: profile.subscriptionsLabel },
      ],
      audioFav: { teaserShape: 'default' },
      podcastRubrics: [],
    },
    screenConfiguration: createScreens(profile.texts),
    defaultImageConfiguration: createDefaultImages(pictureOf),
    platformConfiguration: {
      ios: { forceClientUpdate, customHeaders: { 'User-Agent': 'iOS' } },
      android: { forceClientUpdate },
    },
    sentryConfiguration: {
      active: true,
      // Filled in with the version that is built.
      enabledAppReleases: [],
      dsn: CRASH_REPORT_DSN,
      tracesSampleRate: 0.01,
      // The phones and each browser have their own words for a request that failed.
      ignoredEventMessages: [
        'fetch failed',
        'Network request failed',
        'Failed to fetch',
        'Load failed',
        'NetworkError when attempting to fetch',
        'Aborted',
      ],
      ignoredEventTopics: [],
    },
    errorMessages: words[address].errorMessages,
    ...sharedSections,
    playerConfiguration: profile.player,
    inAppLinkConfiguration,
    onboardingConfiguration: createOnboarding(pictureOf, onboarding.welcome, onboarding.studio),
    recommendationConfiguration: {
      recommendationVideoLabeledFilterUUID: profile.recommendedVideos,
    },
    deeplinkIgnoreList: [],
  };
};
