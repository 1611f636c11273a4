import { type Drawing, drawings } from './drawings';
import { falls, fog, ice, type Sky, skies, type Stroke, warnings } from './strokes';

type Time = 'day' | 'night';

/** The middle of the cloud, below which the precipitation is centred. */
const middles: Partial<Record<Sky, number>> = { cloudy: 10.4 };
const MIDDLE = 12;

/** Distance between the parts below a cloud, by their number. */
const gaps = [0, 0, 6, 5.1, 3.6];

/** With nothing below it, a cloud is centred in its box. */
const lifts: Partial<Record<Sky, number>> = { cloudy: 3.6, overcast: 2.7 };

const draw = ([sky, fallen = [], ground]: Drawing, time: Time): Stroke[] => {
  const gap = gaps[fallen.length] ?? 0;
  const first = (middles[sky] ?? MIDDLE) - (gap * (fallen.length - 1)) / 2;
  return [
    ...skies[sky][time],
    ...fallen.map((kind, index) => falls[kind](Number((first + index * gap).toFixed(2)))),
    ...(ground ? [{ fog, ice }[ground]] : []),
  ];
};

const isBare = ([, fallen = [], ground]: Drawing): boolean => fallen.length === 0 && !ground;

type Glyph = { name: string; strokes: Stroke[]; lift: number };

const toGlyph = (drawing: Drawing, number: number, time: Time): Glyph => ({
  name: `${time}${number}`,
  strokes: draw(drawing, time),
  lift: isBare(drawing) ? (lifts[drawing[0]] ?? 0) : 0,
});

const glyphs: Glyph[] = [
  ...drawings.map((drawing, index) => toGlyph(drawing, index + 1, 'day')),
  ...drawings.map((drawing, index) => toGlyph(drawing, index + 1, 'night')),
  {
    ...toGlyph(['cloudy', ['pour', 'bolt', 'pour']], 0, 'night'),
    name: 'fehlende_28_wechselnd_wolkig_mit_schauern_und_gewittern-nacht',
  },
  ...Object.entries(warnings).map(([name, strokes]) => ({ name, strokes, lift: 0 })),
];

const FIRST_CODE = 0xe900;

/** The icons in the format of icon-font tools. */
export const weatherIconFontSelection = {
  IcoMoonType: 'selection',
  icons: glyphs.map(({ name, strokes, lift }, index) => ({
    icon: {
      paths: strokes.map(({ d }) => d),
      attrs: strokes.map(({ width }) => ({ strokeWidth: width })),
      lift,
    },
    properties: { name, code: FIRST_CODE + index, order: index + 1 },
  })),
};
