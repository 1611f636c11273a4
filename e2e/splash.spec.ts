/*
 * Checks what is visible between the first byte of the page and the first row of content: an
 * opening animation, a still logo or a sign that loading goes on. The tests put an animation into
 * the served page, hold back code or pictures, and then expect the same end, a visible row and no
 * splash.
 */
import { mkdtempSync, rmSync } from 'node:fs';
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

/** Gives the tests' app an animation. Only a seasonal one isn't part of the page. */
const addAnimation = async (page: Page, isPartOfPage = true): Promise<void> => {
  const folder = mkdtempSync(join(tmpdir(), 'opening-'));
  const { addOpening } = await import('../scripts/lib/opening.mjs');
  const script = await addOpening(folder, 'qrx2');
  rmSync(folder, { recursive: true });
  const opening = isPartOfPage ? script : script.replace('id="opening-file"', '');
  // The script goes directly behind the body tag, ahead of the page's content. The replacement is
  // a function because a plain text would have sequences such as "$&" in the script interpreted.
  await page.route('/', async (route) => {
    const response = await route.fetch();
    const html = (await response.text()).replace('<body>', (tag) => tag + opening);
    await route.fulfill({ response, body: html });
  });
};

/**
 * Gives undefined as long as there is no animation, so a poll simply goes on.
 */
const isOver = (page: Page) =>
  page.evaluate(() => (globalThis as unknown as OpeningPage).opening?.isOver);

const hasAnimation = (page: Page) => page.evaluate(() => 'opening' in globalThis);

test('the animation plays at once, while the app’s code is on its way', async ({ page }) => {
  await addAnimation(page);
  const release = await holdCode(page);
  // Waiting for the load event would block here, as the app's code is held until release is
  // called.
  await page.goto('/', { waitUntil: 'commit' });
  await expect.poll(() => isOver(page)).toBe(true);
  release();
  await expectOpen(page);
});

test('the first row waits for no animation and no picture', async ({ page }) => {
  await addAnimation(page, false);
  const asked: string[] = [];
  await page.route(/\/animations\/|launch_screen/, (route) => {
    // These requests are never answered.
    asked.push(new URL(route.request().url()).pathname);
  });
  await page.goto('/', { waitUntil: 'commit' });
  await expectOpen(page);
  // Both files were requested and are still open, which proves that the row didn't wait for them.
  expect(asked).toHaveLength(2);
  expect(await hasAnimation(page)).toBe(false);
});

test('with reduced motion the app opens with the still logo', async ({ page }) => {
  await addAnimation(page);
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto('/');
  await expectOpen(page);
  expect(await hasAnimation(page)).toBe(false);
});

test('a slow start shows without a gap that it goes on', async ({ page }) => {
  await page.addInitScript(() => {
    const gaps: string[] = [];
    Object.assign(globalThis, { gaps });
    // Notes a gap when the root exists, holds no splash and has no ::after content either. Before
    // the root exists there is nothing to judge.
    const look = () => {
      const root = document.getElementById('root');
      if (!root || root.querySelector('[data-testid=splash]')) return;
      if (getComputedStyle(root, '::after').content === 'none') gaps.push(root.innerHTML);
    };
    // Observes the whole document, because this script runs before the root element is there.
    new MutationObserver(look).observe(document, { childList: true, subtree: true });
  });
  await page.goto('/');
  await expectOpen(page);
  expect(await page.evaluate(() => Reflect.get(globalThis, 'gaps') as string[])).toEqual([]);
});
