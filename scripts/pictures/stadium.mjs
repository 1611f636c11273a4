/** Draws the stadium behind the football row: `node scripts/pictures/stadium.mjs`. */
import { writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { openPage } from './page.mjs';

/**
 * Resolved against the script's own address, so the picture lands in the same place whatever
 * folder the command starts in.
 */
const file = fileURLToPath(new URL('../../src/assets/football/stadium.webp', import.meta.url));

/**
 * The horizon is the y at which the grass begins. Sky and stands reach 20 units further down, and
 * the grass, painted later, covers that overlap.
 */
const [width, height, horizon] = [1400, 900, 330];
const middle = width / 2;

/**
 * A fixed seed makes each run draw the same crowd. It must not be 0, because the multiplication in
 * random would then return 0 for ever.
 */
let seed = 7;
const random = () => {
  seed = (seed * 16807) % 2147483647;
  return seed / 2147483647;
};

const shirts = ['#5b7ea3', '#a9c3dc', '#e9eef4', '#3d5a7a', '#c8553d', '#e3b23c', '#27425f'];

const drawCrowd = () => {
  const heads = [];
  for (let row = 0; row < 26; row += 1) {
    // The gaps widen from 11 in the first row to 17.25 in the last. Starting at -10 and ending
    // beyond the width keeps the edges filled.
    for (let x = -10; x < width + 10; x += 11 + row / 4) {
      // The rows of spectators rise towards the corners.
      const y = 120 + row * 7.4 - ((x - middle) / middle) ** 2 * 34;
      // Each head takes its random numbers in a fixed order: x, y, shirt, opacity. One more call
      // in between would change all the heads after it.
      const place = `cx="${(x + random() * 7).toFixed(1)}" cy="${(y + random() * 4).toFixed(1)}"`;
      const shirt = shirts[Math.floor(random() * shirts.length)];
      const opacity = (0.16 + random() * 0.42).toFixed(2);
      heads.push(`<circle ${place} r="3.2" fill="${shirt}" opacity="${opacity}"/>`);
    }
  }
  return heads.join('');
};

const drawStripes = () =>
  Array.from({ length: 16 }, (_, index) => {
    // Bounds in stripe widths from the middle: index 0 gives -16 to -15, index 8 gives 0 to 1.
    // Every second width stays free, so the grass shows through as the other shade.
    const [left, right] = [2 * index - 16, 2 * index - 15];
    // One stripe width is 62 at the horizon but 190 at the lower edge, which makes the
    // perspective: place 1 runs from x 762 to x 890, while place 0 stays at 700.
    const far = (place) => `${middle + place * 62} ${horizon}`;
    const near = (place) => `${middle + place * 190} ${height}`;
    return `<path d="M${far(left)}L${far(right)}L${near(right)}L${near(left)}Z" fill="#2f7a45" opacity=".55"/>`;
  }).join('');

const drawLamp = (x, y) => {
  const bulbs = Array.from({ length: 15 }, (_, index) => {
    // Five columns by three rows: index 7 gives column 2 and row 1, which is exactly the lamp's
    // centre.
    const [column, row] = [index % 5, Math.floor(index / 5)];
    return `<circle cx="${x - 44 + column * 22}" cy="${y - 20 + row * 20}" r="8" fill="#fffbe8"/>`;
  });
  // Later shapes cover earlier ones, so the wide glow lies behind the housing and the small one
  // over the bulbs. Both use the gradient that the picture defines under the id glow.
  return (
    `<path d="M${x} ${y}V${horizon}" stroke="#0b1621" stroke-width="12"/>` +
    `<circle cx="${x}" cy="${y}" r="330" fill="url(#glow)"/>` +
    `<rect x="${x - 58}" y="${y - 34}" width="116" height="68" rx="8" fill="#16283a"/>` +
    `${bulbs.join('')}<circle cx="${x}" cy="${y}" r="120" fill="url(#glow)"/>`
  );
};

/**
 * Painted from back to front; the dimming layer comes last because it has to darken everything,
 * even the lamps.
 */
const svg = `
<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
  <defs>
    <linearGradient id="sky" x2="0" y2="1"><stop stop-color="#07111d"/><stop offset="1" stop-color="#1b3550"/></linearGradient>
    <linearGradient id="grass" x2="0" y2="1"><stop stop-color="#2c6b3f"/><stop offset="1" stop-color="#123c22"/></linearGradient>
    <linearGradient id="dim" x2="0" y2="1"><stop stop-color="#050b12" stop-opacity=".35"/><stop offset=".4" stop-color="#050b12" stop-opacity=".05"/><stop offset="1" stop-color="#050b12" stop-opacity=".55"/></linearGradient>
    <radialGradient id="glow"><stop stop-color="#fff6d6" stop-opacity=".75"/><stop offset=".25" stop-color="#dfeeff" stop-opacity=".28"/><stop offset="1" stop-color="#bcd8ff" stop-opacity="0"/></radialGradient>
    <filter id="far"><feGaussianBlur stdDeviation="1.6"/></filter>
    <filter id="near"><feGaussianBlur stdDeviation=".8"/></filter>
  </defs>
  <rect width="100%" height="${horizon + 20}" fill="url(#sky)"/>
  <path d="M0 84Q${middle} 150 ${width} 84V${horizon + 20}H0Z" fill="#10202f"/>
  <g filter="url(#far)">${drawCrowd()}</g>
  <path d="M0 ${horizon - 24}H${width}V${horizon}H0Z" fill="#0c1a28"/>
  <rect y="${horizon}" width="100%" height="${height - horizon}" fill="url(#grass)"/>
  ${drawStripes()}
  <g filter="url(#near)" fill="none" stroke="#f2f7f2" stroke-width="5" opacity=".62">
    <path d="M0 ${horizon + 18}H${width}M${middle} ${horizon + 18}V${height}"/>
    <ellipse cx="${middle}" cy="${horizon + 270}" rx="330" ry="128"/>
  </g>
  ${drawLamp(190, 84)}${drawLamp(width - 190, 84)}
  <rect width="100%" height="100%" fill="url(#dim)"/>
</svg>`;

const page = await openPage();
writeFileSync(file, await page.compress(svg, width, height));
await page.close();
