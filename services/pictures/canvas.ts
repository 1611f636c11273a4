/*
 * Builds SVG markup as plain strings, which a motif joins into a picture using the size, colours
 * and random numbers of its canvas. The shapes round their coordinates to one decimal; rings are
 * circles and strokes are areas without a fill. Colours and `more` go into the markup as they are,
 * so `more` must hold complete attributes. Random numbers come from a running state, so an
 * additional draw changes everything drawn after it.
 */
import type { Palette } from './palettes';

export interface Canvas {
  /** The shorter side is 1000. The subject is at the centre (x, y), as screens crop the edges. */
  width: number;
  height: number;
  x: number;
  y: number;
  colours: Palette;
  /** Returns numbers from 0 up to 1, which are the same for the same picture. */
  random: () => number;
}

export type Motif = (canvas: Canvas) => string;

/**
 * Hashes the text into a 32-bit seed, then scrambles a counter that starts there. The final `>>>
 * 0` makes the value unsigned, so the result is never negative and stays below 1.
 */
export const createRandom = (text: string): (() => number) => {
  let state = 2166136261;
  for (const letter of text) state = Math.imul(state ^ letter.charCodeAt(0), 16777619);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let value = Math.imul(state ^ (state >>> 15), 1 | state);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 4294967296;
  };
};

/**
 * Needs at least one item; the cast hides the undefined that an empty list would give.
 */
export const pick = <Item>(random: () => number, items: readonly Item[]): Item =>
  items[Math.floor(random() * items.length)] as Item;

export const repeat = (count: number, draw: (index: number) => string): string =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/**
 * 12.345 becomes "12.3", and whole numbers get no decimal point.
 */
const n = (value: number): string => String(Math.round(value * 10) / 10);

export const circle = (x: number, y: number, r: number, fill: string, more = ''): string =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(r)}" fill="${fill}" ${more}/>`;

export const ring = (x: number, y: number, r: number, colour: string, wide: number, more = '') =>
  circle(x, y, r, 'none', `stroke="${colour}" stroke-width="${n(wide)}" ${more}`);

export const oval = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${n(x)}" cy="${n(y)}" rx="${n(rx)}" ry="${n(ry)}" fill="${fill}" ${more}/>`;

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  round = 0,
  more = '',
): string =>
  `<rect x="${n(x)}" y="${n(y)}" width="${n(width)}" height="${n(height)}" rx="${n(round)}" fill="${fill}" ${more}/>`;

/** Rounds the numbers in the path, which keeps the pictures small. */
export const area = (path: string, fill: string, more = ''): string =>
  `<path d="${path.replace(/-?\d+\.\d+/g, (value) => n(Number(value)))}" fill="${fill}" ${more}/>`;

/**
 * The fill must be "none", or SVG would also paint the surface that the line encloses.
 */
export const stroke = (path: string, colour: string, wide: number, more = ''): string =>
  area(
    path,
    'none',
    `stroke="${colour}" stroke-width="${n(wide)}" stroke-linecap="round" stroke-linejoin="round" ${more}`,
  );

export const turn = (degrees: number, x: number, y: number, content: string): string =>
  `<g transform="rotate(${n(degrees)} ${n(x)} ${n(y)})">${content}</g>`;
