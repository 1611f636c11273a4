import { type LinkingOptions } from '@react-navigation/native';
import { getContentDeliveryService } from '@/config/getters';
import {
  type GuideDayParams,
  guideDays,
  type PlaylistDayParams,
  playlistDays,
  type RootStackParams,
} from '@/signals/routes';

export const LINK_PREFIX = 'rerove://';

/** An iPhone also hands over "Rerove://", which a keyboard may have written. */
export const isAppLink = (link: string): boolean => link.toLowerCase().startsWith(LINK_PREFIX);

/**
 * Anybody can write a link. The rows of another host would look like the station's own, and so would
 * those that a "data:" address contains.
 */
const keepOurs = (address: string): string | undefined => {
  try {
    const { host, href } = new URL(address);
    const isOurs = host === new URL(getContentDeliveryService().url).host;
    // In the text itself, an iPhone may read another host.
    return isOurs && href.startsWith('http') ? href : undefined;
  } catch {
    return undefined;
  }
};

/** Pages that several tabs can show; the browser needs an address for each to survive a reload. */
const detailPages = {
  Overview: { path: 'uebersicht', parse: { apiUrl: keepOurs } },
  SendungenList: 'alle-sendungen',
  SendungDetail: 'sendung/:itemUUID',
  AudioDetail: 'audio/:itemUUID',
  VideoDetail: 'video/:itemUUID',
  StreamDetail: 'stream/:itemUUID?',
};

/** The navigation leaves parameters with this text out of the address. */
const leaveOut = (): string => 'undefined';

/** Parameters for a single action. They stay out of the address, or a reload would repeat it. */
const stringify = {
  shouldUpdate: leaveOut,
  focusFirstItem: leaveOut,
  startFormDialog: leaveOut,
  continueFormDialog: leaveOut,
  abortedExistingDialog: leaveOut,
};

/** A programme's link works with and without "home" in front of it. */
const programmePage = {
  path: detailPages.SendungDetail,
  alias: [{ path: detailPages.SendungDetail, exact: true }],
  stringify,
};

/** Today's page has the address of the list itself; other days add their distance from today. */
const getDayPath = (offset: number): string => {
  if (offset === 0) return '';
  return offset < 0 ? `vor-${-offset}` : `in-${offset}`;
};

const playlistPages = Object.fromEntries(
  playlistDays.map((daysInPast) => [`Playlist-${daysInPast}`, getDayPath(-daysInPast)]),
) as Record<keyof PlaylistDayParams, string>;

const guidePages = Object.fromEntries(
  guideDays.map((offset) => [
    `Epg-${offset}`,
    {
      path: getDayPath(offset),
      // These follow from the page's name.
      stringify: { date: leaveOut, dateText: leaveOut, trackingScreenName: leaveOut },
    },
  ]),
) as Record<string, { path: string }> as Record<keyof GuideDayParams, { path: string }>;

const messengerPages = {
  QuasslMessenger: { path: '', stringify: { ...stringify, hideMiniPlayer: leaveOut } },
  QuasslPrivacy: 'einwilligung',
  QuasslProfile: { path: 'profil', stringify: { showMigrationHint: leaveOut } },
  QuasslMailRegistration: 'anmeldung',
};

/**
 * Links to pages of the app. `initialRouteName` puts a first page below the linked page, so that
 * "back" and "close" work.
 */
export const linkingConfig = {
  initialRouteName: 'Home',
  screens: {
    Home: {
      path: 'home',
      screens: {
        DiscoverTab: {
          initialRouteName: 'Discover',
          screens: { Discover: '', ...detailPages, SendungDetail: programmePage },
        },
        SearchTab: {
          path: 'suche',
          initialRouteName: 'SearchScreen',
          screens: {
            SearchScreen: {
              path: '',
              stringify: { search: leaveOut },
              parse: { search: () => undefined },
            },
            ...detailPages,
          },
        },
        PlaylistTab: {
          path: 'playlist',
          screens: { Playlist: { path: '', screens: playlistPages } },
        },
        ProgrammTab: { path: 'programm', screens: { Epg: { path: '', screens: guidePages } } },
        ContactTab: { path: 'kontakt', screens: { Contact: '' } },
        MessengerTab: { path: 'messenger', screens: messengerPages },
        SideMenuTab: {
          path: 'meins',
          initialRouteName: 'SideMenuStacked',
          screens: {
            SideMenuStacked: '',
            AudioFav: 'favoriten/audios',
            SendungenFav: { path: 'favoriten/sendungen', alias: ['favoriten'], stringify },
            QuasslProfile: 'profil',
            ...detailPages,
          },
        },
      },
    },
    TeaserMessengerStack: { path: 'nachricht', screens: messengerPages },
    Stories: {
      path: 'story/:itemUUID?',
      // The stories are too long for an address, and must not be read from one.
      stringify: { stories: leaveOut },
      parse: { stories: () => undefined },
    },
    // Each of its pages is one of the listener's places.
    WeatherDetail: 'wetter/:screen?',
    TrafficDetail: {
      path: 'verkehr',
      screens: { TrafficDetailScreen: '', TrafficPersonalizedDetailScreen: 'strecke' },
    },
    PlaylistMenu: { path: 'playlist-menu', screens: playlistPages },
    ProgramMenu: { path: 'program-menu', screens: guidePages },
    Settings: 'einstellungen',
    WeatherSettings: 'einstellungen/wetter',
    TrafficSettings: 'einstellungen/verkehr',
    RootMiniProfil: 'profil',
    Developer: 'entwickler',
    MyDevice: 'entwickler/geraet',
    FeatureFlags: 'entwickler/schalter',
    Licenses: 'entwickler/pakete',
    // On the web the short addresses belong to the station's site, so the app's pages need others.
    PrivacyPolicy: 'app/datenschutz',
    Imprint: { path: 'app/impressum', alias: ['impressum'] },
    Accessibility: { path: 'app/barrierefreiheit', alias: ['barrierefreiheit'] },
    PrivacyPolicyNonModal: 'privacyPolicy',
  },
} as const satisfies LinkingOptions<RootStackParams>['config'] & {
  // No link or bookmark would lead to a page without an address.
  screens: Record<keyof RootStackParams, unknown>;
};
