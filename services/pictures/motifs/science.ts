import { type Motif, area, box, circle, oval, pick, repeat, ring, turn } from '../canvas';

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
    const r = 165 + i * 85;
    const angle = random() * Math.PI * 2;
    const colour = [colours.warm, colours.light, colours.accent, colours.mid][i] ?? colours.light;
    return (
      ring(x, y, r, colours.light, 4, 'opacity=".45"') +
      circle(x + Math.cos(angle) * r, y + Math.sin(angle) * r, 22 + i * 9, colour)
    );
  }) +
  circle(x, y, 140, colours.warm, 'opacity=".3"') +
  circle(x, y, 96, colours.warm);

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

export const science: Motif = (canvas) => pick(canvas.random, [orbits, atom, flask])(canvas);
