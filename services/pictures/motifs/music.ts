/*
 * Returns SVG markup for one of four music motifs: a record, sound bars, flowing ribbons or a pair
 * of notes. Three of them draw random numbers for tilt, phase or size, while the notes are fixed.
 * Each motif is centred on the canvas's x and y, except that the ribbons run across the full width
 * and beyond both edges.
 */
import { type Motif, area, box, circle, oval, pick, repeat, ring, stroke, turn } from '../canvas';

const vinyl: Motif = ({ x, y, colours, random }) => {
  const tilt = random() * 30;
  return (
    circle(x + 12, y + 22, 390, colours.dark, 'opacity=".35"') +
    circle(x, y, 385, colours.dark) +
    repeat(9, (i) =>
      ring(x, y, 175 + i * 22, colours.light, 2.5, `opacity="${i % 3 ? 0.13 : 0.26}"`),
    ) +
    turn(
      tilt,
      x,
      y,
      area(
        `M${x} ${y} L${x - 130} ${y - 362} A385 385 0 0 1 ${x + 20} ${y - 385} Z`,
        colours.light,
        'opacity=".16"',
      ) +
        area(
          `M${x} ${y} L${x + 130} ${y + 362} A385 385 0 0 1 ${x - 20} ${y + 385} Z`,
          colours.light,
          'opacity=".16"',
        ),
    ) +
    circle(x, y, 145, colours.accent) +
    area(`M${x - 145} ${y} A145 145 0 0 0 ${x + 145} ${y} Z`, colours.warm) +
    circle(x, y, 20, colours.light) +
    stroke(
      `M${x + 430} ${y - 400} L${x + 400} ${y - 60} L${x + 250} ${y + 150}`,
      colours.light,
      20,
    ) +
    circle(x + 430, y - 400, 46, colours.warm)
  );
};

const bars: Motif = ({ x, y, colours, random }) => {
  const phase = random() * 6;
  return (
    circle(x, y, 400, colours.dark, 'opacity=".28"') +
    repeat(13, (i) => {
      // This is half the bar's height, between 70 and 410, because the bar extends equally far
      // above and below y. The product of two waves gives neighbouring bars related heights, and
      // the last term roughens them.
      const size =
        70 +
        300 * Math.abs(Math.sin(i * 0.7 + phase) * Math.cos(i * 0.23 + phase / 2)) +
        random() * 40;
      // The remainder always hits the list, so the fallback only satisfies the type.
      const colour = [colours.light, colours.warm, colours.accent][i % 3] ?? colours.light;
      return box(x - 384 + i * 60, y - size, 40, size * 2, colour, 20);
    })
  );
};

const ribbons: Motif = ({ width, x, y, colours, random }) => {
  const phase = random() * 6;
  const wave = 0.0055 + random() * 0.003;
  return repeat(9, (i) => {
    // The cosine makes the swing widest at x and lets it shrink with distance, down to nothing
    // about 1430 away. The small shift per ribbon keeps the nine from running parallel.
    const levelAt = (at: number) =>
      y + (i - 4) * 44 + Math.sin(at * wave + phase + i * 0.17) * 230 * Math.cos((at - x) * 0.0011);
    let path = `M-500 ${levelAt(-500)}`;
    // Curves that meet halfway between two points form a smooth line.
    for (let at = -400; at <= width + 500; at += 100) {
      // The control point lies on the wave and the end is the mean of two neighbouring levels. For
      // at = 100 the curve bends towards 50 and ends midway between the levels at 50 and 150.
      path += ` Q${at - 50} ${levelAt(at - 50)} ${at} ${(levelAt(at - 50) + levelAt(at + 50)) / 2}`;
    }
    const colour =
      [colours.light, colours.warm, colours.accent, colours.mid][i % 4] ?? colours.light;
    // The middle ribbon is 26 thick and the outermost ones 14.
    return stroke(path, colour, 26 - Math.abs(i - 4) * 3, 'opacity=".92"');
  });
};

/**
 * Each note head is tilted about its own centre, so it stays at the foot of its stem. The beam's
 * slanted ends cover the tops of both stems.
 */
const notes: Motif = ({ x, y, colours }) =>
  circle(x, y, 385, colours.warm) +
  area(
    `M${x - 130} ${y - 250} L${x + 230} ${y - 320} L${x + 230} ${y - 215} L${x - 130} ${y - 145} Z`,
    colours.dark,
  ) +
  box(x - 130, y - 240, 36, 440, colours.dark, 8) +
  box(x + 194, y - 300, 36, 440, colours.dark, 8) +
  turn(-20, x - 180, y + 200, oval(x - 180, y + 200, 92, 68, colours.dark)) +
  turn(-20, x + 144, y + 140, oval(x + 144, y + 140, 92, 68, colours.accent));

export const music: Motif = (canvas) => pick(canvas.random, [vinyl, bars, ribbons, notes])(canvas);
