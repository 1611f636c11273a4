import {
  area,
  box,
  type Canvas,
  circle,
  createRandom,
  type Motif,
  pick,
  repeat,
  ring,
} from './canvas';
import { city, nature, travel } from './landscapes';
import { palettesOf } from './palettes';
import { comedy, culture, history, kids, portrait, sport } from './scenes';
import { food, literature, music, news, radio, science } from './things';

const motifs: Readonly<Record<string, Motif>> = {
  music,
  news,
  nature,
  city,
  culture,
  sport,
  comedy,
  history,
  science,
  food,
  kids,
  radio,
  literature,
  travel,
  portrait,
};

/** Covers of records: few forms, strong colours. */
const cover: Motif = (canvas) => {
  const { x, y, width, height, colours, random } = canvas;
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

/** Waves from a transmitter: what stands in when a document has no picture of its own. */
const station: Motif = ({ x, y, colours }) =>
  repeat(6, (i) =>
    ring(x, y, 130 + i * 95, colours.light, 34 - i * 4, `opacity="${(0.8 - i * 0.12).toFixed(2)}"`),
  ) + circle(x, y, 74, colours.warm);

/** Behind a single thing there is room for one of these. */
const grounds: readonly Motif[] = [
  () => '',
  () => '',
  ({ x, y, colours, width }) =>
    repeat(12, (i) =>
      box(
        x - width + i * 260,
        y - 1600,
        120,
        3200,
        colours.light,
        0,
        'opacity=".09" transform="rotate(35 ' + Math.round(x) + ' ' + Math.round(y) + ')"',
      ),
    ),
  ({ x, y, colours }) =>
    repeat(150, (i) =>
      circle(
        x - 840 + (i % 15) * 120,
        y - 540 + Math.floor(i / 15) * 120,
        13,
        colours.light,
        'opacity=".2"',
      ),
    ),
  ({ width, height, x, y, colours }) =>
    area(
      `M0 ${height} V${y + 190} Q${x} ${y - 20} ${width} ${y + 130} V${height} Z`,
      colours.dark,
      'opacity=".28"',
    ),
  ({ width, y, colours }) =>
    circle(width * 0.12, y + 420, 420, colours.mid, 'opacity=".4"') +
    circle(width * 0.95, y - 430, 330, colours.mid, 'opacity=".4"'),
];

const things = new Set(['music', 'news', 'science', 'food', 'radio', 'comedy']);

/** Moves a thing a little, so that episodes of one programme are kin but no twins. */
const place = (canvas: Canvas, motif: Motif): string => {
  const { x, y, random } = canvas;
  const ground = pick(random, grounds)(canvas);
  const size = 0.82 + random() * 0.3;
  const [left, top] = [x + (random() - 0.5) * 110, y + (random() - 0.5) * 90];
  const way = random() > 0.5 ? 1 : -1;
  const move = [left - x * size * way, top - y * size, size * way, size].map((value) =>
    value.toFixed(2),
  );
  return `${ground}<g transform="matrix(${move[2]} 0 0 ${move[3]} ${move[0]} ${move[1]})">${motif(canvas)}</g>`;
};

const emblem: Motif = ({ x, y, colours, random }) => {
  const shield = `M${x - 330} ${y - 390} H${x + 330} V${y + 40} Q${x + 330} ${y + 320} ${x} ${y + 440} Q${x - 330} ${y + 320} ${x - 330} ${y + 40} Z`;
  const split = pick(random, [
    box(x, y - 390, 330, 900, colours.accent),
    repeat(3, (i) => box(x - 270 + i * 220, y - 390, 110, 900, colours.accent)),
    area(
      `M${x - 330} ${y + 200} L${x + 330} ${y - 300} V${y + 60} L${x - 330} ${y + 500} Z`,
      colours.accent,
    ),
    box(x - 330, y - 130, 660, 200, colours.accent),
  ]);
  return (
    `<clipPath id="c"><path d="${shield}"/></clipPath><g clip-path="url(#c)">${area(shield, colours.dark)}${split}</g>` +
    area(shield, 'none', `stroke="${colours.warm}" stroke-width="34"`) +
    circle(x, y - 10, 118, colours.light) +
    ring(x, y - 10, 118, colours.dark, 15) +
    circle(x, y - 10, 42, colours.dark)
  );
};

const badge =
  (label: string): Motif =>
  ({ x, y, colours }) =>
    box(0, 0, 1000, 1000, colours.dark) +
    ring(x, y, 452, colours.accent, 56) +
    `<text x="${x}" y="${y}" dy=".36em" text-anchor="middle" font-family="system-ui,Helvetica,Arial,sans-serif" font-weight="800" font-size="${label.length > 1 ? 400 : 560}" fill="${colours.light}">${escapeText(label)}</text>`;

const escapeText = (text: string): string =>
  text.replace(/[<&>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const ratios: readonly (readonly [RegExp, number])[] = [
  [/square|podcast|^\d+$/i, 1],
  [/9x16|story/i, 9 / 16],
  [/hochformat|portrait|portraet/i, 8 / 9],
  [/3x4|poster/i, 3 / 4],
  [/4x3|hintergrundl$/i, 4 / 3],
  [/bannerhoch/i, 32 / 9],
  [/banner-24|stageonly/i, 8 / 3],
  [/banner/i, 64 / 9],
  [/panorama/i, 121 / 36],
];

const ratioOf = (variant: string): number =>
  ratios.find(([pattern]) => pattern.test(variant))?.[1] ?? 16 / 9;

/** The drawing of a key such as "qrx2.music-jazznacht", in the shape of an image variant. */
export const drawPicture = (key: string, variant: string): string => {
  const [, owner = '', name = key] = /^(\w+)\.(.*)$/.exec(key) ?? [];
  const topic = name.split('-')[0] ?? '';
  const random = createRandom(name);
  const ratio = ratioOf(variant);
  const width = ratio < 1 ? 1000 : 1000 * ratio;
  const height = ratio < 1 ? 1000 / ratio : 1000;
  const found = pick(random, palettesOf(topic === 'cover' ? '' : owner));
  const isSwapped = random() > 0.5 && topic !== 'badge';
  const colours = isSwapped ? { ...found, warm: found.accent, accent: found.warm } : found;
  const canvas: Canvas = { width, height, x: width / 2, y: height / 2, colours, random };
  const special: Record<string, Motif> = { cover, emblem, badge: badge(name.split('-')[1] ?? '') };
  const motif = special[topic] ?? motifs[topic] ?? station;
  const drawing = things.has(topic) ? place(canvas, motif) : motif(canvas);
  const lit = Math.round(20 + random() * 60);
  const size = [width, height].map((side) => Math.round(side));
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size.join(' ')}" width="${size[0]}" height="${size[1]}">` +
    `<defs><linearGradient id="s" x1="0" y1="0" x2=".35" y2="1"><stop stop-color="${colours.sky[0]}"/><stop offset="1" stop-color="${colours.sky[1]}"/></linearGradient>` +
    `<radialGradient id="l" cx="${lit}%" cy="10%" r="95%"><stop stop-color="#fff" stop-opacity=".2"/><stop offset=".6" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#000" stop-opacity=".12"/></radialGradient></defs>` +
    (topic === 'emblem'
      ? drawing
      : `<rect width="100%" height="100%" fill="url(#s)"/>${drawing}<rect width="100%" height="100%" fill="url(#l)"/>`) +
    '</svg>'
  );
};
