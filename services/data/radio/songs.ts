/*
 * Turns compact text tables into song lists and keeps one list for each station. The parsers trim
 * the whole block, cut it into lines and read the fields of a line by position. Plain songs get
 * their sound from the text, works get the sound "aria", and speech goes through the song parser
 * first and then has its sound replaced by "talk". The lists in the table are parsed once, when
 * the module loads, so later lookups share the same objects.
 */
import type { StationKey } from '../../../src/config/buildConstants';
import type { SoundName } from '../../media/frames';

/**
 * Common shape for pop songs, classical works and speech. The optional fields are filled only by
 * the parser for works, so code that reads a song must cope without them.
 */
export interface Song {
  title: string;
  /**
   * For a work this is derived: the soloist if there is one, otherwise the ensemble.
   */
  interpret: string;
  /**
   * Comes from the text by a type cast, so a misspelled name compiles and reaches the reader of
   * the song unchanged.
   */
  sound: SoundName;
  composer?: string;
  ensemble?: string;
  solist?: string;
  dirigent?: string;
}

/** "Artist | title | sound" */
export const songs = (lines: string): Song[] =>
  lines
    .trim()
    .split('\n')
    .map((line) => {
      // The artist stands first in the text, before the title. A line with only two fields gets
      // the sound "lagoon"; an empty third field would stay empty, because defaults replace only
      // undefined. An empty block still gives one song with empty names, since splitting an empty
      // string yields one line.
      const [interpret = '', title = '', sound = 'lagoon'] = line.split(' | ');
      return { interpret, title, sound: sound as SoundName };
    });

/** "Composer | work | soloist | ensemble | conductor"; empty fields are left out. */
export const works = (lines: string): Song[] =>
  lines
    .trim()
    .split('\n')
    .map((line) => {
      // The last line ends without a space.
      const [composer = '', title = '', solist, ensemble, dirigent] = line.split(/ \| ?/);
      // The fallback uses || because a missing soloist arrives as an empty string, which ?? would
      // keep. The Larghetto by Dvořák has no soloist, so its interpret is "Orchester der Stadt
      // Lindenau"; the work by Clara Schumann has both and shows "Mira Lenz". The spreads leave an
      // empty field out entirely instead of storing an empty string.
      return {
        composer,
        title,
        interpret: solist || ensemble || '',
        sound: 'aria',
        ...(solist ? { solist } : {}),
        ...(ensemble ? { ensemble } : {}),
        ...(dirigent ? { dirigent } : {}),
      };
    });

/** "Speaker | topic", for speech instead of music. */
export const words = (lines: string): Song[] =>
  songs(lines).map((contribution) => ({ ...contribution, sound: 'talk' }));

/**
 * The "satisfies" at the end makes the compiler demand a list for every StationKey, while the
 * declared type still accepts any string as a key. The lines of text must start at the margin:
 * only the block as a whole is trimmed, so indentation would end up in the artist's name.
 */
export const songsByStation: Readonly<Record<string, readonly Song[]>> = {
  vivanto: songs(`
Kaltfront | Nachtbus | neon
Mila Sander | Lauter als der Regen | neon
Dreizehn Grad | Sowieso | lagoon
NØVA | Glas auf Asphalt | neon
Toni Kessel & Jara | Vier Uhr zwölf | lagoon
Die Überflieger | Kein Netz | neon
Lou Fabian | Zuckerwatte | sunday
Palast Süd | Puls | neon
Jara | Halb so wild | lagoon
Betonblumen | Alle tanzen | neon
Ben Okoro | Unter Strom | caravan
Kaltfront feat. Mila Sander | Wach | neon
Sirup | Langsam, bitte | lagoon
Elf Etagen | Dachgeschoss | neon`),
  qrx2: songs(`
Lena Brandt | Sommer im Kopf | sunday
Die Fahrradkinder | Rückenwind | sunday
Joris Hallmann | Bis zum Meer | sunday
Nordlicht | Hier bei dir | lagoon
Paula & die Anderen | Ein Tag wie Honig | sunday
Miles Hartmann | Open Windows | sunday
Café Morgenrot | Zwei Tassen | velvet
The Paper Boats | Carry Me Home | sunday
Tamara Lind | Du und die Stadt | lagoon
Holzgitarren | Barfuß | sunday
Neon Nachbarn | Aufdrehen | neon
The Wednesday Club | Golden Hour | lagoon
Jonte | Kleine Welt | sunday`),
  qrx3: works(`
Johann Sebastian Bach | Präludium d-Moll | Sofia Rehm |  | 
Clara Schumann | Drei Romanzen, Nr. 1 Andante molto | Mira Lenz | Kammerphilharmonie Lindenau | Henrik Aalto
Antonio Vivaldi | Der Winter: Largo | Elias Torm | Ensemble Terpsichore | 
Fanny Hensel | Streichquartett Es-Dur, Romanze |  | Varga-Quartett | 
Ilse Varga | Nachtstück für zwei Violoncelli | Jonna Meister |  | 
Johannes Brahms | Intermezzo op. 117 Nr. 2 | Sofia Rehm |  | 
Georg Philipp Telemann | Fantasie Nr. 7 | Elias Torm |  | 
Antonín Dvořák | Serenade E-Dur, Larghetto |  | Orchester der Stadt Lindenau | Carla Monteverde
Franz Schubert | Ständchen | Jonas Elmering |  | 
Louise Farrenc | Sinfonie Nr. 3, Adagio cantabile |  | Orchester der Stadt Lindenau | Henrik Aalto
Joseph Haydn | Streichquartett G-Dur, Adagio |  | Varga-Quartett | 
Mel Bonis | Soir – Matin |  | Trio Silbersee | `),
  qrx4: songs(`
Rita Marlow | Ein Brief aus Verona | velvet
Das Tanzorchester Silbersee | Mondschein am Kanal | velvet
Peter Lindholm | Damals am Hafen | sunday
Gitta & Bernd | Wenn die Linden blühen | velvet
Carlo Bertini | Bella Sera | velvet
Die Sonnenkinder | Ein Lied für uns zwei | sunday
Helga Morgenstern | Tausend kleine Lichter | velvet
Roy Calloway | Slow Train Sunday | velvet
Monika Sommer | Rosen im September | sunday
Die Gebrüder Falk | Noch einmal zwanzig | velvet
Ella Fontaine | Sous la pluie | velvet
Hannes Deichmann | Leuchtturm | sunday`),
  qrx5: songs(`
Trio Halbschatten | Langsamer Aufzug | velvet
Nadja Feldmann | Papierboote | lagoon
Ole Brandstätter | Zwischen den Zeilen | velvet
Quartett Blau | Lesesaal | velvet
Ines Morell | Le dernier tram | velvet
Stille Post | Montag | lagoon
Kammerjazz Lindenau | Umweg | velvet`),
  orbela: songs(`
Baran & Band | Gecekuşu | caravan
Amina Diallo | Soleil sur Dakar | caravan
Orkestar Zora | Vlak za more | caravan
Leyla Sahin | Şehir Işıkları | lagoon
Kwame Asante | Highlife Boulevard | caravan
Rosa del Mar | Agua Clara | caravan
Yara Haddad | Shams | lagoon
Tarek & The Rooftops | Beyrouth by Night | lagoon
Nina Kovač | Ulica snova | lagoon
Mariam Touré | Kora für Berlin | caravan
Sona Petrosyan | Aprikosen | caravan
DJ Zimt | Basar 3000 | neon
Luana Reis | Maré Cheia | sunday
Giorgi Beridze | Balkon in Tiflis | velvet`),
  devazevu: songs(`
Field Notes | Tau | drift
Synthesewald | Quellcode | neon
Ada Vento | Vor dem Regen | lagoon
Kleine Motoren | Halbton | lagoon
Uferlos | Schilf | drift
Marlene Ohm | Spannung | neon
Weite Räume | Atrium | drift
Oskar Lind Trio | Kreide | velvet
Pia Sund | Warm werden | sunday`),
} satisfies Record<StationKey, readonly Song[]>;
