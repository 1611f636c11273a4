/*
 * Provides the station-specific strings, by screen, that the profile module merges with the shared
 * and formal ones. Much of it exists to say "Sendung" in places where the keys say podcast, which
 * is why it covers screens such as the action sheet and the audio details. It compiles against the
 * same SomeTexts type as the other stations although it fills a different set of screens, so a
 * screen may be left out. Three kinds of marker occur in the strings, double braces, double square
 * brackets and %%%TEXT%%%, and none of them is resolved here.
 */
import { type SomeTexts } from '../shared/mergeTexts';

/**
 * The %%%TEXT%%% markers carry no name, so only their order separates them: in
 * outgoingAudioShareMessage the first is the audio and the second its Sendung. Named markers are
 * freer: index 2, length 8 and title X turn podcastTeaser into "Sendung Teaser 2 von 8 - Alle
 * Folgen von X". The subscribe and unsubscribe labels appear three times, twice in generalScreen
 * and once in actionSheetScreen. A screen reader text also quotes "Sendung abonnieren" and "Alle
 * Sendungen anzeigen" word for word, so a renamed button must be renamed there too, or the spoken
 * hint names a button that does not exist.
 */
export const texts = {
  sideMenuScreen: {
    miscellaneous: { headline: 'Mein QRX 5' },
    sideMenuItems: { hilfe: 'Hilfe zur QRX 5 App' },
  },
  messengerScreen: {
    miscellaneous: {
      exampleBubbleStation:
        'Guten Tag! Schicken Sie uns Ihre Frage gern hier, auch als Sprachnachricht.',
      exampleBubbleUser:
        'Ihr Gespräch am Morgen hat mir gefallen. Eine Frage ist für mich aber offen geblieben.',
      messengerExplanation:
        'Schreiben Sie an QRX 5: Ihre Fragen und Ihre Meinung erreichen hier direkt die Redaktion.',
      privacyExplanation:
        'Ich stimme den [[placeholder]][[icon]] zu. QRX 5 darf meine Einsendungen ggf. im Radio und in Online-/Social Media Angeboten verwenden. Ihre Daten werden selbstverständlich vertraulich behandelt und nicht an Dritte weitergegeben. Sie können Ihre Angaben jederzeit in den Profileinstellungen ändern.',
      defaultInputText: '',
      botname: 'QRX 5',
    },
    accessibility: { accessibilityInputText: 'Senden Sie Ihre Nachricht an QRX 5' },
  },
  miniProfilScreen: {
    profileItems: {
      avatar: { label: 'Profilbild ändern' },
      mail: {
        infoText:
          'Für Antworten der Redaktion, die länger sind als eine Nachricht. Die Angabe ist freiwillig.',
      },
      phone: {
        infoText:
          'Für den Fall, dass Sie in einer Sendung mitdiskutieren möchten. Die Angabe ist freiwillig.',
      },
      place: { infoText: 'Aus welcher Region hören Sie uns? Die Angabe ist freiwillig.' },
    },
  },
  settingsScreen: {
    settingsElementsTexts: {
      STREAMQUALITY: {
        infoMessage:
          'Bei hoher Stream-Qualität werden im Mobilfunknetz mehr Daten verbraucht. Dafür ist der Klang hörbar besser. Deaktivieren Sie diese Option, um Datenvolumen zu sparen. Bei niedriger Stream-Qualität steht die Möglichkeit, im Livestream zurückzuspulen, leider nicht zur Verfügung.',
      },
      REGIONALLIVESTREAMS: { displayName: 'QRX 5 für Ihre Region' },
      WEATHER: {
        infoMessage:
          'Schalten Sie diese Funktion aus, wenn Sie keine Wetterinformationen im Start-Bereich angezeigt bekommen möchten.',
      },
      TRAFFIC: {
        infoMessage:
          'Schalten Sie diese Funktion aus, wenn Sie keine Verkehrsinformationen im Start-Bereich angezeigt bekommen möchten.',
      },
      PUSHMULTI: {
        displayName: 'Mitteilungen',
        optInMessage: 'Ich möchte Mitteilungen von QRX 5 erhalten.',
        optOutMessage: 'Ich möchte keine Mitteilungen von QRX 5 erhalten.',
        infoMessage: '',
        items: [
          {
            id: 'PUSH',
            displayName: 'Neue Nachricht',
            optInMessage: 'Sie werden mit einem Push informiert.',
            optOutMessage: 'Sie erhalten keine Benachrichtigung.',
            infoMessage:
              'Sie können sich auch außerhalb der App über neue Nachrichten von uns informieren lassen.',
          },
          {
            id: 'PUSHABO',
            displayName: 'Neues Audio',
            optInMessage: 'Ich werde informiert, wenn es ein neues Audio für mich gibt.',
            optOutMessage: 'Ich erhalte keine Mitteilungen.',
            infoMessage:
              'Auf Wunsch informieren wir Sie über jedes neue Audio der abonnierten Sendungen und Podcasts.',
          },
        ],
      },
    },
  },
  contactScreen: {
    miscellaneous: {
      descriptionKontakt:
        'Haben Sie Fragen zu einer Sendung oder möchten Sie auf einen Beitrag reagieren? Hier erreichen Sie die Redaktion von QRX 5 und das Support Team der App. Bitte denken Sie daran, Ihre E-Mail-Adresse anzugeben, damit wir Ihnen antworten können.',
      number: '+492214710500',
      displayNumber: '0221 - 4710 500',
    },
    accessibility: {
      descriptionKontakt:
        'Hier erreichen Sie die Redaktion von QRX 5 und das Support Team der App. Sie können uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Das Nachrichten Formular ist Pflichtfeld.',
      descriptionKontaktIOS:
        'Hier erreichen Sie die Redaktion von QRX 5 und das Support Team der App. Sie können uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Bei Doppelklick können Sie die Telefonnummer aufrufen.',
    },
  },
  discoverScreen: {
    miscellaneous: { allPodcasts: 'Alle anzeigen' },
    accessibility: { teaserMoreButton: 'Optionen für Audio und Sendung' },
  },
  favoritesScreenV2: {
    miscellaneous: {
      emptyListFirstParagraph:
        'Ihre persönliche Hör-Sammlung: Audios für später merken oder direkt offline verfügbar machen.',
      emptyListButtonLabel: 'Start',
      emptyPodcastListButtonLabel: 'Alle Sendungen anzeigen',
      actionTextAddPodcast: 'Sendung abonniert',
    },
    accessibility: {
      linkToDiscoverScreen: 'Zur Startseite',
      emptyListFirstParagrapha11y:
        'Entdecke Audios und füge sie über den Merken Button oder über die Optionen für Audio deiner Merkliste hinzu.',
      newEpisodesAvailable: 'Neue Folgen von Sendungen verfügbar.',
      emptyPodcastListFirstParagrapha11y:
        'Sie finden alle QRX 5 Sendungen unter "Alle Sendungen anzeigen". Abonnieren Sie Ihre Lieblingsinhalte über den "Sendung abonnieren" Button.',
    },
  },
  generalScreen: {
    miscellaneous: {
      podcastSubscribeLabel: 'Sendung abonnieren',
      podcastUnsubscribeLabel: 'Sendung nicht mehr abonnieren',
      fallbackStationName: 'QRX 5',
      hasRoundedBackground: true,
    },
    accessibility: {
      welcome: 'QRX 5 wird geladen',
      podcastSubscribeLabel: 'Sendung abonnieren',
      podcastUnsubscribeLabel: 'Sendung nicht mehr abonnieren',
      podcastTeaser: 'Sendung Teaser {{index}} von {{length}} - Alle Folgen von {{title}}',
    },
  },
  maxiPlayerScreen: {
    miscellaneous: {
      outgoingAudioShareMessage: 'Ich höre gerade "%%%TEXT%%%" aus der Sendung "%%%TEXT%%%"',
      outgoingVideoShareMessage: 'Ich sehe gerade "%%%TEXT%%%"',
      metaContainerFill: 'Radio zum Mitdenken',
    },
    accessibility: {
      playButton: 'Audio starten',
      playButtonLive: 'Spielen Aktueller Titel QRX 5 Livestream von {{title}}',
    },
  },
  actionSheetScreen: {
    miscellaneous: {
      podcastSubscribeLabel: 'Sendung abonnieren',
      podcastUnsubscribeLabel: 'Sendung nicht mehr abonnieren',
    },
  },
  audioDetailScreen: {
    accessibility: {
      sendung: 'Audio ist Teil der Sendung {{title}}',
      goToSendung: 'Zur Sendung {{title}}',
    },
  },
  searchScreen: {
    miscellaneous: {
      emptyRoom:
        'Finden Sie Themen, Podcasts und mehr. Versuchen Sie zum Beispiel „[[query:NRW]]”, „[[query:Hörbuch]]” oder „[[query:Satire]]”.',
      facet_format_link: 'Mehr QRX 5',
    },
  },
  favoritesScreen: {
    miscellaneous: { actionTextDeletePodcast: 'Sendung nicht mehr abonniert' },
  },
} satisfies SomeTexts;
