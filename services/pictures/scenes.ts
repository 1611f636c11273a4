/*
 * Holds motifs that turn a canvas into SVG markup: stage and tiles, sport, a laughing face, arches
 * and clock, toys, and a faceless person. Four of the exports first pick one of two drawings and
 * then call it with the same canvas, so the pick and the drawing share one random sequence. Shapes
 * are joined from back to front, which makes the order of the terms part of each drawing.
 * Backgrounds follow width and height, while objects keep fixed sizes around x, y.
 */
import { area, box, circle, type Motif, oval, pick, repeat, ring, stroke, turn } from './canvas';

const curtain: Motif = ({ width, height, x, y, colours }) => {
  // Draws one half of the curtain from its outer edge inwards; way is 1 for the left half and -1
  // for the mirrored right half.
  const fold = (left: number, way: number) =>
    repeat(5, (i) => {
      // Strips are 96 wide but only 92 apart, so they overlap and no gap opens at the top. Their
      // lower ends swing outwards, by 34 for the first and 98 for the fifth, which parts the
      // curtain.
      const from = left + way * i * 92;
      return area(
        `M${from} 0 h${way * 96} Q${from + way * 100} ${y + 60} ${from + way * (62 - i * 16)} ${height} h${-way * 96} Q${from + way * 14} ${y} ${from} 0 Z`,
        i % 2 ? colours.accent : colours.mid,
      );
    });
  // Stage and microphone come before the folds, and the scalloped border comes last to cover the
  // folds' upper ends. In wide pictures plain boxes fill the sides; they overlap the folds by 5.
  // At width 1333 the left one is about 52 wide.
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

/**
 * Lays 8 columns by 7 rows around the centre, 2000 by 1750 in all, so a wider or taller canvas
 * shows its background beyond them.
 */
const tiles: Motif = ({ x, y, colours, random }) => {
  const size = 250;
  const set = [colours.dark, colours.mid, colours.warm, colours.accent, colours.light];
  return repeat(56, (i) => {
    const left = x - size * 4 + (i % 8) * size;
    const top = y - size * 3.5 + Math.floor(i / 8) * size;
    // Both colours come from the same set and may be equal, which leaves a plain tile.
    const [ground, front] = [pick(random, set), pick(random, set)];
    // Gives 0 to 5, an index into the six forms below; a form added there needs a larger factor
    // here.
    const form = Math.floor(random() * 6);
    const half = size / 2;
    // All forms are built for each tile and one is taken. In order: disc, quarter disc, two
    // hanging half discs, triangle, a star whose sides bend to the centre, and stripes half as
    // thick as their spacing.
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
    // The extra unit closes hairline gaps between neighbours; tiles drawn later cover it.
    return box(left, top, size + 1, size + 1, ground) + (drawn ?? '');
  });
};

export const culture: Motif = (canvas) => pick(canvas.random, [curtain, tiles])(canvas);

/**
 * One seam and one outer patch are drawn pointing up and then turned in steps of 72 degrees to
 * meet the corners of the middle pentagon. The patch's outer edge is an arc of radius 200, the
 * same as the ball, so changing one radius means changing both.
 */
const pitch: Motif = ({ width, height, x, y, colours }) =>
  repeat(Math.ceil(width / 200) + 1, (i) =>
    i % 2 ? box(i * 200 - 100, 0, 200, height, colours.dark, 0, 'opacity=".13"') : '',
  ) +
  ring(x, y, 330, colours.light, 14, 'opacity=".9"') +
  stroke(`M${x} 0 V${height}`, colours.light, 14, 'opacity=".9"') +
  circle(x + 14, y + 24, 205, colours.dark, 'opacity=".35"') +
  circle(x, y, 200, colours.light) +
  area(
    `M${x} ${y - 76} L${x + 72} ${y - 23} L${x + 45} ${y + 62} L${x - 45} ${y + 62} L${x - 72} ${y - 23} Z`,
    colours.dark,
  ) +
  repeat(5, (i) =>
    turn(
      i * 72,
      x,
      y,
      stroke(`M${x} ${y - 76} V${y - 138}`, colours.dark, 10) +
        area(
          `M${x - 52} ${y - 192} L${x - 38} ${y - 150} L${x} ${y - 130} L${x + 38} ${y - 150} L${x + 52} ${y - 192} A200 200 0 0 0 ${x - 52} ${y - 192} Z`,
          colours.dark,
        ),
    ),
  );

const lanes: Motif = ({ x, y, colours }) =>
  repeat(7, (i) => {
    // The centre lies low on the left, at 80, 1060 in a square picture, so only part of each ring
    // is visible. The smallest lane, 270, still leaves room for the dark disc of 165.
    const r = 900 - i * 105;
    // The index is 0 or 1, so the fallback is never reached; it only satisfies a type check that
    // treats indexed values as possibly undefined.
    const colour = [colours.accent, colours.mid][i % 2] ?? colours.mid;
    return circle(x - 420, y + 560, r, colour) + ring(x - 420, y + 560, r, colours.light, 9);
  }) +
  circle(x - 420, y + 560, 165, colours.dark) +
  circle(x + 235, y - 265, 120, colours.warm) +
  stroke(`M${x + 235} ${y - 265} v-66 M${x + 235} ${y - 265} l42 24`, colours.dark, 15) +
  ring(x + 235, y - 265, 120, colours.dark, 17) +
  box(x + 211, y - 425, 48, 32, colours.dark, 8);

export const sport: Motif = (canvas) => pick(canvas.random, [pitch, lanes])(canvas);

export const comedy: Motif = ({ x, y, colours, random }) => {
  // One value from -12 to 12 moves both pupils, so the eyes look the same way. The shift is small
  // enough to keep the pupils of radius 36 inside the whites of radius 78.
  const look = random() * 24 - 12;
  const eye = (at: number) =>
    circle(at, y - 120, 78, colours.light) +
    circle(at + look, y - 108, 36, colours.dark) +
    circle(at + look + 12, y - 122, 11, colours.light);
  // The rays reach the centre and rely on the face to cover their tips. The tongue ends at y +
  // 270, exactly where the mouth's half circle of radius 215 ends. A last draw decides between
  // eyebrows and a hat.
  return (
    repeat(12, (i) =>
      turn(
        i * 30 + 8,
        x,
        y,
        area(`M${x - 44} ${y - 900} h88 L${x} ${y} Z`, colours.light, 'opacity=".14"'),
      ),
    ) +
    circle(x, y, 360, colours.warm) +
    eye(x - 125) +
    eye(x + 125) +
    area(`M${x - 215} ${y + 55} H${x + 215} A215 215 0 0 1 ${x - 215} ${y + 55} Z`, colours.dark) +
    area(`M${x - 150} ${y + 55} h300 v26 q0 26 -26 26 h-248 q-26 0 -26 -26 Z`, colours.light) +
    oval(x, y + 222, 112, 48, colours.accent) +
    (random() > 0.5
      ? stroke(
          `M${x - 205} ${y - 232} q80 -56 150 -8 M${x + 55} ${y - 240} q72 -48 150 8`,
          colours.dark,
          24,
        )
      : area(
          `M${x - 240} ${y - 290} Q${x} ${y - 430} ${x + 240} ${y - 290} L${x + 60} ${y - 590} Z`,
          colours.accent,
        ) + circle(x + 60, y - 590, 44, colours.light))
  );
};

/**
 * The middle arch, at i = 4, opens from x - 92 to x + 92, so the sun appears centred in it.
 */
const arches: Motif = ({ width, height, x, y, colours }) =>
  circle(x, y - 30, 235, colours.warm) +
  repeat(9, (i) => {
    // Pieces are 268 wide and 260 apart, so the wall has no seams; it runs from x - 1170 to x +
    // 1178.
    const left = x - 1170 + i * 260;
    // Both outlines run in the same direction, so the default fill rule would paint over the
    // opening; evenodd makes it a hole. The opening goes below the canvas, and the dark ground
    // hides its lower part.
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
  // An angle in degrees, not an hour. The minute hand turns twelve times as fast, so the two
  // agree: 75 degrees is half past two, and 75 * 12 = 900 puts the minute hand at 180, pointing
  // down.
  const hour = random() * 360;
  // Marks and hands are drawn upright at twelve and then turned about the centre. Every third mark
  // is longer and in the accent colour. The hands reach 35 and 45 past the centre, where the last
  // disc covers their crossing.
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

/**
 * The ropes come before the envelope and the basket, which hide their upper and lower ends. The
 * envelope's stripes are ovals of the same height, 262, and shrinking width, so they meet at top
 * and bottom.
 */
const balloon: Motif = ({ x, y, colours, random }) =>
  repeat(5, () => {
    // Two draws for each of the five clouds, which may overlap or lie partly outside the picture.
    const [left, top] = [x - 640 + random() * 1150, y - 380 + random() * 820];
    return (
      circle(left, top, 46, colours.light, 'opacity=".5"') +
      circle(left + 58, top - 20, 64, colours.light, 'opacity=".5"') +
      circle(left + 122, top, 44, colours.light, 'opacity=".5"') +
      box(left, top, 122, 46, colours.light, 10, 'opacity=".5"')
    );
  }) +
  stroke(
    `M${x - 150} ${y + 95} L${x - 62} ${y + 262} M${x + 150} ${y + 95} L${x + 62} ${y + 262}`,
    colours.dark,
    8,
  ) +
  circle(x, y - 110, 262, colours.accent) +
  oval(x, y - 110, 172, 262, colours.warm) +
  oval(x, y - 110, 70, 262, colours.light) +
  area(`M${x - 200} ${y + 60} H${x + 200} L${x + 118} ${y + 148} H${x - 118} Z`, colours.accent) +
  box(x - 72, y + 252, 144, 108, colours.dark, 20) +
  box(x - 72, y + 280, 144, 14, colours.warm);

/**
 * Toy blocks are 220 wide and set 224 apart, which leaves a gap of 4 between them. The lower row
 * stands on the ground at y + 340, the upper row ends at y + 116, and the roof starts at y - 108;
 * changing the block size means moving all three levels.
 */
const blocks: Motif = ({ width, height, x, y, colours }) =>
  circle(x + 260, y - 300, 105, colours.warm) +
  box(0, y + 340, width, height, colours.dark) +
  box(x - 320, y + 120, 220, 220, colours.accent, 22) +
  circle(x - 210, y + 230, 62, colours.light) +
  box(x - 96, y + 120, 220, 220, colours.light, 22) +
  area(`M${x + 14} ${y + 165} l74 130 h-148 Z`, colours.accent) +
  box(x + 128, y + 120, 220, 220, colours.mid, 22) +
  box(x + 190, y + 182, 96, 96, colours.warm, 12) +
  box(x - 206, y - 104, 220, 220, colours.mid, 22) +
  ring(x - 96, y + 6, 56, colours.light, 25) +
  area(`M${x + 18} ${y + 116} v-110 a110 110 0 0 1 220 0 v110 Z`, colours.warm) +
  area(`M${x - 216} ${y - 108} L${x - 96} ${y - 300} L${x + 24} ${y - 108} Z`, colours.accent);

export const kids: Motif = (canvas) => pick(canvas.random, [balloon, blocks])(canvas);

/**
 * Skin and hair colours are fixed, so the palette changes only the clothes, accessories and
 * background.
 */
const skins = ['#f6d3bd', '#eebf9f', '#d79f78', '#b97c55', '#8a5a3c', '#65412c'];
const hairs = ['#2a1d1a', '#4b2e20', '#7a4a2b', '#b5793f', '#d9a85c', '#8d8d92', '#a33b2a'];

/** A person without a face: nobody, but somebody. */
export const portrait: Motif = ({ height, x, y, colours, random }) => {
  const skin = pick(random, skins);
  const hair = pick(random, hairs);
  const shirt = pick(random, [colours.accent, colours.light, colours.dark, colours.warm]);
  // Keeps the collar and glasses apart from the shirt: they are dark unless the shirt is, and then
  // warm.
  const trim = shirt === colours.dark ? colours.warm : colours.dark;
  // The middle of the face, which spans from head - 205 to head + 185; hair, ears, beard and
  // accessories hang on it, while the shoulders depend on y.
  const head = y - 75;
  // One number selects from both back and fringe, so the entries at the same position belong
  // together and both lists need six.
  const style = Math.floor(random() * 6);
  // Hair behind the neck and face. Styles 0 and 5 have none; 1 is long, 2 shorter, 3 a bun, and 4
  // sets eleven curls along an arc from 0.93 to 2.07 half turns. As y grows downwards, 1.5 is the
  // crown, and both ends lie slightly below the arc's centre.
  const back = [
    '',
    area(
      `M${x - 198} ${head + 250} Q${x - 232} ${head - 245} ${x} ${head - 245} T${x + 198} ${head + 250} Z`,
      hair,
    ),
    area(
      `M${x - 186} ${head + 100} Q${x - 216} ${head - 240} ${x} ${head - 240} T${x + 186} ${head + 100} Q${x} ${head + 170} ${x - 186} ${head + 100} Z`,
      hair,
    ),
    circle(x + 20, head - 262, 88, hair),
    repeat(11, (i) =>
      circle(
        x + Math.cos(Math.PI * (0.93 + i * 0.114)) * 168,
        head - 70 + Math.sin(Math.PI * (0.93 + i * 0.114)) * 150,
        80,
        hair,
      ),
    ),
    '',
  ][style];
  // Hair over the forehead, added after the face and beard so that it covers the face's upper
  // edge.
  const fringe = [
    area(
      `M${x - 158} ${head - 20} Q${x - 186} ${head - 228} ${x + 10} ${head - 228} T${x + 158} ${head - 30} Q${x + 140} ${head - 120} ${x + 60} ${head - 128} Q${x - 80} ${head - 106} ${x - 128} ${head - 118} Q${x - 150} ${head - 80} ${x - 158} ${head - 20} Z`,
      hair,
    ),
    area(
      `M${x - 160} ${head + 20} Q${x - 178} ${head - 215} ${x} ${head - 215} T${x + 160} ${head + 20} Q${x + 140} ${head - 110} ${x - 40} ${head - 150} Q${x - 130} ${head - 90} ${x - 160} ${head + 20} Z`,
      hair,
    ),
    area(
      `M${x - 160} ${head} Q${x - 170} ${head - 215} ${x} ${head - 215} T${x + 160} ${head} Q${x + 140} ${head - 78} ${x} ${head - 78} T${x - 160} ${head} Z`,
      hair,
    ),
    area(
      `M${x - 158} ${head - 10} Q${x - 168} ${head - 212} ${x} ${head - 212} T${x + 158} ${head - 10} Q${x + 110} ${head - 140} ${x} ${head - 140} T${x - 158} ${head - 10} Z`,
      hair,
    ),
    area(
      `M${x - 158} ${head - 10} Q${x - 190} ${head - 236} ${x} ${head - 236} T${x + 158} ${head - 10} Q${x + 110} ${head - 128} ${x} ${head - 128} T${x - 158} ${head - 10} Z`,
      hair,
    ),
    area(
      `M${x - 158} ${head - 40} Q${x - 164} ${head - 214} ${x} ${head - 214} T${x + 158} ${head - 40} Q${x} ${head - 150} ${x - 158} ${head - 40} Z`,
      hair,
    ),
  ][style];
  // Only the two styles without back hair can have a beard, and only they spend a draw here, so
  // the next value comes later in their sequence.
  const beard = style === 0 || style === 5 ? random() > 0.5 : false;
  // A single value decides both accessories, so they never occur together: above 0.62 gives
  // glasses, below 0.3 headphones, and 0.5 neither.
  const extra = random();
  // The shoulders end 40 below the canvas, so no lower edge shows in any format. Neck, shadow and
  // ears come before the face, which covers their inner parts. The headband's arc has radius 186,
  // and its ends meet the middle of the ear cups at about x - 185 and x + 185.
  return (
    circle(x, y - 20, 400, colours.mid, 'opacity=".75"') +
    (back ?? '') +
    area(
      `M${x - 400} ${height + 40} Q${x - 390} ${y + 262} ${x - 110} ${y + 215} H${x + 110} Q${x + 390} ${y + 262} ${x + 400} ${height + 40} Z`,
      shirt,
    ) +
    area(`M${x - 72} ${head + 90} h144 v170 q-72 92 -144 0 Z`, skin) +
    area(`M${x - 72} ${head + 150} q72 62 144 0 v34 q-72 62 -144 0 Z`, '#000000', 'opacity=".13"') +
    area(
      `M${x - 118} ${y + 214} Q${x} ${y + 352} ${x + 118} ${y + 214} L${x + 84} ${y + 206} Q${x} ${y + 300} ${x - 84} ${y + 206} Z`,
      trim,
      'opacity=".85"',
    ) +
    circle(x - 156, head + 6, 32, skin) +
    circle(x + 156, head + 6, 32, skin) +
    area(
      `M${x - 155} ${head - 50} Q${x - 155} ${head - 205} ${x} ${head - 205} T${x + 155} ${head - 50} Q${x + 155} ${head + 185} ${x} ${head + 185} T${x - 155} ${head - 50} Z`,
      skin,
    ) +
    (beard
      ? area(
          `M${x - 153} ${head + 2} Q${x - 140} ${head + 202} ${x} ${head + 202} T${x + 153} ${head + 2} Q${x + 112} ${head + 92} ${x + 60} ${head + 74} Q${x} ${head + 58} ${x - 60} ${head + 74} Q${x - 112} ${head + 92} ${x - 153} ${head + 2} Z`,
          hair,
        )
      : '') +
    (fringe ?? '') +
    (extra > 0.62
      ? ring(x - 68, head + 2, 50, trim, 11) +
        ring(x + 68, head + 2, 50, trim, 11) +
        stroke(`M${x - 18} ${head - 4} q18 -13 36 0`, trim, 11)
      : '') +
    (extra < 0.3
      ? stroke(
          `M${x - 186} ${head + 10} V${head - 40} a186 186 0 0 1 372 0 V${head + 10}`,
          colours.dark,
          27,
        ) +
        box(x - 218, head - 44, 66, 124, colours.accent, 32) +
        box(x + 152, head - 44, 66, 124, colours.accent, 32)
      : '')
  );
};
