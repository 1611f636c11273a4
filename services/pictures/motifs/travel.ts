/*
 * Draws a travel picture by picking one of six scenes and passing it the whole canvas. Each scene
 * joins SVG strings from back to front, so the order of the terms decides what hides what. The
 * pick and the scenes that vary use the same random sequence, so an added draw shifts the values
 * of those after it. Ground and water shapes stretch with width and height, while the main objects
 * keep fixed sizes around x, y.
 */
import { type Motif, area, box, circle, pick, repeat, ring, stroke, turn } from '../canvas';
import { hills } from './nature';

/**
 * The whole canvas is kept besides its parts because hills takes it as an argument.
 */
const road: Motif = (canvas) => {
  const { height, x, y, colours } = canvas;
  const level = y + 40;
  return (
    circle(x, level - 30, 200, colours.warm) +
    ring(x, level - 30, 250, colours.warm, 12, 'opacity=".5"') +
    hills(canvas, level + 40, 200, colours.mid) +
    hills(canvas, level + 130, 100, colours.accent) +
    area(
      `M${x - 22} ${level + 70} L${x + 22} ${level + 70} L${x + 330} ${height} L${x - 330} ${height} Z`,
      colours.dark,
    ) +
    repeat(5, (i) => {
      // The square term widens the gaps towards the viewer: the offsets from level are 92, 134,
      // 224, 362 and 548. In a canvas 1000 high with y = 500 the last dash starts at 1088, below
      // the edge, so it shows only in taller formats.
      const top = level + 92 + i * i * 24 + i * 18;
      // Each dash is wider at the bottom, 2.6 times half against 2 times at the top, to follow the
      // road's perspective.
      const half = 4 + i * 4;
      return area(
        `M${x - half} ${top} h${half * 2} l${half * 0.3} ${18 + i * 17} h${-half * 2.6} Z`,
        colours.light,
      );
    })
  );
};

const boat: Motif = ({ width, height, x, y, colours }) => {
  // Builds a filled strip of water from the wavy line at top down to the canvas bottom. The shift
  // moves the crests sideways, so the three layers don't line up.
  const wave = (top: number, shift: number, colour: string) => {
    let path = `M0 ${height} L0 ${top}`;
    // Each step of 200 draws a crest with Q, and T mirrors it into a trough. Running past width
    // keeps the closing line to the bottom right corner outside the picture.
    for (let left = -shift; left < width + 200; left += 200)
      path += ` Q${left + 50} ${top - 45} ${left + 100} ${top} T${left + 200} ${top}`;
    return area(`${path} L${width} ${height} Z`, colour);
  };
  // The hull reaches down to y + 230 and the next wave starts around y + 220, so that wave must
  // follow the hull to make it sit in the water.
  return (
    circle(x + 190, y - 200, 130, colours.warm) +
    wave(y + 150, 60, colours.mid) +
    area(`M${x - 14} ${y - 300} L${x - 14} ${y + 90} L${x - 230} ${y + 90} Z`, colours.light) +
    area(`M${x + 14} ${y - 230} L${x + 14} ${y + 90} L${x + 190} ${y + 90} Z`, colours.accent) +
    area(
      `M${x - 270} ${y + 112} L${x + 260} ${y + 112} L${x + 180} ${y + 230} L${x - 190} ${y + 230} Z`,
      colours.dark,
    ) +
    wave(y + 220, 0, colours.accent) +
    wave(y + 310, 110, colours.dark)
  );
};

/**
 * The clouds get one row each, 160 apart, and only their left edge and length are random. The
 * three large triangles share the nose at x + 330, y - 290, so moving it means changing all of
 * them.
 */
const plane: Motif = ({ x, y, colours, random }) =>
  repeat(5, (i) => {
    const left = x - 520 + random() * 900;
    const top = y - 330 + i * 160;
    return box(left, top, 260 + random() * 160, 58, colours.light, 29, 'opacity=".22"');
  }) +
  stroke(
    `M${x - 560} ${y + 360} Q${x - 330} ${y + 390} ${x - 260} ${y + 210} T${x - 70} ${y + 95}`,
    colours.light,
    9,
    'stroke-dasharray="4 28"',
  ) +
  area(`M${x + 330} ${y - 290} L${x - 300} ${y - 40} L${x - 90} ${y + 60} Z`, colours.light) +
  area(`M${x + 330} ${y - 290} L${x - 90} ${y + 60} L${x - 40} ${y + 250} Z`, colours.accent) +
  area(`M${x + 330} ${y - 290} L${x + 50} ${y + 120} L${x + 190} ${y + 180} Z`, colours.warm) +
  area(`M${x - 40} ${y + 250} L${x + 50} ${y + 120} L${x - 52} ${y + 78} Z`, colours.dark);

/**
 * The whole case tilts by -8 to 8 degrees, and the label's own turn of 14 adds to that. The handle
 * comes first so that the body hides its lower ends.
 */
const suitcase: Motif = ({ x, y, colours, random }) =>
  turn(
    -8 + random() * 16,
    x,
    y,
    stroke(`M${x - 95} ${y - 190} v-95 q0 -40 40 -40 h110 q40 0 40 40 v95`, colours.dark, 34) +
      box(x - 360, y - 195, 720, 490, colours.accent, 52) +
      box(x - 250, y - 195, 56, 490, colours.dark, 0, 'opacity=".75"') +
      box(x + 194, y - 195, 56, 490, colours.dark, 0, 'opacity=".75"') +
      circle(x - 50, y - 40, 92, colours.warm) +
      turn(14, x + 70, y + 120, box(x - 20, y + 70, 190, 110, colours.light, 10)) +
      stroke(`M${x - 95} ${y - 40} q45 -60 90 0 t-90 0`, colours.dark, 11),
  );

const map: Motif = ({ x, y, colours, random }) => {
  // The given point is the pin's tip, not its head. The large arc of radius 71 spans 136 across,
  // which puts its centre about 20 above top - 165, where the dot at top - 185 sits.
  const pin = (left: number, top: number, colour: string) =>
    area(
      `M${left} ${top} Q${left - 85} ${top - 110} ${left - 68} ${top - 165} A71 71 0 1 1 ${left + 68} ${top - 165} Q${left + 85} ${top - 110} ${left} ${top} Z`,
      colour,
    ) + circle(left, top - 185, 27, colours.light);
  // The route and the pins both use these heights, so the dashed line ends exactly at the two
  // tips.
  const [from, to] = [y + 60 + random() * 170, y - 60 + random() * 160];
  return (
    repeat(4, (i) => {
      // Alternating the drop makes neighbouring panels share an edge: panel 0 ends at y - 234 on
      // its right, and panel 1 starts at y - 290 + 56, the same height. The bottom edges meet
      // likewise at y + 336.
      const [left, drop] = [x - 480 + i * 240, i % 2 ? 56 : 0];
      return area(
        `M${left} ${y - 290 + drop} L${left + 240} ${y - 234 - drop} V${y + 336 - drop} L${left} ${y + 280 + drop} Z`,
        i % 2 ? colours.light : colours.warm,
        `opacity="${i % 2 ? 1 : 0.85}"`,
      );
    }) +
    stroke(
      `M${x - 480} ${y - 20} Q${x - 180} ${y - 220} ${x + 60} ${y + 90} T${x + 480} ${y + 150}`,
      colours.mid,
      40,
      'opacity=".55"',
    ) +
    stroke(
      `M${x - 270} ${from} Q${x - 60} ${from - 260} ${x + 40} ${y + 60} T${x + 280} ${to}`,
      colours.dark,
      12,
      'stroke-dasharray="6 32"',
    ) +
    pin(x - 270, from, colours.accent) +
    pin(x + 280, to, colours.dark)
  );
};

/**
 * The body starts at x - 900, which is beyond the left edge up to a width of 1800; at 16:9 x is
 * about 889. The nose begins 10 before the body ends, so no gap shows between them.
 */
const train: Motif = (canvas) => {
  const { width, height, x, y, colours } = canvas;
  return (
    circle(x - 230, y - 190, 130, colours.warm) +
    hills(canvas, y + 40, 170, colours.mid) +
    box(0, y + 205, width, height, colours.dark) +
    box(x - 900, y - 60, 1240, 250, colours.accent, 0) +
    area(
      `M${x + 330} ${y - 60} Q${x + 470} ${y - 50} ${x + 520} ${y + 190} H${x + 330} Z`,
      colours.accent,
    ) +
    area(
      `M${x + 350} ${y - 20} Q${x + 430} ${y - 10} ${x + 458} ${y + 70} H${x + 350} Z`,
      colours.light,
    ) +
    repeat(7, (i) => box(x - 850 + i * 170, y - 20, 124, 90, colours.light, 14)) +
    box(x - 900, y + 112, 1390, 22, colours.light) +
    repeat(9, (i) => circle(x - 830 + i * 150, y + 200, 32, colours.light, 'opacity=".85"')) +
    box(0, y + 234, width, 13, colours.warm)
  );
};

export const travel: Motif = (canvas) =>
  pick(canvas.random, [road, boat, plane, suitcase, map, train])(canvas);
