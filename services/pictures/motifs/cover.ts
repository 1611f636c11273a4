/*
 * Composes a record cover from large plain shapes, or hands the whole picture to the music, city
 * or nature motif. One entry is picked from a list and called with the canvas.
 */
import { type Motif, area, box, circle, pick, repeat, ring } from '../canvas';
import { city } from './city';
import { music } from './music';
import { nature } from './nature';

/** Record covers with few shapes and strong colours. */
export const cover: Motif = (canvas) => {
  const { x, y, width, height, colours, random } = canvas;
  // The entries are functions, so only the picked one draws anything. The local ones ignore their
  // argument and use the values taken from canvas above, while the imported ones need it passed
  // in, which is why the final call supplies it.
  const forms: Motif[] = [
    () =>
      repeat(7, (i) =>
        circle(
          x,
          y + 120,
          520 - i * 72,
          [colours.dark, colours.accent, colours.warm, colours.light][i % 4] ?? colours.dark,
        ),
      ) + box(0, y + 120, width, height, colours.dark),
    () =>
      repeat(10, (i) =>
        box(x - 500, y - 500 + i * 104, 1000, 58, i % 2 ? colours.accent : colours.warm),
      ) +
      circle(x + 80, y - 40, 270, colours.dark) +
      circle(x - 60, y + 60, 150, colours.light),
    () =>
      area(`M${x - 500} ${y + 500} L${x} ${y - 420} L${x + 500} ${y + 500} Z`, colours.dark) +
      area(
        `M${x - 250} ${y + 500} L${x + 130} ${y - 180} L${x + 500} ${y + 500} Z`,
        colours.accent,
      ) +
      circle(x + 190, y - 260, 120, colours.warm),
    () =>
      repeat(5, (i) =>
        ring(
          x - 160 + i * 80,
          y,
          250,
          [colours.light, colours.warm, colours.accent][i % 3] ?? colours.light,
          30,
        ),
      ),
    music,
    city,
    nature,
  ];
  return pick(random, forms)(canvas);
};
