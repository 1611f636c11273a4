/*
 * Checks what surrounds the app's pages: tabs, side menu, covering pages, play button, page
 * titles, focus and scrolling. Most tests start with `openApp`, then move by taps, by `openLink`
 * or by the browser's own history, and read the result from headings, addresses and accessible
 * names. `inApp` reaches into the running app where a test has to set the text size, simulate a
 * screen reader or start audio. History, stored settings and the player's state outlast single
 * steps, so a test waits for a visible or stored effect before it reloads or goes on.
 */
import { type Locator, type Page } from '@playwright/test';
import { episode, shelf } from './catalogue';
import {
  addRegions,
  expect,
  openApp,
  passTurns,
  readConfiguration,
  setTime,
  settledBox,
  test,
  untilStored,
} from './fixtures';
import { getPlayer, inApp, openLink } from './inApp';

/**
 * A string matches any part of the name, ignoring case; callers pass an anchored expression where
 * that would find too much.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * Tabs have names such as “Suche, Tab, 2 von 4”. The label with “, Tab” identifies one without
 * depending on its position.
 */
const tab = (page: Page, label: string) => button(page, new RegExp(`^${label}, Tab`));
/**
 * `exact` keeps “Audio” from matching “Gemerkte Audios”.
 */
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const playButton = (page: Page) => page.getByTestId('tabbar-play-button');

test('the browser’s back and forward buttons follow the listener through tabs and pages', async ({
  page,
}) => {
  await openApp(page);
  await tab(page, 'Suche').click();
  // Waits until the first tab is really covered, so that the next tap counts as a visit of its
  // own.
  await expect(page.getByText('Beats ohne Grenzen').first()).toBeHidden();
  await tab(page, 'Entdecken').click();
  await tab(page, 'Playlist').click();
  await openLink(page, 'rerove://einstellungen');
  await expect(title(page, 'Einstellungen')).toBeVisible();
  await page.goBack();
  await expect(title(page, 'Playlist')).toBeVisible();
  await page.goBack();
  // The visits were Entdecken, Suche, Entdecken, Playlist, Einstellungen. Two steps back from
  // Einstellungen is the second visit of Entdecken, and a third is Suche.
  await expect(page).toHaveURL(/\/home$/);
  await page.goBack();
  await expect(title(page, 'Suche')).toBeVisible();
  await page.goForward();
  await page.goForward();
  await expect(title(page, 'Playlist')).toBeVisible();
});

test('a covering page opened twice closes at once, after a reload too', async ({ page }) => {
  await openApp(page, '/home/suche');
  // The third link names the page that already lies at the bottom of the other two.
  for (const [link, name] of [
    ['einstellungen', 'Einstellungen'],
    ['impressum', 'Impressum'],
    ['einstellungen', 'Einstellungen'],
  ] as const) {
    await openLink(page, `rerove://${link}`);
    await expect(title(page, name)).toBeVisible();
  }
  await page.reload();
  await expect(title(page, 'Einstellungen')).toBeVisible();
  // One press has to uncover the tabs: neither Impressum nor an earlier Einstellungen may appear
  // underneath.
  await button(page, 'Einstellungen schließen').click();
  // Playwright also calls an element visible that lies outside the window, so the check asks for
  // the viewport.
  await expect(tab(page, 'Suche')).toBeInViewport();
  await openLink(page, 'rerove://impressum');
  await expect(title(page, 'Impressum')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(title(page, 'Impressum')).toBeHidden();
  await expect(tab(page, 'Suche')).toBeInViewport();
});

test('a page closed after a reload leaves no step behind, and “forward” opens it again', async ({
  page,
}) => {
  await openApp(page);
  await tab(page, 'Suche').click();
  await openLink(page, 'rerove://einstellungen');
  await expect(title(page, 'Einstellungen')).toBeVisible();
  await page.reload();
  await button(page, 'Einstellungen schließen').click();
  await expect(page).toHaveURL(/\/home\/suche$/);
  // This works only if closing went back in the history. A close that added an entry would leave
  // nothing ahead to go forward to.
  await page.goForward();
  await expect(title(page, 'Einstellungen')).toBeVisible();
  await page.goBack();
  await expect(title(page, 'Suche')).toBeVisible();
  // Two steps from Einstellungen to the start prove that neither the reload nor the close has
  // added an entry.
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
});

test('after a reload, “back” and “forward” still know the pages below each page', async ({
  page,
}) => {
  await openApp(page);
  await tab(page, 'Suche').click();
  await openLink(page, 'rerove://einstellungen');
  await openLink(page, 'rerove://impressum');
  await expect(title(page, 'Impressum')).toBeVisible();
  await page.reload();
  await expect(title(page, 'Impressum')).toBeVisible();
  // Closes both pages above the tabs.
  await openLink(page, 'rerove://home/playlist');
  await expect(title(page, 'Playlist')).toBeVisible();
  // The step before Playlist is now Suche, since the link has closed both covering pages and they
  // must not come up again.
  await page.goBack();
  await expect(title(page, 'Suche')).toBeVisible();
  await openLink(page, 'rerove://einstellungen');
  await expect(title(page, 'Einstellungen')).toBeVisible();
  await page.reload();
  await expect(title(page, 'Einstellungen')).toBeVisible();
  // The navigation listens to the browser only after it has drawn the page.
  await passTurns(page);
  await page.goBack();
  await expect(title(page, 'Suche')).toBeVisible();
  await page.goForward();
  // The page reached by “forward” has to know that Suche lies below it, though the reload came in
  // between.
  await button(page, 'Einstellungen schließen').click();
  await expect(title(page, 'Suche')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
});

test('back from an address that the listener has entered, the way back is whole', async ({
  page,
  services,
}) => {
  await openApp(page);
  await tab(page, 'Suche').click();
  await openLink(page, 'rerove://einstellungen');
  await expect(title(page, 'Einstellungen')).toBeVisible();
  // With a slash too many, as links often have.
  await page.goto(`${services.url}//home/playlist`);
  await expect(title(page, 'Playlist')).toBeVisible();
  await page.goBack();
  // Going back from the entered address has to bring up Einstellungen with its tabs below, or
  // closing it would not lead to Suche.
  await button(page, 'Einstellungen schließen').click();
  await expect(title(page, 'Suche')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
});

test('back from a day of the playlist that a link has opened leads to the page before', async ({
  page,
}) => {
  await openApp(page);
  await tab(page, 'Suche').click();
  await openLink(page, 'rerove://home/playlist/vor-1');
  await expect(page.getByRole('tab', { name: 'Gestern', selected: true })).toBeVisible();
  await expect(page).toHaveURL(/vor-1$/);
  // One step has to do: the link must not leave an extra entry for the playlist without a day.
  await page.goBack();
  await expect(title(page, 'Suche')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
  // The list still shows yesterday, but the link is to today.
  await tab(page, 'Playlist').click();
  await tab(page, 'Suche').click();
  // A link without a day means today, even though the tab was left on yesterday.
  await openLink(page, 'rerove://home/playlist');
  await expect(page.getByRole('tab', { name: 'Heute', selected: true })).toBeVisible();
  await expect(page).toHaveURL(/playlist$/);
  await page.goBack();
  await expect(title(page, 'Suche')).toBeVisible();
});

test('back leads through each visit of a tab, to the page that it showed then', async ({
  page,
}) => {
  await openApp(page);
  const menu = button(page, /Menü$/);
  await menu.click();
  await button(page, /Gemerkte Audios$/).click();
  await expect(title(page, 'Gemerkte Audios')).toBeVisible();
  await tab(page, 'Suche').click();
  // Both ways out of the menu have to leave the history as it was. If either left an entry behind,
  // the single `goBack` after the loop would not reach “Gemerkte Audios”.
  for (const leave of [() => page.keyboard.press('Escape'), () => page.goBack()]) {
    await menu.click();
    await expect(title(page, 'Mein Orbela')).toBeVisible();
    await leave();
    await expect(title(page, 'Suche')).toBeVisible();
  }
  await page.goBack();
  await expect(title(page, 'Gemerkte Audios')).toBeVisible();

  await openLink(page, 'rerove://home/suche/sendung/abc');
  await expect(title(page, 'Sendung')).toBeVisible();
  await tab(page, 'Playlist').click();
  await expect(title(page, 'Playlist')).toBeVisible();
  await tab(page, 'Suche').click();
  // This button goes up within the tab, to Suche itself, while the browser's back leads to earlier
  // visits.
  await button(page, /^Zurück/).click();
  await expect(title(page, 'Suche')).toBeVisible();
  await page.goBack();
  await expect(title(page, 'Playlist')).toBeVisible();
  // Sendung has been closed since, but the first visit of this tab showed it, so that step of the
  // history brings it back.
  await page.goBack();
  await expect(title(page, 'Sendung')).toBeVisible();
});

test('the menu, closed after a reload, leaves the other tabs their pages', async ({ page }) => {
  await openApp(page);
  await openLink(page, 'rerove://home/suche/sendung/abc');
  await expect(title(page, 'Sendung')).toBeVisible();
  // Suche keeps Sendung open in the background; that is the state that has to survive the reload
  // and the menu.
  await tab(page, 'Entdecken').click();
  await expect(page).toHaveURL(/\/home$/);
  await page.reload();
  await button(page, /Menü$/).click();
  await button(page, /^schliessen$/).click();
  await expect(page).toHaveURL(/\/home$/);
  await tab(page, 'Suche').click();
  await expect(title(page, 'Sendung')).toBeVisible();
});

test('after a reload, too, the menu opens at its first page', async ({ page }) => {
  // Starts deep inside the menu, so that the reload has a page there which it could wrongly bring
  // back.
  await openApp(page, '/home/meins/favoriten/audios');
  await tab(page, 'Suche').click();
  await expect(title(page, 'Suche')).toBeVisible();
  await page.reload();
  await button(page, /Menü$/).click();
  await expect(title(page, 'Mein Orbela')).toBeVisible();
});

test('back leads to a tab whose code is still on its way', async ({ page }) => {
  // A handler that neither answers nor continues the request leaves it hanging, so this tab's code
  // doesn't arrive during the test.
  await page.route(/MessengerStackNavigator-/, () => undefined);
  await openApp(page, '/home/messenger');
  await tab(page, 'Entdecken').click();
  const row = page.getByText('Live aus aller Welt');
  await expect(row).toBeVisible();
  await page.goBack();
  // With no content of the tab to look for, the disappearance of the row shows that the app has
  // moved.
  await expect(row).toBeHidden();
});

test('a double click on “Zurück” goes back one page', async ({ page }) => {
  await openApp(page, '/home/suche/sendung/abc');
  await openLink(page, 'rerove://home/suche/sendung/def');
  await expect(page).toHaveURL(/def$/);
  await button(page, /^Zurück/).dblclick();
  // The address passes through “abc” after the first click anyway. Without the wait the check
  // could succeed before a second step back takes effect.
  await passTurns(page);
  await expect(page).toHaveURL(/abc$/);
});

test('a covered page keeps its place; its tab leads back to it, then to its top', async ({
  page,
}) => {
  await openApp(page);
  const row = page.getByText('Live aus aller Welt');
  // The wheel acts on whatever lies under the mouse, so the mouse has to be over the page first.
  await row.hover();
  await page.mouse.wheel(0, 900);
  await expect(row).not.toBeInViewport();
  const lower = page.getByRole('heading', { name: /^Zwischen zwei Koffern/ });
  await expect(lower).toBeInViewport();
  const place = await settledBox(lower);
  await tab(page, 'Suche').click();
  await expect(title(page, 'Suche')).toBeVisible();
  await tab(page, 'Entdecken').click();
  // The same box as before, to the pixel, means that the scroll position has survived the visit to
  // another tab.
  expect(await lower.boundingBox()).toEqual(place);
  await openLink(page, 'rerove://sendung/abc');
  await expect(title(page, 'Sendung')).toBeVisible();
  // The first tap on the tab removes the page on top and leaves the list where it was; the second
  // scrolls the list up.
  await tab(page, 'Entdecken').click();
  await expect(title(page, 'Sendung')).toBeHidden();
  expect(await lower.boundingBox()).toEqual(place);
  await tab(page, 'Entdecken').click();
  await expect(row).toBeInViewport();
});

test('a double click on the menu’s button doesn’t close the menu again', async ({ page }) => {
  await openApp(page);
  await button(page, 'Menü').click();
  const close = button(page, /^schliessen$/);
  // It has slid into the place where the first click was.
  await settledBox(close);
  await close.hover();
  // `clickCount: 2` marks the press as the second half of a double click. Sent by hand, it comes
  // after the menu has come to rest, whatever the speed of the animation.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await passTurns(page);
  await expect(page).toHaveURL(/\/home\/meins$/);
  // An ordinary click has to work still: what is ignored is the second half of a double click, not
  // the button.
  await close.click();
  await expect(page).toHaveURL(/\/home$/);
  // Nor does a double click on the button that closes it open it again.
  await settledBox(button(page, 'Menü'));
  // The mouse hasn't moved since `close.click()`, so this press lands at the place where the
  // closing button was.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await passTurns(page);
  await expect(page).toHaveURL(/\/home$/);
});

test('the side menu gives back the page that it was opened from', async ({ page }) => {
  await openApp(page, '/home/suche/sendung/abc');
  await button(page, 'Menü').click();
  await expect(title(page, 'Mein Orbela')).toBeVisible();
  await openLink(page, 'rerove://home/meins/favoriten/audios');
  await expect(title(page, 'Gemerkte Audios')).toBeVisible();
  // Closing leaves the menu as a whole, from its inner page too, and doesn't stop at the menu's
  // first page.
  await button(page, /^schliessen$/).click();
  await expect(title(page, 'Sendung')).toBeVisible();
  await expect(page).toHaveURL(/\/home\/suche\/sendung\/abc$/);
  // The stack of the tab has to be intact as well: below Sendung there is still Suche.
  await button(page, /^Zurück/).click();
  await expect(title(page, 'Suche')).toBeVisible();
});

test('a link into the side menu leads back to the page before, not to where the menu was opened earlier', async ({
  page,
}) => {
  await openApp(page);
  const close = button(page, /^schliessen$/);
  await button(page, 'Menü').click();
  // Leaves a first use of the menu behind, opened from Entdecken. Closing it later must lead to
  // Suche, from where the link came.
  await close.click();
  await tab(page, 'Suche').click();
  await openLink(page, 'rerove://home/meins/favoriten/audios');
  await expect(title(page, 'Gemerkte Audios')).toBeVisible();
  await close.click();
  await expect(page).toHaveURL(/\/home\/suche$/);
});

test('a link into the side menu doesn’t bring back the page that was closed there', async ({
  page,
}) => {
  await openApp(page);
  await button(page, 'Menü').click();
  await button(page, /Gemerkte Audios$/).click();
  await expect(page).toHaveURL(/audios$/);
  await button(page, /^schliessen$/).click();
  await expect(page).toHaveURL(/\/home$/);
  await openLink(page, 'rerove://home/meins/favoriten/sendungen');
  await expect(page).toHaveURL(/sendungen$/);
  // Below the linked page lies the menu's first page; “Gemerkte Audios”, open there before, must
  // not be in between.
  await button(page, /^Zurück/).click();
  await expect(page).toHaveURL(/\/home\/meins$/);
});

test('the first four visible tabs stand around the play button', async ({ page, services }) => {
  const document = readConfiguration(services);
  // Without the invisible Search five tabs remain, one more than the bar has room for, so
  // Messenger has to drop out.
  const routes = ['Discover', 'Search', 'Playlist', 'Programm', 'Contact', 'Messenger'];
  document.tabConfiguration_v2.tabs = routes.map((name) => ({
    routeName: `${name}Tab`,
    label: name,
    visible: name !== 'Search',
    active: true,
  }));
  await services.scenario({
    match: { path: '/Konfigurationsdateien' },
    reply: { body: document },
  });
  await openApp(page);
  const bar = page.getByTestId('tab-bar').getByRole('button');
  // Four tabs and the play button. In the order of the page these are Discover, Playlist, play,
  // Programm and Contact, so `nth(3)` is the third tab: the names count the tabs without the play
  // button.
  await expect(bar).toHaveCount(5);
  await expect(bar.nth(0)).toHaveAccessibleName('Discover, Tab, 1 von 4');
  await expect(bar.nth(2)).toHaveAccessibleName(/Livestream/);
  await expect(bar.nth(3)).toHaveAccessibleName('Programm, Tab, 3 von 4');
  await expect(bar.nth(4)).toHaveAccessibleName('Contact, Tab, 4 von 4');
});

test('a tab opens, however long it is pressed', async ({ page }) => {
  await openApp(page);
  // `delay` is the time between press and release, here 800 ms, long enough to pass for a long
  // press.
  await page.getByRole('button', { name: /^Suche, Tab/ }).click({ delay: 800 });
  await expect(page).toHaveURL(/suche$/);
});

test('the play button in the middle plays the live stream, says so, and stops it', async ({
  page,
}) => {
  await openApp(page);
  await playButton(page).click();
  await expect(playButton(page)).toHaveAccessibleName('Livestream stoppen');
  // `getPlayer` reads the state once, and playback starts some time after the click, so the read
  // is repeated until it fits.
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
  await playButton(page).click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: false });
  await expect(playButton(page)).toHaveAccessibleName(/Livestream von/);
});

test('a station with regions asks for one before it plays, and remembers it', async ({
  page,
  services,
}) => {
  await addRegions(services);
  await openApp(page);
  await playButton(page).click();
  const sheet = page.getByRole('dialog');
  const choice = sheet.getByRole('button', { name: /^Element 2 von/ });
  await expect(choice).toBeVisible();
  // While the sheet is open nothing may even be on its way to playing, as it isn't yet known which
  // stream it should be.
  expect(await getPlayer(page)).toMatchObject({ isPlaying: false, isStarting: false });

  // The button's text has several lines and the name is the last: “A\nB” would give “B”.
  const region = (await choice.innerText()).split('\n').pop();
  await choice.click();
  await expect(page.getByTestId('snackbar')).toContainText(
    `Du hörst ab sofort den Livestream ${region}. Du kannst dies jederzeit`,
  );
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
  const { id } = await getPlayer(page);
  await expect(sheet).toHaveCount(0);

  // The stored value lacks the prefix of the player's id: 'live-x' is kept as 'x'. Waiting for it
  // keeps the reload from coming before the choice is saved.
  await untilStored(page, `"selectedStreamUuid":"${id?.replace('live-', '')}"`);
  await page.reload();
  // The chosen stream is loaded before the button is pressed, and the press then plays it without
  // asking again.
  await expect.poll(async () => (await getPlayer(page)).id).toBe(id);
  await playButton(page).click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ id, isPlaying: true });
});

test('the press that fetches the missing list of streams also asks for the region', async ({
  page,
  services,
}) => {
  await addRegions(services);
  // The route reads this variable at each request, so flipping it later brings the list back
  // without touching the route.
  let isDown = true;
  await page.route('**/radioapi/orbela/streams', (route) =>
    isDown ? route.abort() : route.continue(),
  );
  await openApp(page);
  // The app has started without its streams by now. The press has to fetch them and then still
  // ask, rather than start one of them.
  isDown = false;
  await playButton(page).click();
  const region = page.getByRole('dialog').getByRole('button', { name: /^Element 2 von/ });
  await expect(region).toBeVisible();
});

test('with a screen reader, the sheet stays until the region chosen last is said and plays', async ({
  page,
  services,
}) => {
  await addRegions(services);
  // Installed before the app starts, so that its timers obey `runFor` and the wait of the sheet
  // needs no real time.
  await page.clock.install();
  await openApp(page);
  await inApp(page, ({ device }) => device.screenReader(true));
  const sheet = page.getByRole('dialog');
  const choice = (position: number) =>
    sheet.getByRole('button', { name: new RegExp(`^Element ${position} von`) });
  const readAnnouncements = () => inApp(page, ({ device }) => device.log.announcements.join());
  await playButton(page).click();
  await choice(1).click();
  // A choice that is followed by a cancel counts for nothing: three seconds later no stream may
  // have been announced.
  await sheet.getByRole('button', { name: 'Abbrechen' }).click();
  await page.clock.runFor(3000);
  expect(await readAnnouncements()).not.toContain('Livestream');

  await playButton(page).click();
  // Chosen first and then replaced by the second region, which is the one that has to be said and
  // played.
  await choice(1).click();
  const region = (await choice(2).innerText()).split('\n').pop();
  await choice(2).click();
  await page.clock.runFor(3000);
  // Both are read at the same moment, however busy the machine is.
  const saidAtClosing = await page.waitForFunction(() => {
    const { device } = globalThis as unknown as { device: { log: { announcements: string[] } } };
    return document.querySelector('[role=dialog]') ? null : [device.log.announcements.join()];
  });
  const said = (await saidAtClosing.jsonValue())?.[0];
  expect(said).toContain(`Du hörst ab sofort den Livestream ${region}`);
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
});

test('a screen reader hears that the app loads, and lands on the way out of a covering page', async ({
  page,
}) => {
  await openApp(page);
  const readAnnouncements = () => inApp(page, ({ device }) => device.log.announcements);
  expect(await readAnnouncements()).toContain('Orbela wird geladen');
  await inApp(page, ({ device }) => device.screenReader(true));
  await openLink(page, 'rerove://einstellungen');
  await expect(button(page, 'Einstellungen schließen')).toBeFocused();
  // Enter presses the focused button, so this closes the page just as a screen reader's user
  // would.
  await page.keyboard.press('Enter');
  await expect(tab(page, 'Entdecken')).toHaveAttribute('aria-current', 'page');
});

test('a screen reader begins with what a page is about, each time that it opens', async ({
  page,
}) => {
  const [audio] = shelf.main.episodes;
  // A locator is resolved anew at each use, so this one follows the focus from page to page.
  const focused = page.locator(':focus');
  await openApp(page);
  await inApp(page, ({ device }) => device.screenReader(true));
  await openLink(page, `rerove://home/audio/${audio?.uuid}`);
  await expect(focused).toHaveText(audio?.title ?? '');
  await tab(page, 'Messenger').click();
  await expect(focused).toHaveAccessibleName('Telefon');
  await tab(page, 'Playlist').click();
  await expect(focused).toHaveAttribute('data-testid', 'played-tracks');
  // This tab still shows the audio that the link opened, so the focus returns to its title and not
  // to the top of the start page.
  await tab(page, 'Entdecken').click();
  await expect(focused).toHaveText(audio?.title ?? '');
});

test('nothing scrolls the frame out of the window', async ({ page }) => {
  await openApp(page);
  // Tries both the body and the window. Neither value can be negative here, so a sum of 0 means
  // that neither has moved.
  const top = await page.evaluate(() => {
    document.body.scrollTop = 300;
    globalThis.scrollTo(0, 300);
    return document.body.scrollTop + globalThis.scrollY;
  });
  expect(top).toBe(0);
});

test('the way back from the open player leads to a page with its tabs', async ({ page }) => {
  await openApp(page, '/home/messenger');
  const messenger = page.getByRole('button', { name: /^Messenger, Tab/ });
  await page.getByRole('button', { name: /^Entdecken, Tab/ }).click();
  await page.getByTestId('mini-player').click({ position: { x: 120, y: 25 } });
  // The open player pushes the tab bar out of the window; this is the state from which it has to
  // come back.
  await expect(messenger).not.toBeInViewport();
  // The first step closes the player and the second returns to Messenger, with no wait in between.
  await page.goBack();
  await page.goBack();
  await expect(page).toHaveURL(/messenger/);
  // `ratio: 1` demands the whole tab, so a bar that has slid in halfway doesn't count.
  await expect(messenger).toBeInViewport({ ratio: 1 });
  await page.getByRole('button', { name: /^Suche, Tab/ }).click();
  await expect(page).toHaveURL(/suche/);
});

test('each page has a name of its own in the browser’s tab and history', async ({ page }) => {
  await openApp(page, '/home/suche');
  await expect(page).toHaveTitle('Suche – Orbela');
  await tab(page, 'Playlist').click();
  await expect(page).toHaveTitle('Playlist: Heute – Orbela');
  await openLink(page, 'rerove://home/programm/in-1');
  await expect(page).toHaveTitle('Programm: Morgen – Orbela');
  // The first page carries the plain name of the app; the others put their own name, and a day if
  // they have one, before it.
  await tab(page, 'Entdecken').click();
  await expect(page).toHaveTitle('Orbela');
  await page
    .getByRole('link', { name: /Wie heißt du wirklich\?/ })
    .first()
    .click();
  await expect(title(page, 'Audio')).toBeVisible();
  // The heading says just “Audio”, while the browser's title names the audio itself.
  await expect(page).toHaveTitle('Wie heißt du wirklich? – Orbela');
});

test('large text leaves the titles whole on a small phone', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await openApp(page);
  await inApp(page, ({ engine }) => engine.setTextFactor(2));
  for (const [link, name] of [
    ['home/meins/favoriten/audios', 'Gemerkte Audios'],
    ['home/meins/favoriten/sendungen', 'Abonnierte Sendungen'],
  ] as const) {
    await openLink(page, `rerove://${link}`);
    const isWhole = () =>
      title(page, name).evaluate((text) => text.scrollWidth <= text.clientWidth);
    // Measured repeatedly, as the page may still be sliding in or fitting its title.
    await expect.poll(isWhole).toBe(true);
  }
});

test('a large title has its size and place from the first frame', async ({ page }) => {
  // An init script runs before the page's own code at each load, so `moved` starts empty with each
  // address below.
  await page.addInitScript(() => {
    type Shift = PerformanceEntry & { sources: { node: Node | null }[] };
    const moved: (string | undefined)[] = [];
    Object.assign(globalThis, { moved });
    // Layout shifts name the nodes that moved. `buffered` also delivers those from before the
    // observer began, and `node` may be null when the element has since gone.
    new PerformanceObserver((list) => {
      const nodes = (list.getEntries() as Shift[]).flatMap(({ sources }) => sources);
      moved.push(...nodes.map(({ node }) => node?.textContent?.slice(0, 40)));
    }).observe({ type: 'layout-shift', buffered: true });
  });
  await openApp(page);
  await inApp(page, ({ engine }) => engine.setTextFactor(2));
  // Each `goto` starts the app again, which has to know the large text from its storage before it
  // draws the first title.
  await untilStored(page, '"textFactor":2');
  for (const [path, name] of [
    ['/einstellungen', 'Einstellungen'],
    ['/home/programm', 'Programm'],
  ] as const) {
    await page.goto(path);
    // Shifts are reported after they happen. The title has to come to rest and a few turns have to
    // pass before the list can be trusted to be complete.
    await settledBox(title(page, name));
    await passTurns(page);
    expect(await page.evaluate('moved')).not.toContain(name);
  }
});

test('keys scroll a page at once, and the focus stays clear of the bars', async ({
  page,
  services,
}) => {
  // After midnight the day's first tracks wouldn't fill the page.
  await setTime(page, services, '2026-03-03T14:10:00+01:00');
  await openApp(page);
  const first = page.getByText('Live aus aller Welt');
  // No click comes first: the keys have to work without the listener having put the focus into the
  // list.
  await page.keyboard.press('Space');
  await expect(first).not.toBeInViewport();
  await page.keyboard.press('Home');
  await expect(first).toBeInViewport();
  await tab(page, 'Playlist').click();
  const track = page.getByTestId('played-tracks').getByRole('button').first();
  await expect(track).toBeInViewport();
  await page.keyboard.press('PageDown');
  await expect(track).not.toBeInViewport();
  await tab(page, 'Entdecken').click();
  const card = page.getByRole('link', { name: /^Element 1 von 10, Audio Beitrag/ }).first();
  // The browser doesn't move an element that it takes for visible.
  await card.evaluate((node) => node.scrollIntoView({ block: 'end' }));
  // The card now stands at the lower edge of the window, behind the bars. Focus has to lift it
  // until its lower edge is no deeper than the player's upper one.
  await card.focus();
  const { y, height } = await settledBox(card);
  const player = await settledBox(button(page, 'Großen Audioplayer öffnen'));
  expect(y + height).toBeLessThanOrEqual(player.y);
});

test('the wheel scrolls the page while the mouse rests on a bar', async ({ page, services }) => {
  await setTime(page, services, '2026-03-03T14:10:00+01:00');
  await openApp(page);
  const track = page.getByTestId('played-tracks').getByRole('button').first();
  for (const bar of [tab(page, 'Playlist'), page.getByRole('tab', { name: /^Gestern/ })]) {
    await bar.click();
    await expect(track).toBeInViewport();
    // The first turn may come while the day still slides in.
    await expect(async () => {
      await page.mouse.wheel(0, 800);
      // A short timeout lets the block fail quickly, so that `toPass` turns the wheel again.
      await expect(track).not.toBeInViewport({ timeout: 500 });
    }).toPass();
  }
  await button(page, 'Großen Audioplayer öffnen').hover();
  // Far more than was scrolled down, so that the list reaches its top whatever the number of turns
  // before.
  await page.mouse.wheel(0, -8000);
  await expect(track).toBeInViewport();
});

test('over a drawing the wheel scrolls a page no further than elsewhere', async ({ page }) => {
  // A low window makes the page long enough to scroll.
  await page.setViewportSize({ width: 390, height: 560 });
  await openApp(page, '/home/meins/favoriten/audios');
  const drawing = page.getByTestId('saved-audios').locator('svg');
  const { y } = await settledBox(drawing);
  await drawing.hover();
  await page.mouse.wheel(0, 20);
  // The distance must be exact: a turn that both the browser and the app act on would end at `y -
  // 40`.
  await expect.poll(async () => (await settledBox(drawing)).y).toBe(y - 20);
});

/** Whether no frame cuts off the ring around a control that has the focus. */
const hasWholeRing = async (control: Locator): Promise<boolean> => {
  // The outline exists only with the focus, so it has to be set before the styles are read.
  await control.focus();
  return control.evaluate((element) => {
    const { outlineOffset, outlineWidth } = getComputedStyle(element);
    // How far the ring reaches beyond the control: an offset of 2px and a width of 3px make 5.
    // `parseFloat` drops the unit.
    const width = Number.parseFloat(outlineOffset) + Number.parseFloat(outlineWidth);
    const { left, right, top, bottom } = element.getBoundingClientRect();
    let parent = element.parentElement;
    // Climbs past ancestors that let content stick out, to the nearest one that clips. There has
    // to be one, since the frame is measured next.
    while (parent && getComputedStyle(parent).overflowY === 'visible') {
      parent = parent.parentElement;
    }
    const frame = parent!.getBoundingClientRect();
    return (
      frame.left <= left - width &&
      frame.right >= right + width &&
      frame.top <= top - width &&
      frame.bottom >= bottom + width
    );
  });
};

test('no frame cuts off the ring around what has the focus', async ({ page }) => {
  await openApp(page);
  // The first item is the address and the rest are names, so a page can have one control or
  // several.
  for (const [address, ...names] of [
    ['/home/meins', /Gemerkte Audios$/],
    ['/home/playlist', /^Heute, Tab/, /^Suche, Tab/],
    ['/verkehr', /^Element 1 von 2 - /, /^Filter 1 von/, /^Meldungen auf /],
    [`/home/audio/${episode}`, /^Zum Podcast/],
    ['/app/barrierefreiheit', /^Vollständige Erklärung/],
  ] as const) {
    await page.goto(address);
    for (const name of names) {
      // The second argument of `expect` goes into the failure message, which otherwise would say
      // no more than that false isn't true.
      expect(await hasWholeRing(page.getByLabel(name).first()), `${name}`).toBe(true);
    }
  }
});

test('the ring is also whole around places, in rows of cards and in the player', async ({
  page,
}) => {
  await openApp(page);
  await page.goto('/einstellungen/wetter');
  await page.getByRole('textbox').fill('Bo');
  const place = page.getByRole('button', { name: 'Bonn' });
  expect(await hasWholeRing(place)).toBe(true);
  // Choosing the place adds it to the list, whose heading is checked next.
  await place.press('Enter');
  expect(await hasWholeRing(page.getByRole('heading', { name: 'Deine hinzugefügten Orte' }))).toBe(
    true,
  );
  await page.goto('/home');
  const menus = page.getByRole('button', { name: 'Optionen für Audio und Podcast' });
  // The first belongs to a large card, the second touches the edge of its row.
  expect(await hasWholeRing(menus.nth(1))).toBe(true);
  // Puts an audio on the list of saved ones directly. It has to be stored before `goto` restarts
  // the app, or the list would be empty.
  await inApp(page, ({ library }, id) => library.remember([id]), episode);
  await untilStored(page, episode);
  await page.goto('/home/meins/favoriten/audios');
  expect(await hasWholeRing(menus.first())).toBe(true);
  // Loads an audio with a programme, so that the player has the link to it that is checked below.
  await inApp(page, ({ engine }, id) => engine.playDocument(id), episode);
  await page.getByTestId('mini-player').click();
  const player = page.getByTestId('maxi-player');
  for (const name of [/^Zur Sendung von/, 'Teilen']) {
    expect(await hasWholeRing(player.getByLabel(name)), `${name}`).toBe(true);
  }
});

test('the days above a list leave room for the ring around its rows', async ({ page }) => {
  await openApp(page, '/home/programm/vor-1');
  const list = page.getByTestId('programme-guide');
  // The gap between the lower edge of the days and the focused row: a row at 103 under days at 60
  // with a height of 40 has 3 left.
  const getRoom = async (row: Locator): Promise<number> => {
    await row.focus();
    const days = await settledBox(page.getByRole('tablist'));
    return (await settledBox(row)).y - days.y - days.height;
  };
  const [first, second] = [0, 1].map((index) => list.getByRole('button').nth(index));
  expect(await getRoom(first!)).toBeGreaterThanOrEqual(3);
  // Scrolling by the first row and 20 more moves the second one up towards the days, so that its
  // focus has to bring it down again.
  const { height } = await settledBox(first!);
  // The app gives its lists a `scrollTo` of their own.
  await list.evaluate((element, top) => element.scroll(0, top), height + 20);
  expect(await getRoom(second!)).toBeGreaterThanOrEqual(3);
});

test('nothing moves out of sight, where it would only keep the device busy', async ({ page }) => {
  await openApp(page);
  await expect(page.getByTestId('teaser-rail').first()).toBeVisible();
  const countHidden = (): Promise<number> =>
    page.evaluate(() => {
      // Counts an animation that runs on an element below the window or invisible. A paused one
      // costs nothing, and an effect without a target has no place to check.
      const isHidden = ({ playState, effect }: Animation): boolean => {
        const target = (effect as KeyframeEffect).target;
        if (playState !== 'running' || !target) return false;
        const isBelow = target.getBoundingClientRect().top >= innerHeight;
        // By default `checkVisibility` ignores `visibility: hidden`; the option makes it count as
        // invisible.
        return isBelow || !target.checkVisibility({ visibilityProperty: true });
      };
      return document.getAnimations().filter(isHidden).length;
    });
  // Animations need a moment to be paused after the page has appeared, so the count is read until
  // it falls to 0.
  await expect.poll(countHidden).toBe(0);

  // The stream's ring beats on its own page, and the bars of the closed player lie below the window.
  await page
    .getByTestId('stream-banner')
    .getByRole('button', { name: 'Abspielen' })
    .first()
    .click();
  await expect(page.getByTestId('live-pill')).toBeVisible();
  // Leaves the page while its stream plays, so that its ring is out of sight but still has a
  // reason to run.
  await page.getByRole('button', { name: /^Playlist, Tab/ }).click();
  await expect.poll(countHidden).toBe(0);
});
