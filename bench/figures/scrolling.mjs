// A long page under a fast finger: what stands in the document, and how evenly frames come.
import { openPhone } from '../browser.mjs';

const ROWS = 40;

/** The station's own page, with its rows repeated until it is long enough. */
const lengthenPage = (page) =>
  page.route('**/getDocumentByUuid/**', async (route) => {
    const response = await route.fetch();
    const document = await response.json();
    if (document.mediaType === 'uebersicht') {
      document.data = Array.from({ length: ROWS }, (_, index) => {
        const row = document.data[index % document.data.length];
        return { ...row, id: `${row.id}-${index}` };
      });
    }
    await route.fulfill({ response, json: document });
  });

const scroll = async () => {
  const list = document.querySelector('[data-testid=discover-list]');
  const scroller = [list, ...list.querySelectorAll('*')].find(
    (element) =>
      element.scrollHeight > element.clientHeight + 1000 &&
      /auto|scroll/.test(getComputedStyle(element).overflowY),
  );
  const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));
  const frames = [];
  let nodes = 0;
  let rows = 0;
  let last = await nextFrame();
  for (let step = 0; step < 200; step += 1) {
    scroller.scrollTop += 60;
    const now = await nextFrame();
    frames.push(now - last);
    last = now;
    nodes = Math.max(nodes, list.querySelectorAll('*').length);
    rows = Math.max(rows, list.querySelectorAll('[data-testid=teaser-rail]').length);
  }
  frames.sort((a, b) => a - b);
  return { nodes, rows, frame: frames[Math.floor(0.95 * frames.length)] };
};

export const measureScrolling = async ({ browser, app, storageState }) => {
  const { page, close } = await openPhone(browser, { storageState });
  await lengthenPage(page);
  await page.goto(app);
  await page.locator('[data-testid=teaser-rail]').first().waitFor();
  await page.waitForLoadState('networkidle');
  const { nodes, rows, frame } = await page.evaluate(scroll);
  await close();
  return [
    { figure: `rows mounted of ${ROWS} while scrolling`, app: rows, budget: 12 },
    { figure: 'DOM nodes while scrolling', app: nodes, budget: 1500 },
    { figure: '95 of 100 frames come within', unit: 'ms', app: frame, budget: 50 },
  ];
};
