/*
 * Builds the configuration of QRX 2 while the module loads, by merging the shared, informal and
 * own texts and passing them to createProfile with the station's services, menu, settings and
 * tabs. The Devazevu profile names this station as its backendStation, and the tests expect the
 * two to have the same search page. A change to this station's pages can therefore concern the
 * demonstration build too.
 */
import { createProfile } from '../shared/createProfile';
import { informalTexts } from '../shared/informalTexts';
import { mergeTexts } from '../shared/mergeTexts';
import { texts as sharedTexts } from '../shared/texts';
import { texts } from './texts';

/**
 * Position 10 occurs three times in `settings`, each time in another section; within "personalize"
 * the values 10 and 20 differ and leave room between them. The contact form's id and tag are
 * repeated as literals in the Devazevu profile, so a change here doesn't reach that one.
 */
export const profile = createProfile({
  station: 'qrx2',
  address: 'du',
  services: {
    tracking: { isOn: true, siteID: 625210, name: 'QRX 2' },
    greeting: {
      nickname: 'QRX 2',
      picture: 'qrx2.portrait-studio',
      message: [
        'Hallo und willkommen im Messenger!',
        'Schreib uns, was Dich bewegt. Über das Mikrofon schickst Du uns eine Sprachnachricht, über die Büroklammer ein Foto oder Video.',
        'Dein QRX 2 Team',
        'PS. Dein Profil kannst Du jederzeit in den Einstellungen anpassen.',
      ].join('\n'),
    },
    messengerForm: { tags: '191', id: '754' },
    contactForm: { id: '656', tags: '191' },
    androidSenderId: 100000000003,
  },
  sideMenu: {
    top: ['favAudios', 'favSendungen'],
    settings: ['settings', 'profile', 'fontSize'],
    help: ['onboarding', 'hilfe', 'barrierefreiheit', 'impressum', 'dataProtection'],
  },
  settings: {
    PUSHMULTI: { sectionId: 'general', position: 10 },
    WEATHER: { sectionId: 'personalize', position: 10 },
    TRAFFIC: { sectionId: 'personalize', position: 20 },
    REGIONALLIVESTREAMS: { sectionId: 'livestream', position: 10 },
  },
  tabs: [
    ['DiscoverTab', 'Entdecken'],
    ['SearchTab', 'Suche'],
    ['PlaylistTab', 'Playlist'],
    ['MessengerTab', 'Messenger'],
  ],
  subscriptionsLabel: 'Podcasts',
  texts: mergeTexts(sharedTexts, informalTexts, texts),
  onboarding: {
    welcome: {
      headline: 'Willkommen bei QRX 2',
      text: 'Wir sind für Dich da: mit dem Livestream aus Deiner Region, mit Podcasts, Wetter und Verkehr für den Westen.',
    },
    studio: {
      headline: 'Schreib uns',
      text: 'Frage, Foto oder Sprachnachricht: Im Messenger erreichst Du uns direkt im Studio.',
    },
  },
  player: { trackPartsConfig: ['title', 'interpret'], shouldUseRadioTextWhenNoMusic: false },
  recommendedVideos: '5b0d2c8e-6a3f-4d1c-9e57-0f8a3b6c1d03',
});
