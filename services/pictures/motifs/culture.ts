/*
 * Draws scenes from stage, music and art as SVG markup and picks one per call. Local helpers build
 * the repeated parts, such as curtain folds, faces and framed pictures, from a position and a few
 * settings. Their results are joined back to front, so the order decides what covers what. The
 * scenes that vary take their random values from the canvas, the source also used for the pick.
 */
import { type Motif, area, box, circle, oval, pick, repeat, stroke, turn } from '../canvas';

const curtain: Motif = ({ width, height, x, y, colours }) => {
  // way is 1 for the left curtain and -1 for the right, which mirrors each offset. Strips are 96
  // wide but 92 apart, so they overlap by 4. The hem swings further outwards with each strip
  // towards the middle.
  const fold = (left: number, way: number) =>
    repeat(5, (i) => {
      const from = left + way * i * 92;
      return area(
        `M${from} 0 h${way * 96} Q${from + way * 100} ${y + 60} ${from + way * (62 - i * 16)} ${height} h${-way * 96} Q${from + way * 14} ${y} ${from} 0 Z`,
        i % 2 ? colours.accent : colours.mid,
      );
    });
  // The curtains come after the stage to frame it. On canvases wider than 1300, plain panels fill
  // the space outside them, overlapping by 5 to hide the joint. The top row starts at -80 and has
  // one extra piece, so it also covers the right edge.
  return (
    area(
      `M${x - 70} 0 L${x + 70} 0 L${x + 330} ${y + 340} L${x - 330} ${y + 340} Z`,
      colours.light,
      'opacity=".28"',
    ) +
    box(0, y + 330, width, height, colours.dark) +
    oval(x, y + 345, 330, 62, colours.warm) +
    stroke(`M${x} ${y + 340} V${y + 30}`, colours.dark, 15) +
    stroke(`M${x - 80} ${y + 345} h160`, colours.dark, 15) +
    box(x - 34, y - 60, 68, 120, colours.dark, 34) +
    fold(x - 620, 1) +
    fold(x + 620, -1) +
    (width > 1300
      ? box(0, 0, x - 615, height, colours.mid) + box(x + 615, 0, width, height, colours.mid)
      : '') +
    repeat(Math.ceil(width / 160) + 1, (i) =>
      area(
        `M${i * 160 - 80} 0 h160 v50 a80 74 0 0 1 -160 0 Z`,
        i % 2 ? colours.accent : colours.mid,
      ),
    )
  );
};

const tiles: Motif = ({ x, y, colours, random }) => {
  const size = 250;
  const set = [colours.dark, colours.mid, colours.warm, colours.accent, colours.light];
  // The 56 tiles form 8 columns and 7 rows centred on x, y. Index 10, for example, is column 2 in
  // row 1.
  return repeat(56, (i) => {
    const left = x - size * 4 + (i % 8) * size;
    const top = y - size * 3.5 + Math.floor(i / 8) * size;
    // The two picks are independent and can give the same colour, which leaves a plain tile.
    const [ground, front] = [pick(random, set), pick(random, set)];
    const form = Math.floor(random() * 6);
    const half = size / 2;
    // All six forms are built for each tile and one is taken by index. None of them draws a random
    // value, so the choice of form does not affect the tiles that follow.
    const drawn = [
      circle(left + half, top + half, half * 0.78, front),
      area(
        `M${left} ${top + size} A${size} ${size} 0 0 1 ${left + size} ${top} V${top + size} Z`,
        front,
      ),
      area(
        `M${left} ${top} A${half} ${half} 0 0 0 ${left + size} ${top} Z M${left} ${top + half} A${half} ${half} 0 0 0 ${left + size} ${top + half} Z`,
        front,
      ),
      area(`M${left} ${top} L${left + size} ${top + size} H${left} Z`, front),
      area(
        `M${left + half} ${top} Q${left + half} ${top + half} ${left + size} ${top + half} Q${left + half} ${top + half} ${left + half} ${top + size} Q${left + half} ${top + half} ${left} ${top + half} Q${left + half} ${top + half} ${left + half} ${top} Z`,
        front,
      ),
      repeat(4, (k) => box(left, top + k * (size / 4), size, size / 8, front)),
    ][form];
    // The extra unit makes neighbouring tiles overlap, so no thin line shows between them.
    return box(left, top, size + 1, size + 1, ground) + (drawn ?? '');
  });
};

const mask: Motif = ({ x, y, colours, random }) => {
  // way bends the mouth: 1 pulls its curve down into a smile, -1 pushes it up into a frown. The
  // eyes are the same in both cases.
  const face = (left: number, top: number, colour: string, way: number, tilt: number) =>
    turn(
      tilt,
      left,
      top,
      area(
        `M${left - 210} ${top - 230} Q${left} ${top - 290} ${left + 210} ${top - 230} Q${left + 230} ${top + 130} ${left} ${top + 290} Q${left - 230} ${top + 130} ${left - 210} ${top - 230} Z`,
        colour,
      ) +
        area(
          `M${left - 140} ${top - 80} q55 -70 110 0 q-55 34 -110 0 Z M${left + 30} ${top - 80} q55 -70 110 0 q-55 34 -110 0 Z`,
          colours.dark,
        ) +
        area(
          `M${left - 105} ${top + 95} Q${left} ${top + 95 + way * 130} ${left + 105} ${top + 95} Q${left} ${top + 95 + way * 45} ${left - 105} ${top + 95} Z`,
          colours.dark,
        ),
    );
  // Swaps the sides of the two faces and reverses their tilts. The smiling one is drawn second and
  // so lies in front in either case.
  const side = random() > 0.5 ? 1 : -1;
  return (
    face(x + side * 165, y - 60, colours.accent, -1, side * 14) +
    face(x - side * 145, y + 60, colours.light, 1, side * -12)
  );
};

/**
 * The tilt of 12 to 34 degrees applies to the whole group, so the strings stay on the neck. They
 * are 10 apart, from x - 15 to x + 15, within a neck 52 wide.
 */
const cello: Motif = ({ x, y, colours, random }) =>
  turn(
    12 + random() * 22,
    x,
    y,
    area(
      `M${x} ${y - 130} C${x + 190} ${y - 130} ${x + 170} ${y + 30} ${x + 105} ${y + 75} C${x + 90} ${y + 110} ${x + 235} ${y + 120} ${x + 215} ${y + 260} C${x + 200} ${y + 400} ${x - 200} ${y + 400} ${x - 215} ${y + 260} C${x - 235} ${y + 120} ${x - 90} ${y + 110} ${x - 105} ${y + 75} C${x - 170} ${y + 30} ${x - 190} ${y - 130} ${x} ${y - 130} Z`,
      colours.warm,
    ) +
      box(x - 26, y - 420, 52, 560, colours.dark, 20) +
      circle(x, y - 440, 42, colours.dark) +
      repeat(4, (i) => stroke(`M${x - 15 + i * 10} ${y - 400} V${y + 290}`, colours.light, 3)) +
      box(x - 62, y + 205, 124, 20, colours.light, 8) +
      stroke(
        `M${x - 118} ${y + 140} q-34 50 0 100 M${x + 118} ${y + 140} q34 50 0 100`,
        colours.dark,
        13,
      ) +
      stroke(`M${x - 380} ${y + 40} L${x + 400} ${y + 170}`, colours.light, 15),
  );

const gallery: Motif = ({ width, height, x, y, colours, random }) => {
  const set = [colours.accent, colours.mid, colours.warm, colours.light];
  // The dark box extends 20 beyond the picture on each side as its border. The circle's centre
  // lies at 30 to 70 percent of the width and its radius is 22 percent, so it stays between the
  // side edges.
  const frame = (left: number, top: number, wide: number, tall: number) =>
    box(left - 20, top - 20, wide + 40, tall + 40, colours.dark, 5) +
    box(left, top, wide, tall, pick(random, set)) +
    circle(
      left + wide * (0.3 + random() * 0.4),
      top + tall * 0.42,
      wide * 0.22,
      pick(random, set),
    ) +
    area(
      `M${left} ${top + tall} V${top + tall * 0.72} Q${left + wide * 0.5} ${top + tall * 0.45} ${left + wide} ${top + tall * 0.8} V${top + tall} Z`,
      pick(random, set),
    );
  // The visitor comes last, in front of the pictures.
  return (
    box(0, y + 330, width, height, colours.dark, 0, 'opacity=".55"') +
    frame(x - 420, y - 280, 250, 330) +
    frame(x - 105, y - 330, 360, 260) +
    frame(x + 320, y - 200, 170, 230) +
    frame(x - 85, y + 15, 200, 150) +
    circle(x + 240, y + 120, 42, colours.dark) +
    area(`M${x + 175} ${y + 420} V${y + 225} q65 -92 130 0 V${y + 420} Z`, colours.dark)
  );
};

export const culture: Motif = (canvas) =>
  pick(canvas.random, [curtain, tiles, mask, cello, gallery])(canvas);
