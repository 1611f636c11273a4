/*
 * Creates the profile of a station that speaks of "Sendungen" where its subscriptions are
 * labelled. Everything is computed on import: the greeting lines are joined, the three text
 * sources are merged, and createProfile receives the finished values. The station's own texts use
 * the same vocabulary as the label, so the two modules have to be edited together.
 */
import { createProfile } from '../shared/createProfile';
import { formalTexts } from '../shared/formalTexts';
import { mergeTexts } from '../shared/mergeTexts';
import { texts as sharedTexts } from '../shared/texts';
import { texts } from './texts';

/**
 * The playlist is reached through 'playlistmenu' in the side menu, while the programme has a tab
 * of its own. The onboarding text names „Kontakt“, which is the label of ContactTab, so both must
 * change together. Three greeting entries give two line breaks.
 */
export const profile = createProfile({
  station: 'qrx5',
  address: 'Sie',
  services: {
    tracking: { isOn: true, siteID: 628038, name: 'QRX 5' },
    enableTeaserNGPhone: true,
    greeting: {
      nickname: 'QRX 5',
      picture: 'qrx5.portrait-studio',
      message: [
        'Guten Tag, wir sind gespannt auf Ihre Fragen und Ihre Meinung!',
        'Ihre QRX 5 Redaktion',
        'PS. Ihr Profil können Sie jederzeit in den Einstellungen anpassen.',
      ].join('\n'),
    },
    messengerForm: { tags: '187', id: '693' },
    contactForm: { id: '784', tags: '199' },
    androidSenderId: 100000000006,
  },
  sideMenu: {
    top: ['favAudios', 'favSendungen', 'playlistmenu'],
    settings: ['settings', 'profile', 'fontSize'],
    help: ['onboarding', 'hilfe', 'barrierefreiheit', 'impressum', 'dataProtection'],
  },
  settings: { PUSHMULTI: { sectionId: 'general', position: 1 } },
  tabs: [
    ['DiscoverTab', 'Start'],
    ['SearchTab', 'Suche'],
    ['ProgrammTab', 'Programm'],
    ['ContactTab', 'Kontakt'],
  ],
  subscriptionsLabel: 'Sendungen',
  texts: mergeTexts(sharedTexts, formalTexts, texts),
  onboarding: {
    welcome: {
      headline: 'Willkommen bei QRX 5',
      text: 'Radio zum Mitdenken: Nachrichten, Hintergründe und Features, live und zum Nachhören.',
    },
    studio: {
      headline: 'Ihre Meinung zählt',
      text: 'Unter „Kontakt“ erreichen Sie die Redaktion mit Fragen und Anregungen zu jeder Sendung.',
    },
  },
  player: { trackPartsConfig: ['title', 'interpret'], shouldUseRadioTextWhenNoMusic: true },
  recommendedVideos: '5b0d2c8e-6a3f-4d1c-9e57-0f8a3b6c1d06',
});
