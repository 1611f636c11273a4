/*
 * Returns SVG markup for one of six science motifs, each centred near the canvas's x and y. Orbits
 * and flask scatter some of their parts at random, while the other four look the same each time
 * apart from size and colours given by the canvas. Tilted parts are described upright and then
 * turned about a shared point, which keeps their measurements simple.
 */
import { type Motif, area, box, circle, oval, pick, repeat, ring, turn, stroke } from '../canvas';

const orbits: Motif = ({ x, y, colours, random }) =>
  repeat(40, () =>
    circle(
      x - 850 + random() * 1700,
      y - 850 + random() * 1700,
      2 + random() * 5,
      colours.light,
      'opacity=".6"',
    ),
  ) +
  repeat(4, (i) => {
    // Radii are 165, 250, 335 and 420. The innermost planet has radius 22 and so stays just
    // outside the glow of radius 140.
    const r = 165 + i * 85;
    const angle = random() * Math.PI * 2;
    const colour = [colours.warm, colours.light, colours.accent, colours.mid][i] ?? colours.light;
    // The planet's centre uses the ring's radius, so it sits on the line at any angle.
    return (
      ring(x, y, r, colours.light, 4, 'opacity=".45"') +
      circle(x + Math.cos(angle) * r, y + Math.sin(angle) * r, 22 + i * 9, colour)
    );
  }) +
  circle(x, y, 140, colours.warm, 'opacity=".3"') +
  circle(x, y, 96, colours.warm);

/**
 * Each electron sits at the end of its oval and is turned together with it, so it stays on the
 * orbit at 15, 75 and 135 degrees.
 */
const atom: Motif = ({ x, y, colours }) =>
  circle(x, y, 410, colours.dark, 'opacity=".25"') +
  repeat(3, (i) =>
    turn(
      i * 60 + 15,
      x,
      y,
      oval(
        x,
        y,
        370,
        138,
        'none',
        `stroke="${[colours.light, colours.warm, colours.accent][i]}" stroke-width="17"`,
      ) + circle(x + 370, y, 32, colours.light),
    ),
  ) +
  circle(x, y, 68, colours.accent) +
  circle(x - 18, y - 18, 20, colours.light, 'opacity=".6"');

/**
 * The liquid is joined after the glass, and the random bubbles after the liquid, or they would be
 * hidden. The last three circles grow as they climb into the neck.
 */
const flask: Motif = ({ x, y, colours, random }) =>
  circle(x, y, 400, colours.warm, 'opacity=".9"') +
  area(
    `M${x - 70} ${y - 300} v210 L${x - 265} ${y + 225} q-40 85 55 85 h420 q95 0 55 -85 L${x + 70} ${y - 90} v-210 Z`,
    colours.light,
  ) +
  area(
    `M${x - 172} ${y + 75} q86 -45 172 0 t172 0 L${x + 237} ${y + 205} q30 65 -40 65 h-394 q-70 0 -40 -65 Z`,
    colours.accent,
  ) +
  box(x - 100, y - 330, 200, 46, colours.dark, 20) +
  repeat(6, () =>
    circle(
      x - 130 + random() * 260,
      y + 110 + random() * 120,
      12 + random() * 20,
      colours.light,
      'opacity=".7"',
    ),
  ) +
  repeat(3, (i) => circle(x - 30 + i * 34, y - 20 - i * 70, 14 + i * 5, colours.accent));

/**
 * Nine rays from -100 to 100 degrees leave the space below free for the base. They turn about the
 * bulb's centre and begin 263 from it, outside its radius of 225. The base bars lose 16 in width
 * and move 8 to the right each time, so they stay centred.
 */
const bulb: Motif = ({ x, y, colours }) =>
  repeat(9, (i) =>
    turn(-100 + i * 25, x, y - 70, box(x - 13, y - 425, 26, 92, colours.light, 13)),
  ) +
  circle(x, y - 70, 225, colours.warm) +
  area(`M${x - 130} ${y + 90} H${x + 130} L${x + 86} ${y + 215} H${x - 86} Z`, colours.warm) +
  stroke(
    `M${x - 62} ${y + 200} L${x - 82} ${y - 60} L${x - 28} ${y + 10} L${x} ${y - 60} L${x + 28} ${y + 10} L${x + 82} ${y - 60} L${x + 62} ${y + 200}`,
    colours.dark,
    15,
  ) +
  repeat(3, (i) => box(x - 92 + i * 8, y + 215 + i * 50, 184 - i * 16, 38, colours.dark, 19)) +
  stroke(`M${x - 150} ${y - 110} q22 -90 100 -112`, colours.light, 20, 'opacity=".8"');

/**
 * Tube, eyepiece, band and lens share one turn of 24 degrees, so they stay aligned with each
 * other. The arm comes first and passes behind them.
 */
const microscope: Motif = ({ x, y, colours }) =>
  stroke(`M${x + 60} ${y - 190} Q${x + 330} ${y - 60} ${x + 210} ${y + 250}`, colours.light, 62) +
  box(x - 260, y + 250, 540, 74, colours.dark, 30) +
  box(x - 230, y + 90, 300, 36, colours.dark, 12) +
  box(x - 150, y + 70, 130, 20, colours.accent, 6) +
  turn(
    24,
    x,
    y - 130,
    box(x - 62, y - 300, 124, 300, colours.light, 24) +
      box(x - 46, y - 400, 92, 110, colours.dark, 16) +
      box(x - 62, y - 180, 124, 42, colours.warm) +
      box(x - 36, y, 72, 66, colours.dark, 12),
  ) +
  circle(x + 236, y + 100, 46, colours.warm);

/**
 * The light tips are 124 wide and the stroke 120, and they overlap its ends by 10, so no colour
 * shows beside or between them. The dotted field lines widen and sag more with each step.
 */
const magnet: Motif = ({ x, y, colours }) =>
  stroke(
    `M${x - 170} ${y + 60} V${y - 90} A170 170 0 0 1 ${x + 170} ${y - 90} V${y + 60}`,
    colours.accent,
    120,
  ) +
  box(x - 232, y + 50, 124, 90, colours.light) +
  box(x + 108, y + 50, 124, 90, colours.light) +
  repeat(3, (i) =>
    stroke(
      `M${x - 170 - i * 60} ${y + 190 + i * 22} Q${x} ${y + 300 + i * 74} ${x + 170 + i * 60} ${y + 190 + i * 22}`,
      colours.warm,
      14,
      'stroke-dasharray="3 32"',
    ),
  );

export const science: Motif = (canvas) =>
  pick(canvas.random, [orbits, atom, flask, bulb, microscope, magnet])(canvas);
