/*
 * Opens the app over plain http under a host name that isn't localhost and checks that pictures,
 * livestream and single audios still work.
 */
import { expect, openApp, test } from './fixtures';
import { getPlayer } from './inApp';

// Browsers disable many functions on pages without https, except on localhost.
test('the app works whole under any host name', async ({ page, services }) => {
  const { port } = new URL(services.url);
  const failed: string[] = [];
  page.on('requestfailed', (request) => failed.push(request.url()));
  await openApp(page, `http://radio.test:${port}/`);
  // Confirms the premise: in a secure context the rest would prove nothing.
  expect(await page.evaluate(() => globalThis.isSecureContext)).toBe(false);
  await expect(page.getByText('Beats ohne Grenzen').first()).toBeVisible();

  const picture = page.locator('[data-testid=teaser-rail] img').first();
  const isDrawn = () =>
    picture.evaluate((image: HTMLImageElement) => image.complete && image.naturalWidth > 0);
  await expect.poll(isDrawn).toBe(true);

  const playButton = page.getByTestId('tabbar-play-button');
  await playButton.click();
  await expect(playButton).toHaveAccessibleName('Livestream stoppen');
  await playButton.click();
  await page.locator('[data-testid=teaser-rail] [aria-label=Abspielen]').first().click();
  // An id that doesn't begin with live- shows that the audio has replaced the stream.
  await expect
    .poll(() => getPlayer(page))
    .toMatchObject({ isPlaying: true, id: expect.not.stringMatching(/^live-/) as unknown });
  // Requests switched to https would fail, as this port is served over http.
  expect(failed.filter((url) => url.startsWith('https://radio.test'))).toEqual([]);
});
