import type { ReactNode } from 'react';

/** Only the part of the file format that the app's animations use. */
type Handle = { x: number | number[]; y: number | number[] };
export type Keyframe = { t: number; s: number[]; o?: Handle; i?: Handle };
export type Property = { a: 0; k: number | number[] } | { a: 1; k: Keyframe[] };

export type Placement = {
  /** Anchor, position, scale in percent, opacity in percent. */
  a?: Property;
  p?: Property;
  s?: Property;
  o?: Property;
  /** Rotation about each axis, and skew, in degrees. */
  r?: Property;
  rx?: Property;
  ry?: Property;
  rz?: Property;
  sk?: Property;
};

type Outline = { i: number[][]; o: number[][]; v: number[][]; c: boolean };
export type Item =
  | { ty: 'gr'; it: Item[] }
  | { ty: 'sh'; ks: { a: 0; k: Outline } }
  | { ty: 'rc'; p: Property; s: Property; r: Property }
  | { ty: 'fl'; c: Property; o: Property; r: number }
  | { ty: 'st'; c: Property; o: Property; w: Property }
  | ({ ty: 'tr' } & Placement);

export type Layer = {
  ind: number;
  parent?: number;
  ks: Placement;
  shapes: Item[];
  /** 1: a matte. It isn't drawn, but hides the parts of the next layer (`tt` 2) that it covers. */
  td?: number;
  tt?: number;
};

export type AnimationFile = {
  v: string;
  /** Frames per second, first frame, end frame (exclusive), and size in pixels. */
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  layers: Layer[];
};

/** The values a to f of an SVG `matrix(…)`. */
export type Matrix = [number, number, number, number, number, number];

export type DrawnShape = {
  d: string;
  matrix: Matrix;
  opacity: number;
  fill: string;
  fillRule: 'nonzero' | 'evenodd';
  stroke: string;
  strokeWidth: number;
};

export type DrawnLayer = {
  opacity: number;
  /** The visible area; without it, the whole layer is visible. */
  clip?: { d: string; matrix: Matrix };
  shapes: DrawnShape[];
};

export type AnimationPlayerProps = {
  /** Only for phones. In browsers, the animation has started before the app's code loaded. */
  file?: AnimationFile;
  onAnimationFinish: () => void;
  /** The app is ready, so the rest of the animation plays faster. */
  isHurried: boolean;
  /** Shown instead if there is no animation. */
  children: ReactNode;
};
