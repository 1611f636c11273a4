/*
 * Holds the wording in which Vivanto differs from the shared and the informal texts. The profile
 * merges it last, so an entry here replaces the one with the same path, and a path left out keeps
 * the common wording. The object is therefore incomplete on purpose and of no use to a screen
 * until it is merged. Text in double braces or double square brackets, such as {{region}} or
 * [[icon]], is a placeholder and has to survive a change of wording.
 */
import { type SomeTexts } from '../shared/mergeTexts';

/**
 * Checked with satisfies instead of a type annotation, so the object keeps its exact type.
 * mergeTexts needs that to tell which texts are present; annotated as SomeTexts, all of them would
 * count as optional. Lists cannot be given in part: items of PUSHMULTI has to repeat all fields of
 * both entries. Some wording occurs in several places and has to be changed together: the
 * subscribe labels stand twice in generalScreen and once in actionSheetScreen, and the names for
 * weather and traffic in the settings return as headlines of their screens.
 */
export const texts = {
  sideMenuScreen: {
    miscellaneous: { headline: 'Mein Vivanto' },
    sideMenuLabels: { favAudios: 'Gemerkte Folgen', hilfe: 'Infos zur Vivanto App' },
  },
  messengerScreen: {
    miscellaneous: {
      exampleBubbleStation: 'Hi, wen möchtest du heute grüßen?',
      exampleBubbleUser:
        'Hallo Vivanto, hier ist Lena aus Wuppertal. Grüße an alle, die heute früh raus mussten!',
      messengerExplanation:
        'Schick deine Nachrichten, Fotos und Sprachnachrichten direkt an Vivanto.',
      privacyExplanation:
        'Ich stimme den [[placeholder]][[icon]] zu. Vivanto darf meine Einsendungen ggf. im Radio on air und in Online-/Social Media Angeboten verwenden. Deine Daten werden selbstverständlich vertraulich behandelt und nicht an Dritte weitergegeben. Du kannst deine Angaben jederzeit in den Profileinstellungen ändern.',
      defaultInputText: 'Deine Nachricht an Vivanto...',
      botname: 'Vivanto',
      permissionDeniedText:
        'Erlaube den Zugriff auf Deine Kamera oder Deine Fotos in den Einstellungen.',
      migrationHint:
        'Wir haben den Messenger aktualisiert, möchtest du deine Daten noch mal überprüfen?',
    },
    accessibility: { accessibilityInputText: 'Sende Deine Nachricht an Vivanto' },
  },
  miniProfilScreen: {
    miscellaneous: {
      bodyPrivacy:
        'Deine Daten werden selbstverständlich vertraulich behandelt und nicht an Dritte weitergegeben. Du kannst deine Angaben jederzeit in den Profileinstellungen ändern.',
    },
    profileItems: {
      nickname: {
        label: 'Dein Name',
        infoText: 'Wie dürfen wir dich on air ansprechen?',
        snackBarInfo: 'Name gespeichert',
      },
      mail: {
        infoText: 'Gewonnen? Dann schreiben wir dir an diese Adresse. Die Angabe ist freiwillig.',
      },
      phone: {
        infoText: 'Vielleicht rufen wir dich live aus der Sendung an. Die Angabe ist freiwillig.',
      },
      place: { infoText: 'Von wo hörst du uns? Die Angabe ist freiwillig.' },
    },
  },
  settingsScreen: {
    miscellaneous: {
      snackbarChooseStationFirst:
        'Du hörst ab sofort den Livestream {{region}}. Du kannst die Station jederzeit in den Einstellungen wechseln.',
      actionsheetTitle: 'Livestream deiner Region',
    },
    settingsSectionsTexts: { livestream: { displayName: '' } },
    settingsElementsTexts: {
      DISABLEWIFIPLAYBACK: {
        optInMessage: 'Das Streamen „Nur im WLAN“ ist aktiviert.',
        optOutMessage: 'Das Streamen „Nur im WLAN“ ist ausgeschaltet.',
      },
      STREAMQUALITY: {
        displayName: 'Hohe Stream-Qualität',
        optInMessage: 'Der Livestream wird in der optimalen Stream-Qualität abgespielt.',
        optOutMessage: 'Der Livestream wird in reduzierter Stream-Qualität abgespielt.',
        infoMessage:
          'Bei hoher Stream-Qualität werden im Mobilfunknetz mehr Daten verbraucht. Dafür ist der Klang hörbar besser. Deaktiviere diese Option, um Datenvolumen zu sparen.\nBei niedriger Stream-Qualität steht die Möglichkeit, im Livestream zurückzuspulen nicht zur Verfügung.',
      },
      DISABLEANIMATIONS: {
        infoMessage:
          'Wenn Du Animationen deaktivierst, wird die App keine Animationen in der Benutzeroberfläche darstellen.',
      },
      REGIONALLIVESTREAMS: { displayName: 'Vivanto für Deine Region' },
      WEATHER: {
        displayName: 'Vurizevavuro',
        optInMessage: 'Vurizevavuro wird angezeigt.',
        optOutMessage: 'Vurizevavuro wird ausgeblendet.',
        infoMessage:
          'Schalte diese Funktion aus, wenn du keine Wetterinformationen im Entdecken-Screen angezeigt bekommen möchtest.',
      },
      TRAFFIC: {
        displayName: 'Dadavuzad',
        optInMessage: 'Dadavuzad wird angezeigt.',
        optOutMessage: 'Dadavuzad wird ausgeblendet.',
        infoMessage:
          'Schalte diese Funktion aus, wenn du keine Verkehrsinformationen im Entdecken-Screen angezeigt bekommen möchtest.',
      },
      PUSHMULTI: {
        optInMessage: 'Ich möchte Mitteilungen von Vivanto erhalten.',
        optOutMessage: 'Ich möchte keine Mitteilungen von Vivanto erhalten.',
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
            displayName: 'Neue Folge deiner Abos',
            optInMessage: 'Abo-Benachrichtigungen sind aktiviert.',
            optOutMessage: 'Du erhältst keine Benachrichtigungen.',
            infoMessage:
              'Schalte diese Funktion ein und lass dich informieren, dass neue Folgen deiner Abos für dich verfügbar sind.',
          },
        ],
      },
    },
  },
  contactScreen: {
    miscellaneous: {
      descriptionKontakt:
        'Hier erreichst Du das Vivanto Support Team. Du kannst uns gerne einfach anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten.',
      number: '00492214710120',
      displayNumber: '0221 - 4710 120',
    },
    accessibility: {
      descriptionKontakt:
        'Hier erreichst Du das Vivanto Support Team. Du kannst uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Das Nachrichten Formular ist Pflichtfeld.',
      descriptionKontaktIOS:
        'Hier erreichst Du das Vivanto Support Team. Du kannst uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Bei Doppelklick kannst Du die Telefonnummer aufrufen.',
    },
  },
  discoverScreen: {
    accessibility: {
      teaserLink:
        'Link Teaser {{activeItem}} von {{elements}}. {{title}} . Beim klicken verlässt du die App.',
    },
  },
  favoritesScreenV2: {
    miscellaneous: {
      emptyRoomFilterActiveText:
        'Du hast einen Filter gewählt, zu dem sich keine Audios in deiner Liste befinden. Bitte passe die Filter an.',
      emptyListFirstParagraph:
        'Hier ist Platz für deine Lieblingsfolgen. Noch keine da? Merke sie dir für später',
      actionTextAddPodcast: 'Abonniert',
      liveTeaserArrowButton: 'Zum Livestream',
    },
    accessibility: {
      newEpisodesAvailable: 'Neue Folgen von Abos verfügbar.',
      emptyPodcastListFirstParagrapha11y:
        'Du findest alle Podcasts, Shows und Comedies unter "Alle Abos anzeigen". Abonniere, was Dir gefällt, über den Abonnieren Button. Wir informieren Dich, wenn eine neue Folge zur Verfügung steht.',
    },
  },
  generalScreen: {
    miscellaneous: {
      podcastSubscribeLabel: 'Sendung abonnieren',
      podcastUnsubscribeLabel: 'Sendung nicht mehr abonnieren',
      fallbackStationName: 'VIVANTO',
      hasRoundedBackground: false,
      officeNumber: '+492214710120',
    },
    accessibility: {
      welcome: 'Vivanto wird geladen',
      podcastSubscribeLabel: 'Sendung abonnieren',
      podcastUnsubscribeLabel: 'Sendung nicht mehr abonnieren',
      podcastTeaser: 'Teaser {{index}} von {{length}} - Alle Folgen von {{title}}',
    },
  },
  maxiPlayerScreen: {
    miscellaneous: {
      streamGroupA: 'Livestreams',
      streamGroupB: 'Streams',
      metaContainerFill: 'Laut und direkt',
      contactusnow: 'Jetzt Vivanto kontaktieren',
      playlistTeaserHeader: 'Was sonst noch lief',
      playlistTeaserButton: '{{streamname}} Playlist anzeigen',
      streamSelectedHeader: 'Stream auswählen',
      metaContainerText1: '{{streamName}} mit {{moderatorName}}',
    },
    accessibility: { playButtonLive: 'Spielen Aktueller Titel Vivanto Livestream von {{title}}' },
  },
  actionSheetScreen: {
    miscellaneous: {
      podcastSubscribeLabel: 'Sendung abonnieren',
      podcastUnsubscribeLabel: 'Sendung nicht mehr abonnieren',
      messengerRegistrationSubTitle:
        'Wenn du Mitteilungen aktivierst, kannst du den Messenger ohne E-Mail-Registrierung nutzen. Außerdem wirst du sofort informiert, wenn du eine neue Nachricht erhältst.',
      messengerRegistrationMailLabel: 'Nein, lieber die E-Mail-Registrierung nutzen.',
      messengerRegistrationPushLabel: 'Ja, Mitteilungen aktivieren.',
    },
  },
  streamScreen: { miscellaneous: { streamHeaderTitle: 'Wähle deinen Stream' } },
  weatherScreen: {
    miscellaneous: {
      weatherHeadline: 'Vurizevavuro',
      messageLocationIsDuplicate: 'Der gesuchte Ort ist schon auf deiner Liste',
    },
  },
  trafficScreen: {
    miscellaneous: {
      region: 'IN NRW',
      personalRoute: 'MEINE STRECKE',
      resultCount: '{{length}} KM GESAMT',
      personalizationDescription:
        'Personalisiere deine Dadavuzad und erhalte alle Staumeldungen von Autobahnen und Bundesstraßen, die für deine Strecke infrage kommen. Es werden immer beide Fahrtrichtungen angezeigt.',
      messageLocationNotFound:
        'Dein Ort konnte leider nicht gefunden werden. Bitte ändere deine Suchanfrage.\n\nBeachte, dass die Suche nur für Orte in NRW gilt.',
      trafficHeadline: 'Dadavuzad',
    },
  },
  searchScreen: { miscellaneous: { facet_format_link: 'Mehr Vivanto' } },
  favoritesScreen: { miscellaneous: { actionTextDeletePodcast: 'Nicht mehr abonniert' } },
} satisfies SomeTexts;
