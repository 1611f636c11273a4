/**
 * Draws the frames of an animation into one picture, to check it:
 * `npx tsx scripts/pictures/animations/strip.mjs qrx2 frames.png [EVERY]`.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { toMarkup } from '../../../src/platform/animation/playback.ts';
import { openPage } from '../page.mjs';

/**
 * `every` stays a string; the division and multiplication below convert it.
 */
const [name, target, every = '5'] = process.argv.slice(2);
const readJson = (path) =>
  JSON.parse(readFileSync(new URL(`../../../${path}`, import.meta.url), 'utf8'));
const file = readJson(`src/assets/animations/${name}.json`);
/**
 * Variants share their station's colours: "qrx2-christmas" looks up "qrx2".
 */
const { background, launchBackground = background } = readJson('stations.json')[name.split('-')[0]];

/**
 * Stops before `op`, which is added below as the final cell. With 75 frames and a step of 5, this
 * gives 0 to 70, so 16 cells in 4 rows.
 */
const frames = Array.from({ length: Math.ceil(file.op / every) }, (_, index) => index * every);
const columns = 5;
/**
 * The same ratio as the visible cut-out, 1125 to 1200. That cut-out is centred on the animation's
 * middle, at height 1218.
 */
const [width, height] = [300, 320];
const rows = Math.ceil((frames.length + 1) / columns);
const cells = [...frames, file.op].map((frame, index) => {
  const [x, y] = [(index % columns) * width, Math.floor(index / columns) * height];
  // Only the middle of the screen, because the rest is empty.
  return `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="0 618 1125 1200">
    <rect y="618" width="1125" height="1200" fill="${launchBackground}" stroke="#8884"/>
    ${toMarkup(file, frame)}
    <text x="40" y="690" font-size="44" fill="#888">${frame}</text></svg>`;
});
const page = await openPage();
const size = [columns * width, rows * height];
const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size.join(' ')}">${cells.join('')}</svg>`;
// The target is relative to the working directory, unlike the JSON files, which are found from
// this script's location.
writeFileSync(target, await page.draw(svg, ...size));
await page.close();
