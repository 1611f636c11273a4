/*
 * Plays fingers on a touch screen against the running app and checks what they scroll, drag, open
 * or press. A test measures an element, makes one or more points from it and sends them as raw
 * touch events through a DevTools session, or as a plain tap where timing doesn't matter. The raw
 * helpers stamp their events themselves, so the speed of a gesture doesn't depend on the speed of
 * the machine. Several tests block the page's thread or take over its clock, to see what a touch
 * does while the app is slow. Results are read from the page, from the player's state or from the
 * requests that the services have received.
 */
import { type Locator, type Page } from '@playwright/test';
import { episode, shelf } from './catalogue';
import {
  expect,
  openApp,
  passTurns,
  registerListener,
  settledBox,
  stopClock,
  test,
} from './fixtures';
import { getPlayer, inApp } from './inApp';

type Point = { x: number; y: number };

test.use({
  hasTouch: true,
  isMobile: true,
  // Spreads the given options first, so that arguments set elsewhere stay in force beside the new
  // one.
  launchOptions: async ({ launchOptions }, use) =>
    // Reloads a page that is pulled down, as browsers on phones do.
    use({ ...launchOptions, args: [...(launchOptions.args ?? []), '--pull-to-refresh=1'] }),
});

/**
 * In seconds, like the timestamps of the touch events: about 62 points a second.
 */
const FRAME = 0.016;

/** Moves a finger along points, one for each frame, however busy the machine is. */
const swipe = async (page: Page, points: Point[]): Promise<void> => {
  const session = await page.context().newCDPSession(page);
  // Begins in the past, so that the last event carries the present time and none lies in the
  // future: 11 points begin 11 * 0.016 = 0.176 seconds ago.
  const start = Date.now() / 1000 - points.length * FRAME;
  const send = (
    type: 'touchStart' | 'touchMove' | 'touchEnd',
    touchPoints: Point[],
    frame: number,
  ) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints,
      timestamp: start + frame * FRAME,
    });
  for (const [frame, point] of points.entries()) {
    // Waits for each event before the next, which keeps them in order; the pace comes from the
    // timestamps alone.
    await send(frame === 0 ? 'touchStart' : 'touchMove', [point], frame);
  }
  // A lifted finger leaves no points. It leaves one frame after the last point, so repeating that
  // point makes the finger rest before it goes.
  await send('touchEnd', [], points.length);
};

/** Sends both taps at once, so that on a busy machine, too, they are no two single ones. */
const doubleTap = async (page: Page, point: Point): Promise<void> => {
  const session = await page.context().newCDPSession(page);
  const start = Date.now() / 1000 - 0.2;
  // Down at 0, up at 0.05, down at 0.15 and up at 0.2 seconds: even indexes press, odd ones lift.
  // All four are sent without waiting for an answer in between.
  const touches = [0, 0.05, 0.15, 0.2].map((time, index) => {
    const isDown = index % 2 === 0;
    return session.send('Input.dispatchTouchEvent', {
      type: isDown ? 'touchStart' : 'touchEnd',
      touchPoints: isDown ? [point] : [],
      timestamp: start + time,
    });
  });
  await Promise.all(touches);
};

/**
 * Gives 11 points with both ends included, so that a way of 200 pixels moves 20 with each point.
 * In a swipe it takes 0.176 seconds.
 */
const line = (from: Point, to: Point): Point[] =>
  Array.from({ length: 11 }, (_, step) => ({
    x: from.x + ((to.x - from.x) * step) / 10,
    y: from.y + ((to.y - from.y) * step) / 10,
  }));

/**
 * The point is a snapshot: after scrolling or a change of layout it has to be measured again.
 */
const centre = async (target: Locator): Promise<Point> => {
  const { x, y, width, height } = await settledBox(target);
  return { x: x + width / 2, y: y + height / 2 };
};

/**
 * Starts the episode through the engine and waits until it plays before tapping the small player.
 * The missing inert attribute is the sign that the large one is open.
 */
const openPlayer = async (page: Page): Promise<void> => {
  await openApp(page);
  await inApp(page, ({ engine }, id) => engine.playDocument(id), episode);
  await expect.poll(() => getPlayer(page)).toMatchObject({ id: episode, isPlaying: true });
  await page.getByTestId('mini-player').tap();
  await expect(page.getByTestId('maxi-player')).not.toHaveAttribute('inert');
};

test('a finger scrolls the player from its title and seek bar, and drags the thumb to the edge', async ({
  page,
}) => {
  await openPlayer(page);
  // On a busy machine the episode would move on between two looks.
  await inApp(page, ({ engine }) => engine.pause());
  const slider = page.getByRole('slider');
  const artwork = page.getByTestId('player-artwork');
  const middle = await centre(slider);
  // Seeks to the half, a value that a stray tap or drag in the loop below would change.
  await page.touchscreen.tap(middle.x, middle.y);
  await expect(slider).toHaveAttribute('aria-valuenow', '50');
  for (const handle of [page.getByTestId('maxi-player-lines'), slider]) {
    const { x, y } = await centre(handle);
    // Beside the thumb, where a tap would move it.
    const end = { x: x + 100, y: y - 300 };
    // The finger rests at the end, so that the page doesn't roll on.
    await swipe(page, [...line({ x: x + 100, y }, end), ...Array<Point>(10).fill(end)]);
    // Two signs together: the artwork has moved out by more than half, so the page has scrolled,
    // and the value is still 50, so the touch hasn't moved the thumb.
    await expect(artwork).not.toBeInViewport({ ratio: 0.5 });
    await expect(slider).toHaveAttribute('aria-valuenow', '50');
    // The box itself isn't needed; the call lets the scrolling come to rest before the artwork is
    // brought back for the next round.
    await settledBox(slider);
    await artwork.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  }
  // At 50 the thumb sits in the middle of the slider, so the slider's centre is also the thumb's.
  const thumb = await centre(slider);
  await swipe(page, line(thumb, { x: 0, y: thumb.y }));
  await expect(slider).toHaveAttribute('aria-valuenow', '0');
  // Accepts 00:00 to 00:09, as the text needn't be exactly zero.
  await expect(slider).toHaveAttribute('aria-valuetext', /^00:0\d/);
});

test('a finger scrolls a programme’s page from its tabs', async ({ page }) => {
  await openApp(page, `/home/sendung/${shelf.main.document.uuid}`);
  const tab = page.getByRole('button', { name: /Alle Folgen/ });
  await tab.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  const { x, y } = await centre(tab);
  await swipe(page, line({ x, y }, { x, y: y - 200 }));
  // Measures the tab anew at each look, and asks for just over half of the finger's 200 pixels,
  // because a browser may use up the first part of a movement to recognise the scrolling.
  await expect.poll(async () => (await centre(tab)).y).toBeLessThan(y - 100);
});

test('a short flick of a finger opens and closes the player, also in a busy app', async ({
  page,
}) => {
  await openApp(page);
  // Blocks the page's thread for 200 ms whenever a finger leaves. Listening on the window in the
  // capture phase puts the delay before the handlers of the elements.
  await page.evaluate(() => {
    const keepBusy = (): void => {
      const end = performance.now() + 200;
      while (performance.now() < end);
    };
    addEventListener('touchend', keepBusy, true);
  });
  const player = page.getByTestId('maxi-player');
  // Three points, 30 pixels apart for a way of 60: short, but at 30 / 0.016 nearly 1900 pixels a
  // second. A negative way goes up.
  const flick = async (handle: Locator, way: number): Promise<void> => {
    const { x, y, width, height } = await settledBox(handle);
    // Not on the header's buttons, which handle touches themselves.
    const start = { x: x + width / 3, y: y + height / 2 };
    await swipe(page, [start, { ...start, y: start.y + way / 2 }, { ...start, y: start.y + way }]);
  };
  await flick(page.getByTestId('mini-player'), -60);
  await expect(player).not.toHaveAttribute('inert');
  const header = page.getByTestId('maxi-player-header');
  // A busy page begins to open the player late.
  await expect(header).toBeInViewport({ ratio: 1 });
  await flick(header, 60);
  await expect(player).toHaveAttribute('inert');
});

test('a finger that lifts the closed player a little and puts it back leaves it closed', async ({
  page,
}) => {
  // Installed before the app loads, so that its timers run on the clock that the test moves on
  // below.
  await page.clock.install();
  await openApp(page);
  const start = await centre(page.getByTestId('mini-player'));
  const top = { ...start, y: start.y - 90 };
  // The finger ends exactly where it began: 90 pixels up and 90 down, with the top sent twice, in
  // 22 points.
  await swipe(page, [...line(start, top), ...line(top, start)]);
  // An opening player is open after this time.
  await page.clock.runFor(1000);
  await expect(page.getByTestId('maxi-player')).toHaveAttribute('inert');
});

test('a double tap on a play button starts what a single one starts', async ({ page }) => {
  await openApp(page);
  const stream = page.getByTestId('stream-banner').getByRole('button').first();
  const button = page.getByTestId('tabbar-play-button');
  // Both places are measured before the first tap, while nothing plays yet.
  for (const place of [await centre(button), await centre(stream)]) {
    await doubleTap(page, place);
    await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
    // Stops from outside the page's buttons, and the wait below matters: without it, the next
    // round could take the playback of this one for its own.
    await inApp(page, ({ device }) => device.remote('stop'));
    await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: false });
  }
});

test('a tap on the stream in the middle stops it before it sounds', async ({ page, services }) => {
  await openApp(page);
  const middle = await centre(page.getByTestId('stream-banner').getByRole('button').first());
  // The first stream is already in the player.
  await swipe(page, line(middle, { ...middle, x: middle.x - 90 }));
  await services.scenario({ match: { path: '/radioapi/orbela/' }, reply: { delayMs: 500 } });
  // Leaves the stream without an answer, so that it can't begin to sound and the second tap meets
  // a player that is still loading.
  await services.scenario({ match: { path: '/live' }, reply: { hang: true } });
  const getCount = async () => (await services.requests('/live')).length;
  const before = await getCount();
  await page.touchscreen.tap(middle.x, middle.y);
  // The second tap has to wait for this request; sent earlier, it could come before the app has
  // begun to load the stream.
  await expect.poll(getCount).toBeGreaterThan(before);
  await page.touchscreen.tap(middle.x, middle.y);
  // Checks both flags, since isPlaying alone could be false while the stream is still loading.
  await expect.poll(() => getPlayer(page)).toMatchObject({ isLoading: false, isPlaying: false });
});

test('a double tap closes the introduction and opens nothing below it', async ({ page }) => {
  await page.clock.install();
  await page.goto('/');
  const end = page.getByRole('button', { name: 'Einleitung beenden' });
  // The second tap falls on the same point, where the button may already have gone and the app
  // below may lie open to the finger.
  await doubleTap(page, await centre(end));
  await expect(page.getByTestId('onboarding')).toHaveCount(0);
  // An opening player is open after this time.
  await page.clock.runFor(1000);
  await expect(page.getByTestId('maxi-player')).toHaveAttribute('inert');
});

/** The place that a finger taps, and what shows that it has opened and stays. */
const openers: [string, (page: Page) => Locator, (page: Page) => Locator, path?: string][] = [
  [
    'the menu',
    (page) => page.getByRole('button', { name: 'Element 1 von 1 - Menü' }),
    (page) => page.getByRole('button', { name: 'schliessen' }),
  ],
  [
    'a sheet',
    (page) => page.getByRole('button', { name: 'Optionen für Audio und Podcast' }).first(),
    (page) => page.getByTestId('sheet-handle'),
  ],
  [
    'the search for a place',
    (page) => page.getByRole('button', { name: '1. Ort hinzufügen' }),
    (page) => page.getByRole('button', { name: 'Aktuellen Standort hinzufügen' }),
    '/einstellungen/verkehr',
  ],
];

/** Taps twice on a phone that is busy with the first tap for a second, and reports the second late. */
const tapImpatiently = async (
  page: Page,
  point: Point,
  untilSeen: () => Promise<void>,
): Promise<void> => {
  // Holds up the first click alone, because the listener removes itself after one call. In the
  // capture phase it runs before the button's own handler, so nothing opens during that second.
  await page.evaluate(() => {
    const keepBusy = (): void => {
      const end = performance.now() + 1000;
      while (performance.now() < end);
    };
    addEventListener('click', keepBusy, { capture: true, once: true });
  });
  const session = await page.context().newCDPSession(page);
  // Both taps count from this one moment, however much later the second is sent.
  const start = Date.now() / 1000;
  const tap = async (time: number): Promise<void> => {
    const timestamp = start + time;
    await session.send('Input.dispatchTouchEvent', {
      type: 'touchStart',
      touchPoints: [point],
      timestamp,
    });
    await session.send('Input.dispatchTouchEvent', {
      type: 'touchEnd',
      touchPoints: [],
      timestamp: timestamp + 0.05,
    });
  };
  await tap(0);
  // Comes back when the busy second is over and the first tap has had its effect.
  await untilSeen();
  await page.waitForTimeout(500);
  // Stamped 0.7 seconds after the first tap, thus within the busy second, but sent after the page
  // has changed. This is how a touch arrives that a blocked page gets late.
  await tap(0.7);
  // Whatever closes is gone after this time.
  await page.waitForTimeout(700);
};

// Makes a test of its own for each entry. Entries without a path pass undefined to openApp.
for (const [name, findOpener, findOpened, path] of openers) {
  test(`${name} stays when a finger taps again before a slow phone shows it`, async ({ page }) => {
    await openApp(page, path);
    const opener = findOpener(page);
    await opener.evaluate((element) => element.scrollIntoView({ block: 'center' }));
    const opened = findOpened(page);
    // The point is measured before the taps, so the second one hits whatever has come to lie
    // there.
    await tapImpatiently(page, await centre(opener), () => expect(opened).toBeVisible());
    await expect(opened).toBeInViewport();
    // The second tap has pressed nothing there, either.
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  });
}

/** Returns the button that sends the photo. */
const choosePhoto = async (page: Page): Promise<Locator> => {
  await registerListener(page);
  await page.goto('/home/messenger');
  await page.getByRole('button', { name: 'Dateien anhängen' }).tap();
  // Starts listening before the tap and awaits the result after it; otherwise the chooser could
  // open unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Foto aus der Bibliothek auswählen' }).tap();
  await (await chooser).setFiles('src/assets/app/orbela/icon.png');
  return page.getByRole('button', { name: 'Bild senden' });
};

test('a double tap beside a photo closes it, and stays in the messenger', async ({ page }) => {
  const send = await choosePhoto(page);
  // Waits for the photo's view to come to rest, so that the taps don't meet it halfway.
  await settledBox(send);
  // The first tab lies below.
  await doubleTap(page, { x: 40, y: page.viewportSize()!.height - 30 });
  await expect(send).toHaveCount(0);
  await expect(page).toHaveURL(/messenger$/);
});

test('a finger that sends a photo twice on a slow phone doesn’t press the page below', async ({
  page,
}) => {
  const send = await choosePhoto(page);
  // Here the sign of the first tap is that the button disappears, which leaves the second tap to
  // the page below.
  await tapImpatiently(page, await centre(send), () => expect(send).toHaveCount(0));
  await expect(page).toHaveURL(/messenger$/);
});

test('a sheet stays when the finger turns back, and closes at a flick that slows down', async ({
  page,
}) => {
  await openPlayer(page);
  await page.getByRole('button', { name: 'Sleeptimer' }).tap();
  // The whole label has to be in view, so that the rows are measured after the sheet has opened.
  await expect(page.getByText('Abbrechen')).toBeInViewport({ ratio: 1 });
  const { x, y } = await centre(page.getByText('5 Minuten', { exact: true }));
  // Takes the finger's distance below its starting point for each frame, so the differences
  // between the numbers are its speed.
  const pull = (ways: number[]) =>
    swipe(
      page,
      ways.map((way) => ({ x, y: y + way })),
    );
  // Goes down to 150 and back to 80. The finger leaves 80 pixels below its start, but on its way
  // up by 25 a frame, and that has to keep the sheet open.
  await pull([0, 40, 85, 130, 150, 130, 105, 80]);
  // A closing sheet is gone after this time.
  await page.waitForTimeout(500);
  await expect(page.getByText('Abbrechen')).toBeInViewport({ ratio: 1 });
  // Moves down all the time, by up to 30 pixels a frame and by 2 at the end. It doesn't get as far
  // as the pull before, yet has to close the sheet.
  await pull([0, 12, 35, 65, 90, 104, 110, 112]);
  await expect(page.getByTestId('sheet-handle')).toHaveCount(0);
  // The pull closes the sheet alone and leaves the player behind it open.
  await expect(page.getByTestId('maxi-player')).not.toHaveAttribute('inert');
});

test('a finger that has held something until a sheet opens presses nothing there when it leaves', async ({
  page,
}) => {
  await openApp(page, '/home/meins');
  const version = page.getByRole('button', { name: /Versionsnummer/ });
  await version.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  const session = await page.context().newCDPSession(page);
  const point = await centre(version);
  // No touchEnd follows yet: the finger stays down until the sheet has opened under it.
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [point] });
  // The option has to lie within 20 pixels of the finger, or lifting it would prove nothing about
  // the option.
  const option = page.getByRole('button', { name: 'Developer Screen' });
  // The finger is above it now.
  expect(Math.abs((await centre(option)).y - point.y)).toBeLessThan(20);
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  // A closing sheet is gone after this time.
  await page.waitForTimeout(500);
  await expect(option).toBeInViewport();
  // An ordinary tap does press the option, so it was the held finger that had no effect before,
  // not the button.
  await option.tap();
  await expect(page).toHaveURL(/entwickler$/);
});

test('a touched card dims while the app is busy, until it is free or the finger scrolls', async ({
  page,
}) => {
  await page.clock.install();
  await openApp(page);
  const card = page.getByRole('link', { name: /Audio Beitrag/ }).first();
  await card.scrollIntoViewIfNeeded();
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  // A busy app doesn't come to its timers.
  await stopClock(page);
  // Moves the finger 100 pixels up in one step, which turns the touch into scrolling.
  const scroll = ({ x, y }: Point) => touch('touchMove', { x, y: y - 100 });
  // Two ways for the dimming to end: the finger scrolls, or the stopped clock moves on by 200 ms
  // and the app comes to its timers.
  for (const end of [scroll, () => page.clock.runFor(200)]) {
    // Measured in each round, because the first one may have scrolled the card away.
    const point = await centre(card);
    await touch('touchStart', point);
    // The filter is on the element right after the link, not on the link itself.
    await expect(card.locator('+ *')).toHaveCSS('filter', 'opacity(0.8)');
    await end(point);
    // Checked while the finger is still down, so that lifting it can't be the reason.
    await expect(card.locator('+ *')).toHaveCSS('filter', 'none');
    await touch('touchEnd');
  }
});

test('a finger also presses a card’s small button a little beside it', async ({ page }) => {
  await openApp(page);
  const dots = page.getByRole('button', { name: 'Optionen für Audio und Podcast' }).first();
  await dots.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  const { x, y } = await settledBox(dots);
  // 6 pixels left of the button's box, but within its height.
  await page.touchscreen.tap(x - 6, y + 10);
  await expect(page.getByTestId('sheet-handle')).toBeVisible();
  // The address is still that of the first page, so the card around the button hasn't taken the
  // tap.
  await expect(page).toHaveURL(/\/home$/);
});

test('a finger beside an episode’s download or play button still presses it', async ({ page }) => {
  await openApp(page, `/home/sendung/${shelf.main.document.uuid}`);
  const download = page.getByRole('button', { name: 'Offline-Audio bereitstellen' }).first();
  const play = page.getByRole('button', { name: 'Abspielen' }).nth(1);
  // The margins are the pixels above each button's upper edge at which the finger lands.
  for (const [button, margin] of [
    [download, 6],
    [play, 3],
  ] as const) {
    await button.evaluate((element) => element.scrollIntoView({ block: 'center' }));
    const { x, y, width } = await settledBox(button);
    await page.touchscreen.tap(x + width / 2, y - margin);
  }
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
  // Exactly one download, so the tap has neither missed nor counted twice.
  await expect
    .poll(async () => (await inApp(page, ({ library }) => library.getState())).downloaded.length)
    .toBe(1);
  await expect(page).toHaveURL(/sendung/);
});

test('a finger also presses a low quick link a little above it', async ({ page }) => {
  await openApp(page);
  const { x, y } = await settledBox(page.getByRole('link', { name: /Zum Einschlafen/ }));
  // 20 pixels in from the left edge and 6 above the upper one, thus outside the link's box.
  await page.touchscreen.tap(x + 20, y - 6);
  await expect(page.getByRole('heading', { name: 'Zum Einschlafen' })).toBeVisible();
});

test('a finger beside the download button of a remembered audio still downloads it', async ({
  page,
}) => {
  await openApp(page);
  // Remembers the audio through the library, and the page is then loaded at the list of
  // favourites, where it has to appear.
  await inApp(page, ({ library }, id) => library.remember([id]), episode);
  await page.goto('/home/meins/favoriten/audios');
  const { x, y } = await settledBox(
    page.getByRole('button', { name: 'Offline-Audio bereitstellen' }),
  );
  await page.touchscreen.tap(x - 5, y + 14);
  // Compares the ids and not just their number, so that another audio wouldn't do.
  await expect
    .poll(() => inApp(page, ({ library }) => library.getState().downloaded))
    .toEqual([episode]);
  await expect(page).toHaveURL(/favoriten\/audios$/);
});

test('pulling the first page down refreshes its content, and the radio plays on', async ({
  page,
  services,
}) => {
  await openApp(page);
  await expect(page.getByText('Live aus aller Welt')).toBeVisible();
  // Marks this very document: a reload would build a new body without the attribute, while a
  // refresh within the app keeps it.
  await page.evaluate(() => document.body.setAttribute('data-same-page', ''));
  const getCount = async () => (await services.requests('/')).length;
  const before = await getCount();
  // Pulls 600 pixels down, starting below the upper edge of the page.
  await swipe(page, line({ x: 200, y: 150 }, { x: 200, y: 750 }));
  await expect.poll(getCount).toBeGreaterThan(before);
  // The browser reloads a moment after the finger has left.
  await page.waitForTimeout(1500);
  await expect(page.locator('body')).toHaveAttribute('data-same-page');
});

test('the bars make room for the keyboard in browsers that reduce the page', async ({ page }) => {
  await openApp(page, '/home/suche');
  const field = page.getByRole('textbox', { name: 'Beiträge, Shows oder Podcasts' });
  const tab = page.getByRole('button', { name: /Playlist, Tab/ });
  const mark = page.getByTestId('messenger-update');
  const { width, height } = page.viewportSize()!;
  await expect(mark).toBeVisible();
  await field.tap();
  await expect(tab).toBeVisible();
  // Takes 300 pixels off the height at the same width, as an opening keyboard does.
  await page.setViewportSize({ width, height: height - 300 });
  await expect(tab).toBeHidden();
  // Turned, the phone keeps the keyboard open.
  await page.setViewportSize({ width: height, height: width - 200 });
  // The tab is hidden already, so the next check would pass at once. This gives the app time to
  // show it by mistake.
  await passTurns(page);
  await expect(tab).toBeHidden();
  // The keyboard's own button hides it and leaves the focus in the field.
  await page.setViewportSize({ width: height, height: width });
  await expect(tab).toBeVisible();
  await page.setViewportSize({ width, height });
  await passTurns(page);
  await expect(field).toBeFocused();
  // In split screen the page stays small after the typing.
  await page.setViewportSize({ width, height: height / 2 });
  await expect(tab).toBeHidden();
  // The size stays the same here; the lost focus alone has to bring the tabs back.
  await field.blur();
  await expect(tab).toBeVisible();
  // Nobody has read the new messages meanwhile.
  await expect(mark).toBeVisible();
});

test('the keyboard turns no tablet: the search field stays where it is', async ({ page }) => {
  await page.setViewportSize({ width: 820, height: 1180 });
  await openApp(page, '/home/suche');
  const field = page.getByRole('textbox', { name: 'Beiträge, Shows oder Podcasts' });
  await field.tap();
  const { y } = await settledBox(field);
  // Now the page is wider than high, 820 to 760, as if the tablet had been turned, though the
  // width hasn't changed.
  await page.setViewportSize({ width: 820, height: 760 });
  // Also shows that the app has reacted to the new size before the field is measured again.
  await expect(page.getByRole('button', { name: /Playlist, Tab/ })).toBeHidden();
  expect((await settledBox(field)).y).toBe(y);
});
