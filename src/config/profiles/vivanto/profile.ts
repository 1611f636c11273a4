/*
 * Describes the station Vivanto as one object and hands it to createProfile when the module is
 * loaded. The object names what is particular to the station: its service ids, menu entries,
 * settings, tabs, onboarding slides and player options. The texts are merged before the call, from
 * the shared ones through the informal ones to the station's own, so the most specific wording
 * wins.
 */
import { createProfile } from '../shared/createProfile';
import { informalTexts } from '../shared/informalTexts';
import { mergeTexts } from '../shared/mergeTexts';
import { texts as sharedTexts } from '../shared/texts';
import { texts } from './texts';

/**
 * The address 'du' and informalTexts belong together. The compiler does not link them, so a change
 * to 'Sie' has to replace both, as well as the station's own wording. The greeting is joined with
 * line breaks into one message of four lines. In the side menu, the help ids other than
 * 'onboarding' are the ones that have an external page in createSideMenu.
 */
export const profile = createProfile({
  station: 'vivanto',
  address: 'du',
  services: {
    tracking: { isOn: true, siteID: 625207, name: 'Vivanto' },
    greeting: {
      nickname: 'Vivanto',
      picture: 'vivanto.portrait-studio',
      message: [
        'Hi, schön, dass du da bist!',
        'Von 5 bis 22 Uhr ist jemand im Studio und liest mit.',
        'Deine Vivanto Crew',
        'PS. Dein Profil kannst du jederzeit in den Einstellungen ändern.',
      ].join('\n'),
    },
    messengerForm: { tags: '249', id: '752' },
    contactForm: { id: '686', tags: '249' },
    androidSenderId: 100000000002,
  },
  sideMenu: {
    top: ['favAudios', 'favSendungen'],
    settings: ['settings', 'profile', 'fontSize'],
    help: ['onboarding', 'hilfe', 'barrierefreiheit', 'impressum', 'dataProtection'],
  },
  settings: {
    PUSHMULTI: { sectionId: 'general', position: 9 },
    WEATHER: { sectionId: 'personalize', position: 11 },
    TRAFFIC: { sectionId: 'personalize', position: 20 },
  },
  tabs: [
    ['DiscoverTab', 'Entdecken'],
    ['SearchTab', 'Suche'],
    ['PlaylistTab', 'Playlist'],
    ['MessengerTab', 'Messenger'],
  ],
  subscriptionsLabel: 'Abos',
  texts: mergeTexts(sharedTexts, informalTexts, texts),
  onboarding: {
    welcome: {
      headline: 'Hey, hier ist Vivanto',
      text: 'Laut und direkt: Livestream, Shows und Comedy in einer App. Dreh auf!',
    },
    studio: {
      headline: 'Ab ins Studio',
      text: 'Grüße, Songwünsche, Sprachnachrichten: Im Messenger landet alles direkt bei uns.',
    },
  },
  player: { trackPartsConfig: ['title', 'interpret'], shouldUseRadioTextWhenNoMusic: false },
  recommendedVideos: '5b0d2c8e-6a3f-4d1c-9e57-0f8a3b6c1d02',
});
