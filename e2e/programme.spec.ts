/*
 * Drives a programme's page in the browser and checks what a listener meets there: the way in and
 * back, scroll positions, trailers, downloads, failed loads and long texts. Expected titles and
 * ids come from the catalogue's shelf. A test that needs a special answer sets it through
 * services.scenario before the page asks for it, and reaches the app's own state through inApp.
 * Where a place on the page must hold, the test lets it settle, measures it, causes a change and
 * measures again.
 */
import { type Page } from '@playwright/test';
import { shelf } from './catalogue';
import {
  askRequests,
  expect,
  hideAndShow,
  openApp,
  passTurns,
  setTime,
  settledBox,
  test,
  untilStored,
} from './fixtures';
import { inApp } from './inApp';

const SERVICE = '/ContentDeliveryServicev2';
/**
 * The tests share these objects. Whoever needs a changed programme or episode builds a copy by
 * spreading, so one test can't alter the data of the next.
 */
const { document: programme, episodes, trailers } = shelf.main;
const title = programme.title ?? '';
/**
 * Asks for nothing but an optional uuid, so a catalogue document fits as well as a bare { uuid:
 * 'withdrawn' }, which gives /home/sendung/withdrawn.
 */
const getPath = ({ uuid = '' }: { uuid?: string }): string => `/home/sendung/${uuid}`;

const list = (page: Page) => page.getByTestId('programme-list');
const rows = (page: Page) => list(page).getByRole('link', { name: /^Audio Beitrag/ });
/**
 * A string name matches as a part of the link's name, so a title is enough even where the link
 * says more. The default covers a title that the catalogue's types leave optional.
 */
const row = (page: Page, name = '') => list(page).getByRole('link', { name });
const heading = (page: Page) => list(page).getByRole('heading', { name: title });
/**
 * Names match in part here too. 'Abonniert' isn't contained in 'Abonnieren', which lets a test
 * tell the two states of that button apart.
 */
const button = (page: Page, name: string) => list(page).getByRole('button', { name });

test('a programme opens from the list of all, and back leads there, also after a reload', async ({
  page,
}) => {
  await openApp(page, '/home/alle-sendungen');
  await page.getByTestId('podcast-list').locator(`[aria-label*="${title}"]`).first().click();
  await expect(heading(page)).toBeVisible();
  await expect(row(page, episodes[0]?.title)).toBeVisible();
  // The $ pins the end of the address, so a page below the programme, such as an opened episode,
  // wouldn't pass.
  await expect(page).toHaveURL(new RegExp(`${getPath(programme)}$`));

  await row(page, episodes[0]?.title).click();
  await expect(page.getByTestId('audio-detail')).toBeVisible();
  // The reload drops what the app held in memory. Both steps back must then work from what
  // outlives a load: first to the programme, then to the list of all.
  await page.reload();
  await expect(page.getByTestId('audio-detail')).toBeVisible();
  // A locator is looked up anew at each use, so this one serves the episode's page and the
  // programme's page alike.
  const back = page.getByRole('button', { name: /^Zurück/ });
  await back.click();
  await expect(page).toHaveURL(new RegExp(`${getPath(programme)}$`));
  await expect(heading(page)).toBeVisible();
  await back.click();
  await expect(page).toHaveURL(/alle-sendungen$/);
  await expect(page.getByTestId('podcast-list')).toBeVisible();
});

// Each pair becomes a test of its own. Neither request name is a part of the other, since the "s"
// in getDocumentsBy comes before "By", so a test disturbs just the one it names.
for (const [name, request] of [
  ['a programme', 'getDocumentBy'],
  ['its list', 'getDocumentsBy'],
] as const) {
  test(`while the app asks again for ${name}, the downloads stay on show`, async ({
    page,
    services,
  }) => {
    const path = `${SERVICE}/${request}`;
    const { document, episodes: kept } = shelf.lighthouses;
    await openApp(page, getPath(document));
    // The void drops the promise, so this call doesn't wait for the download. The next line waits
    // for its trace in the storage instead, without which the reload could come too early.
    await inApp(page, ({ library }, uuid) => void library.download(uuid!), kept[0]?.uuid);
    await untilStored(page, '"offlinePathAudio"');
    // With this request failing, the page can fall back on the downloads: the first episode shows,
    // and the second, which wasn't downloaded, doesn't.
    await services.scenario({ match: { path }, reply: { status: 500 } });
    await page.reload();
    await expect(row(page, kept[0]?.title)).toBeVisible();
    await expect(row(page, kept[1]?.title)).toHaveCount(0);

    await services.scenario({ match: { path }, reply: { hang: true } });
    // Listening starts before the app is hidden and shown, because the request could otherwise be
    // gone before anyone waits for it.
    const asked = page.waitForRequest((sent) => sent.url().includes(path));
    await hideAndShow(page);
    await asked;
    await passTurns(page);
    // The request is still hanging at this point. The short timeout demands that the row is there
    // now, not after some later recovery.
    await expect(row(page, kept[0]?.title)).toBeVisible({ timeout: 1000 });
  });
}

test('a turned tablet keeps the episodes that the listener reads in their place', async ({
  page,
}) => {
  const [upright, flat] = [
    { width: 768, height: 1024 },
    { width: 1024, height: 768 },
  ];
  await page.setViewportSize(flat);
  await openApp(page, getPath(programme));
  const read = row(page, episodes[6]?.title);
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the list first.
  await list(page).hover();
  // Each round scrolls by 200 and measures again. A row whose top is at 950 would pass 750 and 550
  // and end the loop at 350.
  await expect(async () => {
    await page.mouse.wheel(0, 200);
    expect((await settledBox(read)).y).toBeLessThan(400);
  }).toPass();
  const { y } = await settledBox(read);
  // A row without a box counts as y 0, so the result is then its whole former distance from the
  // window's top instead of an error.
  const getMove = async () => Math.abs(((await read.boundingBox())?.y ?? 0) - y);
  // Three turns are compared with the same first y, so small shifts that add up from turn to turn
  // show as well.
  for (const size of [upright, flat, upright]) {
    await page.setViewportSize(size);
    // Waits until the list has taken the new width. A measurement before that would still see the
    // old layout and prove nothing.
    await expect(list(page)).toHaveCSS('width', `${size.width}px`);
    await passTurns(page);
    expect(await getMove()).toBeLessThan(5);
  }
});

test('a programme’s name shows without scrolling, whatever the window', async ({ page }) => {
  await openApp(page, getPath(programme));
  for (const [width, height] of [
    [390, 667],
    [390, 560],
    [480, 500],
    [480, 480],
    [600, 1000],
    [820, 830],
    [1024, 768],
    [844, 390],
  ] as const) {
    await page.setViewportSize({ width, height });
    await expect(async () => {
      const name = await heading(page).boundingBox();
      const player = await page.getByTestId('mini-player').boundingBox();
      expect(name?.x).toBeGreaterThan(0);
      // The name's lower edge must lie above the mini player. Missing boxes can't pass: without a
      // player the limit is 0, and without a heading the check of x has already failed, so the
      // block is tried again.
      expect((name?.y ?? height) + (name?.height ?? 0)).toBeLessThan(player?.y ?? 0);
    }).toPass({ timeout: 5000 });
  }
});

test('the programmes on show stay in sight when a tablet is turned', async ({ page, services }) => {
  // Adding the index to 10 keeps the last part of the id at two digits, from 10 to 69, so all
  // sixty ids are distinct and equally long.
  const body = Array.from({ length: 60 }, (_, index) => ({
    ...programme,
    uuid: `00000000-0000-4000-8000-0000000000${10 + index}`,
    title: `Reihe ${index}`,
  }));
  await services.scenario({ match: { path: `${SERVICE}/getCollections` }, reply: { body } });
  await page.setViewportSize({ width: 768, height: 1024 });
  // Has to come before the app is opened, so that the page's timers belong to the clock that
  // runFor moves on.
  await page.clock.install();
  await openApp(page, '/home/alle-sendungen');
  const programmes = page.getByTestId('podcast-list');
  const onShow = programmes.getByText('Reihe 30', { exact: true });
  // Scrolls in steps of 300 and looks briefly after each, so the loop ends as soon as the wanted
  // programme comes into view.
  await expect(async () => {
    await programmes.evaluate((area) => area.scrollBy(0, 300));
    await expect(onShow).toBeInViewport({ timeout: 100 });
  }).toPass();
  for (const [width, height] of [
    [1024, 768],
    [768, 1024],
  ] as const) {
    // Only what has been on show for a moment counts.
    await page.clock.runFor(2000);
    await page.setViewportSize({ width, height });
    // Lets timers that the turn has started run out, so the check sees the final place and not one
    // in between.
    await page.clock.runFor(2000);
    await expect(onShow).toBeInViewport();
  }
});

test('at the station’s midnight, today’s episodes become yesterday’s', async ({
  page,
  services,
}) => {
  await page.clock.install();
  // The offset in the text fixes the moment whatever time zone the test machine has. The second
  // setting jumps from ten minutes before midnight to one second after it.
  await setTime(page, services, '2027-01-03T23:50:00+01:00');
  await openApp(page, '/home/alle-sendungen');
  await page.getByTestId('podcast-list').locator('[aria-label*="Fünf Minuten klüger"]').click();
  await expect(list(page)).toContainText('HEUTE');
  await setTime(page, services, '2027-01-04T00:00:01+01:00');
  await page.clock.runFor(1000);
  await expect(list(page)).not.toContainText('HEUTE');
  // That 'HEUTE' is gone would also be true of an empty list; this line shows that the episodes
  // are still there under their new day.
  await expect(list(page)).toContainText('GESTERN');
});

test('trailers have a tab, which stays in its place; a programme can be followed and shared', async ({
  page,
}) => {
  await openApp(page, getPath(programme));
  const tab = button(page, 'Element 2 von 2 - Trailer');
  await expect(row(page, episodes[0]?.title)).toBeVisible();
  await heading(page).hover();
  await page.mouse.wheel(0, 500);
  const { y } = await settledBox(tab);
  await tab.click();
  await expect(row(page, trailers[0]?.title)).toBeVisible();
  // One row means that the episodes have left the list and the trailer stands alone.
  await expect(rows(page)).toHaveCount(1);
  // With a precision of 0 the two values may differ by less than half a pixel.
  expect((await settledBox(tab)).y).toBeCloseTo(y, 0);

  // A double click must count only once.
  await button(page, 'Abonnieren').dblclick();
  // If both clicks had counted, the second would have undone the first and the button would read
  // 'Abonnieren' again.
  await expect(button(page, 'Abonniert')).toBeVisible();
  await button(page, 'Podcast Teilen').click();
  const shared = await inApp(page, ({ device }) => device.log.shared);
  // Searches the logged data as one text, so it doesn't matter which field carries the title.
  expect(JSON.stringify(shared)).toContain(title);
});

test('the episodes stay in their place when the first one plays', async ({ page }) => {
  await openApp(page, getPath(programme));
  const heard = list(page).getByText('Weiterhören');
  const second = row(page, episodes[1]?.title);
  await heading(page).hover();
  // The programme's name stays in sight; otherwise the browser itself would keep the place.
  await page.mouse.wheel(0, 400);
  await expect(second).toBeInViewport({ ratio: 1 });
  const { y } = await settledBox(second);
  // The first button belongs to the programme.
  await button(page, 'Abspielen').nth(1).click();
  // Playing has reached the storage once the episode's id is there. Measuring earlier could miss
  // the moment at which the list changes.
  await untilStored(page, `"id":"${episodes[0]?.uuid}"`);
  await passTurns(page);
  expect((await settledBox(second)).y).toBe(y);

  // Goes back up to see that 'Weiterhören' did appear above. Without this, the test would pass
  // even if nothing had been added that could push the episodes down.
  await page.mouse.wheel(0, -400);
  await expect(heard).toBeVisible();
});

test('an episode that was heard and then renamed has its new name everywhere', async ({
  page,
  services,
}) => {
  const { uuid = '' } = episodes[1] ?? {};
  await openApp(page);
  await inApp(page, ({ engine }, id) => engine.playDocument(id), uuid);
  await inApp(page, ({ engine }, id) => engine.waitForPlaying(id), uuid);
  await untilStored(page, `"id":"${uuid}"`);
  const renamed = { title: 'Umbenannt', audioTitle: 'Umbenannt' };
  await services.scenario({ documents: { [uuid]: renamed } });
  // A full load, so the heard episode can't come from memory with the title it had when it was
  // played.
  await page.goto(getPath(programme));
  await expect(list(page).getByText('Weiterhören')).toBeVisible();
  // The episode stands under 'Weiterhören' and in the list. An old title left in either place
  // would bring the count down to 1.
  await expect(row(page, renamed.title)).toHaveCount(2);
});

test('without an answer or a connection the page shows what was downloaded', async ({
  page,
  services,
}) => {
  await openApp(page, getPath(programme));
  await button(page, 'Offline-Audio bereitstellen').first().click();
  await expect(button(page, 'Offline-Audio löschen')).toBeVisible();

  // The connection goes while the page is open, so the list has to shrink to the download without
  // a reload.
  await inApp(page, ({ device }) => device.connection('none'));
  await expect(rows(page)).toHaveCount(1);
  await expect(heading(page)).toBeVisible();

  // Now the service fails instead, and the reload makes the page build itself from what is stored.
  await services.scenario({ match: { path: SERVICE }, reply: { status: 500 } });
  await page.reload();
  await expect(row(page, episodes[0]?.title)).toBeVisible();
  await expect(rows(page)).toHaveCount(1);
  const picture = list(page).locator('img').first();
  // A blob address is made inside the page, so the picture comes from data that the app holds and
  // not from a server.
  await expect(picture).toHaveAttribute('src', /^blob:/);
});

test('a programme that can’t be fetched says so, and comes with the next try', async ({
  page,
  services,
}) => {
  await services.scenario({ match: { path: `${SERVICE}/getDocumentBy` }, reply: { status: 500 } });
  await openApp(page, getPath(programme));
  await expect(list(page).getByText('Beim Laden des Podcasts')).toBeVisible();
  const spoken = await inApp(page, ({ device }) => device.log.announcements);
  expect(spoken).toContain('Beim Laden des Podcasts ist ein Fehler aufgetreten');
  // Takes the failing answer away before the button is pressed; the next try would otherwise fail
  // like the first.
  await services.reset();
  await button(page, 'Nochmal versuchen').click();
  await expect(heading(page)).toBeVisible();
  await expect(rows(page).first()).toBeVisible();
});

test('a programme that the station has withdrawn says so, and offers no further try', async ({
  page,
}) => {
  await openApp(page, getPath({ uuid: 'withdrawn' }));
  await expect(list(page).getByText('Nicht mehr verfügbar')).toBeVisible();
  // The notice is awaited first, because a count of zero would also hold while the page is still
  // loading.
  await expect(button(page, 'Nochmal versuchen')).toHaveCount(0);
});

test('episodes that don’t come return with their trailers; where there are none, one can read it', async ({
  page,
  services,
}) => {
  const answer = (reply: object) =>
    services.scenario({ match: { path: `${SERVICE}/getDocumentsBy` }, reply });
  await answer({ status: 500 });
  await openApp(page, getPath(programme));
  await button(page, 'Nochmal versuchen').waitFor();
  const back = page.getByRole('button', { name: /^Zurück/ });
  await list(page).hover();
  // Brings the back button out of view, so that its return further down proves a jump to the top.
  await page.mouse.wheel(0, 400);
  await expect(back).not.toBeInViewport();
  await services.reset();
  await button(page, 'Nochmal versuchen').click();
  await expect(rows(page).first()).toBeVisible();
  // The page begins at its top again.
  await expect(back).toBeInViewport();
  await expect(button(page, 'Element 2 von 2 - Trailer')).toBeVisible();

  // An empty list is a successful answer, so the page must show a notice here and not the button
  // for another try.
  await answer({ body: { data: [] } });
  await page.reload();
  const notice = list(page).getByText('keine Audios zu diesem Podcast');
  await expect(notice).toHaveCSS('color', 'rgb(255, 255, 255)');
});

test('a programme of a thousand episodes goes on, and mounts only what is seen', async ({
  page,
  services,
}) => {
  await page.setViewportSize({ width: 1024, height: 1366 });
  await openApp(page, getPath(shelf.calendar.document));
  await expect(rows(page).nth(3)).toBeVisible();
  await passTurns(page);
  // The pause before this gives an early request time to show up. None for the part at 11 may go
  // out until the listener scrolls.
  expect(await askRequests(page, `${SERVICE}/getDocumentsByQuery/11/`)).toEqual([]);
  await list(page).hover();
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    // Demands exactly one request: a doubled one would keep the block failing until the test runs
    // out of time.
    expect((await services.requests(`${SERVICE}/getDocumentsByQuery/61/`)).length).toBe(1);
  }).toPass();
  expect(await rows(page).count()).toBeLessThan(25);
});

test('a long text is cut until the listener wants it, but never for a screen reader', async ({
  page,
  services,
}) => {
  const end = 'Und so endet der Text.';
  const lines = Array.from({ length: 40 }, () => programme.teaserText?.[0] ?? '');
  // The tags are in the answer but not in the searched text, so the ending is found only if the
  // page treats them as markup.
  const teaserText = [...lines, 'Und so <b>endet</b> der Text.'];
  await services.scenario({ documents: { [programme.uuid ?? '']: { teaserText } } });
  await openApp(page, getPath(programme));
  // The text searched for spans the last two paragraphs, so every div around both matches, and
  // last() takes the innermost. Two steps up from it is the box whose visible height is measured,
  // which works because the whole text stays in the page while it is cut.
  const getHeight = () =>
    list(page)
      .locator('div', { hasText: `${lines[0]}${end}` })
      .last()
      .locator('xpath=../..')
      .evaluate((node) => node.clientHeight);
  await expect.poll(getHeight).toBe(80);
  // A double click counts once.
  await button(page, 'Mehr anzeigen').dblclick();
  await expect.poll(getHeight).toBeGreaterThan(300);
  // Whoever has read to the end isn't left among the episodes.
  await button(page, 'Weniger anzeigen').evaluate((node) =>
    node.scrollIntoView({ block: 'center' }),
  );
  await button(page, 'Weniger anzeigen').click();
  await expect.poll(getHeight).toBe(80);
  await expect(button(page, 'Mehr anzeigen')).toBeInViewport();

  // Comes while the text is cut, so the screen reader alone must open it, and the button has no
  // more use.
  await inApp(page, ({ device }) => device.screenReader(true));
  await expect.poll(getHeight).toBeGreaterThan(300);
  await expect(button(page, 'Mehr anzeigen')).toHaveCount(0);
});

test('a header that left with the list stays away when a tablet is turned', async ({ page }) => {
  const [landscape, portrait] = [
    { width: 1024, height: 768 },
    { width: 768, height: 1024 },
  ];
  await page.setViewportSize(landscape);
  await openApp(page, getPath(programme));
  await expect(rows(page).first()).toBeVisible();
  const back = page.getByRole('button', { name: /^Zurück/ });
  await page.mouse.move(500, 400);
  await page.mouse.wheel(0, 600);
  await expect(back).not.toBeInViewport();
  // The list scrolls to keep its position when the picture above it changes its size.
  const getPlace = () => list(page).evaluate((node) => node.scrollTop);
  // Kept from the first landscape view. The list must scroll further down in portrait and return
  // to exactly this value afterwards.
  const place = await getPlace();
  await page.setViewportSize(portrait);
  await expect.poll(getPlace).toBeGreaterThan(place);
  await expect(back).not.toBeInViewport();
  await page.setViewportSize(landscape);
  await expect.poll(getPlace).toBe(place);
  // Turning back makes scrollTop fall, just as when a listener scrolls up, yet the header must not
  // return for it.
  await expect(back).not.toBeInViewport();
});

test('a new episode leaves what is read further down in its place', async ({ page, services }) => {
  await openApp(page, getPath(programme));
  const third = row(page, episodes[2]?.title);
  await expect(third).toBeVisible();
  await heading(page).hover();
  await page.mouse.wheel(0, 900);
  await expect(third).toBeInViewport();
  const { y } = await settledBox(third);
  // The copy under a new id goes in front, so each known episode moves down by one place in the
  // list.
  const data = [{ ...episodes[0], uuid: 'new' }, ...episodes];
  await services.scenario({
    match: { path: `${SERVICE}/getDocumentsBy` },
    reply: { body: { data } },
  });
  const news = { message: 'Neue Folge', data: { kategorie: programme.uuid } };
  await inApp(page, ({ device }, message) => device.push(message!), news);
  // The row lies above the part on show, so the test asks whether it is attached and not whether
  // it is in view.
  await expect(list(page).getByTestId('new')).toBeAttached();
  expect((await settledBox(third)).y).toBe(y);
});

test('after a gap in the connection the list is at its place again', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 700 });
  await openApp(page, getPath(programme));
  await expect(rows(page).first()).toBeVisible();
  const getPlace = () => list(page).evaluate((node) => Math.round(node.scrollTop));
  // With nothing downloaded, losing the connection empties the list. The page becomes so short
  // that its place falls below 1000, which makes a later return to 1500 meaningful.
  const lose = async (): Promise<void> => {
    await inApp(page, ({ device }) => device.connection('none'));
    await expect(rows(page)).toHaveCount(0);
    await expect.poll(getPlace).toBeLessThan(1000);
  };
  const reconnect = () => inApp(page, ({ device }) => device.connection('wifi'));
  await page.mouse.move(190, 400);
  await page.mouse.wheel(0, 1500);
  await expect.poll(getPlace).toBe(1500);
  await lose();
  await reconnect();
  await expect.poll(getPlace).toBe(1500);

  // Who has gone up to the programme's buttons meanwhile finds them there.
  await lose();
  const place = await getPlace();
  await page.mouse.wheel(0, -50);
  await expect.poll(getPlace).toBe(place - 50);
  await reconnect();
  await expect(rows(page).first()).toBeVisible();
  // The listener's own step counts more than the place before the gap, so the list must not jump
  // back to 1500.
  expect(await getPlace()).toBe(place - 50);

  // So does who has gone a single step down, as with a key.
  await page.mouse.wheel(0, -place);
  await expect.poll(getPlace).toBe(0);
  await lose();
  await page.mouse.wheel(0, 200);
  await expect.poll(getPlace).toBe(200);
  await reconnect();
  await expect(rows(page).first()).toBeVisible();
  expect(await getPlace()).toBe(200);
});
