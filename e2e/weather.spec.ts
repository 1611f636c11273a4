import { type Locator, type Page, type Request } from '@playwright/test';
import {
  expect,
  hold,
  openApp,
  passTurns,
  type Services,
  setTime,
  settledBox,
  stopClock,
  test,
  untilStored,
} from './fixtures';
import { inApp, openLink } from './inApp';

/**
 * Scenarios and request logs pick a service by these paths. The forecast path is also searched for
 * in the full request URL when open requests are counted.
 */
const CONFIGURATION = '/Konfigurationsdateien_Hoerfunk_Apps/';
const FORECAST = '/WetterRestWS15/forecast';
const PLACE = '/WetterRestWS15/place';
const SUGGESTIONS = '/QRXWetterWebsite';
const STORM = '/unwetter/api/NW.xml';

/** The station used in the tests has no buttons in its header by default. */
const showButtons = (services: Services): Promise<void> =>
  services.scenario({
    match: { path: CONFIGURATION },
    reply: {
      body: { screenConfiguration: { discoverScreen: { header: ['weather', 'traffic'] } } },
    },
  });

/** How many of the app's requests for the weather have no answer yet. */
let unanswered = 0;

// Runs before each test has opened the app, so the header configuration is ready for the first
// load and no forecast request escapes the count.
test.beforeEach(async ({ page, services }) => {
  unanswered = 0;
  // One function builds all three listeners: a request adds 1, its end takes 1 away. Two requests
  // sent and one answered leave 1.
  const count = (step: number) => (request: Request) => {
    if (request.url().includes(FORECAST)) unanswered += step;
  };
  // A request ends in either "requestfinished" or "requestfailed", so it is taken off once. An
  // answer with status 500 counts as finished. The listeners sit on the fixture's page; a page
  // that a test opens in its own context isn't counted.
  page.on('request', count(1));
  page.on('requestfinished', count(-1));
  page.on('requestfailed', count(-1));
  await showButtons(services);
});

const button = (page: Page) => page.getByTestId('weather-button');
const rows = (page: Page) => page.getByTestId('saved-city');
const tabs = (page: Page) => page.getByRole('tab');
const field = (page: Page) => page.getByRole('textbox', { name: 'Ort hinzufügen' });
/**
 * Earlier pages can remain in the document with a back button of their own, so the last match is
 * pressed.
 */
const back = (page: Page) =>
  page
    .getByRole('button', { name: /^Zurück/ })
    .last()
    .click();
const edit = (page: Page) =>
  page.getByRole('button', { name: 'Orte verwalten' }).filter({ visible: true }).first().click();

/**
 * Expects the search to be open and leaves the list of places open, so calls can follow one
 * another. It suits names that a suggestion carries alone; where the district belongs to the
 * label, the exact match finds nothing.
 */
const addPlace = async (page: Page, name: string): Promise<void> => {
  await field(page).fill(name);
  // The suggestions must stay.
  await field(page).press('Enter');
  // Without the exact match, "Köln" would also fit "Köln aus Liste entfernen", the button of a
  // place already saved.
  await page.getByRole('button', { name, exact: true }).click();
  // Waiting for the row makes sure the place has been taken over before the next one is typed.
  await expect(rows(page).filter({ hasText: name })).toBeVisible();
};

/** Opens the app and saves the places, as a listener does. */
const savePlaces = async (page: Page, ...names: string[]): Promise<void> => {
  // This loads the app, so init scripts, a fake clock or held code must be set up before the call.
  await openApp(page);
  await button(page).click();
  // One after the other, because all places go through the same search field. The order of the
  // names becomes the order of the rows.
  for (const name of names) await addPlace(page, name);
};

/** Until the weather has come, the button shows that of another place or none, and leads there. */
const untilWeather = async (page: Page): Promise<void> => {
  // The count is also 0 before the app has sent its request. The first wait gives it the chance to
  // do so, the second lets the page take in the answer.
  await passTurns(page);
  await expect.poll(() => unanswered).toBe(0);
  await passTurns(page);
};

/** Goes from the list of places to their weather. */
const openWeather = async (page: Page): Promise<void> => {
  // Starts from the list of places. The button is pressed only after the weather has come, since
  // until then it may lead to another place.
  await back(page);
  await untilWeather(page);
  await button(page).click();
};

/**
 * The point lies at half the height but a third of the width: a row at x 30 that is 300 wide is
 * gripped at x 130. Tests that add their own offsets to x count from there.
 */
const centre = async (locator: Locator) => {
  const { x, y, width, height } = await settledBox(locator);
  return { x: x + width / 3, y: y + height / 2 };
};

test('the header’s buttons stay in place while their code comes', async ({ page, services }) => {
  await showButtons(services);
  // The code has to be held before the app opens, or it could arrive before the first measurement.
  const release = await hold(page, /TrafficHeaderComponent/);
  await openApp(page);
  const place = await settledBox(button(page));
  release();
  await expect(page.getByTestId('traffic-button')).toBeVisible();
  // Compared once the other button is visible, that is, after the event that could have pushed
  // this one aside.
  expect(await button(page).boundingBox()).toEqual(place);
});

test('abroad, at night, the weather is that of the Berlin day', async ({ browser, services }) => {
  // A time zone belongs to a browser context and can't be changed on a finished page, so this test
  // makes its own.
  const context = await browser.newContext({
    baseURL: services.url,
    timezoneId: 'America/New_York',
    viewport: { width: 390, height: 844 },
  });
  const page = await context.newPage();
  // In Berlin this is 00:30 on 24 December, in New York still 18:30 on the 23rd. A date taken from
  // the device's zone would be a day behind.
  const now = '2026-12-23T23:30:00Z';
  // The services and the browser get the same moment; otherwise the forecast and the page would
  // speak of different days.
  await services.scenario({ now });
  await page.clock.setFixedTime(now);
  await savePlaces(page, 'Köln');
  await openWeather(page);
  await expect(page.getByText('Zuletzt aktualisiert: 24.12.2026 00:30 Uhr')).toBeVisible();
  await expect(page.getByTestId('forecast-day')).toHaveCount(3);
  await expect(page.getByTestId('forecast-day').first()).toContainText('Fr 25.12.');
  const [request] = await services.requests(FORECAST);
  // Four dates are asked for but three forecast rows expected: the 24th is the current day, and
  // the rows begin with the 25th.
  expect(request?.query.date).toEqual(['2026-12-24', '2026-12-25', '2026-12-26', '2026-12-27']);
  await context.close();
});

test('a place can be tapped in Safari, where buttons take no focus', async ({ page }) => {
  await page.addInitScript(() =>
    addEventListener('mousedown', (event) => {
      // A press on an icon inside a button counts as well, thanks to the search upwards. Buttons
      // with a tabindex are left out, as Safari does give those the focus.
      if (!(event.target as Element).closest('button:not([tabindex])')) return;
      // Preventing the default keeps the focus off the button, and the blur takes it from the
      // search field. The click itself still follows, so the suggestion has to survive the lost
      // focus.
      event.preventDefault();
      (document.activeElement as HTMLElement).blur();
    }),
  );
  await savePlaces(page, 'Köln');
});

test('who chooses a place by key goes on at the list, not at the button that removes it', async ({
  page,
}) => {
  await openApp(page);
  await button(page).click();
  await field(page).fill('Köln');
  await page.getByRole('button', { name: 'Köln', exact: true }).press('Enter');
  await expect(page.getByRole('heading', { name: 'Deine hinzugefügten Orte' })).toBeFocused();
});

test('who moves on right after a place was added stays there', async ({ page }) => {
  await page.clock.install();
  await savePlaces(page, 'Köln');
  const remove = page.getByRole('button', { name: 'Köln aus Liste entfernen' });
  // The focus moves before the time for the headline has run out. Running the clock on then shows
  // that the delayed focus gives way to one set meanwhile.
  await remove.focus();
  // After a moment the list's headline takes a focus that nobody has moved.
  await page.clock.runFor(500);
  await expect(remove).toBeFocused();
});

test('a screen reader begins at the way out of a page also while it still tells of a new place', async ({
  page,
}) => {
  await page.clock.install();
  await openApp(page);
  await inApp(page, ({ device }) => device.screenReader(true));
  // The settings are opened first so that the history has a page to go back to.
  await openLink(page, 'rerove://einstellungen');
  await expect(page.getByTestId('settings')).toBeVisible();
  await openLink(page, 'rerove://einstellungen/wetter');
  await field(page).fill('Köln');
  const place = page.getByRole('button', { name: 'Köln', exact: true });
  await expect(place).toBeVisible();
  // From here time passes only through the calls below, so the moment of leaving can be set to a
  // fraction of a second.
  await stopClock(page);
  await place.press('Enter');
  // The notice takes four seconds. Just before its end, the listener leaves.
  await page.clock.runFor(3850);
  await page.goBack();
  await expect(page.getByTestId('settings')).toBeVisible();
  // The notice has 150 of its 4000 milliseconds left when the listener leaves. This second carries
  // the clock past its end, at which the focus must stay on the new page's first button.
  await page.clock.runFor(1000);
  await expect(page.getByRole('button', { name: 'Einstellungen schließen' })).toBeFocused();
});

/**
 * Each way moves the row "from" to the place of the row "to" and returns when the gesture is over,
 * so one test can run with all of them.
 */
type Carry = (page: Page, from: Locator, to: Locator) => Promise<void>;

/** Without a pause, because with a mouse nobody waits before dragging. */
const carryByMouse: Carry = async (page, from, to) => {
  // Both points are measured before the press, because the rows may shift as soon as one is
  // lifted.
  const [start, end] = [await centre(from), await centre(to)];
  await page.mouse.move(start.x, start.y);
  await page.mouse.down();
  await page.mouse.move(end.x, end.y, { steps: 5 });
  await page.mouse.up();
};

/**
 * Playwright's own touchscreen only taps, so the drag is sent through the DevTools protocol, which
 * ties this way to Chromium.
 */
const carryByTouch: Carry = async (page, from, to) => {
  const [start, end] = [await centre(from), await centre(to)];
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: object[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: points as [] });
  await send('touchStart', [start]);
  // Unlike the mouse, a finger has to rest until the row is lifted; moving earlier could be taken
  // for scrolling.
  await expect(page.getByTestId('lifted-row')).toBeVisible();
  // The other hand touches the screen, too.
  const other = { x: 100, y: 500 };
  // A touch event names all fingers that are down, so the first one is repeated beside the second.
  await send('touchStart', [start, other]);
  for (const share of [0.3, 0.6, 1]) {
    // From y 200 to y 100 the finger passes 170 and 140 before it arrives at 100.
    await send('touchMove', [{ x: end.x, y: start.y + share * (end.y - start.y) }, other]);
  }
  // Here only the second finger moves, by 50 pixels. The carried row has to keep to the first.
  await send('touchMove', [end, { x: 100, y: 550 }]);
  // One touch ends while another remains. The row must still be lifted after that and is put down
  // by the empty list, when no finger is left.
  await send('touchEnd', [{ ...other, id: 1 }]);
  await expect(page.getByTestId('lifted-row')).toBeVisible();
  await send('touchEnd', []);
};

/**
 * Moves a row up by one and needs no target. The label awaited at the end ties it to a list of two
 * places with Winterberg in second position.
 */
const carryByKeys: Carry = async (page, from) => {
  const handle = from.getByRole('button', { name: /^Orte sortieren/ });
  await handle.focus();
  await page.keyboard.press('ArrowUp');
  // The focus stays on the moved row.
  await expect(page.getByRole('button', { name: /Winterberg, 1 von 2$/ })).toBeFocused();
};

const ways: [string, Carry][] = [
  ['mouse', carryByMouse],
  ['touch', carryByTouch],
  ['keyboard', carryByKeys],
];

for (const [way, carry] of ways) {
  test.describe(() => {
    // Touch support is fixed when the context is made, so it can't be switched on within the test.
    // The surrounding group keeps the setting to this one way.
    test.use({ hasTouch: way === 'touch' });
    test(`the second place is moved to the top by ${way}; pages and header follow`, async ({
      page,
    }) => {
      await savePlaces(page, 'Köln', 'Winterberg');
      await carry(page, rows(page).nth(1), rows(page).first());
      await expect(rows(page)).toHaveText([/Winterberg/, /Köln/]);
      await openWeather(page);
      await expect(tabs(page)).toHaveText(['Winterberg', 'Köln']);
      await expect(tabs(page).first()).toHaveAttribute('aria-selected', 'true');
      await expect(page.getByLabel(/^Das aktuelle Wetter für Winterberg\./)).toBeVisible();

      await edit(page);
      for (const name of ['Köln', 'Winterberg']) {
        await page.getByRole('button', { name: `${name} aus Liste entfernen` }).click();
      }
      await expect(page.getByText('Noch kein Ort hinzugefügt')).toBeVisible();
      await back(page);
      // Without places there are no pages to go back to.
      await expect(tabs(page)).toHaveCount(0);
      await expect(page.getByText('Live aus aller Welt')).toBeVisible();
    });
  });
}

test('the header follows a new order also while the service fails', async ({ page, services }) => {
  await savePlaces(page, 'Köln', 'Winterberg');
  await openWeather(page);
  // Set after the weather was loaded, so the new order has to reach the header without the help of
  // a fresh answer.
  await services.scenario({ match: { path: FORECAST }, reply: { status: 500 } });
  await edit(page);
  await carryByKeys(page, rows(page).nth(1), rows(page).first());
  await expect(rows(page)).toHaveText([/Winterberg/, /Köln/]);
  await back(page);
  await page.getByRole('button', { name: 'Schließen' }).filter({ visible: true }).click();
  await button(page).click();
  await expect(page).toHaveURL(/\/Winterberg$/);
});

test('the list scrolls while a row is carried over its edge', async ({ page }) => {
  await savePlaces(page, 'Köln', 'Winterberg', 'Bonn', 'Aachen', 'Essen');
  await page.setViewportSize({ width: 390, height: 420 });
  const { x, y } = await centre(rows(page).first());
  await page.mouse.move(x, y);
  await page.mouse.down();
  // The pointer stops 5 pixels above the lower edge of the 420 pixel window and moves no more. The
  // scrolling has to go on by itself until the last row is in full view.
  await page.mouse.move(x, 415, { steps: 5 });
  await expect(rows(page).last()).toBeInViewport({ ratio: 1 });
  await page.mouse.up();
  await expect(rows(page).last()).toHaveText(/Köln/);
});

test('a row that is held can’t be swept away', async ({ page }) => {
  await savePlaces(page, 'Köln', 'Winterberg');
  const { x, y } = await centre(rows(page).first());
  // The press begins 160 pixels right of the grip point and ends 130 left of it, a sweep of 290
  // pixels at constant height. Waiting for the lifted row makes it a carry before the movement
  // starts.
  await page.mouse.move(x + 160, y);
  await page.mouse.down();
  await expect(page.getByTestId('lifted-row')).toBeVisible();
  await page.mouse.move(x - 130, y, { steps: 12 });
  await page.mouse.up();
  await expect(page.getByTestId('lifted-row')).toHaveCount(0);
  // The texts are compared after the row has come to rest, so a removal that is still under way
  // wouldn't be missed.
  await settledBox(rows(page).first());
  await expect(rows(page)).toHaveText([/Köln/, /Winterberg/]);
});

test('a slow press on a place’s bin removes it, too', async ({ page }) => {
  await savePlaces(page, 'Köln', 'Winterberg');
  // The button is held down for 600 milliseconds, long enough to resemble the press that lifts a
  // row.
  await page.getByRole('button', { name: 'Köln aus Liste entfernen' }).click({ delay: 600 });
  await expect(rows(page)).toHaveText([/Winterberg/]);
});

test('with a screen reader places are removed by their buttons, and it is told', async ({
  page,
}) => {
  await savePlaces(page, 'Köln', 'Winterberg');
  await inApp(page, ({ device }) => device.screenReader(true));
  await expect(page.getByRole('button', { name: /^Orte sortieren/ })).toHaveCount(0);
  await page.getByRole('button', { name: 'Köln aus Liste entfernen' }).click();
  await expect(rows(page)).toHaveText([/Winterberg/]);
  const getSpoken = () => inApp(page, ({ device }) => device.log.announcements);
  await expect.poll(getSpoken).toContain('Der Ort wurde entfernt');
});

test('the playlist’s header leads to the weather too, beside its whole title', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await openApp(page, '/home/playlist');
  await expect(button(page)).toBeVisible();
  const title = page.getByRole('heading', { name: 'Playlist', exact: true });
  await expect
    .poll(() => title.evaluate((text) => text.scrollWidth <= text.clientWidth))
    .toBe(true);
  await button(page).click();
  await expect(field(page)).toBeVisible();
});

test('without places a link to the weather leads to their search', async ({ page }) => {
  await openApp(page);
  // With no place saved, the search opens at once. The way back then leads to the start page, with
  // no weather page in between.
  await openLink(page, 'rerove://wetter');
  await addPlace(page, 'Köln');
  await back(page);
  await expect(page.getByText('Live aus aller Welt')).toBeVisible();
});

test('with the keyboard, the listener goes on above the last place when it is removed', async ({
  page,
}) => {
  const remove = (name: string) =>
    page.getByRole('button', { name: `${name} aus Liste entfernen` });
  // After each new place the list takes the focus from the search, later than a quick key.
  const list = page.getByRole('heading', { name: 'Deine hinzugefügten Orte' });
  await savePlaces(page, 'Köln');
  await expect(list).toBeFocused();
  await addPlace(page, 'Winterberg');
  await expect(list).toBeFocused();
  // Winterberg is the last row, so no row follows to take the focus; it goes to the button of the
  // row above.
  await remove('Winterberg').press('Enter');
  await expect(remove('Köln')).toBeFocused();
});

test('without places the way back leads past the weather, also after a reload', async ({
  page,
}) => {
  await savePlaces(page, 'Köln');
  await openWeather(page);
  await edit(page);
  await page.getByRole('button', { name: 'Köln aus Liste entfernen' }).click();
  await expect(page.getByText('Noch kein Ort hinzugefügt')).toBeVisible();
  // A reload before the empty list was stored would bring Köln back.
  await untilStored(page, '"cities":[]');
  await page.reload();
  // The weather is drawn too, below the search.
  await expect(page.getByRole('tab', { includeHidden: true })).toHaveCount(1);
  await back(page);
  await expect(page.getByText('Live aus aller Welt')).toBeVisible();
});

test('two places of one name have a page each', async ({ page }) => {
  await openApp(page);
  await button(page).click();
  // Without places the page begins with the search.
  await expect(field(page)).toBeFocused();
  for (const district of ['Rhein-Kreis Neuss', 'Kreis Wesel']) {
    await field(page).fill('Büderich');
    await page.getByRole('button', { name: `Büderich, ${district}` }).click();
    // The emptied field shows that the choice was taken, so the next search can't mix with it.
    await expect(field(page)).toHaveValue('');
  }
  await openWeather(page);
  await expect(tabs(page)).toHaveText(['Büderich', 'Büderich']);
  // Both tabs carry the same text, so position tells them apart. After the reload the second must
  // still be chosen, which the name alone couldn't settle.
  await tabs(page).last().click();
  await expect(tabs(page).last()).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByLabel(/^Das aktuelle Wetter für Büderich\./).last()).toBeInViewport();
  await page.reload();
  await expect(tabs(page).last()).toHaveAttribute('aria-selected', 'true');
});

test('the tab of the place on show is in sight, after a reload too', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await savePlaces(page, 'Köln', 'Winterberg', 'Bonn', 'Dortmund', 'Aachen');
  await openWeather(page);
  await tabs(page).last().click();
  await expect(page).toHaveURL(/Aachen$/);
  await page.reload();
  await expect(tabs(page).last()).toBeInViewport({ ratio: 1 });
});

test('a swipe over the times of the day leads to the next place', async ({ page }) => {
  await savePlaces(page, 'Köln', 'Winterberg');
  await openWeather(page);
  await page.getByText('Morgens').first().hover();
  // Scrolls sideways by one window width, which is one page. The pointer rests on the times of
  // day, so the movement has to pass from there to the pages around them.
  await page.mouse.wheel(page.viewportSize()?.width ?? 0, 0);
  await expect(tabs(page).last()).toHaveAttribute('aria-selected', 'true');
});

test('the smallest phones show the whole forecast', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await savePlaces(page, 'Köln');
  await openWeather(page);
  const day = page.getByTestId('forecast-day').first();
  const isWhole = () => day.evaluate((row) => row.scrollWidth <= row.clientWidth);
  await expect.poll(isWhole).toBe(true);
});

test('the search says what it knows: not found, not answered, already saved', async ({
  page,
  services,
}) => {
  await savePlaces(page, 'Köln');
  const notFound = page.getByText(/nicht finden/);
  // The reply applies once: this search stays open while the next one gets the usual answer. As
  // long as it is open, the page may show progress but not claim that nothing was found.
  await services.scenario({ match: { path: SUGGESTIONS }, reply: { hang: true }, times: 1 });
  await field(page).fill('Osna');
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(notFound).toHaveCount(0);

  // A town beyond the region's border.
  await field(page).fill('Osnabrück');
  await expect(notFound).toContainText('„Osnabrück“');

  // A place without a name couldn't be shown anywhere.
  const nameless = { locationId: 7, federalState: 'Nordrhein-Westfalen' };
  const reply = { body: [nameless, null] };
  await services.scenario({ match: { path: SUGGESTIONS }, reply, times: 1 });
  await field(page).fill('Namenlos');
  await expect(notFound).toContainText('„Namenlos“');

  // Blanks are a search like any other, with an empty text.
  await field(page).fill('  ');
  const getTexts = async () => (await services.requests(SUGGESTIONS)).map(({ query }) => query);
  // The log also holds the earlier searches, so the empty one is looked for among them.
  await expect.poll(getTexts).toContainEqual({ query: '' });

  // The failure applies to a single request, so the retry succeeds with the same text.
  await services.scenario({ match: { path: SUGGESTIONS }, reply: { status: 500 }, times: 1 });
  await field(page).fill('Bonn');
  await page.getByRole('button', { name: 'Nochmal versuchen' }).click();
  await expect(page.getByRole('button', { name: 'Bonn', exact: true })).toBeVisible();

  // Copied from a web page, with an invisible hyphen.
  await field(page).fill('Kö\u00ADln');
  // The suggestion appears although the typed text holds a soft hyphen. Köln is already saved, so
  // choosing it brings the notice, and the list keeps its one row.
  await page.getByRole('button', { name: 'Köln', exact: true }).click();
  await page
    .getByRole('alertdialog', { name: /schon auf Deiner Liste/ })
    .getByRole('button', { name: 'OK' })
    .click();
  await page.getByRole('button', { name: 'Abbrechen' }).click();
  await expect(rows(page)).toHaveCount(1);
});

test('the places for a changed text begin with the first', async ({ page, services }) => {
  await openApp(page);
  await button(page).click();
  // As low as a phone's window above its keyboard.
  await page.setViewportSize({ width: 390, height: 480 });
  const place = (name: string) => page.getByRole('button', { name, exact: true });
  await field(page).fill('Bo');
  await expect(place('Bochum')).toBeInViewport({ ratio: 1 });
  // Leaves "B", whose first place is another one than for "Bo".
  await field(page).press('Backspace');
  await expect(place('Bad Münstereifel')).toBeInViewport({ ratio: 1 });

  for (const name of ['Auen', 'Aue']) {
    // Both lists use the ids 1 to 20 under different names. The first is scrolled down to its
    // twelfth entry, and the second must nevertheless start at its top.
    const body = Array.from({ length: 20 }, (_, index) => ({
      locationId: index + 1,
      name: `${name} ${index + 1}`,
      federalState: 'Nordrhein-Westfalen',
    }));
    await services.scenario({ match: { path: SUGGESTIONS }, reply: { body } });
    await field(page).fill(name);
    await expect(place(`${name} 1`)).toBeInViewport({ ratio: 1 });
    await place(`${name} 1`).hover();
    await page.mouse.wheel(0, 600);
    await expect(place(`${name} 12`)).toBeInViewport();
  }
});

test.describe('where the listener is', () => {
  test.use({ permissions: ['geolocation'] });
  const places = [
    { name: 'Köln', latitude: 50.94, longitude: 6.96, says: 'Der Ort wurde hinzugefügt', rows: 1 },
    { name: 'Kassel', latitude: 51.31, longitude: 9.48, says: 'Kassel befindet sich nicht in NRW' },
    { name: 'the sea', latitude: 56, longitude: 4, says: /keine Messstation in deiner Nähe/ },
  ];
  // Places without a "rows" entry are expected to leave the list empty. The entry is renamed
  // because "rows" is already the helper that finds them.
  for (const { name, latitude, longitude, says, rows: count = 0 } of places) {
    test(`the place is found: ${name}`, async ({ page, context, services }) => {
      await context.setGeolocation({ latitude, longitude });
      // The half second keeps the request open during the double click, so the second click meets
      // a search that is still running.
      await services.scenario({ match: { path: PLACE }, reply: { delayMs: 500 } });
      await openApp(page);
      await button(page).click();
      // Pressed as soon as the search is open: what the new page still does mustn't end it.
      await page.waitForFunction(() => document.activeElement?.matches('input'));
      const locate = page.getByRole('button', { name: 'Aktuellen Standort hinzufügen' });
      // Forced, because the usual wait for a steady button would let the moment pass that is
      // tested here.
      await locate.dblclick({ force: true });
      await expect(page.getByText(says)).toBeVisible();
      await expect(rows(page)).toHaveCount(count);
      // If the place were requested twice, the app would report it as already saved.
      expect(await services.requests(PLACE)).toHaveLength(1);
    });
  }

  test('in large text on a small phone, one can read the whole answer', async ({
    page,
    context,
  }) => {
    await page.setViewportSize({ width: 320, height: 568 });
    await context.setGeolocation({ latitude: 56, longitude: 4 });
    await openApp(page, '/einstellungen/wetter');
    await inApp(page, ({ engine }) => engine.setTextFactor(2));
    await field(page).blur();
    const locate = page.getByRole('button', { name: 'Aktuellen Standort hinzufügen' });
    await locate.click();
    await expect(page.getByText(/keine Messstation/)).toBeInViewport();
    const { y, height } = await settledBox(field(page));
    const title = page.getByText('Noch kein Ort hinzugefügt');
    // The message's page must not slide under the search: a field at y 60 with a height of 80
    // allows the title to begin below 140.
    expect((await settledBox(title)).y).toBeGreaterThan(y + height);
    await title.hover();
    await page.mouse.wheel(0, 600);
    await expect(locate).toBeInViewport({ ratio: 1 });
  });

  test('who can’t be told the place is told of the failure', async ({
    page,
    context,
    services,
  }) => {
    await context.setGeolocation({ latitude: 50.94, longitude: 6.96 });
    // The position itself is known here; it is the service naming the place that fails.
    await services.scenario({ match: { path: PLACE }, reply: { status: 500 } });
    await openApp(page);
    await button(page).click();
    await page.getByRole('button', { name: 'Aktuellen Standort hinzufügen' }).click();
    await expect(page.getByText(/generischer Fehler/)).toBeVisible();
  });

  test('a refusal is answered with the other way', async ({ page }) => {
    await openApp(page);
    // The browser has granted the permission for this group, so the refusal is set in the app's
    // device layer.
    await inApp(page, ({ device }) => device.permission('location', 'denied'));
    await button(page).click();
    await page.getByRole('button', { name: 'Aktuellen Standort hinzufügen' }).click();
    await expect(page.getByRole('alertdialog', { name: 'Mitteilung' })).toContainText(
      'durch Texteingabe hinzufügen',
    );
  });
});

test('what is known stays while the service fails, and the news come soon after', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await savePlaces(page, 'Köln');
  await openWeather(page);
  const updated = page.getByText(/^Zuletzt aktualisiert/);
  const before = await updated.textContent();
  await services.scenario({ match: { path: FORECAST }, reply: { status: 500 } });
  // The wait begins before the clock jumps, as an answer that came earlier would be missed. It is
  // awaited below, after the jump that causes it.
  const refused = page.waitForResponse((answer) => answer.url().includes(FORECAST));
  // After a little over five minutes the app asks again and meets the failure.
  await page.clock.fastForward(301_000);
  await refused;
  await passTurns(page);
  await expect(updated).toHaveText(before ?? '');
  await expect(page.getByLabel(/^Das aktuelle Wetter für Köln\./)).toBeVisible();
  await services.reset();
  // A jump of the clock would count as a return to the app, which asks for the weather anyway.
  await page.clock.runFor(30_000);
  // The time is shown to the minute. More than five minutes have passed since the first answer, so
  // a new one must change the text.
  await expect(updated).not.toHaveText(before ?? '');
});

test('a new place whose weather can’t be fetched takes none from the others', async ({
  page,
  services,
}) => {
  await savePlaces(page, 'Köln');
  await openWeather(page);
  const updated = page.getByText(/^Zuletzt aktualisiert/);
  await expect(updated).toBeVisible();
  // From now on every forecast request fails, after Köln's weather has arrived. What is shown for
  // Köln at the end must therefore have been kept.
  await services.scenario({ match: { path: FORECAST }, reply: { status: 404 } });
  await edit(page);
  const answer = page.waitForResponse((response) => response.url().includes(FORECAST));
  await addPlace(page, 'Bonn');
  await answer;
  await back(page);
  await expect(tabs(page)).toHaveCount(2);
  await expect(updated).toBeVisible();
});

const writeFeed = (count: number, baseUrl: string): string =>
  '<transmission><data><map name="WarningCounts">' +
  `<item name="Unwetterwarnungen">${count}</item></map>` +
  `<property name="URL">${baseUrl}/website/unwetter</property></data></transmission>`;

test('storm warnings come and go while one looks', async ({ page, services }) => {
  await page.clock.install();
  await openApp(page);
  const banner = page.getByRole('link', { name: 'Unwetterwarnung für NRW' });
  const answer = async (body: string): Promise<void> => {
    // The number of requests so far is the mark: the new reply has been fetched once the log has
    // grown beyond it.
    const { length } = await services.requests(STORM);
    await services.scenario({ match: { path: STORM }, reply: { body } });
    const count = async () => (await services.requests(STORM)).length;
    // The app doesn't ask again while it still waits for the answer before.
    await expect(async () => {
      // Each attempt moves the clock by about two minutes and then waits up to a second of real
      // time. If no request came, the whole step is repeated.
      await page.clock.fastForward(121_000);
      await expect.poll(count, { timeout: 1000 }).toBeGreaterThan(length);
    }).toPass();
  };
  await expect.poll(async () => (await services.requests(STORM)).length).toBe(1);
  await expect(banner).toHaveCount(0);

  await answer(writeFeed(2, services.url));
  await expect(banner).toBeVisible();
  // The first 60 characters end within the item's name, before the number. A broken feed tells
  // nothing about the warnings, so the banner has to stay.
  await answer(writeFeed(0, services.url).slice(0, 60));
  await expect(banner).toBeVisible();
  await banner.click();
  await expect(page.locator('iframe')).toHaveAttribute('src', `${services.url}/website/unwetter`);
  await page.getByRole('button', { name: 'Schließen' }).last().click();

  // The same feed in full says 0, and this does remove the banner.
  await answer(writeFeed(0, services.url));
  await expect(banner).toHaveCount(0);
});

test('after sunset the moon takes the place of the sun, while one looks', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await setTime(page, services, '2026-12-31T14:30:00+01:00');
  await savePlaces(page, 'Köln');
  await back(page);
  await untilWeather(page);
  // Taken after the weather has come, or the later difference could stem from the loading instead
  // of the sunset.
  const sunny = await button(page).innerHTML();
  // Setting the time fires no timers. The second that is run afterwards lets the app notice the
  // hour.
  await page.clock.setSystemTime('2026-12-31T22:00:00+01:00');
  await page.clock.runFor(1000);
  await expect.poll(() => button(page).innerHTML()).not.toBe(sunny);
});

test('at midnight the open page takes the new day’s weather', async ({ page, services }) => {
  await page.clock.install();
  await setTime(page, services, '2026-12-31T23:59:40+01:00');
  await savePlaces(page, 'Köln');
  await openWeather(page);
  await expect(page.getByText('So 03.01.')).toBeVisible();
  // Three days follow the current one: on 31 December the last is Sunday the 3rd, and from
  // midnight on it is Monday the 4th. The page stays open, so the change must come from its own
  // timer.
  await setTime(page, services, '2027-01-01T00:00:00+01:00');
  await page.clock.runFor(1000);
  await expect(page.getByText('Mo 04.01.')).toBeVisible();
});

test('the header counts the station’s buttons with the menu, and has room for all', async ({
  page,
}) => {
  // A phone whose browser shows pages at twice their size.
  await page.setViewportSize({ width: 195, height: 422 });
  await openApp(page);
  // The two configured buttons and the menu make three. The middle one isn't looked at here.
  for (const name of ['Element 1 von 3 - Wetter', 'Element 3 von 3 - Menü']) {
    await expect(page.getByRole('button', { name })).toBeInViewport({ ratio: 1 });
  }
});
