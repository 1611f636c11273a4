/*
 * Drives the settings page and the menu in a browser and checks what a switch, a region or a text
 * size changes elsewhere: in the requests that the test services receive, in the state of the
 * player, in stored text and in computed styles. The tests open the app through a shared helper,
 * find controls by their German labels and then mostly poll, because effects come later than the
 * click. Where a waiting period has to be skipped, the simulated clock is installed before the app
 * opens. Two tests keep a second tab in the same browser context, because such tabs share their
 * storage.
 */
import { type Page } from '@playwright/test';
import {
  addRegions,
  askRequests,
  changeStreams,
  COLLECTED_MS,
  expect,
  hideAndShow,
  openApp,
  passTurns,
  settledBox,
  test,
  untilStored,
} from './fixtures';
import { getPlayer, inApp } from './inApp';

const SETTINGS = '/einstellungen';

/**
 * A text matches any part of the accessible name, and the name changes with the state:
 * "Nutzungsdaten aktiviert" finds the switch only while it is on, "Nutzungsdaten aktivieren" only
 * while it is off. "Diagnosedaten senden" fits both states.
 */
const getSwitch = (page: Page, name: string | RegExp) => page.getByRole('switch', { name });

/**
 * Goes through the menu, so the running app keeps its state and its player. page.goto(SETTINGS)
 * would load the app anew instead.
 */
const openSettings = async (page: Page): Promise<void> => {
  // A click fails if its locator matches several elements, hence the choice of the first icon.
  await page.getByTestId('burger-icon').first().click();
  await page.getByRole('button', { name: /Einstellungen$/ }).click();
};

test('from the moment in which usage data are switched off, nothing is collected', async ({
  page,
  services,
}) => {
  // Has to come before the app's code runs, so that its timers use the simulated clock and
  // fastForward can skip the collecting period.
  await page.clock.install();
  await openApp(page);
  // Shows that data are collected at first. Without this, a count that stays the same later would
  // prove nothing.
  await expect.poll(() => services.requests('/analytics')).not.toEqual([]);
  await openSettings(page);
  // The event of this page is still waiting to be sent.
  await getSwitch(page, 'Nutzungsdaten aktiviert').click();
  await expect(page.getByText('Nutzungsdaten sind in der App ausgeschaltet.')).toBeVisible();
  // From here on the count must stand still. If the waiting event were sent after all, a count of
  // 2, say, would become 3.
  const before = (await askRequests(page, '/analytics')).length;

  // Does things that would be reported if the switch were on: it plays, changes the tab and lets
  // the collecting period pass. The second call compares with the same number, so the new start in
  // between may not add a request either.
  const useApp = async (): Promise<void> => {
    await page.getByRole('button', { name: 'Zurück' }).click();
    await page.getByTestId('tabbar-play-button').click();
    await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
    await page.getByRole('button', { name: /^Suche, Tab/ }).click();
    await page.clock.fastForward(COLLECTED_MS);
    expect(await askRequests(page, '/analytics')).toHaveLength(before);
  };
  await useApp();
  // Loading the page before the choice is stored would bring the old setting back.
  await untilStored(page, '"TRACKING":{"active":false}');
  await page.goto(SETTINGS);
  await expect(getSwitch(page, 'Nutzungsdaten aktivieren')).not.toBeChecked();
  await useApp();
});

test('crash reports end and begin with their switch, and after a reload it still counts', async ({
  page,
  services,
}) => {
  // Causes the same failure for both positions of the switch: the reload makes the app ask for the
  // streams, which now answer with 500. The visible switch tells that the page is up again.
  const fail = async (): Promise<void> => {
    await services.scenario({
      match: { path: '/radioapi/orbela/streams' },
      reply: { status: 500 },
    });
    await page.reload();
    await expect(getSwitch(page, 'Diagnosedaten senden')).toBeVisible();
  };
  await openApp(page, SETTINGS);
  await getSwitch(page, 'Diagnosedaten senden aktiviert').click();
  await untilStored(page, '"SENTRY":{"active":false}');
  await fail();
  // The second half of the test shows that this failure does lead to a report, so the empty list
  // here is due to the switch.
  expect(await askRequests(page, '/crash')).toEqual([]);

  await getSwitch(page, 'Diagnosedaten senden aktivieren').click();
  await untilStored(page, '"SENTRY":{"active":true}');
  await fail();
  // The report may arrive after the switch is visible, hence the poll.
  await expect.poll(() => services.requests('/crash')).not.toEqual([]);
});

test('usage data that are switched off in one browser tab aren’t collected in the other', async ({
  page,
  context,
}) => {
  // Both tabs have the same clock.
  await page.clock.install();
  await openApp(page);
  // A page of the same context shares the storage with the first one. A page from browser.newPage
  // would have its own.
  const other = await context.newPage();
  await other.goto('/');
  // Without names it presses nothing and just lets time pass, which gives the number to compare
  // with.
  const visit = async (...names: string[]): Promise<number> => {
    for (const name of names) {
      await other.getByRole('button', { name: new RegExp(`^${name}, Tab`) }).click();
    }
    await passTurns(other);
    // By then everything has been sent.
    await other.clock.fastForward(COLLECTED_MS);
    return (await askRequests(other, '/analytics')).length;
  };
  await visit('Suche');
  await page.bringToFront();
  await page.goto(SETTINGS);
  await getSwitch(page, 'Nutzungsdaten aktiviert').click();
  // Browsers pass the stored text on to their other tabs a little later.
  await untilStored(other, '"TRACKING":{"active":false}');
  // Counted after the change has reached this tab. An earlier count would miss events that were
  // still allowed, and the three visits below would seem to have sent them.
  const before = await visit();
  expect(await visit('Playlist', 'Entdecken', 'Suche')).toBe(before);
});

test('"only on Wi-Fi" begins and ends in all browser tabs', async ({ page, context }) => {
  const play = page.getByTestId('tabbar-play-button');
  await openApp(page);
  // Only the first tab is told that it is on a cellular connection. What stops its player later is
  // therefore the setting that comes from the other tab.
  await inApp(page, ({ device }) => device.connection('cellular'));
  await play.click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
  const other = await context.newPage();
  await other.goto(SETTINGS);
  await getSwitch(other, /Nur im WLAN/).click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: false });
  await expect(page.getByTestId('snackbar')).toContainText('in den Einstellungen blockiert');
  // The pattern leaves out the state in the label, so the same locator finds the switch again and
  // turns it off.
  await getSwitch(other, /Nur im WLAN/).click();
  // The change reaches the first tab a little later, and a press before that is refused. So the
  // press is repeated, but only after two seconds without playback, because a press during
  // playback would stop the stream.
  await expect(async () => {
    await play.click();
    await expect.poll(() => getPlayer(page), { timeout: 2000 }).toMatchObject({ isPlaying: true });
  }).toPass();
});

test('the region that is chosen in the settings plays, and can be changed', async ({
  page,
  services,
}) => {
  await addRegions(services);
  await openApp(page, SETTINGS);
  // Holds the ids of the regions played so far. It is empty in the first round, so any id passes;
  // in the second round the id has to be a different one.
  const heard = new Set<string | undefined>();
  // The order matters: the button reads "Sprachenstream wählen" before a region is chosen and
  // "Ändern" afterwards. Elements 2 and 3 make the second choice differ from the first.
  for (const [button, choice] of [
    ['Sprachenstream wählen', 2],
    ['Ändern', 3],
  ] as const) {
    await page.getByRole('button', { name: button }).click();
    const region = page.getByRole('dialog').getByRole('button', { name: `Element ${choice} von` });
    // The name is the last line of the element's text: "A\nB" gives "B". It is read before the
    // click, since the dialog closes with the choice.
    const name = (await region.innerText()).split('\n').pop() ?? '';
    await region.click();
    await expect(page.getByTestId('settings').getByText(name, { exact: true })).toBeVisible();
    // Asks for both facts in one reading of the player. Playback alone would also be true while
    // the region from the round before still runs.
    await expect
      .poll(async () => {
        const { id, isPlaying } = await getPlayer(page);
        return isPlaying && !heard.has(id);
      })
      .toBe(true);
    heard.add((await getPlayer(page)).id);
    // The next round searches in a dialog again and must not find the old one on its way out.
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
});

test('regions that the station adds while the app runs can be chosen at once', async ({
  page,
  services,
}) => {
  // The app starts before the regions exist. It isn't reloaded afterwards; hiding and showing it
  // is its occasion to ask for them.
  await openApp(page);
  await addRegions(services);
  await hideAndShow(page);
  await openSettings(page);
  await page.getByRole('button', { name: /^(Sprachenstream wählen|Ändern)$/ }).click();
  const region = page.getByRole('dialog').getByRole('button', { name: 'Element 3 von' });
  // innerText reads once and doesn't wait for content, so this line waits until the element has
  // some text.
  await expect(region).toContainText(/[A-Z]/);
  const name = (await region.innerText()).split('\n').pop() ?? '';
  await region.click();
  await expect(page.getByTestId('settings').getByText(name, { exact: true })).toBeVisible();
});

test('a region’s long name is whole on a small phone', async ({ page, services }) => {
  await addRegions(services);
  const name = 'Hochsauerlandkreis und Siegen-Wittgenstein';
  // Comes after addRegions, so that the added streams get the long name too. As every stream has
  // it, the second element in the dialog can be taken without looking which one it is.
  await changeStreams(services, (streams) =>
    Object.values(streams).forEach(({ teaser }) => (teaser.title = name)),
  );
  await page.setViewportSize({ width: 320, height: 568 });
  await openApp(page, SETTINGS);
  await page.getByRole('button', { name: 'Sprachenstream wählen' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Element 2 von' }).click();
  // The ratio of 1 demands that the whole element lies within the 320 pixels. A name that runs
  // over the edge would lower it.
  await expect(page.getByTestId('settings').getByText(name, { exact: true })).toBeInViewport({
    ratio: 1,
  });
});

test('another quality reloads the running live stream and no audio', async ({ page }) => {
  await openApp(page);
  await page.getByTestId('tabbar-play-button').click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
  // Kept to show at the end that the same stream is playing after the reload.
  const { id } = await getPlayer(page);
  await openSettings(page);
  // The wait begins before the click, because a request that goes out at once would otherwise be
  // missed.
  const request = page.waitForRequest(/\/live\/.*mp3/);
  // The whole row can be pressed.
  await page.getByText('Hohe Streamqualität').click();
  await expect(getSwitch(page, 'Hohe Streamqualität')).not.toBeChecked();
  await request;
  await expect.poll(() => getPlayer(page)).toMatchObject({ id, isPlaying: true });
});

test('another quality starts a live stream that didn’t come in the first one', async ({
  page,
  services,
}) => {
  await openApp(page);
  // The stream gets no answer, so the player stays in its loading state until the quality changes.
  await services.scenario({ match: { path: '/live' }, reply: { hang: true } });
  await page.getByTestId('tabbar-play-button').click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isLoading: true });
  await openSettings(page);
  // Has to precede the switch, so that the request it causes is answered. Nobody presses play a
  // second time; the switch alone must bring the stream.
  await services.reset();
  await getSwitch(page, 'Hohe Streamqualität').click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
});

test('the text size of the menu counts on every page that is open, and in dialogs', async ({
  page,
}) => {
  await openApp(page);
  // This title belongs to the page beneath the menu, which stays open and has to change its size
  // without being opened again.
  const title = page.getByText('Live aus aller Welt');
  const getSize = () => title.evaluate((element) => parseFloat(getComputedStyle(element).fontSize));
  const size = await getSize();
  await page.getByTestId('burger-icon').first().click();
  await page.getByRole('button', { name: 'Schriftgröße auf XL setzen' }).click();
  await expect.poll(getSize).toBeGreaterThan(size);
  await inApp(page, ({ platform }) =>
    platform.dialogs.alert('Löschen?', 'Die Folge geht verloren.'),
  );
  await expect(page.getByText('Die Folge geht verloren.')).toHaveCSS('font-size', '24px');
});

test('on the smallest phones, the largest text breaks no title within a word', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await openApp(page, SETTINGS);
  await inApp(page, ({ engine }) => engine.setTextFactor(2));
  const title = page.getByText('Nutzungsdaten', { exact: true });
  await expect(title).toHaveCSS('font-size', '24px');
  // The title is a single word. Two lines of 24px text would need about 48 pixels, so a smaller
  // height means that the word stands on one line.
  const { height } = await settledBox(title);
  expect(height).toBeLessThan(2 * 24);
});

test('on a small phone, the buttons for the text size stay where they are', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openApp(page);
  await page.getByTestId('burger-icon').first().click();
  const size = (name: string) =>
    page.getByRole('button', { name: new RegExp(`^Schriftgröße auf ${name} setzen`) });
  // A click scrolls its target into view if necessary, which would move the button by itself. With
  // the row in the middle beforehand, a changed place can only come from the text size.
  await size('XL').evaluate((element) => element.scrollIntoView({ block: 'center' }));
  const place = await settledBox(size('XL'));
  for (const name of ['XL', 'M']) {
    await size(name).click();
    // The pattern for the name has an open end, because the chosen button's name also contains
    // "Aktiviert". Waiting for it ensures that the place is measured after the change.
    await expect(size(name)).toHaveAccessibleName(/Aktiviert/);
    expect(await settledBox(size('XL'))).toEqual(place);
  }
});

test('the menu opens at its top each time, but keeps its place below a page', async ({ page }) => {
  await page.setViewportSize({ width: 375, height: 667 });
  await openApp(page);
  const menu = page.getByTestId('side-menu');
  const getOffset = () => menu.evaluate(({ scrollTop }) => scrollTop);
  const close = page.getByRole('button', { name: 'schliessen' });
  await page.getByTestId('burger-icon').first().click();
  const settings = menu.getByRole('button', { name: 'App-Einstellungen' });
  await settings.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  // A click on something that still moves would scroll it elsewhere.
  await settledBox(settings);
  const offset = await getOffset();
  // Makes sure that the menu really has been scrolled. At 0, the two comparisons below would hold
  // for a menu that forgets or keeps everything.
  expect(offset).toBeGreaterThan(50);
  await settings.click();
  // Several open pages may have such a button; the last in the document is taken.
  await page
    .getByRole('button', { name: /^Zurück/ })
    .last()
    .click();
  await expect(close).toBeVisible();
  expect(await getOffset()).toBe(offset);
  await close.click();
  await page.getByTestId('burger-icon').first().click();
  // Closing and opening again is what resets the place, in contrast to the return from the
  // settings above.
  await expect.poll(getOffset).toBe(0);
});

test('with forced colours, which hide backgrounds, buttons and the chosen text size are framed', async ({
  page,
}) => {
  await page.emulateMedia({ forcedColors: 'active' });
  await openApp(page);
  await expect(page.getByTestId('tabbar-play-button')).toHaveCSS('outline-style', 'solid');
  await page.getByTestId('burger-icon').first().click();
  const size = (name: string) =>
    page.getByRole('button', { name: new RegExp(`^Schriftgröße auf ${name} setzen`) });
  await expect(size('M')).toHaveCSS('outline-style', 'solid');
  await size('L').click();
  await expect(size('L')).toHaveCSS('outline-style', 'solid');
  await expect(size('M')).toHaveCSS('outline-style', 'none');
  // Its frame and the focus have the same colour.
  await page.keyboard.press('Tab');
  // The click left the focus on this button and Tab has moved it on, so 2px is the frame of the
  // choice alone. With the focus back on it, the width is 5px.
  await expect(size('L')).toHaveCSS('outline-width', '2px');
  await page.keyboard.press('Shift+Tab');
  await expect(size('L')).toHaveCSS('outline-width', '5px');
});

test('the version leads to the packages of the app and, held down, to the developers’ menu', async ({
  page,
}) => {
  await openApp(page, SETTINGS);
  const version = page.getByText('Versionsnummer');
  await version.click();
  await expect(page.getByRole('link', { name: 'babel/runtime' })).toBeVisible();
  await page.goBack();
  // The page moves the focus to this button after a moment, which would end the long press.
  await expect(page.getByRole('button', { name: 'Einstellungen schließen' })).toBeFocused();
  // The mouse goes down here and up only when the menu is visible, so the test needs no assumption
  // about how long a long press takes.
  await version.hover();
  await page.mouse.down();
  await expect(page.getByText('DEBUG MENU')).toBeVisible();
  await page.mouse.up();
  await page.getByRole('button', { name: 'Developer Screen' }).click();
  await page.getByRole('button', { name: 'Github Pages: stage' }).click();
  await expect(page.getByPlaceholder('Passwort')).toBeFocused();
  // This build has no password, so every input is refused.
  await page.keyboard.press('Enter');
  await expect(page.getByTestId('snackbar')).toContainText('Falsches Passwort');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.getByRole('button', { name: 'qrx2', exact: true }).click();
  await expect(page.getByText('Ebbo switch')).toHaveCSS('color', 'rgb(0, 52, 94)');
});
