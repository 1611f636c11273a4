/*
 * Describes one programme of lighthouse recordings as a single ProgrammeTable, and beside it a
 * separate list of video titles and texts. Both lists are written as lines of title, bar and text
 * and go through entries once, when the module loads. The import from programmes.ts is type-only
 * and vanishes at run time, so loading this module does not load the station tables.
 */
import type { ProgrammeTable } from './programmes';
import { entries } from './texts';

/**
 * Counted in hours, because rhythm is: 7 * 24 = 168. At that spacing the 24 episodes reach back 23
 * * 168 = 3864 hours, or 161 days, which keeps them within the year after which episodes expire
 * unless staysForEver is set. The constant of the same name in programmes.ts is separate, so a
 * change there does not reach this table.
 */
const WEEK = 7 * 24;

/** Every episode is a file of exactly one megabyte. */
export const lighthouses: ProgrammeTable = {
  key: 'leuchtfeuer',
  title: 'Ein Megabyte Meer',
  subTitle: 'Kurz an die Küste',
  text: 'Ein Mikrofon, eine Plattform über der Brandung und so viel Ton, wie in ein Megabyte passt.',
  topic: 'sea',
  episodes: entries(`
Leuchtturm Kap Marien | Die Treppe hat 214 Stufen. Oben pfeift der Wind ein Lied in D.
Leuchtturm Alte Treue | Hier wurde 1931 geheiratet, gestritten und wieder geheiratet.
Leuchtturm Rotes Riff | Bei Flut trennt ihn das Wasser vom Land, und die Post kommt mit dem Boot.
Leuchtturm Möwenstein | Zwei Möwen wohnen auf dem Geländer. Sie zahlen keine Miete.
Leuchtturm Sankt Ansgar | Ein Kirchturm, der nachts blinkt. Der Küster hat beide Schlüssel.
Leuchtturm Silberhaken | Wer das Nebelhorn einmal hörte, erkennt es noch nach Jahren.
Leuchtturm Hohe Düne | Der Sand wandert jedes Jahr zwei Meter. Der Turm bleibt stehen.
Leuchtturm Graue Wacht | Drei Wärter, ein Ofen und eine sehr alte Kaffeekanne.
Leuchtturm Elbtor | Er zeigt den Schiffen den Weg und den Verliebten die Zeit.
Leuchtturm Nordstrander Loch | Ebbe. Man hört das Watt knistern wie Brausepulver.
Leuchtturm Tante Frieda | Klein, rund und bei allen beliebt: ein Feuer mit Spitznamen.
Leuchtturm Kattegatt | Im Winter klirrt das Eis gegen den Sockel. Eine Aufnahme mit kalten Fingern.
Leuchtturm Drei Brüder | Zwei davon sind im Meer versunken. Der dritte erzählt.
Leuchtturm Westertief | Schafe im Vordergrund, Brandung im Hintergrund.
Leuchtturm Blaue Balje | Das Licht ist abgeschaltet. Der Ton noch nicht.
Leuchtturm Finsterort | Trotz des Namens der hellste der ganzen Küste.
Leuchtturm Kranichufer | Im Oktober ziehen tausend Rufe über die Laterne.
Leuchtturm Steinbock | Auf dem See, nicht auf dem Meer, und darauf besonders stolz.
Leuchtturm Letzter Heller | Der Zoll hat hier früher kassiert. Heute gibt es Waffeln.
Leuchtturm Nebelhörnchen | Kinder haben ihn getauft, und die Behörde hat es genehmigt.
Leuchtturm Ostpriel | Ein Gewitter zieht auf. Wir lassen das Mikrofon stehen.
Leuchtturm Grüne Laterne | Steuerbord voraus: ein Feuer mit eigener Farbe.
Leuchtturm Windfang | Sieben Windstärken, sieben Tonlagen.
Leuchtturm Land in Sicht | Für viele war sein Licht das Erste, was sie von der Heimat sahen.
`),
  minutes: [1, 1],
  rhythm: WEEK,
  sound: 'nature',
  bytes: 1_048_576,
};

/**
 * These stay outside the table above because its minutes, rhythm and bytes describe audio
 * episodes. An entry added here therefore brings only its title and text, and whoever uses the
 * list has to supply length and date.
 */
export const lighthouseVideos = entries(`
Ein Leuchtturm wird gestrichen | 900 Liter Rot, 700 Liter Weiß und ein Maler ohne Höhenangst.
Wie funktioniert ein Leuchtturm? | Eine Linse, so groß wie ein Kleiderschrank, und eine erstaunlich kleine Lampe.
Nachts auf dem Leuchtturm | Zwölf Stunden Dunkelheit in dreißig Sekunden.
Der Leuchtturm zieht um | Auf Schienen, drei Meter am Tag. Das Meer war schon sehr nah.
Leuchtturm aus Holzklötzen | Vier Geschwister, 11.000 Klötze und am Ende ein echtes Licht.
Hochzeit im Leuchtturm | Platz für sechs Gäste. Der Rest winkt von unten.
Die letzte Leuchtturmwärterin | Inge Deichmann schaltet das Feuer ab und dreht sich noch einmal um.
`);
