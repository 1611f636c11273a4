/*
 * Supplies the demonstration build's own German texts, nested first by screen and then by kind,
 * such as `miscellaneous` and `accessibility`. The station's profile passes them to mergeTexts as
 * the last layer, after the shared and the formal texts, and gives the merged result to
 * createProfile. Nothing is computed here: the object is plain data that is ready once the module
 * has loaded. The profile tests then check the finished configuration for its set of keys, its
 * placeholders and the station names in it, so a change here can fail there.
 */
import { type SomeTexts } from '../shared/mergeTexts';

/**
 * `satisfies` checks the shape against SomeTexts but keeps the object's own inferred type. The
 * texts mix two placeholder forms: placeholderTranslator replaces `{{title}}` but leaves
 * `[[star]]` or `[[icon]]` as it stands, so keep the form a key already has. With title "A" and
 * sendung "B" it turns the end of initMessagePodcastEpisode into: zum Audio "A" aus dem Podcast
 * "B". In contactScreen, `number` and `displayNumber` are one telephone number in two notations
 * and must change together. "QRX Devazevu" passes the test for foreign names because those
 * patterns need a digit after QRX.
 */
export const texts = {
  sideMenuScreen: { miscellaneous: { headline: 'Menu' } },
  messengerScreen: {
    miscellaneous: {
      exampleBubbleStation: 'Hallo! Wie gefällt dir unser Programm?',
      exampleBubbleUser: 'Sehr gut! Könnt ihr am Abend mehr Livemusik spielen?',
      messengerExplanation:
        'Schicken Sie Nachrichten, Fotos, Videos und Sprachnachrichten direkt an uns.',
      privacyExplanation: 'Ich stimme den [[placeholder]][[icon]] zu.',
      defaultInputText: 'Ihre Nachricht ins Studio ...',
      botname: 'Devazevu',
      initMessageAudio: 'Sage uns deine Meinung zum Audio "{{title}}"',
      initMessagePodcastEpisode:
        'Sage uns deine Meinung zum Audio "{{title}}" aus dem Podcast "{{sendung}}"',
      initMessageVideo: 'Sage uns deine Meinung zum Video "{{title}}"',
      initMessagePodcast: 'Sage uns deine Meinung zum Podcast "{{title}}"',
    },
    accessibility: { accessibilityInputText: '' },
  },
  miniProfilScreen: {
    profileItems: {
      mail: {
        infoText: 'Hier steht der Benefit für den* die Nutzer*in, wenn er*sie die Angabe tätigt.',
      },
      phone: {
        infoText: 'Hier steht der Benefit für den* die Nutzer*in, wenn er*sie die Angabe tätigt.',
      },
      place: {
        infoText: 'Hier steht der Benefit für den* die Nutzer*in, wenn er*sie die Angabe tätigt.',
      },
    },
  },
  settingsScreen: {
    settingsElementsTexts: { REGIONALLIVESTREAMS: { displayName: 'Devazevu für Ihre Region' } },
  },
  contactScreen: {
    miscellaneous: {
      descriptionKontakt:
        'Hier erreichen Sie das QRX Devazevu Support Team. Sie können uns gerne einfach anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten.',
      number: '00492214710200',
      displayNumber: '0221 - 4710 200',
    },
    accessibility: {
      descriptionKontakt:
        'Hier erreichen Sie das QRX Devazevu Support Team. Sie können uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Das Nachrichten Formular ist Pflichtfeld.',
      descriptionKontaktIOS:
        'Hier erreichen Sie das QRX Devazevu Support Team. Sie können uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Bei Doppelklick können Sie die Telefonnummer aufrufen.',
    },
  },
  discoverScreen: { header: [] },
  favoritesScreenV2: {
    miscellaneous: {
      emptyListFirstParagraph:
        'Mit dem [[star]] an jedem Audio können Sie sich einzelne Beiträge merken.',
      liveTeaserArrowButton: 'Zum Livestream',
    },
    accessibility: {
      emptyPodcastListFirstParagrapha11y:
        'Sie finden alle Podcasts unter "Alle Podcasts anzeigen". Abonnieren Sie Ihre Lieblingsserien über den "Podcast abonnieren" Button',
    },
  },
  generalScreen: {
    miscellaneous: { fallbackStationName: 'DEVAZEVU', hasRoundedBackground: true },
    accessibility: { welcome: 'QRX Devazevu wird geladen' },
  },
  maxiPlayerScreen: {
    miscellaneous: { metaContainerFill: 'Devazevu Hits' },
    accessibility: {
      playButtonLive: 'Spielen Aktueller Titel QRX Devazevu Livestream von {{title}}',
    },
  },
  actionSheetScreen: {
    miscellaneous: {
      messengerRegistrationTitle: 'Aktiviere Mitteilungen und melde dich automatisch an!',
      messengerRegistrationSubTitle:
        'Datenschutz ist uns sehr wichtig! Wenn du Mitteilungen aktivierst, können wir dich dadurch als eindeutigen Nutzer identifizieren und brauchen keine weiteren Daten von dir. Außerdem können wir dich so direkt informieren, wenn du eine Antwort im Chat erhälst.',
      messengerAudio: 'Schreib uns',
      messengerVideo: 'Schreib uns',
    },
  },
  audioDetailScreen: { miscellaneous: { messengerButtonLabel: 'Schreib uns' } },
  videoDetailScreen: { miscellaneous: { messengerButtonLabel: 'Schreib uns' } },
  searchScreen: { miscellaneous: { facet_format_link: 'Mehr Devazevu' } },
} satisfies SomeTexts;
