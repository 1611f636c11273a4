/*
 * Checks the list of played titles from end to end: its order and labels, how it takes in new
 * titles, hours and days, and which stream it shows. Tests that depend on the time fix it with
 * setTime before openApp, then move it on and wait for the list to follow. Expected titles are
 * partly computed with songsBetween, partly recognised by accessible names that carry a title's
 * number within its hour and its time. The later tests reach the list through the player, mostly
 * by way of openEventList, and tell streams apart by the test ids of their titles.
 */
import { type Page } from '@playwright/test';
import { idOf } from '../services/data/ids';
import { streamsOf } from '../services/data/streams';
import { songsBetween } from '../services/radio/schedule';
import {
  askRequests,
  changeStreams,
  expect,
  openApp,
  passTurns,
  setTime,
  settledBox,
  test,
  untilLayersAreGone,
  untilUpdated,
} from './fixtures';
import { inApp } from './inApp';

// In this time zone it is still yesterday when the station's day begins.
test.use({ timezoneId: 'America/New_York' });

const PERIOD = '/radioapi/orbela/playlist/period';
const HOUR = 3_600_000;

/**
 * A string name matches any part of the accessible name, so "Heute" also finds "Heute, Tab 7 von
 * 7". Tests that need an exact place pass the number or a pattern.
 */
const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name });
const list = (page: Page) => page.getByTestId('played-tracks');

/** The requested days, each as the time at which it begins. */
const askedDays = async (page: Page): Promise<string[]> =>
  (await askRequests(page, PERIOD)).map(({ query }) => new Date(Number(query.from)).toISOString());

test('titles of the station’s day stand hour by hour; past, running and coming ones differ', async ({
  page,
  services,
}) => {
  // Playwright wants install before any other call on the clock; runFor and setSystemTime in these
  // tests build on it.
  await page.clock.install();
  const now = await setTime(page, services, '2026-03-03T02:10:00+01:00');
  // The window ends three minutes after now, at 02:13, so that it takes in the coming title as
  // well. Reversed, the newest stands first: the coming one, the running one, then the last that
  // has ended.
  const [next, running, last] = songsBetween('orbela', 'main', now - HOUR, now + 180_000).reverse();
  await openApp(page, '/home/playlist');

  await expect(tab(page, 'Heute, Tab 7 von 7')).toHaveAttribute('aria-selected', 'true');
  // The test id joins takeId and start, so a take that is played twice still gives two different
  // rows.
  const row = (song = next) => page.getByTestId(`${song?.takeId}-${song?.start}`);
  await expect(row(next)).toContainText('Gleich');
  await expect(row(running).getByTestId('on-air')).toBeVisible();
  await expect(row(last)).toContainText(/^02:\d\d/);
  await expect(page.getByTestId('on-air')).toHaveCount(1);
  // The coming title is number 1, as each hour counts from its newest title. The single \d also
  // demands fewer than ten titles ten minutes into the hour.
  await expect(row(next).getByRole('button')).toHaveAccessibleName(
    /^Element 1 von \d - Titel um 02 Uhr \d\d - /,
  );
  await expect(list(page)).toContainText('02:00 Uhr');
  await expect(list(page)).toContainText('01:00 Uhr');

  await row(last).getByRole('button').click();
  await page.getByRole('button', { name: 'Kopieren' }).click();
  // Polled, because the text may reach the device's log only after the click has returned.
  await expect
    .poll(() => inApp(page, ({ device }) => device.log.copied.at(-1)))
    .toBe(`${last?.interpret} - ${last?.title}`);
});

test('what is on air has begun, even by a clock that is an hour slow', async ({
  page,
  services,
}) => {
  await page.clock.install();
  const now = await setTime(page, services, '2026-03-03T12:10:00+01:00');
  // This has to follow setTime: the titles are reckoned for 12:10 while the page's clock says
  // 11:10. By that clock the running title would begin almost an hour from now and could pass for
  // a coming one.
  await page.clock.setSystemTime(now - HOUR);
  const [next, running] = songsBetween('orbela', 'main', now - HOUR, now + 180_000).reverse();
  await openApp(page, '/home/playlist');
  const row = (song = next) => page.getByTestId(`${song?.takeId}-${song?.start}`);
  await expect(row(running).getByTestId('on-air')).toBeVisible();
  await expect(row(running)).toContainText(/^12:\d\d/);
  await expect(row(next)).toContainText('Gleich');
});

test('new titles come in at the top, and nothing moves under who reads further down', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await setTime(page, services, '2026-03-03T14:20:00+01:00');
  await openApp(page, '/home/playlist');
  const row = (name: string) => list(page).getByRole('button', { name });
  await expect(row('Element 1 von 6')).toBeVisible();
  // Whoever has been further down and is back at the top also sees the new titles come in.
  await list(page).hover();
  // The wheel turns whatever lies under the pointer, hence the hover before. Down 400 and up 400
  // ends at the top again.
  for (const way of [400, -400]) {
    await page.mouse.wheel(0, way);
    await page.clock.runFor(1000);
  }

  await setTime(page, services, '2026-03-03T14:31:00+01:00');
  // Eleven minutes later the hour has nine titles instead of six, and since the newest is number
  // 1, the older ones have moved down the count.
  await untilUpdated(page, (soon) => expect(row('Element 1 von 9')).toBeAttached(soon));
  await expect(row('Element 1 von 9')).toBeInViewport();

  const { y: top } = await settledBox(row('Element 5 von 9'));
  await page.mouse.wheel(0, 100);
  await page.clock.runFor(1000);
  // Exactly the 100 pixels of the wheel: any further shift would come from the list itself.
  expect((await settledBox(row('Element 5 von 9'))).y).toBe(top - 100);
  await page.mouse.wheel(0, 900);
  // The reader's title is named by its time in the finished hour before. A number such as "5 von
  // 9" would change its meaning with the next new title.
  const read = row('Titel um 13 Uhr 20');
  const { y } = await settledBox(read);
  await setTime(page, services, '2026-03-03T14:39:00+01:00');
  // Number 11 is the oldest of its hour and so the nearest to the reader. It need only be
  // attached, as it may lie outside the window.
  await untilUpdated(page, (soon) => expect(row('Element 11 von 11')).toBeAttached(soon));
  expect((await settledBox(read)).y).toBe(y);
});

test('the tab’s button leads to the top, also past titles that weren’t drawn before', async ({
  page,
  services,
}) => {
  await setTime(page, services, '2026-03-03T23:20:00+01:00');
  await openApp(page, '/home/playlist');
  const first = list(page).getByRole('button', { name: 'Titel um 23 Uhr 19' });
  const { y } = await settledBox(first);
  // Which element scrolls isn't known here, so each one inside the list is sent to its end; those
  // that can't scroll stay as they are.
  await list(page).evaluate((node) => {
    const areas = [node, ...node.querySelectorAll('*')];
    areas.forEach((area) => (area.scrollTop = area.scrollHeight));
  });
  // Proves that the row has left the document, not just the window. The button must therefore lead
  // to a place that has to be drawn anew.
  await expect(first).toHaveCount(0);
  await page.getByTestId('tab-bar').getByRole('button', { name: 'Playlist' }).click();
  await expect(first).toBeInViewport();
  expect((await settledBox(first)).y).toBe(y);
});

test('with a new hour the list begins at its top again, below its header', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await setTime(page, services, '2026-03-03T14:50:00+01:00');
  await openApp(page, '/home/playlist');
  const title = page.getByRole('heading', { name: 'Playlist' });
  await list(page).hover();
  // Repeated, since a turn of the wheel may have no effect while the list isn't long enough yet.
  // The short timeout lets the next turn follow soon.
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    await expect(title).not.toBeInViewport({ timeout: 500 });
  }).toPass();
  await setTime(page, services, '2026-03-03T15:10:00+01:00');
  const newest = list(page).getByRole('button', { name: 'Titel um 15 Uhr' }).first();
  await untilUpdated(page, (soon) => expect(newest).toBeAttached(soon));
  await expect(newest).toBeInViewport();
  await expect(title).toBeInViewport();
});

test('after the station’s midnight "Heute" is the new day', async ({ page, services }) => {
  await page.clock.install();
  await setTime(page, services, '2026-03-03T23:50:00+01:00');
  await openApp(page, '/home/playlist');
  await expect(list(page)).toContainText('23:00 Uhr');
  // Today and yesterday have names, older days a date. On 3 March the first date is Sunday the
  // 1st; after midnight Monday the 2nd loses its "Gestern" and gets one too.
  await expect(tab(page, 'So. 01.03.')).toBeVisible();

  await setTime(page, services, '2026-03-04T00:10:00+01:00');
  await expect(tab(page, 'Mo. 02.03.')).toBeVisible();
  await expect(list(page)).toContainText('00:00 Uhr');
  await expect(list(page)).not.toContainText('23:00 Uhr');
  // Midnight of 4 March at UTC+1 is 23:00 UTC on the 3rd. A day cut by the listener's clock in New
  // York would begin at another hour.
  expect(await askedDays(page)).toContain('2026-03-03T23:00:00.000Z');
});

test('a day that doesn’t come says so, and comes with the next try', async ({ page, services }) => {
  await services.scenario({ match: { path: PERIOD }, reply: { status: 500 } });
  await openApp(page, '/home/playlist/vor-2');
  await expect(page.getByText('Zurzeit liegen keine Playlist-Daten vor.')).toBeVisible();
  // The failure must be lifted before the button is pressed, or the second try would fail as well.
  await services.reset();
  await page.getByRole('button', { name: 'Nochmal versuchen' }).click();
  await expect(list(page)).toContainText('23:00 Uhr');
});

test('a day that the listener leaves keeps its few drawn titles and its place', async ({
  page,
}) => {
  await openApp(page, '/home/playlist/vor-1');
  const titles = list(page).getByTestId(/-\d+$/);
  await expect(titles.first()).toBeVisible();
  await list(page).hover();
  await page.mouse.wheel(0, 3000);
  // Several days can be in the document at once, each with its own scrollTop; the largest is that
  // of the day that was scrolled.
  const getPlace = () =>
    list(page).evaluateAll((days) => Math.max(...days.map(({ scrollTop }) => scrollTop)));
  await expect.poll(getPlace).toBe(3000);
  // Tab 7 is today, so tab n belongs to "vor-" and 7 - n: tab 3 to vor-4, tab 6 to vor-1.
  await tab(page, /Tab 3 von 7$/).click();
  await expect(page).toHaveURL(/vor-4$/);
  await expect(titles.first()).toBeVisible();
  await passTurns(page);
  // A day has several hundred titles.
  expect(await titles.count()).toBeLessThan(100);
  await tab(page, /Tab 6 von 7$/).click();
  await expect(page).toHaveURL(/vor-1$/);
  await expect.poll(getPlace).toBe(3000);
});

test('in the largest text, a window that grows keeps the chosen day in sight', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await openApp(page, '/home/meins');
  await page.getByRole('button', { name: 'Schriftgröße auf XL setzen' }).click();
  await page.getByRole('button', { name: /^Playlist, Tab/ }).click();
  // "Heute" is the last of seven tabs, the first to slip out of sight when the row is too wide.
  // The ratio forgives a sliver at the edge.
  await expect(tab(page, /^Heute/)).toBeInViewport({ ratio: 0.95 });
  await page.setViewportSize({ width: 1024, height: 768 });
  await passTurns(page);
  await expect(tab(page, /^Heute/)).toBeInViewport({ ratio: 0.95 });
});

test('on the smallest phones, the largest text breaks no title within a word', async ({
  page,
  services,
}) => {
  await page.setViewportSize({ width: 320, height: 2000 });
  await setTime(page, services, '2026-03-03T14:50:00+01:00');
  await openApp(page, '/home/playlist');
  await inApp(page, ({ engine }) => engine.setTextFactor(2));
  const title = list(page).getByText('Highlife Boulevard').first();
  // Waits for the larger text to take effect; measured sooner, the word would fit in any case.
  await expect(title).toHaveCSS('font-size', '24px');
  const countLines = () =>
    title.evaluate(({ firstChild }) => {
      // The range spans characters 9 to 18, the word "Boulevard" alone. It has one rectangle for
      // each line that it touches, so 1 means unbroken, while a break between the two words is
      // allowed.
      const word = document.createRange();
      word.setStart(firstChild!, 'Highlife '.length);
      word.setEnd(firstChild!, 'Highlife Boulevard'.length);
      return word.getClientRects().length;
    });
  await expect.poll(countLines).toBe(1);
});

test('the player shows the latest titles and leads to all of them', async ({ page, services }) => {
  await setTime(page, services, '2026-03-03T14:10:00+01:00');
  await openApp(page, '/home/playlist/vor-3');
  await expect(tab(page, 'Tab 4 von 7')).toHaveAttribute('aria-selected', 'true');
  await page.getByTestId('mini-player').click();
  const preview = page.getByTestId('playlist-preview');
  await preview.scrollIntoViewIfNeeded();
  await expect(preview.getByRole('group')).toHaveCount(3);
  await page.getByRole('button', { name: 'Playlist anzeigen' }).click();
  // The player's button leads to today, not back to the day that was open beneath it.
  await expect(tab(page, 'Heute')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByTestId('maxi-player')).toHaveAttribute('inert');
});

/**
 * A title's test id begins with station and stream, for example "orbela-main-", which shows whose
 * list is on display.
 */
const songsOf = (page: Page, stream = '') =>
  list(page).getByTestId(new RegExp(`^orbela-${stream}-`));

/** Opens the list of a stream other than the station's own, as the player does. */
const openEventList = async (page: Page): Promise<string | undefined> => {
  // Ends only when the first title of that stream is visible, so callers start from a loaded list,
  // and returns the stream's key for their later checks.
  const { uuid = '', key } = streamsOf('orbela').find(({ isEvent }) => isEvent) ?? {};
  await inApp(page, ({ engine }, id) => engine.playStream(id), uuid);
  await page.getByTestId('mini-player').click();
  await page.getByRole('button', { name: 'Playlist anzeigen' }).click();
  await expect(songsOf(page, key).first()).toBeVisible();
  return key;
};

for (const isReloaded of [false, true]) {
  const after = isReloaded ? ' and a reload' : '';
  test(`after another stream’s list${after}, the tab shows the station’s own again`, async ({
    page,
  }) => {
    await openApp(page);
    await openEventList(page);
    await page.getByTestId('tab-bar').getByRole('button', { name: 'Entdecken' }).click();
    await untilLayersAreGone(page);
    // The reload happens on another tab, unlike in the next test, where the list itself is
    // reloaded and must stay.
    if (isReloaded) await page.reload();
    await page.getByTestId('tab-bar').getByRole('button', { name: 'Playlist' }).click();
    await expect(songsOf(page, 'main').first()).toBeVisible();
  });
}

test('a reload keeps another stream’s list, and the day that it shows', async ({ page }) => {
  await openApp(page);
  const key = await openEventList(page);
  await tab(page, 'Gestern').click();
  await expect(page).toHaveURL(/playlist\/vor-1$/);
  await untilLayersAreGone(page);
  await page.reload();
  await expect(tab(page, 'Gestern')).toHaveAttribute('aria-selected', 'true');
  await expect(songsOf(page, key).first()).toBeVisible();
});

test('when the listed stream has ended, the station’s own titles are back', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await setTime(page, services, '2026-03-03T14:20:00+01:00');
  await openApp(page);
  const key = await openEventList(page);
  await changeStreams(services, (streams) => delete streams[`orbela_${key}`]);
  await setTime(page, services, '2026-03-03T14:40:00+01:00');
  // The stream is already gone from the services, but the app still lists it. The connection is
  // cut and restored to make the app notice; the half second between lets the loss take effect
  // first.
  await inApp(page, ({ device }) => device.connection('none'));
  await page.clock.runFor(500);
  await inApp(page, ({ device }) => device.connection('wifi'));
  await expect(songsOf(page, 'main').first()).toBeVisible();
  await expect(songsOf(page, key)).toHaveCount(0);
});

test('the player of a guest stream, which has no list, leads to none', async ({
  page,
  services,
}) => {
  // Even if the station's own streams aren't known.
  await services.scenario({ match: { path: '/radioapi/orbela/streams' }, reply: { status: 500 } });
  await openApp(page, `/home/stream/${idOf('orbela', 'guest stream')}`);
  await page.getByTestId('stream-detail').getByRole('button').first().click();
  const player = page.getByTestId('mini-player');
  await expect(player).toContainText('Waldfunk');
  await player.click();
  await expect(page.getByTestId('maxi-player').getByText('Waldfunk').first()).toBeInViewport();
  // The content further down comes when the player is open.
  await settledBox(page.getByTestId('maxi-player'));
  await passTurns(page);
  await expect(page.getByRole('button', { name: 'Playlist anzeigen' })).toHaveCount(0);
});

test('the player of a station’s stream without a list leads to none', async ({
  page,
  services,
}) => {
  const { uuid = '', key } = streamsOf('orbela').find(({ isEvent }) => isEvent) ?? {};
  await changeStreams(services, (streams) => (streams[`orbela_${key}`]!.playlistUrl = ''));
  await openApp(page);
  await inApp(page, ({ engine }, id) => engine.playStream(id), uuid);
  await page.getByTestId('mini-player').click();
  // This text stands further down in the player. Once it is there, a missing button is truly
  // absent and not merely late.
  await expect(page.getByText('Schreib uns eine Nachricht')).toBeVisible();
  await settledBox(page.getByTestId('maxi-player'));
  await passTurns(page);
  await expect(page.getByRole('button', { name: 'Playlist anzeigen' })).toHaveCount(0);
});
