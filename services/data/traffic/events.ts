/** A possible event on a road. */
export interface TrafficEvent {
  kind: 'jam' | 'accident' | 'roadWorks' | 'weather' | 'roadBlock';
  /** Length of the jam in kilometres at the peak of the rush hour; at other times it is shorter. */
  jamLength: number;
  /** Duration in hours. */
  hours: number;
  /**
   * "{{from}}" and "{{to}}" are the ends of the stretch, "{{km}}" is the length of its jam. Text
   * in brackets is used only while there is a jam.
   */
  text: string;
}

/** "Kind | km | hours | text" */
const eventsOf = (lines: string): TrafficEvent[] =>
  lines
    .trim()
    .split('\n')
    .map((line) => {
      const [kind, jamLength, hours, text = ''] = line.split(' | ');
      return {
        kind: kind as TrafficEvent['kind'],
        jamLength: Number(jamLength),
        hours: Number(hours),
        text,
      };
    });

export const events: readonly TrafficEvent[] = eventsOf(`
jam | 8 | 1 | Zwischen {{from}} und {{to}} {{km}} km Stau wegen hohen Verkehrsaufkommens.
roadWorks | 5 | 720 | Zwischen {{from}} und {{to}} Baustelle, nur ein Fahrstreifen frei[, {{km}} km Stau].
jam | 4 | 1 | Zwischen {{from}} und {{to}} {{km}} km stockender Verkehr.
accident | 6 | 2 | Zwischen {{from}} und {{to}} nach einem Unfall linker Fahrstreifen gesperrt[, {{km}} km Stau]. <b>Bitte eine Rettungsgasse bilden!</b>
roadWorks | 0 | 720 | Zwischen {{from}} und {{to}} Baustelle bis Ende des Monats, Höchstgeschwindigkeit 80 km/h.
jam | 11 | 1 | Zwischen {{from}} und {{to}} {{km}} km Stau, eine halbe Stunde mehr einplanen.
weather | 0 | 3 | Zwischen {{from}} und {{to}} Nebel mit Sichtweiten unter 100 Metern.
jam | 3 | 1 | Zwischen {{from}} und {{to}} Panne auf dem rechten Fahrstreifen, {{km}} km Stau.
accident | 0 | 1 | Zwischen {{from}} und {{to}} Unfallstelle auf dem Standstreifen.<br>Vorsicht beim Vorbeifahren.
roadWorks | 0 | 168 | Zwischen {{from}} und {{to}} Tagesbaustelle, rechter Fahrstreifen gesperrt.
weather | 0 | 2 | Zwischen {{from}} und {{to}} Gefahr durch Aquaplaning.
`);

export const roadBlocks: readonly TrafficEvent[] = eventsOf(`
roadBlock | 0 | 720 | Zwischen {{from}} und {{to}} in beiden Richtungen gesperrt, Brückenarbeiten. Eine Umleitung ist eingerichtet.
roadBlock | 0 | 12 | Zwischen {{from}} und {{to}} Vollsperrung wegen Kanalarbeiten.
roadBlock | 0 | 4 | Anschlussstelle {{from}} gesperrt, bitte bis {{to}} weiterfahren.
`);

/** Length of jams by hour of the day, in percent of the maximum. */
export const rush: readonly number[] = [
  2, 0, 0, 0, 5, 25, 70, 100, 95, 60, 40, 38, 42, 50, 62, 85, 100, 98, 72, 40, 25, 15, 10, 5,
];
