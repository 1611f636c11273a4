// Fast scrolling on a long page: the number of elements, and how regular the frames are.
import { openPhone } from '../browser.mjs';

const ROWS = 40;

/** Only rows of audios, because every version of the app shows them. */
const findAudioRows = async (rows) => {
  const firsts = await Promise.all(
    rows.map(async ({ apiUrl }) => (await (await fetch(apiUrl)).json()).data?.[0]),
  );
  return rows.filter(
    ({ teaserSpecs }, index) =>
      teaserSpecs.teaserType === 'teaserliste' && firsts[index]?.mediaType === 'audio',
  );
};

/** Repeats the rows of the station's page until it is long enough. Each row loads its own data. */
const lengthenPage = async (page) => {
  await page.route('**/getDocumentByUuid/**', async (route) => {
    const response = await route.fetch();
    const document = await response.json();
    if (document.mediaType === 'uebersicht') {
      const [banner, ...others] = document.data;
      const rows = await findAudioRows(others.filter(({ apiUrl }) => apiUrl));
      const repeated = Array.from({ length: ROWS - 1 }, (_, index) => {
        const row = rows[index % rows.length];
        const id = `${row.id}_${index}`;
        return { ...row, id, apiUrl: row.apiUrl.replace(row.id, id) };
      });
      document.data = [banner, ...repeated];
    }
    await route.fulfill({ response, json: document });
  });
  await page.route(/getDocumentsBySection.*_\d+\//, (route) =>
    route.continue({
      url: route
        .request()
        .url()
        .replace(/_\d+\//, '/'),
    }),
  );
};

/**
 * Runs in the page. A list that draws nothing scrolls smoothly, so this also counts the frames that
 * show a row without its teasers.
 */
export const scroll = async ({ listId, rowSelector, step = 60 }) => {
  const list = document.querySelector(`[data-testid=${listId}]`);
  const scroller = [list, ...list.querySelectorAll('*')].find(
    (element) =>
      element.scrollHeight > element.clientHeight + 1000 &&
      /auto|scroll/.test(getComputedStyle(element).overflowY),
  );
  const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));
  const frames = [];
  let nodes = 0;
  let rows = 0;
  let emptyFrames = 0;
  const isInSight = (element) => {
    const { top, bottom } = element.getBoundingClientRect();
    return bottom > 0 && top < innerHeight;
  };
  let last = await nextFrame();
  for (let count = 0; count < 200; count += 1) {
    scroller.scrollTop += step;
    const now = await nextFrame();
    frames.push(now - last);
    last = now;
    nodes = Math.max(nodes, list.querySelectorAll('*').length);
    rows = Math.max(rows, list.querySelectorAll(rowSelector).length);
    if ([...list.querySelectorAll('[data-testid=row-skeleton]')].some(isInSight)) emptyFrames += 1;
  }
  frames.sort((a, b) => a - b);
  const emptyShare = (100 * emptyFrames) / frames.length;
  return { nodes, rows, emptyShare, frame: frames[Math.floor(0.95 * frames.length)] };
};

export const measureScrolling = async ({ browser, app, storageState }) => {
  const { page, close } = await openPhone(browser, { storageState });
  await lengthenPage(page);
  await page.goto(app);
  await page.locator('[data-testid=teaser-rail]').first().waitFor();
  await page.waitForLoadState('networkidle');
  const { nodes, rows, emptyShare, frame } = await page.evaluate(scroll, {
    listId: 'discover-list',
    rowSelector: '[data-testid=teaser-rail]',
  });
  await close();
  return [
    { figure: `rows mounted of ${ROWS} while scrolling`, app: rows, budget: 12 },
    { figure: 'DOM nodes while scrolling', app: nodes, budget: 1500 },
    { figure: 'frames with an empty row in sight', unit: '%', app: emptyShare, budget: 5 },
    { figure: '95 of 100 frames come within', unit: 'ms', app: frame, budget: 33 },
  ];
};
