import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const findFiles = (folder) =>
  readdirSync(folder, { recursive: true }).map((name) => String(name).replaceAll('\\', '/'));

/**
 * The page shows the station's colour at once and fetches its typefaces beside the code, not
 * after it.
 */
export const finishWeb = (folder, station) => {
  const fonts = findFiles(folder).filter((name) => /\/(text-[a-z]+|iconfont)\..*woff2$/.test(name));
  const preloads = fonts.map(
    (name) => `<link rel="preload" href="/${name}" as="font" type="font/woff2" crossorigin />`,
  );
  const head = [
    `<meta name="theme-color" content="${station.background}" />`,
    `<style>html { background: ${station.background}; }</style>`,
    ...preloads,
  ];
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8').replace('</head>', `  ${head.join('\n    ')}\n  </head>`);
  writeFileSync(page, html);
};
