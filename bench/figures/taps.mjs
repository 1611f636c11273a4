// How long the listener waits after a tap.
import { measureTap, median, openPhone } from '../browser.mjs';

const isPlaying = () => globalThis.playing?.since;

const isOnSearch = () => location.pathname.startsWith('/home/suche');

/**
 * The player counts as open when its top is less than a pixel from the top of the window. One that
 * is still sliding, say at 40 pixels, doesn't.
 */
const isPlayerOpen = () => {
  const player = document.querySelector('[data-testid=maxi-player]');
  return player !== null && Math.abs(player.getBoundingClientRect().top) < 1;
};

/**
 * The order matters: the mini player is tapped after playback has started, and the app is loaded
 * again before the tab is tapped, because the full player was opened just before.
 */
const tapInApp = async ({ browser, app, storageState }) => {
  const { page, close } = await openPhone(browser, { storageState });
  await page.goto(app);
  const play = page.locator('[data-testid=teaser-rail] [aria-label=Abspielen]').first();
  await play.waitFor();
  await page.waitForLoadState('networkidle');
  const sound = await measureTap(page, play, isPlaying);
  // Read while the audio plays, so that `playBare` can play the same file.
  const address = await page.evaluate(() => globalThis.playing?.address);
  // Waits until the page is idle, or the work after the previous tap would be measured too.
  await page.waitForTimeout(3_000);
  const player = await measureTap(page, page.locator('[data-testid=mini-player]'), isPlayerOpen);
  await page.goto(app);
  const search = page.locator('[data-testid=tab-bar] button', { hasText: 'Suche' });
  await search.waitFor();
  await page.waitForLoadState('networkidle');
  const tab = await measureTap(page, search, isOnSearch);
  await close();
  return { sound, address, player, tab };
};

/** Plays the same file in a plain audio element, without the app. */
const playBare = async ({ browser, bare }, address) => {
  const { page, close } = await openPhone(browser);
  await page.goto(bare);
  // The listener is on the window, so the click on the heading reaches it by bubbling. The audio
  // element is created in the click, so that loading the file belongs to the measured time, too.
  await page.evaluate((source) => {
    addEventListener('click', () => void new Audio(source).play());
  }, address);
  const time = await measureTap(page, page.locator('[role=heading]'), isPlaying);
  await close();
  return time;
};

export const measureTaps = async (bench) => {
  const taps = [];
  const bareSounds = [];
  for (let run = 0; run < bench.runs; run += 1) {
    const times = await tapInApp(bench);
    taps.push(times);
    // A run without an address has no counterpart. If none has one, `bare` is null and the figure
    // has no budget; a bare median of 200 ms gives a budget of 500 ms.
    if (times.address) bareSounds.push(await playBare(bench, times.address));
  }
  const pick = (name) => median(taps.map((times) => times[name]));
  const bare = median(bareSounds);
  return [
    {
      figure: 'tap on play to sound',
      unit: 'ms',
      app: pick('sound'),
      bare,
      budget: bare === null ? null : bare + 300,
    },
    { figure: 'tap to switch the tab', unit: 'ms', app: pick('tab'), budget: 400 },
    { figure: 'tap to open the player', unit: 'ms', app: pick('player'), budget: 400 },
  ];
};
