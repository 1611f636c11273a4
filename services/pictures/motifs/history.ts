/*
 * Returns SVG markup for one of two randomly chosen motifs, a wall of arches or a clock, joined
 * back to front so that later shapes cover earlier ones.
 */
import { type Motif, area, box, circle, pick, repeat, turn } from '../canvas';

const arches: Motif = ({ width, height, x, y, colours }) =>
  circle(x, y - 30, 235, colours.warm) +
  repeat(9, (i) => {
    // Blocks are 268 wide but stand 260 apart, so neighbours overlap by 8 and leave no seam. With
    // i = 4 the opening is centred on x, where the disc shows through the even-odd hole.
    const left = x - 1170 + i * 260;
    return (
      area(
        `M${left} ${y - 330} h268 v${height} h-268 Z M${left + 38} ${height + 50} V${y - 40} a92 92 0 0 1 184 0 V${height + 50} Z`,
        colours.mid,
        'fill-rule="evenodd"',
      ) +
      box(left + 12, y - 62, 26, 20, colours.light, 3) +
      box(left + 222, y - 62, 26, 20, colours.light, 3)
    );
  }) +
  box(0, y - 372, width, 44, colours.dark) +
  box(0, y - 300, width, 13, colours.light, 0, 'opacity=".6"') +
  box(0, y + 330, width, height, colours.dark) +
  box(0, y + 366, width, 10, colours.light, 0, 'opacity=".35"');

const clock: Motif = ({ x, y, colours, random }) => {
  // Both hands derive from this one angle, so they agree: 45 is half past one, and twelve times 45
  // is 540, which points the long hand straight down.
  const hour = random() * 360;
  return (
    circle(x + 12, y + 24, 372, colours.dark, 'opacity=".35"') +
    circle(x, y, 370, colours.dark) +
    circle(x, y, 318, colours.light) +
    repeat(12, (i) =>
      turn(
        i * 30,
        x,
        y,
        box(x - 8, y - 290, 16, i % 3 ? 34 : 62, i % 3 ? colours.mid : colours.accent, 6),
      ),
    ) +
    turn(hour, x, y, box(x - 14, y - 175, 28, 210, colours.dark, 14)) +
    turn(hour * 12, x, y, box(x - 9, y - 255, 18, 300, colours.accent, 9)) +
    circle(x, y, 27, colours.dark)
  );
};

export const history: Motif = (canvas) => pick(canvas.random, [arches, clock])(canvas);
