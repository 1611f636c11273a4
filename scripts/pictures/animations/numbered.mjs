/**
 * For the stations with a number: the emblem opens in the middle, then moves to the right and
 * uncovers the letters. Each station has its own way to open the emblem.
 */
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
  stroke,
} from './format.mjs';

/** The emblem is a slanted rectangle. All values are in the units of the logo. */
const BAR = { left: 120.1, width: 50.9, height: 68, corner: 4.4, slant: 13.955 };
const [ACROSS, DOWN] = [BAR.width / 2, BAR.height / 2];
const FULL = [BAR.width, BAR.height];
const slanted = { at: [BAR.left, 0], slant: BAR.slant };

/** How the rectangle grows to its full size; `echo` is a second shape that soon disappears. */
const openings = {
  /** Opens like the slat of a blind. */
  qrx2: { size: moving('arriving', [2, [9, BAR.height]], [26, FULL]) },
  /** Rises like a level meter, with a peak line that falls back. */
  qrx3: {
    at: moving('arriving', [0, [ACROSS, 66]], [26, [ACROSS, DOWN]]),
    size: moving('arriving', [0, [BAR.width, 4]], [26, FULL]),
    echo: {
      at: moving('arriving', [0, [ACROSS, 64]], [15, [ACROSS, -7]], [34, [ACROSS, 4]]),
      size: [BAR.width, 4],
      opacity: moving('even', [0, 100], [17, 100], [21, 0]),
    },
  },
  /** Grows from the middle, with a glow that spreads. */
  qrx4: {
    size: moving('arriving', [0, [20, 27]], [26, FULL]),
    echo: {
      size: moving('arriving', [4, FULL], [30, [78, 104]]),
      opacity: moving('even', [3, 0], [8, 55], [25, 0]),
    },
  },
  /** Opens upwards and downwards. */
  qrx5: { size: moving('arriving', [2, [BAR.width, 5]], [24, FULL]) },
};

const letters = [
  ['q', [0, 1]],
  ['r', [2, 3]],
  ['x', [4]],
];

const drawEmblem = (bar, number, { at = [ACROSS, DOWN], size, echo }) => {
  const echoes = echo && [
    rectangle({ at: echo.at ?? [ACROSS, DOWN], size: echo.size, corner: BAR.corner }),
    fill(bar.fill),
    stroke(bar.fill, 0.8),
  ];
  return [
    group('Zahl', [...outlines(number.d), fill(number.fill)], {
      opacity: moving('even', [14, 0], [26, 100]),
    }),
    group('Fläche', [rectangle({ at, size, corner: BAR.corner }), fill(bar.fill)], slanted),
    ...(echoes ? [group('Echo', echoes, { ...slanted, opacity: echo.opacity })] : []),
  ];
};

/** Returns three layers, numbered from `first`. */
export const drawNumbered = (id, { box, paths }, { first = 1, length = 75 } = {}) => {
  const [, , width, height] = box;
  const scale = MARK_WIDTH / width;
  const size = [scale * 100, scale * 100];
  const [bar] = paths;
  const number = paths.find(({ fill: color }) => color === '#fff');
  const word = paths.find((path) => path !== bar && path !== number);
  const emblemMiddle = [BAR.left + ACROSS - DOWN * Math.tan((BAR.slant * Math.PI) / 180), DOWN];
  const home = [MIDDLE[0] + (emblemMiddle[0] - width / 2) * scale, MIDDLE[1]];
  const cover = rectangle({ at: [BAR.width * 2, DOWN], size: [BAR.width * 4, 200] });
  return [
    layer({
      index: first,
      name: 'Zeichen',
      length,
      anchor: emblemMiddle,
      at: moving('travelling', [22, MIDDLE], [54, home]),
      size,
      opacity: moving('even', [0, 0], [8, 100]),
      shapes: drawEmblem(bar, number, openings[id]),
    }),
    // Moves with the emblem, so that the letters appear from behind it.
    layer({
      index: first + 1,
      name: 'Deckung',
      parent: first,
      isMatte: true,
      length,
      shapes: [group('Deckung', [cover, fill('#000000')], slanted)],
    }),
    layer({
      index: first + 2,
      name: 'Schrift',
      matte: true,
      length,
      anchor: [width / 2, height / 2],
      at: MIDDLE,
      size,
      shapes: letters.map(([name, parts], index) => {
        const from = [24 + 5 * index, [74 - 12 * index, 0]];
        const to = [54 + 5 * index, [0, 0]];
        const shape = [...outlines(pick(word.d, parts)), fill(word.fill)];
        return group(name, shape, { at: moving('arriving', from, to) });
      }),
    }),
  ];
};
