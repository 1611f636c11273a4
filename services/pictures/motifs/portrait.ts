import { type Motif, area, box, circle, pick, repeat, ring, stroke } from '../canvas';

const skins = ['#f6d3bd', '#eebf9f', '#d79f78', '#b97c55', '#8a5a3c', '#65412c'];

const hairs = ['#2a1d1a', '#4b2e20', '#7a4a2b', '#b5793f', '#d9a85c', '#8d8d92', '#a33b2a'];

/** A person without a face: nobody, but somebody. */
export const portrait: Motif = ({ height, x, y, colours, random }) => {
  const skin = pick(random, skins);
  const hair = pick(random, hairs);
  const shirt = pick(random, [colours.accent, colours.light, colours.dark, colours.warm]);
  const trim = shirt === colours.dark ? colours.warm : colours.dark;
  const head = y - 75;
  const style = Math.floor(random() * 6);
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
  const beard = style === 0 || style === 5 ? random() > 0.5 : false;
  const extra = random();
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
