/*
 * Checks what lies over a page, such as player, stream list, sheets, dialogs and notices, against
 * the browser's history, the keyboard and the focus. An open layer has an entry of its own in the
 * history, so back closes it, and a layer closed in another way has to take that entry back. Many
 * tests therefore begin with two pages, close something and then count where the next step back
 * leads. To stage slow or unusual browsers, scripts replace the history's methods before the app
 * loads, and the tests wait until the layers' steps are done before they judge the address.
 */
import { type Page } from '@playwright/test';
import { idOf } from '../services/data/ids';
import { getCardsAddress } from './catalogue';
import {
  expect,
  hold,
  holdCode,
  openApp,
  passTurns,
  settledBox,
  stopClock,
  test,
  untilLayersAreGone,
} from './fixtures';
import { getPlayer, inApp, openLink } from './inApp';

/**
 * Tabs are found by the start of their name, so other buttons that merely contain the word don't
 * match.
 */
const tab = (page: Page, label: string) =>
  page.getByRole('button', { name: new RegExp(`^${label}, Tab`) });
/**
 * The player stays in the document when it is closed, so its state is read from the inert
 * attribute, not from its presence.
 */
const player = (page: Page) => page.getByTestId('maxi-player');
const streamList = (page: Page) => page.getByTestId('stream-select');

const openPlayer = async (page: Page): Promise<void> => {
  await page.getByTestId('mini-player').click({ position: { x: 120, y: 25 } });
  // The opening player moves the focus there, a moment later than a quick machine goes on.
  await expect(page.getByTestId('maxi-player-lines')).toBeFocused();
};
/**
 * The attribute alone could be set while things still move, so the tab bar has to be entirely on
 * screen as well.
 */
const expectPlayerClosed = async (page: Page): Promise<void> => {
  await expect(player(page)).toHaveAttribute('inert');
  await expect(tab(page, 'Suche')).toBeInViewport({ ratio: 1 });
};

/** Opens a second page, so that the test notices if the app goes back too far. */
const openSearch = async (page: Page): Promise<void> => {
  await openApp(page);
  await tab(page, 'Suche').click();
  await expect(page).toHaveURL(/\/suche$/);
};

test('the browser’s back closes stream list and player, one at a time, and leaves the page', async ({
  page,
}) => {
  await openSearch(page);
  await openPlayer(page);
  const picker = page.getByTestId('stream-picker');
  await picker.click();
  await expect(streamList(page)).toBeVisible();
  await expect(picker).toHaveAttribute('aria-expanded', 'true');
  // Puts the focus inside the list, so that its return to the picker after closing is a real
  // change.
  await streamList(page).getByRole('button').first().focus();
  await page.goBack();
  await expect(streamList(page)).toHaveCount(0);
  await expect(picker).toBeFocused();
  await expect(picker).toHaveAttribute('aria-expanded', 'false');
  // One step back has closed the list only.
  await expect(player(page)).not.toHaveAttribute('inert');
  await page.goBack();
  await expectPlayerClosed(page);
  await expect(page).toHaveURL(/\/suche$/);

  // Forward lands on the player's old entry, which must not open it again. The next step back has
  // to reach home at once, so the app must have left that entry by itself.
  await page.goForward();
  await expectPlayerClosed(page);
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
  await page.goForward();
  await expect(page).toHaveURL(/\/suche$/);
});

test('back ends the player’s opening too, and a jump to another page leaves nothing over it', async ({
  page,
}) => {
  await openSearch(page);
  // Clicks without waiting for the player, unlike openPlayer, so that the step back comes while it
  // is still opening.
  await page.getByTestId('mini-player').click({ position: { x: 120, y: 25 } });
  await page.goBack();
  await expectPlayerClosed(page);
  await expect(page).toHaveURL(/\/suche$/);

  await openPlayer(page);
  await page.getByTestId('stream-picker').click();
  // The history now holds home, search, player and list, so three steps back from the list lead to
  // home.
  await expect(streamList(page)).toBeVisible();
  // Goes back like the browser's history menu, without the app's own navigation.
  await page.evaluate(() => History.prototype.go.call(history, -3));
  await expect(page).toHaveURL(/\/home$/);
  await expectPlayerClosed(page);
});

test('a page that opens while the player does closes it, and “back” leads to the page before', async ({
  page,
}) => {
  await openApp(page, '/home/meins');
  await page.getByTestId('mini-player').click({ position: { x: 120, y: 25 } });
  // The event is sent to the button directly, because a real click could hit the opening player
  // instead.
  await page.getByRole('button', { name: /App-Einstellungen/ }).dispatchEvent('click');
  await expect(page).toHaveURL(/\/einstellungen$/);
  await expect(player(page)).toHaveAttribute('inert');
  // One step has to be enough: the player's entry must not lie between the settings and the page
  // before.
  await page.goBack();
  await expect(page).toHaveURL(/\/home\/meins$/);
  await expectPlayerClosed(page);
});

test('a player closed by hand leaves no step behind; open, it survives a reload as a page', async ({
  page,
}) => {
  await openSearch(page);
  await openPlayer(page);
  await page.keyboard.press('Escape');
  await expectPlayerClosed(page);
  // The second opening is ended by a reload instead of a key, which leaves its entry for the newly
  // started app to clear.
  await openPlayer(page);
  await page.reload();
  await expectPlayerClosed(page);
  await expect(page).toHaveURL(/\/suche$/);
  // Home after a single step shows that neither opening has left an entry behind.
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
});

test('the browser’s back closes the introduction, which doesn’t come again', async ({ page }) => {
  // Goes to the address directly, as openApp would close the introduction.
  await page.goto('/home/suche');
  const introduction = page.getByTestId('onboarding');
  await expect(introduction).toBeVisible();
  await page.goBack();
  await expect(introduction).toHaveCount(0);
  await page.goForward();
  await expect(page).toHaveURL(/\/suche$/);
  await expect(introduction).toHaveCount(0);
});

const sheets = ['Menü öffnen', 'Langes Menü öffnen', 'Frage stellen', 'Text kopieren'];

test('the browser’s back closes each sheet, and forward doesn’t bring it back', async ({
  page,
}) => {
  await page.goto('/__gallery');
  const dialog = page.getByRole('dialog');
  for (const name of sheets) {
    // The exact name matters: “Menü öffnen” is also a part of “Langes Menü öffnen”.
    await page.getByRole('button', { name, exact: true }).click();
    await expect(dialog).toBeVisible();
    await page.goBack();
    await expect(dialog).toHaveCount(0);
    // Goes to the entry that the closed sheet had. Each round has to end without a dialog, or the
    // next button couldn't be pressed.
    await page.goForward();
    await expect(page).toHaveURL(/__gallery$/);
    await expect(dialog).toHaveCount(0);
  }
});

test('a sheet that closes while a finger drags it doesn’t stay in the way', async ({ page }) => {
  await page.goto('/__gallery');
  await page.getByRole('button', { name: 'Menü öffnen', exact: true }).click();
  const { x, y, width } = await settledBox(page.getByTestId('sheet-handle'));
  // The way is counted from the grip point, not from the last position: 40 and then 50 move the
  // mouse by only 10 more.
  const drag = (way: number) => page.mouse.move(x + width / 2, y + 5 + way, { steps: 4 });
  await drag(0);
  await page.mouse.down();
  await drag(40);
  // Closes the sheet while the button is still down. The rest of the drag then reaches a sheet
  // that is leaving, and must not hold it back.
  await page.keyboard.press('Escape');
  await drag(50);
  await page.mouse.up();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a mouse that pulls a sheet by one of its options doesn’t choose it', async ({ page }) => {
  await openApp(page);
  await openPlayer(page);
  await page.getByRole('button', { name: 'Sleeptimer' }).click();
  const option = page.getByText('15 Minuten', { exact: true });
  const { x, y, width, height } = await settledBox(option);
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + height / 2 + 40, { steps: 8 });
  // A quick pull closes the sheet, however short it is.
  await page.waitForTimeout(150);
  // After the pause, one more pixel makes the end of the pull slow, so that its speed doesn't
  // close the sheet.
  await page.mouse.move(x + width / 2, y + height / 2 + 41);
  await page.mouse.up();
  // The option is back where it was, to within half a pixel, so the sheet is neither closed nor
  // left hanging 41 pixels lower.
  expect((await settledBox(option)).y).toBeCloseTo(y, 0);
});

test('the player doesn’t open below a menu that the listener has opened while a stream loads', async ({
  page,
  services,
}) => {
  await openApp(page, getCardsAddress(services));
  // Keeps the stream's data back until release is called, which leaves time to open the menu in
  // between.
  const release = await hold(page, /\/meta\//);
  // Set up before the click, as the request could otherwise be gone before anyone waits for it.
  const wanted = page.waitForRequest(/\/meta\//);
  await page
    .getByRole('link', { name: /Global Pop/ })
    .first()
    .click();
  await wanted;
  await page
    .getByRole('button', { name: /^Optionen/ })
    .first()
    .click();
  const menu = page.getByRole('dialog');
  await expect(menu).toBeVisible();
  release();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
  // Playing has begun, but the player might open a moment later, so the app gets time for that
  // before the check.
  await passTurns(page);
  // This step has to close the menu. If the player had opened below, it would now show without the
  // inert attribute.
  await page.goBack();
  await expect(menu).toHaveCount(0);
  await expect(player(page)).toHaveAttribute('inert');
});

test('the page keeps its place when a sheet closes whose button is at the edge', async ({
  page,
}) => {
  await openApp(page);
  const list = page.getByTestId('discover-list');
  const dots = page.getByRole('button', { name: 'Optionen für Audio und Podcast' }).first();
  const bar = await settledBox(page.getByTestId('mini-player'));
  const { y, height } = await settledBox(dots);
  // Scrolls until the button ends 5 pixels above the mini player. With the button at 900, 40 high,
  // and the bar at 700, the list moves by 245 and the button comes to stand from 655 to 695.
  await list.evaluate((node, way) => node.scrollBy(0, way), y + height + 5 - bar.y);
  const { x, y: place } = await settledBox(dots);
  // A click on the element itself would scroll to it first.
  await page.mouse.click(x + 10, place + 10);
  await page.getByText('Abbrechen').click();
  // The focus returns to the button, and focusing an element at the edge could make the browser
  // scroll.
  await expect(dots).toBeFocused();
  expect((await settledBox(dots)).y).toBe(place);
});

test('a held Enter key opens a menu and presses nothing in it; a held Escape key closes only it', async ({
  page,
}) => {
  await openApp(page);
  await openPlayer(page);
  const menu = page.getByRole('dialog').filter({ hasText: '5 Minuten' });
  // Presses the key, waits for its effect and presses again without a release, which the browser
  // reports as a repeat. Within this test it hides the hold from the fixtures.
  const hold = async (key: string, act: () => Promise<void>): Promise<void> => {
    await page.keyboard.down(key);
    await act();
    // The key repeats.
    await page.keyboard.down(key);
    await page.keyboard.up(key);
  };
  const timer = page.getByRole('button', { name: 'Sleeptimer' });
  await timer.focus();
  // Waits until the focus is inside the menu. From then on the repeated Enter meets an option,
  // which it must not choose.
  await hold('Enter', () => expect(menu.locator(':focus')).toBeVisible());
  await passTurns(page);
  await expect(menu).toBeVisible();
  // The repeat comes when the menu is gone, so it meets the player, which has to stay open.
  await hold('Escape', () => expect(menu).toHaveCount(0));
  await passTurns(page);
  await expect(player(page)).not.toHaveAttribute('inert');
});

test('the keyboard still reaches a menu that has led to another page', async ({ page }) => {
  await openApp(page);
  const dots = page.getByRole('button', { name: 'Optionen für Audio und Podcast' }).first();
  await dots.press('Enter');
  await page.getByRole('button', { name: 'Zur Sendung' }).press('Enter');
  await expect(page).toHaveURL(/\/sendung\//);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.goBack();
  await expect(dots).toBeFocused();
  // Tab has to leave the button and Shift+Tab has to return to it, which shows that the closed
  // menu doesn't hold on to the keyboard.
  await page.keyboard.press('Tab');
  await expect(dots).not.toBeFocused();
  await page.keyboard.press('Shift+Tab');
  await expect(dots).toBeFocused();
});

test('the browser’s back closes what the device shows, but no question that wants an answer', async ({
  page,
}) => {
  await openSearch(page);
  const panel = page.locator('dialog');
  for (const what of ['share', 'browse', 'ask'] as const) {
    await inApp(
      page,
      ({ platform }, name) => {
        const { shareSheet, links, dialogs } = platform;
        // Without the browser's own sharing, the app has to show a panel in the page, which the
        // test can see.
        Object.defineProperty(navigator, 'share', { value: undefined, configurable: true });
        if (name === 'share') void shareSheet.share({ message: 'Hör mal' });
        else if (name === 'browse') void links.openInApp(`${location.origin}/website/hilfe`);
        else dialogs.alert('Sicher?', '', [{ text: 'Ja' }]);
      },
      what,
    );
    await expect(panel).toBeVisible();
    await page.goBack();
    // The address stays the same for all three. For the question this means that its entry has to
    // be there again after the step back.
    await expect(page).toHaveURL(/\/suche$/);
    if (what !== 'ask') await expect(panel).toHaveCount(0);
  }
  // The step back has not closed the question. Only its answer does, in the next line.
  await expect(panel).toBeVisible();
  await panel.getByRole('button', { name: 'Ja' }).click();
  await expect(panel).toHaveCount(0);
  await untilLayersAreGone(page);
  // One step leads home, so none of the three panels has left an entry.
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
});

test('a web page in which links were followed leaves at once, and no step of it stays', async ({
  page,
  services,
}) => {
  const path = '/website/hilfe';
  const headers = { 'content-type': 'text/html' };
  // The page links to itself with a query, so the same link can be followed again after each
  // arrival.
  const body = `<a href="${path}?weiter">Weiter</a>`;
  await services.scenario({ match: { path }, reply: { body, headers } });
  await page.clock.install();
  await openSearch(page);
  const address = `${services.url}${path}`;
  await inApp(page, ({ platform }, url) => void platform.links.openInApp(url), address);
  const panel = page.locator('dialog');
  const link = panel.locator('iframe').contentFrame().getByText('Weiter');
  // Otherwise the page's own arrival could pass for the first link's.
  await expect(link).toBeVisible();
  for (let links = 0; links < 3; links += 1) {
    // The browser drops a click on a page that it hasn't drawn yet.
    await expect(() =>
      Promise.all([page.waitForEvent('framenavigated', { timeout: 500 }), link.click()]),
    ).toPass();
  }
  // Stops the clock, so that a step that leads nowhere isn't tried again.
  await stopClock(page);
  await panel.getByRole('button', { name: 'Schließen' }).click();
  // The panel gets a tenth of a second of the page's time, too little to hide a slow second
  // attempt.
  await page.clock.runFor(100);
  await untilLayersAreGone(page);
  // Links followed in a frame add to the history of the whole tab. Closing has to go back past
  // them, or this step would end in the frame's pages instead of at home.
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
});

test('where the history’s state doesn’t follow a step, a closed layer takes no page with it', async ({
  page,
}) => {
  // Safari is such a browser after links were followed in a frame.
  await page.addInitScript(() => {
    // Holds the state last written by the page. Steps back or forward don't change it, which is
    // the behaviour that is staged here.
    let { state } = history;
    for (const name of ['pushState', 'replaceState'] as const) {
      const write = History.prototype[name];
      History.prototype[name] = function (...entry) {
        [state] = entry;
        write.apply(this, entry);
      };
    }
    Object.defineProperty(History.prototype, 'state', { get: () => state as unknown });
    // Takes away the other source from which the app could learn the current entry.
    Object.defineProperty(globalThis, 'navigation', { value: undefined });
  });
  await openSearch(page);
  await inApp(page, ({ platform }) => void platform.links.openInApp(`${location.origin}/website/`));
  const panel = page.locator('dialog');
  await panel.getByRole('button', { name: 'Schließen' }).click();
  await expect(panel).toHaveCount(0);
  await untilLayersAreGone(page);
  // After closing, the state still reads as that of the layer. An app that went back once more
  // because of it would lose the search page, and this step would lead past home.
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
});

/** Opens the app in a browser that takes a while for each step back that the app asks for. */
const openSlowly = async (page: Page): Promise<void> => {
  await page.addInitScript(() => {
    const { go } = History.prototype;
    // Each call is delayed by itself, so two calls lead two steps back, unlike traverseTo below.
    History.prototype.go = function (steps) {
      setTimeout(() => go.call(this, steps), 1500);
    };
    const { navigation } = globalThis as unknown as {
      navigation: { traverseTo: (key: string) => object };
    };
    // Bound to its object and kept before the replacement, which calls it later.
    const traverseTo = navigation.traverseTo.bind(navigation);
    // Who asks again for a step to the same entry gets only one.
    const underWay = new Set<string>();
    navigation.traverseTo = (key) => {
      if (!underWay.has(key)) {
        underWay.add(key);
        setTimeout(() => {
          underWay.delete(key);
          traverseTo(key);
        }, 1500);
      }
      // Reports success at once although the step is still to come, so the caller can't tell from
      // the promises that the browser is slow.
      return { committed: Promise.resolve(), finished: Promise.resolve() };
    };
  });
  // The delays above use the page's timers, so tests can let them pass with runFor.
  await page.clock.install();
  // This closes the introduction, which is a layer.
  await openApp(page);
};

test('a slow browser, which is asked twice for a step back, doesn’t leave the app', async ({
  page,
}) => {
  await openSlowly(page);
  // Five seconds are more than three times the delay of 1500 ms, so a step that was asked for a
  // second time would have arrived too.
  await page.clock.runFor(5000);
  await untilLayersAreGone(page);
  await passTurns(page);
  await expect(page).toHaveURL(/\/home$/);
});

test('a reload while a layer opens doesn’t lead out of the app', async ({ page }) => {
  await openApp(page);
  await untilLayersAreGone(page);
  // This is what a busy browser leaves.
  await page.evaluate(() =>
    History.prototype.replaceState.call(history, { ...history.state, layer: 1 }, ''),
  );
  await page.reload();
  await expect(tab(page, 'Suche')).toBeVisible();
  await untilLayersAreGone(page);
});

/** Leaves the app, so that "back" leads to what a browser restores of a tab with an open player. */
const leaveWithPlayer = async (page: Page): Promise<void> => {
  await openApp(page);
  // In a restored tab, each entry of the history is a page of its own, and the window has no name.
  await page.goto('/home/suche');
  await expect(tab(page, 'Suche')).toBeVisible();
  // Makes the search page's entry look like that of an open player, in a window without a name.
  await page.evaluate(() => {
    window.name = '';
    History.prototype.replaceState.call(history, { ...history.state, layer: 1 }, '');
  });
  // Any other document will do here: the way back then loads the marked entry anew.
  await page.goto('/__requests?path=/none');
};

test('a tab restored with the player open starts the app once, on the page below', async ({
  page,
}) => {
  await leaveWithPlayer(page);
  // Keeps the app's code back, so that what happens before it runs can be seen.
  const release = await holdCode(page);
  // Waits only until the new document is taken over, because it can't finish loading while the
  // code is held.
  await page.goBack({ waitUntil: 'commit' });
  // The address is already that of the page below although the code is still held, so the app
  // starts there and not first on the page that is being left.
  await expect(page).toHaveURL(/\/home$/);
  release();
  await expect(tab(page, 'Suche')).toBeVisible();
});

test('a restored tab that leaves the player slowly is asked for one step only', async ({
  page,
}) => {
  let steps = 0;
  // The counter lives in the test, not in the page, as it has to outlast the change of documents.
  await page.exposeFunction('noteStep', () => (steps += 1));
  await page.addInitScript(() => {
    const { go } = History.prototype;
    History.prototype.go = function (delta) {
      void (globalThis as unknown as { noteStep: () => void }).noteStep();
      go.call(this, delta);
    };
    // Only browsers without this go too far.
    Object.defineProperty(globalThis, 'navigation', { value: undefined });
  });
  await leaveWithPlayer(page);
  // Closing the introduction may have counted a step already. Only those after the return matter.
  steps = 0;
  // Holds the page below, so that the one being left stays around and has the chance to ask a
  // second time.
  const release = await hold(page, /\/home$/);
  await page.goBack();
  release();
  await expect(page).toHaveURL(/\/home$/);
  await expect(tab(page, 'Suche')).toBeVisible();
  // A second call would lead one entry beyond home and so out of the app.
  expect(steps).toBe(1);
});

test('in a slow browser the player stays open when it is opened right after the introduction', async ({
  page,
}) => {
  // The introduction is closed, but its step back is still waiting for its 1500 ms.
  await openSlowly(page);
  await openPlayer(page);
  // Lets that step arrive while the player is open. It belongs to the introduction and must not
  // close the player.
  await page.clock.runFor(2000);
  await passTurns(page);
  await expect(player(page)).not.toHaveAttribute('inert');
  await page.goBack();
  await expectPlayerClosed(page);
  await expect(page).toHaveURL(/\/home$/);
});

test('a programme opened by a link lies over the tab that the listener has come from', async ({
  page,
}) => {
  await openSearch(page);
  await tab(page, 'Playlist').click();
  await openPlayer(page);
  // Before this, the history is home, search, playlist and player. The player's entry goes, and
  // home and then the programme are put on top of the playlist.
  await openLink(page, 'rerove://sendung/abc');
  await expect(page).toHaveURL(/sendung\/abc$/);
  await expectPlayerClosed(page);
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
  await page.goBack();
  await expect(page).toHaveURL(/\/playlist$/);
  await page.goBack();
  await expect(page).toHaveURL(/\/suche$/);
  // Forward goes through the same entries in the other order, so going back has removed none of
  // them.
  for (const address of [/playlist$/, /home$/, /sendung\/abc$/]) {
    await page.goForward();
    await expect(page).toHaveURL(address);
  }
  await expectPlayerClosed(page);
});

test('a page that is asked for over the settings has the tab below them behind it', async ({
  page,
}) => {
  // Firefox takes that long while the page is busy.
  await page.addInitScript(() => {
    const { go } = History.prototype;
    History.prototype.go = function (steps) {
      setTimeout(() => go.call(this, steps), 500);
    };
  });
  await openSearch(page);
  await tab(page, 'Playlist').click();
  await openLink(page, 'rerove://einstellungen');
  await expect(page).toHaveURL(/einstellungen$/);
  // A tab that the listener has already visited.
  await openLink(page, 'rerove://home/suche/alle-sendungen');
  // The settings have gone from the history. Search appears twice: once as the page below the list
  // of shows, and once from the listener's own visit before the playlist.
  for (const address of [/alle-sendungen$/, /suche$/, /playlist$/, /suche$/, /home$/]) {
    await expect(page).toHaveURL(address);
    // After the last address this also leaves the app, which nothing checks any more.
    await page.goBack();
  }
});

test('the notification that starts the app opens its page once', async ({ page }) => {
  const notification = { data: { kategorie: 'quassl' } };
  // The query hands over the notification that a tap has started the app with.
  await openApp(page, `/?push=${encodeURIComponent(JSON.stringify(notification))}`);
  await expect(page).toHaveURL(/\/messenger/);
  await tab(page, 'Suche').click();
  await inApp(
    page,
    ({ device }, again) => {
      // The same notification arrives again without a tap, and the page reports a change of
      // visibility, as when the app returns to the front. Neither may lead away from the search.
      device.push(again);
      document.dispatchEvent(new Event('visibilitychange'));
    },
    notification,
  );
  await expect(page).toHaveURL(/suche$/);
  // Marked as opened, it counts as a new tap and leads to the messages once more.
  await inApp(page, ({ device }, again) => device.push(again, { opened: true }), notification);
  await expect(page).toHaveURL(/\/messenger/);
});

test('a notice lies above the introduction, and above a video', async ({ page }) => {
  const loseConnection = async (): Promise<void> => {
    await inApp(page, ({ device }) => device.connection('none'));
    // The click fails if something covers the message.
    await page.getByTestId('snackbar').getByText(/\w/).click();
    // Restores the connection, so that the next loss is a change again and brings a new notice.
    await inApp(page, ({ device }) => device.connection('wifi'));
  };
  // Not through openApp, which would close the introduction that has to be covered here.
  await page.goto('/');
  const end = page.getByRole('button', { name: 'Einleitung beenden' });
  await end.waitFor();
  await loseConnection();
  await end.click();
  await inApp(
    page,
    ({ engine }, id) => engine.playVideo(id),
    idOf('orbela', 'video', 'Mira Falk: „Umzugswagen“ akustisch'),
  );
  const close = page.getByRole('button', { name: 'Video schließen' });
  await close.waitFor();
  await loseConnection();
  await close.click();
});

test('a notice from before the player opened can be pressed away', async ({ page }) => {
  await page.clock.install();
  await openApp(page);
  // From here the notice gets only the time that the test hands out, three times 600 ms. Its own
  // end can't be mistaken for the press.
  await stopClock(page);
  await inApp(page, ({ device }) => device.connection('none'));
  await page.clock.runFor(600);
  const notice = page.getByTestId('snackbar').getByText(/\w/);
  await expect(notice).toBeVisible();
  // Opens the player after the notice, which therefore could end up below it.
  await page.getByTestId('mini-player').click();
  await page.clock.runFor(600);
  await expect(player(page)).not.toHaveAttribute('inert');
  await notice.click();
  await page.clock.runFor(600);
  await expect(notice).toHaveCount(0);
});

test('the focus brings back a header that has left with the page', async ({ page }) => {
  await openApp(page);
  const menu = page.getByRole('button', { name: 'Menü' });
  // The wheel scrolls what is under the mouse, so the mouse has to be over the list first.
  await page.getByText('Beats ohne Grenzen').first().hover();
  await page.mouse.wheel(0, 900);
  await expect(menu).not.toBeInViewport();
  // The page may still be scrolling, which would hide the header again.
  await expect(async () => {
    // Focusing a control that already has the focus does nothing, so each new attempt has to take
    // it away before.
    await menu.blur();
    await menu.focus();
    await expect(menu).toBeInViewport({ ratio: 1, timeout: 1000 });
  }).toPass();
});

test('back from a page, the keyboard goes on at the control that led there, a mouse finds no ring', async ({
  page,
}) => {
  await page.clock.install();
  await openApp(page);
  const link = page.getByRole('link', { name: /Zum Einschlafen/ });
  const menu = page.getByRole('button', { name: 'Menü' });
  await page.keyboard.press('Tab');
  await expect(menu).toBeFocused();
  await page.keyboard.press('Enter');
  const settings = page.getByRole('button', { name: /App-Einstellungen$/ });
  // Skips the way through the menu with Tab. Enter still makes it a page that was opened by
  // keyboard.
  await settings.focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('button', { name: 'Einstellungen schließen' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(settings).toBeFocused();
  // After a moment the menu's close button would take the focus, as it does in a new page.
  await page.clock.runFor(500);
  await expect(settings).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(menu).toBeFocused();
  // The menu is hidden later when it has been open before.
  await page.keyboard.press('Enter');
  await expect(page.getByRole('button', { name: 'schliessen' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(menu).toBeFocused();

  await link.focus();
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/uebersicht/);
  await page.goBack();
  await expect(link).toBeFocused();

  const options = page.getByRole('button', { name: /^Optionen/ }).first();
  await options.focus();
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Zur Sendung' }).press('Enter');
  await expect(page).toHaveURL(/sendung/);
  // Opened from a menu, the new page starts without a focused control.
  await expect(page.locator('body')).toBeFocused();
  await page.goBack();
  // The menu has closed long ago, so the focus goes to the button that had opened it.
  await expect(options).toBeFocused();

  await link.click();
  await expect(page).toHaveURL(/uebersicht/);
  await page.getByRole('button', { name: /^Zurück/ }).click();
  await expect(page).toHaveURL(/home$/);
  // Gives a late return of the focus time to happen. After a mouse click it must not come.
  await passTurns(page);
  await expect(page.locator('body')).toBeFocused();
});

test('who moves the focus in a page that has just opened keeps it there', async ({ page }) => {
  await page.clock.install();
  await openApp(page);
  // Starts before the menu opens and looks again and again inside the page, so the entry gets the
  // focus as soon as it exists. While it is missing, the result is undefined and the search goes
  // on.
  const moved = page.waitForFunction(() => {
    const entry = document.querySelector<HTMLElement>('[aria-label$="App-Einstellungen"]');
    entry?.focus();
    return entry?.matches(':focus');
  });
  await page.getByRole('button', { name: 'Menü' }).press('Enter');
  await moved;
  // After a moment the close button takes a focus that nobody has moved.
  await page.clock.runFor(500);
  await expect(page.getByRole('button', { name: /App-Einstellungen$/ })).toBeFocused();
});

test('by keyboard, the menu begins at its top again after a tab has led away from one of its pages', async ({
  page,
}) => {
  await openApp(page);
  const menu = page.getByRole('button', { name: 'Menü' });
  await menu.press('Enter');
  await page.getByRole('button', { name: /Gemerkte Audios$/ }).press('Enter');
  await expect(page).toHaveURL(/audios$/);
  // Leaves by a tab instead of going back, so the focus that the menu remembers for its entry is
  // never used up.
  await tab(page, 'Entdecken').press('Enter');
  await expect(page).toHaveURL(/home$/);
  // Two visits, because the first one could still use up an old place and the second one bring it
  // back.
  for (let visit = 0; visit < 2; visit += 1) {
    await menu.press('Enter');
    await expect(page.getByRole('button', { name: 'schliessen' })).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(menu).toBeFocused();
  }
});

/** What a screen reader reads out unasked: only the browser itself sees into that region. */
const getReadOut = async (page: Page): Promise<string> => {
  const client = await page.context().newCDPSession(page);
  const { nodes } = await client.send('Accessibility.getFullAXTree');
  await client.detach();
  const known = new Map(nodes.map((node) => [node.nodeId, node]));
  // Climbs from a node to its parents until one has the property live. Above the root there is no
  // parent, the empty id finds no node, and the answer is false.
  const isReadOut = (id = ''): boolean => {
    const node = known.get(id);
    const isLive = node?.properties?.some(({ name }) => name === 'live');
    return isLive || (node !== undefined && isReadOut(node.parentId));
  };
  // Takes only the texts themselves, as the elements around them can have the same words as their
  // name.
  const texts = nodes.filter(
    ({ role, nodeId }) => role?.value === 'StaticText' && isReadOut(nodeId),
  );
  return texts.map(({ name }) => String(name?.value)).join('\n');
};

test('a screen reader that the app can’t detect hears of new pages and notices, and finds nothing behind the player', async ({
  page,
}) => {
  await openApp(page);
  await page.getByRole('button', { name: 'Alle Folgen' }).first().click();
  // Either title will do, because the show's own name may not have been loaded when the page is
  // announced. The m flag lets the pattern match one line among several.
  await expect.poll(() => getReadOut(page)).toMatch(/^(Sendung|Beats ohne Grenzen) – Orbela$/m);
  await page.getByRole('button', { name: 'Abonnieren', exact: true }).click();
  await expect.poll(() => getReadOut(page)).toContain('Podcast abonniert');

  // An inert bar is hidden from the search by role, so hidden elements have to be included to find
  // it while the player is open.
  const bars = page.getByRole('navigation', { includeHidden: true });
  await expect(bars).not.toHaveAttribute('inert');
  await openPlayer(page);
  await expect(bars).toHaveAttribute('inert');
  await page.keyboard.press('Escape');
  await expectPlayerClosed(page);
  // The bar has to be usable again after closing, not just hidden at the right time.
  await expect(bars).not.toHaveAttribute('inert');
});

test('back at a finished search, the field stays without focus, which would open a phone’s keyboard', async ({
  page,
}) => {
  await openSearch(page);
  const field = page.getByRole('textbox', { name: 'Beiträge, Shows oder Podcasts' });
  await field.fill('Brücke');
  await field.press('Enter');
  // Sending the search takes the focus from the field. This is the state in which the listener
  // leaves the page.
  await expect(field).not.toBeFocused();
  await page.goBack();
  await expect(page).toHaveURL(/home$/);
  await page.goForward();
  await expect(page).toHaveURL(/suche$/);
  // A field that takes the focus does so a moment after the page has opened, so the check has to
  // wait for that.
  await passTurns(page);
  await expect(page.locator('body')).toBeFocused();
});
