/*
 * Builds and exports the profile object of one station as a side effect of importing the module,
 * through a single createProfile call. Identifiers, menus, tabs and onboarding copy are written
 * inline, while the screen texts come from three sources that mergeTexts combines first. The
 * result of that merge is passed in as one more field.
 */
import { createProfile } from '../shared/createProfile';
import { formalTexts } from '../shared/formalTexts';
import { mergeTexts } from '../shared/mergeTexts';
import { texts as sharedTexts } from '../shared/texts';
import { texts } from './texts';

/**
 * The formal address 'Sie' belongs with formalTexts in the merge, so changing one calls for
 * changing the other. The greeting array becomes one string: four entries give three line breaks.
 * Each tab is a pair of tab name and visible label.
 */
export const profile = createProfile({
  station: 'qrx3',
  address: 'Sie',
  services: {
    tracking: { isOn: true, siteID: 628040, name: 'QRX 3' },
    greeting: {
      nickname: 'QRX 3 Team',
      picture: 'qrx3.portrait-studio',
      message: [
        'Guten Tag, wir freuen uns auf Ihre Nachrichten!',
        'Die Redaktion antwortet montags bis freitags von 9 bis 18 Uhr.',
        'Ihr QRX 3 Team',
        'PS. Ihr Profil können Sie jederzeit in den Einstellungen anpassen.',
      ].join('\n'),
    },
    messengerForm: { tags: '277', id: '753' },
    contactForm: { id: '656', tags: '191' },
    androidSenderId: 100000000004,
  },
  sideMenu: {
    top: ['favAudios', 'favSendungen', 'program'],
    settings: ['settings', 'profile', 'fontSize'],
    help: ['onboarding', 'hilfe', 'barrierefreiheit', 'impressum', 'dataProtection'],
  },
  settings: {
    PUSHMULTI: { sectionId: 'general', position: 9 },
    WEATHER: { sectionId: 'personalize', position: 10 },
    TRAFFIC: { sectionId: 'personalize', position: 20 },
  },
  tabs: [
    ['DiscoverTab', 'Entdecken'],
    ['SearchTab', 'Suche'],
    ['PlaylistTab', 'Playlist'],
    ['MessengerTab', 'Messenger'],
  ],
  subscriptionsLabel: 'Podcasts',
  texts: mergeTexts(sharedTexts, formalTexts, texts),
  onboarding: {
    welcome: {
      headline: 'Willkommen bei QRX 3',
      text: 'Konzerte, Hörspiele und Gespräche: Hören Sie Kultur, wann und wo Sie möchten.',
    },
    studio: {
      headline: 'Ihr Draht zur Redaktion',
      text: 'Wie hieß das Stück von eben? Im Messenger erreichen Sie uns mit Fragen, Lob und Kritik.',
    },
  },
  player: { trackPartsConfig: ['composer', 'title'], shouldUseRadioTextWhenNoMusic: true },
  recommendedVideos: '5b0d2c8e-6a3f-4d1c-9e57-0f8a3b6c1d04',
});
