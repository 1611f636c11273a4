import { expect, test } from './fixtures';

const BUDGET = 500_000;

type Loaded = { name: string; bytes: number };
type Globals = { whenFilled?: number };

/** Media load after the content, so they don't count. */
const later = ['img', 'audio', 'video'];

test('what the first page needs before its first row stays below 500 kB', async ({ page }) => {
  await page.addInitScript(() => {
    const look = () => {
      const splash = document.querySelector('[data-testid=splash]');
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
  const sum = loaded.reduce((total, { bytes }) => total + bytes, 0);
  const largest = loaded.toSorted((a, b) => b.bytes - a.bytes).slice(0, 8);
  const list = largest.map(({ name, bytes }) => `${bytes} ${name}`).join('\n');
  test.info().annotations.push({ type: 'first load', description: String(sum) });
  expect(loaded.some(({ name }) => name.endsWith('.js'))).toBe(true);
  expect(sum, `The first load is ${sum} bytes, most of it:\n${list}`).toBeLessThan(BUDGET);
});
