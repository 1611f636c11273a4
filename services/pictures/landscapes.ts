/*
 * Builds pictures as strings of SVG shapes, each motif placing its parts around the canvas point
 * x, y in the canvas's own colours. Shapes are joined back to front, because later markup paints
 * over earlier markup, so the order of the terms in each sum is part of the picture. The exported
 * motifs pick one scene and call it at once with the same canvas. Choice and drawing share one
 * random source, so adding or moving a random() call shifts the values that later calls receive.
 */
import {
  area,
  box,
  type Canvas,
  circle,
  type Motif,
  oval,
  pick,
  repeat,
  ring,
  stroke,
} from './canvas';

/**
 * Odd points get the full rise and even ones a quarter of it, which alternates peaks and dips.
 * With a rise of 330, peaks stand 66 to 330 above level and dips 16.5 to 82.5. The rise is
 * subtracted because y grows downwards.
 */
const hills = ({ width, height, random }: Canvas, level: number, rise: number, colour: string) => {
  const steps = 4;
  const points = Array.from({ length: steps + 1 }, (_, i) => ({
    x: (width / steps) * i,
    y: level - rise * (0.2 + random() * 0.8) * (i % 2 ? 1 : 0.25),
  }));
  let path = `M0 ${height} L0 ${points[0]?.y ?? level}`;
  points.slice(1).forEach((point, i) => {
    // slice(1) shifts the index by one, so points[i] is the point before this one. Both control
    // points sit halfway across at the height of their own end, which makes the curve level at
    // each joint and avoids kinks.
    const before = points[i] ?? point;
    const half = (before.x + point.x) / 2;
    path += ` C${half} ${before.y} ${half} ${point.y} ${point.x} ${point.y}`;
  });
  return area(`${path} L${width} ${height} Z`, colour);
};

/**
 * The base spacing is 90 and the jitter at most 50, so neighbours stay 40 to 140 apart. left and
 * top mark the point where the wings meet, not a corner.
 */
const birds = ({ x, y, random, colours }: Canvas): string =>
  repeat(4, (i) => {
    const left = x - 260 + i * 90 + random() * 50;
    const top = y - 260 + random() * 120;
    const size = 18 + random() * 14;
    return stroke(
      `M${left - size} ${top - size * 0.5} Q${left - size * 0.4} ${top - size * 0.8} ${left} ${top} Q${left + size * 0.4} ${top - size * 0.8} ${left + size} ${top - size * 0.5}`,
      colours.light,
      6,
      'opacity=".85"',
    );
  });

/**
 * Tiers start 0.3 of the size apart but are 0.48 tall, so they overlap. For size 100 their tips
 * are 125, 95 and 65 above the foot. The lowest edge ends 17 above it, just covering the trunk,
 * which starts at 20.
 */
const fir = (x: number, foot: number, size: number, colour: string): string =>
  box(x - size * 0.05, foot - size * 0.2, size * 0.1, size * 0.25, colour) +
  repeat(3, (i) => {
    const top = foot - size * (1.25 - i * 0.3);
    const half = size * (0.22 + i * 0.09);
    return area(
      `M${x} ${top} L${x + half} ${top + size * 0.48} L${x - half} ${top + size * 0.48} Z`,
      colour,
    );
  });

const mountains: Motif = (canvas) => {
  const { width, height, x, y, colours, random } = canvas;
  const sun = x + (random() - 0.5) * 420;
  // The farther hills come first and the nearer ones cover their base. Eleven firs at steps of
  // width / 10 reach both edges. The ground follows them to hide their feet: halfway along its
  // curve it is near y + 322, while the feet start at y + 380 or lower.
  return (
    circle(sun, y - 130, 250, colours.warm, 'opacity=".25"') +
    circle(sun, y - 130, 165, colours.warm) +
    hills(canvas, y + 130, 330, colours.mid) +
    hills(canvas, y + 260, 260, colours.accent) +
    repeat(11, (i) =>
      fir(
        (width / 10) * i + random() * 70 - 30,
        y + 380 + random() * 60,
        130 + random() * 110,
        colours.dark,
      ),
    ) +
    area(
      `M0 ${height} L0 ${y + 360} Q${x} ${y + 270} ${width} ${y + 390} L${width} ${height} Z`,
      colours.dark,
    ) +
    birds(canvas)
  );
};

const lake: Motif = (canvas) => {
  const { width, height, x, y, colours, random } = canvas;
  const level = y + 70;
  // The water must follow the sun and hills, since it cuts both off at level.
  return (
    circle(x, level - 60, 210, colours.warm) +
    hills(canvas, level, 190, colours.mid) +
    box(0, level, width, height - level, colours.dark) +
    repeat(12, (i) => {
      // The reflection narrows and fades downwards: the first bar has a half width of 105 to 231
      // at opacity 0.90, the last 39 to 86 at 0.24.
      const half = (210 - i * 12) * (0.5 + random() * 0.6);
      return box(
        x - half + (random() - 0.5) * 60,
        level + 24 + i * 34,
        half * 2,
        11,
        colours.warm,
        6,
        `opacity="${(0.9 - i * 0.06).toFixed(2)}"`,
      );
    }) +
    repeat(9, (i) => {
      // Five reeds stand to the left and four to the right, which keeps the middle open. Each head
      // overlaps its stalk's tip by 12 and turns around that height, so the two stay joined.
      const left = (i < 5 ? x - 520 + i * 34 : x + 330 + (i - 5) * 38) + random() * 14;
      const size = 260 + random() * 170;
      return (
        stroke(
          `M${left} ${height} Q${left + 14} ${height - size * 0.6} ${left + 34} ${height - size}`,
          colours.accent,
          9,
        ) +
        oval(
          left + 37,
          height - size - 32,
          12,
          44,
          colours.accent,
          `transform="rotate(9 ${Math.round(left + 37)} ${Math.round(height - size)})"`,
        )
      );
    })
  );
};

const leaves: Motif = ({ x, y, colours, random }) => {
  // Leaf pairs climb in sevenths of the length, the last one level with the stem's tip, and shrink
  // from 150 to 72. The rotation centre does not depend on the angle or length, so the stems fan
  // out from one spot.
  const stem = (degrees: number, length: number, colour: string) => {
    const leaf = repeat(7, (i) => {
      const top = y + 330 - (length / 7) * (i + 1);
      const size = 150 - i * 13;
      // way is -1 or 1 and mirrors the leaf across the stem.
      const side = (way: number) =>
        area(
          `M${x} ${top + 50} Q${x + way * size * 0.4} ${top - size * 0.7} ${x + way * size} ${top - size * 0.5} Q${x + way * size * 0.9} ${top + size * 0.2} ${x} ${top + 50} Z`,
          colour,
        );
      return side(-1) + side(1);
    });
    return `<g transform="rotate(${degrees} ${x} ${y + 420})">${stroke(`M${x} ${y + 460} L${x} ${y + 330 - length}`, colour, 10)}${leaf}</g>`;
  };
  return (
    circle(x, y - 40, 350, colours.warm, 'opacity=".92"') +
    stem(-38 - random() * 8, 560, colours.mid) +
    stem(36 + random() * 8, 560, colours.accent) +
    stem(random() * 10 - 5, 700, colours.dark)
  );
};

export const nature: Motif = (canvas) => pick(canvas.random, [mountains, lake, leaves])(canvas);

const houses = (canvas: Canvas, base: number, high: number, colour: string, windows: string) => {
  const { width, height, random } = canvas;
  let result = '';
  // The step is the random width, at least 95, so the loop always ends. Starting at -20 and
  // running until left reaches width leaves no gap at either edge.
  for (let left = -20; left < width;) {
    const wide = 95 + random() * 95;
    const tall = high * (0.45 + random() * 0.55);
    const top = base - tall;
    // The extra 8 lets the next house overlap this one and hides the seam. The body runs to the
    // canvas bottom, not just to base.
    result += box(left, top, wide + 8, height - top, colour);
    if (random() > 0.6)
      result += area(
        `M${left} ${top} L${left + wide / 2} ${top - 70} L${left + wide} ${top} Z`,
        colour,
      );
    else if (random() > 0.6) result += stroke(`M${left + wide / 2} ${top} v-70`, colour, 7);
    // An empty windows colour skips this block and its random draws. A house 150 wide gets 3
    // columns with 18 left over at each side. Rows are 58 apart, and rounding down keeps the last
    // one above base.
    if (windows) {
      const columns = Math.floor(wide / 38);
      result += repeat(Math.floor(tall / 58) * columns, (i) => {
        if (random() < 0.45) return '';
        const at = left + (wide - columns * 38) / 2 + 10 + (i % columns) * 38;
        return box(
          at,
          top + 28 + Math.floor(i / columns) * 58,
          18,
          28,
          windows,
          3,
          `opacity="${random() > 0.3 ? 0.95 : 0.45}"`,
        );
      });
    }
    left += wide;
  }
  return result;
};

const skyline: Motif = (canvas) => {
  const { x, y, colours, random } = canvas;
  return (
    circle(x + (random() - 0.5) * 400, y - 190, 130, colours.light, 'opacity=".95"') +
    houses(canvas, y + 260, 420, colours.mid, '') +
    houses(canvas, y + 400, 430, colours.dark, colours.warm)
  );
};

/**
 * The towers end at y + 270, exactly where the water begins. The deck is drawn after cables and
 * towers so that it crosses in front of them.
 */
const bridge: Motif = ({ width, height, x, y, colours }) => {
  const deck = y + 150;
  const tower = (at: number) => box(at - 19, y - 290, 38, 560, colours.dark, 8);
  // Nine lines leave one tower top and meet the deck at equal steps, the ninth exactly at to.
  // Passing a smaller to makes them run left.
  const cable = (from: number, to: number) =>
    repeat(9, (i) =>
      stroke(
        `M${from} ${y - 262} L${from + ((to - from) / 9) * (i + 1)} ${deck}`,
        colours.light,
        5,
        'opacity=".8"',
      ),
    );
  return (
    circle(x, y - 20, 270, colours.warm) +
    box(0, deck + 120, width, height, colours.mid) +
    cable(x - 250, x) +
    cable(x - 250, x - 560) +
    cable(x + 250, x) +
    cable(x + 250, x + 560) +
    tower(x - 250) +
    tower(x + 250) +
    box(0, deck, width, 34, colours.dark) +
    box(x - 120, deck - 48, 170, 48, colours.accent, 12) +
    repeat(4, (i) => box(x - 104 + i * 37, deck - 36, 24, 19, colours.light, 4)) +
    repeat(8, (i) =>
      box(
        x - 420 + ((i * 263) % 760),
        deck + 160 + i * 33,
        120,
        8,
        colours.light,
        4,
        'opacity=".35"',
      ),
    )
  );
};

/**
 * skyline is listed twice, so an even pick returns it two times out of three.
 */
export const city: Motif = (canvas) => pick(canvas.random, [skyline, skyline, bridge])(canvas);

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
      // The squared term spreads the dashes towards the viewer: their offsets from the first are
      // 0, 42, 132, 270 and 456. Width and length grow too, and each dash is wider at its lower
      // edge.
      const top = level + 92 + i * i * 24 + i * 18;
      const half = 4 + i * 4;
      return area(
        `M${x - half} ${top} h${half * 2} l${half * 0.3} ${18 + i * 17} h${-half * 2.6} Z`,
        colours.light,
      );
    })
  );
};

const boat: Motif = ({ width, height, x, y, colours }) => {
  // Each Q makes a crest, and T mirrors its control point into a trough, giving a period of 200.
  // shift moves the crests sideways so that the layers do not line up. The loop runs past width to
  // cover the right edge.
  const wave = (top: number, shift: number, colour: string) => {
    let path = `M0 ${height} L0 ${top}`;
    for (let left = -shift; left < width + 200; left += 200)
      path += ` Q${left + 50} ${top - 45} ${left + 100} ${top} T${left + 200} ${top}`;
    return area(`${path} L${width} ${height} Z`, colour);
  };
  // The hull is drawn between the waves, so the nearer ones can cover its lower edge.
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
 * The three large faces share the tip at x + 330, y - 290, so moving it means changing all three
 * paths.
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

export const travel: Motif = (canvas) => pick(canvas.random, [road, boat, plane])(canvas);
