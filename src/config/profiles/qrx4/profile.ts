/*
 * Assembles the profile of a station whose livestream exists in regional variants, and exports it
 * once the module is loaded. Service ids, navigation and player options are literals, and the
 * texts argument is evaluated before createProfile runs, since mergeTexts has to return first. The
 * regional feature shows up in the services, in the settings and in the onboarding text.
 */
import { createProfile } from '../shared/createProfile';
import { formalTexts } from '../shared/formalTexts';
import { mergeTexts } from '../shared/mergeTexts';
import { texts as sharedTexts } from '../shared/texts';
import { texts } from './texts';

/**
 * checkRegionalStreams and the REGIONALLIVESTREAMS setting concern the same feature, so keep them
 * in step. A position may repeat across sections: WEATHER and REGIONALLIVESTREAMS both have 10,
 * but in 'personalize' and 'livestream'. The onboarding text quotes the MessengerTab label
 * „Kontakt“, so renaming the tab means editing that sentence too.
 */
export const profile = createProfile({
  station: 'qrx4',
  address: 'Sie',
  services: {
    tracking: { isOn: true, siteID: 628039, name: 'QRX 4' },
    checkRegionalStreams: true,
    greeting: {
      nickname: 'QRX 4',
      picture: 'qrx4.portrait-studio',
      message: [
        'Guten Tag, schön, dass Sie uns schreiben!',
        'Ob Musikwunsch, Gruß oder Frage: Wir lesen jede Nachricht.',
        'Ihr QRX 4 Team',
        'PS. Ihr Profil können Sie jederzeit in den Einstellungen anpassen.',
      ].join('\n'),
    },
    messengerForm: { tags: '186', id: '751' },
    contactForm: { id: '656', tags: '191' },
    androidSenderId: 100000000005,
  },
  sideMenu: {
    top: ['favAudios', 'favSendungen'],
    settings: ['settings', 'profile', 'fontSize'],
    help: ['onboarding', 'hilfe', 'barrierefreiheit', 'impressum', 'dataProtection'],
  },
  settings: {
    PUSHMULTI: { sectionId: 'general', position: 9 },
    WEATHER: { sectionId: 'personalize', position: 10 },
    TRAFFIC: { sectionId: 'personalize', position: 20 },
    REGIONALLIVESTREAMS: { sectionId: 'livestream', position: 10 },
  },
  tabs: [
    ['DiscoverTab', 'Home'],
    ['SearchTab', 'Suche'],
    ['PlaylistTab', 'Playlist'],
    ['MessengerTab', 'Kontakt'],
  ],
  subscriptionsLabel: 'Podcasts',
  texts: mergeTexts(sharedTexts, formalTexts, texts),
  onboarding: {
    welcome: {
      headline: 'Willkommen bei QRX 4',
      text: 'Musik fürs Leben: Hier hören Sie Ihre Lieblingslieder und den Livestream aus Ihrer Region.',
    },
    studio: {
      headline: 'Wir sind für Sie da',
      text: 'Ein Musikwunsch, ein Gruß, eine Frage? Unter „Kontakt“ erreichen Sie uns direkt.',
    },
  },
  player: { trackPartsConfig: ['title', 'interpret'], shouldUseRadioTextWhenNoMusic: false },
  recommendedVideos: '5b0d2c8e-6a3f-4d1c-9e57-0f8a3b6c1d05',
});
