import type { ReactNode } from 'react';

/** The part of the animation files' format that ours use. */
type Handle = { x: number | number[]; y: number | number[] };
export type Keyframe = { t: number; s: number[]; o?: Handle; i?: Handle };
export type Property = { a: 0; k: number | number[] } | { a: 1; k: Keyframe[] };

export type Placement = {
  /** Anchor, place, size in percent, opacity in percent. */
  a?: Property;
  p?: Property;
  s?: Property;
  o?: Property;
  /** Turns about the three axes, and the slant: degrees. */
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
  /** 1: not drawn itself, the layer below shows only where this one isn't (`tt` 2 there). */
  td?: number;
  tt?: number;
};

export type AnimationFile = {
  v: string;
  /** Frames a second, the first frame, the one after the last, and the size in pixels. */
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  layers: Layer[];
};

/** a, b, c, d, e and f, as drawings write them. */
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
  /** Where the layer shows; everywhere without one. */
  clip?: { d: string; matrix: Matrix };
  shapes: DrawnShape[];
};

export type AnimationPlayerProps = {
  /** Phones draw it; a browser's page has begun with it before the app's code came. */
  file?: AnimationFile;
  onAnimationFinish: () => void;
  /** The listener waits for nothing else any more. */
  isHurried: boolean;
  /** Stands in its place where no animation has come. */
  children: ReactNode;
};
