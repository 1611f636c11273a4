/**
 * Draws Orbela's splash pictures for portrait and landscape: `node scripts/pictures/splash.mjs`.
 * They don't contain the logo, because it is visible before they have loaded.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { openPage } from './page.mjs';

const folder = fileURLToPath(new URL('../../src/assets/splash/', import.meta.url));
const [short, long] = [750, 1624];

/** The waves of the station's emblem, from the middle outwards, each weaker than the last. */
const waves = [
  [250, '#00201c'],
  [420, '#001a17'],
  [600, '#001411'],
  [790, '#000e0c'],
];

const draw = (width, height) => `
<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
  <rect width="100%" height="100%" fill="#000"/>
  ${waves
    .map(([radius, color]) => `<circle cx="50%" cy="50%" r="${radius}" fill="${color}"/>`)
    .reverse()
    .join('')}
</svg>`;

mkdirSync(folder, { recursive: true });
const page = await openPage();
const save = async (name, width, height) => {
  const picture = await page.compress(draw(width, height), width, height, 'image/jpeg');
  writeFileSync(`${folder}${name}.jpg`, picture);
};
await save('launch_screen.orbela', short, long);
await save('launch_screen.orbela.landscape', long, short);
await page.close();
