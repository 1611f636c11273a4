/**
 * Draws the stations' header logos, app icons and launch pictures. Run it after a change of
 * `src/assets/logos/marks.json`, with the keys of the stations to draw; without one it draws all:
 * `node scripts/pictures/logos.mjs qrx2`.
 */
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { openPage } from './page.mjs';
import { hat } from './season.mjs';

const assets = fileURLToPath(new URL('../../src/assets/', import.meta.url));
const marks = JSON.parse(readFileSync(`${assets}logos/marks.json`, 'utf8'));

/** The height of the header logo, and the background and parts of the app icon. */
const stations = {
  orbela: {
    height: 31,
    icon: { ground: '#000000', paths: [4], share: 0.74 },
  },
  vivanto: { height: 38, icon: { ground: '#ff0099', paths: [2] } },
  qrx2: { height: 34, icon: { ground: '#e1072a', paths: [1] } },
  qrx3: { height: 34, icon: { ground: '#cdc907', paths: [2] } },
  qrx4: { height: 34, icon: { ground: '#f6a11f', paths: [2] } },
  qrx5: { height: 34, icon: { ground: '#6eb033', paths: [2] } },
  devazevu: {
    height: 30,
    icon: { ground: '#8b4789', paths: [0], fill: '#ffffff' },
  },
};

const headerFiles = { vivanto: 'vivanto/NavigationHeader/logoVivanto' };

const seasonalHat = hat
  .map(
    ({ d, fill, stroke = 'none', width = 0 }) =>
      `<path d="${d}" fill="${fill}" stroke="${stroke}" stroke-width="${width}"/>`,
  )
  .join('');

/** The name of the sub-brand, below the station's name. */
const tivvo = `
  <g fill="#f09" transform="translate(6 80) skewX(-11) scale(1.05)">
    <path d="M0 0H16V4.6H10.4V20H5.6V4.6H0ZM22 0H26.8V20H22Z"/>
    <path d="M32 0H37.2L41.5 13.2L45.8 0H51L43.8 20H39.2Z"/>
    <path transform="translate(21.5)" d="M32 0H37.2L41.5 13.2L45.8 0H51L43.8 20H39.2Z"/>
    <path fill-rule="evenodd" d="M75 10a10 10 0 1 0 20 0a10 10 0 1 0-20 0ZM79.8 10a5.2 5.2 0 1 1 10.4 0a5.2 5.2 0 1 1-10.4 0Z"/>
  </g>`;

const drawPaths = (paths, fill) =>
  paths.map((path) => `<path d="${path.d}" fill="${fill ?? path.fill}"/>`).join('');

const page = await openPage();

const save = async (file, svg, width, height, scale = 1) => {
  const path = `${assets}${file}`;
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, await page.draw(svg, width * scale, height * scale));
};

const saveHeaderLogo = async (file, content, [x, y, width, height], drawnHeight) => {
  const drawnWidth = Math.round((width / height) * drawnHeight);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${width} ${height}">${content}</svg>`;
  for (const scale of [1, 2, 3]) {
    const suffix = scale === 1 ? '' : `@${scale}x`;
    await save(`logos/${file}${suffix}.png`, svg, drawnWidth, drawnHeight, scale);
  }
};

const chosen = process.argv.slice(2);
for (const id of chosen.length > 0 ? chosen : Object.keys(stations)) {
  const { height, icon } = stations[id];
  const mark = marks[id];
  const { box } = mark;
  const [x, y, width, boxHeight] = box;
  const all = drawPaths(mark.paths);
  await saveHeaderLogo(headerFiles[id] ?? `${id}/${id}`, all, box, height);

  // Animations start on an empty background, so their launch picture must be empty too.
  const isEmpty = existsSync(`${assets}animations/${id}.json`);
  const splash = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${width} ${boxHeight}">${isEmpty ? '' : all}</svg>`;
  await save(`app/${id}/splash.png`, splash, 600, Math.round((boxHeight / width) * 600));

  const iconPaths = icon.paths.map((index) => mark.paths[index]);
  const emblem = drawPaths(iconPaths, icon.fill);
  const [left, top, right, bottom] = await page.measure(emblem);
  const drawIcon = (share, corner, { ground = icon.ground, drawing = emblem } = {}) => {
    const scale = (100 * share) / Math.max(right - left, bottom - top);
    return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">
      <rect width="100" height="100" rx="${corner}" fill="${ground}"/>
      <g transform="translate(50 50) scale(${scale}) translate(${-(left + right) / 2} ${-(top + bottom) / 2})">${drawing}</g>
    </svg>`;
  };
  await save(`app/${id}/icon.png`, drawIcon(icon.share ?? 0.6, 0), 1024, 1024);
  // Each phone crops this icon to its own shape.
  await save(`app/${id}/adaptive-icon.png`, drawIcon((icon.share ?? 0.6) * 0.75, 0), 1024, 1024);
  // Android's status bar draws all parts that aren't transparent in one colour.
  const silhouette = { ground: 'none', drawing: drawPaths(iconPaths, '#ffffff') };
  await save(`app/${id}/notification-icon.png`, drawIcon(0.92, 0, silhouette), 96, 96);
  // The web page contains this icon: ImageMagick's `convert -strip` makes it smaller without loss.
  await save(`app/${id}/favicon.png`, drawIcon((icon.share ?? 0.6) * 1.2, 22), 32, 32);
}

await saveHeaderLogo(
  'qrx2/qrx2Christmas',
  drawPaths(marks.qrx2.paths) + seasonalHat,
  marks.qrx2.box,
  stations.qrx2.height,
);
await saveHeaderLogo(
  `${headerFiles.vivanto}Tivvo`,
  drawPaths(marks.vivanto.paths) + tivvo,
  marks.vivanto.box,
  stations.vivanto.height,
);
// The usual white letters would be invisible on a light background.
const [letters, ...emblem] = marks.vivanto.paths;
await saveHeaderLogo(
  'vivanto/logoVivantoInvert',
  drawPaths([letters], '#1c1f1f') + drawPaths(emblem),
  marks.vivanto.box,
  stations.vivanto.height,
);
await page.close();
