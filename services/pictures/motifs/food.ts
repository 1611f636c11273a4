/*
 * Draws food and drink as layered SVG shapes, with one motif picked per call. Only the citrus
 * motif uses random values of its own; the others look the same each time for the same canvas.
 */
import { type Motif, area, circle, oval, pick, repeat, ring, stroke, turn, box } from '../canvas';

/**
 * The handle ring precedes the bowl, which hides its inner part.
 */
const cup: Motif = ({ x, y, colours }) =>
  circle(x, y, 400, colours.warm) +
  oval(x, y + 265, 320, 52, colours.dark, 'opacity=".8"') +
  ring(x + 215, y + 60, 82, colours.light, 38) +
  area(`M${x - 225} ${y - 70} h450 v110 a225 215 0 0 1 -450 0 Z`, colours.light) +
  oval(x, y - 70, 225, 44, colours.mid) +
  oval(x, y - 62, 195, 32, colours.dark) +
  repeat(3, (i) =>
    stroke(
      `M${x - 90 + i * 90} ${y - 150} q-36 -52 0 -98 t0 -92`,
      colours.light,
      19,
      'opacity=".9"',
    ),
  );

const citrus: Motif = ({ x, y, colours, random }) => {
  // Eight segments turned by 45 degrees fill the circle. Their outer edge peaks at 0.8 of the
  // radius, so a light band stays visible below the peel at 0.89. The random turn keeps slices
  // from looking alike.
  const slice = (cx: number, cy: number, r: number, peel: string, flesh: string) =>
    circle(cx, cy, r, peel) +
    circle(cx, cy, r * 0.89, colours.light) +
    turn(
      random() * 40,
      cx,
      cy,
      repeat(8, (i) =>
        turn(
          i * 45,
          cx,
          cy,
          area(
            `M${cx} ${cy - r * 0.09} L${cx - r * 0.27} ${cy - r * 0.7} Q${cx} ${cy - r * 0.9} ${cx + r * 0.27} ${cy - r * 0.7} Z`,
            flesh,
            `stroke="${flesh}" stroke-width="${(r * 0.05).toFixed(1)}" stroke-linejoin="round"`,
          ),
        ),
      ),
    );
  const leaf = (degrees: number) =>
    turn(
      degrees,
      x - 70,
      y + 80,
      area(`M${x - 70} ${y + 80} q130 -200 0 -440 q-130 240 0 440 Z`, colours.dark),
    );
  // Later slices overlap earlier ones, and both leaves stay behind the fruit.
  return (
    leaf(-58) +
    leaf(-20) +
    slice(x - 140, y + 60, 285, colours.warm, colours.accent) +
    slice(x + 230, y - 150, 190, colours.accent, colours.warm) +
    slice(x + 215, y + 235, 140, colours.warm, colours.mid)
  );
};

/**
 * The crumbs lie outside the turned group, so they stay level. The remainder scatters their
 * heights in a fixed pattern: 0, 37, 24, 11 and so on.
 */
const bread: Motif = ({ x, y, colours }) =>
  turn(
    -12,
    x,
    y,
    area(
      `M${x - 380} ${y + 160} Q${x - 460} ${y - 190} ${x} ${y - 190} T${x + 380} ${y + 160} Q${x} ${y + 245} ${x - 380} ${y + 160} Z`,
      colours.warm,
    ) +
      repeat(4, (i) =>
        stroke(
          `M${x - 235 + i * 145} ${y + 45} q10 -110 75 -165`,
          colours.dark,
          30,
          'opacity=".5"',
        ),
      ),
  ) +
  repeat(7, (i) =>
    circle(x - 330 + i * 105, y + 300 + ((i * 37) % 50), 11, colours.light, 'opacity=".7"'),
  );

/**
 * The handle bar is one piece behind the pot, so just its ends show, 110 on each side. The lid
 * overlaps the body by 16 to leave no gap.
 */
const pot: Motif = ({ x, y, colours }) =>
  repeat(3, (i) =>
    stroke(
      `M${x - 130 + i * 130} ${y - 190} q-50 -60 0 -110 t0 -110`,
      colours.light,
      20,
      'opacity=".6"',
    ),
  ) +
  box(x - 390, y - 10, 780, 58, colours.dark, 29) +
  area(
    `M${x - 280} ${y - 80} H${x + 280} V${y + 190} Q${x + 280} ${y + 280} ${x + 190} ${y + 280} H${x - 190} Q${x - 280} ${y + 280} ${x - 280} ${y + 190} Z`,
    colours.accent,
  ) +
  box(x - 310, y - 118, 620, 54, colours.light, 27) +
  box(x - 46, y - 160, 92, 46, colours.dark, 20) +
  repeat(3, (i) => circle(x - 130 + i * 130, y + 110, 36, colours.warm));

export const food: Motif = (canvas) => pick(canvas.random, [cup, citrus, bread, pot])(canvas);
