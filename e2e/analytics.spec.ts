/*
 * Checks which records the app sends to the collection, and that nothing is counted twice or for
 * the wrong row. The tests use the app like a listener and then read the records from the requests
 * that the services received. Records travel in batches, so a test that expects one polls until it
 * arrives. A test that expects none, or no second one, has to let `COLLECTED_MS` pass on a clock
 * it controls before it looks. That clock must be installed before the app loads, or the app would
 * have started with the real one.
 */
import { shelf } from './catalogue';
import {
  askRequests,
  COLLECTED_MS,
  expect,
  getRecords,
  openApp,
  passTurns,
  type Services,
  test,
} from './fixtures';
import { inApp, openLink } from './inApp';

/**
 * The path serves both to pick out the collection's requests and to make it hang.
 */
const COLLECTION = '/analytics';

/** The titles of the pages that were counted. */
const getTitles = async (services: Services): Promise<unknown[]> =>
  getRecords(await services.requests(COLLECTION))
    .filter(({ name }) => name === 'page.display')
    .map(({ data }) => data.page_title);

/** The rows for which a card was counted. */
const getRows = async (services: Services, event: string, title: string): Promise<unknown[]> =>
  getRecords(await services.requests(COLLECTION))
    .filter(({ name, data }) => name === event && data.teaser_name === title)
    .map(({ data }) => data.teaser_category);

test('a listener who has said no is not counted', async ({ page }) => {
  await page.clock.install();
  // Settings from an earlier visit.
  await page.addInitScript(() => {
    // The settings are JSON within JSON: the stored object holds them as a string, so they are
    // serialised twice.
    const stored = JSON.stringify({ TRACKING: { active: false } });
    localStorage.setItem('async:root', JSON.stringify({ appSettings: stored }));
  });
  await openApp(page);
  // Starting and stopping the live stream and changing tabs are all things that would be counted
  // if the listener had agreed.
  await page.getByTestId('tabbar-play-button').click();
  await expect(page.getByTestId('tabbar-play-button')).toHaveAccessibleName('Livestream stoppen');
  await page.getByRole('button', { name: /^Suche, Tab/ }).click();
  await page.getByRole('button', { name: /^Entdecken, Tab/ }).click();
  await page.getByTestId('tabbar-play-button').click();
  // An empty list proves something only after the time in which a batch would have been sent.
  await page.clock.fastForward(COLLECTED_MS);
  expect(await askRequests(page, COLLECTION)).toEqual([]);
});

test('opening the app counts the discover page and what is heard', async ({ page, services }) => {
  await openApp(page);
  await page.getByTestId('tabbar-play-button').click();
  // Pages share one event name, so they are told apart by their page; everything else goes by the
  // name of the event.
  const names = async () =>
    getRecords(await services.requests(COLLECTION)).map(({ name, data }) =>
      name === 'page.display' ? data.page : name,
    );
  await expect.poll(names).toContain('Orbela App_Entdecken');
  await expect.poll(names).toContain('mediaPlaybackStart');
});

test('a page counts once, also when it is opened from another page', async ({ page, services }) => {
  await page.clock.install();
  await openApp(page, '/home/suche');
  const count = async (chapter: string) =>
    getRecords(await services.requests(COLLECTION)).filter(
      ({ name, data }) => name === 'page.display' && data.page_chapter1 === chapter,
    ).length;
  for (const name of ['Playlist', 'Entdecken']) {
    await page.getByRole('button', { name: new RegExp(`^${name}, Tab`) }).click();
    // The first record has to be there before time passes. Only then does a count of exactly 1
    // show that no second one followed.
    await expect.poll(() => count(name)).toBeGreaterThan(0);
    // A second record would be sent with the next batch at the latest.
    await page.clock.fastForward(COLLECTED_MS);
    await askRequests(page, COLLECTION);
    expect(await count(name)).toBe(1);
  }
});

test('the played tracks count once, also when the app starts with them', async ({
  page,
  services,
}) => {
  await openApp(page, '/home/playlist');
  // Without the introduction, after which the page counts again. The reload would send what waits.
  await expect.poll(() => getTitles(services)).toHaveLength(3);
  // Clears the first visit's three records, so that the count at the end belongs to the reload
  // alone.
  await services.reset();
  // Installed before the reload, so that the app starts anew with this clock.
  await page.clock.install();
  await page.reload();
  await expect(page.getByRole('tab', { selected: true })).toBeVisible();
  await expect.poll(() => getTitles(services)).not.toEqual([]);
  await page.clock.fastForward(COLLECTED_MS);
  await askRequests(page, COLLECTION);
  expect(await getTitles(services)).toHaveLength(1);
});

test('a link counts its own page only, which alone has the campaign', async ({
  page,
  services,
}) => {
  const { uuid, title } = shelf.main.document;
  await openApp(page, '/home/suche');
  // Title and campaign in pairs, to show which page carries the campaign and that the others have
  // none.
  const pages = async () =>
    getRecords(await services.requests(COLLECTION))
      .filter(({ name }) => name === 'page.display')
      .map(({ data }) => [data.page_title, data.src_campaign]);
  await expect.poll(pages).toHaveLength(2);
  // The first leads over another tab, the last over the page below the settings.
  const links = [`home/sendung/${uuid}?at_campaign=herbst`, 'einstellungen', 'home/playlist/vor-2'];
  // Each link waits for its own record: more than 2 for the first, more than 3 for the second.
  // Otherwise a link could leave a page before it was counted, and the order compared below would
  // be left to chance.
  for (const [index, link] of links.entries()) {
    await openLink(page, `rerove://${link}`);
    await expect.poll(async () => (await pages()).length).toBeGreaterThan(2 + index);
  }
  // The first two records come from opening the app. The last title is a date such as "Mo.
  // 03.02.", which changes from day to day, so only its form is checked.
  expect((await pages()).slice(2)).toEqual([
    [title, 'herbst'],
    ['Einstellungen', undefined],
    [expect.stringMatching(/^\w\w\. \d\d\.\d\d\.$/), undefined],
  ]);
});

test('a programme opened from the player counts alone, and the page below when the player closes', async ({
  page,
  services,
}) => {
  const { document, episodes } = shelf.programmes.at(-1)!;
  await openApp(page);
  // Plays an episode of the programme chosen above, so that the link in the player leads to that
  // programme's page.
  await inApp(page, ({ engine }, uuid) => engine.playDocument(uuid), episodes[0]?.uuid ?? '');
  const pages = () => getTitles(services);
  const openPlayer = () => page.getByTestId('mini-player').click({ position: { x: 120, y: 25 } });
  await openPlayer();
  await expect.poll(async () => (await pages()).at(-1)).toBe('Maxi-Player');
  await page.keyboard.press('Escape');
  await expect.poll(async () => (await pages()).at(-1)).toBe('Entdecken');
  // Taken after 'Entdecken' has been counted again, so the comparison at the end covers the second
  // opening of the player alone.
  const before = (await pages()).length;
  await openPlayer();
  await page.getByTestId('maxi-player').getByRole('link').first().click();
  await expect.poll(async () => (await pages()).at(-1)).toBe(document.title);
  // The exact list matters: an 'Entdecken' between the two would mean that the page below was
  // counted although the programme covered it at once.
  expect((await pages()).slice(before)).toEqual(['Maxi-Player', document.title]);
});

test('a page counts again when the player is dragged, but not far enough', async ({
  page,
  services,
}) => {
  await openApp(page);
  const pages = () => getTitles(services);
  // The page, the introduction, and the page again.
  await expect.poll(pages).toHaveLength(3);
  const box = (await page.getByTestId('mini-player').boundingBox())!;
  // The pointer goes from 20 pixels below the top edge of the mini player to 40 above it, 60 in
  // all. The steps between make it a drag with several moves instead of one jump.
  await page.mouse.move(box.x + 20, box.y + 20);
  await page.mouse.down();
  await page.mouse.move(box.x + 20, box.y - 40, { steps: 5 });
  await page.mouse.up();
  // The first three records belong to the start of the app, so the fourth must come from the drag.
  await expect.poll(async () => (await pages()).slice(3)).toEqual(['Entdecken']);
});

test('a page counts once, also when its document comes in a newer version', async ({
  page,
  services,
}) => {
  const { uuid = '', title = '' } = shelf.videos[0]!;
  // High enough to load the row whose copy of the document the page shows first.
  await page.setViewportSize({ width: 390, height: 9000 });
  await openApp(page);
  await expect(page.getByRole('link', { name: title }).first()).toBeVisible();
  // The current time makes this version newer than the copy that the row has already loaded. The
  // scenario must therefore be set after the row is visible.
  const newer = { teaserText: ['Gerade ergänzt'], lastModified: Date.now() };
  await services.scenario({ documents: { [uuid]: newer } });
  await openLink(page, `rerove://home/video/${uuid}`);
  await expect(page.getByText('Gerade ergänzt')).toBeVisible();
  // Leads away from the video. Once the settings have arrived in the collection, a second record
  // of the video, made while its page was open, should be there, too.
  await openLink(page, 'rerove://einstellungen');
  const pages = () => getTitles(services);
  await expect.poll(pages).toContain('Einstellungen');
  expect((await pages()).filter((name) => name === title)).toHaveLength(1);
});

test('cards of a grid count when they are on screen', async ({ page, services }) => {
  // High enough to show all rows.
  await page.setViewportSize({ width: 390, height: 9000 });
  await openApp(page);
  // Pairs of row and place within the row, both as strings.
  const positions = async () =>
    getRecords(await services.requests(COLLECTION))
      .filter(({ data }) => data.teaser_category === 'Mehr Orbela')
      .map(({ data }) => [data.teaser_vertical_position, data.teaser_horizontal_position]);
  // Both cards of the grid's first line must be there. Their order doesn't matter, nor do further
  // cards.
  await expect.poll(positions).toEqual(
    expect.arrayContaining([
      ['15', '1'],
      ['15', '2'],
    ]),
  );
});

test('a card counts for its own row, also after another page has shown it', async ({
  page,
  services,
}) => {
  await openApp(page);
  const title = 'Zum Einschlafen';
  const own = 'Los geht’s';
  // The same card appears on both tabs. The search page shows it last before the app returns to
  // 'Entdecken', so a row remembered from there would be noticed in the final records.
  for (const [tab, row] of [
    ['Suche', 'Stöbern nach Themen'],
    ['Entdecken', own],
  ]) {
    await page.getByRole('button', { name: new RegExp(`^${tab}, Tab`) }).click();
    // Looks at the latest record, since the list grows with each time the card is shown.
    await expect
      .poll(async () => (await getRows(services, 'publisher.display', title)).at(-1))
      .toBe(row);
  }
  await page.getByRole('link', { name: title }).click();
  // Compares the whole list, so that a second click record fails the test as well as a wrong row.
  await expect.poll(() => getRows(services, 'publisher.click', title)).toEqual([own]);
});

// One card opens an audio and the other a page with further rows, which may take different paths
// through the app, so each gets a test.
for (const [opened, title, row] of [
  [
    'an audio',
    'Der Refrain aus dem Treppenhaus',
    'Beats ohne Grenzen | Neue Musik aus allen Richtungen',
  ],
  ['more rows', 'Musik entdecken', 'Los geht’s'],
]) {
  test(`a card that opens ${opened} counts for its row, also if it is tapped as soon as it is on screen`, async ({
    page,
    services,
  }) => {
    // So low that the card lies below the window. It is scrolled into view and tapped at once,
    // with no time to be counted as shown first.
    await page.setViewportSize({ width: 390, height: 300 });
    await openApp(page);
    // Scrolls there first.
    await page.getByRole('link', { name: title }).first().click();
    await expect.poll(() => getRows(services, 'publisher.click', title!)).toEqual([row]);
  });
}

test('cards that a turned tablet has room for below another page don’t count', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await openApp(page);
  await page.getByRole('link', { name: 'Der Refrain aus dem Treppenhaus' }).first().click();
  await expect(page.getByTestId('audio-detail')).toBeVisible();
  // Runs the timers that fall due in these three seconds, so that the audio's page has settled
  // before the window grows.
  await page.clock.runFor(3000);
  // The discover page still lies below the audio's page, and now has room for rows that didn't fit
  // before. They are laid out but covered, so nobody sees them.
  await page.setViewportSize({ width: 390, height: 1600 });
  await passTurns(page);
  // Twice the time of a batch, so that a display counted late would still have been sent.
  await page.clock.runFor(2 * COLLECTED_MS);
  await askRequests(page, COLLECTION);
  expect(await getRows(services, 'publisher.display', 'Sag doch mal')).toEqual([]);
});

test('a collection that hangs delays nothing', async ({ page, services }) => {
  // Set before the app opens, so that even the first batch gets no answer.
  await services.scenario({ match: { path: COLLECTION }, reply: { hang: true } });
  await openApp(page);
  await page.getByTestId('tabbar-play-button').click();
  await expect(page.getByTestId('tabbar-play-button')).toHaveAccessibleName('Livestream stoppen');
});

test('pages opened by their address count, also when the introduction has gone', async ({
  page,
  services,
}) => {
  const pages = () => getTitles(services);
  await openApp(page, '/home/meins/favoriten/audios');
  // The page, the introduction over it, and the page again once that has gone. The introduction's
  // title doesn't matter here.
  await expect.poll(pages).toEqual(['Gemerkte Audios', expect.any(String), 'Gemerkte Audios']);
});

test('what waits to be counted is sent when the page closes', async ({ page, services }) => {
  await openApp(page);
  // Waits until a first batch is gone, so that the record of the next page has to wait for a later
  // one.
  await expect.poll(async () => (await services.requests(COLLECTION)).length).toBeGreaterThan(0);
  await page.getByRole('button', { name: /^Playlist, Tab/ }).click();
  await expect(page.getByRole('tab', { selected: true })).toBeVisible();
  // A busy browser doesn't wait for a page that still has work to do.
  await passTurns(page);
  // By default Playwright skips the handlers for leaving a page. With this option they run, but
  // the call returns before the page is closed, so the record has to be polled for.
  await page.close({ runBeforeUnload: true });
  // Asks the services and not the page, which no longer exists by then.
  const pages = async () =>
    getRecords(await services.requests(COLLECTION)).map(({ data }) => data.page_chapter1);
  await expect.poll(pages).toContain('Playlist');
});
