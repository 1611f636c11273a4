/*
 * Supplies Orbela's own wording, mostly in the informal "du", nested by screen and kind of text.
 * The station's profile merges it as the last layer over the shared and informal texts before
 * createProfile runs. The tests compare the keys of the merged result with those of the other
 * stations. A key that is added here alone therefore fails them, unless the shared layer gains it
 * too or the test's OWN_KEYS pattern exempts it, as it does for `sideMenuItems` and `PUSHMULTI`.
 * Arrays such as `items` and `header` count as single values in that comparison, so their length
 * and content may differ between stations.
 */
import { type SomeTexts } from '../shared/mergeTexts';

/**
 * Placeholder names are case-sensitive: placeholderTranslator puts an empty text where it finds no
 * value, so a misspelt `{{Region}}` would vanish silently, and the placeholder test is what
 * reports it. With activeItem 2, elements 5 and title "Jazz", teaserAudio becomes "Audio Teaser 2
 * von 5 - Jazz". PUSHMULTI needs a displayName of its own because Orbela's profile lists that
 * setting; its first item, PUSH, repeats the wording of the outer entry, so edit both. `number`
 * and `displayNumber` are one telephone number in two notations, and the accessibility texts take
 * theirs through `{{telNumber}}`.
 */
export const texts = {
  sideMenuScreen: {
    miscellaneous: { headline: 'Mein Orbela' },
    sideMenuItems: { hilfe: 'Infos zur Orbela App' },
  },
  messengerScreen: {
    miscellaneous: {
      exampleBubbleStation: 'Hey! Welchen Song sollen wir heute unbedingt spielen?',
      exampleBubbleUser: 'Etwas zum Tanzen bitte, ich koche gerade für meine WG!',
      messengerExplanation:
        'Schicken Sie Nachrichten, Fotos, Videos und Sprachnachrichten direkt an uns ins Studio.',
      privacyExplanation:
        'Ich stimme den [[placeholder]][[icon]] zu. Orbela darf meine Einsendungen ggf. im Radio on air und in Online-/Social Media Angeboten verwenden. Deine Daten werden selbstverständlich vertraulich behandelt und nicht an Dritte weitergegeben. Du kannst deine Angaben jederzeit in den Profileinstellungen ändern.',
      defaultInputText: 'Deine Nachricht an Orbela...',
      botname: 'ORBELA',
    },
    accessibility: { accessibilityInputText: 'Sende Deine Nachricht an Orbela' },
  },
  miniProfilScreen: {
    profileItems: {
      nickname: { infoText: 'Sag uns, wie du heißt oder wie du schon immer mal heißen wolltest.' },
      mail: {
        infoText:
          'Wenn du z.B. an einem Gewinnspiel teilnimmst, können wir dich darüber benachrichtigen, falls du gewonnen hast. Die Angabe ist freiwillig.',
      },
      phone: {
        infoText: 'Bock mit unseren Moderator*innen zu sprechen? Die Angabe ist freiwillig',
      },
      place: { infoText: 'In welcher Stadt hörst du uns? Die Angabe ist freiwillig.' },
    },
  },
  settingsScreen: {
    miscellaneous: {
      snackbarChooseStationFirst:
        'Du hörst ab sofort den Livestream {{region}}. Du kannst dies jederzeit in den Einstellungen ändern.',
      actionsheetTitle: 'Alle Sprachen-Livestreams',
      actionsheetTitleA11y: 'Alle Sprachen-Livestreams - {{length}} Optionen zur Auswahl',
    },
    settingsElementsTexts: {
      DISABLEWIFIPLAYBACK: {
        optInMessage: 'Das Streamen "Nur im WLAN" ist aktiviert.',
        optOutMessage: 'Das Streamen "Nur im WLAN" ist ausgeschaltet.',
      },
      REGIONALLIVESTREAMS: {
        displayName: 'Alle Sprachen-Livestreams',
        statusMessage:
          'Wähle deine ORBELA-Sprachensendung aus, um montags ab 18 Uhr (und sonntags ab 20 Uhr) deine Lieblings-Sprachen-Sendung online live zu hören.',
        selectButtonLabel: 'Sprachenstream wählen',
      },
      WEATHER: {
        infoMessage:
          'Schalte diese Funktion aus, wenn du keine Wetterinformationen im Entdecken-Bereich angezeigt bekommen möchtest.',
      },
      TRAFFIC: {
        infoMessage:
          'Schalte diese Funktion aus, wenn du keine Verkehrsinformationen im Entdecken-Bereich angezeigt bekommen möchtest.',
      },
      PUSHMULTI: {
        displayName: 'Neue Messenger-Nachricht',
        optInMessage: 'Messenger-Benachrichtigungen sind aktiviert.',
        optOutMessage: 'Du erhältst keine Benachrichtigungen.',
        infoMessage:
          'Schalte diese Funktion ein und lass dich informieren, dass du neue Nachrichten im Messenger erhalten hast.',
        items: [
          {
            id: 'PUSH',
            displayName: 'Neue Messenger-Nachricht',
            optInMessage: 'Messenger-Benachrichtigungen sind aktiviert.',
            optOutMessage: 'Du erhältst keine Benachrichtigungen.',
            infoMessage:
              'Schalte diese Funktion ein und lass dich informieren, dass du neue Nachrichten im Messenger erhalten hast.',
          },
          {
            id: 'PUSHABO',
            displayName: 'Neue Folge deiner Podcasts',
            optInMessage: 'Abo-Benachrichtigungen sind aktiviert.',
            optOutMessage: 'Du erhältst keine Benachrichtigungen.',
            infoMessage:
              'Schalte diese Funktion ein und lass dich informieren, dass neue Folgen deiner Podcasts für dich verfügbar sind.',
          },
        ],
      },
    },
  },
  contactScreen: {
    miscellaneous: {
      descriptionKontakt:
        'Hier erreichst Du das ORBELA Support Team. Du kannst uns gerne einfach anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten.',
      number: '+492214710100',
      displayNumber: '0221 - 4710 100',
    },
    accessibility: {
      descriptionKontakt:
        'Hier erreichst Du das Orbela Support Team. Du kannst uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Das Nachrichten Formular ist Pflichtfeld.',
      descriptionKontaktIOS:
        'Hier erreichst Du das ORBELA Support Team. Du kannst uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Bei Doppelklick kannst Du die Telefonnummer aufrufen.',
    },
  },
  discoverScreen: {
    accessibility: {
      teaserLink:
        'Link Teaser {{activeItem}} von {{elements}}. {{title}} . Beim klicken verlässt Du die App.',
      teaserAudio: 'Audio Teaser {{activeItem}} von {{elements}} - {{title}}',
      teaserVideo: 'Video Teaser {{activeItem}} von {{elements}} - {{title}}',
    },
    header: [],
  },
  favoritesScreenV2: {
    miscellaneous: {
      emptyRoomFilterActiveText:
        'Du hast einen Filter gewählt, zu dem sich keine Audios in Deiner Liste befinden. Bitte passe den Filter an.',
      emptyListFirstParagraph:
        'Mit dem [[star]] Icon an jedem Audio kannst du dir einzelne Inhalte merken.',
    },
    accessibility: {
      emptyPodcastListFirstParagrapha11y:
        'Du findest alle Orbela Podcasts unter "Alle Podcasts anzeigen". Abonniere Deine Lieblingsserien über den Abonnieren Button.',
    },
  },
  generalScreen: {
    miscellaneous: { fallbackStationName: 'ORBELA', hasRoundedBackground: true },
    accessibility: { welcome: 'Orbela wird geladen' },
  },
  maxiPlayerScreen: {
    miscellaneous: {
      streamGroupA: 'Channel',
      streamGroupB: 'Sprachen-Livestream',
      metaContainerFill: 'ORBELA Musik ohne Grenzen',
      streamSelectedHeader: 'Channel auswählen',
    },
    accessibility: { playButtonLive: 'Spielen Aktueller Titel ORBELA Livestream von {{title}}' },
  },
  actionSheetScreen: {
    miscellaneous: {
      messengerRegistrationSubTitle:
        'Datenschutz ist uns sehr wichtig! Wenn du Mitteilungen aktivierst, können wir dich dadurch als eindeutigen Nutzer identifizieren und brauchen keine weiteren Daten von dir. Außerdem können wir dich so direkt informieren, wenn du eine Antwort im Chat erhälst.',
    },
  },
  trafficScreen: {
    miscellaneous: {
      personalEmptyText:
        'Fügen Sie Ihre persönliche Strecke hinzu, um Staumeldungen von Autobahnen und Bundesstraßen zu erhalten, die sich aktuell auf Ihrer Strecke befinden. Dabei werden immer beide Fahrtrichtungen berücksichtigt.',
      personalizationDescription:
        'Du erhältst alle Staumeldungen von Autobahnen, die für Deine Strecke infrage kommen. Es werden immer beide Fahrtrichtungen angezeigt.',
    },
  },
  searchScreen: { miscellaneous: { facet_format_link: 'Mehr Orbela' } },
} satisfies SomeTexts;
