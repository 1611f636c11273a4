import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Page } from '@playwright/test';
import { type Page as OpeningPage } from '../src/platform/animation/opening.web';
import { expect, holdCode, test } from './fixtures';

const firstRow = (page: Page) => page.getByText('Beats ohne Grenzen').first();

const expectOpen = async (page: Page) => {
  await expect(firstRow(page)).toBeVisible();
  await expect(page.getByTestId('splash')).toBeHidden();
};

/** Opens the tests' app with the start page of a station that has an animation. */
const openWithAnimation = async (page: Page): Promise<void> => {
  const folder = mkdtempSync(join(tmpdir(), 'opening-'));
  const { addOpening } = await import('../scripts/lib/opening.mjs');
  const script = await addOpening(folder, 'qrx2');
  const body = readFileSync(join(folder, 'animations/qrx2.json'), 'utf8');
  rmSync(folder, { recursive: true });
  await page.route('**/animations/*', (route) =>
    route.fulfill({ body, contentType: 'application/json' }),
  );
  await page.route('/', async (route) => {
    const response = await route.fetch();
    const html = (await response.text()).replace('<body>', (tag) => tag + script);
    await route.fulfill({ response, body: html });
  });
};

const isOver = (page: Page) =>
  page.evaluate(() => (globalThis as unknown as OpeningPage).opening?.isOver);

test('the animation plays while the app’s code is on its way', async ({ page }) => {
  await openWithAnimation(page);
  const release = await holdCode(page);
  await page.goto('/', { waitUntil: 'commit' });
  await expect.poll(() => isOver(page)).toBe(true);
  release();
  await expectOpen(page);
});

test('the first row waits for no animation and no picture', async ({ page }) => {
  await openWithAnimation(page);
  const asked: string[] = [];
  await page.route(/\/animations\/|launch_screen/, (route) => {
    // These requests are never answered.
    asked.push(new URL(route.request().url()).pathname);
  });
  await page.goto('/', { waitUntil: 'commit' });
  await expectOpen(page);
  expect(asked).toHaveLength(2);
  expect(await isOver(page)).toBeUndefined();
});
