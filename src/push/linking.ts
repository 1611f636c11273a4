import { type LinkingOptions } from '@react-navigation/native';
import { type RootStackParams } from '@/signals/routes';

export const LINK_PREFIX = 'rerove://';

/** Pages that several tabs can show; the browser needs an address for each to survive a reload. */
const detailPages = {
  Overview: 'uebersicht',
  SendungenList: 'alle-sendungen',
  SendungDetail: 'sendung/:itemUUID',
  AudioDetail: 'audio/:itemUUID',
  VideoDetail: 'video/:itemUUID',
  StreamDetail: 'stream/:itemUUID?',
};

/** A programme's link works with and without "home" in front of it. */
const programmePage = {
  path: detailPages.SendungDetail,
  alias: [{ path: detailPages.SendungDetail, exact: true }],
};

const messengerPages = {
  QuasslMessenger: '',
  QuasslPrivacy: 'einwilligung',
  QuasslProfile: 'profil',
  QuasslMailRegistration: 'anmeldung',
};

/**
 * Links to pages of the app. `initialRouteName` puts a first page beneath the one that a link
 * opens, so that "back" and "close" lead somewhere.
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
          screens: { SearchScreen: '', ...detailPages },
        },
        PlaylistTab: { path: 'playlist', screens: { Playlist: '' } },
        ProgrammTab: { path: 'programm', screens: { Epg: '' } },
        ContactTab: { path: 'kontakt', screens: { Contact: '' } },
        MessengerTab: { path: 'messenger', screens: messengerPages },
        SideMenuTab: {
          path: 'meins',
          initialRouteName: 'SideMenuStacked',
          screens: {
            SideMenuStacked: '',
            AudioFav: 'favoriten/audios',
            SendungenFav: 'favoriten/sendungen',
            QuasslProfile: 'profil',
            ...detailPages,
          },
        },
      },
    },
    TeaserMessengerStack: { path: 'nachricht', screens: messengerPages },
    Stories: {
      path: 'story/:itemUUID?',
      // Too much for an address, and nothing that one may bring along.
      stringify: { stories: () => 'undefined' },
      parse: { stories: () => undefined },
    },
    WeatherDetail: 'wetter',
    TrafficDetail: 'verkehr',
    PlaylistMenu: 'playlist-menu',
    ProgramMenu: 'program-menu',
    Settings: 'einstellungen',
    WeatherSettings: 'einstellungen/wetter',
    TrafficSettings: 'einstellungen/verkehr',
    Developer: 'entwickler',
    MyDevice: 'entwickler/geraet',
    FeatureFlags: 'entwickler/schalter',
    Licenses: 'entwickler/pakete',
    // On the web the short addresses belong to the station's site: links in the app keep them.
    PrivacyPolicy: 'app/datenschutz',
    Imprint: { path: 'app/impressum', alias: ['impressum'] },
    Accessibility: { path: 'app/barrierefreiheit', alias: ['barrierefreiheit'] },
    PrivacyPolicyNonModal: 'privacyPolicy',
  },
} as const satisfies LinkingOptions<RootStackParams>['config'];
