/*
 * Turns the path of a web page opened in the app into a title and German paragraphs. The stations
 * share these texts, which hold both forms of address in brackets, informal before formal.
 * findPage takes the page from the last name of the path and the station from the first name that
 * is a known one. The choices are settled anew for each call, into a new list, so the table keeps
 * both forms.
 */
import { stations } from './content/stations';
import { wordingOf } from './wording';

/**
 * Serves both for the stored texts, whose paragraphs may still contain choices in brackets, and
 * for the result of findPage, where they are settled.
 */
export interface WebPage {
  title: string;
  paragraphs: readonly string[];
}

/** The stations' web pages that the app opens. */
const pages: Readonly<Record<string, WebPage>> = {
  datenschutz: {
    title: 'Datenschutz',
    paragraphs: [
      'Wir hören gern von [dir|Ihnen], aber wir hören [dir|Ihnen] nicht hinterher. Die App speichert [deine|Ihre] Merkliste, [deine|Ihre] Einstellungen und [deinen|Ihren] Hörfortschritt auf [deinem|Ihrem] Gerät.',
      'Damit wir wissen, welche Sendungen ankommen, zählen wir Aufrufe ohne Namen. [Du kannst|Sie können] das in den Einstellungen jederzeit abschalten.',
      'Fragen beantwortet die Datenschutzstelle: datenschutz@funkhaus.example',
    ],
  },
  impressum: {
    title: 'Impressum',
    paragraphs: [
      'Funkhaus am Kanal, Uferstraße 1, 40999 Lindenau',
      'Vertreten durch die Intendantin Dr. Marlies Ebner. Redaktionell verantwortlich: Jan Petersen.',
      'Hörerservice: 0800 555 0100, kostenlos, täglich von 8 bis 22 Uhr.',
    ],
  },
  barrierefreiheit: {
    title: 'Barrierefreiheit',
    paragraphs: [
      'Unsere App soll für alle funktionieren: mit dem Finger, mit der Tastatur, mit einem Screenreader und mit großer Schrift.',
      '[Stößt du|Stoßen Sie] auf eine Hürde? [Schreib|Schreiben Sie] uns, wir antworten innerhalb von zwei Wochen: barrierefrei@funkhaus.example',
    ],
  },
  unwetter: {
    title: 'Unwetterwarnung',
    paragraphs: [
      'Für Teile Nordrhein-Westfalens ist vor Sturmböen und starkem Regen gewarnt.',
      '[Bleib|Bleiben Sie] wenn möglich im Haus und [halte|halten Sie] Abstand zu Bäumen und Gerüsten. Wir melden uns im Programm, sobald sich die Lage ändert.',
    ],
  },
  hilfe: {
    title: 'Hilfe',
    paragraphs: [
      'Kein Ton? [Prüf|Prüfen Sie] zuerst die Lautstärke und die Einstellung „Nur im WLAN“.',
      '[Du möchtest|Sie möchten] eine Sendung später hören? [Tipp|Tippen Sie] auf die drei Punkte und dann auf „Merken“.',
      'Mehr Fragen? [Ruf|Rufen Sie] uns an: 0800 555 0100.',
    ],
  },
  spielbild: {
    title: 'Spielbild',
    paragraphs: [
      'Tabellen, Torschützen, Aufstellungen: Hier [liest du|lesen Sie] mit, während der Ball rollt.',
      'Den Ton zum Spiel gibt es in der App.',
    ],
  },
  'akku-einstellungen': {
    title: 'Radio hören im Hintergrund',
    paragraphs: [
      'Manche Geräte beenden Apps, um Strom zu sparen. Dann bricht das Radio ab, sobald der Bildschirm dunkel wird.',
      '[Öffne|Öffnen Sie] die Einstellungen [deines|Ihres] Geräts, dann „Apps“, und [erlaube|erlauben Sie] dieser App die uneingeschränkte Akkunutzung.',
    ],
  },
};

/**
 * Answers for a last name without an entry in pages, and for a path without any names. Its
 * paragraphs go through the wording as well, so they may contain choices.
 */
const otherPage: WebPage = {
  title: 'Funkhaus am Kanal',
  paragraphs: [
    'Sieben Programme, ein Haus: Radio für alle, die zuhören.',
    'Diese Seite zeigt die Testumgebung nur als Platzhalter. [Schließ|Schließen Sie] sie, um zur App zurückzukehren.',
  ],
};

/** The address may contain the station before the page; by default it is the requesting station. */
export const findPage = (path: string, asking: string): WebPage => {
  // Without the empty parts, slashes at the end or in a row have no effect: "/x/hilfe/" gives x
  // and hilfe, so the last name is still the page.
  const names = path.split('/').filter(Boolean);
  // Object.hasOwn counts only the object's own entries; with the in operator, an inherited name
  // such as "constructor" would pass for a station.
  const word = wordingOf(names.find((name) => Object.hasOwn(stations, name)) ?? asking);
  const { title, paragraphs } = pages[names.at(-1) ?? ''] ?? otherPage;
  // Only the paragraphs are worded, so a choice in brackets within a title would reach the reader
  // as it is written.
  return { title, paragraphs: paragraphs.map(word) };
};
