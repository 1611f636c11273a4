/**
 * Draws the picture icons of `icons.json` from the drawings of the icon font:
 * `node scripts/pictures/icons.mjs`.
 */
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { openPage } from './page.mjs';

const here = fileURLToPath(new URL('.', import.meta.url));
const assets = fileURLToPath(new URL('../../src/assets/', import.meta.url));
const icons = JSON.parse(readFileSync(`${here}icons.json`, 'utf8'));

/** The largest icon is 35 points wide, on screens with up to three pixels per point. */
const size = 105;

const readOutline = (glyph) => {
  const own = `${here}${glyph}.svg`;
  const file = existsSync(own) ? own : `${here}../iconfont/svg/${glyph}.svg`;
  return / d="([^"]+)"/.exec(readFileSync(file, 'utf8'))[1];
};

/** A warning sign: white, with a red border and the pictogram inside. Its base fills whole pixels. */
const drawSign = (outline, place) => `
  <path d="M500 110L930 857.14L70 857.14Z" fill="#fff" stroke="#d0021b" stroke-width="114.28" stroke-linejoin="round"/>
  <g transform="${place}"><path d="${outline}"/></g>`;

const page = await openPage();
for (const { file, glyph, color, sign } of icons) {
  const outline = readOutline(glyph);
  const content = sign ? drawSign(outline, sign) : `<path d="${outline}" fill="${color}"/>`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1000 1000">${content}</svg>`;
  mkdirSync(dirname(`${assets}${file}`), { recursive: true });
  writeFileSync(`${assets}${file}`, await page.draw(svg, size, size));
}
await page.close();
