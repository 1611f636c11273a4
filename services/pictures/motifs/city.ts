/*
 * Draws a city as SVG markup, either rows of houses or a bridge over water. The exported motif
 * picks one and passes its canvas on, so choice and drawing use the same random source. Shapes are
 * joined back to front, and reordering them changes what is hidden.
 */
import { type Canvas, type Motif, area, box, circle, pick, repeat, stroke } from '../canvas';

const houses = (canvas: Canvas, base: number, high: number, colour: string, windows: string) => {
  const { width, height, random } = canvas;
  let result = '';
  // left grows by at least 95 per house, so the loop ends once the full width is covered.
  for (let left = -20; left < width;) {
    const wide = 95 + random() * 95;
    const tall = high * (0.45 + random() * 0.55);
    const top = base - tall;
    result += box(left, top, wide + 8, height - top, colour);
    if (random() > 0.6)
      result += area(
        `M${left} ${top} L${left + wide / 2} ${top - 70} L${left + wide} ${top} Z`,
        colour,
      );
    else if (random() > 0.6) result += stroke(`M${left + wide / 2} ${top} v-70`, colour, 7);
    if (windows) {
      // The grid is centred: a width of 100 gives 2 columns and a margin of 12. About 45 percent
      // of the cells stay empty.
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
  // The plain back row has its base 140 higher, so its roofs can show above the lit front row.
  return (
    circle(x + (random() - 0.5) * 400, y - 190, 130, colours.light, 'opacity=".95"') +
    houses(canvas, y + 260, 420, colours.mid, '') +
    houses(canvas, y + 400, 430, colours.dark, colours.warm)
  );
};

const bridge: Motif = ({ width, height, x, y, colours }) => {
  const deck = y + 150;
  const tower = (at: number) => box(at - 19, y - 290, 38, 560, colours.dark, 8);
  // The ninth line lands exactly on to, whichever side of from it lies.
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
 * The repeated entry doubles the weight of skyline under an even pick.
 */
export const city: Motif = (canvas) => pick(canvas.random, [skyline, skyline, bridge])(canvas);
