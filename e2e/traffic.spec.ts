/*
 * Drives the traffic pages in a browser and compares what they show with replies that the tests
 * choose for the service. Those replies are built with `street`, `jam` and `block` and registered
 * through `answer`, which has to happen before the page sends the request they are meant for.
 * Registering a path again changes what later requests get, and several tests use this to turn
 * success into failure or new data. Route tests go through the editor with `setPlace` and
 * `openEditor`, so they depend on the German labels of its buttons. Where time matters, the page's
 * clock is replaced and moved by hand.
 */
import { type Page } from '@playwright/test';
import {
  expect,
  openApp,
  passTurns,
  type Services,
  settledBox,
  test,
  untilLayersAreGone,
  untilStored,
} from './fixtures';
import { inApp, openLink } from './inApp';

/**
 * Shared by the stubbed replies and by the request count in the failure test, so both speak of the
 * same paths.
 */
const SERVICE = '/VerkehrRestWS';
/**
 * How far the failure test moves the page's clock to make the page ask again and take up the
 * changed replies.
 */
const REFRESH_MS = 31_000;

/**
 * The markup is there on purpose: the tags of `<b>` must vanish and `<br>` must become a space,
 * which gives "Drei Kilometer Stau. Bitte eine Gasse bilden".
 */
const jam = {
  segmentFrom: 'Hamm',
  segmentTo: 'Beckum',
  jamLength: 3,
  text: 'Drei Kilometer <b>Stau</b>.<br>Bitte eine Gasse bilden',
};
/**
 * Has no street of its own. Road blocks arrive as a flat list, unlike the other messages, which
 * are nested in their street, so `reportFewRoads` adds a `street` to each copy.
 */
const block = { segmentFrom: 'Unna', segmentTo: 'Werl', text: 'Gesperrt.', isRoadBlock: true };

const street = (identifier: string, ...messages: object[]) => ({
  identifier,
  name: identifier,
  messages,
});

/**
 * Await this before the page is opened or told to retry, or the request may be answered before the
 * reply is in place.
 */
const answer = (services: Services, path: string, reply: object): Promise<void> =>
  services.scenario({ match: { path: `${SERVICE}/${path}` }, reply });

/**
 * Gives three rows and four messages: fog on A10, a jam and a block on A2, and a block on L123.
 * A10 is sent before A2, so neither the order of the reply nor plain text order, in which "A10"
 * precedes "A2", yields the expected A2, A10, L123.
 */
const reportFewRoads = async (services: Services): Promise<void> => {
  const streets = [street('A10', { text: 'Nebel.', isWeatherMessage: true }), street('A2', jam)];
  await answer(services, 'messages/getByState', { body: { streets } });
  await answer(services, 'trafficJam', { body: { totalTrafficJamsLength: 3 } });
  // L123 is missing from `streets`, so its row can come from the road blocks alone, while the
  // block of A2 has to join the jam that is already there.
  const blocks = ['L123', 'A2'].map((name) => ({ ...block, street: name }));
  await answer(services, 'messages/getRoadBlocks', { body: blocks });
};

const rowsOf = (page: Page) => page.getByTestId('traffic-streets').getByRole('button');
const getTimeStamp = (page: Page) => page.getByText(/^Zuletzt aktualisiert: /);
/**
 * A string matches part of the accessible name, so the button may say more than the given text.
 */
const summary = (page: Page, text: string) => page.getByRole('button', { name: text });

test('streets stand in order, with their road blocks last, and open one at a time', async ({
  page,
  services,
}) => {
  await reportFewRoads(services);
  await openApp(page, '/verkehr');
  await expect(summary(page, '1 Stau 3 km gesamt')).toBeVisible();
  await expect(rowsOf(page)).toHaveCount(3);
  // A2 counts 2 because its jam and its block are added up; the other two have one message each.
  for (const [index, name] of ['A2: 2', 'A10: 1', 'L123: 1'].entries()) {
    await expect(rowsOf(page).nth(index)).toHaveAccessibleName(new RegExp(`auf ${name} Meldungen`));
  }

  await rowsOf(page).nth(0).click();
  // Fits a direction between two one-word towns. The locator is evaluated anew at each use, so
  // after the click on the third row it also shows that A2 has closed: otherwise "Hamm Richtung
  // Beckum" would still be in the list.
  const messages = page.getByText(/^\S+ Richtung \S+$/);
  await expect(messages).toHaveText(['Hamm Richtung Beckum', 'Unna Richtung Werl']);
  await expect(page.getByText('Drei Kilometer Stau. Bitte eine Gasse bilden')).toBeVisible();
  await rowsOf(page).nth(2).click();
  await expect(messages).toHaveText(['Unna Richtung Werl']);

  const filters = page.getByTestId('traffic-filters');
  // The counts follow from `reportFewRoads`: 2 blocks + 1 jam + 1 weather message = 4.
  await expect(filters).toHaveText('Alle (4) Sperrungen (2) Staus (1) Unwetter (1) ');
  await filters.getByText('Staus').click();
  await expect(rowsOf(page)).toHaveCount(1);
  // The number in the row follows the filter: A2 had 2 messages, and without its block 1 is left.
  await expect(rowsOf(page)).toHaveAccessibleName(/auf A2: 1 Meldungen/);
});

test('a street stays in its place when it opens and a long one above it closes', async ({
  page,
  services,
}) => {
  // Five messages per street make an open street tall, and nine streets leave enough below it to
  // scroll.
  const streets = ['A1', 'A2', 'A3', 'A4', 'A5', 'A6', 'A7', 'A8', 'A9'].map((name) =>
    street(name, jam, jam, jam, jam, jam),
  );
  await answer(services, 'messages/getByState', { body: { streets } });
  await answer(services, 'messages/getRoadBlocks', { body: [] });
  await page.setViewportSize({ width: 390, height: 700 });
  await openApp(page, '/verkehr');
  await rowsOf(page).first().click();
  await expect(page.getByText('Hamm Richtung Beckum')).toHaveCount(5);

  // Wheel events go to whatever is under the mouse, so the pointer has to be over the list first.
  await page.getByTestId('traffic-streets').hover();
  // Moves part of the open A1 out of view. When A1 then closes, the height above A2 shrinks, and
  // A2 would jump up unless the scroll position made up for it.
  await page.mouse.wheel(0, 330);
  const second = page.getByRole('button', { name: 'Meldungen auf A2:' });
  const { y } = await settledBox(second);
  await second.click();
  await expect(second).toHaveAttribute('aria-expanded', 'true');
  // With 0 digits, `toBeCloseTo` accepts a difference of less than half a pixel.
  expect((await settledBox(second)).y).toBeCloseTo(y, 0);
});

test('a long road name is as large as its number of messages', async ({ page, services }) => {
  const name = 'Bergisch Gladbacher Straße';
  await answer(services, 'messages/getByState', { body: { streets: [street(name, jam)] } });
  await answer(services, 'messages/getRoadBlocks', { body: [] });
  await openApp(page, '/verkehr');
  // Returns the computed size as text with its unit, which is enough to compare two parts of the
  // same row. A name that was shrunk to fit would give a different value than "1 Meldung".
  const getSize = (text: string) =>
    rowsOf(page)
      .getByText(text)
      .last()
      .evaluate((node) => getComputedStyle(node).fontSize);
  expect(await getSize(name)).toBe(await getSize('1 Meldung'));
});

test('on a small phone, long names in the largest text cover nothing beside them', async ({
  page,
  services,
}) => {
  const streets = [street('Universitätsstraße', { ...jam, text: 'Verkehrsaufkommens' })];
  await answer(services, 'messages/getByState', { body: { streets } });
  await answer(services, 'messages/getRoadBlocks', { body: [] });
  await page.setViewportSize({ width: 320, height: 568 });
  // The text size is chosen on another page. The `goto` that follows loads the app anew, so the
  // choice has to outlast a load to have an effect on the traffic page.
  await openApp(page, '/home/meins');
  await page.getByRole('button', { name: 'Schriftgröße auf XL setzen' }).click();
  await page.goto('/verkehr');
  await expect(rowsOf(page)).toHaveCount(1);
  // The difference is 0 when the content is no wider than the row; a name that sticks out makes
  // `scrollWidth` the larger one.
  expect(await rowsOf(page).evaluate((row) => row.scrollWidth - row.clientWidth)).toBe(0);
  await rowsOf(page).click();
  const { height } = await settledBox(page.getByText('Verkehrsaufkommens', { exact: true }));
  // The limit is 44 pixels, so that a word broken onto further lines is noticed by its height.
  expect(height).toBeLessThan(2 * 22);

  await page.goto('/einstellungen/verkehr');
  await setPlace(page, '1. Ort hinzufügen', 'Mönch', 'Mönchengladbach');
  const name = await settledBox(page.getByText('Mönchengladbach', { exact: true }));
  const remove = page.getByRole('button', { name: 'Standort Mönchengladbach löschen' });
  // The right edge of the name, its x plus its width, may touch the left edge of the button but
  // not pass it.
  expect(name.x + name.width).toBeLessThanOrEqual((await settledBox(remove)).x);
});

test('a failure of the service leaves messages and time as they are', async ({
  page,
  services,
}) => {
  // Installed before the page loads, so that the app's first timers and dates already use this
  // clock.
  await page.clock.install({ time: new Date('2026-03-02T08:00:00+01:00') });
  await answer(services, 'messages/getByState', { status: 500 });
  await page.goto('/verkehr');
  const close = page.getByRole('button', { name: 'Einleitung beenden' });
  // Each call moves the page's clock by half a second and then looks once without waiting. The
  // polls below therefore drive the page's timers themselves.
  const isWelcomed = async () => {
    await page.clock.runFor(500);
    return close.isVisible();
  };
  await expect.poll(isWelcomed).toBe(true);
  // While the page's clock is stopped, a click may succeed but never report its end.
  const enter = () => close.click({ timeout: 1000 }).catch(() => undefined);
  // Each round clicks, ignores how the click ended, and judges by whether the button is still
  // there. Once it is gone, a further click just runs into its one-second limit.
  await expect.poll(() => enter().then(isWelcomed)).toBe(false);
  // Without data the page must not claim that the roads are clear.
  const retry = page.getByRole('button', { name: 'Nochmal versuchen' });
  await expect(retry).toBeVisible();
  await expect(page.getByText(/km gesamt/)).toHaveCount(0);

  await reportFewRoads(services);
  await retry.click();
  await expect(summary(page, '1 Stau 3 km gesamt')).toBeVisible();
  const stamp = await getTimeStamp(page).textContent();
  // The last digit of the minute is left open, because the polls above have moved the clock by an
  // amount that varies.
  expect(stamp).toMatch(/02\.03\.2026 08:0\dUhr$/);

  await answer(services, 'messages/getByState', { status: 500 });
  // Reads the services' record of requests, so it notices a new attempt even though a failed one
  // changes nothing on the page.
  const countRequests = async (): Promise<number> =>
    (await services.requests(`${SERVICE}/messages/getByState`)).length;
  const asked = await countRequests();
  // Ten minutes also change the tens digit of the time from 08:0x to 08:1x, so a stamp renewed by
  // mistake would differ from the saved one.
  await page.clock.fastForward(10 * 60_000);
  await expect.poll(countRequests).toBeGreaterThan(asked);
  // The old content is still on display, so the checks below would pass at once. This gives the
  // page time to deal with the failed reply first.
  await page.clock.runFor(1000);
  await expect(summary(page, '1 Stau 3 km gesamt')).toBeVisible();
  await expect(rowsOf(page)).toHaveCount(3);
  await expect(getTimeStamp(page)).toHaveText(stamp ?? '');

  // An empty success, unlike a failure, means that there are no messages: the summary changes and
  // the time is renewed.
  await answer(services, 'messages/getByState', { status: 204 });
  await answer(services, 'messages/getRoadBlocks', { status: 204 });
  await page.clock.fastForward(REFRESH_MS);
  await expect(summary(page, 'Kein Stau in NRW')).toBeVisible();
  await expect(getTimeStamp(page)).toHaveText(/08:1\dUhr$/);
});

/**
 * Expects the editor to be open with the named button on it. `text` may be just the beginning of a
 * name, but `place` must be the whole suggestion, as "Büderich" alone would fit two towns. The
 * final wait makes sure that the search has closed before the caller goes on.
 */
const setPlace = async (page: Page, button: string, text: string, place: string): Promise<void> => {
  await page.getByRole('button', { name: button }).click();
  await page.getByRole('textbox').fill(text);
  await page.getByRole('button', { name: place, exact: true }).click();
  await expect(page.getByRole('textbox')).toHaveCount(0);
};

/**
 * Works for both towns called Büderich, since the button's name leaves out the district. It needs
 * a saved route that starts in Düsseldorf.
 */
const openEditor = async (page: Page): Promise<void> => {
  await page.getByRole('button', { name: 'Düsseldorf - Büderich, Strecke bearbeiten' }).click();
  await expect(page).toHaveURL(/einstellungen\/verkehr$/);
};

test('on a phone on its side, also with the keyboard open, places and messages have room', async ({
  page,
}) => {
  await page.setViewportSize({ width: 667, height: 375 });
  await openApp(page, '/einstellungen/verkehr');
  await page.getByRole('button', { name: '1. Ort hinzufügen' }).click();
  // The lower window imitates a keyboard that covers part of the screen: of 375 pixels, 180 are
  // left.
  await page.setViewportSize({ width: 667, height: 180 });
  await page.getByRole('textbox').fill('Düss');
  await expect(page.getByText('Suchvorschläge')).toBeInViewport({ ratio: 1 });

  await page.setViewportSize({ width: 667, height: 375 });
  await page.goto('/verkehr');
  await expect(rowsOf(page).first()).toBeVisible();
  const { height } = await settledBox(page.getByTestId('traffic-streets'));
  expect(height).toBeGreaterThan(200);
});

// `as const` keeps each entry a tuple, so `width` and `height` are numbers and not a union with
// the text.
for (const [device, width, height] of [
  ['a tablet', 1024, 768],
  ['a phone on its side', 844, 390],
] as const) {
  test(`on ${device} the filters begin with the column and may be wider`, async ({ page }) => {
    await page.setViewportSize({ width, height });
    await openApp(page, '/verkehr');
    const filters = page.getByTestId('traffic-filters').getByRole('button');
    await expect(filters.last()).toBeInViewport({ ratio: 1 });
    // "Meldung" is also part of "Meldungen", so a row is found whatever its number of messages.
    const { x } = await settledBox(rowsOf(page).filter({ hasText: 'Meldung' }).first());
    expect((await filters.first().boundingBox())?.x).toBeCloseTo(x);
  });
}

test('a route is found, kept, changed, and deleted only when asked to', async ({
  page,
  services,
}) => {
  // The route's endpoint replies with a bare list of streets that carry their own totals, whereas
  // the region's reply wraps its streets in an object.
  await answer(services, 'messages/getWithinArea', {
    body: [{ ...street('A57', jam), trafficJamsCount: 1, totalTrafficJamsLength: 3 }],
  });
  await openApp(page, '/verkehr');
  await page.getByRole('button', { name: 'Meine Strecke' }).click();
  await page.getByRole('button', { name: 'Strecke einstellen' }).click();
  const save = page.getByRole('button', { name: 'Strecke speichern' });
  await expect(save).toBeDisabled();
  await setPlace(page, '1. Ort hinzufügen', 'Düss', 'Düsseldorf');
  // Focus moves on to what is needed next: to the second place after the first, and to saving
  // after the second.
  await expect(page.getByRole('button', { name: '2. Ort hinzufügen' })).toBeFocused();
  await setPlace(page, '2. Ort hinzufügen', 'Büderich', 'Büderich, Kreis Wesel');
  await expect(save).toBeFocused();
  await save.click();
  await expect(summary(page, '1 Stau 3 km gesamt')).toBeVisible();
  await expect(rowsOf(page).first()).toHaveAccessibleName(/auf A57/);

  // The other town with this name is a different place, and needs its own request.
  await openEditor(page);
  // Now a complete route is there, but it equals the saved one, so there is nothing to save.
  await expect(save).toBeDisabled();
  await page.getByRole('button', { name: 'Standort Büderich löschen' }).click();
  await setPlace(page, '2. Ort hinzufügen', 'Büderich', 'Büderich, Rhein-Kreis Neuss');
  // Changed before saving, so the two towns give different results. A page that reused the answer
  // for the first Büderich would still show one jam.
  await answer(services, 'messages/getWithinArea', { body: [] });
  await save.click();
  await expect(summary(page, 'Kein Stau auf Deiner Strecke 0 km gesamt')).toBeVisible();

  const question = page.getByRole('alertdialog');
  // Removes the second place and goes back, which brings up the question. Both choices lead to the
  // route's page, so the address can't tell them apart; what is left of the route does.
  const leaveWithoutDestination = async (choice: string): Promise<void> => {
    await openEditor(page);
    await page.getByRole('button', { name: 'Standort Büderich löschen' }).click();
    await page.goBack();
    await question.getByRole('button', { name: choice }).click();
    await expect(page).toHaveURL(/verkehr\/strecke$/);
  };
  await leaveWithoutDestination('Abbrechen');
  await untilLayersAreGone(page);
  // After "Abbrechen" the route must still be stored. The next call proves it, because
  // `openEditor` looks for a button that names both places.
  await page.reload();
  await leaveWithoutDestination('Löschen');
  await expect(page.getByText('Keine Strecke eingestellt')).toBeVisible();
});

test('back from a page above the search for a place leads to the search, and then closes it', async ({
  page,
}) => {
  await openApp(page, '/einstellungen/verkehr');
  await page.getByRole('button', { name: '1. Ort hinzufügen' }).click();
  const field = page.getByRole('textbox');
  await expect(field).toBeVisible();
  await openLink(page, 'rerove://wetter');
  await expect(page).toHaveURL(/wetter/);
  await untilLayersAreGone(page);
  await page.goBack();
  await expect(page).toHaveURL(/verkehr$/);
  await expect(field).toBeVisible();
  // A moment later the search has its own entry in the browser's history again.
  await page.waitForFunction(() => (history.state as { layer?: number } | null)?.layer);
  // This step back has to use up the search's own entry. Without the wait above it could leave the
  // settings page instead.
  await page.goBack();
  await expect(field).toHaveCount(0);
  await expect(page).toHaveURL(/verkehr$/);
});

test('a screen reader hears of a failure only on the page that is open', async ({
  page,
  services,
}) => {
  await answer(services, 'messages/getWithinArea', { status: 500 });
  await openApp(page, '/einstellungen/verkehr');
  await setPlace(page, '1. Ort hinzufügen', 'Düss', 'Düsseldorf');
  await setPlace(page, '2. Ort hinzufügen', 'Bonn', 'Bonn');
  await page.getByRole('button', { name: 'Strecke speichern' }).click();
  // The next `goto` loads the app anew, so the route has to be in storage before that.
  await untilStored(page, 'Bonn');
  const getSpoken = () => inApp(page, ({ device }) => device.log.announcements.join());
  await page.goto('/verkehr/strecke');
  await expect.poll(getSpoken).toContain('Das hat nicht geklappt');

  // The route's page is ready beside the region's.
  await page.goto('/verkehr');
  // The failed page is present in the document even though another one is open, so the silence
  // checked below isn't due to a missing message.
  await expect(page.getByText('Das hat nicht geklappt')).toHaveCount(1);
  await passTurns(page);
  expect(await getSpoken()).not.toContain('Das hat nicht geklappt');
});

test('who changes a route again while its saving is read out stays on the page', async ({
  page,
}) => {
  // Without a given time this is just about control of the timers: the end of the announcement
  // comes when `runFor` reaches it.
  await page.clock.install();
  await openApp(page, '/einstellungen/verkehr');
  await inApp(page, ({ device }) => device.screenReader(true));
  await setPlace(page, '1. Ort hinzufügen', 'Düss', 'Düsseldorf');
  await setPlace(page, '2. Ort hinzufügen', 'Bonn', 'Bonn');
  await page.getByRole('button', { name: 'Strecke speichern' }).click();
  await untilStored(page, 'Bonn');
  await page.getByRole('button', { name: 'Standort Bonn löschen' }).click();
  await page.getByRole('button', { name: '2. Ort hinzufügen' }).click();
  await page.getByRole('textbox').fill('Köln');
  // Longer than the announcement takes.
  await page.clock.runFor(6000);
  // Had the earlier saving still led away from the page, the search and the text typed into it
  // would be gone.
  await expect(page.getByRole('textbox')).toHaveValue('Köln');
});

test('a place is unknown only when the service says so', async ({ page, services }) => {
  const suggestions = '/QRXWetterWebsite/app/search/suggestions';
  await openApp(page, '/einstellungen/verkehr');
  await page.getByRole('button', { name: '1. Ort hinzufügen' }).click();
  const unknown = page.getByText(/konnte leider nicht gefunden werden/);
  // Fails a single request, so the press on "Nochmal versuchen" gets the usual reply.
  await services.scenario({ match: { path: suggestions }, reply: { status: 500 }, times: 1 });
  await page.getByRole('textbox').fill('Bonn');
  await page.getByRole('button', { name: 'Nochmal versuchen' }).click();
  await expect(page.getByRole('button', { name: 'Bonn', exact: true })).toBeVisible();
  await expect(unknown).toHaveCount(0);
  await page.getByRole('textbox').fill('Bonnn');
  await expect(unknown).toBeVisible();
  // Copied from a web page, with an invisible hyphen.
  await page.getByRole('textbox').fill('Bo\u00ADnn');
  // The typed text has five characters, but the soft hyphen must not count, so it still finds
  // "Bonn".
  await expect(page.getByRole('button', { name: 'Bonn', exact: true })).toBeVisible();
  // "Back" leaves the search, not the page.
  await page.goBack();
  await expect(page.getByRole('button', { name: '1. Ort hinzufügen' })).toBeVisible();
});

/**
 * `of` goes into the test's title, and `found` is what the field must show, which for a position
 * without a match is a message.
 */
const positions = [
  { of: 'Dortmund', latitude: 51.51, longitude: 7.46, found: 'Dortmund' },
  { of: 'Hamburg', latitude: 53.55, longitude: 10, found: 'Kein Standort gefunden' },
];

// The rest pattern leaves `latitude` and `longitude` in `position`, just what `setGeolocation`
// takes.
for (const { of, found, ...position } of positions) {
  test(`a listener in ${of} reads "${found}"`, async ({ page, context }) => {
    await context.grantPermissions(['geolocation']);
    await context.setGeolocation(position);
    await openApp(page, '/einstellungen/verkehr');
    await page.getByRole('button', { name: '1. Ort hinzufügen' }).click();
    const field = page.getByRole('textbox');
    const ask = page.getByRole('button', { name: 'Aktuellen Standort hinzufügen' });
    await ask.click();
    await expect(field).toHaveValue(found);

    // The second press meets a refused permission and must lead to a dialog. Afterwards the search
    // is still open with its button.
    await inApp(page, ({ device }) => {
      device.permission('location', 'denied');
    });
    await field.fill('');
    await ask.click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
    await expect(ask).toBeVisible();
  });
}

test('the pages lie side by side and are swiped', async ({ page }) => {
  await openApp(page, '/verkehr');
  const region = page.getByRole('button', { name: /km gesamt/ });
  await expect(region).toBeVisible();
  await page.mouse.move(200, 130);
  // A horizontal turn of the wheel takes the place of a swipe, and the address has to follow the
  // page that it brings into view.
  await page.mouse.wheel(390, 0);
  await expect(page).toHaveURL(/verkehr\/strecke$/);
  const invitation = page.getByText('Keine Strecke eingestellt');
  expect((await settledBox(invitation)).x).toBeGreaterThan(0);
  await page.reload();
  await expect(invitation).toBeInViewport();
  await page.getByRole('button', { name: /NRW/ }).click();
  await expect(region).toBeInViewport();
});

test('hundreds of messages of one street cost no more than a screen of them', async ({
  page,
  services,
}) => {
  // Each message has its own town, "Ort 0" to "Ort 299", so the pattern below counts the drawn
  // ones.
  const messages = Array.from({ length: 300 }, (_, id) => ({ ...jam, segmentFrom: `Ort ${id}` }));
  await answer(services, 'messages/getByState', { body: { streets: [street('A1', ...messages)] } });
  await openApp(page, '/verkehr');
  await rowsOf(page).first().click();
  const drawn = page.getByText(/^Ort \d+ Richtung Beckum$/);
  await expect(drawn.first()).toBeVisible();
  // `count` doesn't wait, hence the check for a visible message before it. Fewer than 40 of 300
  // may be in the document.
  expect(await drawn.count()).toBeLessThan(40);
});
