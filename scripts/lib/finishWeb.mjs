import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { compressFiles } from './compress.mjs';
import { addOpening } from './opening.mjs';
import { bundlePageScript } from './pageScript.mjs';

const readJson = (path) =>
  JSON.parse(readFileSync(new URL(`../../${path}`, import.meta.url), 'utf8'));

const stations = readJson('stations.json');
const marks = readJson('src/assets/logos/marks.json');

const findFiles = (folder) =>
  readdirSync(folder, { recursive: true }).map((name) => String(name).replaceAll('\\', '/'));

const toImage = (viewBox, paths) => {
  const drawing =
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}">` +
    `${paths.map(({ d, fill }) => `<path d="${d}" fill="${fill}"/>`).join('')}</svg>`;
  return `url("data:image/svg+xml,${encodeURIComponent(drawing)}")`;
};

/** The station's mark, in the place and size in which the splash goes on to show it. */
const getMarkStyle = ({ box, paths }) =>
  `@media (prefers-reduced-motion: no-preference) {
      html { background-image: ${toImage(box.join(' '), paths)}; }
    }`;

/** The same for who wants no motion, and so sees the still mark there. */
const getStillMarkStyle = ({ width, height, viewBox = `0 0 ${width} ${height}`, paths }) =>
  `@media (prefers-reduced-motion: reduce) {
      html {
        background-image: ${toImage(viewBox, paths)};
        background-size: ${width ? `${width}px` : 'contain'};
      }
    }`;

/**
 * Lets the browser prepare all of the first code beside the page's own work. Otherwise it would do
 * so function by function at the first call, which holds a slow phone up for a second.
 */
const compileAhead = (folder, files) => {
  for (const name of files.filter((file) => /\/js\/web\/index-[^/]+\.js$/.test(file))) {
    const path = join(folder, name);
    writeFileSync(path, `//# allFunctionsCalledOnLoad\n${readFileSync(path, 'utf8')}`);
  }
};

/**
 * What several pages share is a file of its own, which the bundler puts into the first load. It
 * comes with the first of those pages instead. A module script runs after the app's own.
 */
const fetchSharedLater = (html) => {
  const [script, path] = /<script src="([^"]+\/__common-[^"]+)"[^>]*><\/script>/.exec(html) ?? [];
  if (!script) return html;
  const loader = `<script type="module">
      const load = globalThis.__loadBundleAsync;
      globalThis.__loadShared = () => load('${path}');
      globalThis.__loadBundleAsync = (path) =>
        path.includes('/hls-') ? load(path) : Promise.all([__loadShared(), load(path)]);
    </script>`;
  return html.replace(script, '').replace('</body>', `${loader}\n</body>`);
};

/** A browser would fetch it twice, and both before the first content. */
const holdIcon = (html, station) => {
  const icon = readFileSync(
    new URL(`../../src/assets/app/${station}/favicon.png`, import.meta.url),
  );
  return html.replace('"/favicon.ico"', `"data:image/png;base64,${icon.toString('base64')}"`);
};

/**
 * The page shows the station's colour and mark before any code runs, and fetches its typefaces and
 * first content beside the code, not after it.
 */
export const finishWeb = async (folder, environment) => {
  const { EXPO_PUBLIC_STATION: station } = environment;
  const { background, launchBackground = background } = stations[station];
  const opening = await addOpening(folder, station);
  const files = findFiles(folder);
  compileAhead(folder, files);
  const fonts = files.filter((name) => /\/(text-plain|text-bold|iconfont)\..*woff2$/.test(name));
  const preloads = fonts.map(
    (name) => `<link rel="preload" href="/${name}" as="font" type="font/woff2" crossorigin />`,
  );
  const head = [
    `<meta name="theme-color" content="${background}" />`,
    `<style>html { background: ${launchBackground} center / 200px no-repeat fixed; }</style>`,
    // What moves begins on the empty ground.
    ...(opening ? [] : [`<style>${getMarkStyle(marks[station])}</style>`]),
    `<style>${getStillMarkStyle(marks[station])}</style>`,
    // The closed player waits below the window: a dragged selection must not scroll there.
    '<style>#root { overflow: clip; }</style>',
    ...preloads,
  ];
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8').replace('</head>', `  ${head.join('\n    ')}\n  </head>`);
  const requests = await bundlePageScript('src/app/prepareStart.web.ts', environment);
  const opened = html
    .replace('<body>', (tag) => tag + opening)
    .replace('</body>', (tag) => `${requests}\n${tag}`);
  writeFileSync(page, fetchSharedLater(holdIcon(opened, station)));
  await compressFiles(folder, files);
};
