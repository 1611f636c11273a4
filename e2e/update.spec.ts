import { type Page } from '@playwright/test';
import { expect, openApp, test } from './fixtures';
import { getPlayer } from './inApp';

/** Code that is loaded on demand; the rest comes with the page. */
const LATE_CODE = /\/js\/web\/(?!index-|__)/;

/** As a new version of the app does: its files have other names. */
const removeCode = async (page: Page): Promise<void> => {
  await page.route(LATE_CODE, (route) => route.fulfill({ status: 404 }));
};

test('radio that is first played after an update of the app is heard', async ({ page }) => {
  const ahead = page.waitForResponse(/\/js\/web\/hlsMedia-/);
  await openApp(page);
  await (await ahead).finished();
  await removeCode(page);
  await page.getByTestId('tabbar-play-button').click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
});

test('a page whose code an update has removed opens in the new version', async ({ page }) => {
  // Some iPhones can't get a newer browser, and theirs lacks this.
  await page.addInitScript(() => Reflect.deleteProperty(AbortSignal, 'timeout'));
  // The opened app is an older version: its main file has another name.
  await page.route('/', async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replace(/(\/index-\w+\.js)/, '$1?older');
    await route.fulfill({ response, body });
  });
  await page.route(/\/js\/web\/SearchScreen-/, (route) => route.fulfill({ status: 404 }));
  await openApp(page);
  await page.getByTestId('tabbar-play-button').click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
  await page.getByRole('button', { name: /^Suche, Tab/ }).click();
  const again = page.getByRole('button', { name: 'Nochmal versuchen' });
  await expect(again).toBeVisible();
  expect(await getPlayer(page)).toMatchObject({ isPlaying: true });

  // Only the new version has the page.
  await page.unroute('/');
  page.once('framenavigated', () => void page.unrouteAll());
  await again.click();
  await expect(page.getByRole('searchbox').or(page.getByRole('textbox')).first()).toBeVisible();
  await expect(page).toHaveURL(/suche$/);
});
