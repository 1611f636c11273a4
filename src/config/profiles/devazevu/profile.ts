import { createProfile } from '../shared/createProfile';
import { formalTexts } from '../shared/formalTexts';
import { mergeTexts } from '../shared/mergeTexts';
import { texts as sharedTexts } from '../shared/texts';
import { texts } from './texts';

/** The demonstration build. */
export const profile = createProfile({
  station: 'devazevu',
  address: 'Sie',
  services: {
    backendStation: 'qrx2',
    tracking: { isOn: false, siteID: 621455, name: 'Devazevu' },
    greeting: {
      nickname: 'Devazevu Studio',
      picture: 'devazevu.portrait-studio',
      message: [
        'Hallo, wir freuen uns auf deine Nachrichten!',
        'Dein Devazevu Studio',
        'PS. Dein Profil kannst du jederzeit in den Einstellungen anpassen.',
      ].join('\n'),
    },
    messengerForm: { tags: '000', id: '000', appId: '00000000-0000-0000-0000-000000000000' },
    contactForm: { id: '656', tags: '191' },
    androidSenderId: 0,
  },
  sideMenu: {
    top: ['favAudios', 'favSendungen', 'profile'],
    settings: ['settings', 'fontSize'],
    help: ['onboarding', 'barrierefreiheit', 'impressum', 'dataProtection'],
  },
  settings: { PUSH: { sectionId: 'general', position: 9 } },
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
      headline: 'Willkommen bei Devazevu',
      text: 'Sehen Sie sich um: So klingt und funktioniert eine Radio-App.',
    },
    studio: {
      headline: 'Direkt ins Studio',
      text: 'Nachricht, Foto oder Sprachnachricht: Im Messenger erreichen Sie das Studio.',
    },
  },
  player: { trackPartsConfig: ['title', 'interpret'], shouldUseRadioTextWhenNoMusic: false },
  recommendedVideos: '5b0d2c8e-6a3f-4d1c-9e57-0f8a3b6c1d07',
});
