/*
 * Supplies the wording of QRX 2, the part that its profile merges last, over the shared and
 * informal texts. Unlike the texts of Orbela and Devazevu, it also takes addresses from the build
 * settings, which are inserted once, when the module loads. The tests check the merged result: its
 * keys must equal those of the other stations, apart from the exempted ones such as
 * `migrationHint`, `welcomeMessage`, `officeNumber` and `liveTeaserArrowButton`, and its
 * placeholders must be known for the path where they stand.
 */
import { SERVICES_URL, SPIELBILD_URL } from '@/config/buildSettings';
import { type SomeTexts } from '../shared/mergeTexts';

export const texts = {
  sideMenuScreen: {
    miscellaneous: { headline: 'Mein QRX 2' },
    sideMenuItems: { hilfe: 'Infos zur QRX 2 App' },
  },
  messengerScreen: {
    miscellaneous: {
      exampleBubbleStation: 'Hallo, hier ist QRX 2. Was beschäftigt Dich heute?',
      exampleBubbleUser:
        'Auf dem Weg zur Arbeit habe ich einen Regenbogen gesehen. Das Foto schicke ich euch gleich mit.',
      messengerExplanation:
        'Schick Deine Nachrichten, Fotos und Sprachnachrichten direkt an QRX 2.',
      privacyExplanation:
        'Ich stimme den [[placeholder]][[icon]] zu. QRX 2 darf meine Einsendungen ggf. im Radio on air und in Online-/Social Media Angeboten verwenden. Deine Daten werden selbstverständlich vertraulich behandelt und nicht an Dritte weitergegeben. Du kannst Deine Angaben jederzeit in den Profileinstellungen ändern.',
      mailInput:
        'Gib hier Deine E-Mail-Adresse ein. Du bekommst dann einen Freischaltcode per Mail. Absender ist der VLK, unser Partner im Senderverbund ZNV.',
      mailInputInfo:
        'Uns ist Datenschutz wichtig! Wir löschen Deine Daten direkt nach der Anmeldung wieder!',
      mailCodeInput:
        'Schau in Dein Postfach und gib hier den Code aus der Mail ein. Sie kommt vom VLK, unserem Partner im Senderverbund ZNV.',
      mailNewRequest:
        'Das kann unter Umständen ein paar Minuten dauern. Bitte überprüfe, ob Deine E-Mail-Adresse korrekt ist: {{EMailAdresse}}\nSchau auch in Deinen Spam-Ordner, bevor Du fortfährst.',
      mailAlertMail: 'Die E-Mail konnte nicht versendet werden. Bitte versuchen Sie es erneut.',
      mailAlertCode: 'Der Code ist nicht korrekt. Bitte versuchen Sie es erneut.',
      defaultInputText: 'Deine Nachricht an QRX 2',
      botname: 'QRX 2',
      defaultProfilname: 'ich',
      shouldContinueDialog: 'Möchtest Du den vorherigen Dialog fortführen?',
      shouldContinueDialogWithTopic: 'Möchtest Du den Dialog zu "{{topic}}" fortführen?',
      shouldReplaceDialogWithTopic:
        'Es existiert bereits ein Dialog zu "{{topic}}".\n\nDu kannst den alten Dialog wieder aufnehmen oder einen neuen Dialog zu "{{newTopic}}" starten.\n\nWas möchtest Du tun?',
      pushExplanation: 'Mit Mitteilungen erfährst Du sofort, wenn wir Dir antworten.',
      migrationHint:
        'Wir haben den Messenger aktualisiert, möchtest Du Deine Daten noch mal überprüfen?',
      welcomeMessage: 'Hallo, wir freuen uns auf Deine Nachrichten!',
    },
    accessibility: { accessibilityInputText: 'Sende Deine Nachricht an QRX 2' },
  },
  miniProfilScreen: {
    miscellaneous: {
      migrationHint:
        'Wir haben den Messenger aktualisiert, möchtest Du Deine Daten noch mal überprüfen?',
    },
    profileItems: {
      nickname: { infoText: 'Mit diesem Namen sprechen wir Dich im Messenger an.' },
      mail: {
        infoText:
          'Damit wir Dir auch außerhalb des Messengers antworten können. Die Angabe ist freiwillig.',
      },
      phone: {
        infoText: 'Vielleicht möchten wir Dich für die Sendung anrufen. Die Angabe ist freiwillig.',
      },
      place: { infoText: 'Aus welchem Ort im Westen hörst Du uns? Die Angabe ist freiwillig.' },
    },
  },
  settingsScreen: {
    miscellaneous: {
      snackbarChooseStationFirst:
        'Du hörst ab sofort den Livestream {{region}}. Du kannst den Stream jederzeit in den Einstellungen wechseln.',
      actionsheetTitle: 'Livestream Deiner Region',
      androidBatteryOptAlreadyDeactivated:
        'Die Einstellungen Deines Gerätes erlauben es, die App dauerhaft im Hintergrund auszuführen. Wir empfehlen keine Änderungen daran vorzunehmen, um Stream-Abbrüche zu vermeiden.',
    },
    settingsElementsTexts: {
      DISABLEWIFIPLAYBACK: {
        infoMessage:
          'Streamen nur im WLAN: Schalte diese Funktion ein, damit Audios und Videos nur bei einer bestehenden WLAN Verbindung gestreamt werden. So sparst Du Datenvolumen.',
      },
      BATTERYMANAGEMENT: {
        statusMessage: 'Die Auswahl erfolgt außerhalb der App.',
        infoMessage: `Die Systemeinstellungen des Geräts bestimmen, ob die Audiowiedergabe im Hintergrund, bei aktiviertem Lockscreen oder abgedunkeltem Display zugelassen wird. Wir empfehlen, hier keine Einschränkungen zu wählen.\n[Weitere Infos gibt es hier](${SERVICES_URL}/website/akku-einstellungen).`,
      },
      TRACKING: {
        infoMessage:
          'Durch die Erfassung von anonymen Nutzungsdaten hilfst Du uns, die App Deinen Bedürfnissen anzupassen. Die Daten werden anonym erhoben, wir erhalten oder speichern keine personenbezogenen Daten von Dir. Durch Deaktivierung wird die Erfassung der Nutzungsdaten der App ausgeschaltet. Hier findest Du unsere [Datenschutzerklärung](rerove://privacyPolicy).',
      },
      REGIONALLIVESTREAMS: {
        displayName: 'QRX 2 für Eure Region',
        selectButtonLabel: 'Regionalstream wählen',
      },
      SENTRY: {
        infoMessage:
          'Wenn Du diese Funktion aktivierst, hilfst Du uns, Fehler in der App schneller zu finden und zu beheben. Bei einem Absturz der App werden anonyme Diagnosedaten an uns gesendet, etwa Angaben zu Deinem Gerät und Fehlercodes. Personenbezogene Daten werden nie übertragen. Ausführliche Informationen findest Du in den Hinweisen zum Datenschutz.',
      },
      WEATHER: {
        optOutMessage: 'Du siehst keine Wettermeldungen.',
        infoMessage:
          'Lege fest, ob wir Dich im Entdecken-Bereich über das Wetter im Westen informieren sollen.',
      },
      TRAFFIC: {
        optOutMessage: 'Du siehst keine Infos zur Verkehrslage.',
        infoMessage:
          'Lege fest, ob im Entdecken-Bereich aktuelle Informationen zu Staus im Westen angezeigt werden sollen.',
      },
      PUSHMULTI: {
        optInMessage: 'Ich möchte Mitteilungen von QRX 2 erhalten.',
        optOutMessage: 'Ich möchte keine Mitteilungen von QRX 2 erhalten.',
        items: [
          {
            id: 'PUSH',
            displayName: 'Neue Messenger-Nachricht',
            optInMessage: 'Messenger-Benachrichtigungen sind aktiviert.',
            optOutMessage: 'Du erhältst keine Benachrichtigungen.',
            infoMessage:
              'Schalte diese Funktion ein und lass dich informieren, dass Du neue Nachrichten im Messenger erhalten hast.',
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
      headlineKontaktDanke: 'Vielen Dank für Deine Nachricht !',
      descriptionKontakt:
        'Hier erreichst Du das QRX 2 Support Team. Du kannst uns gerne einfach anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten.',
      number: '00492214710200',
      displayNumber: '0221 - 4710 200',
      descriptionDatenschutz:
        'Deine Daten werden ausschließlich dazu verwendet, Deine Anfrage zu beantworten. Hier kannst Du alle Informationen zum Datenschutz einsehen.',
      deaktiviertText:
        'Die Nachricht kann leider nicht abgeschickt werden. Bitte nutze die aktuelle Version der App.',
    },
    accessibility: {
      telephoneCallContactForm: 'Telefon {{telNumber}} anrufen.',
      telephoneCallContactFormHint: 'Mit Doppelklick kannst Du die Telefonnummer aufrufen.',
      descriptionKontakt:
        'Hier erreichst Du das QRX 2 Support Team. Du kannst uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Das Nachrichten Formular ist Pflichtfeld.',
      descriptionKontaktIOS:
        'Hier erreichst Du das QRX 2 Support Team. Du kannst uns gerne einfach unter {{telNumber}} anrufen oder das Formular nutzen, um mit uns in Kontakt zu treten. Bei Doppelklick kannst Du die Telefonnummer aufrufen.',
    },
  },
  discoverScreen: {
    miscellaneous: {
      netcast: {
        heading: 'Fußball live',
        open: 'Aufklappen',
        close: 'Zuklappen',
        noContent: 'Zur Zeit sind keine Liveübertragungen geplant.',
        moreSpielbildLabel: 'Mehr Statistiken und der Live-Ticker auf spielbild.example',
        moreSpielbildUrl: SPIELBILD_URL,
        imagesEndpoint: `${SERVICES_URL}/emblems/`,
        maxiPlayerArtist: 'Livestream',
        nextStreamAtDate: 'Nächste Liveübertragung: [[league]] am [[nextDate]]',
        nextStreamAtDateTime: 'Nächste Liveübertragung: [[league]] am [[nextDate]] um [[time]]',
      },
    },
    accessibility: {
      teaserLink:
        'Link Teaser {{activeItem}} von {{elements}}. {{title}} . Beim Klicken verlässt Du die App.',
    },
  },
  favoritesScreenV2: {
    miscellaneous: {
      emptyRoomFilterActiveText:
        'Du hast einen Filter gewählt, zu dem sich keine Audios in Deiner Liste befinden. Bitte passe die Filter an.',
      emptyListFirstParagraph:
        'Deine persönliche Sammlung: Audios für später merken oder direkt offline verfügbar machen.',
      emptyListFirstParagraphOffline:
        'Ohne Internetverbindung findest Du hier Deine Offline-Audios.',
      liveTeaserArrowButton: 'Zum Livestream',
    },
    accessibility: {
      emptyListFirstParagrapha11y:
        'Mit dem Merken Button an jedem Audio kannst Du Dir einzelne Beiträge merken.',
      emptyPodcastListFirstParagrapha11y:
        'Du findest alle QRX2 Podcasts unter "Alle Podcasts anzeigen". Abonniere Deine Lieblingsserien über den "Podcast abonnieren" Button',
    },
  },
  generalScreen: {
    miscellaneous: {
      noConnectionEmptyRoom: 'Bitte versuche es erneut, wenn Du eine bessere Verbindung hast.',
      fallbackStationName: 'QRX 2',
      hasRoundedBackground: true,
      officeNumber: '+492214710200',
    },
    accessibility: { welcome: 'QRX 2 wird geladen' },
  },
  maxiPlayerScreen: {
    miscellaneous: {
      streamSelect: 'Wähle den Stream aus, \nden Du hören möchtest',
      metaContainerFill: 'Wir sind für euch da',
      streamSelectedHeader: 'Regionalstream auswählen',
    },
    accessibility: { playButtonLive: 'Spielen Aktueller Titel QRX 2 Livestream von {{title}}' },
    settingsSections: [{ id: 'MAXIPLAYER', displayName: '' }],
  },
  actionSheetScreen: {
    miscellaneous: {
      stopDownloadMessage: 'Willst Du den Ladevorgang abbrechen?',
      messengerRegistrationSubTitle:
        'Datenschutz ist uns sehr wichtig. Wenn du Mitteilungen aktivierst, können wir dich direkt informieren, wenn du eine Antwort von uns im Messenger erhältst.\u00a0',
    },
  },
  weatherScreen: {
    miscellaneous: {
      emptyRoomDetail:
        'Hier kannst Du Orte innerhalb Nordrhein-Westfalens hinzufügen und immer das aktuelle Wetter einsehen.',
      messageLocationIsNotFound:
        'Wir konnten den gesuchten Ort\n„{{place}}“ nicht finden. Bitte überprüfe die Schreibweise und versuche es mit einer anderen Anfrage oder über die Aktivierung Deines Standortes.\n\nBeachte, dass die Suche nur für Orte und Postleitzahlen in NRW gilt.',
      messageWeatherStationNotFound:
        'Es konnte leider keine Messstation in Deiner Nähe gefunden werden - bitte versuche es später erneut',
      headlineAddedLocation: 'Deine Orte',
      sublinePersonalizeWeather: 'Wähle die Orte, die Dich interessieren.',
    },
  },
  trafficScreen: {
    miscellaneous: {
      region: 'im Westen',
      personalizationDescription:
        'Du erhältst alle Staumeldungen von Autobahnen und Bundesstraßen, die für Deine Strecke infrage kommen. Es werden immer beide Fahrtrichtungen angezeigt.',
      noPersonalRouteCopy: 'Stelle Deine Strecke ein, um Staus auf Deinem Weg zu sehen.',
    },
  },
  searchScreen: { miscellaneous: { facet_format_link: 'Mehr QRX 2' } },
} satisfies SomeTexts;
