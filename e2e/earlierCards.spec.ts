/*
 * Checks the teaser cards that appear while the configuration switches the next teaser generation
 * off for phones and tablets. The hook sets this configuration and opens the app before each test,
 * so the tests begin on the start page. They find a card by the accessible name of its link, step
 * up to the element around it to reach its buttons, and read from the device's log how often
 * something was shared or opened.
 */
import { type Page } from '@playwright/test';
import { getLegacyFamily } from '../src/teasers/dispatch';
import { catalogueOf } from './catalogue';
import { expect, openApp, test, untilLayersAreGone } from './fixtures';
import { inApp } from './inApp';

const readLog = (page: Page, name: 'shared' | 'opened') =>
  inApp(page, ({ device }, key) => device.log[key].length, name);

/** A card consists of its press area and, next to it, its own buttons. */
const card = (page: Page, name: RegExp) =>
  page.getByRole('link', { name }).first().locator('xpath=..');

test.beforeEach(async ({ page, services }) => {
  const enableNextTeaserGeneration = { phone: false, tablet: false };
  const configFlags = { enableNextTeaserGeneration };
  const body = { endpointConfiguration: { configFlags, trackingConfiguration: {} } };
  // The fixtures reset the services before this hook, so the override holds for one test, and it
  // must be there before the app opens and asks for its configuration.
  await services.scenario({
    match: { path: '/Konfigurationsdateien_Hoerfunk_Apps/' },
    reply: { body },
  });
  // High enough for all rows at once.
  await page.setViewportSize({ width: 390, height: 5600 });
  await openApp(page);
});

test('the earlier cards fill every row that has something for them', async ({ page, services }) => {
  const { discover, rows } = catalogueOf(services);
  // A row counts as filled if at least one of its documents has a family among the earlier cards;
  // an id without a row counts as empty.
  const isFilled = (id = ''): boolean =>
    rows.get(id)?.documents.some((document) => getLegacyFamily(document)) ?? false;
  const headlines = (discover.data ?? [])
    .filter(({ id, isHidden, teaserSpecs }) => {
      const isBlock = teaserSpecs?.teaserType === 'blockteaser';
      return !isHidden && !isBlock && isFilled(id);
    })
    .map(({ display = '' }) => display.replace(' | ', ''));
  // Without this lower bound, an empty catalogue would expect no headings, and a page without rows
  // would pass.
  expect(headlines.length).toBeGreaterThan(8);
  const titles = page.getByTestId('discover-list').getByRole('heading', { level: 2 });
  await expect(titles).toHaveText(headlines);
  await expect(page.getByTestId('row-skeleton')).toHaveCount(0);
});

test('each button of the earlier cards does what it says', async ({ page }) => {
  const audio = card(page, /Audio Beitrag, BEATS OHNE GRENZEN/);
  await audio.getByRole('button', { name: 'Abspielen' }).click();
  await audio.getByRole('button', { name: 'Pausieren' }).click();
  await expect(audio.getByRole('button', { name: 'Abspielen' })).toBeVisible();
  await audio.getByRole('button', { name: 'Teilen' }).click();
  expect(await readLog(page, 'shared')).toBe(1);
  await page.keyboard.press('Escape');
  await audio.getByRole('button', { name: 'Optionen für Audio und Podcast' }).click();
  const sheet = page.getByRole('dialog');
  // Names match as parts of a text and in any case, so without `exact` this would also fit "Nicht
  // mehr merken".
  await sheet.getByRole('button', { name: 'Merken', exact: true }).click();
  await expect(page.getByTestId('snackbar')).toContainText('Audio gemerkt');

  const programme = card(page, /^Podcast Teaser 1 von/);
  await programme.getByRole('button', { name: 'Podcast abonnieren' }).click();
  await expect(
    programme.getByRole('button', { name: 'Podcast nicht mehr abonnieren' }),
  ).toBeVisible();
});

test('the earlier cards lead to their pages', async ({ page }) => {
  await card(page, /^link teaser/).click();
  await expect.poll(() => readLog(page, 'opened')).toBe(1);
  await page.keyboard.press('Escape');

  await page.getByRole('button', { name: 'Los, schreib' }).click();
  await expect(page).toHaveURL(/\/nachricht/);
  await page.goBack();
  await card(page, /^Video Teaser 1 von/).click();
  await expect(page).toHaveURL(/\/video\//);
  await page.goBack();
  // The card's texts lie above its press area, but a press on them must still reach it.
  await card(page, /Audio Beitrag, BEATS OHNE GRENZEN/)
    .getByText('Min.')
    .click({ force: true });
  // The forced click skips Playwright's own check of what receives it, so only the address shows
  // that the press got through.
  await expect(page).toHaveURL(/\/audio\//);
});

test('every card is there again after a reload, and follows the window', async ({ page }) => {
  const cards = page.getByTestId('teaser-rail').first().locator('[data-rail-item]');
  await expect(cards.first().getByRole('link')).toBeVisible();
  await untilLayersAreGone(page);
  await page.reload();
  await expect(cards.nth(1).getByRole('link')).toBeVisible();
  await expect(cards.first().getByRole('link')).toBeVisible();

  const widest = page.getByRole('link', { name: /^link teaser/ }).first();
  const getWidth = async () => (await widest.boundingBox())?.width ?? 0;
  const before = await getWidth();
  await page.setViewportSize({ width: 450, height: 5600 });
  // The window grows from 390 to 450, and the card must take all 60 pixels.
  await expect.poll(getWidth).toBe(before + 60);
});
