import { chromium } from 'playwright-core';
import { findChromium } from '../scripts/lib/chromium.mjs';

const line = { latency: 40, downloadThroughput: 10e6 / 8, uploadThroughput: 10e6 / 8 };

export const launch = async () =>
  chromium.launch({
    executablePath: await findChromium(),
    args: ['--no-sandbox', '--autoplay-policy=no-user-gesture-required'],
  });

/** Notes when the first audio starts; ignores the app's silent audio, which has no http address. */
const noteMedia = () => {
  const play = HTMLMediaElement.prototype.play;
  HTMLMediaElement.prototype.play = function (...args) {
    const note = () => {
      const address = this.currentSrc;
      if (/^http/.test(address)) globalThis.playing ??= { since: performance.now(), address };
    };
    this.addEventListener('playing', note, { once: true });
    return play.apply(this, args);
  };
};

/** A slow phone and connection, with an empty cache. `storageState` is from an earlier visit. */
export const openPhone = async (browser, { storageState, script } = {}) => {
  const context = await browser.newContext({
    viewport: { width: 412, height: 870 },
    // Browsers divide a page into other layers on a phone's fine screen than on a coarse one.
    deviceScaleFactor: 2.625,
    storageState,
  });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', { offline: false, ...line });
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.addInitScript(noteMedia);
  if (script) await page.addInitScript(script);
  return { page, devtools, close: () => context.close() };
};

/**
 * Milliseconds from a tap until `isDone` returns true in the page, or null if it never does.
 * `isDone` may also return the exact time.
 */
export const measureTap = async (page, target, isDone) => {
  await page.evaluate((source) => {
    const look = new Function(`return (${source})()`);
    globalThis.answer = new Promise((resolve) => {
      let start;
      const options = { capture: true, once: true };
      addEventListener('pointerup', () => (start = performance.now()), options);
      const check = () => {
        const found = start !== undefined && look();
        if (found) resolve((found === true ? performance.now() : found) - start);
        // Asks for the next frame only after this one, so that the app's own animations run first.
        else setTimeout(() => requestAnimationFrame(check));
      };
      check();
      setTimeout(() => resolve(null), 10_000);
    });
  }, String(isDone));
  try {
    await target.click({ timeout: 5_000 });
  } catch {
    return null;
  }
  return page.evaluate(() => globalThis.answer);
};

export const median = (values) => {
  const known = values.filter((value) => value != null).sort((a, b) => a - b);
  return known[Math.floor(known.length / 2)] ?? null;
};
