/** Vivanto: the letters jump up one after another, and the emblem moves with them. */
import {
  fill,
  group,
  layer,
  MARK_WIDTH,
  MIDDLE,
  moving,
  outlines,
  pick,
  rectangle,
} from './format.mjs';

const LENGTH = 75;

/** The emblem is a slanted rectangle. All values are in the units of the logo. */
const BAR = { left: 177.4, top: 12, width: 52.3, height: 94, corner: 7, slant: 13.83 };
const slanted = { at: [BAR.left, BAR.top], slant: BAR.slant };

/** The parts of the drawing that form each letter: v, i, v, a, n, t and o. */
const letters = [[0], [1, 2], [3], [4, 5], [6], [7], [8, 9]];

/** The bars of the sound wave in the emblem: position, height, and height of the first jump. */
const waves = [
  [10.2, 23.6, 46],
  [19.8, 47.6, 26],
  [29.4, 63.6, 74],
  [39, 31.6, 58],
];
const WAVE_WIDTH = 5.6;

const place = ([left, top, width, height]) => {
  const size = (MARK_WIDTH / width) * 100;
  return { anchor: [left + width / 2, top + height / 2], at: MIDDLE, size: [size, size] };
};

const drawBar = (at, size, color) =>
  group('Fläche', [rectangle({ at, size, corner: BAR.corner }), fill(color)], slanted);

export const drawVivanto = ({ box, paths: [word, bar, wave] }) => [
  layer({
    index: 1,
    name: 'Zeichen',
    length: LENGTH,
    ...place(box),
    opacity: moving('even', [18, 0], [24, 100]),
    shapes: [
      ...waves.map(([left, height, leap], index) => {
        const start = 28 + 3 * index;
        const size = moving(
          'swinging',
          [start, [WAVE_WIDTH, 6]],
          [start + 11, [WAVE_WIDTH, leap]],
          [start + 22, [WAVE_WIDTH, height * 0.85]],
          [start + 33, [WAVE_WIDTH, height]],
        );
        const stroke = rectangle({ at: [left, BAR.height / 2], size, corner: WAVE_WIDTH / 2 });
        return group('Welle', [stroke, fill(wave.fill)], {
          ...slanted,
          opacity: moving('even', [start, 0], [start + 4, 100]),
        });
      }),
      drawBar(
        moving(
          'arriving',
          [18, [BAR.width / 2, BAR.height - 5]],
          [44, [BAR.width / 2, BAR.height / 2]],
        ),
        moving('arriving', [18, [BAR.width, 10]], [44, [BAR.width, BAR.height]]),
        bar.fill,
      ),
    ],
  }),
  layer({
    index: 2,
    name: 'Schrift',
    length: LENGTH,
    ...place(box),
    shapes: letters.map((parts, index) => {
      const start = 4 * index;
      return group('Buchstabe', [...outlines(pick(word.d, parts)), fill(word.fill)], {
        // Moves in the direction of the letters' slant.
        at: moving('swinging', [start, [-7, 28]], [start + 13, [1, -4]], [start + 24, [0, 0]]),
        opacity: moving('even', [start, 0], [start + 6, 100]),
      });
    }),
  }),
];

/** The earlier, calmer animation: two halves meet. */
export const drawVivantoEarlier = ({ box, paths: [word, bar, wave] }) => {
  const { at, ...rest } = place(box);
  const meet = (distance) => moving('arriving', [0, [at[0] + distance, at[1]]], [50, at]);
  const opacity = moving('even', [0, 0], [22, 100]);
  return [
    layer({
      index: 1,
      name: 'Zeichen',
      length: LENGTH,
      ...rest,
      at: meet(150),
      opacity,
      shapes: [
        group('Welle', [...outlines(wave.d), fill(wave.fill)], {
          opacity: moving('even', [30, 0], [56, 100]),
        }),
        drawBar([BAR.width / 2, BAR.height / 2], [BAR.width, BAR.height], bar.fill),
      ],
    }),
    layer({
      index: 2,
      name: 'Schrift',
      length: LENGTH,
      ...rest,
      at: meet(-150),
      opacity,
      shapes: [group('Schrift', [...outlines(word.d), fill(word.fill)])],
    }),
  ];
};
