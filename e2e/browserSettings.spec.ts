/*
 * Checks that the app stays usable under settings a person makes in the browser or system: strong
 * zoom, forced colours, a minimum text size and an icon on the home screen. Each test imitates the
 * setting through the viewport, media emulation or an added style, then measures what remains
 * visible. The zoom tests share one small window and scroll with the mouse, so the pointer is
 * placed before the wheel turns.
 */
import { type Page } from '@playwright/test';
import { expect, openApp, passTurns, test } from './fixtures';
import { getPlayer } from './inApp';

/** A computer's window of 1280 × 1024, zoomed to 400 %. */
const zoomed = { width: 320, height: 256 };

const bar = (page: Page) => page.getByTestId('mini-player');

test.describe('in a page zoomed to 400 %', () => {
  // Zooming to 400 % divides the window's size in CSS pixels by four, 1280 / 4 = 320 and 1024 / 4
  // = 256, so a viewport of that size yields the same layout.
  test.use({ viewport: zoomed });

  test('the player leaves room for what is found, and is gone while it is open', async ({
    page,
  }) => {
    await openApp(page, '/home/suche');
    await page.getByRole('textbox').fill('musik');
    await expect(page.getByRole('button', { name: /^Audios/ })).toBeVisible();
    // Below the search field, where the bar would be.
    await page.mouse.move(zoomed.width / 2, 180);
    await page.mouse.wheel(0, 150);
    await expect(page.getByText('Musikwunsch senden')).toBeInViewport();

    await bar(page).click({ position: { x: 20, y: 20 } });
    await expect(page.getByTestId('maxi-player')).not.toHaveAttribute('inert');
    // The option makes an opacity of 0 count as hidden, which Playwright's own visibility check
    // doesn't do.
    const isSeen = () => bar(page).evaluate((e) => e.checkVisibility({ opacityProperty: true }));
    await expect.poll(isSeen).toBe(false);
  });

  test('the keyboard’s focus stays in sight while the radio plays', async ({ page }) => {
    await openApp(page);
    await page.getByTestId('tabbar-play-button').click();
    await expect.poll(async () => (await getPlayer(page)).isPlaying).toBe(true);
    await passTurns(page);
    await bar(page).focus();
    // Starting from the bar, Tab moves to whatever follows it in the order of focus, and that
    // element has to be in view too.
    await page.keyboard.press('Tab');
    await expect(page.locator(':focus')).toBeInViewport();
  });

  test('the traffic’s messages can be reached', async ({ page }) => {
    await openApp(page, '/verkehr');
    const street = page.getByTestId('traffic-streets').getByRole('button', { name: / A3: / });
    await expect(street).toBeAttached();
    await page.mouse.move(zoomed.width / 2, 200);
    await page.mouse.wheel(0, 200);
    // The ratio of 1 demands the whole button, not just an edge that peeks out.
    await expect(street).toBeInViewport({ ratio: 1 });
  });
});

test('with forced colours, which hide backgrounds, the dot for a new message is seen', async ({
  page,
}) => {
  await page.emulateMedia({ forcedColors: 'active', colorScheme: 'light' });
  await openApp(page);
  const dot = page.getByTestId('messenger-update');
  // Forced colours replace background colours but keep borders, so the dot has to be drawn by its
  // border, which is black in the light scheme.
  await expect(dot).toHaveCSS('border-top-color', 'rgb(0, 0, 0)');
  await expect(dot).toHaveCSS('border-top-width', '4px');
});

test('a browser’s smallest text size leaves the playlist’s times whole', async ({ page }) => {
  await openApp(page, '/home/playlist');
  const time = page.getByText(/^\d\d:\d\d$/).first();
  await expect(time).toBeVisible();
  await page.addStyleTag({ content: '[dir] { font-size: 20px !important }' });
  // Text that is wider than its box has a scroll width above the client width, which means that it
  // is cut off.
  const isCut = () => time.evaluate((e) => e.scrollWidth > e.clientWidth);
  await expect.poll(isCut).toBe(false);
});

test('on a phone’s home screen the app has its logo', async ({ page, request }) => {
  await openApp(page);
  const icon = await page.locator('link[rel=apple-touch-icon]').getAttribute('href');
  const answer = await request.get(icon ?? '');
  // The type is checked because an address can also be answered with something other than a
  // picture.
  expect(answer.headers()['content-type']).toBe('image/png');
});
