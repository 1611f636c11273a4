import { SERVICES_URL } from '@/config/buildSettings';
import { type EbboConfig } from '@/config/types';

/** Maps the part of a link after "rerove://" to a path in the app. */
export const inAppLinkConfiguration: EbboConfig['inAppLinkConfiguration'] = {
  home: 'home',
  playlist: 'home/playlist',
  programm: 'home/programm',
  messenger: 'home/messenger',
  'home/playlist': 'home/playlist',
  'home/programm': 'home/programm',
  'home/messenger': 'home/messenger',
  kontakt: 'home/kontakt',
  suche: 'home/suche',
  sendungen: 'home/alle-sendungen',
  favoriten: 'home/meins/favoriten/audios',
  abos: 'home/meins/favoriten/sendungen',
  einstellungen: 'einstellungen',
  privacyPolicy: 'privacyPolicy',
  impressum: 'impressum',
  barrierefreiheit: 'barrierefreiheit',
};

/** Sections that are the same for all stations. */
export const sharedSections = {
  stormWarningConfiguration: {
    urlZeitblickUnwetter: `${SERVICES_URL}/unwetter/api/NW.xml`,
    stormWarnings: [
      'Warnungen vor extremen Unwetter',
      'Unwetterwarnungen',
      'Vorwarnungen zur Unwetterwarnung',
      'Warnungen vor markantem Wetter',
    ],
    title: 'Unwetterwarnung für NRW',
  },
  messengerConfiguration: { textLength: 1000, audioLength: 120 },
  profileConfiguration: {
    profileItems: [
      { name: 'avatar', type: 'avatar', quasslOnly: true },
      { name: 'nickname', type: 'text', quasslOnly: true, keyboardType: 'default', maxLength: 30 },
      { name: 'gender', type: 'selection', quasslOnly: true },
      {
        name: 'mail',
        type: 'text',
        quasslOnly: true,
        keyboardType: 'email-address',
        maxLength: 100,
      },
      { name: 'phone', type: 'text', quasslOnly: true, keyboardType: 'phone-pad', maxLength: 25 },
      { name: 'place', type: 'text', quasslOnly: true, keyboardType: 'default', maxLength: 50 },
    ],
  },
  featureConfiguration: {
    sleeptimer: { enabled: true, appVersion: '1.0.0' },
    offlineAudio: { enabled: true, appVersion: '1.0.0' },
    casting: { enabled: true, appVersion: '1.0.0' },
    stories: { enabled: true, appVersion: '1.0.0' },
  },
  trafficConfiguration: {
    tabs: [
      { routeName: 'TrafficDetailScreen', label: 'NRW' },
      { routeName: 'TrafficPersonalizedDetailScreen', label: 'Meine Strecke' },
    ],
  },
} satisfies Partial<EbboConfig>;
