/*
 * Builds Orbela's complete configuration once, while the module loads. Three layers of texts are
 * merged first, from shared through informal to Orbela's own, and createProfile receives the
 * result along with services, menu, tabs, onboarding and player options. The finished object is
 * collected with those of the other stations in `profiles`, where the tests examine it.
 */
import { createProfile } from '../shared/createProfile';
import { informalTexts } from '../shared/informalTexts';
import { mergeTexts } from '../shared/mergeTexts';
import { texts as sharedTexts } from '../shared/texts';
import { texts } from './texts';

/**
 * The address "du" goes with informalTexts in the merge, as "Sie" goes with formalTexts in the
 * Devazevu profile, so change the two together. The site ID must differ from those of the other
 * stations, or the test for separate usage reports fails. Menu ids and settings such as PUSHMULTI
 * need a label in the merged texts.
 */
export const profile = createProfile({
  station: 'orbela',
  address: 'du',
  services: {
    tracking: { isOn: true, siteID: 624226, name: 'Orbela' },
    greeting: {
      nickname: 'Orbela Studio',
      picture: 'orbela.portrait-studio',
      message: [
        'Hallo, wir freuen uns auf deine Nachrichten!',
        'Deine Orbela Moderatoren',
        'PS. Dein Profil kannst du jederzeit in deinen Einstellungen anpassen.',
      ].join('\n'),
    },
    messengerForm: { tags: '241', id: '755' },
    contactForm: { id: '682', tags: '241' },
    androidSenderId: 100000000001,
  },
  sideMenu: {
    top: ['favAudios', 'favSendungen'],
    settings: ['settings', 'profile', 'fontSize'],
    help: ['onboarding', 'barrierefreiheit', 'impressum', 'dataProtection'],
  },
  settings: { PUSHMULTI: { sectionId: 'general', position: 9 } },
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
      headline: 'Hallo bei Orbela',
      text: 'Musik ohne Grenzen: Livestream, Channels und Podcasts, überall dabei. Viel Spaß beim Entdecken!',
    },
    studio: {
      headline: 'Sag uns was',
      text: 'Schreib uns, schick ein Foto oder sprich einfach los: Der Messenger führt direkt ins Studio.',
    },
  },
  player: { trackPartsConfig: ['title', 'interpret'], shouldUseRadioTextWhenNoMusic: false },
  recommendedVideos: '5b0d2c8e-6a3f-4d1c-9e57-0f8a3b6c1d01',
});
