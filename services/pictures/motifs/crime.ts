/*
 * Draws crime scenes as SVG markup and picks one per call. Three of the scenes first lay down the
 * same translucent night layer with random stars, then their own shapes from back to front. Some
 * shapes share one fixed dark colour, so figures, ground and buildings merge into silhouettes
 * whatever the palette. Random values tilt, mirror or vary many of the scenes, and they come from
 * the source that also serves the pick.
 */
import { type Motif, area, box, circle, oval, pick, repeat, ring, stroke, turn } from '../canvas';

/**
 * Fixed rather than taken from the palette, so silhouettes look the same with any colours.
 */
const NIGHT = '#101722';

/** The night sky behind all crime motifs. */
const night: Motif = ({ width, height, colours, random }) =>
  box(0, 0, width, height, NIGHT, 0, 'opacity=".55"') +
  repeat(26, () =>
    circle(
      random() * width,
      random() * height * 0.55,
      2 + random() * 4,
      colours.light,
      'opacity=".6"',
    ),
  );

/**
 * Shapes that should stand on the ground end near y + 330. Keep them in step when this value
 * changes.
 */
const ground: Motif = ({ width, height, y }) => box(0, y + 330, width, height, NIGHT);

/**
 * The figure is drawn around its own origin, with the feet at 0 and the rest at negative y.
 * Scaling therefore leaves the feet on foot: at 0.95 the hat's top, 462 units up, ends about 439
 * above it.
 */
const person = (x: number, foot: number, size: number): string =>
  `<g transform="translate(${x} ${foot}) scale(${size})">` +
  area('M-62 0 L-74 -250 Q-70 -330 0 -335 Q70 -330 74 -250 L62 0 Z', NIGHT) +
  circle(0, -375, 46, NIGHT) +
  area(
    'M-92 -392 Q0 -425 92 -392 L92 -378 L-92 -378 Z M-52 -395 L-44 -462 L44 -462 L52 -395 Z',
    NIGHT,
  ) +
  '</g>';

const lamp: Motif = (canvas) => {
  const { x, y, colours, random } = canvas;
  // The sign mirrors the scene. The post stands 130 to one side of x and the person 190 back
  // across from it, so 60 beyond x on the other side.
  const side = random() > 0.5 ? 1 : -1;
  const post = x - side * 130;
  // The light cone goes before the ground and the pool of light after it, otherwise the ground
  // would cover the pool.
  return (
    night(canvas) +
    area(
      `M${post - 60} ${y - 300} L${post - 330} ${y + 335} L${post + 330} ${y + 335} L${post + 60} ${y - 300} Z`,
      colours.warm,
      'opacity=".38"',
    ) +
    circle(post, y - 320, 130, colours.warm, 'opacity=".3"') +
    ground(canvas) +
    oval(post, y + 345, 330, 34, colours.warm, 'opacity=".55"') +
    box(post - 9, y - 280, 18, 630, NIGHT, 6) +
    area(
      `M${post - 56} ${y - 280} L${post - 34} ${y - 380} L${post + 34} ${y - 380} L${post + 56} ${y - 280} Z`,
      colours.warm,
    ) +
    box(post - 64, y - 290, 128, 16, NIGHT, 6) +
    person(post + side * 190, y + 352, 0.95)
  );
};

const print: Motif = ({ x, y, colours, random }) => {
  const tilt = -25 + random() * 50;
  // Each line reaches 27 further out on both sides and 34 higher than the one before, so the
  // arches nest. The third and sixth are dashed to break the pattern.
  const lines = repeat(7, (i) =>
    stroke(
      `M${x - 30 - i * 27} ${y + 60 + i * 20} Q${x - 40 - i * 30} ${y - 80 - i * 34} ${x} ${y - 85 - i * 34} T${x + 30 + i * 27} ${y + 70 + i * 14}`,
      colours.dark,
      13,
      i % 3 === 2 ? 'stroke-dasharray="150 34"' : '',
    ),
  );
  // Everything is drawn upright and turned as one group, so the parts keep their positions to each
  // other at any tilt.
  return turn(
    tilt,
    x,
    y,
    box(x - 42, y + 270, 84, 330, colours.dark, 40) +
      circle(x, y - 20, 330, colours.light) +
      lines +
      ring(x, y - 20, 330, colours.warm, 46) +
      stroke(
        `M${x - 220} ${y - 130} Q${x - 170} ${y - 235} ${x - 60} ${y - 262}`,
        '#fff',
        22,
        'opacity=".7"',
      ),
  );
};

const house: Motif = (canvas) => {
  const { x, y, colours, random } = canvas;
  // Gives 0 to 5, matching the six window indexes below, so exactly one window is lit.
  const lit = Math.floor(random() * 6);
  return (
    night(canvas) +
    circle(x + 300, y - 300, 90, colours.light, 'opacity=".9"') +
    ground(canvas) +
    area(
      `M${x - 250} ${y + 340} V${y - 90} L${x} ${y - 300} L${x + 250} ${y - 90} V${y + 340} Z`,
      colours.dark,
    ) +
    area(
      `M${x - 300} ${y - 60} L${x} ${y - 330} L${x + 300} ${y - 60} L${x + 268} ${y - 34} L${x} ${y - 268} L${x - 268} ${y - 34} Z`,
      NIGHT,
    ) +
    box(x + 120, y - 330, 56, 150, NIGHT) +
    repeat(6, (i) => {
      // Three columns and two rows: index 4 is column 1, row 1, and lands at x - 50, y + 120.
      const [left, top] = [x - 180 + (i % 3) * 130, y - 50 + Math.floor(i / 3) * 170];
      return (
        box(left, top, 100, 120, i === lit ? colours.warm : NIGHT, 6) +
        stroke(`M${left + 50} ${top} v120 M${left} ${top + 56} h100`, colours.dark, 9)
      );
    })
  );
};

const steps: Motif = ({ width, height, x, y, colours, random }) => {
  const bend = (random() - 0.5) * 420;
  return (
    box(0, y - 180, width, height, colours.light, 0, 'opacity=".92"') +
    repeat(5, (i) =>
      area(
        `M${x - 640 + i * 300} ${y - 178} l44 -230 l44 230 Z`,
        colours.dark,
        `opacity="${0.5 + (i % 3) * 0.15}"`,
      ),
    ) +
    repeat(9, (i) => {
      // far runs from 0 for the nearest print to 1 for the last. Size falls from 1 to 0.28 and the
      // sideways stride shrinks with it. Squaring far keeps the trail almost straight at first and
      // bends it in the distance.
      const far = i / 8;
      const size = 1 - far * 0.72;
      const left = x + bend * far * far + (i % 2 ? 70 : -70) * size;
      const top = y + 400 - far * 520;
      return (
        oval(left, top, 36 * size, 58 * size, colours.dark, 'opacity=".75"') +
        oval(left, top + 82 * size, 27 * size, 26 * size, colours.dark, 'opacity=".75"')
      );
    })
  );
};

const door: Motif = (canvas) => {
  const { width, height, x, y, colours } = canvas;
  // The person follows the bright opening to stand out against it, with the feet on the threshold
  // at y + 330. The open leaf shares the opening's left edge at x - 150, so both must move
  // together.
  return (
    box(0, 0, width, height, NIGHT, 0, 'opacity=".72"') +
    area(
      `M${x - 130} ${y + 330} L${x + 130} ${y + 330} L${x + 420} ${height} L${x - 420} ${height} Z`,
      colours.warm,
      'opacity=".5"',
    ) +
    box(x - 150, y - 380, 300, 710, colours.warm) +
    person(x + 30, y + 330, 1.15) +
    area(
      `M${x - 150} ${y - 380} L${x - 330} ${y - 440} V${y + 410} L${x - 150} ${y + 330} Z`,
      colours.dark,
    ) +
    circle(x - 300, y + 10, 17, colours.light) +
    stroke(`M${x - 158} ${y + 330} V${y - 388} H${x + 158} V${y + 330}`, colours.mid, 22)
  );
};

/**
 * The remainder gives the three teeth uneven but fixed lengths of 70, 107 and 84. Only the tilt is
 * random, between -50 and 50 degrees.
 */
const key: Motif = ({ x, y, colours, random }) =>
  turn(
    -50 + random() * 100,
    x,
    y,
    ring(x - 230, y, 120, colours.warm, 54) +
      box(x - 110, y - 26, 500, 52, colours.warm, 16) +
      repeat(3, (i) => box(x + 220 + i * 62, y + 10, 38, 70 + ((i * 37) % 60), colours.warm, 8)) +
      stroke(
        `M${x - 350} ${y - 60} Q${x - 520} ${y - 30} ${x - 470} ${y + 150}`,
        colours.light,
        12,
      ) +
      box(x - 540, y + 140, 130, 190, colours.light, 18) +
      stroke(`M${x - 510} ${y + 200} h70 M${x - 510} ${y + 240} h46`, colours.dark, 13),
  );

/**
 * The dark box is 10 wider on each side and ends 20 lower than the paper, so just a rim shows as
 * shadow. The nine seal blobs are 0.7 radians apart, 6.3 in total, which is almost exactly one
 * full turn.
 */
const letter: Motif = ({ x, y, colours, random }) =>
  turn(
    -14 + random() * 28,
    x,
    y,
    box(x - 400, y - 245, 800, 510, colours.dark, 14, 'opacity=".35"') +
      box(x - 390, y - 265, 780, 510, colours.light, 12) +
      stroke(
        `M${x - 380} ${y + 235} L${x - 60} ${y - 20} M${x + 380} ${y + 235} L${x + 60} ${y - 20}`,
        colours.mid,
        9,
        'opacity=".6"',
      ) +
      area(`M${x - 390} ${y - 262} L${x} ${y + 70} L${x + 390} ${y - 262} Z`, colours.light) +
      stroke(`M${x - 386} ${y - 258} L${x} ${y + 70} L${x + 386} ${y - 258}`, colours.mid, 9) +
      repeat(9, (i) =>
        circle(x + Math.cos(i * 0.7) * 62, y + 60 + Math.sin(i * 0.7) * 62, 27, colours.accent),
      ) +
      circle(x, y + 60, 74, colours.accent) +
      ring(x, y + 60, 48, colours.dark, 8, 'opacity=".5"'),
  );

const harbour: Motif = (canvas) => {
  const { width, x, y, colours, random } = canvas;
  // Multiplying offsets by way mirrors tower, beam and boat together. Boxes start at their left
  // edge, so they use the mirrored centre minus half their width instead of a mirrored corner.
  const way = random() > 0.5 ? 1 : -1;
  // The water covers the tower's foot, and the boat follows the water so that its hull stays
  // visible.
  return (
    night(canvas) +
    area(
      `M${x + way * 250} ${y - 262} L${x - way * 900} ${y - 420} V${y - 60} Z`,
      colours.warm,
      'opacity=".35"',
    ) +
    area(
      `M${x + way * 205} ${y + 330} L${x + way * 222} ${y - 215} h${way * 56} L${x + way * 295} ${y + 330} Z`,
      colours.light,
    ) +
    repeat(3, (i) => box(x + way * 250 - 46, y - 130 + i * 150, 92, 62, colours.accent)) +
    box(x + way * 250 - 48, y - 300, 96, 86, colours.warm, 8) +
    area(`M${x + way * 250 - 64} ${y - 300} l64 -70 l64 70 Z`, NIGHT) +
    box(0, y + 250, width, 900, NIGHT) +
    repeat(9, (i) =>
      stroke(
        `M${x - 760 + i * 180} ${y + 300 + (i % 3) * 52} q45 -20 90 0`,
        colours.mid,
        9,
        'opacity=".7"',
      ),
    ) +
    area(`M${x - way * 330 - 150} ${y + 190} h300 l-50 85 h-200 Z`, colours.dark) +
    stroke(`M${x - way * 330} ${y + 190} v-130`, colours.dark, 12)
  );
};

export const crime: Motif = (canvas) =>
  pick(canvas.random, [lamp, print, house, steps, door, key, letter, harbour])(canvas);
