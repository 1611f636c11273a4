/*
 * Describes, in constant tables, how each station's discover page is laid out and which part of
 * the shared content the station gets. The station key of a `Setting` selects the table. From
 * there `buildShelf` reads the offset for its videos and stories, and the sample page reads the
 * messenger texts. Row keys link the tables to `looks`, which must have a layout for every member
 * of the union, so a new key has to be added in both places. Row titles use the separator at which
 * `buildRow` cuts off the headline.
 */
import type { StationKey } from '../../../src/config/buildConstants';

/** The rows that a discover page can have. */
export type RowKey =
  | 'streams'
  | 'quick'
  | 'top'
  | 'stage'
  | 'latest'
  | 'main'
  | 'programmes'
  | 'short'
  | 'topics'
  | 'videos'
  | 'stories'
  | 'second'
  | 'archive'
  | 'finds'
  | 'links'
  | 'messenger'
  | 'football'
  | 'weather'
  | 'traffic';

/**
 * A row key may be absent: `football` appears only for `qrx2`, which in turn has no `second`. The
 * type doesn't rule out a repeated key, but `buildRow` derives the id from station, page and key,
 * so two rows with one key on the same page would share an id. Offsets must be even, because
 * `buildShelf` halves them for the stories: offset 4 starts at index 2, but 3 would start at 1.5,
 * where a list has no items, and the station would get no stories.
 */
export interface StationTable {
  /**
   * For display only; ids and addresses use the key of the table, so "QRX 2" can change freely
   * while `qrx2` cannot.
   */
  name: string;
  /** Whether the station addresses its listeners with "Sie". */
  isFormal?: boolean;
  /** In the order of the page, with their titles; " | " separates headline and subheadline. */
  rows: readonly (readonly [RowKey, string])[];
  /** The station's offset in the tables that all stations share. */
  offset: number;
  /**
   * The order matters, since the texts are passed on as one tuple. They are fixed strings, so
   * their tone has to be matched to `isFormal` by hand: "Schreib uns" for `vivanto`, but "Ihre
   * Gedanken zum Programm" for `qrx3`.
   */
  messenger: readonly [title: string, text: string, button: string];
}

/**
 * Each station spreads these rows in at the end of its list, so a change here affects all of them.
 * Without `as const` the keys would widen to `string` and the pairs to plain arrays, and neither
 * would fit the type of `rows`. `looks` hides the messenger row by default, but not the other two.
 */
const COMMON = [
  ['messenger', 'Messenger'],
  ['weather', 'Wetter'],
  ['traffic', 'Verkehr'],
] as const;

/**
 * The annotation lets code look up a station by any string, as `buildShelf` does with
 * `setting.station`, while `satisfies` at the end checks the keys against `StationKey`. A new
 * station also needs at least two entries in `programmes`, or `buildShelf` throws. Offsets rise in
 * steps of two, so neighbouring stations overlap: of eight videos, `vivanto` starts at index 0 and
 * `qrx2` at index 2, and of three stories they start at 0 and 1.
 */
export const stations: Readonly<Record<string, StationTable>> = {
  vivanto: {
    name: 'Vivanto',
    offset: 0,
    rows: [
      ['streams', 'Jetzt live'],
      ['quick', 'Direkt zu'],
      ['top', 'Hör mal rein | Unser Tipp für dich'],
      ['main', 'Nachtschicht | Ehrlich nach elf'],
      ['stories', 'Storys'],
      ['second', 'Unter Kopfhörern | Songs und ihre Geschichten'],
      ['videos', 'Zum Reinschauen'],
      ['short', 'Kurz & schlau | Fünf Minuten hast du'],
      ['programmes', 'Deine nächsten Lieblingspodcasts'],
      ['stage', 'Laut gedacht'],
      ['latest', 'Frisch reingekommen'],
      ['topics', 'Wonach ist dir?'],
      ['archive', 'Nochmal hören'],
      ['finds', 'Fundstücke | Schräg, alt, gut'],
      ['links', 'Mehr Vivanto'],
      ...COMMON,
    ],
    messenger: [
      'Sag uns deine Meinung',
      'Sprachnachricht, Text, Foto: Wir sind wach.',
      'Schreib uns',
    ],
  },
  qrx2: {
    name: 'QRX 2',
    offset: 2,
    rows: [
      ['streams', 'QRX 2 live | Deine Region, deine Musik'],
      ['quick', 'Schnell gefunden'],
      ['football', 'Fußball live'],
      ['stage', 'Heute wichtig'],
      ['main', 'Nebenan | Menschen von hier'],
      ['latest', 'Gerade gesendet'],
      ['programmes', 'Podcasts für jeden Weg'],
      ['videos', 'Videos'],
      ['top', 'Der Tipp des Tages'],
      ['short', 'Gut gefragt | Antworten in fünf Minuten'],
      ['stories', 'Storys aus dem Land'],
      ['topics', 'Stöbern nach Themen'],
      ['archive', 'Verpasst? Hör nochmal rein'],
      ['finds', 'Fundstücke der Redaktion'],
      ['links', 'Mehr von QRX 2'],
      ...COMMON,
    ],
    messenger: [
      'Schreib ins Studio',
      'Gruß, Stau oder Musikwunsch: Wir lesen mit.',
      'Zum Messenger',
    ],
  },
  qrx3: {
    name: 'QRX 3',
    isFormal: true,
    offset: 4,
    rows: [
      ['streams', 'Im Programm'],
      ['quick', 'Wegweiser'],
      ['stage', 'Empfehlungen der Redaktion'],
      ['second', 'Das Hörspiel | Kino für die Ohren'],
      ['main', 'Klangwerkstatt | Werke neu gehört'],
      ['topics', 'Musik, Literatur, Bühne'],
      ['top', 'Die besondere Empfehlung'],
      ['programmes', 'Unsere Reihen'],
      ['stories', 'Bildgeschichten'],
      ['latest', 'Neu zum Nachhören'],
      ['videos', 'Konzertvideos und Porträts'],
      ['short', 'Kleine Hörstücke'],
      ['archive', 'Aus dem Archiv'],
      ['finds', 'Marginalien'],
      ['links', 'Mehr QRX 3'],
      ...COMMON,
    ],
    messenger: [
      'Ihre Gedanken zum Programm',
      'Die Redaktion freut sich über Post.',
      'Nachricht schreiben',
    ],
  },
  qrx4: {
    name: 'QRX 4',
    isFormal: true,
    offset: 6,
    rows: [
      ['streams', 'Hören Sie rein | Ihre Musik, den ganzen Tag'],
      ['quick', 'Auf einen Blick'],
      ['top', 'Unsere Empfehlung für Sie'],
      ['main', 'Guter Rat am Sonntag | Garten, Küche, Gesundheit'],
      ['second', 'Lieder und ihre Geschichten'],
      ['latest', 'Neu für Sie'],
      ['stage', 'Zum Zurücklehnen'],
      ['programmes', 'Sendungen, die Sie begleiten'],
      ['videos', 'Zum Ansehen'],
      ['short', 'Kurz und gut'],
      ['topics', 'Ihre Themen'],
      ['stories', 'Geschichten in Bildern'],
      ['archive', 'Noch einmal hören'],
      ['finds', 'Kleine Schätze'],
      ['links', 'Mehr QRX 4'],
      ...COMMON,
    ],
    messenger: [
      'Grüßen Sie Ihre Liebsten',
      'Ihr Musikwunsch geht direkt ins Studio.',
      'Nachricht schreiben',
    ],
  },
  qrx5: {
    name: 'QRX 5',
    isFormal: true,
    offset: 8,
    rows: [
      ['streams', 'Live informiert'],
      ['quick', 'Direkteinstieg'],
      ['stage', 'Das Thema des Tages'],
      ['latest', 'Gerade gelaufen | Beiträge zum Nachhören'],
      ['main', 'Tiefenblick | Die Recherche'],
      ['short', 'Die kleine Anfrage'],
      ['topics', 'Dossiers'],
      ['programmes', 'Alle Podcasts im Blick'],
      ['videos', 'Erklärt in Bildern'],
      ['top', 'Der Hintergrund'],
      ['stories', 'Storys'],
      ['second', 'Fragen und Antworten'],
      ['archive', 'Was bisher geschah'],
      ['finds', 'Am Rande notiert'],
      ['links', 'Mehr QRX 5'],
      ...COMMON,
    ],
    messenger: [
      'Haben Sie einen Hinweis?',
      'Unsere Reporterinnen lesen jede Nachricht.',
      'Kontakt aufnehmen',
    ],
  },
  orbela: {
    name: 'Orbela',
    offset: 10,
    rows: [
      ['streams', 'Live aus aller Welt'],
      ['quick', 'Los geht’s'],
      ['stories', 'Storys'],
      ['top', 'Das musst du hören'],
      ['second', 'Beats ohne Grenzen | Neue Musik aus allen Richtungen'],
      ['main', 'Zwischen zwei Koffern | Geschichten vom Ankommen'],
      ['videos', 'Sessions und Clips'],
      ['programmes', 'Podcasts für dich'],
      ['topics', 'Einmal um die Welt'],
      ['latest', 'Neu bei Orbela'],
      ['short', 'Fünf Minuten klüger'],
      ['stage', 'Heute im Gespräch'],
      ['archive', 'Hör nochmal rein'],
      ['finds', 'Souvenirs | Mitgebracht und aufgehoben'],
      ['links', 'Mehr Orbela'],
      ...COMMON,
    ],
    messenger: ['Sprich mit uns', 'In deiner Sprache. Wir antworten.', 'Los, schreib'],
  },
  devazevu: {
    name: 'Devazevu',
    isFormal: true,
    offset: 12,
    rows: [
      ['streams', 'Auf Sendung'],
      ['quick', 'Überblick'],
      ['stage', 'Im Scheinwerferlicht'],
      ['main', 'Das Klanglabor | Versuche für neugierige Ohren'],
      ['top', 'Ganz Ohr'],
      ['programmes', 'Alle Reihen'],
      ['second', 'Spur der Stimmen'],
      ['stories', 'Storys'],
      ['videos', 'Videos'],
      ['short', 'Kurz gehört'],
      ['topics', 'Themenwelten'],
      ['latest', 'Neu eingetroffen'],
      ['archive', 'Wiederhören'],
      ['finds', 'Kuriositäten'],
      ['links', 'Mehr Devazevu'],
      ...COMMON,
    ],
    messenger: [
      'Wie klingt es bei Ihnen?',
      'Schicken Sie uns Ihr Geräusch des Tages.',
      'Aufnehmen',
    ],
  },
} satisfies Record<StationKey, StationTable>;
