import { copyFileSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { transform } from 'esbuild';
import { compressFiles } from './compress.mjs';
import { addOpening } from './opening.mjs';
import { bundlePageScript } from './pageScript.mjs';

const readJson = (path) =>
  JSON.parse(readFileSync(new URL(`../../${path}`, import.meta.url), 'utf8'));

const stations = readJson('stations.json');
const marks = readJson('src/assets/logos/marks.json');

const findFiles = (folder) =>
  readdirSync(folder, { recursive: true }).map((name) => String(name).replaceAll('\\', '/'));

/** Only the characters with a meaning in an address are encoded, because the page is to be small. */
const toImage = (viewBox, paths) => {
  const drawing =
    `<svg xmlns='http://www.w3.org/2000/svg' viewBox='${viewBox}'>` +
    `${paths.map(({ d, fill }) => `<path d='${d}' fill='${fill}'/>`).join('')}</svg>`;
  return `url("data:image/svg+xml,${drawing.replace(/[%#<>]/g, encodeURIComponent)}")`;
};

/** Shows the station's logo at the same position and size as the splash that follows. */
const getMarkStyle = ({ box, paths }) =>
  `@media (prefers-reduced-motion: no-preference) {
      html { background-image: ${toImage(box.join(' '), paths)}; }
    }`;

/** The same for listeners who prefer reduced motion: their splash shows a still logo. */
const getStillMarkStyle = ({ width, height, viewBox = `0 0 ${width} ${height}`, paths }) =>
  `@media (prefers-reduced-motion: reduce) {
      html {
        background-image: ${toImage(viewBox, paths)};
        background-size: ${width ? `${width}px` : 'contain'};
      }
    }`;

/**
 * On a slow connection, a spinner shows that the app still loads. It stands where the splash has
 * its own, and like that one it is left out with reduced motion. It stays until the splash is there:
 * the app draws an empty box before it. The first rule is for iPhones' browsers: they go on turning
 * a spinner for which no rule is left.
 */
const getSpinnerStyle = ({ background, spinnerBottom = 0 }) => {
  const color = background === '#000000' ? '#ffffff' : '#000000';
  return `@media (prefers-reduced-motion: no-preference) {
      #root::after { content: none; }
      #root:not(:has(> * > *))::after {
        content: '';
        position: fixed;
        bottom: ${spinnerBottom + 22}px;
        left: calc(50% - 18px);
        box-sizing: border-box;
        width: 36px;
        height: 36px;
        border: 4px solid ${color}33;
        border-top-color: ${color};
        border-radius: 50%;
        animation: turn 0.75s linear infinite, wait 3s;
      }
      @keyframes turn { to { rotate: 1turn; } }
      @keyframes wait { from, to { visibility: hidden; } }
    }`;
};

/** Rules that are the same for all stations. */
const getPageStyle = async () => {
  const rules = readFileSync(new URL('page.css', import.meta.url), 'utf8');
  return (await transform(rules, { loader: 'css', minify: true })).code.trim();
};

/**
 * Makes the browser compile the code in the background. Otherwise it compiles each function at its
 * first call, which blocks a slow phone for a second.
 */
const compileAhead = (code) => `//# allFunctionsCalledOnLoad\n${code}`;

/**
 * Takes the calls that start the app out of the first code, and returns them. While they run inside
 * it, open developer tools parse all of it again for the first `Error` object, which blocks a slow
 * phone for a fifth of a second.
 */
const takeStart = (folder, files) => {
  const path = join(
    folder,
    files.find((name) => /\/js\/web\/index-[^/]+\.js$/.test(name)),
  );
  const code = readFileSync(path, 'utf8');
  const [calls] = /(?:\n__r\(\d+\);)+\s*$/.exec(code);
  writeFileSync(path, compileAhead(code.slice(0, -calls.length)));
  return calls.trim();
};

/**
 * The bundler puts code that several pages share into a separate file, and loads it at the start.
 * This loads it with the first of these pages instead.
 */
const fetchLater = (path) => `
      const load = globalThis.__loadBundleAsync;
      globalThis.__loadShared = () => load('${path}');
      globalThis.__loadBundleAsync = (path) =>
        path.includes('/hlsMedia-') ? load(path) : Promise.all([__loadShared(), load(path)]);`;

/**
 * Adds a module script, because these run after the scripts with the app's code. If one of them
 * didn't arrive, the page would stay empty, so it loads again: soon, then seldom. The app's code is
 * requested first: browsers would let it wait until they have read the page.
 */
const addStart = (html, start) => {
  const [shared = '', path] =
    /<script src="([^"]+\/__common-[^"]+)"[^>]*><\/script>/.exec(html) ?? [];
  const script = `<script type="module">
      if (globalThis.isIncomplete) {
        const [{ type }] = performance.getEntriesByType('navigation');
        setTimeout(() => location.reload(), type === 'reload' ? 30_000 : 3000);
      } else {
        ${start}${path ? fetchLater(path) : ''}
      }
    </script>`;
  return html
    .replace(shared, '')
    .replaceAll('<script src=', '<script fetchpriority="high" onerror="isIncomplete = true" src=')
    .replace('</body>', `${script}\n</body>`);
};

/** Embeds the icon, because browsers would request it twice before the first content. */
const holdIcon = (html, station) => {
  const icon = readFileSync(
    new URL(`../../src/assets/app/${station}/favicon.png`, import.meta.url),
  );
  return html.replace('"/favicon.ico"', `"data:image/png;base64,${icon.toString('base64')}"`);
};

/** Writes the worker that opens the app without a connection. */
const addOffline = (folder, files) => {
  const kept = files.filter((name) => /\.(?:js|png|jpg|webp|woff2)$/.test(name));
  const code = readFileSync(new URL('offline.js', import.meta.url), 'utf8');
  const list = JSON.stringify(kept.map((name) => `/${name}`));
  writeFileSync(join(folder, 'offline.js'), `const files = ${list};\n${code}`);
};

/** Only Vivanto's first page has extra bold titles. */
const isFirstFont = (name, station) =>
  /\/(text-plain|text-bold|iconfont)\..*woff2$/.test(name) ||
  (station === 'vivanto' && /\/text-extrabold\..*woff2$/.test(name));

/**
 * Makes the page show the station's colour and logo before any code runs, and load its fonts and
 * first content at the same time as the code.
 */
export const finishWeb = async (folder, environment) => {
  const { EXPO_PUBLIC_STATION: station } = environment;
  const { background, launchBackground = background } = stations[station];
  const opening = await addOpening(folder, station);
  copyFileSync(new URL('older.js', import.meta.url), join(folder, 'assets/older.js'));
  const files = findFiles(folder);
  const start = takeStart(folder, files);
  const fonts = files.filter((name) => isFirstFont(name, station));
  const preloads = fonts.map(
    (name) => `<link rel="preload" href="/${name}" as="font" type="font/woff2" crossorigin />`,
  );
  const head = [
    // Older browsers first get what they lack.
    `<script>
      [].findLast || document.write('<script src="/assets/older.js"><\\/script>');
    </script>`,
    `<meta name="theme-color" content="${background}" />`,
    // The app links phone numbers itself. If an iPhone did it, React couldn't change those texts.
    '<meta name="format-detection" content="telephone=no" />',
    `<style>html { background: ${launchBackground} center / 176px no-repeat fixed; }</style>`,
    // Animations start on an empty background.
    ...(opening ? [] : [`<style>${getMarkStyle(marks[station])}</style>`]),
    `<style>${getStillMarkStyle(marks[station])}</style>`,
    `<style>${getSpinnerStyle(stations[station])}</style>`,
    `<style>${await getPageStyle()}</style>`,
    // iPhones zoom in on fields with small text, and stay there. They still let fingers zoom.
    `<script>
      if (CSS.supports('-webkit-touch-callout', 'none'))
        document.querySelector('[name=viewport]').content += ', maximum-scale=1';
    </script>`,
    ...preloads,
  ];
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8')
    // The bundler's page comes with comments.
    .replace(/\s*(?:<!--.*?-->|\/\*.*?\*\/)/gs, '')
    .replace('</head>', `  ${head.join('\n    ')}\n  </head>`);
  const requests = await bundlePageScript('src/app/prepareStart.web.ts', environment);
  const opened = html
    .replace('<body>', (tag) => tag + opening)
    .replace('</body>', (tag) => `${requests}\n${tag}`);
  writeFileSync(page, addStart(holdIcon(opened, station), start));
  addOffline(folder, files);
  await compressFiles(folder, files);
};
