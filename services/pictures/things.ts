/*
 * Draws pictures as SVG text: each motif function returns a string of joined shapes, and what
 * comes later in the string is painted over what came before. The exported functions draw nothing
 * themselves; they pick one of the private motifs and call it with the same canvas. Positions are
 * offsets from the canvas point x, y, while ribbons and the book shelf also use the width because
 * they run across the whole picture. Variation comes from the canvas's random function, so with a
 * seeded one, adding, dropping or reordering a call changes the shapes drawn after it.
 */
import {
  area,
  box,
  type Canvas,
  circle,
  type Motif,
  oval,
  pick,
  repeat,
  ring,
  stroke,
  turn,
} from './canvas';

/**
 * The two pale wedges start at the centre and end on the rim: the offset (-130, -362) is about 385
 * away, the radius of the disc. The second wedge is the first with all signs reversed, so it lies
 * exactly opposite, and one tilt turns both. The grooves have radii from 175 to 351, which keeps
 * them between the label at 145 and the rim, and every third one is brighter.
 */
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

/**
 * The 13 bars are 60 apart and 40 wide, so they run from x - 384 to x + 376 and stay nearly
 * centred.
 */
const bars: Motif = ({ x, y, colours, random }) => {
  const phase = random() * 6;
  return (
    circle(x, y, 400, colours.dark, 'opacity=".28"') +
    repeat(13, (i) => {
      // This is half the height of a bar, because the box reaches equally far above and below y.
      // The absolute value keeps the wave from going negative, so the result lies between 70 and
      // 410.
      const size =
        70 +
        300 * Math.abs(Math.sin(i * 0.7 + phase) * Math.cos(i * 0.23 + phase / 2)) +
        random() * 40;
      // The remainder is 0, 1 or 2 and so stays inside the list; the fallback is there for the
      // type checker.
      const colour = [colours.light, colours.warm, colours.accent][i % 3] ?? colours.light;
      return box(x - 384 + i * 60, y - size, 40, size * 2, colour, 20);
    })
  );
};

/**
 * One phase and one wavelength are drawn for all nine ribbons, so they flow together. Only the
 * small shift of 0.17 per ribbon makes them spread and cross.
 */
const ribbons: Motif = ({ width, x, y, colours, random }) => {
  const phase = random() * 6;
  const wave = 0.0055 + random() * 0.003;
  return repeat(9, (i) => {
    // Ribbons lie 44 apart around the middle one, number 4. The cosine gives the swing its full
    // 230 at x and lets it shrink towards the sides.
    const levelAt = (at: number) =>
      y + (i - 4) * 44 + Math.sin(at * wave + phase + i * 0.17) * 230 * Math.cos((at - x) * 0.0011);
    // The path starts and ends outside the picture, so the ends of the strokes can't be seen.
    let path = `M-500 ${levelAt(-500)}`;
    // Curves through the middles of short steps have no corners.
    for (let at = -400; at <= width + 500; at += 100) {
      // Each curve ends halfway between its own control point and the next one. For at = 100 the
      // control points are at 50 and 150 and the end is at 100 with the mean of both levels, so
      // neighbouring curves meet in the same direction.
      path += ` Q${at - 50} ${levelAt(at - 50)} ${at} ${(levelAt(at - 50) + levelAt(at + 50)) / 2}`;
    }
    const colour =
      [colours.light, colours.warm, colours.accent, colours.mid][i % 4] ?? colours.light;
    // The middle ribbon is 26 thick and the outer ones are 14.
    return stroke(path, colour, 26 - Math.abs(i - 4) * 3, 'opacity=".92"');
  });
};

/**
 * The stems end at the height of the centres of their note heads, y + 200 and y + 140. Moving a
 * head means changing its stem and the slanted beam too, and the centre of its turn has to move
 * with it.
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

/**
 * The choice is made before the motif runs, so pick gets the random function first and the motif
 * continues with it.
 */
export const music: Motif = (canvas) => pick(canvas.random, [vinyl, bars, ribbons, notes])(canvas);

/**
 * The parts are fitted by their numbers. The cradle starts its arc at y - 20 with radius 190 and
 * so reaches y + 170, where the stand begins. The coloured lower half ends at y - 25 + 125 = y +
 * 100, just like the capsule behind it, whose corner radius is half its width. The opacity of the
 * waves falls from 0.50 to 0.17, rounded to avoid long fractions in the markup.
 */
const microphone: Motif = ({ x, y, colours }) =>
  repeat(4, (i) =>
    ring(x, y - 90, 250 + i * 85, colours.light, 9, `opacity="${(0.5 - i * 0.11).toFixed(2)}"`),
  ) +
  stroke(`M${x - 190} ${y - 60} v40 a190 190 0 0 0 380 0 v-40`, colours.light, 26) +
  stroke(`M${x} ${y + 170} v170 M${x - 120} ${y + 346} h240`, colours.light, 28) +
  box(x - 125, y - 330, 250, 430, colours.dark, 125) +
  area(`M${x - 125} ${y - 90} v65 a125 125 0 0 0 250 0 v-65 Z`, colours.accent) +
  repeat(4, (i) => box(x - 82, y - 252 + i * 42, 164, 14, colours.light, 7, 'opacity=".55"')) +
  box(x - 125, y - 98, 250, 20, colours.warm);

/**
 * The shadow is the same box as the body, moved down by 26, so both need the same size. The random
 * needle starts between x + 80 and x + 260, which keeps it inside the display from x + 50 to x +
 * 300.
 */
const receiver: Motif = ({ x, y, colours, random }) =>
  stroke(`M${x + 210} ${y - 170} L${x + 370} ${y - 440}`, colours.light, 13) +
  circle(x + 370, y - 440, 20, colours.accent) +
  box(x - 390, y - 170, 780, 480, colours.dark, 70, 'opacity=".3" transform="translate(0 26)"') +
  box(x - 390, y - 170, 780, 480, colours.warm, 70) +
  box(x - 350, y - 130, 700, 400, colours.light, 46) +
  circle(x - 150, y + 70, 150, colours.dark) +
  repeat(4, (i) => ring(x - 150, y + 70, 32 + i * 30, colours.mid, 8)) +
  box(x + 50, y - 80, 250, 100, colours.dark, 18) +
  repeat(8, (i) => box(x + 76 + i * 27, y - 58, 5, i % 2 ? 24 : 40, colours.light, 2)) +
  box(x + 80 + random() * 180, y - 68, 9, 76, colours.accent, 3) +
  circle(x + 110, y + 145, 52, colours.accent) +
  circle(x + 240, y + 145, 52, colours.mid) +
  stroke(`M${x + 110} ${y + 145} l22 -32 M${x + 240} ${y + 145} l-32 -18`, colours.light, 11) +
  box(x - 290, y + 305, 90, 32, colours.dark, 12) +
  box(x + 200, y + 305, 90, 32, colours.dark, 12);

/**
 * The dark cushions come after the coloured shells and cover their inner edges.
 */
const headphones: Motif = ({ x, y, colours }) =>
  circle(x, y, 395, colours.warm, 'opacity=".95"') +
  stroke(`M${x - 250} ${y + 60} v-40 a250 250 0 0 1 500 0 v40`, colours.dark, 48) +
  box(x - 320, y + 10, 130, 260, colours.accent, 60) +
  box(x + 190, y + 10, 130, 260, colours.accent, 60) +
  box(x - 232, y - 10, 62, 300, colours.dark, 31) +
  box(x + 170, y - 10, 62, 300, colours.dark, 31) +
  repeat(5, (i) => {
    // Half of this is subtracted from y + 130, so bars of different heights share one middle line.
    const size = [60, 120, 175, 105, 55][i] ?? 60;
    return box(x - 104 + i * 46, y + 130 - size / 2, 22, size, colours.light, 11);
  });

export const radio: Motif = (canvas) =>
  pick(canvas.random, [microphone, receiver, headphones])(canvas);

/**
 * The grid is drawn upright and then turned as one piece, which keeps its lines on the ball. The
 * outer parallels lie 200 from the centre of a ball with radius 330, so half their length is the
 * root of 330² - 200², about 262. The dash of 1230 and the gap of 700 nearly add up to the
 * circumference of the ellipse, about 1944, so the ring shows one long arc and one opening.
 */
const globe: Motif = ({ x, y, colours, random }) => {
  const tilt = -20 + random() * 14;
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
  // The ring leans 10 degrees further than the ball, and the small circle is outside both turns,
  // so it stays in place.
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
  // Drawn once for the whole pile, so the angles between the sheets stay at 9 and 11 degrees.
  const tilt = random() * 8;
  return (
    sheet(13 + tilt, colours.dark, false) +
    sheet(4 + tilt, colours.warm, false) +
    sheet(-7 + tilt, colours.light, true)
  );
};

/**
 * The tail of each bubble begins inside its box and has the same colour, so no seam shows between
 * them.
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

/**
 * Forty stars are scattered up to 850 from the centre first, so the orbits and planets cover them.
 */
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
    // The radii are 165, 250, 335 and 420. The innermost planet has radius 22 and so reaches in to
    // 143, just outside the glow of 140.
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

/**
 * Each small circle sits at x + 370, the tip of its ellipse, and is turned together with it, so it
 * stays on its orbit. An ellipse looks the same after half a turn, so steps of 60 degrees spread
 * three of them evenly.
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
 * The surface of the liquid starts at x - 172 because the slanted glass wall is there at y + 75:
 * it runs from (-70, -90) to (-265, 225). A change to the wall or the level needs a new value. The
 * three last bubbles grow as they rise into the neck.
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

export const science: Motif = (canvas) => pick(canvas.random, [orbits, atom, flask])(canvas);

/**
 * The right page is painted twice, the second time with a faint tint that shades it. The cover
 * comes last and repeats the lower edge of the pages about 42 to 45 further down, so changes to
 * that curve belong in both paths.
 */
const openBook: Motif = ({ x, y, colours, random }) =>
  circle(x, y - 120, 300, colours.warm, 'opacity=".9"') +
  repeat(9, () => {
    // SVG counts y downwards, so angles from 207 to 333 degrees lie above the book.
    const angle = Math.PI * (1.15 + random() * 0.7);
    const far = 200 + random() * 230;
    // The square has its corner on the point around which it turns, so both use the same angle and
    // distance.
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

/**
 * Books are placed from left to right until a row is full, so their number depends on the width
 * and the random sizes.
 */
const shelf: Motif = (canvas) => {
  const { width, x, y, colours, random } = canvas;
  const row = (foot: number) => {
    let result = box(0, foot, width, 26, colours.dark);
    // For a positive x the row starts 20 to 90 left of the picture, so the first book is usually
    // cut off. The loop has no step of its own: both branches must move left on, or it never ends.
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
      // About one book in eight leans. Width, height and colour are drawn before this choice,
      // though a leaning book uses only the colour.
      if (random() > 0.12) {
        const band = pick(random, [colours.light, colours.warm, colours.dark]);
        // The book is 4 narrower than its place, which leaves a gap, and its bands keep 9 from
        // both edges.
        result +=
          box(left, foot - tall, wide - 4, tall, colour, 5) +
          box(left + 9, foot - tall + 44, wide - 22, 11, band, 3, 'opacity=".8"') +
          box(left + 9, foot - 56, wide - 22, 11, band, 3, 'opacity=".8"');
        left += wide;
      } else {
        // Turned by 14 degrees around its foot, the upper right corner moves to about left + 114,
        // so a step of 128 clears the next book.
        result += turn(14, left, foot, box(left + 6, foot - 262, 46, 256, colour, 5));
        left += 128;
      }
    }
    return result;
  };
  // Rows are 420 apart and a shelf is 26 thick, which leaves 394 for books of at most 340.
  return row(y - 110) + row(y + 310) + row(y + 730) + row(y - 530);
};

/**
 * The open book fills two of the three places in the list, the shelf one.
 */
export const literature: Motif = (canvas) =>
  pick(canvas.random, [openBook, openBook, shelf])(canvas);

/**
 * The handle is a full ring drawn before the cup, which then hides its inner half.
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

/**
 * The leaves come first, so the slices cover the point where they are joined.
 */
const citrus: Motif = ({ x, y, colours, random }) => {
  // All measures are shares of r, so one shape serves all three sizes. Eight segments have 45
  // degrees each, and a segment spans about 21 to either side, so gaps remain between them. Its
  // curve peaks at 0.8 r, inside the pale circle of 0.89 r.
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
  return (
    leaf(-58) +
    leaf(-20) +
    slice(x - 140, y + 60, 285, colours.warm, colours.accent) +
    slice(x + 230, y - 150, 190, colours.accent, colours.warm) +
    slice(x + 215, y + 235, 140, colours.warm, colours.mid)
  );
};

export const food: Motif = (canvas) => pick(canvas.random, [cup, citrus])(canvas);

export type { Canvas };
