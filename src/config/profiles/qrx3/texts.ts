/*
 * Holds the wording that is specific to this station, grouped by screen and then mostly into
 * visible and accessibility strings. The object contains data only: the profile module beside it
 * imports it and passes it to mergeTexts together with the shared and the formal texts. Markers
 * such as {{title}} or [[icon]] are ordinary characters in quoted strings, so they reach the
 * consumer unfilled. SomeTexts is imported as a type and therefore leaves nothing behind at
 * runtime; it is used to check the object at compile time.
 */
import { type SomeTexts } from '../shared/mergeTexts';

/**
 * The satisfies check at the end keeps the exact shape of the literal while comparing it with
 * SomeTexts. The phone number occurs three times: number starts with 0049, officeNumber with +49,
 * and displayNumber uses the national form, so 0049 221 and 0221 mean the same prefix. Change all
 * three together. The accessibility variants of descriptionKontakt take the number through
 * {{telNumber}} instead; the IOS one ends with a hint about double tapping, the other with one
 * about the mandatory form field. PUSHMULTI.items is an array, so its entries are told apart by
 * their id, not by a key.
 */
export const texts = {
  sideMenuScreen: {
    miscellaneous: { headline: 'Mein QRX 3' },
    sideMenuItems: { hilfe: 'Hilfe zur QRX 3 App' },
  },
  messengerScreen: {
    miscellaneous: {
      exampleBubbleStation: 'Guten Tag! Welche Musik begleitet Sie durch den Tag?',
      exampleBubbleUser: 'Am liebsten Klaviermusik. Wie hieß das Stück, das eben lief?',
      messengerExplanation:
        'Schreiben Sie an QRX 3: Fragen zur Musik, Lob, Kritik und Anregungen erreichen hier direkt die Redaktion.',
      privacyExplanation:
        'Ich stimme den [[placeholder]][[icon]] zu. QRX 3 darf meine Einsendungen ggf. im Radio on air und in Online-/Social Media Angeboten verwenden. Ihre Daten werden selbstverständlich vertraulich behandelt und nicht an Dritte weitergegeben. Sie können Ihre Angaben jederzeit in den Profileinstellungen ändern.',
      defaultInputText: 'Ihre Nachricht an QRX 3',
      botname: 'QRX 3',
    },
    accessibility: { accessibilityInputText: 'Senden Sie Ihre Nachricht an QRX 3' },
  },
  miniProfilScreen: {
    profileItems: {
      nickname: { infoText: 'Mit diesem Namen sprechen wir Sie im Messenger an.' },
      mail: {
        infoText:
          'Damit die Redaktion Ihnen auch ausführlicher antworten kann. Die Angabe ist freiwillig.',
      },
      phone: { infoText: 'Für Rückfragen der Redaktion. Die Angabe ist freiwillig.' },
      place: { infoText: 'Wo hören Sie uns? Die Angabe ist freiwillig.' },
    },
  },
  settingsScreen: {
    settingsElementsTexts: {
      STREAMQUALITY: {
        infoMessage:
          'Bei hoher Stream-Qualität werden im Mobilfunknetz mehr Daten verbraucht. Dafür ist der Klang hörbar besser. Deaktivieren Sie diese Option, um Datenvolumen zu sparen. Bei niedriger Stream-Qualität steht die Möglichkeit, im Livestream zurückzuspulen, leider nicht zur Verfügung.',
      },
      REGIONALLIVESTREAMS: { displayName: 'QRX 3 für Ihre Region' },
      PUSHMULTI: {
        displayName: 'Mitteilungen',
        optInMessage: 'Ich möchte Mitteilungen von QRX 3 erhalten.',
        optOutMessage: 'Ich möchte keine Mitteilungen von QRX 3 erhalten.',
        infoMessage: '',
        items: [
          {
            id: 'PUSH',
            displayName: 'Neue Nachricht',
            optInMessage: 'Sie werden mit einem Push informiert.',
            optOutMessage: 'Sie erhalten keine Benachrichtigung.',
            infoMessage:
              'Sie können sich auch außerhalb der QRX 3 App über neue Nachrichten im Messenger informieren lassen.',
          },
          {
            id: 'PUSHABO',
            displayName: 'Neue Folge Ihrer Podcasts',
            optInMessage: 'Sie werden mit einem Push informiert.',
            optOutMessage: 'Sie erhalten keine Benachrichtigung.',
            infoMessage:
              'Auf Wunsch informieren Sie über jede neue Folge der abonnierten Podcasts.',
          },
        ],
      },
    },
  },
  contactScreen: {
    miscellaneous: {
      descriptionKontakt:
        'Hier erreichen Sie das QRX 3 Support Team. Sie können uns gerne einfach anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten.',
      number: '00492214710300',
      displayNumber: '0221 - 4710 300',
    },
    accessibility: {
      descriptionKontakt:
        'Hier erreichen Sie das QRX 3 Support Team. Sie können uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Das Nachrichten Formular ist Pflichtfeld.',
      descriptionKontaktIOS:
        'Hier erreichen Sie das QRX 3 Support Team. Sie können uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Bei Doppelklick können Sie die Telefonnummer aufrufen.',
    },
  },
  playlistScreen: { titleProperty: 'publicationTitle' },
  favoritesScreenV2: {
    miscellaneous: {
      emptyPodcastListFirstParagraph:
        'Ihre Lieblingssendungen und Podcasts abonnieren und nichts mehr verpassen!',
      liveTeaserArrowButton: 'Zum Livestream',
    },
    accessibility: {
      emptyPodcastListFirstParagrapha11y:
        'Sie finden alle QRX3 Podcasts unter "Alle Podcasts anzeigen". Abonnieren Sie Ihre Lieblingsserien über den "Podcast abonnieren" Button',
    },
  },
  generalScreen: {
    miscellaneous: {
      fallbackStationName: 'QRX 3',
      hasRoundedBackground: true,
      officeNumber: '+492214710300',
    },
    accessibility: { welcome: 'QRX 3 wird geladen' },
  },
  maxiPlayerScreen: {
    miscellaneous: { metaContainerFill: 'QRX 3 Kultur hören' },
    accessibility: { playButtonLive: 'Spielen Aktueller Titel QRX 3 Livestream von {{title}}' },
  },
  searchScreen: { miscellaneous: { facet_format_link: 'Mehr QRX 3' } },
} satisfies SomeTexts;
