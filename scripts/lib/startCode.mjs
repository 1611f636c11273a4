import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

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
export const takeStart = (folder, files) => {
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
export const addStart = (html, start) => {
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
