/*
 * Returns SVG markup for a head and shoulders with random skin, hair, shirt and accessories. All
 * choices are made first, then the layers are joined from back to front. A single style number
 * selects both the hair behind the head and the hair over the forehead, so the two always match.
 * Positions on the head are measured from one shared height, which lets the head move as a unit.
 */
import { type Motif, area, box, circle, pick, repeat, ring, stroke } from '../canvas';

/** Skin colours, each with hair colours that contrast with it. */
const people = [
  { skin: '#f6d3bd', hairs: ['#2a1d1a', '#4b2e20', '#7a4a2b', '#b5793f', '#a33b2a', '#8d8d92'] },
  { skin: '#eebf9f', hairs: ['#2a1d1a', '#4b2e20', '#7a4a2b', '#a33b2a', '#6f6f76'] },
  { skin: '#d79f78', hairs: ['#1f1513', '#3a2318', '#5a3320'] },
  { skin: '#b97c55', hairs: ['#1a1110', '#2e1b13'] },
  { skin: '#8a5a3c', hairs: ['#17100e', '#241611', '#c9c6c2'] },
  { skin: '#65412c', hairs: ['#140d0c', '#c9c6c2'] },
];

/** A person without a face, so that it resembles nobody. */
export const portrait: Motif = ({ height, x, y, colours, random }) => {
  // Hair is taken from the chosen person's own list, which keeps the pairs in the table intact.
  // Each list needs at least one colour.
  const { skin, hairs } = pick(random, people);
  const hair = pick(random, hairs);
  const shirt = pick(random, [colours.accent, colours.light, colours.dark, colours.warm]);
  // Neckline and glasses use this colour. It is dark unless the shirt is dark, so that the trim
  // doesn't vanish into the shirt.
  const trim = shirt === colours.dark ? colours.warm : colours.dark;
  const head = y - 75;
  // A whole number from 0 to 5, used as the index of both lists below. They must keep the same
  // length and order.
  const style = Math.floor(random() * 6);
  // Hair behind the head: nothing for styles 0 and 5, otherwise two long shapes, a bun and a ring
  // of curls. The curls run from 0.93π to 2.07π, which is over the top of the head from one side
  // to the other. In the long shapes, T mirrors the previous control point, so the right half
  // follows the left.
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
  // Hair over the forehead, in the same order as the list above. Unlike that list it has a shape
  // for every style.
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
  // Only the two styles without hair at the back can have a beard. The random number is drawn just
  // for them, so the next call gets a different one in the sequence for these styles.
  const beard = style === 0 || style === 5 ? random() > 0.5 : false;
  // One number decides both accessories, so they never appear together: above 0.62 gives glasses,
  // below 0.3 headphones, and anything between neither.
  const extra = random();
  // The order matters here. Back hair goes behind the shirt and neck, the neck shadow comes before
  // the face so that the chin covers its upper part, and the beard and fringe lie on the skin.
  // Glasses and headphones come last, on top of the hair.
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
