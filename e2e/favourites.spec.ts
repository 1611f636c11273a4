/*
 * Checks the lists of remembered audios and followed programmes, with their menu, filter, sweeps,
 * focus and failing requests. As a rule, a test opens the app, changes its library from inside the
 * page through `inApp`, and then compares the cards on show, partly also the stored state. The
 * library keeps ids in the order of saving while the page first shows the newest on top, so an
 * index into `episodes` runs against the position on the page.
 */
import { type Locator, type Page } from '@playwright/test';
import { shelf } from './catalogue';
import { expect, openApp, settledBox, stopClock, test, untilLayersAreGone } from './fixtures';
import { inApp } from './inApp';

const episodes = shelf.calendar.episodes.slice(0, 120);
const uuids = episodes.map(({ uuid = '' }) => uuid);
/**
 * Negative indices count from the end: with all 120 remembered, -1 is the audio saved last and so
 * the first card.
 */
const titleOf = (index: number): string => episodes.at(index)?.title ?? '';
const [programme, otherProgramme] = shelf.programmes.map(({ document }) => document);

const cards = (page: Page) => page.getByTestId('saved-audios').getByRole('link');
const programmes = (page: Page) => page.getByTestId('podcast-list');
const menuRow = (page: Page, name: string) =>
  page.getByTestId('side-menu').getByRole('button', { name });
const back = (page: Page) => page.getByRole('button', { name: /^Zurück/ }).last();

const openMenu = (page: Page) => page.getByTestId('burger-icon').first().click();

const remember = (page: Page, ids: string[]): Promise<void> =>
  inApp(page, ({ library }, all) => library.remember(all), ids);

const getState = (page: Page) => inApp(page, ({ library }) => library.getState());

/**
 * Drags a row to the left by `way` pixels, starting 330 to the right of its left edge, so the row
 * must be wider than that. The steps in between let the app see a movement instead of one jump.
 * With 300, the pointer ends 30 pixels from the edge.
 */
const sweep = async (page: Page, row: Locator, way: number): Promise<void> => {
  const { x, y } = (await row.boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.move(x + 330, y + 60);
  await page.mouse.down();
  await page.mouse.move(x + 330 - way, y + 62, { steps: 8 });
  await page.mouse.up();
};

test('all remembered audios are listed, the newest first, and can be turned round', async ({
  page,
}) => {
  await openApp(page);
  await remember(page, uuids);
  await openMenu(page);
  await menuRow(page, 'Gemerkte Audios').click();
  await expect(cards(page).first()).toHaveAccessibleName(new RegExp(`^Element 1 von 120`));
  await expect(cards(page).first()).toHaveAccessibleName(new RegExp(titleOf(-1)));

  await cards(page).first().hover();
  await page.mouse.wheel(0, 3000);
  await expect(page.getByRole('link', { name: /^Element 24 von/ })).toBeInViewport();
  await page.mouse.wheel(0, -200);
  await page.getByRole('button', { name: 'Alle Audios, Zuletzt hinzugefügt' }).click();
  await page.getByRole('button', { name: 'Zuerst hinzugefügt' }).click();
  // Another order begins at the top.
  await expect(cards(page).first()).toHaveAccessibleName(new RegExp(titleOf(0)));

  await page.getByRole('button', { name: 'Alle Audios, Zuerst hinzugefügt' }).click();
  for (const [name, isChosen] of [
    ['Alle Audios', 'true'],
    ['Offline-Audios', 'false'],
    ['Zuerst hinzugefügt', 'true'],
  ] as const) {
    // Looked up inside the sheet, because the filter's own button carries the same words in its
    // name.
    const option = page.getByRole('dialog').getByRole('button', { name });
    await expect(option).toHaveAttribute('aria-pressed', isChosen);
  }
  // Nothing has been downloaded here, so this choice leaves an empty list, and it must outlast the
  // reload.
  await page.getByRole('button', { name: 'Offline-Audios' }).click();
  await expect(page.getByText('Keine Ergebnisse')).toBeVisible();
  await untilLayersAreGone(page);
  await page.reload();
  await expect(page.getByRole('button', { name: /^Offline-Audios/ })).toBeVisible();
});

test('with the keyboard, the listener goes on beside a card that its own menu removed', async ({
  page,
}) => {
  await openApp(page);
  await remember(page, uuids.slice(0, 3));
  await openMenu(page);
  await menuRow(page, 'Gemerkte Audios').click();
  // The page begins here, and would take the focus from whoever is faster.
  await expect(page.getByRole('button', { name: 'schliessen' })).toBeFocused();
  const menu = page.getByRole('button', { name: /^Optionen für Audio/ });
  // Elements around the card can match the filter too; the last match in document order is the
  // innermost, which holds only this card's menu.
  const menuOf = (index: number) =>
    page
      .getByTestId('saved-audios')
      .locator('div')
      .filter({ has: menu, hasText: titleOf(index) })
      .last()
      .locator(menu);
  // The next card moves up; the last one leaves only the card above it.
  for (const [removed, neighbour] of [
    [1, 0],
    [0, 2],
  ] as const) {
    // The page shows 2, 1, 0. Once 1 is gone, 0 takes its place and gets the focus; once 0 is
    // gone, nothing follows, so the focus goes up to 2.
    await menuOf(removed).press('Enter');
    await page.getByRole('button', { name: 'Nicht mehr merken' }).press('Enter');
    await expect(menuOf(removed)).toHaveCount(0);
    await expect(menuOf(neighbour)).toBeFocused();
  }
  await menuOf(2).press('Enter');
  await page.getByRole('button', { name: 'Nicht mehr merken' }).press('Enter');
  // With no card left, the focus goes to the button of the empty list instead of getting lost.
  await expect(page.getByRole('button', { name: 'Zur Entdeckenseite' })).toBeFocused();
});

test('with the keyboard, no card hides below the filter', async ({ page }) => {
  await openApp(page);
  await remember(page, uuids.slice(0, 12));
  await openMenu(page);
  await menuRow(page, 'Gemerkte Audios').click();
  const card = cards(page).first();
  const start = await settledBox(card);
  await card.hover();
  await page.mouse.wheel(0, 50);
  // Waits until the card has really moved up by 50 pixels; were it still in its first place, the
  // last comparison could hold without the app doing anything.
  await expect.poll(async () => (await settledBox(card)).y).toBe(start.y - 50);
  const filter = page.getByRole('button', { name: /^Alle Audios/ });
  await filter.focus();
  await page.keyboard.press('Tab');
  await expect(card).toBeFocused();
  const { y, height } = await settledBox(filter);
  expect((await settledBox(card)).y).toBeGreaterThanOrEqual(y + height);
});

test('with the keyboard, the listener is back at the menu of a card that is kept after all', async ({
  page,
}) => {
  await openApp(page);
  // The download alone puts the audio into the list, without `remember`. Taking such an audio out
  // asks first, and the question is what this test cancels.
  await inApp(page, ({ library }, id) => library.download(id ?? ''), uuids[0]);
  await openMenu(page);
  await menuRow(page, 'Gemerkte Audios').click();
  await expect(page.getByRole('button', { name: 'schliessen' })).toBeFocused();
  const menu = page.getByTestId('saved-audios').getByRole('button', { name: /^Optionen/ });
  await menu.press('Enter');
  await page.getByRole('button', { name: 'Nicht mehr merken' }).press('Enter');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Abbrechen' }).press('Enter');
  await expect(menu).toBeFocused();
});

test('a choice can be seen before its sheet closes, even if the filter’s button goes with it', async ({
  page,
}) => {
  // The clock must be installed before the page loads, so that the app's timers obey it. It runs
  // on until `stopClock`.
  await page.clock.install();
  await openApp(page, '/home/meins/favoriten/audios');
  await remember(page, uuids.slice(0, 2));
  const choice = (name: string) => page.getByRole('button', { name, exact: true });
  await page.getByRole('button', { name: /^Alle Audios, / }).click();
  await choice('Offline-Audios').click();
  await expect(choice('Offline-Audios')).toHaveCount(0);
  // Takes one of the two audios out while the list shows offline ones only, so that one card is
  // left for the choice below.
  await inApp(page, ({ library }, uuid) => library.toggleAudio(uuid), uuids[0] ?? '');
  await page.getByRole('button', { name: /^Offline-Audios, / }).click();
  await expect(choice('Alle Audios')).toBeVisible();
  await stopClock(page);
  await choice('Alle Audios').click();
  // With the clock stopped, the list has already changed, but the sheet waits for a timer, which
  // the two seconds below let run out.
  await expect(cards(page)).toHaveCount(1);
  await expect(choice('Alle Audios')).toBeVisible();
  await page.clock.runFor(2000);
  await expect(choice('Alle Audios')).toHaveCount(0);
});

test('a short sweep opens nothing and forgets nothing, a long one forgets the audio', async ({
  page,
}) => {
  await openApp(page, '/home/meins/favoriten/audios');
  await remember(page, uuids.slice(0, 3));
  await expect(cards(page)).toHaveCount(3);
  // Goes from 330 to 230: too short to forget, and yet the release must not count as a click that
  // opens the audio.
  await sweep(page, cards(page).first(), 100);
  await expect(page).toHaveURL(/favoriten\/audios$/);
  expect((await getState(page)).saved).toHaveLength(3);

  await sweep(page, cards(page).first(), 300);
  await expect(cards(page)).toHaveCount(2);
  // The first card was the one saved last, uuids[2], so the first two ids remain in their order.
  expect((await getState(page)).saved).toEqual(uuids.slice(0, 2));

  // An audio that is saved again is the newest.
  await expect(cards(page).first()).toHaveAccessibleName(new RegExp(titleOf(1)));
  // The first round takes uuids[0] out and leaves one card, the second appends it again. Waiting
  // for the count keeps the two calls apart.
  for (const count of [1, 2]) {
    await inApp(page, ({ library }, uuid) => library.toggleAudio(uuid), uuids[0] ?? '');
    await expect(cards(page)).toHaveCount(count);
  }
  await expect(cards(page).first()).toHaveAccessibleName(new RegExp(titleOf(0)));
});

test('a list that can’t be fetched says so, and comes with the next try', async ({
  page,
  services,
}) => {
  // Set before anything is remembered, so the request for these audios already fails. The console
  // check of the fixtures ignores the browser's message about it.
  await services.scenario({
    match: { path: '/ContentDeliveryServicev2/getDocumentsByUuids' },
    reply: { status: 500 },
  });
  await openApp(page, '/home/meins/favoriten/audios');
  await remember(page, uuids.slice(0, 3));
  const retry = page.getByRole('button', { name: 'Nochmal versuchen' });
  await expect(retry).toBeVisible();
  await services.reset();
  await retry.click();
  await expect(cards(page)).toHaveCount(3);
});

test('one more audio or programme leaves the list as it is, also when the service fails', async ({
  page,
  services,
}) => {
  const fail = (path: string) =>
    services.scenario({
      match: { path: `/ContentDeliveryServicev2/${path}` },
      reply: { status: 500 },
    });
  // Returns nothing to the test, so the call is only started; the expectations after it wait for
  // the effect.
  const toggle = (id: string, kind: 'toggleAudio' | 'toggleProgramme') =>
    inApp(page, ({ library }, [uuid, name]) => void library[name](uuid), [id, kind] as const);
  await openApp(page, '/home/meins/favoriten/audios');
  await remember(page, uuids.slice(0, 3));
  await expect(cards(page)).toHaveCount(3);
  await fail('getDocumentsByUuids');
  // The app has never seen this one.
  await toggle(uuids.at(-1) ?? '', 'toggleAudio');
  const retry = page.getByRole('button', { name: 'Nochmal versuchen' });
  await expect(retry).toBeVisible();
  // Four audios are saved now, but the fourth has no document to show until the next try.
  await expect(cards(page)).toHaveCount(3);
  await services.reset();
  await retry.click();
  await expect(cards(page)).toHaveCount(4);
  await expect(retry).toHaveCount(0);

  // This one is known from its page.
  await inApp(page, ({ engine }, uuid) => engine.getDocument(uuid), uuids.at(-2) ?? '');
  // The service fails again only after the document has been fetched, so the fifth card has to
  // come from what the app already holds.
  await fail('getDocumentsByUuids');
  await toggle(uuids.at(-2) ?? '', 'toggleAudio');
  await expect(cards(page)).toHaveCount(5);
  await expect(retry).toHaveCount(0);

  await back(page).click();
  await menuRow(page, 'Abonnierte Sendungen').click();
  await toggle(programme?.uuid ?? '', 'toggleProgramme');
  await expect(programmes(page).getByRole('button', { name: programme?.title })).toBeVisible();
  await inApp(page, ({ engine }, uuid) => engine.getDocument(uuid), otherProgramme?.uuid ?? '');
  await fail('getCollections');
  await toggle(otherProgramme?.uuid ?? '', 'toggleProgramme');
  for (const { title } of [programme ?? {}, otherProgramme ?? {}]) {
    await expect(programmes(page).getByRole('button', { name: title })).toBeVisible();
  }
});

test('a programme with something new is marked until it is opened', async ({ page, services }) => {
  await openApp(page);
  const burger = page.getByTestId('burger-icon').first();
  const mark = page.getByTestId('updated-programmes');
  await inApp(page, ({ library }, ids) => ids.forEach((id) => void library.toggleProgramme(id)), [
    programme?.uuid ?? '',
    otherProgramme?.uuid ?? '',
  ]);
  await openMenu(page);
  await menuRow(page, 'Abonnierte Sendungen').click();
  const row = programmes(page).getByRole('button', { name: programme?.title });
  await expect(row).toBeVisible();
  // Both programmes were toggled without waiting, so the state is polled here. Read at once, it
  // might hold only one of them.
  await expect.poll(async () => (await getState(page)).subscribed).toHaveLength(2);
  // Being new to the list is no news: a programme just followed starts unmarked.
  expect((await getState(page)).updated).toEqual([]);

  // Changes only the first programme. The app learns of it when the list is opened again, which is
  // why the test leaves and returns.
  await services.scenario({ documents: { [programme?.uuid ?? '']: { lastModified: 1 } } });
  await back(page).click();
  await menuRow(page, 'Abonnierte Sendungen').click();
  await expect.poll(async () => (await getState(page)).updated).toEqual([programme?.uuid]);
  await expect(programmes(page).getByLabel('Neue Folge', { exact: true })).toHaveCount(1);
  await back(page).click();
  await expect(mark).toBeVisible();
  await page.getByRole('button', { name: 'schliessen', exact: true }).last().click();
  await expect(burger.locator('..').getByTestId('badge')).toBeVisible();

  await openMenu(page);
  await menuRow(page, 'Abonnierte Sendungen').click();
  await row.click();
  await expect(page).toHaveURL(new RegExp(`sendung/${programme?.uuid}`));
  // Opening the programme is what takes the mark away; seeing it in the list wasn't enough.
  expect((await getState(page)).updated).toEqual([]);
});

test('who follows what is playing finds it among the subscriptions', async ({ page }) => {
  await openApp(page);
  await inApp(
    page,
    ({ engine }, uuid) => engine.playDocument(uuid),
    shelf.main.episodes[0]?.uuid ?? '',
  );
  await page.getByTestId('mini-player').click();
  const player = page.getByTestId('maxi-player');
  await player.getByLabel('Zur Sendung von').click();
  // Otherwise the next click would scroll the page in search of a place that the player doesn't cover.
  await expect(player).toHaveAttribute('inert');
  // `inert` doesn't tell whether the player still moves, so its box must come to rest as well.
  await settledBox(player);
  await page.getByTestId('programme-list').getByRole('button', { name: 'Abonnieren' }).click();
  await back(page).click();
  await openMenu(page);
  await menuRow(page, 'Abonnierte Sendungen').click();
  await expect(
    programmes(page).getByRole('button', { name: shelf.main.document.title }),
  ).toBeVisible();
});

test('a programme swept aside is no longer followed, also when its list can’t come anew', async ({
  page,
  services,
}) => {
  await openApp(page, '/home/meins/favoriten/sendungen');
  await inApp(page, ({ library }, ids) => ids.forEach((id) => void library.toggleProgramme(id)), [
    programme?.uuid ?? '',
    otherProgramme?.uuid ?? '',
  ]);
  const rows = programmes(page).getByRole('button', { name: /^Element|^Podcast Teaser/ });
  await expect(rows).toHaveCount(2);
  await services.scenario({
    match: { path: '/ContentDeliveryServicev2/getCollections' },
    reply: { status: 500 },
  });
  await sweep(page, rows.first(), 300);
  // The row goes although no new list arrives, so it can't depend on the answer.
  await expect(rows).toHaveCount(1);
  expect((await getState(page)).subscribed).toHaveLength(1);
});

test('on a phone on its side, an empty list begins below the header', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await openApp(page, '/home/meins/favoriten/audios');
  const room = page.getByRole('button', { name: 'Zur Entdeckenseite' }).locator('..');
  const header = await settledBox(back(page));
  // The back button stands for the header: the box around the empty list's button must begin below
  // its lower edge.
  expect((await settledBox(room)).y).toBeGreaterThan(header.y + header.height);
});
