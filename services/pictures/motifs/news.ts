/*
 * Returns SVG markup for a ringed globe, a fan of newspapers or two speech bubbles. The globe and
 * the papers are drawn upright first and then turned as a whole, so their inner coordinates ignore
 * the tilt. The bubbles have no random parts. Shapes joined later cover earlier ones, which puts
 * the front page and the second bubble on top.
 */
import { type Motif, area, box, circle, oval, pick, repeat, stroke, turn } from '../canvas';

const globe: Motif = ({ x, y, colours, random }) => {
  const tilt = -20 + random() * 14;
  // These belong together because one turn must tilt the disc and its grid alike. The ovals are
  // the meridians, with horizontal radii of 90, 200 and 310.
  const lines =
    circle(x, y, 330, colours.dark) +
    area(`M${x - 330} ${y} a330 330 0 0 0 660 0 Z`, colours.mid, 'opacity=".55"') +
    repeat(3, (i) =>
      oval(
        x,
        y,
        110 + i * 110 - 20,
        330,
        'none',
        `stroke="${colours.light}" stroke-width="9" opacity=".8"`,
      ),
    ) +
    repeat(3, (i) =>
      stroke(
        `M${x - [262, 330, 262][i]!} ${y - 200 + i * 200} h${[524, 660, 524][i]!}`,
        colours.light,
        9,
        'opacity=".8"',
      ),
    );
  return (
    turn(tilt, x, y, lines) +
    turn(
      tilt - 10,
      x,
      y,
      oval(
        x,
        y,
        450,
        120,
        'none',
        `stroke="${colours.accent}" stroke-width="20" stroke-linecap="round" stroke-dasharray="1230 700"`,
      ),
    ) +
    circle(x + 395, y - 210, 38, colours.warm)
  );
};

const papers: Motif = ({ x, y, colours, random }) => {
  const sheet = (degrees: number, colour: string, full: boolean) =>
    turn(
      degrees,
      x,
      y,
      box(x - 265, y - 350, 530, 700, colour, 18) +
        (full
          ? box(x - 215, y - 300, 430, 62, colours.dark, 6) +
            box(x - 215, y - 212, 205, 190, colours.accent, 6) +
            circle(x - 112, y - 117, 56, colours.warm) +
            repeat(5, (i) =>
              box(
                x + 15,
                y - 212 + i * 41,
                i === 4 ? 120 : 200,
                18,
                colours.mid,
                5,
                'opacity=".75"',
              ),
            ) +
            repeat(14, (i) =>
              box(
                x - 215 + (i % 2) * 230,
                y + 12 + Math.floor(i / 2) * 42,
                i > 11 ? 120 : 200,
                18,
                colours.mid,
                5,
                'opacity=".55"',
              ),
            )
          : ''),
    );
  // One shared value turns the whole fan, so the sheets stay 9 and 11 degrees apart.
  const tilt = random() * 8;
  return (
    sheet(13 + tilt, colours.dark, false) +
    sheet(4 + tilt, colours.warm, false) +
    sheet(-7 + tilt, colours.light, true)
  );
};

/**
 * The second bubble overlaps the corner of the first and must come after it.
 */
const bubbles: Motif = ({ x, y, colours }) =>
  box(x - 400, y - 310, 560, 360, colours.light, 90) +
  area(`M${x - 300} ${y + 20} L${x - 320} ${y + 170} L${x - 150} ${y + 30} Z`, colours.light) +
  repeat(3, (i) =>
    box(x - 330, y - 222 + i * 72, [420, 340, 230][i]!, 30, i ? colours.mid : colours.accent, 15),
  ) +
  box(x - 90, y + 10, 500, 300, colours.dark, 90) +
  area(`M${x + 300} ${y + 280} L${x + 330} ${y + 410} L${x + 160} ${y + 290} Z`, colours.dark) +
  repeat(3, (i) => circle(x + 50 + i * 110, y + 160, 30, i === 1 ? colours.warm : colours.light));

export const news: Motif = (canvas) => pick(canvas.random, [globe, papers, bubbles])(canvas);
