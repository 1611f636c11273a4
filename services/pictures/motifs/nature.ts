/*
 * Returns SVG markup for one of five landscapes or plants. The scenes are layered from far to
 * near, because each shape covers what was joined before it. Helpers for hills, birds and firs
 * return markup too, and the hills are shared by the mountains, the lake and the tree. Helpers
 * that take the canvas draw from its random source, so the order of calls also decides which
 * numbers each layer gets.
 */
import {
  type Canvas,
  type Motif,
  area,
  box,
  circle,
  oval,
  pick,
  repeat,
  stroke,
  turn,
} from '../canvas';

/**
 * Fills everything from a random ridge down to the bottom of the canvas, so whatever should stand
 * in front must be joined later. A smaller y is higher up, which is why the rise is subtracted
 * from the level.
 */
export const hills = (
  { width, height, random }: Canvas,
  level: number,
  rise: number,
  colour: string,
) => {
  const steps = 4;
  // Odd points rise by 20 to 100 percent of the rise, even ones by a quarter of that. With level
  // 500 and rise 200, odd points lie between 460 and 300 and even ones between 490 and 450.
  const points = Array.from({ length: steps + 1 }, (_, i) => ({
    x: (width / steps) * i,
    y: level - rise * (0.2 + random() * 0.8) * (i % 2 ? 1 : 0.25),
  }));
  let path = `M0 ${height} L0 ${points[0]?.y ?? level}`;
  points.slice(1).forEach((point, i) => {
    // The slice dropped the first point, so index i in the full list is the point before this one.
    const before = points[i] ?? point;
    const half = (before.x + point.x) / 2;
    // Both control points sit halfway across, each at the height of its own end. The curve is
    // therefore level at every point, and the pieces join without a kink.
    path += ` C${half} ${before.y} ${half} ${point.y} ${point.x} ${point.y}`;
  });
  return area(`${path} L${width} ${height} Z`, colour);
};

const birds = ({ x, y, random, colours }: Canvas): string =>
  repeat(4, (i) => {
    const left = x - 260 + i * 90 + random() * 50;
    const top = y - 260 + random() * 120;
    const size = 18 + random() * 14;
    // Two curves meet at the body, and the wing tips lie half a size above it.
    return stroke(
      `M${left - size} ${top - size * 0.5} Q${left - size * 0.4} ${top - size * 0.8} ${left} ${top} Q${left + size * 0.4} ${top - size * 0.8} ${left + size} ${top - size * 0.5}`,
      colours.light,
      6,
      'opacity=".85"',
    );
  });

const fir = (x: number, foot: number, size: number, colour: string): string =>
  box(x - size * 0.05, foot - size * 0.2, size * 0.1, size * 0.25, colour) +
  repeat(3, (i) => {
    // Each tier is 0.48 of the size tall but starts only 0.3 below the previous one, so the tiers
    // overlap. For size 200 the tops are 250, 190 and 130 above the foot, and the half widths 44,
    // 62 and 80.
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
  // The dark ground follows the firs in the same colour, so the trees seem to grow out of it.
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
  // This is the waterline. The water is joined after the sun and hills and hides whatever reaches
  // below it.
  const level = y + 70;
  return (
    circle(x, level - 60, 210, colours.warm) +
    hills(canvas, level, 190, colours.mid) +
    box(0, level, width, height - level, colours.dark) +
    repeat(12, (i) => {
      // Reflections get narrower and fainter with depth: the half width is 105 to 231 for the
      // first strip and about 39 to 86 for the last.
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
      // The first five reeds form a group on the left, the other four one on the right, which
      // leaves the reflection open between them.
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
  const stem = (degrees: number, length: number, colour: string) => {
    const leaf = repeat(7, (i) => {
      // Leaves are spread evenly along the stem. With length 560 they are 80 apart, and the
      // seventh is placed at the stem's tip.
      const top = y + 330 - (length / 7) * (i + 1);
      const size = 150 - i * 13;
      // The factor -1 or 1 mirrors one outline to either side of the stem.
      const side = (way: number) =>
        area(
          `M${x} ${top + 50} Q${x + way * size * 0.4} ${top - size * 0.7} ${x + way * size} ${top - size * 0.5} Q${x + way * size * 0.9} ${top + size * 0.2} ${x} ${top + 50} Z`,
          colour,
        );
      return side(-1) + side(1);
    });
    // The pivot lies near the lower end, so stems with different angles fan out from one place.
    return `<g transform="rotate(${degrees} ${x} ${y + 420})">${stroke(`M${x} ${y + 460} L${x} ${y + 330 - length}`, colour, 10)}${leaf}</g>`;
  };
  return (
    circle(x, y - 40, 350, colours.warm, 'opacity=".92"') +
    stem(-38 - random() * 8, 560, colours.mid) +
    stem(36 + random() * 8, 560, colours.accent) +
    stem(random() * 10 - 5, 700, colours.dark)
  );
};

/**
 * The crown's circles are set 2.4 radians apart, close to the golden angle, while their distance
 * grows. This scatters them evenly instead of lining them up in spokes.
 */
const tree: Motif = (canvas) => {
  const { x, y, colours, random } = canvas;
  return (
    circle(x + (random() - 0.5) * 600, y - 230, 110, colours.warm) +
    hills(canvas, y + 250, 90, colours.mid) +
    area(
      `M${x - 42} ${y + 350} Q${x - 8} ${y + 130} ${x - 26} ${y - 60} h52 Q${x + 8} ${y + 130} ${x + 42} ${y + 350} Z`,
      colours.dark,
    ) +
    repeat(11, (i) =>
      circle(
        x + Math.cos(i * 2.4) * (40 + i * 15),
        y - 130 + Math.sin(i * 2.4) * (30 + i * 11),
        108,
        i % 3 ? colours.accent : colours.light,
        `opacity="${i % 3 ? 0.92 : 0.75}"`,
      ),
    )
  );
};

const flower: Motif = ({ height, x, y, colours, random }) => {
  // The point given is the centre of the bloom. Petals start 56 from it at full size, hidden under
  // the core of radius 92, and the stem always runs to the bottom of the canvas.
  const bloom = (left: number, top: number, size: number, petal: string) =>
    stroke(
      `M${left} ${top} Q${left + 40} ${top + 260} ${left - 10} ${height}`,
      colours.dark,
      22 * size,
    ) +
    area(
      `M${left + 20} ${top + 330 * size} q${130 * size} ${-150 * size} ${240 * size} ${-60 * size} q${-90 * size} ${120 * size} ${-240 * size} ${60 * size} Z`,
      colours.dark,
    ) +
    repeat(12, (i) =>
      turn(i * 30, left, top, oval(left, top - 150 * size, 42 * size, 94 * size, petal)),
    ) +
    circle(left, top, 92 * size, colours.dark);
  // The largest bloom comes last so that it stands in front of the other two.
  return (
    bloom(x - 270, y + 90 + random() * 60, 0.62, colours.light) +
    bloom(x + 270, y + 60 + random() * 60, 0.7, colours.accent) +
    bloom(x, y - 110, 1, colours.warm)
  );
};

export const nature: Motif = (canvas) =>
  pick(canvas.random, [mountains, lake, leaves, tree, flower])(canvas);
