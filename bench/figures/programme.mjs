// A programme's page: how fast it opens, and whether 1,000 episodes are slower than 50.
import { measureTap, median, openPhone } from '../browser.mjs';
import { scroll } from './scrolling.mjs';

/**
 * Runs inside the page, so it can use nothing else from this module. It turns true when the first
 * episode row is in the DOM; an empty list isn't enough.
 */
const hasEpisodes = () =>
  document.querySelector('[data-testid=programme-list] [aria-label^="Audio Beitrag"]') !== null;

const open = async ({ browser, app, storageState }) => {
  const { page, close } = await openPhone(browser, { storageState });
  await page.goto(`${app}/home/alle-sendungen`);
  const card = page.locator('[data-testid=podcast-list] [aria-label]').first();
  await card.waitFor();
  // Requests of the home page that are still running would otherwise slow the tap that is measured
  // next.
  await page.waitForLoadState('networkidle');
  const time = await measureTap(page, card, hasEpisodes);
  await close();
  return time;
};

/** Scrolls through the longest programme, with `length` episodes loaded at once. */
const scrollThrough = async ({ browser, app, station, storageState }, length) => {
  const address = `${app}/ContentDeliveryServicev2/getCollections/${station}`;
  // Takes the last collection as the longest, so this relies on the order in which the service
  // lists them.
  const longest = (await (await fetch(address)).json()).at(-1);
  const { page, devtools, close } = await openPhone(browser, { storageState });
  // The app asks for page 1 with 10 documents, and the route changes the 10 to `length`: `/1/10?`
  // becomes `/1/1000?`. JSON leaves out keys that are undefined, so the answer has no `moreLink`
  // to a further page.
  await page.route(/getDocumentsByQuery\/1\/10\?/, async (route) => {
    const url = route.request().url().replace('/1/10?', `/1/${length}?`);
    const response = await route.fetch({ url });
    await route.fulfill({ response, json: { ...(await response.json()), moreLink: undefined } });
  });
  await page.goto(`${app}/home/sendung/${longest.uuid}`);
  await page.waitForFunction(hasEpisodes);
  await page.waitForLoadState('networkidle');
  const figures = await page.evaluate(scroll, {
    listId: 'programme-list',
    rowSelector: '[aria-label^="Audio Beitrag"]',
    // Slow enough that 50 episodes last until the end of the measurement.
    step: 30,
  });
  // Without this, `usedSize` would include garbage that happened not to be collected yet.
  await devtools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  await close();
  return { ...figures, memory: usedSize };
};

/** Bytes. The documents themselves need less: about two kilobytes each. */
const MEMORY_FOR_DOCUMENTS = 5_000_000;

export const measureProgramme = async (bench) => {
  const times = [];
  for (let run = 0; run < bench.runs; run += 1) times.push(await open(bench));
  const few = await scrollThrough(bench, 50);
  const many = await scrollThrough(bench, 1000);
  // The long programme is judged by the short one: if 50 episodes mount 12 rows, 1000 may mount
  // 14. The short one has no budget itself.
  const figure = (name, key, unit, allowance) => [
    { figure: `${name}, 50 episodes`, unit, app: few[key] },
    { figure: `${name}, 1000 episodes`, unit, app: many[key], budget: few[key] + allowance },
  ];
  return [
    { figure: 'tap to open a programme', unit: 'ms', app: median(times), budget: 1000 },
    ...figure('rows mounted', 'rows', '', 2),
    ...figure('DOM nodes', 'nodes', '', 100),
    ...figure('95 of 100 frames come within', 'frame', 'ms', 17),
    ...figure('memory', 'memory', 'kB', MEMORY_FOR_DOCUMENTS),
  ];
};
