import { SERVICES_URL } from '@/config/buildSettings';
import { type SomeTexts } from './mergeTexts';

/** For stations that say "du" to their listeners. */
export const informalTexts = {
  messengerScreen: {
    miscellaneous: {
      mailInput:
        'Gib hier deine E-Mail-Adresse ein. Du bekommst dann einen Freischaltcode per Mail. Absender ist der VLK, unser Partner im Senderverbund ZNV.',
      mailInputInfo:
        'Uns ist Datenschutz wichtig! Wir löschen deine Daten direkt nach der Anmeldung wieder!',
      mailCodeInput:
        'Schau in dein Postfach und gib hier den Code aus der Mail ein. Sie kommt vom VLK, unserem Partner im Senderverbund ZNV.',
      mailCodeInputInfo: 'Du hast keine E-Mail bekommen?',
      mailNewRequestTitle: 'Du hast keine Mail bekommen?',
      mailNewRequest:
        'Das kann unter Umständen ein paar Minuten dauern. Bitte überprüfe, ob deine E-Mail-Adresse korrekt ist: {{EMailAdresse}}\nCheck deinen Spam Ordner bevor du fortfährst.',
      mailAlertMail: 'Die E-Mail konnte nicht versendet werden. Bitte versuche es erneut.',
      mailAlertCode: 'Der Code ist nicht korrekt. Bitte versuche es erneut.',
      initMessageAudio: 'Sage uns deine Meinung zum Audio "{{title}}"',
      initMessagePodcastEpisode:
        'Sage uns deine Meinung zum Audio "{{title}}" aus dem Podcast "{{sendung}}"',
      initMessageVideo: 'Sage uns deine Meinung zum Video "{{title}}"',
      initMessagePodcast: 'Sage uns deine Meinung zum Podcast "{{title}}"',
      shouldContinueDialog: 'Möchtest du den vorherigen Dialog fortführen?',
      shouldContinueDialogWithTopic: 'Möchtest du den Dialog zu "{{topic}}" fortführen?',
      shouldReplaceDialogWithTopic:
        'Es existiert bereits ein Dialog zu "{{topic}}".\n\nDu kannst den alten Dialog wieder aufnehmen oder einen neuen Dialog zu "{{newTopic}}" starten.\n\nWas möchtest du tun?',
      errorMessageText: 'Deine Nachricht konnte leider nicht gesendet werden!',
      errorMessageDocument: 'Dein Dokument konnte leider nicht gesendet werden!',
      permissionDeniedText:
        'Erlaube Zugriff auf Deine Kamera oder Deine Fotos in den Einstellungen.',
      cameraCallbackErrorText: 'Erlaube den Zugriff auf Deine Kamera in den Einstellungen.',
      galleryCallbackErrorText: 'Erlaube den Zugriff auf Deine Fotos in den Einstellungen.',
      galleryCallbackErrorTextAll: 'Erlaube den Zugriff auf alle Fotos in den Einstellungen.',
      bodyPrivacy:
        'Deine Daten werden selbstverständlich vertraulich behandelt und nicht an Dritte weitergegeben.',
      pushExplanation: 'Mit Mitteilungen erfährst du sofort, wenn wir dir antworten.',
    },
    accessibility: { externerLinkLabel: 'Externer Link, Du verlässt die App' },
  },
  miniProfilScreen: {
    miscellaneous: {
      headerPrivacy:
        'Um Dir den Messenger zur Verfügung stellen zu können, benötigen wir Deine Zustimmung zu unseren [[placeholder]][[icon]].',
      bodyPrivacy:
        'Deine Daten werden selbstverständlich vertraulich behandelt und nicht an Dritte weitergegeben.',
      migrationHint:
        'Wir haben den Messenger aktualisiert, möchtest du deine Daten noch mal überprüfen?',
    },
    profileItems: { avatar: { label: 'Profilbild ändern' } },
  },
  settingsScreen: {
    miscellaneous: {
      snackbarChooseStation: 'Du hörst ab sofort den Livestream {{region}}',
      actionsheetTitleA11y: 'Livestream Deiner Region - {{length}} Optionen zur Auswahl',
      pushSettingsInfo:
        'Mitteilungen werden Dir nur in der App angezeigt. Möchtest du auch außerhalb der App informiert werden, erteile bitte die notwendige Berechtigung in den Einstellungen des Betriebssystems.',
    },
    settingsSectionsTexts: { livestream: { displayName: 'Livestream-Auswahl' } },
    settingsElementsTexts: {
      DISABLEWIFIPLAYBACK: {
        infoMessage:
          'Streamen nur im WLAN: Schalte diese Funktion ein, damit Audios und Videos nur bei einer bestehenden WLAN Verbindung gestreamt werden. So sparst du Datenvolumen.',
      },
      OFFLINEAUDIOWIFI: {
        infoMessage:
          'Laden nur im WLAN: Schalte diese Funktion ein, damit Offline-Audios nur bei einer bestehenden WLAN-Verbindung geladen werden. So sparst Du Datenvolumen.',
      },
      STREAMQUALITY: {
        infoMessage:
          'Bei hoher Stream-Qualität werden im Mobilfunknetz mehr Daten verbraucht. Dafür ist der Klang hörbar besser. Deaktiviere diese Option, um Datenvolumen zu sparen.',
      },
      BATTERYMANAGEMENT: {
        statusMessage: 'Die Auswahl erfolgt außerhalb der App in den Einstellungen deines Geräts.',
        infoMessage: `Die Systemeinstellungen des Geräts bestimmen, ob die Audiowiedergabe im Hintergrund, bei aktiviertem Lockscreen oder abgedunkeltem Display zugelassen wird. Um Stream-Abbrüche zu vermeiden, empfehlen wir, hier keine Einschränkungen zu wählen.\n[Weitere Infos gibt es hier](${SERVICES_URL}/website/akku-einstellungen).`,
      },
      TRACKING: {
        infoMessage:
          'Durch die Erfassung von anonymen Nutzungsdaten hilfst du uns, die App deinen Bedürfnissen anzupassen. Die Daten werden anonym erhoben, wir erhalten oder speichern keine personenbezogenen Daten von dir. Durch Deaktivierung wird die Erfassung der Nutzungsdaten der App ausgeschaltet. Hier findest du unsere [Datenschutzerklärung](rerove://privacyPolicy).',
      },
      REGIONALLIVESTREAMS: { statusMessage: 'Du hörst den Livestream {{region}}' },
      SENTRY: {
        optInMessage: 'Danke, dass Du Diagnosedaten bei Fehlern mit uns teilst.',
        infoMessage:
          'Aktiviere diese Funktion und hilf uns, Fehler in der App schneller zu finden und zu beheben. Bei einem Absturz der App werden anonyme Diagnosedaten an uns gesendet, etwa Angaben zu deinem Gerät und Fehlercodes. Personenbezogene Daten werden nie übertragen. Ausführliche Informationen findest du in den Hinweisen zum Datenschutz.',
      },
      PUSHMULTI: { displayName: 'Mitteilungen', infoMessage: '' },
    },
  },
  contactScreen: {
    miscellaneous: {
      headlineKontakt: 'Deine Nachricht an uns',
      headlineKontaktDanke: 'Erfolgreich abgeschickt, vielen Dank dir!',
      descriptionKontaktSend:
        'Die Redaktion bearbeitet diese und antwortet Dir persönlich per Mail.\n\nBis dahin wünschen wir Dir weiterhin viel Spaß mit unserem Angebot!',
      messageIsSend: 'Du hast folgende Nachricht verschickt:',
      descriptionDatenschutz:
        'Deine Daten werden ausschließlich dazu verwendet, diese Anfrage zu beantworten. Hier kannst du alle Informationen zum Datenschutz einsehen.',
      errorSingular: 'Bitte fülle das markierte Feld aus.',
      errorPlural: 'Bitte fülle die markierten Felder aus.',
      errorEmail: 'Bitte gib eine gültige Email Adresse ein.',
      deaktiviertText:
        'Das System steht derzeit nicht zur Verfügung. Bitte versuche es später noch einmal!',
      descriptionText: 'Schreib uns oder ruf uns an.',
    },
    accessibility: {
      telephoneCallContactForm: 'Telefon anrufen',
      dataProtection:
        'Deine Daten werden ausschließlich dazu verwendet, Deine Anfrage zu beantworten. Hier kannst Du alle Informationen zum Datenschutz einsehen.',
      dataProtectionIOS:
        'Deine Daten werden ausschließlich dazu verwendet, Deine Anfrage zu beantworten. Hier kannst Du alle Informationen zum Datenschutz einsehen. Bei Doppelklick öffnest Du den Link und verlässt die App.',
      sendError: 'Bitte fülle das Feld Nachricht aus um die Nachricht abzuschicken.',
    },
  },
  favoritesScreenV2: {
    miscellaneous: {
      emptyPodcastListFirstParagraph:
        'Deine Lieblingspodcasts abonnieren und nichts mehr verpassen!',
      emptyPodcastListButtonLabel: 'Alle Sendungen anzeigen',
      emptyListFirstParagraphOffline:
        'Ohne Internetverbindung findest du hier deine Offline-Audios.',
    },
    accessibility: {
      emptyListFirstParagrapha11y:
        'Mit dem Merken Button an jedem Audios kannst Du Dir einzelne Beiträge merken.',
    },
  },
  generalScreen: {
    miscellaneous: {
      noConnectionEmptyRoom: 'Bitte versuche es wieder, wenn du eine bessere Verbindung hast.',
    },
    accessibility: { link: '{{title}}, Du verlässt die App' },
  },
  maxiPlayerScreen: {
    miscellaneous: {
      streamSelect: 'Wähle deinen Musikchannel oder Stream aus.',
      sendusamessage: 'Schreib uns eine Nachricht',
    },
    settingsSections: [
      { id: 'MAXIPLAYER', displayName: '' },
      { id: 'STREAMS', displayName: '' },
    ],
  },
  actionSheetScreen: {
    miscellaneous: {
      deleteAudioAlertMessage:
        'Du kannst diesen Inhalt nach dem Entfernen nicht mehr ohne Internetverbindung abspielen',
      stopDownloadMessage: 'Willst du den Ladevorgang abbrechen?',
      messengerRegistrationTitle: 'Aktiviere Mitteilungen und melde dich automatisch an!',
      messengerAudio: 'Schreib uns',
      messengerVideo: 'Schreib uns',
    },
  },
  weatherScreen: {
    miscellaneous: {
      emptyRoomDetail:
        'Hier kannst du Orte innerhalb Nordrhein-Westfalens hinzufügen und immer das aktuelle Wetter einsehen.',
      messageLocationIsNotFound:
        'Wir konnten den gesuchten Ort\n„{{place}}“ nicht finden. Bitte überprüfe die Schreibweise und versuche es mit einer anderen Anfrage oder über die Aktivierung deines Standortes.\n\nBeachte, dass die Suche nur für Orte und Postleitzahlen in NRW gilt.',
      messageWeatherStationNotFound:
        'Es konnte leider keine Messstation in deiner Nähe gefunden werden - bitte versuche es später erneut',
      geoLocationDeniedMessage:
        'Standortermittlung wurde nicht aktiviert. Du kannst einen Ort auch durch Texteingabe hinzufügen',
      messageLocationIsDuplicate: 'Der gesuchte Ort ist schon auf Deiner Liste',
      headlineAddedLocation: 'Deine hinzugefügten Orte',
      headlinePersonalizeWeather: 'Dein Wetter',
      sublinePersonalizeWeather: 'Wähle die Orte, die dich interessieren.',
    },
  },
  trafficScreen: {
    miscellaneous: {
      personalRoute: 'auf Deiner Strecke',
      personalEmptyText:
        'Füge Deine persönliche Strecke hinzu, um Staumeldungen von Autobahnen und Bundesstraßen zu erhalten, die sich aktuell auf Deiner Strecke befinden. Dabei werden immer beide Fahrtrichtungen berücksichtigt.',
      messageLocationNotFound:
        'Dein Ort konnte leider nicht gefunden werden. Bitte ändere Deine Suchanfrage.\n\nBeachte, dass die Suche nur für Orte in NRW gilt.',
      geoLocationDeniedMessage:
        'Standortermittlung wurde nicht aktiviert. Du kannst einen Ort auch durch Texteingabe hinzufügen',
      noPersonalRouteCopy: 'Stelle deine Strecke ein, um Staus auf deinem Weg zu sehen.',
      yourRoute: 'Deine Strecke',
      headlinePersonalizeTraffic: 'Dein Verkehr',
    },
  },
  audioDetailScreen: { miscellaneous: { messengerButtonLabel: 'Schreib uns' } },
  videoDetailScreen: { miscellaneous: { messengerButtonLabel: 'Schreib uns' } },
} satisfies SomeTexts;
