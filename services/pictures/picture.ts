/*
 * Turns a text key and a variant name into a complete SVG picture. The key yields owner, topic and
 * the random sequence, the variant only the proportions; from these come the palette, the canvas
 * and the motif, whose markup is set between a sky gradient and a light effect. The palette
 * choice, colour swap, placement and motif take their values from one sequence in turn, so adding,
 * removing or moving a draw changes what the later steps receive.
 */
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
import { city } from './motifs/city';
import { comedy } from './motifs/comedy';
import { crime } from './motifs/crime';
import { culture } from './motifs/culture';
import { cover } from './motifs/cover';
import { food } from './motifs/food';
import { history } from './motifs/history';
import { kids } from './motifs/kids';
import { literature } from './motifs/literature';
import { music } from './motifs/music';
import { nature } from './motifs/nature';
import { news } from './motifs/news';
import { portrait } from './motifs/portrait';
import { radio } from './motifs/radio';
import { science } from './motifs/science';
import { badge, emblem, leaf } from './motifs/signs';
import { sea } from './motifs/sea';
import { sport } from './motifs/sport';
import { travel } from './motifs/travel';
import { palettesOf } from './palettes';

/**
 * The property names are the topics looked up in keys, so renaming one changes which keys reach
 * it.
 */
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
  crime,
  travel,
  sea,
  portrait,
};

/**
 * Lists only the entries above: the special motifs in drawPicture and the fallback are not among
 * them.
 */
export const topics = Object.keys(motifs);

/** Radio waves, the default for documents without a motif. */
const station: Motif = ({ x, y, colours }) =>
  repeat(6, (i) =>
    ring(x, y, 130 + i * 95, colours.light, 34 - i * 4, `opacity="${(0.8 - i * 0.12).toFixed(2)}"`),
  ) + circle(x, y, 74, colours.warm);

/** Background shapes for motifs with a single object. */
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

/**
 * Topics that go through place; the other motifs are drawn straight onto the canvas.
 */
const things = new Set(['music', 'news', 'science', 'food', 'radio', 'comedy']);

/** Motifs whose colours may change; others, such as the sun or a lemon, keep theirs. */
const recoloured = new Set(['music', 'news', 'science', 'radio', 'comedy', 'literature', 'kids']);

/** Varies position and size, so that episodes of one programme look similar but not identical. */
const place = (canvas: Canvas, motif: Motif): string => {
  // The ground stays outside the transformed group, so shifting or mirroring the motif leaves it
  // filling the picture.
  const { x, y, random } = canvas;
  const ground = pick(random, grounds)(canvas);
  // Gives 0.82 to 1.12; the centre then moves by up to 55 sideways and 45 up or down.
  const size = 0.82 + random() * 0.3;
  const [left, top] = [x + (random() - 0.5) * 110, y + (random() - 0.5) * 90];
  const way = random() > 0.5 ? 1 : -1;
  // The offsets make the centre land on left, top after scaling, and a negative way mirrors the
  // motif. With x = 500, size 1, way -1 and left 520, the offset is 1020, and -500 + 1020 gives
  // 520.
  const move = [left - x * size * way, top - y * size, size * way, size].map((value) =>
    value.toFixed(2),
  );
  return `${ground}<g transform="matrix(${move[2]} 0 0 ${move[3]} ${move[0]} ${move[1]})">${motif(canvas)}</g>`;
};

/**
 * The first match wins, so narrow patterns must precede wide ones: 'bannerhoch' also matches
 * /banner/ and would otherwise become 64:9. A name made only of digits counts as square.
 */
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

/** Draws the picture for a key such as "qrx2.music-jazznacht", in an image variant's format. */
export const drawPicture = (key: string, variant: string): string => {
  // "qrx2.music-jazznacht" gives the owner qrx2 and the name music-jazznacht. Without a dot after
  // the leading word the pattern fails, and the whole key becomes the name.
  const [, owner = '', name = key] = /^(\w+)\.(.*)$/.exec(key) ?? [];
  const topic = name.split('-')[0] ?? '';
  // Seeded with the name alone, so neither the owner nor the variant alters the sequence.
  const random = createRandom(name);
  const ratio = ratioOf(variant);
  // The shorter side is always 1000, so motifs can use fixed sizes: 16:9 gives about 1778 by 1000,
  // and 3:4 gives 1000 by about 1333.
  const width = ratio < 1 ? 1000 : 1000 * ratio;
  const height = ratio < 1 ? 1000 / ratio : 1000;
  const found = pick(random, palettesOf(topic === 'cover' ? '' : owner));
  // The draw comes before the topic check so that it is spent for every topic; the other way
  // round, editing recoloured would shift the later draws.
  const isSwapped = random() > 0.5 && recoloured.has(topic);
  // Makes a copy, because the palette object is shared by later pictures.
  const colours = isSwapped ? { ...found, warm: found.accent, accent: found.warm } : found;
  const canvas: Canvas = { width, height, x: width / 2, y: height / 2, colours, random };
  // These win over motifs of the same name. The part after the first hyphen is their text, so
  // calendar-07 shows 7.
  const special: Record<string, Motif> = {
    cover,
    emblem,
    badge: badge(name.split('-')[1] ?? ''),
    calendar: leaf(name.split('-')[1] ?? ''),
  };
  const motif = special[topic] ?? motifs[topic] ?? station;
  const drawing = things.has(topic) ? place(canvas, motif) : motif(canvas);
  // Drawn after the motif, so the highlight's place, 20 to 80 percent across, doesn't disturb the
  // drawing.
  const lit = Math.round(20 + random() * 60);
  const size = [width, height].map((side) => Math.round(side));
  // An emblem gets neither sky nor light, which leaves the area around the shield transparent.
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
