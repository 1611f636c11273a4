export interface WebPage {
  title: string;
  paragraphs: readonly string[];
}

/** The stations' web pages that the app opens. */
export const webPages: Readonly<Record<string, WebPage>> = {
  datenschutz: {
    title: 'Datenschutz',
    paragraphs: [
      'Wir hören gern von Ihnen, aber wir hören Ihnen nicht hinterher. Die App speichert Ihre Merkliste, Ihre Einstellungen und Ihren Hörfortschritt auf Ihrem Gerät.',
      'Damit wir wissen, welche Sendungen ankommen, zählen wir Aufrufe ohne Namen. Sie können das in den Einstellungen jederzeit abschalten.',
      'Fragen beantwortet die Datenschutzstelle: datenschutz@funkhaus.example',
    ],
  },
  impressum: {
    title: 'Impressum',
    paragraphs: [
      'Funkhaus Lindenau, Am Sendemast 1, 00000 Lindenau',
      'Vertreten durch die Intendantin Dr. Marlies Ebner. Redaktionell verantwortlich: Jan Petersen.',
      'Hörerservice: 0800 555 0100, kostenlos, täglich von 8 bis 22 Uhr.',
    ],
  },
  barrierefreiheit: {
    title: 'Barrierefreiheit',
    paragraphs: [
      'Unsere App soll für alle funktionieren: mit dem Finger, mit der Tastatur, mit einem Screenreader und mit großer Schrift.',
      'Stoßen Sie auf eine Hürde? Schreiben Sie uns, wir antworten innerhalb von zwei Wochen: barrierefrei@funkhaus.example',
    ],
  },
  hilfe: {
    title: 'Hilfe',
    paragraphs: [
      'Kein Ton? Prüfen Sie zuerst die Lautstärke und die Einstellung „Nur im WLAN abspielen“.',
      'Sie möchten eine Sendung später hören? Tippen Sie auf die drei Punkte und dann auf „Merken“.',
      'Mehr Fragen? Rufen Sie uns an: 0800 555 0100.',
    ],
  },
  'akku-einstellungen': {
    title: 'Radio hören im Hintergrund',
    paragraphs: [
      'Manche Geräte beenden Apps, um Strom zu sparen. Dann bricht das Radio ab, sobald der Bildschirm dunkel wird.',
      'Öffnen Sie die Einstellungen Ihres Geräts, dann „Apps“, und erlauben Sie dieser App die uneingeschränkte Akkunutzung.',
    ],
  },
};

export const otherPage: WebPage = {
  title: 'Funkhaus Lindenau',
  paragraphs: [
    'Sieben Programme, ein Haus: Radio für alle, die zuhören.',
    'Diese Seite zeigt die Testumgebung nur als Platzhalter. Schließen Sie sie, um zur App zurückzukehren.',
  ],
};
