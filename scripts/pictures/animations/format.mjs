/** Functions that create the parts of an animation file. */
import svgpath from 'svgpath';

const [WIDTH, HEIGHT] = [1125, 2436];
export const MIDDLE = [WIDTH / 2, HEIGHT / 2];

/** 200 of 375 points: a little wider than the still logo on the launch picture. */
export const MARK_WIDTH = 600;

const round = (value) => Math.round(value * 100) / 100;

const still = (k) => ({ a: 0, k });

/** Slows down gradually towards the end of a movement. */
const arriving = { o: { x: [0.2], y: [0] }, i: { x: [0.1], y: [1] } };
/** Starts and ends slowly, for parts that move from one place to another. */
const travelling = { o: { x: [0.55], y: [0] }, i: { x: [0.15], y: [1] } };
const even = { o: { x: [0.33], y: [0.33] }, i: { x: [0.67], y: [0.67] } };
const swinging = { o: { x: [0.35], y: [0] }, i: { x: [0.45], y: [1] } };
const curves = { arriving, travelling, even, swinging };

/** An animated value: the name of a curve, then pairs of frame and value. */
export const moving = (curve, ...steps) => ({
  a: 1,
  k: steps.map(([t, value], index) => ({
    t,
    s: [value].flat().map(round),
    ...(index < steps.length - 1 ? curves[curve] : {}),
  })),
});

const property = (value) => (value?.a === undefined ? still(value) : value);

/** Adds the third dimension, which layers need. */
const deepen = (value, depth) => {
  const { a, k } = property(value);
  return { a, k: a === 1 ? k.map((key) => ({ ...key, s: [...key.s, depth] })) : [...k, depth] };
};

const place = ({ anchor = [0, 0], at = [0, 0], size = [100, 100], opacity = 100 }) => ({
  a: property(anchor),
  p: property(at),
  s: property(size),
  o: property(opacity),
});

/** Accepts "#f09" and "#ff0099". */
const toColor = (hex) => [
  ...(hex.length < 7 ? [...hex.slice(1)].map((digit) => digit + digit) : hex.match(/[^#]./g)).map(
    (part) => Math.round((parseInt(part, 16) / 255) * 10_000) / 10_000,
  ),
  1,
];

export const fill = (hex, rule) => ({
  ty: 'fl',
  c: still(toColor(hex)),
  o: still(100),
  r: rule === 'evenodd' ? 2 : 1,
});

export const stroke = (hex, width) => ({
  ty: 'st',
  c: still(toColor(hex)),
  o: still(100),
  w: still(width),
  lc: 2,
  lj: 2,
});

export const rectangle = ({ at = [0, 0], size, corner = 0 }) => ({
  ty: 'rc',
  d: 1,
  p: property(at),
  s: property(size),
  r: property(corner),
});

/** `slant` is in degrees and moves the upper edge to the right. */
export const group = (name, items, { slant = 0, ...placement } = {}) => ({
  ty: 'gr',
  nm: name,
  it: [
    ...items,
    { ty: 'tr', ...place(placement), r: still(0), sk: still(slant), sa: still(0), nm: 'Transform' },
  ],
});

/** One closed outline for each part of a drawing. */
export const outlines = (d) => {
  const found = [];
  const line = (x, y) => {
    const { v, i, o } = found.at(-1);
    v.push([x, y]);
    i.push([0, 0]);
    o.push([0, 0]);
  };
  const curve = (fromX, fromY, toX, toY, x, y) => {
    const { v, i, o } = found.at(-1);
    const [lastX, lastY] = v.at(-1);
    o[o.length - 1] = [fromX - lastX, fromY - lastY];
    line(x, y);
    i[i.length - 1] = [toX - x, toY - y];
  };
  svgpath(d)
    .abs()
    .unshort()
    .unarc()
    .iterate(([command, ...n], _, x, y) => {
      if (command === 'M') {
        found.push({ i: [], o: [], v: [], c: true });
        line(...n);
      } else if (command === 'L') line(...n);
      else if (command === 'H') line(n[0], y);
      else if (command === 'V') line(x, n[0]);
      else if (command === 'C') curve(...n);
      else if (command === 'Q') {
        const [middleX, middleY, endX, endY] = n;
        const near = (from, middle) => from + ((middle - from) * 2) / 3;
        const [toX, toY] = [near(endX, middleX), near(endY, middleY)];
        curve(near(x, middleX), near(y, middleY), toX, toY, endX, endY);
      }
    });
  const tidy = (points) => points.map((point) => point.map(round));
  return found.map(({ i, o, v, c }) => ({
    ty: 'sh',
    ks: still({ i: tidy(i), o: tidy(o), v: tidy(v), c }),
  }));
};

/** The parts of a drawing that form one letter, including its holes. */
export const pick = (d, parts) => {
  const all = d.match(/M[^M]+/g);
  return parts.map((part) => all[part]).join('');
};

/** Layers are numbered from the top. `turn` is {rx} or {ry}: a rotation in three dimensions. */
export const layer = ({
  index,
  name,
  parent,
  shapes,
  turn,
  matte,
  isMatte,
  length,
  anchor = [0, 0],
  at = [0, 0],
  size = [100, 100],
  opacity,
}) => ({
  ddd: turn ? 1 : 0,
  ind: index,
  ty: 4,
  nm: name,
  ...(parent ? { parent } : {}),
  sr: 1,
  ks: {
    ...place({ anchor: deepen(anchor, 0), at: deepen(at, 0), size: deepen(size, 100), opacity }),
    ...(turn
      ? { rx: still(0), ry: still(0), rz: still(0), or: still([0, 0, 0]), ...turn }
      : { r: still(0) }),
  },
  ao: 0,
  ...(isMatte ? { td: 1 } : {}),
  ...(matte ? { tt: 2 } : {}),
  shapes,
  ip: 0,
  op: length,
  st: 0,
  bm: 0,
});

const markers = [
  ['Zeichen', 0],
  ['Schrift', 24],
  ['Ende', 64],
];

export const file = (name, layers) => ({
  v: '5.6.4',
  fr: 60,
  ip: 0,
  op: layers[0].op,
  w: WIDTH,
  h: HEIGHT,
  nm: name,
  ddd: Math.max(...layers.map(({ ddd }) => ddd)),
  assets: [],
  layers,
  markers: markers.map(([cm, tm]) => ({ tm, cm, dr: 0 })),
});
