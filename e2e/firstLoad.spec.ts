/*
 * Sums the encoded size of what the page has loaded when its first heading comes into sight, and
 * fails from 500,000 bytes on. A script inside the page notes that moment. The test then takes the
 * browser's entries that ended by then, leaves out media and the rows beyond the third, and names
 * the largest files if the sum is too high.
 */
import { expect, test } from './fixtures';

const BUDGET = 500_000;

type Loaded = { name: string; bytes: number };
type Globals = { whenFilled?: number };

/** Media load after the content, so they don't count. */
const later = ['img', 'audio', 'video'];

/**
 * All rows load beside the first one, but a screen shows only three. On a busy machine the others
 * may arrive before the first is drawn, although it doesn't need them.
 */
const ROWS_IN_SIGHT = 3;
const isRow = ({ name }: Loaded): boolean => name.includes('/getDocumentsBySection/');

test('what the first page needs before its first row stays below 500 kB', async ({ page }) => {
  await page.addInitScript(() => {
    const look = () => {
      const splash = document.querySelector('[data-testid=splash]');
      // A missing splash counts as gone, but that is also so before the app has drawn anything, so
      // a heading is needed too.
      const isOpen = !splash || getComputedStyle(splash).display === 'none';
      const isFilled = isOpen && document.querySelector('[role=heading]');
      if (isFilled) (globalThis as Globals).whenFilled = performance.now();
      else requestAnimationFrame(look);
    };
    look();
  });
  await page.goto('/');
  await page.waitForFunction(() => (globalThis as Globals).whenFilled);
  const loaded = await page.evaluate((kinds): Loaded[] => {
    const { whenFilled = 0 } = globalThis as Globals;
    const entries = performance.getEntries() as PerformanceResourceTiming[];
    return entries
      .filter(({ encodedBodySize, responseEnd, initiatorType }) =>
        Boolean(encodedBodySize && responseEnd <= whenFilled && !kinds.includes(initiatorType)),
      )
      .map(({ name, encodedBodySize }) => ({ name, bytes: encodedBodySize }));
  }, later);
  const bySize = loaded.toSorted((a, b) => b.bytes - a.bytes);
  // Sorted by size, so the three largest rows count: of 40, 30, 20 and 10 kB, only the 10 are left
  // out.
  const lowerRows = bySize.filter(isRow).slice(ROWS_IN_SIGHT);
  const needed = bySize.filter((file) => !lowerRows.includes(file));
  const sum = needed.reduce((total, { bytes }) => total + bytes, 0);
  const list = needed
    .slice(0, 8)
    .map(({ name, bytes }) => `${bytes} ${name}`)
    .join('\n');
  test.info().annotations.push({ type: 'first load', description: String(sum) });
  // Guards against a measurement that caught nothing and would stay below the budget.
  expect(loaded.some(({ name }) => name.endsWith('.js'))).toBe(true);
  expect(sum, `The first load is ${sum} bytes, most of it:\n${list}`).toBeLessThan(BUDGET);
});
