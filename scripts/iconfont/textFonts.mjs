/**
 * Creates the small text fonts of the web build from the full fonts of the phones:
 * `node scripts/iconfont/textFonts.mjs`.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';

const assets = new URL('../../src/assets/fonts/', import.meta.url);

const range = (first, last) =>
  Array.from({ length: last - first + 1 }, (_, index) => String.fromCodePoint(first + index));

/** The characters of German texts and of European artists' names. */
const characters = [
  ...range(0x20, 0x7e),
  ...range(0xa0, 0x17f),
  ...range(0x218, 0x21b),
  ...range(0x2010, 0x2027),
  ...'\u202f\u2212\u20ac\u2122\u2116ẞ‰′″‹›⁄≈≤≥←↑→↓',
].join('');

for (const face of ['plain', 'bold', 'extrabold']) {
  const full = readFileSync(new URL(`text-${face}.ttf`, assets));
  const small = await subsetFont(full, characters, {
    targetFormat: 'woff2',
    // Hinting is only useful on screens with a low resolution, and takes a third of each file.
    noHinting: true,
    // `tnum` has digits of equal width, so that a running time doesn't shift.
    keepFeatures: ['kern', 'mark', 'ccmp', 'locl', 'tnum'],
  });
  writeFileSync(new URL(`text-${face}.woff2`, assets), small);
  console.log(`${face}: ${full.length} bytes for phones, ${small.length} for the web`);
}
