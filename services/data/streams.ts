/*
 * Describes the audio streams of each station and answers lookups by station and key. The data
 * sits in two tables of short rows, one for the station's own streams and one for regional
 * variants, and a shared converter expands a row into full facts. The combined list puts the
 * regional streams right behind the first one, and the search for a single stream runs over that
 * list. Nothing is cached, so each call builds new objects. A station without rows gives an empty
 * list or undefined, not an error.
 */
import type { StationKey } from '../../src/config/buildConstants';
import { idOf } from './ids';

export interface StreamFacts {
  /**
   * Built from the station, the word "stream" and the key. Keys such as "main" recur in several
   * stations, so the station has to be part of it.
   */
  uuid: string;
  /**
   * Must be unique within a station across both tables, because the lookup returns the first match
   * and the uuid is built from it.
   */
  key: string;
  /**
   * Coarser than the kind in the table: events and streams without a guide both become "live"
   * here. Use isEvent and hasGuide to tell them apart from full programmes.
   */
  streamType: 'live' | 'loop' | 'live-generic';
  title: string;
  teaserText: string;
  /**
   * Joins station, topic and key; the main stream of vivanto gets "vivanto.music-stream-main".
   * Changing a row's topic therefore changes the key of its picture.
   */
  pictureKey: string;
  sound: 'music' | 'talk' | 'news' | 'nature';
  /** A temporary stream for an event; the app's list of live streams leaves it out. */
  isEvent?: boolean;
  /**
   * True only for rows of the kind "live". A streamType of "live" is not enough to conclude that
   * there is a guide.
   */
  hasGuide: boolean;
}

/**
 * A row is read by position. Key, title, text and topic are all plain strings, so the compiler
 * won't notice if two of them are swapped.
 */
type Line = readonly [
  key: string,
  kind: 'live' | 'loop' | 'live-generic' | 'event' | 'without-guide',
  title: string,
  text: string,
  topic: string,
  sound: StreamFacts['sound'],
];

/**
 * In the order of the station's lists; the first stream is the main programme. Only full programmes
 * have the type "live", because the listener's regional stream replaces every live stream. The text
 * of an event, or of a stream without a guide, goes on from its title: the player's list joins them.
 */
const table: Readonly<Record<string, readonly Line[]>> = {
  vivanto: [
    ['main', 'live', 'Vivanto', 'Dein Radio. Laut, wach, unterwegs.', 'music', 'music'],
    ['tivvo', 'loop', 'Vivanto Tivvo', 'Nur Musik. Kein Gerede, keine Pause.', 'music', 'music'],
    [
      'night',
      'loop',
      'Late Night Loop',
      'Beats für die Stunden, die keiner zählt.',
      'city',
      'music',
    ],
    ['party', 'loop', 'Vivanto Fiesta', 'Es ist immer irgendwo Samstag.', 'music', 'music'],
    ['stage', 'event', 'Festival live', 'von der Bühne am Kanal', 'culture', 'music'],
    ['fresh', 'live-generic', 'Neu & hungrig', 'Songs von morgen, heute schon.', 'music', 'music'],
  ],
  qrx2: [
    ['main', 'live', 'QRX 2', 'Dein Tag, deine Musik, dein Land.', 'radio', 'music'],
    ['hits', 'loop', 'Die größten Hits', 'Vierzig Jahre Mitsingen am Stück.', 'music', 'music'],
    ['sport', 'event', 'Sport live', 'vom Anpfiff bis zum Abpfiff', 'sport', 'talk'],
    ['rock', 'live-generic', 'QRX 2 Rock', 'Gitarren. Mehr Gitarren.', 'music', 'music'],
    ['kids', 'loop', 'Kinderzimmer', 'Lieder für Kleine, den ganzen Tag.', 'kids', 'music'],
  ],
  qrx3: [
    ['main', 'live', 'QRX 3', 'Musik, Literatur und Gespräch.', 'culture', 'music'],
    ['opera', 'event', 'Oper live', 'aus dem Großen Haus in Lindenau', 'culture', 'music'],
    ['piano', 'loop', 'Klavier pur', 'Achtundachtzig Tasten, kein Wort.', 'music', 'music'],
    ['chamber', 'live-generic', 'Kammermusik', 'Kleine Besetzung, große Werke.', 'music', 'music'],
    ['jazz', 'loop', 'Jazz nach acht', 'Blaue Stunde mit Besen und Bass.', 'music', 'music'],
  ],
  qrx4: [
    ['main', 'live', 'QRX 4', 'Musik, die Sie kennen. Stimmen, die Sie mögen.', 'radio', 'music'],
    ['melodies', 'loop', 'Schöne Melodien', 'Zum Träumen und Mitsummen.', 'music', 'music'],
    ['dance', 'loop', 'QRX 4 Tanztee', 'Foxtrott, Walzer, Cha-Cha-Cha.', 'culture', 'music'],
    ['concert', 'event', 'Konzert im Park', 'mit dem Blasorchester Marienau', 'nature', 'music'],
    ['gold', 'loop', 'Goldene Stimmen', 'Lieder, die geblieben sind.', 'history', 'music'],
    ['land', 'live-generic', 'Land und Leute', 'Volksmusik aus allen Regionen.', 'travel', 'music'],
  ],
  qrx5: [
    ['main', 'live', 'QRX 5', 'Nachrichten, Gespräche, Hintergründe.', 'news', 'news'],
    ['parliament', 'event', 'Parlament live', 'mit der ganzen Debatte', 'city', 'talk'],
    ['news', 'loop', 'Nachrichtenschleife', 'Das Neueste, alle fünfzehn Minuten.', 'news', 'news'],
    [
      'world',
      'without-guide',
      'Weltempfang',
      'mit Partnersendern rund um den Globus',
      'travel',
      'talk',
    ],
    ['science', 'live-generic', 'QRX 5 Wissen', 'Forschung zum Mithören.', 'science', 'talk'],
  ],
  orbela: [
    ['main', 'live', 'Orbela', 'Der Sound der Stadt, aus aller Welt.', 'travel', 'music'],
    [
      'turkish',
      'live',
      'Şehrin Sesi',
      'Türkisch: Musik und Nachrichten für die Stadt.',
      'city',
      'music',
    ],
    [
      'arabic',
      'live',
      'Sawt al-Madina',
      'Arabisch: Geschichten und neue Lieder.',
      'portrait',
      'music',
    ],
    ['global', 'loop', 'Global Pop', 'Von Accra bis Zagreb, ohne Pause.', 'music', 'music'],
    ['session', 'event', 'Session live', 'mit Baran und Band im Hof', 'culture', 'music'],
    ['balkan', 'live-generic', 'Balkan Beats', 'Blech, Bass und Herzklopfen.', 'music', 'music'],
    ['chill', 'loop', 'Orbela ruhig', 'Leise Töne aus zwölf Ländern.', 'nature', 'music'],
  ],
  devazevu: [
    ['main', 'live', 'Devazevu', 'Hören, wie es gemeint ist.', 'radio', 'music'],
    ['field', 'loop', 'Draußen', 'Wald, Wind, Wasser. Sonst nichts.', 'nature', 'nature'],
    ['words', 'live', 'Devazevu Wort', 'Gespräche ohne Eile.', 'literature', 'talk'],
    ['stage', 'event', 'Bühne live', 'aus dem kleinen Saal', 'culture', 'music'],
    ['waves', 'live-generic', 'Synthesewellen', 'Strom, der singt.', 'science', 'music'],
  ],
} satisfies Record<StationKey, readonly Line[]>;

/** Regional streams: same programme, own news. The listener can replace the first stream by one. */
const regions: Readonly<Record<string, readonly Line[]>> = {
  qrx2: [
    ['coast', 'live', 'QRX 2 Küste', 'Wind, Wellen und was dahinter los ist.', 'nature', 'music'],
    ['harbour', 'live', 'QRX 2 Hafenstadt', 'Vom Elbtor bis zur Werft.', 'city', 'music'],
    ['lakes', 'live', 'QRX 2 Seenland', 'Zwischen Marienau und Silbersee.', 'nature', 'music'],
    ['heath', 'live', 'QRX 2 Heide', 'Aus den Dörfern, für die Dörfer.', 'travel', 'music'],
    ['hills', 'live', 'QRX 2 Bergland', 'Von Lindenau bis an die Grenze.', 'travel', 'music'],
  ],
  qrx4: [
    ['coast', 'live', 'QRX 4 Küste', 'Ihr Lokalfunk zwischen Deich und Hafen.', 'nature', 'music'],
    ['lakes', 'live', 'QRX 4 Seenland', 'Neues aus Marienau und Umgebung.', 'nature', 'music'],
    ['heath', 'live', 'QRX 4 Heide', 'Was die Menschen in der Heide bewegt.', 'travel', 'music'],
    ['valley', 'live', 'QRX 4 Flusstal', 'Von der Quelle bis zur Brücke.', 'travel', 'music'],
    ['hills', 'live', 'QRX 4 Bergland', 'Heimat auf den Höhen.', 'travel', 'music'],
    ['city', 'live', 'QRX 4 Lindenau', 'Die Stadt, in der Sie leben.', 'city', 'music'],
  ],
};

/**
 * Takes the station first and returns a function for one row, so that it can be handed straight to
 * map. The row "world" of qrx5 has the kind "without-guide": it gets the streamType "live",
 * isEvent false, hasGuide false and the picture "qrx5.travel-stream-world". The other three kinds
 * pass through as the streamType unchanged.
 */
const toFacts =
  (station: string) =>
  ([key, kind, title, teaserText, topic, sound]: Line): StreamFacts => ({
    uuid: idOf(station, 'stream', key),
    key,
    streamType: kind === 'event' || kind === 'without-guide' ? 'live' : kind,
    title,
    teaserText,
    pictureKey: `${station}.${topic}-stream-${key}`,
    sound,
    isEvent: kind === 'event',
    hasGuide: kind === 'live',
  });

/** The streams of the banner, where the first stream also represents the regional ones. */
export const streamsOf = (station: string): StreamFacts[] =>
  (table[station] ?? []).map(toFacts(station));

/**
 * Only qrx2 and qrx4 have regional rows; other stations get an empty list. The rows are all of the
 * kind "live", so these streams have a guide just like the main programme.
 */
export const regionalStreamsOf = (station: string): StreamFacts[] =>
  (regions[station] ?? []).map(toFacts(station));

/** All streams of the radio interface, the station's first stream at the start. */
export const allStreamsOf = (station: string): StreamFacts[] => {
  // Takes the main programme off the front so that the regional streams can go between it and the
  // rest. For an unknown station the list is empty and first is undefined.
  const [first, ...others] = streamsOf(station);
  // For qrx2 this gives ten streams: main, then coast, harbour, lakes, heath and hills, then hits,
  // sport, rock and kids. Without regional rows the result has the same order as the banner.
  return first ? [first, ...regionalStreamsOf(station), ...others] : [];
};

/**
 * Finds regional streams too, because it searches the combined list. The key alone is ambiguous,
 * as "coast" exists for both qrx2 and qrx4, so the station must be the right one. An unknown
 * station or key gives undefined.
 */
export const findStream = (station: string, key: string): StreamFacts | undefined =>
  allStreamsOf(station).find((stream) => stream.key === key);
