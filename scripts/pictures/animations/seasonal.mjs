/** Advent: the logo gets a cap, and a strip of pictures unfolds above it, up to the star. */
import { hat, symbols, word, WORD_WIDTH } from '../season.mjs';
import {
  fill,
  group,
  layer,
  MARK_WIDTH,
  MIDDLE,
  moving,
  outlines,
  rectangle,
  stroke,
} from './format.mjs';
import { drawNumbered } from './numbered.mjs';

/**
 * Each layer here gets this length, because `file` reads the length of the whole animation from
 * the first layer alone.
 */
const LENGTH = 100;

/** Each picture is a square of 100 units, which is 36 points wide on the screen. */
const GAP = 8;
/**
 * Used as a scale in percent and as a width in pixels. Both agree because a picture is 100 units
 * wide.
 */
const PICTURE = 108;
const [STEP, START] = [9, 26];

/** Each picture unfolds from the previous one, alternately from its right and its upper side. */
const hinges = [
  { anchor: [0, 50], at: [100 + GAP, 50], axis: 'ry' },
  { anchor: [50, 100], at: [50, -GAP], axis: 'rx' },
];

/**
 * The parent is the previous picture's layer, whose number equals this index. Position, scale and
 * turn are inherited through that chain, so only the first picture sets `home` and `size`.
 */
const drawSymbol = ({ name, plate, d }, index) => {
  const isFirst = index === 0;
  // Index 1 gets the first hinge and opens to the right, index 2 opens upwards. Index 0 takes just
  // the axis from its hinge.
  const { anchor, at, axis } = hinges[(index + 1) % 2];
  const start = START + STEP * index;
  // Three pictures and two gaps: 324 + 17.28 = 341.28 pixels.
  const width = PICTURE * 3 + (PICTURE * GAP * 2) / 100;
  const home = [MIDDLE[0] - width / 2 + PICTURE / 2, MIDDLE[1] - 180];
  const square = rectangle({ at: [50, 50], size: [100, 100], corner: 9 });
  return layer({
    index: index + 1,
    name,
    length: LENGTH,
    ...(isFirst
      ? { anchor: [50, 100], at: home, size: [PICTURE, PICTURE] }
      : { parent: index, anchor, at }),
    turn: { [axis]: moving('arriving', [start, 90], [start + 26, 0]) },
    opacity: moving('even', [start, 0], [start + 5, 100]),
    shapes: [
      group(name, [...outlines(d), fill(plate ? '#ffffff' : '#f2a900')]),
      ...(plate ? [group('Platte', [square, fill(plate)])] : []),
    ],
  });
};

const drawWord = () => {
  const width = 300;
  const size = (width / WORD_WIDTH) * 100;
  const home = [MIDDLE[0], MIDDLE[1] + 200];
  return layer({
    index: symbols.length + 1,
    name: 'Advent',
    length: LENGTH,
    anchor: [WORD_WIDTH / 2, 50],
    at: moving('arriving', [58, [home[0], home[1] + 36]], [86, home]),
    size: [size, size],
    opacity: moving('even', [58, 0], [70, 100]),
    shapes: word.map((d) => group('Buchstabe', [...outlines(d), fill('#e1072a')])),
  });
};

/**
 * The hat is drawn in the logo's units, so its scale, anchor and final place must match those of
 * the letters in `drawNumbered`. It starts to fall at frame 56, after the emblem has arrived at
 * frame 54.
 */
const drawHat = ({ box: [, , width, height] }) => {
  const size = (MARK_WIDTH / width) * 100;
  return layer({
    index: symbols.length + 2,
    name: 'Mütze',
    length: LENGTH,
    anchor: [width / 2, height / 2],
    at: moving('arriving', [56, [MIDDLE[0], MIDDLE[1] - 60]], [78, MIDDLE]),
    size: [size, size],
    opacity: moving('even', [56, 0], [63, 100]),
    shapes: [...hat].reverse().map(({ d, fill: color, stroke: rim, width: rimWidth }) => {
      // Earlier shapes lie on top, so the edge precedes the fill, and the list is reversed from
      // SVG's order.
      const edge = rim ? [stroke(rim, rimWidth)] : [];
      return group('Mütze', [...outlines(d), ...edge, fill(color)]);
    }),
  });
};

/**
 * Layer numbers must stay unique, because parents refer to them: the pictures come first, then
 * word, hat and logo.
 */
export const drawSeasonal = (mark) => [
  ...symbols.map(drawSymbol),
  drawWord(),
  drawHat(mark),
  ...drawNumbered('qrx2', mark, { first: symbols.length + 3, length: LENGTH }),
];
