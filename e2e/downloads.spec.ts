/*
 * Keeps audios offline in a browser and checks that the library's state, the stored file, the
 * messages and the list agree, also when loading fails, storage is cleared or full, or the network
 * goes away. The helpers reach into the running app through inApp: download only starts a
 * download, while keep also waits for its end. A reply for the sound files has to be registered
 * before the download that it is meant for, and with a limit of one time it leaves the next try to
 * the usual reply. Most tests end with expectKept or expectNothingKept, which look at state and
 * file together.
 */
import { type Page } from '@playwright/test';
import { shelf } from './catalogue';
import {
  expect,
  hideAndShow,
  hold,
  openApp,
  passTurns,
  type Services,
  settledBox,
  stopServices,
  test,
  untilStored,
} from './fixtures';
import { getPlayer, inApp } from './inApp';

const AUDIOS = '/home/meins/favoriten/audios';
const KEPT = 'Audio offline verfügbar';
/**
 * Serves both to give the sound files a special reply and to count how often they were asked for.
 */
const SOUNDS = '/media/audio';

/** Files of exactly one megabyte. */
const [first, second] = shelf.lighthouses.episodes.map(({ uuid = '', title = '' }) => ({
  uuid,
  title,
}));
// Stops the whole file at once if the shelf has fewer than two episodes, and lets the tests below
// use both without checking.
if (!first || !second) throw new Error('The services have lost their small files');

/**
 * These take the page as an argument because some tests work with two tabs.
 */
const snackbar = (page: Page) => page.getByTestId('snackbar');
const list = (page: Page) => page.getByTestId('saved-audios');
const card = (page: Page, title: string) => list(page).getByRole('link', { name: title });

/** Does the same as the button "Offline bereitstellen". */
const download = (page: Page, uuid: string): Promise<void> =>
  inApp(page, ({ library }, id) => void library.download(id), uuid);

const getState = (page: Page) => inApp(page, ({ library }) => library.getState());

/**
 * Asks the file store itself, at the path that the library uses for this audio, so that a state
 * which claims too much is found out.
 */
const hasFile = (page: Page, uuid: string): Promise<boolean> =>
  inApp(
    page,
    ({ library, platform }, id) => platform.files.exists(library.getOfflinePathAudio(id)),
    uuid,
  );

/**
 * The lists must match exactly, so this fits only while no other audio is kept. The file is looked
 * up once, without polling: it has to be there as soon as the state says so.
 */
const expectKept = async (page: Page, uuid: string): Promise<void> => {
  await expect.poll(() => getState(page)).toMatchObject({ downloaded: [uuid], downloading: [] });
  expect(await hasFile(page, uuid)).toBe(true);
};

/**
 * Not for a second audio beside a first one, since expectKept wants the given one to be alone.
 */
const keep = async (page: Page, uuid: string): Promise<void> => {
  await download(page, uuid);
  await expectKept(page, uuid);
};

/**
 * Also true before a download has begun. Callers therefore wait first for a message, a request or
 * another sign that it was under way.
 */
const expectNothingKept = async (page: Page, uuid: string): Promise<void> => {
  await expect.poll(() => getState(page)).toMatchObject({ downloaded: [], downloading: [] });
  expect(await hasFile(page, uuid)).toBe(false);
};

const countRequests = async (services: Services): Promise<number> =>
  (await services.requests(SOUNDS)).length;

test('an audio kept offline is remembered, and listed with the room that it takes', async ({
  page,
  services,
}) => {
  await openApp(page, AUDIOS);
  // Otherwise the second message replaces the first before it can be read.
  await services.scenario({ match: { path: SOUNDS }, reply: { delayMs: 1500 }, times: 1 });
  await download(page, first.uuid);
  await expect(snackbar(page)).toContainText('Audio gemerkt');
  await expect(snackbar(page)).toContainText(KEPT);
  await expectKept(page, first.uuid);
  // Only download was called, so it is the download that also remembers the audio.
  expect((await getState(page)).saved).toEqual([first.uuid]);
  await expect(card(page, first.title)).toBeVisible();
  await expect(page.getByText('belegen 1 MB Speicher')).toBeVisible();

  await download(page, second.uuid);
  // Two files of one megabyte each have to be added up. The exact match takes in the whole
  // sentence.
  await expect(
    page.getByText('Offline verfügbare Folgen belegen 2 MB Speicher', { exact: true }),
  ).toBeVisible();

  const length = list(page).getByText(/^\d\d:\d\d Min\.$/);
  await expect(length).toHaveCount(2);
  // Text that needs more room than its box has, in width or height, is cut off.
  const isCut = (text: Element): boolean =>
    text.scrollWidth > text.clientWidth || text.scrollHeight > text.clientHeight;
  for (const [screen, textFactor] of [
    [320, 2],
    [320, 1.5],
    [360, 2],
  ] as const) {
    // Narrow screens with large text leave the length the least room.
    await page.setViewportSize({ width: screen, height: 640 });
    await inApp(page, ({ engine }, factor) => engine.setTextFactor(factor), textFactor);
    await expect.poll(() => length.first().evaluate(isCut)).toBe(false);
  }
  const { x, width } = await settledBox(length.first());
  const size = await settledBox(list(page).getByText('1 MB', { exact: true }).first());
  // The gap between the two texts: with the length at x 20 and 80 wide, the size has to begin at
  // 104 or later. Measured in the last setting of the loop, 360 pixels with double text.
  expect(size.x - x - width).toBeGreaterThanOrEqual(4);
});

test('whoever asks for a remembered audio hears that it loads, and hears it again', async ({
  page,
  services,
}) => {
  await openApp(page);
  // Remembers the audio without loading it, so that the download below has only the loading to
  // report.
  await inApp(page, ({ library }, id) => library.toggleAudio(id), first.uuid);
  await expect(snackbar(page)).toHaveText(/Audio gemerkt$/);
  // Without an end to the download, no message about its result can mix with the ones checked
  // here.
  await services.scenario({ match: { path: SOUNDS }, reply: { hang: true } });
  for (let press = 0; press < 2; press += 1) {
    await download(page, first.uuid);
    await expect(snackbar(page)).toHaveText('Audio wird geladen');
    // The message has to disappear before the next press, or the second round could pass on the
    // sight of the first one.
    await expect(snackbar(page)).toHaveCount(0);
  }
});

test('a remembered audio comes with its download button, also right after the start', async ({
  page,
}) => {
  await openApp(page);
  await inApp(page, ({ library }, id) => library.toggleAudio(id), first.uuid);
  // The next address starts the app anew, which then knows only what has been stored.
  await untilStored(page, first.uuid);
  await page.goto(AUDIOS);
  // Looks at the first frame with the card. Later, the button could have followed.
  const buttons = await page.waitForFunction(() =>
    [...document.querySelectorAll('[data-testid=saved-audios] button')]
      .map((button) => button.getAttribute('aria-label'))
      .join(),
  );
  // Reads the text that was caught above and doesn't look at the page again.
  expect(await buttons.jsonValue()).toContain('Offline-Audio bereitstellen');
});

test('a download that is no longer remembered can still be found', async ({ page, services }) => {
  await openApp(page, AUDIOS);
  // The delay leaves time to take the audio off the list while its file is still on the way.
  await services.scenario({ match: { path: SOUNDS }, reply: { delayMs: 1500 }, times: 1 });
  await download(page, first.uuid);
  await expect.poll(() => getState(page)).toMatchObject({ downloading: [first.uuid] });
  // The download has remembered the audio, so toggling it now makes the app forget it.
  await inApp(page, ({ library }, id) => library.toggleAudio(id), first.uuid);
  await expectKept(page, first.uuid);
  await expect(page.getByText('belegen 1 MB Speicher')).toBeVisible();
  // The room is counted, but the list of remembered audios leaves it out. Only the choice of
  // offline audios below brings it up.
  await expect(card(page, first.title)).toHaveCount(0);
  await page.getByRole('button', { name: /^Alle Audios/ }).click();
  await page.getByRole('button', { name: 'Offline-Audios' }).click();
  await expect(card(page, first.title)).toBeVisible();
});

test('a download stays among the remembered audios, and plays, when the station withdraws it', async ({
  page,
  services,
}) => {
  await openApp(page, AUDIOS);
  await keep(page, first.uuid);
  // Only remembered, not loaded, so that the list has to join one audio from the services with one
  // from the device.
  await inApp(page, ({ library }, id) => library.remember([id]), second.uuid);
  await expect(card(page, second.title)).toBeVisible();
  await untilStored(page, second.uuid);
  const left = shelf.lighthouses.episodes.filter(({ uuid }) => uuid === second.uuid);
  // The list now lacks the first audio, its document is not found and neither is its sound. What
  // is shown and played of it can only come from the device.
  for (const [path, reply] of [
    ['/ContentDeliveryServicev2/getDocumentsByUuids', { body: { data: left, numFound: 1 } }],
    ['/ContentDeliveryServicev2/getDocumentByUuid', { status: 404 }],
    ['/media', { status: 404 }],
  ] as const) {
    await services.scenario({ match: { path }, reply });
  }
  await page.reload();
  await expect(card(page, second.title)).toBeVisible();
  await expect(card(page, first.title)).toBeVisible();
  // The one that was remembered last comes first.
  await list(page).getByRole('button', { name: 'Abspielen' }).last().click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ id: first.uuid, isPlaying: true });
});

test('without a connection, the list says that it holds only the kept audios', async ({ page }) => {
  await openApp(page, AUDIOS);
  await keep(page, first.uuid);
  // Not keep, which would fail here because the first audio is kept as well.
  await download(page, second.uuid);
  await expect(page.getByText('belegen 2 MB Speicher')).toBeVisible();
  const header = (name: RegExp) => page.getByRole('button', { name });
  await expect(header(/^Alle Audios, /)).toBeVisible();
  // Nobody touches the filter: the header has to change its name by itself when the connection
  // goes.
  await inApp(page, ({ device }) => device.connection('none'));
  await expect(header(/^Offline-Audios, /)).toBeVisible();
});

test('while the app asks again for a list that has failed, the kept audios stay', async ({
  page,
  services,
}) => {
  const path = '/ContentDeliveryServicev2/getDocumentsByUuids';
  await openApp(page, AUDIOS);
  await keep(page, first.uuid);
  // The reload must find the download in the storage, or no kept audio would be there to stay.
  await untilStored(page, '"offlinePathAudio"');
  await services.scenario({ match: { path }, reply: { status: 500 } });
  await page.reload();
  const retry = page.getByRole('button', { name: 'Nochmal versuchen' });
  await expect(retry).toBeVisible();

  // Replaces the error by a request without an answer, which holds the app in the state between
  // asking and knowing.
  await services.scenario({ match: { path }, reply: { hang: true } });
  // Starts to listen before the app comes back into view, because a request sent earlier than that
  // would be missed.
  const asked = page.waitForRequest((request) => request.url().includes(path));
  await hideAndShow(page);
  await asked;
  await passTurns(page);
  // The short limit matters: the card must have stayed, not come back after a while.
  await expect(card(page, first.title)).toBeVisible({ timeout: 1000 });
  await expect(retry).toBeVisible({ timeout: 1000 });
});

test('files that the browser clears cost neither the audio nor later downloads', async ({
  page,
  context,
  services,
}) => {
  await openApp(page, AUDIOS);
  await keep(page, first.uuid);
  const browser = await context.newCDPSession(page);
  // Clears only IndexedDB, which holds the files, and leaves other storage with its record of the
  // download alone.
  await browser.send('Storage.clearDataForOrigin', {
    origin: services.url,
    storageTypes: 'indexeddb',
  });
  // For a moment the cleared file still seems to be there, and playing it fails: then once more.
  await expect(async () => {
    await inApp(page, ({ engine }, id) => engine.playDocument(id), first.uuid);
    // The limit of three seconds ends a failed try early enough for toPass to play the audio
    // again.
    await expect.poll(() => getPlayer(page), { timeout: 3000 }).toMatchObject({ isPlaying: true });
  }).toPass();
  // Since expectKept allows no other audio, this also shows that the cleared one is no longer
  // listed as downloaded.
  await keep(page, second.uuid);
});

test('files stay and others come after a newer version of the app has changed their store', async ({
  page,
}) => {
  await openApp(page, AUDIOS);
  await keep(page, first.uuid);
  await page.evaluate(async () => {
    // Raises the version of the store to 2. IndexedDB then refuses to open it for anyone who asks
    // for a lower version, so the app can't insist on a number of its own.
    const request = indexedDB.open('files', 2);
    await new Promise((resolve) => (request.onsuccess = resolve));
    // A connection left open could block a later change of the store.
    request.result.close();
  });
  // Two audios are expected at the end, so keep, which allows one, doesn't fit.
  await download(page, second.uuid);
  await expect
    .poll(() => getState(page))
    .toMatchObject({ downloaded: [first.uuid, second.uuid], downloading: [] });
  expect(await hasFile(page, first.uuid)).toBe(true);
});

test('without services a kept audio is listed after a restart, plays, seeks and waits at its place', async ({
  page,
  services,
}) => {
  await openApp(page, AUDIOS);
  await keep(page, first.uuid);
  // Remembered without a file, as the counterpart: it has to vanish from the list when the
  // services do.
  await inApp(page, ({ library }, id) => library.toggleAudio(id), second.uuid);
  await expect(card(page, second.title)).toBeVisible();

  await stopServices(page, services);
  await expect(card(page, second.title)).toHaveCount(0);
  await page.reload();
  await expect(card(page, first.title)).toBeVisible();
  await expect(card(page, second.title)).toHaveCount(0);

  await list(page).getByRole('button', { name: 'Abspielen' }).click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ id: first.uuid, isPlaying: true });
  await inApp(page, ({ engine }) => engine.seekToTime(30));
  // More than 30, not just equal, shows that it plays on after the jump.
  await expect.poll(async () => (await getPlayer(page)).position).toBeGreaterThan(30);

  await page.reload();
  // After a restart the audio is loaded but paused, and waits for the listener.
  await expect.poll(() => getPlayer(page)).toMatchObject({ id: first.uuid, isPaused: true });
  await expect.poll(async () => (await getPlayer(page)).position).toBeGreaterThanOrEqual(30);
});

test('the page of kept audios opens without a network, and with one that brings errors or nothing', async ({
  page,
  context,
  services,
}) => {
  await openApp(page);
  await keep(page, first.uuid);
  // Without the network only the service worker can deliver the page, so it has to be active
  // before the connection is cut.
  await page.evaluate(() => navigator.serviceWorker.ready);

  // Holds for the whole browser context and so for the new tab too, which has never loaded the
  // page before.
  await context.setOffline(true);
  const tab = await context.newPage();
  await tab.goto(AUDIOS);
  await list(tab).getByRole('button', { name: 'Abspielen' }).click();
  await expect.poll(() => getPlayer(tab)).toMatchObject({ id: first.uuid, isPlaying: true });

  await context.setOffline(false);
  // With the network back, the request for the page itself first gets an error and then no answer
  // at all. In both cases the app must fall back on what it has kept.
  for (const reply of [{ status: 503 }, { hang: true }]) {
    await services.scenario({ match: { path: AUDIOS }, reply });
    await tab.reload();
    await expect(card(tab, first.title)).toBeVisible();
  }
});

test('a web page that was kept instead of a file of the app doesn’t close any page', async ({
  page,
}) => {
  await openApp(page);
  await keep(page, first.uuid);
  await page.evaluate(async () => {
    await navigator.serviceWorker.ready;
    const cache = await caches.open('app');
    // Finds the kept script of the search page by its name. The exclamation mark after it relies
    // on the app having stored one in this cache.
    const file = (await cache.keys()).find(({ url }) => url.includes('/SearchScreen'));
    const headers = { 'content-type': 'text/html; charset=utf-8' };
    // Puts a login page under the script's address, as a network that asks for a login may deliver
    // it. Its status is 200, so only the content type tells it from the script.
    await cache.put(file!, new Response('<p>Bitte melden Sie sich an', { headers }));
  });
  // Opens the page that needs the replaced file, which must still appear.
  await page.goto('/home/suche');
  await expect(page.getByText('Beliebte Sendungen')).toBeVisible();
});

test('an audio plays on when its copy is deleted, and can still jump', async ({ page }) => {
  // So long that the browser hasn't loaded all of it yet.
  const { uuid = '' } = shelf.main.episodes[0] ?? {};
  await openApp(page);
  await download(page, uuid);
  await expectKept(page, uuid);
  await inApp(page, ({ engine }, id) => engine.playDocument(id), uuid);
  await expect.poll(() => getPlayer(page)).toMatchObject({ id: uuid, isPlaying: true });

  // Not awaited, because the app first asks for a confirmation, which the next line gives.
  await inApp(page, ({ library }, id) => void library.toggleAudio(id), uuid);
  await page.getByRole('button', { name: 'Entfernen' }).click();
  await expectNothingKept(page, uuid);
  expect((await getState(page)).saved).toEqual([]);
  // Jumps to a place 25 minutes in, which the player must get from somewhere other than the
  // deleted copy.
  await inApp(page, ({ engine }) => engine.seekToTime(1500));
  await expect.poll(async () => (await getPlayer(page)).position).toBeGreaterThan(1500);
  expect((await getPlayer(page)).isPlaying).toBe(true);
});

/**
 * Each entry has the end of the test's name, the reply and, if it isn't the sound file that fails,
 * the path. The one that breaks off announces 1048576 bytes and sends 524288. The last one fails a
 * step earlier, where the address of the sound is looked up.
 */
const failures: [name: string, reply: object, path?: string][] = [
  ['isn’t there', { status: 404 }],
  ['can’t be read', { status: 500 }],
  ['comes only in part', { status: 206, body: 'x'.repeat(1000) }],
  [
    'breaks off half way',
    { headers: { 'content-length': '1048576' }, body: 'x'.repeat(1_048_576 / 2) },
  ],
  ['is a web page', { headers: { 'content-type': 'text/html' }, body: '<p>Bitte anmelden</p>' }],
  ['has no readable address', { body: '<html></html>' }, '/media/meta/audio'],
];

for (const [name, reply, path = SOUNDS] of failures) {
  test(`a file that ${name} leaves nothing behind, and the next try works`, async ({
    page,
    services,
  }) => {
    await openApp(page);
    await services.scenario({ match: { path }, reply, times: 1 });
    await download(page, first.uuid);
    // Has to come before the look at state and file, which would also find nothing if the download
    // had not begun.
    await expect(snackbar(page)).toContainText('nicht geladen');
    await expect(snackbar(page)).not.toContainText(KEPT);
    await expectNothingKept(page, first.uuid);

    // The special reply is used up by now, so a leftover of the failed try is all that could stand
    // in the way.
    await keep(page, first.uuid);
  });
}

test('a full storage is named as the reason, and leaves nothing behind', async ({
  page,
  context,
  services,
}) => {
  await openApp(page);
  const browser = await context.newCDPSession(page);
  // Leaves 100 bytes for the whole origin, where the file needs a megabyte. Set only after the app
  // has opened, so that its start is not affected.
  await browser.send('Storage.overrideQuotaForOrigin', { origin: services.url, quotaSize: 100 });
  await download(page, first.uuid);
  await expect(snackbar(page)).toContainText('Der Speicher ist voll: Das Audio');
  await expectNothingKept(page, first.uuid);
});

test('a file that never comes is given up, and the next try works', async ({ page, services }) => {
  // Replaces the timers before the app starts, so that the ones it sets for the download obey this
  // clock.
  await page.clock.install();
  await openApp(page);
  await services.scenario({ match: { path: SOUNDS }, reply: { hang: true }, times: 1 });
  await download(page, first.uuid);
  // The clock may only be moved once the request is on its way, or there would be nothing yet to
  // give up.
  await expect.poll(() => countRequests(services)).toBe(1);
  expect(await getState(page)).toMatchObject({ downloading: [first.uuid] });
  // Lets 31 seconds of timers pass without waiting for them.
  await page.clock.runFor(31_000);
  await expect(snackbar(page)).toContainText('nicht geladen');
  await expectNothingKept(page, first.uuid);

  await keep(page, first.uuid);
});

test('a download for Wi-Fi only ends when the Wi-Fi does', async ({ page, services }) => {
  await openApp(page, '/einstellungen');
  await page.getByRole('switch', { name: /^Offline-Audios nur im WLAN/ }).click();
  await services.scenario({ match: { path: SOUNDS }, reply: { hang: true }, times: 1 });
  await download(page, first.uuid);
  // The connection has to change during the download, not before it, where it would be a different
  // case.
  await expect.poll(() => countRequests(services)).toBe(1);
  await inApp(page, ({ device }) => device.connection('cellular'));
  await expect(snackbar(page)).toContainText('abgebrochen');
  await expectNothingKept(page, first.uuid);
});

test('two quick taps are one download', async ({ page, services }) => {
  await openApp(page);
  // Both calls start before either has ended. The second must neither load the file again nor, as
  // a toggle would, forget the audio.
  await Promise.all([download(page, first.uuid), download(page, first.uuid)]);
  await expectKept(page, first.uuid);
  expect(await countRequests(services)).toBe(1);
  expect((await getState(page)).saved).toEqual([first.uuid]);
});

test('a download that fails in one browser tab leaves the file that another has kept', async ({
  page,
  context,
  services,
}) => {
  await openApp(page);
  // A second tab of the same context shares storage and files with the first.
  const other = await context.newPage();
  await other.goto('/');
  await expect(other.getByTestId('discover-list')).toBeVisible();
  // Holds back the request of this tab only, so that the other tab can finish the same download in
  // the meantime.
  const release = await hold(other, new RegExp(SOUNDS));
  await download(other, first.uuid);
  await expect.poll(() => getState(other)).toMatchObject({ downloading: [first.uuid] });
  await keep(page, first.uuid);
  // Tabs learn of each other's downloads from what is stored, which takes a moment to reach them.
  await untilStored(other, '"offlinePathAudio"');
  // Registered only after the first tab has its file, so that the one failure goes to the request
  // still held back.
  await services.scenario({ match: { path: SOUNDS }, reply: { status: 500 }, times: 1 });
  release();
  await expect(snackbar(other)).toContainText('nicht geladen');
  // Cleaning up after the failure must not remove the file, which belongs to the other tab's
  // download.
  await expectKept(page, first.uuid);
});

test('a double click begins a download and asks nothing, and never deletes one unread', async ({
  page,
  services,
}) => {
  await openApp(page, `/home/audio/${first.uuid}`);
  // The button changes its name with the state, so finding it by name also tells whether the audio
  // is kept.
  const button = (name: string) =>
    page.getByTestId('audio-detail').getByRole('button', { name: `Offline-Audio ${name}` });
  // Keeps the download running while the second click of the pair arrives.
  await services.scenario({ match: { path: SOUNDS }, reply: { delayMs: 500 }, times: 1 });
  await button('bereitstellen').dblclick();
  await expect(button('löschen')).toBeVisible();

  // Opens the dialog once only to learn where its answer appears, and then cancels it.
  await button('löschen').click();
  const remove = page.getByRole('alertdialog').getByRole('button', { name: 'Entfernen' });
  const { y } = await settledBox(remove);
  await page.getByRole('button', { name: 'Abbrechen' }).last().click();
  // Scrolls until the dialog's answer will appear at the position of the button.
  const { y: top } = await settledBox(button('löschen'));
  await page.getByTestId('audio-detail').hover();
  // With the button at 700 and the answer at 450, the page moves up by 250, and both lie at the
  // same height.
  await page.mouse.wheel(0, top - y);
  await settledBox(button('löschen'));
  await button('löschen').dblclick();
  // The second click fell where the answer appears. That the dialog is still open shows that it
  // was not taken as a yes.
  await expect(remove).toBeVisible();
  await expectKept(page, first.uuid);
});

test('a restart in the middle ends a download, which can begin anew', async ({
  page,
  services,
}) => {
  await openApp(page);
  await services.scenario({ match: { path: SOUNDS }, reply: { hang: true }, times: 1 });
  await download(page, first.uuid);
  // Makes sure that the reload interrupts a running download and not one still to begin.
  await expect.poll(() => countRequests(services)).toBe(1);
  await page.reload();
  await expect(page.getByTestId('discover-list')).toBeVisible();
  await expectNothingKept(page, first.uuid);
  // The wish to keep the audio outlives the restart, though the unfinished download doesn't.
  expect((await getState(page)).saved).toEqual([first.uuid]);

  await keep(page, first.uuid);
});
