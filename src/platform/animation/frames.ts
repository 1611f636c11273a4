/*
 * Turns one frame of an animation file into path data, matrices, colours and opacities, without
 * drawing anything itself. `drawFrame` finds the matrix of each drawn layer through its chain of
 * parents, then `drawGroup` walks down the nested groups and hands matrix and opacity on. Animated
 * values go through `read`, which interpolates between keyframes. The only state is a cache of
 * converted outlines, so a frame can be asked for in any order.
 */
import type {
  AnimationFile,
  DrawnLayer,
  DrawnShape,
  Item,
  Keyframe,
  Layer,
  Matrix,
  Placement,
  Property,
} from './types';

const DEGREE = Math.PI / 180;
const IDENTITY: Matrix = [1, 0, 0, 1, 0, 0];

const first = (value: number | number[] = 0): number => [value].flat()[0] ?? 0;

/**
 * One coordinate of a cubic Bézier curve from 0 to 1, where `from` and `to` belong to its two
 * control points.
 */
const bezier = (from: number, to: number, at: number): number =>
  3 * from * at * (1 - at) ** 2 + 3 * to * at ** 2 * (1 - at) + at ** 3;

/** Converts the elapsed share of the time between two keyframes to the share of the change. */
const ease = (share: number, { o, i }: Keyframe): number => {
  if (!o || !i) return share;
  let [low, high] = [0, 1];
  // The share of time is the curve's x, but the formula needs the position along the curve. It is
  // found by halving the range 14 times, to within 1/16384, which relies on x growing along the
  // curve.
  for (let step = 0; step < 14; step += 1) {
    const middle = (low + high) / 2;
    if (bezier(first(o.x), first(i.x), middle) < share) low = middle;
    else high = middle;
  }
  return bezier(first(o.y), first(i.y), (low + high) / 2);
};

const read = (property: Property | undefined, frame: number, initial: number[]): number[] => {
  if (!property) return initial;
  if (property.a === 0) return [property.k].flat();
  const keys = property.k;
  const after = keys.findIndex(({ t }) => t > frame);
  // Before the first keyframe this is the first one, and after the last it is the last, so the
  // value holds at both ends.
  const from = keys.at(after < 0 ? -1 : Math.max(after - 1, 0))!;
  const to = keys[after];
  // Beyond this line `frame` lies strictly between the two times, so the division can't be by
  // zero.
  if (!to || frame <= from.t) return from.s;
  const way = ease((frame - from.t) / (to.t - from.t), from);
  return from.s.map((value, index) => value + (to.s[index]! - value) * way);
};

const readNumber = (property: Property | undefined, frame: number, initial = 0): number =>
  read(property, frame, [initial])[0]!;

/**
 * The result applies `n` first, then `m`. A shift by 5 inside a doubled layer therefore moves it
 * by 10.
 */
const multiply = (m: Matrix, n: Matrix): Matrix => [
  m[0] * n[0] + m[2] * n[1],
  m[1] * n[0] + m[3] * n[1],
  m[0] * n[2] + m[2] * n[3],
  m[1] * n[2] + m[3] * n[3],
  m[0] * n[4] + m[2] * n[5] + m[4],
  m[1] * n[4] + m[3] * n[5] + m[5],
];

/** A 3D rotation about the x or y axis is drawn without perspective, by scaling the layer. */
const place = (placement: Placement, frame: number): Matrix => {
  const [anchorX = 0, anchorY = 0] = read(placement.a, frame, []);
  const [x = 0, y = 0] = read(placement.p, frame, []);
  // Scale is a percentage. An absent property is read as an empty list, so that these defaults
  // apply.
  const [width = 100, height = 100] = read(placement.s, frame, []);
  const turn = readNumber(placement.r ?? placement.rz, frame) * DEGREE;
  const slant = -Math.tan(readNumber(placement.sk, frame) * DEGREE);
  const flatX = Math.cos(readNumber(placement.ry, frame) * DEGREE);
  const flatY = Math.cos(readNumber(placement.rx, frame) * DEGREE);
  const [sin, cos] = [Math.sin(turn), Math.cos(turn)];
  // A point passes through this list from the last matrix to the first: the anchor moves to the
  // origin, then come scale, skew and rotation, and at last the flattening and the position.
  // Another order would turn the layer about the wrong point.
  return [
    [flatX, 0, 0, flatY, x, y] as Matrix,
    [cos, sin, -sin, cos, 0, 0] as Matrix,
    [1, 0, slant, 1, 0, 0] as Matrix,
    [width / 100, 0, 0, height / 100, 0, 0] as Matrix,
    [1, 0, 0, 1, -anchorX, -anchorY] as Matrix,
  ].reduce(multiply);
};

const round = (value: number): number => Math.round(value * 1000) / 1000;

const drawRectangle = ([x = 0, y = 0]: number[], size: number[], corner: number): string => {
  const [width, height] = [Math.max(size[0]!, 0), Math.max(size[1]!, 0)];
  // A larger radius would make the straight edges negative. A size of 10 by 4 with corner 5 gets
  // radius 2, and edges of 6 and 0.
  const r = Math.min(corner, width / 2, height / 2);
  const [h, v] = [width - 2 * r, height - 2 * r].map(round);
  const arc = (right: number, down: number): string => `a${r} ${r} 0 0 1 ${right} ${down}`;
  // The position is the rectangle's centre. The path starts after the top left corner and runs
  // clockwise.
  const start = `M${round(x - width / 2 + r)} ${round(y - height / 2)}`;
  return `${start}h${h}${arc(r, r)}v${v}${arc(-r, r)}h${-h!}${arc(-r, -r)}v${-v!}${arc(r, -r)}Z`;
};

/**
 * The weak keys let an outline be freed together with its file.
 */
const outlines = new WeakMap<Item, string>();

/** Outlines never change, so each is only converted once. */
const drawOutline = (item: Item & { ty: 'sh' }): string => {
  const known = outlines.get(item);
  if (known) return known;
  const { v, i, o, c } = item.ks.k;
  // Handles are relative to their point. The index wraps, so that a closed outline can end at
  // point 0.
  const at = (index: number, handles?: number[][]): string => {
    const [point, handle = [0, 0]] = [v[index % v.length]!, handles?.[index % v.length]];
    return `${round(point[0]! + handle[0]!)} ${round(point[1]! + handle[1]!)}`;
  };
  // Three points give two curves when the outline is open, and three when it is closed.
  const steps = v
    .slice(c ? 0 : 1)
    .map((_, index) => `C${at(index, o)} ${at(index + 1, i)} ${at(index + 1)}`);
  const d = `M${at(0)}${steps.join('')}${c ? 'Z' : ''}`;
  outlines.set(item, d);
  return d;
};

const toColor = (color: number[]): string =>
  `rgb(${color.slice(0, 3).map((part) => Math.round(part * 255))})`;

/** All outlines of a group form one shape, with the group's fill and stroke. */
const drawGroup = (items: Item[], frame: number, above: Matrix, fading = 1): DrawnShape[] => {
  const own = items.find((item) => item.ty === 'tr');
  const matrix = own ? multiply(above, place(own, frame)) : above;
  // Opacity is a percentage here and a share in the result: 50 inside a group at 0.5 gives 0.25.
  const opacity = (fading * readNumber(own?.o, frame, 100)) / 100;
  const fill = items.find((item) => item.ty === 'fl');
  const stroke = items.find((item) => item.ty === 'st');
  const d = items
    .map((item) => {
      if (item.ty === 'sh') return drawOutline(item);
      if (item.ty !== 'rc') return '';
      const corner = readNumber(item.r, frame);
      return drawRectangle(read(item.p, frame, []), read(item.s, frame, []), corner);
    })
    .join('');
  const shape: DrawnShape = {
    d,
    matrix,
    opacity,
    fill: fill ? toColor(read(fill.c, frame, [])) : 'none',
    fillRule: fill?.r === 2 ? 'evenodd' : 'nonzero',
    stroke: stroke ? toColor(read(stroke.c, frame, [])) : 'none',
    strokeWidth: readNumber(stroke?.w, frame),
  };
  // The first item in the file is on top.
  const inner = items
    .flatMap((item) => (item.ty === 'gr' ? [item.it] : []))
    .reverse()
    .flatMap((group) => drawGroup(group, frame, matrix, opacity));
  // A group without outlines of its own adds no shape. Otherwise its shape comes last, above its
  // inner groups.
  return d ? [...inner, shape] : inner;
};

/** Returns the visible layers of a frame, from bottom to top. */
export const drawFrame = ({ layers }: AnimationFile, frame: number): DrawnLayer[] => {
  // Parents pass on their matrix, but not their opacity. The chain of parents must end, or this
  // would never return.
  const locate = ({ ks, parent }: Layer): Matrix => {
    const carrier = layers.find(({ ind }) => ind === parent);
    return multiply(carrier ? locate(carrier) : IDENTITY, place(ks, frame));
  };
  const draw = (layer: Layer): DrawnShape[] => drawGroup(layer.shapes, frame, locate(layer));
  return layers
    .map((layer, index): DrawnLayer | undefined => {
      if (layer.td) return undefined;
      // The matte must stand directly before the layer that it covers, and only its first shape is
      // used.
      const matte = layer.tt ? draw(layers[index - 1]!)[0] : undefined;
      return {
        opacity: readNumber(layer.ks.o, frame, 100) / 100,
        // Everything except the matte: a large rectangle with the matte as a hole.
        clip: matte && { d: `M-9999-9999H9999V9999H-9999Z${matte.d}`, matrix: matte.matrix },
        shapes: draw(layer),
      };
    })
    .filter((layer) => layer !== undefined)
    .reverse();
};
