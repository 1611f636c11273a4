import { copyFileSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { transform } from 'esbuild';
import { compressFiles } from './compress.mjs';
import { addOpening } from './opening.mjs';
import { bundlePageScript } from './pageScript.mjs';
import { addStart, takeStart } from './startCode.mjs';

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

/** The station's values for `page.css`. */
const getStationStyle = (station, hasOpening) => {
  const {
    background,
    isDark,
    launchBackground = background,
    spinnerBottom = 0,
  } = stations[station];
  const { box, width, height, viewBox = `0 0 ${width} ${height}`, paths } = marks[station];
  const values = {
    ground: launchBackground,
    // Animations start on an empty background.
    mark: hasOpening ? 'none' : toImage(box.join(' '), paths),
    'still-mark': toImage(viewBox, paths),
    'still-size': width ? `${width}px` : 'contain',
    ink: isDark ? '255 255 255' : '0 0 0',
    'spinner-bottom': `${spinnerBottom + 22}px`,
  };
  const rules = Object.entries(values).map(([name, value]) => `--${name}: ${value};`);
  return `html { ${rules.join(' ')} }`;
};

const getPageStyle = async () => {
  const rules = readFileSync(new URL('page.css', import.meta.url), 'utf8');
  return (await transform(rules, { loader: 'css', minify: true })).code.trim();
};

const getIcon = (station, name) =>
  new URL(`../../src/assets/app/${station}/${name}.png`, import.meta.url);

const readIcon = (station) =>
  `data:image/png;base64,${readFileSync(getIcon(station, 'favicon'), 'base64')}`;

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
  const opening = await addOpening(folder, station);
  copyFileSync(new URL('older.js', import.meta.url), join(folder, 'assets/older.js'));
  const files = findFiles(folder);
  const start = takeStart(folder, files);
  const fonts = files.filter((name) => isFirstFont(name, station));
  const preloads = fonts.map(
    (name) => `<link rel="preload" href="/${name}" as="font" type="font/woff2" crossorigin />`,
  );
  const head = [
    // A tab that the browser has restored loads each entry of its history anew, and has lost its
    // name. If the player was open, its entry is left at once, or the app would start twice. The app
    // must not ask for that step again: a slow browser would go too far.
    `<script>
      if (!window.name && history.state?.layer) {
        const { layer, ...page } = history.state;
        history.replaceState(page, '');
        history.go(-layer);
      }
    </script>`,
    // Older browsers first get what they lack.
    `<script>
      [].findLast || document.write('<script src="/assets/older.js"><\\/script>');
    </script>`,
    // For phones' home screens, which would show a letter otherwise.
    '<link rel="apple-touch-icon" href="/assets/icon.png" />',
    `<meta name="theme-color" content="${stations[station].background}" />`,
    // The app links phone numbers itself. If an iPhone did it, React couldn't change those texts.
    '<meta name="format-detection" content="telephone=no" />',
    `<style>${getStationStyle(station, opening !== '')}</style>`,
    `<style>${await getPageStyle()}</style>`,
    // iPhones zoom in on fields with small text, and stay there. They still let fingers zoom.
    `<script>
      if (CSS.supports('-webkit-touch-callout', 'none'))
        document.querySelector('[name=viewport]').content += ', maximum-scale=1';
    </script>`,
    ...preloads,
  ];
  const requests = await bundlePageScript('src/app/prepareStart.web.ts', environment);
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8')
    // The bundler's page comes with comments.
    .replace(/\s*(?:<!--.*?-->|\/\*.*?\*\/)/gs, '')
    // The bundler's text is in English, and black on any background.
    .replace(
      /<noscript>.*?<\/noscript>/s,
      '<noscript style="color: rgb(var(--ink))">Bitte JavaScript einschalten.</noscript>',
    )
    // Embedded, because browsers would request it twice before the first content.
    .replace('/favicon.ico', readIcon(station))
    .replace('</head>', `  ${head.join('\n    ')}\n  </head>`)
    .replace('<body>', (tag) => tag + opening)
    .replace('</body>', (tag) => `${requests}\n${tag}`);
  writeFileSync(page, addStart(html, start));
  addOffline(folder, files);
  copyFileSync(getIcon(station, 'icon'), join(folder, 'assets/icon.png'));
  await compressFiles(folder, files);
};
