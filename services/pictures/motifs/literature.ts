/*
 * Returns SVG markup for an open book with squares flying out of it, or for shelves filled with
 * books of random size and colour. Both are built by joining strings back to front. The book has a
 * fixed shape and only its squares vary, while the shelves are filled from left to right until the
 * canvas width is covered.
 */
import { type Motif, area, box, circle, pick, repeat, stroke, turn } from '../canvas';

/**
 * The right page is painted twice, the second time as a faint tint that sets it apart from the
 * left one. The cover comes last and follows the lower page edges.
 */
const openBook: Motif = ({ x, y, colours, random }) =>
  circle(x, y - 120, 300, colours.warm, 'opacity=".9"') +
  repeat(9, () => {
    // Between 1.15π and 1.85π the sine is negative, and y grows downwards, so the squares stay
    // above their origin at y + 60.
    const angle = Math.PI * (1.15 + random() * 0.7);
    const far = 200 + random() * 230;
    // The pivot is the square's own top left corner, so turning it doesn't carry it away from the
    // place chosen by angle and distance.
    return turn(
      random() * 90,
      x + Math.cos(angle) * far,
      y + 60 + Math.sin(angle) * far,
      box(
        x + Math.cos(angle) * far,
        y + 60 + Math.sin(angle) * far,
        34,
        34,
        random() > 0.5 ? colours.light : colours.accent,
        6,
      ),
    );
  }) +
  area(
    `M${x} ${y + 330} Q${x - 220} ${y + 210} ${x - 450} ${y + 290} L${x - 450} ${y + 10} Q${x - 220} ${y - 70} ${x} ${y + 50} Z`,
    colours.light,
  ) +
  area(
    `M${x} ${y + 330} Q${x + 220} ${y + 210} ${x + 450} ${y + 290} L${x + 450} ${y + 10} Q${x + 220} ${y - 70} ${x} ${y + 50} Z`,
    colours.light,
  ) +
  area(
    `M${x} ${y + 330} Q${x + 220} ${y + 210} ${x + 450} ${y + 290} L${x + 450} ${y + 10} Q${x + 220} ${y - 70} ${x} ${y + 50} Z`,
    colours.mid,
    'opacity=".25"',
  ) +
  repeat(
    4,
    (i) =>
      stroke(
        `M${x - 390} ${y + 62 + i * 50} Q${x - 210} ${y + 5 + i * 50} ${x - 50} ${y + 88 + i * 50}`,
        colours.mid,
        10,
        'opacity=".5"',
      ) +
      stroke(
        `M${x + 390} ${y + 62 + i * 50} Q${x + 210} ${y + 5 + i * 50} ${x + 50} ${y + 88 + i * 50}`,
        colours.dark,
        10,
        'opacity=".35"',
      ),
  ) +
  area(
    `M${x} ${y + 372} Q${x - 220} ${y + 252} ${x - 480} ${y + 335} L${x - 480} ${y + 50} L${x - 450} ${y + 50} L${x - 450} ${y + 290} Q${x - 220} ${y + 210} ${x} ${y + 330} Q${x + 220} ${y + 210} ${x + 450} ${y + 290} L${x + 450} ${y + 50} L${x + 480} ${y + 50} L${x + 480} ${y + 335} Q${x + 220} ${y + 252} ${x} ${y + 372} Z`,
    colours.dark,
  );

const shelf: Motif = (canvas) => {
  const { width, x, y, colours, random } = canvas;
  const row = (foot: number) => {
    let result = box(0, foot, width, 26, colours.dark);
    // For a positive x the first book starts 20 to 90 left of the canvas, so the row has no
    // visible beginning. Both branches below must advance left, or the loop would not end.
    for (let left = (x % 70) - 90; left < width;) {
      const wide = 44 + random() * 50;
      const tall = 230 + random() * 110;
      const colour = pick(random, [
        colours.accent,
        colours.warm,
        colours.light,
        colours.mid,
        colours.dark,
      ]);
      if (random() > 0.12) {
        const band = pick(random, [colours.light, colours.warm, colours.dark]);
        result +=
          box(left, foot - tall, wide - 4, tall, colour, 5) +
          box(left + 9, foot - tall + 44, wide - 22, 11, band, 3, 'opacity=".8"') +
          box(left + 9, foot - 56, wide - 22, 11, band, 3, 'opacity=".8"');
        // The book was drawn 4 narrower than this step, which leaves a thin gap before the next
        // one.
        left += wide;
      } else {
        // Turned by 14 degrees about its foot, this book reaches about 114 to the right, so the
        // step of 128 keeps it clear of the next one.
        result += turn(14, left, foot, box(left + 6, foot - 262, 46, 256, colour, 5));
        left += 128;
      }
    }
    return result;
  };
  // Rows are 420 apart and books at most 340 tall, so no book reaches the board above.
  return row(y - 110) + row(y + 310) + row(y + 730) + row(y - 530);
};

/**
 * The book is listed twice to give it two of the three chances.
 */
export const literature: Motif = (canvas) =>
  pick(canvas.random, [openBook, openBook, shelf])(canvas);
