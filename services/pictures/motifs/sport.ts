/*
 * Draws a sports picture, either a ball on a striped pitch or curved running lanes with a
 * stopwatch. The exported motif spends one random draw on the choice and hands the same canvas on;
 * neither drawing draws again.
 */
import { type Motif, area, box, circle, pick, repeat, ring, stroke, turn } from '../canvas';

/**
 * Odd steps alone paint a stripe, so bands alternate with bare ground: at width 1000 they start at
 * 100, 500 and 900.
 */
const pitch: Motif = ({ width, height, x, y, colours }) =>
  repeat(Math.ceil(width / 200) + 1, (i) =>
    i % 2 ? box(i * 200 - 100, 0, 200, height, colours.dark, 0, 'opacity=".13"') : '',
  ) +
  ring(x, y, 330, colours.light, 14, 'opacity=".9"') +
  stroke(`M${x} 0 V${height}`, colours.light, 14, 'opacity=".9"') +
  circle(x + 14, y + 24, 205, colours.dark, 'opacity=".35"') +
  circle(x, y, 200, colours.light) +
  area(
    `M${x} ${y - 76} L${x + 72} ${y - 23} L${x + 45} ${y + 62} L${x - 45} ${y + 62} L${x - 72} ${y - 23} Z`,
    colours.dark,
  ) +
  repeat(5, (i) =>
    turn(
      i * 72,
      x,
      y,
      stroke(`M${x} ${y - 76} V${y - 138}`, colours.dark, 10) +
        area(
          `M${x - 52} ${y - 192} L${x - 38} ${y - 150} L${x} ${y - 130} L${x + 38} ${y - 150} L${x + 52} ${y - 192} A200 200 0 0 0 ${x - 52} ${y - 192} Z`,
          colours.dark,
        ),
    ),
  );

const lanes: Motif = ({ x, y, colours }) =>
  repeat(7, (i) => {
    // Each lane is a full disc covering the middle of the one before, so radii must shrink: 900,
    // 795 and so on to 270, then the dark 165.
    const r = 900 - i * 105;
    const colour = [colours.accent, colours.mid][i % 2] ?? colours.mid;
    return circle(x - 420, y + 560, r, colour) + ring(x - 420, y + 560, r, colours.light, 9);
  }) +
  circle(x - 420, y + 560, 165, colours.dark) +
  circle(x + 235, y - 265, 120, colours.warm) +
  stroke(`M${x + 235} ${y - 265} v-66 M${x + 235} ${y - 265} l42 24`, colours.dark, 15) +
  ring(x + 235, y - 265, 120, colours.dark, 17) +
  box(x + 211, y - 425, 48, 32, colours.dark, 8);

export const sport: Motif = (canvas) => pick(canvas.random, [pitch, lanes])(canvas);
