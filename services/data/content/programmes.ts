/*
 * Defines what a programme consists of and lists the programmes of each station in a fixed order.
 * Episode lists come from the talk, knowledge and shared modules, whole or as slices, so several
 * stations can offer the same episodes under their own title, length and rhythm. newsOf closes
 * every station's list with an hourly bulletin fed from one common list. All of this is evaluated
 * when the module loads, so the constants and newsOf have to stand above the station tables; moved
 * below them, they would throw a ReferenceError on first use.
 */
import type { StationKey } from '../../../src/config/buildConstants';
import { nebenan, nachtschicht, zweiHeimaten } from './talk';
import { sonntagstipps, tiefenblick, werkstatt } from './knowledge';
import { klanglabor, krimi, musikgeschichten, wissen } from './shared';
import { entries, type Entry } from './texts';

/**
 * A description from which episodes can be made, not the episodes' final form: it gives a range of
 * lengths and a spacing in hours instead of single durations and dates. The optional fields mark
 * departures from the usual case, so a plain spoken programme can leave all of them out.
 */
export interface ProgrammeTable {
  /**
   * Unique within a station but not across stations: krimi appears under vivanto, qrx2, qrx4 and
   * devazevu, each time with another title and another range of episodes. A key therefore
   * identifies a programme only together with its station, and a new programme needs one that its
   * station does not use yet.
   */
  key: string;
  title: string;
  subTitle: string;
  text: string;
  /** The start of the picture key, which selects the motif. */
  topic: string;
  /**
   * Readonly because lists are shared: musikgeschichten goes whole to vivanto, qrx4 and orbela, so
   * changing it in place for one station would change it for all three. A slice is a new array but
   * still holds the same entries. Its end is exclusive, so krimi.slice(4, 16) takes positions 4 to
   * 15, at most twelve, and overlaps vivanto's slice(0, 10) in positions 4 to 9. If a source list
   * gets shorter, the slice shrinks silently.
   */
  episodes: readonly Entry[];
  /**
   * The lower bound comes first; the compiler checks that there are two numbers, not their order.
   * Equal bounds fix the length, as [1, 1] does for the lighthouses.
   */
  minutes: readonly [least: number, most: number];
  /** Hours between two episodes. */
  rhythm: number;
  /**
   * Set for the first two programmes of every station and for no others, so code that reads it has
   * to cope with undefined.
   */
  trailer?: string;
  /**
   * Independent of topic: qrx5's Tonspur has the topic radio but the sound nature. Spoken
   * programmes here leave it out instead of naming talk, so a missing value is the ordinary case.
   * Unlike topic, which accepts any string, a misspelt value here fails to compile.
   */
  sound?: 'talk' | 'music' | 'nature' | 'news';
  /** Size of each episode's file; by default calculated from the duration. */
  bytes?: number;
  /** Without this, episodes expire after a year. */
  staysForEver?: boolean;
}

/**
 * In hours, the unit of rhythm. A programme every two days therefore has 2 * DAY = 48, and the
 * hourly news simply 1.
 */
const DAY = 24;
/**
 * 168 hours. Ten weekly episodes, such as vivanto's krimi, span nine gaps or 63 days; a weekly
 * list can grow to about 52 gaps before its oldest episode reaches the one-year expiry.
 */
const WEEK = 7 * DAY;

/**
 * Parsed once and used by all seven stations, so an edit here changes every station's bulletins.
 * Eight entries at one per hour cover a span of seven hours. The texts should suit any station,
 * since only the programme's title and description are adapted.
 */
const news = entries(`
Der Nachmittag in drei Minuten | Tarifgespräche gehen weiter, ein Zoo freut sich über Zwillinge, und am Abend zieht Regen auf.
Kurz vor der Abstimmung | Der Haushalt steht auf der Kippe. Außerdem: Warum die Fähren wieder fahren.
Das ist jetzt wichtig | Sperrung auf der Brücke, Einigung bei den Kliniken, Gold im Rudern.
Der Tag beginnt | Frost in den Tälern, volle Züge, ein neuer Bahnhofsvorsteher. Und eine gute Nachricht zum Schluss.
Stand der Dinge | Die Löscharbeiten sind beendet, die Schulen öffnen, die Spritpreise sinken leicht.
Drei Minuten, fünf Themen | Von der Werft bis zur Weinlese: was heute in den Regionen passiert.
Zum Mittag | Ein Urteil mit Folgen, ein Streik ohne Ende und ein Sommer, der bleiben will.
Was seit heute gilt | Neue Regeln für Mieten, Pakete und Elektroroller, kurz erklärt.
`);

/**
 * Each call makes a new table, but all of them refer to the same news array. Only title and text
 * differ: vivanto calls it Update and orbela Orbela Kompakt, while key, topic, length and rhythm
 * stay equal. The shared key lets other code find the news in the same way for every station.
 */
const newsOf = (title: string, text: string): ProgrammeTable => ({
  key: 'nachrichten',
  title,
  subTitle: 'Stündlich neu',
  text,
  topic: 'news',
  episodes: news,
  minutes: [2, 4],
  rhythm: 1,
  sound: 'news',
});

/** Rows, topics and search pages are made of these. The second is stored as a series. */
type StationProgrammes = readonly [
  bestKnown: ProgrammeTable,
  second: ProgrammeTable,
  ...others: ProgrammeTable[],
  news: ProgrammeTable,
];

/**
 * The two types do different work. The satisfies clause checks that every StationKey is present,
 * that no unknown key slips in and that each list has at least three tables. The annotation then
 * widens the keys to string, so callers can look up a plain string, and an unknown one gives
 * undefined at run time. Position carries meaning: the best known programme comes first, the news
 * last. The tuple's labels are not checked, as every position accepts any ProgrammeTable, so a new
 * programme belongs between the second table and the newsOf call.
 */
export const programmes: Readonly<Record<string, readonly ProgrammeTable[]>> = {
  vivanto: [
    {
      key: 'nachtschicht',
      title: 'Nachtschicht',
      subTitle: 'Ehrlich nach elf',
      text: 'Lene Hartung und Malik Sander reden über alles, was man tagsüber wegscrollt. Ohne Filter, mit Tee.',
      topic: 'portrait',
      episodes: nachtschicht,
      minutes: [28, 64],
      rhythm: WEEK,
      trailer: 'Zwei Stühle, eine Kanne Tee und keine Ausreden: Das ist die Nachtschicht.',
    },
    {
      key: 'kopfhoerer',
      title: 'Unter Kopfhörern',
      subTitle: 'Songs und was dahintersteckt',
      text: 'Kein Song fällt vom Himmel. Hier erzählen die, die ihn aufgefangen haben.',
      topic: 'music',
      episodes: musikgeschichten,
      minutes: [14, 32],
      rhythm: 3 * DAY,
      trailer: 'Mach lauter. Und dann hör mal, was da noch ist.',
      sound: 'music',
    },
    {
      key: 'warum',
      title: 'Hä, warum?',
      subTitle: 'Eine Frage, fünf Minuten',
      text: 'Du fragst, wir finden es raus. Meistens schneller, als die Pizza da ist.',
      topic: 'science',
      episodes: wissen.slice(0, 14),
      minutes: [4, 7],
      rhythm: DAY,
    },
    {
      key: 'krimi',
      title: 'Kein Alibi',
      subTitle: 'Crime zum Einschlafen. Oder nicht',
      text: 'Kommissarin Vera Tiede ermittelt. Licht aus, Ton an.',
      topic: 'crime',
      episodes: krimi.slice(0, 10),
      minutes: [38, 55],
      rhythm: WEEK,
    },
    newsOf('Update', 'Was los ist. In drei Minuten, jede Stunde frisch.'),
  ],
  qrx2: [
    {
      key: 'nebenan',
      title: 'Nebenan',
      subTitle: 'Menschen von hier',
      text: 'Jede Straße hat eine Geschichte. Kai Brockmann klingelt einfach und bleibt auf einen Kaffee.',
      topic: 'portrait',
      episodes: nebenan,
      minutes: [12, 26],
      rhythm: 2 * DAY,
      trailer: 'Ding-dong! Kai Brockmann steht vor der Tür. Hast du kurz Zeit?',
    },
    {
      key: 'wissen',
      title: 'Gut gefragt',
      subTitle: 'Für alle, die es wissen wollen',
      text: 'Kinder fragen, Erwachsene staunen: kurze Antworten auf Fragen, die beim Frühstück entstehen.',
      topic: 'science',
      episodes: wissen,
      minutes: [3, 6],
      rhythm: DAY,
      trailer: 'Warum eigentlich? Wir gehen der Sache nach, jeden Morgen um Viertel vor sieben.',
    },
    {
      key: 'krimi',
      title: 'Tiede ermittelt',
      subTitle: 'Der Krimi am Freitag',
      text: 'Eine Kommissarin, ein Hafen, sehr viel Nebel. Das Hörspiel zum Wochenende.',
      topic: 'crime',
      episodes: krimi.slice(4, 16),
      minutes: [44, 54],
      rhythm: WEEK,
    },
    {
      key: 'buehne',
      title: 'Live im Foyer',
      subTitle: 'Konzerte und Geschichten',
      text: 'Bands, die wir lieben, in einem Foyer, das eigentlich viel zu klein ist.',
      topic: 'music',
      episodes: musikgeschichten.slice(0, 10),
      minutes: [20, 48],
      rhythm: WEEK,
      sound: 'music',
    },
    newsOf('Nachrichten', 'Das Wichtigste aus deiner Region und der Welt.'),
  ],
  qrx3: [
    {
      key: 'werkstatt',
      title: 'Klangwerkstatt',
      subTitle: 'Musik, Literatur, Kunst',
      text: 'Wie ein Werk entsteht, und warum es uns noch immer angeht. Mit Friederike Amelung.',
      topic: 'culture',
      episodes: werkstatt,
      minutes: [24, 55],
      rhythm: DAY,
      trailer: 'Eine halbe Stunde genau hinhören: die Klangwerkstatt stellt sich vor.',
    },
    {
      key: 'hoerspiel',
      title: 'Das Hörspiel',
      subTitle: 'Kino für die Ohren',
      text: 'Neue Produktionen und Schätze aus dem Archiv, ungekürzt.',
      topic: 'crime',
      episodes: krimi,
      minutes: [48, 88],
      rhythm: WEEK,
      trailer: 'Ein Raum, zwei Stimmen, ein Geräusch: Mehr braucht eine Geschichte nicht.',
    },
    {
      key: 'klang',
      title: 'Ohrenlabor',
      subTitle: 'Phänomene des Hörens',
      text: 'Kurze Versuche mit Klang, Raum und Stille.',
      topic: 'science',
      episodes: klanglabor.slice(0, 12),
      minutes: [8, 15],
      rhythm: 3 * DAY,
      sound: 'nature',
    },
    {
      key: 'konzert',
      title: 'Konzert am Abend',
      subTitle: 'Aufgenommen im großen Saal',
      text: 'Sinfonien, Kammermusik und Lieder in voller Länge.',
      topic: 'music',
      episodes: entries(`
Ein Abend mit Brahms | Die vierte Sinfonie und das Doppelkonzert, gespielt vom Orchester der Stadt Lindenau.
Streichquartette bei Kerzenlicht | Haydn, Hensel und ein neues Werk von Ilse Varga.
Die Winterreise | Bariton Jonas Elmering und die Pianistin Sofia Rehm in einer Aufnahme aus der alten Mühle.
Bläser, bitte! | Serenaden von Mozart bis Dvořák unter freiem Himmel.
Orgelnacht in Sankt Marien | Vier Organistinnen, vier Jahrhunderte, ein Instrument.
Alte Musik, junge Finger | Das Ensemble Terpsichore spielt Telemann und Rameau.
`),
      minutes: [72, 118],
      rhythm: 2 * DAY,
      sound: 'music',
    },
    newsOf('Kulturnachrichten', 'Meldungen aus Musik, Theater, Film und Literatur.'),
  ],
  qrx4: [
    {
      key: 'tipps',
      title: 'Guter Rat am Sonntag',
      subTitle: 'Garten, Küche, Gesundheit',
      text: 'Monika Terhaar und ihre Gäste beantworten Ihre Fragen. Freundlich, gründlich und mit Rezept.',
      topic: 'nature',
      episodes: sonntagstipps,
      minutes: [9, 22],
      rhythm: 2 * DAY,
      trailer: 'Schönen Sonntag! Monika Terhaar verrät, was Sie in dieser Sendung erwartet.',
    },
    {
      key: 'melodien',
      title: 'Lieder und ihre Geschichten',
      subTitle: 'Musik, die bleibt',
      text: 'Wer sang es zuerst, und warum summen wir es noch heute?',
      topic: 'music',
      episodes: musikgeschichten,
      minutes: [10, 24],
      rhythm: 3 * DAY,
      trailer: 'Sie kennen die Melodie. Wir kennen die Geschichte dazu.',
      sound: 'music',
    },
    {
      key: 'heimat',
      title: 'Zu Besuch bei …',
      subTitle: 'Begegnungen im Land',
      text: 'Menschen, die etwas zu erzählen haben, und ein Tisch, an dem Platz ist.',
      topic: 'travel',
      episodes: nebenan.slice(6, 18),
      minutes: [14, 28],
      rhythm: WEEK,
    },
    {
      key: 'krimi',
      title: 'Krimi zur Nacht',
      subTitle: 'Spannung in Fortsetzungen',
      text: 'Kommissarin Tiede löst jeden Fall. Nur nicht immer sofort.',
      topic: 'crime',
      episodes: krimi.slice(8, 18),
      minutes: [32, 48],
      rhythm: WEEK,
    },
    newsOf('Nachrichten', 'Die Lage zur vollen Stunde, verständlich und in Ruhe.'),
  ],
  qrx5: [
    {
      key: 'tiefenblick',
      title: 'Tiefenblick',
      subTitle: 'Die Recherche',
      text: 'Ein Thema, viele Akten, offene Fragen. Reportagen, die dranbleiben.',
      topic: 'news',
      episodes: tiefenblick,
      minutes: [22, 42],
      rhythm: DAY,
      trailer: 'Was steht zwischen den Zeilen? Unser Rechercheteam schlägt die Akte auf.',
    },
    {
      key: 'wissen',
      title: 'Die kleine Anfrage',
      subTitle: 'Hörerfragen, Fachantworten',
      text: 'Sie fragen, die Wissenschaft antwortet: täglich um 16:40 Uhr.',
      topic: 'science',
      episodes: wissen,
      minutes: [4, 8],
      rhythm: DAY,
      trailer: 'Eine Frage genügt. Den Rest erledigen wir und ein Labor.',
    },
    {
      key: 'heimaten',
      title: 'Weltzeit',
      subTitle: 'Leben zwischen den Ländern',
      text: 'Korrespondentinnen und Zugereiste erzählen, was in keiner Schlagzeile steht.',
      topic: 'travel',
      episodes: zweiHeimaten.slice(2, 14),
      minutes: [18, 30],
      rhythm: 2 * DAY,
    },
    {
      key: 'klang',
      title: 'Tonspur',
      subTitle: 'Gesellschaft zum Hören',
      text: 'Geräusche, die etwas verraten, wenn man lange genug zuhört.',
      topic: 'radio',
      episodes: klanglabor.slice(8, 18),
      minutes: [7, 14],
      rhythm: 3 * DAY,
      sound: 'nature',
    },
    newsOf('Nachrichten', 'Jede Stunde, rund um die Uhr.'),
  ],
  orbela: [
    {
      key: 'heimaten',
      title: 'Zwischen zwei Koffern',
      subTitle: 'Geschichten vom Ankommen',
      text: 'Defne Aslan trifft Menschen, die mehr als ein Zuhause haben, und manchmal gar keins.',
      topic: 'travel',
      episodes: zweiHeimaten,
      minutes: [22, 46],
      rhythm: 3 * DAY,
      trailer: 'Merhaba, hola, cześć! Defne Aslan packt aus.',
    },
    {
      key: 'beats',
      title: 'Beats ohne Grenzen',
      subTitle: 'Musik aus allen Richtungen',
      text: 'Cumbia, Amapiano, Balkanbrass: neue Musik und die Leute, die sie machen.',
      topic: 'music',
      episodes: musikgeschichten,
      minutes: [16, 58],
      rhythm: 2 * DAY,
      trailer: 'Vier Kontinente, ein Mischpult. Bist du dabei?',
      sound: 'music',
    },
    {
      key: 'reden',
      title: 'Sag doch mal',
      subTitle: 'Talk am Küchentisch',
      text: 'Familie, Liebe, Arbeit: alles, worüber am Tisch sonst geschwiegen wird.',
      topic: 'food',
      episodes: nachtschicht.slice(6, 18),
      minutes: [26, 48],
      rhythm: WEEK,
    },
    {
      key: 'wissen',
      title: 'Fünf Minuten klüger',
      subTitle: 'Kleine Fragen, große Welt',
      text: 'Einmal um den Globus und zurück, bevor dein Tee kalt wird.',
      topic: 'science',
      episodes: wissen.slice(8, 22),
      minutes: [4, 7],
      rhythm: DAY,
    },
    newsOf('Orbela Kompakt', 'Nachrichten mit Blick über den Tellerrand.'),
  ],
  devazevu: [
    {
      key: 'klanglabor',
      title: 'Das Klanglabor',
      subTitle: 'Versuche für neugierige Ohren',
      text: 'Robin Castell stellt Mikrofone dorthin, wo sonst niemand zuhört.',
      topic: 'radio',
      episodes: klanglabor,
      minutes: [6, 18],
      rhythm: DAY,
      trailer: 'Bitte Kopfhörer aufsetzen. Es wird gleich sehr leise.',
      sound: 'nature',
    },
    {
      key: 'krimi',
      title: 'Spur der Stimmen',
      subTitle: 'Die Hörspielreihe',
      text: 'Jeder Fall beginnt mit einem Geräusch.',
      topic: 'crime',
      episodes: krimi,
      minutes: [40, 56],
      rhythm: WEEK,
      trailer: 'Hast du das gehört? Vera Tiede schon.',
    },
    {
      key: 'reden',
      title: 'Auf eine Länge',
      subTitle: 'Das lange Gespräch',
      text: 'Ein Gast, eine Stunde, kein Blick auf die Uhr.',
      topic: 'portrait',
      episodes: nebenan.slice(0, 12),
      minutes: [48, 66],
      rhythm: WEEK,
    },
    newsOf('Kurznachrichten', 'Drei Minuten Überblick zur vollen Stunde.'),
  ],
} satisfies Record<StationKey, StationProgrammes>;
