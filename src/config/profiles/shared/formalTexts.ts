import { SERVICES_URL } from '@/config/buildSettings';
import { type SomeTexts } from './mergeTexts';

/** For stations that say "Sie" to their listeners. */
export const formalTexts = {
  messengerScreen: {
    miscellaneous: {
      mailInput:
        'Geben Sie hier Ihre E-Mail-Adresse ein. Sie bekommen dann einen Freischaltcode per Mail. Absender ist der VLK, unser Partner im Senderverbund ZNV.',
      mailInputInfo:
        'Uns ist Datenschutz wichtig! Wir löschen Ihre Daten direkt nach der Anmeldung wieder!',
      mailCodeInput:
        'Schauen Sie in Ihr Postfach und geben Sie hier den Code aus der Mail ein. Sie kommt vom VLK, unserem Partner im Senderverbund ZNV.',
      mailCodeInputInfo: 'Sie haben keine E-Mail bekommen?',
      mailNewRequestTitle: 'Sie haben keine Mail bekommen?',
      mailNewRequest:
        'Das kann unter Umständen ein paar Minuten dauern. Bitte überprüfen Sie, ob Ihre E-Mail-Adresse korrekt ist: {{EMailAdresse}}\nSchauen Sie auch in Ihren Spam-Ordner, bevor Sie fortfahren.',
      mailAlertMail: 'Die E-Mail konnte nicht versendet werden. Bitte versuchen Sie es erneut.',
      mailAlertCode: 'Der Code ist nicht korrekt. Bitte versuchen Sie es erneut.',
      initMessageAudio:
        'Schreiben Sie uns oder schicken Sie uns eine Sprachnachricht zum Audio "{{title}}"',
      initMessagePodcastEpisode:
        'Schreiben Sie uns oder schicken Sie uns eine Sprachnachricht zum Audio "{{title}}" aus dem Podcast "{{sendung}}"',
      initMessageVideo:
        'Schreiben Sie uns oder schicken Sie uns eine Sprachnachricht zum Video "{{title}}"',
      initMessagePodcast:
        'Schreiben Sie uns oder schicken Sie uns eine Sprachnachricht zum Podcast "{{title}}"',
      shouldContinueDialog: 'Möchten Sie den vorherigen Dialog fortführen?',
      shouldContinueDialogWithTopic: 'Möchten Sie den Dialog zu "{{topic}}" fortführen?',
      shouldReplaceDialogWithTopic:
        'Es existiert bereits ein Dialog zu "{{topic}}".\n\nSie können den alten Dialog wieder aufnehmen oder einen neuen Dialog zu "{{newTopic}}" starten.\n\nWas möchten Sie tun?',
      errorMessageText: 'Ihre Nachricht konnte leider nicht gesendet werden!',
      errorMessageDocument: 'Ihr Dokument konnte leider nicht gesendet werden!',
      permissionDeniedText:
        'Erlauben Sie Zugriff auf Ihre Kamera oder Ihre Fotos in den Einstellungen.',
      cameraCallbackErrorText: 'Erlauben Sie den Zugriff auf Ihre Kamera in den Einstellungen.',
      galleryCallbackErrorText: 'Erlauben Sie den Zugriff auf Ihre Fotos in den Einstellungen.',
      galleryCallbackErrorTextAll: 'Erlauben Sie den Zugriff auf alle Fotos in den Einstellungen.',
      bodyPrivacy:
        'Ihre Daten werden selbstverständlich vertraulich behandelt und nicht an Dritte weitergegeben.',
      pushExplanation: 'Mit Mitteilungen erfahren Sie sofort, wenn wir Ihnen antworten.',
      welcomeMessage: 'Hallo, wir freuen uns auf Ihre Nachrichten!',
    },
    accessibility: { externerLinkLabel: 'Externer Link, Sie verlassen die App' },
  },
  miniProfilScreen: {
    miscellaneous: {
      headerPrivacy:
        'Um Ihnen den Messenger zur Verfügung stellen zu können, benötigen wir Ihre Zustimmung zu unseren [[placeholder]][[icon]].',
      bodyPrivacy:
        'Die Daten werden selbstverständlich vertraulich behandelt und nicht an Dritte weitergegeben.',
      migrationHint:
        'Der Messenger wurde aktualisiert, möchten Sie Ihre Daten noch mal überprüfen?',
    },
    profileItems: {
      avatar: { label: 'Bild hochladen' },
      nickname: { infoText: 'Unter diesem Namen erscheinen Ihre Nachrichten bei uns im Studio.' },
    },
  },
  settingsScreen: {
    miscellaneous: {
      snackbarChooseStation: 'Sie hören ab sofort den Livestream {{region}}',
      snackbarChooseStationFirst:
        'Sie hören ab sofort den Livestream {{region}}. Sie können die Station jederzeit in den Einstellungen wechseln.',
      actionsheetTitle: 'Livestream Ihrer Region',
      actionsheetTitleA11y: 'Livestream Ihrer Region - {{length}} Optionen zur Auswahl',
      pushSettingsInfo:
        'Sie erhalten nur in der App Mitteilungen. Möchten Sie auch außerhalb der App informiert werden, erteilen Sie bitte die notwendige Berechtigung in den Einstellungen des Betriebssystems.',
    },
    settingsSectionsTexts: { livestream: { displayName: '' } },
    settingsElementsTexts: {
      DISABLEWIFIPLAYBACK: {
        infoMessage:
          'Streamen nur im WLAN: Schalten Sie diese Funktion ein, damit Audios und Videos nur bei einer bestehenden WLAN Verbindung gestreamt werden. So sparen Sie Datenvolumen.',
      },
      OFFLINEAUDIOWIFI: {
        infoMessage:
          'Laden nur im WLAN: Schalten Sie diese Funktion ein, damit Offline-Audios nur bei einer bestehenden WLAN-Verbindung geladen werden. So sparen Sie Datenvolumen.',
      },
      STREAMQUALITY: {
        infoMessage:
          'Bei hoher Stream-Qualität werden im Mobilfunknetz mehr Daten verbraucht. Dafür ist der Klang hörbar besser. Deaktivieren Sie diese Option, um Datenvolumen zu sparen.',
      },
      BATTERYMANAGEMENT: {
        statusMessage: 'Die Auswahl erfolgt außerhalb der App.',
        infoMessage: `Die Systemeinstellungen des Geräts bestimmen, ob die Audiowiedergabe im Hintergrund, bei aktiviertem Lockscreen oder abgedunkeltem Display zugelassen wird. Wir empfehlen, hier keine Einschränkungen zu wählen.\n[Weitere Infos gibt es hier](${SERVICES_URL}/website/akku-einstellungen).`,
      },
      TRACKING: {
        infoMessage:
          'Durch die Erfassung von anonymen Nutzungsdaten helfen Sie uns, die App Ihren Bedürfnissen anzupassen. Die Daten werden anonym erhoben, wir erhalten oder speichern keine personenbezogenen Daten von Ihnen. Durch Deaktivierung wird die Erfassung der Nutzungsdaten der App ausgeschaltet. Hier finden Sie unsere [Datenschutzerklärung](rerove://privacyPolicy).',
      },
      REGIONALLIVESTREAMS: { statusMessage: 'Sie hören den Livestream {{region}}' },
      SENTRY: {
        optInMessage: 'Danke, dass Sie Diagnosedaten bei Fehlern mit uns teilen.',
        infoMessage:
          'Wenn Sie diese Funktion aktivieren, helfen Sie uns, Fehler in der App schneller zu finden und zu beheben. Bei einem Absturz der App werden anonyme Diagnosedaten an uns gesendet, etwa Angaben zu Ihrem Gerät und Fehlercodes. Personenbezogene Daten werden nie übertragen. Ausführliche Informationen finden Sie in den Hinweisen zum Datenschutz.',
      },
      WEATHER: {
        infoMessage:
          'Schalten Sie diese Funktion aus, wenn Sie keine Wetterinformationen im Entdecken-Bereich angezeigt bekommen möchten.',
      },
      TRAFFIC: {
        infoMessage:
          'Schalten Sie diese Funktion aus, wenn Sie keine Verkehrsinformationen im Entdecken-Bereich angezeigt bekommen möchten.',
      },
    },
  },
  contactScreen: {
    miscellaneous: {
      headlineKontakt: 'Ihre Nachricht an uns',
      headlineKontaktDanke: 'Vielen Dank für Ihre Nachricht !',
      descriptionKontaktSend:
        'Die Redaktion bearbeitet diese und antwortet Ihnen persönlich per Mail.\n\nBis dahin wünschen wir Ihnen weiterhin viel Spaß mit unserem Angebot!',
      messageIsSend: 'Sie haben folgende Nachricht verschickt:',
      descriptionDatenschutz:
        'Ihre Daten werden ausschließlich dazu verwendet, Ihre Anfrage zu beantworten. Hier können Sie alle Informationen zum Datenschutz einsehen.',
      errorSingular: 'Bitte füllen Sie das markierte Feld aus.',
      errorPlural: 'Bitte füllen Sie die markierten Felder aus.',
      errorEmail: 'Bitte geben Sie eine gültige Email Adresse ein.',
      deaktiviertText:
        'Die Nachricht kann leider nicht abgeschickt werden. Bitte nutzen Sie die aktuelle Version der App.',
      descriptionText: 'Schreiben Sie uns oder rufen Sie uns an.',
    },
    accessibility: {
      telephoneCallContactForm: 'Telefon {{telNumber}} anrufen.',
      dataProtection:
        'Ihre Daten werden ausschließlich dazu verwendet, Ihre Anfrage zu beantworten. Hier können Sie alle Informationen zum Datenschutz einsehen.',
      dataProtectionIOS:
        'Ihre Daten werden ausschließlich dazu verwendet, Ihre Anfrage zu beantworten. Hier können Sie alle Informationen zum Datenschutz einsehen. Bei Doppelklick öffnen Sie den Link und verlassen die App.',
      sendError: 'Bitte füllen Sie das Feld Nachricht aus um die Nachricht abzuschicken.',
    },
  },
  discoverScreen: {
    accessibility: {
      teaserLink:
        'Link Teaser {{activeItem}} von {{elements}}. {{title}} . Beim klicken verlassen sie die App.',
    },
  },
  favoritesScreenV2: {
    miscellaneous: {
      emptyRoomFilterActiveText:
        'Sie haben einen Filter gewählt, zu dem sich keine Audios in ihrer Liste befinden. Bitte passen Sie die Filter an.',
      emptyListFirstParagraph:
        'Ihre persönliche Sammlung: Audios für später merken oder direkt offline verfügbar machen.',
      emptyPodcastListFirstParagraph:
        'Alle Lieblingssendungen abonnieren und nichts mehr verpassen!',
      emptyPodcastListButtonLabel: 'Alle Podcasts anzeigen',
      emptyListFirstParagraphOffline:
        'Ohne Internetverbindung finden Sie hier Ihre Offline-Audios.',
    },
    accessibility: {
      emptyListFirstParagrapha11y:
        'Mit dem Merken Button an jedem Audio können Sie sich einzelne Beiträge merken.',
    },
  },
  generalScreen: {
    miscellaneous: {
      noConnectionEmptyRoom:
        'Bitte versuchen Sie es erneut, wenn Sie eine bessere Verbindung haben.',
    },
    accessibility: { link: '{{title}}, Sie verlassen die App' },
  },
  maxiPlayerScreen: {
    miscellaneous: {
      streamSelect: 'Wählen Sie den Stream aus, \nden Sie hören möchten',
      sendusamessage: 'Senden Sie uns eine Nachricht',
      streamSelectedHeader: 'Radio auswählen',
    },
    settingsSections: [{ id: 'MAXIPLAYER', displayName: '' }],
  },
  actionSheetScreen: {
    miscellaneous: {
      deleteAudioAlertMessage:
        'Sie können diesen Inhalt nach dem Entfernen nicht mehr ohne Internetverbindung abspielen',
      stopDownloadMessage: 'Wollen Sie den Ladevorgang abbrechen?',
      messengerRegistrationTitle: 'Aktivieren Sie Mitteilungen und melden sich automatisch an!',
      messengerRegistrationSubTitle:
        'Datenschutz ist uns sehr wichtig! Wenn Sie Mitteilungen aktivieren, können wir Sie dadurch als eindeutigen Nutzer identifizieren und brauchen keine weiteren Daten von Ihnen. Außerdem können wir Sie so direkt informieren, wenn Sie eine Antwort im Chat erhalten.',
      messengerAudio: 'Schreiben Sie uns',
      messengerVideo: 'Schreiben Sie uns',
    },
  },
  weatherScreen: {
    miscellaneous: {
      emptyRoomDetail:
        'Hier können Sie Orte innerhalb Nordrhein-Westfalens hinzufügen und immer das aktuelle Wetter einsehen.',
      messageLocationIsNotFound:
        'Wir konnten den gesuchten Ort\n„{{place}}“ nicht finden. Bitte überprüfen Sie die Schreibweise und versuchen Sie es mit einer anderen Anfrage oder über die Aktivierung ihres Standortes.\n\nBeachten Sie, dass die Suche nur für Orte und Postleitzahlen in NRW gilt.',
      messageWeatherStationNotFound:
        'Es konnte leider keine Messstation in Ihrer Nähe gefunden werden - bitte versuchen Sie es später erneut',
      geoLocationDeniedMessage:
        'Standortermittlung wurde nicht aktiviert. Sie können einen Ort auch durch Texteingabe hinzufügen',
      messageLocationIsDuplicate: 'Der gesuchte Ort ist schon auf ihrer Liste',
      headlineAddedLocation: 'Ihre Orte',
      headlinePersonalizeWeather: 'Ihr Wetter',
      sublinePersonalizeWeather: 'Wählen Sie die Orte, die Sie interessieren.',
    },
  },
  trafficScreen: {
    miscellaneous: {
      personalRoute: 'auf Ihrer Strecke',
      personalEmptyText:
        'Fügen Sie Ihre persönliche Strecke hinzu, um Staumeldungen von Autobahnen und Bundesstraßen zu erhalten, die sich aktuell auf Ihrer Strecke befinden. Dabei werden immer beide Fahrtrichtungen berücksichtigt.',
      personalizationDescription:
        'Sie erhalten alle Staumeldungen von Autobahnen und Bundesstraßen, die für Ihre Strecke infrage kommen. Es werden immer beide Fahrtrichtungen angezeigt.',
      messageLocationNotFound:
        'Ihr Ort konnte leider nicht gefunden werden. Bitte ändern Sie ihre Suchanfrage.\n\nBeachten Sie, dass die Suche nur für Orte in NRW gilt.',
      geoLocationDeniedMessage:
        'Standortermittlung wurde nicht aktiviert. Sie können einen Ort auch durch Texteingabe hinzufügen',
      noPersonalRouteCopy: 'Stellen Sie Ihre Strecke ein, um Staus auf Ihrem Weg zu sehen.',
      yourRoute: 'Ihre Strecke',
      headlinePersonalizeTraffic: 'Ihr Verkehr',
    },
  },
  audioDetailScreen: { miscellaneous: { messengerButtonLabel: 'Schreiben Sie uns' } },
  videoDetailScreen: { miscellaneous: { messengerButtonLabel: 'Schreiben Sie uns' } },
} satisfies SomeTexts;
