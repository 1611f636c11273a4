// The start of the app until the first row is visible: how much is loaded, and how long it takes.
import { median, openPhone } from '../browser.mjs';

/** Not counted, because pictures and media load after the content. */
const later = ['image', 'media'];

/**
 * Runs in the page and looks once per frame. `??=` keeps the first time at which something was
 * seen, in milliseconds since the navigation began. The loop ends with the first content, so
 * `frame` stays undefined if the tab bar hasn't appeared by then.
 */
const watchStart = () => {
  const seen = (globalThis.seen = {});
  const find = (selector) => document.querySelector(selector) !== null;
  const look = () => {
    const splash = document.querySelector('[data-testid=splash]');
    // A heading may already be in the DOM behind the splash, where nobody can read it yet.
    const isOpen = !splash || getComputedStyle(splash).display === 'none';
    if (find('[data-testid=tab-bar]')) seen.frame ??= performance.now();
    if (isOpen && find('[role=heading]')) seen.content ??= performance.now();
    if (!seen.content) requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
};

const visit = async (browser, url) => {
  const { page, close } = await openPhone(browser, { script: watchStart });
  const requests = [];
  page.on('requestfinished', (request) => requests.push(request));
  // Returns as soon as the navigation is committed; the next line does the real waiting. The
  // listener above must come first, or early requests would be missing from the sum.
  await page.goto(url, { waitUntil: 'commit' });
  await page.waitForFunction(() => globalThis.seen?.content, undefined, { timeout: 60_000 });
  const loaded = requests.filter((request) => !later.includes(request.resourceType()));
  const sizes = await Promise.all(loaded.map((request) => request.sizes()));
  const seen = await page.evaluate(() => globalThis.seen);
  await close();
  return { ...seen, bytes: sizes.reduce((sum, { responseBodySize }) => sum + responseBodySize, 0) };
};

export const measureStart = async ({ browser, app, bare, runs }) => {
  const visits = { app: [], bare: [] };
  // The two apps take turns, so that a machine that slows down meanwhile affects both medians.
  for (let run = 0; run < runs; run += 1) {
    visits.bare.push(await visit(browser, bare));
    visits.app.push(await visit(browser, app));
  }
  const pick = (name) => ({
    app: median(visits.app.map((each) => each[name])),
    bare: median(visits.bare.map((each) => each[name])),
  });
  return [
    { figure: 'loaded before the first content', unit: 'kB', ...pick('bytes'), budget: 500e3 },
    { figure: 'address to main frame', unit: 'ms', ...pick('frame'), budget: 2000 },
    { figure: 'address to first row', unit: 'ms', ...pick('content'), budget: 2000 },
  ];
};
