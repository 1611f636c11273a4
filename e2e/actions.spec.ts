/*
 * Checks what a listener can do with an audio or a live stream from a card's menu, the full player
 * and the stream's own page. The tests act as a listener would, through roles and German labels,
 * and read the result from the labels that change. What the screen doesn't tell, such as the
 * player's state or what was handed to the device for sharing, they ask the running app for
 * through `inApp`. Tests that need a special answer from the services set a scenario before the
 * step that asks for it.
 */
import { type Page } from '@playwright/test';
import { buildGuestStream } from '../services/data/content/documents';
import { idOf } from '../services/data/ids';
import { getCardsAddress } from './catalogue';
import { expect, openApp, test } from './fixtures';
import { getPlayer, inApp } from './inApp';

/**
 * A locator searches anew at each use, so this is whichever card comes first at that moment.
 */
const card = (page: Page) => page.getByRole('button', { name: /^Optionen für Audio/ }).first();
const sheet = (page: Page) => page.getByLabel('modal fenster');
/**
 * Without `exact`, 'Merken' would also match 'Nicht mehr merken', since Playwright then accepts
 * any part of the name and ignores case.
 */
const option = (page: Page, name: string) => sheet(page).getByRole('button', { name, exact: true });

/** Chooses an option from the menu, and waits until the sheet is closed. */
const choose = async (page: Page, name: string, menu = card(page)): Promise<void> => {
  await menu.click();
  await option(page, name).click();
  // Without this wait, the next call could find the options of a sheet that is still closing.
  await expect(sheet(page)).toHaveCount(0);
};

/**
 * Turned into one string, so that a test can look for part of an address or a title wherever it
 * stands in the log.
 */
const getShared = (page: Page) => inApp(page, ({ device }) => JSON.stringify(device.log.shared));

test('all that a card’s menu offers can be done, and undone', async ({ page }) => {
  await openApp(page);
  // Each pair proves its first half: 'Nicht mehr merken' can be chosen only if 'Merken' took
  // effect, as `option` would otherwise wait for it until the test fails.
  await choose(page, 'Merken');
  await choose(page, 'Nicht mehr merken');
  await choose(page, 'Podcast abonnieren');
  await choose(page, 'Podcast nicht mehr abonnieren');

  await choose(page, 'Abspielen');
  await expect.poll(async () => (await getPlayer(page)).isPlaying).toBe(true);
  await choose(page, 'Wiedergabe pausieren');
  await expect.poll(async () => (await getPlayer(page)).isPlaying).toBe(false);

  await choose(page, 'Offline bereitstellen');
  await expect(page.getByText('Audio offline verfügbar').first()).toBeVisible();
  // Removing a download asks first. Cancelling leads back to the open sheet, so the option is
  // clicked again without opening the menu; only the confirmation closes the sheet.
  await card(page).click();
  await option(page, 'Offline entfernen').click();
  await page.getByRole('button', { name: 'Abbrechen' }).last().click();
  await option(page, 'Offline entfernen').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Entfernen' }).click();
  await expect(sheet(page)).toHaveCount(0);
  // The sheet stays open after this check, and 'Teilen' below is clicked in it. Calling `choose`
  // there would click the card behind the sheet.
  await card(page).click();
  await expect(option(page, 'Offline bereitstellen')).toBeVisible();

  await option(page, 'Teilen').click();
  await expect.poll(() => getShared(page)).toContain('https://www.funkhaus.example/orbela/audio/');
});

test('a menu that closes doesn’t offer the opposite of what was chosen', async ({ page }) => {
  await openApp(page);
  await card(page).click();
  // A wrong offer might be visible for a few frames only, too short for an ordinary expectation.
  // The observer therefore notes the whole text of the sheet at each change.
  await sheet(page).evaluate((element) => {
    const offers: (string | null)[] = [];
    new MutationObserver(() => offers.push(element.textContent)).observe(element, {
      characterData: true,
      childList: true,
      subtree: true,
    });
    // Kept on the global object, because the sheet is gone by the time the notes are read.
    Object.assign(globalThis, { offers });
  });
  // The second click falls beside the sheet, which no longer takes any.
  await option(page, 'Merken').dblclick();
  await expect(sheet(page)).toHaveCount(0);
  expect(await page.evaluate('offers.join()')).not.toContain('Nicht mehr merken');
  // Opened again to show that the double click had the effect of one: a second choice would have
  // undone the first, and the menu would offer 'Merken'.
  await card(page).click();
  await expect(option(page, 'Nicht mehr merken')).toBeVisible();
});

test('on the listener’s own pages a download shows its ring and its size', async ({
  page,
  services,
}) => {
  await openApp(page);
  await page.goto(getCardsAddress(services, '/home/meins'));
  const button = page.getByRole('button', { name: /^Offline-Audio/ }).first();
  // The first download never gets its answer, so the button stays in the state in which it can be
  // stopped. With `times: 1` the second download, further down, is answered normally.
  await services.scenario({
    match: { path: '/media/audio' },
    reply: { hang: true },
    times: 1,
  });
  await button.click();
  await expect(button).toHaveAccessibleName('Offline-Audio Bereitstellung stoppen');
  // The same button now stops the download, which has to be confirmed. Its first name comes back
  // afterwards, so the next click starts afresh.
  await button.click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Ja' }).click();
  await expect(button).toHaveAccessibleName('Offline-Audio bereitstellen');

  await button.click();
  await expect(button).toHaveAccessibleName('Offline-Audio löschen');
  // The whole text must be a size in full megabytes, such as "12 MB"; a sentence that mentions one
  // doesn't match.
  await expect(page.getByText(/^\d+ MB$/).first()).toBeVisible();
});

test('where nothing may start, a menu says why and stays; it still pauses what plays', async ({
  page,
}) => {
  await openApp(page);
  await choose(page, 'Abspielen');
  await expect.poll(async () => (await getPlayer(page)).isPlaying).toBe(true);
  const { id } = await getPlayer(page);
  // The second card, because the first one's audio is playing and its menu offers to pause
  // instead.
  const other = page.getByRole('button', { name: /^Optionen für Audio/ }).nth(1);
  // Choosing 'Abspielen' must leave the sheet open here, which is why it isn't done with `choose`:
  // that waits for the sheet to close. Escape closes it for the next step.
  const expectRefusal = async (reason: RegExp): Promise<void> => {
    await other.click();
    await option(page, 'Abspielen').click();
    await expect(page.getByTestId('snackbar')).toContainText(reason);
    await page.keyboard.press('Escape');
    await expect(sheet(page)).toHaveCount(0);
  };

  await inApp(page, ({ device }) => device.connection('none'));
  await expectRefusal(/Verbindung/);
  // The refused audio must not have replaced or stopped the one that plays.
  expect(await getPlayer(page)).toMatchObject({ id, isPlaying: true });
  await choose(page, 'Wiedergabe pausieren');
  await expect.poll(async () => (await getPlayer(page)).isPlaying).toBe(false);

  // The listener has forbidden playback without WLAN, and the device now reports a mobile
  // connection. So there is a network, but the reason for the refusal is another one.
  await inApp(page, ({ engine, device }) => {
    engine.setSetting('DISABLEWIFIPLAYBACK', true);
    device.connection('cellular');
  });
  await expectRefusal(/WLAN/);
  expect(await getPlayer(page)).toMatchObject({ id, isPlaying: false });

  // Listeners who use the keyboard can return to the menu.
  await expect(other).toBeFocused();
  // One step away and one back, which fails if closing the sheet has left the button outside the
  // order of the Tab key.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Shift+Tab');
  await expect(other).toBeFocused();
});

test('the full player offers the same for what plays, and gives way to the page it opens', async ({
  page,
}) => {
  await openApp(page);
  await choose(page, 'Abspielen');
  await page.getByTestId('mini-player').click();
  const player = page.getByTestId('maxi-player');
  const list = player.getByTestId('player-actions');
  await list.getByRole('button', { name: 'Merken', exact: true }).click();
  await expect(list.getByRole('button', { name: 'Nicht mehr merken' })).toBeVisible();

  const more = player.getByTestId('player-more');
  // The menu in the player is a different button from the one on the card, but opens the same kind
  // of sheet, so `choose` takes it as its third argument.
  await choose(page, 'Nicht mehr merken', more);
  await choose(page, 'Zur Sendung', more);
  await expect(page).toHaveURL(/\/sendung\//);
  // The player stays in the DOM when it is closed. That it is inert shows that it has given way;
  // waiting for it to disappear would fail.
  await expect(player).toHaveAttribute('inert');

  await page.getByTestId('mini-player').click();
  await list.getByRole('button', { name: 'Nachricht senden' }).click();
  await expect(page).toHaveURL(/\/messenger/);
  await expect(player).toHaveAttribute('inert');

  // The playlist tab has no programme page, so the app changes to another tab.
  await page.getByRole('button', { name: /^Playlist, Tab/ }).click();
  await page.getByTestId('mini-player').click();
  await list.getByRole('button', { name: 'Zur Sendung' }).click();
  await expect(page).toHaveURL(/\/sendung\//);
  await expect(player).toHaveAttribute('inert');
});

test('a guest’s live stream can be shared until it ends, which its open page shows', async ({
  page,
  services,
}) => {
  const guest = idOf('orbela', 'guest stream');
  const stream = buildGuestStream({ station: 'orbela', baseUrl: services.url, now: Date.now() });
  const validTo = Date.now() + 3_600_000;
  // Copies the guest's media and changes only its end, to an hour from now: 3,600,000
  // milliseconds.
  const containsMedia = { [guest]: { ...stream.containsMedia?.[guest], validTo } };
  // Set before the app opens, so that the page's first request for the document already gets this
  // end.
  await services.scenario({
    match: { path: `/ContentDeliveryServicev2/getDocumentByUuid/${guest}` },
    reply: { body: { ...stream, containsMedia } },
  });
  await openApp(page, `/home/stream/${guest}`);
  const title = page.getByTestId('stream-detail').locator('h1');
  await expect(title).toHaveCSS('opacity', '1');
  await inApp(page, ({ engine }, id) => engine.playDocument(id), guest);
  await expect.poll(async () => (await getPlayer(page)).id).toBe(guest);
  await page.getByTestId('mini-player').click();
  const more = page.getByTestId('player-more');
  await choose(page, 'Teilen', more);
  await expect.poll(() => getShared(page)).toContain('Waldfunk');
  // Playwright's own clock would also replace the timers that run.
  await page.evaluate((end) => (Date.now = () => end), validTo);
  // The page's clock now stands exactly at `validTo`, so this also checks the limit itself: at
  // that millisecond the stream is over. The menu goes, and the title on the open page fades.
  await expect(more).toHaveCount(0);
  await expect(title).toHaveCSS('opacity', '0.4');
});

test('on a stream’s page keys stop only where they can do something', async ({ page }) => {
  await openApp(page, `/home/stream/${idOf('orbela', 'guest stream')}`);
  await expect(page.getByRole('button', { name: 'Teilen' })).toBeVisible();
  // The starting point for the Tab key. Each press in the loop must reach the next name, so a
  // further stop between them fails the test just as a missing one does.
  await page.getByRole('button', { name: 'Menü' }).focus();
  for (const name of ['Abspielen', 'Teilen', 'Großen Audioplayer öffnen']) {
    await page.keyboard.press('Tab');
    await expect(page.getByRole('button', { name, exact: true }).first()).toBeFocused();
  }
});

test('a screen reader is offered the same on the card itself', async ({ page }) => {
  await openApp(page);
  await inApp(page, ({ device }) => device.screenReader(true));
  // Sends the event straight to the element, without the checks that `click` makes first, such as
  // whether the button is visible and not covered.
  const press = (name: string) =>
    page.getByRole('button', { name, exact: true }).first().dispatchEvent('click');
  await press('Merken');
  await press('Nicht mehr merken');
  await press('Podcast abonnieren');
  await press('Podcast nicht mehr abonnieren');
  await press('Zur Sendung');
  await expect(page).toHaveURL(/\/sendung\//);
});
