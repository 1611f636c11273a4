/*
 * Supplies the station's own strings for the text merge in the neighbouring profile module, nested
 * by screen. Unlike a pure list of constants it depends on the build settings, because one
 * settings text embeds a link based on SERVICES_URL. That link is put together once, when the
 * module is first imported, and stays fixed afterwards. The remaining markers, in double braces or
 * double square brackets, are left in the strings for whoever displays them.
 */
import { SERVICES_URL } from '@/config/buildSettings';
import { type SomeTexts } from '../shared/mergeTexts';

/**
 * BATTERYMANAGEMENT.infoMessage needs backticks for ${SERVICES_URL}; in single quotes the
 * placeholder would be shown literally. A slash follows the base directly, so a base ending in a
 * slash would give a double one. The \n puts the Markdown link on its own line. Some keys mirror
 * the profile: settingsSectionsTexts.livestream has the name of the sectionId used there for
 * REGIONALLIVESTREAMS, and the "Kontakt" wording for the messenger follows the label of
 * MessengerTab. In emptyRoom each [[query:...]] wraps one suggested search term, five in total,
 * and the punctuation between them stays outside the brackets.
 */
export const texts = {
  sideMenuScreen: {
    miscellaneous: { headline: 'Mein QRX 4' },
    sideMenuItems: { hilfe: 'Hilfe zur QRX 4 App' },
  },
  messengerScreen: {
    miscellaneous: {
      exampleBubbleStation: 'Hallo, hier ist QRX 4. Welches Lied dürfen wir für Sie spielen?',
      exampleBubbleUser:
        'Gern etwas Schwungvolles für meine Schwester, sie feiert heute ihren Geburtstag.',
      messengerExplanation:
        'Ob Musikwunsch, Gruß oder Frage: Ihre Nachricht geht hier direkt an QRX 4.',
      privacyExplanation:
        'Ich stimme den [[placeholder]][[icon]] zu. QRX 4 darf meine Einsendungen ggf. im Radio on air und in Online-/Social Media Angeboten verwenden. Ihre Daten werden selbstverständlich vertraulich behandelt und nicht an Dritte weitergegeben. Sie können Ihre Angaben jederzeit in den Profileinstellungen ändern.',
      defaultInputText: 'Ihre Nachricht an QRX 4',
      botname: 'QRX 4',
      successViewJumpToMessenger: 'Kontakt zu QRX 4',
    },
    accessibility: { accessibilityInputText: 'Senden Sie Ihre Nachricht an QRX 4' },
  },
  miniProfilScreen: {
    miscellaneous: {
      headerPrivacy:
        'Um mit Ihnen in Kontakt treten und Nachrichten austauschen zu können, benötigen wir Ihre Zustimmung zu unseren [[placeholder]][[icon]].',
    },
    profileItems: {
      nickname: { infoText: 'Wie dürfen wir Sie ansprechen?' },
      mail: {
        infoText:
          'Damit wir Sie benachrichtigen können, wenn Sie bei einer Aktion gewonnen haben. Die Angabe ist freiwillig.',
      },
      phone: {
        infoText:
          'Vielleicht rufen wir Sie für einen Musikwunsch oder Gruß zurück. Die Angabe ist freiwillig.',
      },
      place: { infoText: 'Aus welchem Ort dürfen wir Sie grüßen? Die Angabe ist freiwillig.' },
    },
  },
  settingsScreen: {
    miscellaneous: { headlineMessenger: 'Kontakt-Einstellungen' },
    settingsSectionsTexts: { livestream: { displayName: 'Livestream-Auswahl' } },
    settingsElementsTexts: {
      BATTERYMANAGEMENT: {
        statusMessage: 'Die Auswahl erfolgt außerhalb der App in den Einstellungen deines Geräts.',
        infoMessage: `Die Systemeinstellungen des Geräts bestimmen, ob die Audiowiedergabe im Hintergrund, bei aktiviertem Lockscreen oder abgedunkeltem Display zugelassen wird. Um Stream-Abbrüche zu vermeiden, empfehlen wir, hier keine Einschränkungen zu wählen.\n[Weitere Infos gibt es hier](${SERVICES_URL}/website/akku-einstellungen).`,
      },
      REGIONALLIVESTREAMS: { displayName: 'QRX 4 für Ihre Region' },
      WEATHER: {
        infoMessage:
          'Schalten Sie diese Funktion aus, wenn Sie keine Wetterinformationen auf der Startseite angezeigt bekommen möchten.',
      },
      TRAFFIC: {
        infoMessage:
          'Schalten Sie diese Funktion aus, wenn Sie keine Verkehrsinformationen auf der Startseite angezeigt bekommen möchten.',
      },
      PUSHMULTI: {
        displayName: 'Mitteilungen',
        optInMessage: 'Ich möchte Mitteilungen von QRX 4 erhalten.',
        optOutMessage: 'Ich möchte keine Mitteilungen von QRX 4 erhalten.',
        infoMessage: '',
        items: [
          {
            id: 'PUSH',
            displayName: 'Neue Nachricht',
            optInMessage: 'Sie werden mit einem Push informiert.',
            optOutMessage: 'Sie erhalten keine Benachrichtigung.',
            infoMessage:
              'Sie können sich auch außerhalb der QRX 4 App über neue Nachrichten im Messenger informieren lassen.',
          },
          {
            id: 'PUSHABO',
            displayName: 'Neue Folge deiner Podcasts',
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
        'Hier erreichen Sie das QRX 4 Support Team. Sie können uns gerne einfach anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten.',
      number: '00492214710400',
      displayNumber: '0221 - 4710 400',
    },
    accessibility: {
      descriptionKontakt:
        'Hier erreichen Sie das QRX 4 Support Team. Sie können uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Das Nachrichten Formular ist Pflichtfeld.',
      descriptionKontaktIOS:
        'Hier erreichen Sie das QRX 4 Support Team. Sie können uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Bei Doppelklick können Sie die Telefonnummer aufrufen.',
    },
  },
  favoritesScreenV2: {
    miscellaneous: {
      emptyPodcastListFirstParagraph:
        'Ihre Lieblingspodcasts und Sendungen abonnieren und nichts mehr verpassen!',
      liveTeaserArrowButton: 'Zum Livestream',
    },
    accessibility: {
      linkToDiscoverScreen: 'Zur Startseite',
      emptyPodcastListFirstParagrapha11y:
        'Sie finden alle QRX4 Podcasts unter "Alle Podcasts anzeigen". Abonnieren Sie Ihre Lieblingsserien über den "Podcast abonnieren" Button',
    },
  },
  generalScreen: {
    miscellaneous: {
      fallbackStationName: 'QRX 4',
      hasRoundedBackground: true,
      officeNumber: '+492214710400',
    },
    accessibility: { welcome: 'QRX 4 wird geladen' },
  },
  maxiPlayerScreen: {
    miscellaneous: { metaContainerFill: 'QRX 4 - Musik fürs Leben' },
    accessibility: { playButtonLive: 'Spielen Aktueller Titel QRX 4 Livestream von {{title}}' },
  },
  searchScreen: {
    miscellaneous: {
      emptyRoom:
        'Suche nach Folgen, Podcasts und mehr. Versuche zum Beispiel [[query:Musik]], [[query:80er]], [[query:Rezepte]], [[query:Spaziergang]] oder [[query:Bücher]].',
      facet_format_link: 'Mehr QRX 4',
    },
  },
} satisfies SomeTexts;
