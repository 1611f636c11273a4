/*
 * Drives the programme guide in a browser and checks which entry is live and on top, when days are
 * loaded again, and how entries unfold. Tests that depend on the time install the page's clock
 * first, set a moment in station time and then open the app, so that later jumps and refreshes
 * happen when the test wants them. Replies are shaped by scenarios on the service, and requests
 * are counted to see what the app asked for. After a change of time or data, the tests wait for
 * the list to catch up before they look at places or states.
 */
import { type Page } from '@playwright/test';
import { followEpisodeLink, linkingText } from './episodeLink';
import {
  askRequests,
  expect,
  openApp,
  passTurns,
  setTime,
  settledBox,
  test,
  untilUpdated,
} from './fixtures';
import { inApp } from './inApp';

// In this time zone it is still yesterday when the station's day begins.
test.use({ timezoneId: 'America/New_York' });

/**
 * Requests for a single day go on with a slash and the date, as in the counts per day further
 * down.
 */
const GUIDE = '/radioapi/orbela/guide/main';

/**
 * A name given as text matches any part of the accessible name, so “Heute” and “Tab 7 von 13” find
 * the same tab.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
/**
 * While a day slides in, the list that leaves can still be in the document, so the last one is
 * taken.
 */
const guide = (page: Page) => page.getByTestId('programme-guide').last();
/**
 * Finds only entries that can be unfolded: one without a text has no button.
 */
const entry = (page: Page, name: string) => guide(page).getByRole('button', { name });

/** Whether an entry is directly below the tabs. */
const isAtTop = async (page: Page, name: string): Promise<boolean> => {
  const tabs = await settledBox(page.getByRole('tablist'));
  // With tabs at y 100 and 48 high, the entry may begin anywhere from 145 to 151.
  const { y } = await settledBox(entry(page, name));
  // A click leaves as much room for a focus ring.
  return Math.abs(y - tabs.y - tabs.height) <= 3;
};

test('the running programme is live and at the top, and nothing moves under the reader', async ({
  page,
  services,
}) => {
  // Comes before the app is opened, so that the app's timers run on this clock from the start.
  await page.clock.install();
  await setTime(page, services, '2026-03-03T16:30:00+01:00');
  await openApp(page, '/home/programm');
  await expect(entry(page, 'Live 16:00 Orbela am Nachmittag')).toBeVisible();
  await expect(page.getByTestId('on-air')).toHaveCount(1);
  await expect.poll(() => isAtTop(page, 'Orbela am Nachmittag')).toBe(true);

  // Scrolls the running programme away from the top. A list that returned to it by itself would
  // now show a different y.
  await guide(page).hover();
  await page.mouse.wheel(0, -200);
  const { y } = await settledBox(entry(page, 'Orbela am Nachmittag'));
  // The app has asked before, so only a rise above this number proves a refresh.
  const asked = (await askRequests(page, GUIDE)).length;
  await page.clock.runFor(21_000);
  // Without a new answer from the service, an entry that stays in place would prove nothing.
  await expect.poll(async () => (await askRequests(page, GUIDE)).length).toBeGreaterThan(asked);
  expect((await settledBox(entry(page, 'Orbela am Nachmittag'))).y).toBe(y);

  // The next programme begins, but the list must not scroll while the listener reads.
  await setTime(page, services, '2026-03-03T19:01:00+01:00');
  await untilUpdated(page, (soon) => expect(entry(page, 'Live 19:00 Mixtape')).toBeAttached(soon));
  // Compared with the same y as before: neither the refresh nor the change of programme may have
  // moved the entry.
  expect((await settledBox(entry(page, 'Orbela am Nachmittag'))).y).toBe(y);
});

test('a day that the listener has left isn’t loaded again and again', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await setTime(page, services, '2026-03-03T16:30:00+01:00');
  await openApp(page, '/home/programm');
  // Counts the requests for one day, written as in the address, such as 2026-03-04.
  const count = async (day: string): Promise<number> =>
    (await askRequests(page, `${GUIDE}/${day}`)).length;
  const [yesterday, tomorrow] = ['2026-03-02', '2026-03-04'];
  // Tomorrow is loaded once and then left for yesterday, so that two days have been visited but
  // only one is shown.
  await tab(page, 'Morgen').click();
  await expect.poll(() => count(tomorrow)).toBe(1);
  await tab(page, 'Gestern').click();
  await expect.poll(() => count(yesterday)).toBe(1);
  await page.clock.runFor(21_000);
  // This has to come first: once yesterday has been asked for again, a refresh has taken place,
  // and tomorrow's count of 1 means something.
  await expect.poll(() => count(yesterday)).toBeGreaterThan(1);
  expect(await count(tomorrow)).toBe(1);
});

test('the day and its running programme are in place from the first frame', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await setTime(page, services, '2026-03-03T16:30:00+01:00');
  await openApp(page);
  // The whole measurement runs inside the page. With separate calls from the test, frames would
  // pass between opening and measuring, and a late correction would go unnoticed.
  const places = await inApp(page, async ({ device }) => {
    const find = (mark: string): Element | null => document.querySelector(mark);
    const getBottom = (element: Element | null) => element?.getBoundingClientRect().bottom ?? 0;
    device.open('rerove://program-menu');
    // The browser is about to draw the list for the first time.
    while (!find('[data-testid="on-air"]')) await new Promise(requestAnimationFrame);
    const day = find('[role="tab"][aria-selected="true"]')!.getBoundingClientRect();
    return {
      gap: getBottom(find('[data-testid="on-air"]')) - getBottom(find('[role="tablist"]')),
      day: day.x + day.width / 2,
    };
  });
  // The mark has to end less than 50 pixels below the tabs. A missing element counts as 0, so if
  // both were missing the gap would be 0 and fail here.
  expect(places.gap).toBeGreaterThan(0);
  expect(places.gap).toBeLessThan(50);
  // With -1 digits the difference may be just under 5, so the middle of the chosen tab has to lie
  // between 190 and 200.
  expect(places.day).toBeCloseTo(195, -1);
});

test('texts and repeats of a programme unfold; what has no text doesn’t', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await setTime(page, services, '2026-03-03T06:30:00+01:00');
  await openApp(page, '/home/programm');
  const story = entry(page, '14:00 Zwei Heimaten');
  // The repeats stand in elements of their own, so their texts join without a space.
  await expect(story).toContainText('Wiederholung:04.03.2026 - 11:00 Uhr06.03.2026 - 20:00 Uhr');
  await expect(page.getByText('Ein Gespräch über Großmütter')).toBeHidden();
  // A double click counts once.
  await story.dblclick();
  await expect(page.getByText('Ein Gespräch über Großmütter')).toBeVisible();
  await expect(guide(page).getByRole('link', { name: '0800 555 0100' })).toBeVisible();
  // One click closes the text again, which shows that the double click had left it open rather
  // than toggled it twice.
  await story.click();
  await expect(page.getByText('Ein Gespräch über Großmütter')).toBeHidden();
  await expect(entry(page, 'Welt in fünf Minuten')).toHaveCount(0);
  // The title is in the list, so the missing button above means that it can't be unfolded, not
  // that it is absent.
  await expect(guide(page).getByText('Welt in fünf Minuten')).toBeAttached();
});

test('who reads the running programme’s text keeps it when the next one begins, and can follow its links', async ({
  page,
  services,
}) => {
  await page.clock.install();
  const now = await setTime(page, services, '2026-03-03T18:59:00+01:00');
  // Counts minutes from 18:59: -59 gives 18:00, 1 gives 19:00 and 61 gives 20:00.
  const at = (minutes: number) => new Date(now + minutes * 60_000).toISOString();
  const body = [
    { epgId: 'a', sendetitel: 'Echo', startTime: at(-59), endTime: at(1), kurztext: linkingText },
    { epgId: 'b', sendetitel: 'Mixtape', startTime: at(1), endTime: at(61) },
  ];
  await services.scenario({ match: { path: GUIDE }, reply: { body } });
  await openApp(page, '/home/programm');
  await entry(page, 'Live 18:00 Echo').click();

  await setTime(page, services, '2026-03-03T19:01:00+01:00');
  // Mixtape has no text here and so is no button, which is why it is found by its label.
  await untilUpdated(page, (soon) =>
    expect(guide(page).getByLabel('Live 19:00 Mixtape')).toBeAttached(soon),
  );
  // Gives a delayed scroll to the new programme the time to happen before the place is checked.
  await page.clock.runFor(1000);
  expect(await isAtTop(page, 'Echo')).toBe(true);
  await followEpisodeLink(page);
});

test('a corrected guide leaves no old rows and open texts open, even if a programme is on air twice', async ({
  page,
  services,
}) => {
  await page.clock.install();
  const day = await setTime(page, services, '2026-03-03T12:00:00+01:00');
  // Counts hours from noon, so 2 gives 14:00 and 5.5 gives 17:30.
  const at = (hours: number, epgId: string, sendetitel: string) => ({
    epgId,
    sendetitel,
    kurztext: 'Worum es geht.',
    startTime: new Date(day + hours * 3_600_000).toISOString(),
  });
  const [early, echo] = [at(1, 'a', 'Frühstück'), at(2, 'b', 'Echo')];
  const answer = (body: object) => services.scenario({ match: { path: GUIDE }, reply: { body } });
  // Both broadcasts of Echo have the id b, so the id alone can't tell which one is open.
  await answer([early, echo, at(5, 'b', 'Echo')]);
  await openApp(page, '/home/programm');
  await expect(guide(page).getByText('Frühstück')).toBeVisible();
  await entry(page, '17:00 Echo').click();
  // Drops the first entry and moves the second Echo from 17:00 to 17:30.
  await answer([echo, at(5.5, 'b', 'Echo')]);
  await untilUpdated(page, (soon) =>
    expect(guide(page).getByText('Frühstück')).toHaveCount(0, soon),
  );
  // A row left over from the old guide, such as the one at 17:00, would make three.
  await expect(guide(page).getByText('Echo', { exact: true })).toHaveCount(2);
  // The open state has followed the second broadcast to its new time.
  await expect(entry(page, '17:30 Echo')).toHaveAttribute('aria-expanded', 'true');
});

test('after the station’s midnight the tabs have moved on', async ({ page, services }) => {
  await page.clock.install();
  await setTime(page, services, '2026-03-03T23:50:00+01:00');
  await openApp(page, '/home/programm');
  // On 3 March this day is two ahead and bears its date. One day later it is tomorrow, so the
  // label has to vanish.
  await expect(tab(page, 'Do. 05.03.')).toBeAttached();
  await setTime(page, services, '2026-03-04T00:10:00+01:00');
  // The programme began before midnight and is still running, so the new day's list has to contain
  // it. In the browser's time zone it is only 18:10 on the day before.
  await untilUpdated(page, (soon) =>
    expect(entry(page, 'Live 23:00 Orbela Nachtflug')).toBeVisible(soon),
  );
  await expect(tab(page, 'Do. 05.03.')).toHaveCount(0);
  await expect.poll(() => isAtTop(page, 'Live 23:00 Orbela Nachtflug')).toBe(true);
});

test('another day comes with a sweep or its tab, and stays over a reload', async ({ page }) => {
  await openApp(page, '/home/programm');
  await expect(tab(page, 'Heute, Tab 7 von 13')).toHaveAttribute('aria-selected', 'true');
  await tab(page, 'Morgen').click();
  // The address counts days from today: in-1 is tomorrow, vor-1 yesterday.
  await expect(page).toHaveURL(/programm\/in-1$/);
  await page.reload();
  await expect(tab(page, 'Morgen')).toHaveAttribute('aria-selected', 'true');
  await guide(page).hover();
  // Sweeps sideways by four fifths of the screen's width, which leads from tab 8, tomorrow, to tab
  // 9.
  await page.mouse.wheel(0.8 * (page.viewportSize()?.width ?? 0), 0);
  await expect(tab(page, 'Tab 9 von 13')).toHaveAttribute('aria-selected', 'true');
});

test('a single tap chooses a day, also while the header is hidden', async ({ page }) => {
  // On a higher screen, a weekend's few programmes don't scroll far enough.
  await page.setViewportSize({ width: 390, height: 600 });
  await openApp(page, '/home/programm/vor-1');
  const tomorrow = tab(page, 'Morgen');
  const { y } = await settledBox(tomorrow);
  await guide(page).hover();
  // Repeated until the tabs stand higher than at first, because one turn of the wheel may not hide
  // the header yet.
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    expect((await settledBox(tomorrow)).y).toBeLessThan(y);
  }).toPass();
  await tomorrow.click();
  await expect(tomorrow).toHaveAttribute('aria-selected', 'true');
  // The header is back in its old place after that one click.
  expect((await settledBox(tomorrow)).y).toBe(y);
});

test('a mouse drags the days sideways and chooses none by it', async ({ page }) => {
  await openApp(page, '/home/programm');
  const first = tab(page, 'Tab 1 von 13');
  await expect(first).not.toBeInViewport();
  const { x, y, width } = await settledBox(page.getByRole('tablist'));
  await page.mouse.move(x + 10, y + 20);
  await page.mouse.down();
  // The small steps make it a drag with moves in between, from near the left edge to near the
  // right one.
  await page.mouse.move(x + width - 10, y + 20, { steps: 12 });
  await page.mouse.up();
  await expect(first).toBeInViewport();
  // Releasing the button over a tab must not count as a click on it.
  await expect(tab(page, 'Heute')).toHaveAttribute('aria-selected', 'true');
});

test('a guide that doesn’t come says so, and comes with the next try', async ({
  page,
  services,
}) => {
  await services.scenario({ match: { path: GUIDE }, reply: { status: 500 } });
  await openApp(page, '/home/programm/vor-2');
  await expect(page.getByText('Zurzeit liegen keine Programm-Daten vor.')).toBeVisible();
  const spoken = await inApp(page, ({ device }) => device.log.announcements);
  // Exactly one announcement: a failure that is read out again and again would disturb the
  // listener.
  expect(spoken.filter((text) => text.startsWith('Zurzeit'))).toHaveLength(1);
  // Takes the failing reply away, so that the next try gets the usual guide.
  await services.reset();
  await page.getByRole('button', { name: 'Nochmal versuchen' }).click();
  await expect(guide(page).getByRole('button').first()).toBeVisible();
});

// The page needs both answers, so the same test runs with each of them failing.
for (const [name, path] of [
  ['guide', GUIDE],
  ['streams', '/radioapi/orbela/streams'],
] as const) {
  test(`without the ${name}, the offer of another try stays while the page asks by itself`, async ({
    page,
    services,
  }) => {
    await page.clock.install();
    // Starts the app once while the services still answer. The failure then meets a fresh load of
    // the page.
    await openApp(page);
    await services.scenario({ match: { path }, reply: { status: 500 } });
    await page.goto('/home/programm/vor-2');
    const retry = page.getByRole('button', { name: 'Nochmal versuchen' });
    await expect(retry).toBeVisible();

    await services.scenario({ match: { path }, reply: { hang: true } });
    // Waits from before the clock moves, or the request could go out unseen.
    const asked = page.waitForRequest((request) => request.url().includes(path));
    await page.clock.runFor(15_000);
    await asked;
    await passTurns(page);
    // Ten seconds later the request has failed, and it would be there again.
    await expect(retry).toBeVisible({ timeout: 1000 });
    // Unlike the app's own attempt, a try that the listener asks for replaces the offer with the
    // loading message.
    await retry.click();
    await expect(page.getByText('Programm-Informationen werden geladen.')).toBeVisible();
  });
}

test('keys choose a day as well', async ({ page }) => {
  await openApp(page, '/home/programm');
  for (const [key, day] of [
    ['Enter', 'Morgen'],
    ['Space', 'Gestern'],
  ] as const) {
    await tab(page, day).press(key);
    await expect(tab(page, day)).toHaveAttribute('aria-selected', 'true');
  }
  // The arrow moves the focus from Gestern to its neighbour.
  await page.keyboard.press('ArrowRight');
  await expect(tab(page, 'Heute')).toBeFocused();
  // A key that comes while the day slides in would reach the list that leaves.
  await settledBox(guide(page));
  // The other days don't stand between the listener and the list.
  await page.keyboard.press('Tab');
  // Looks in all lists on the page, and the focus has to be on one element inside them.
  await expect(page.getByTestId('programme-guide').locator(':focus')).toHaveCount(1);
});
