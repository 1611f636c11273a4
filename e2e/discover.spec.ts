/*
 * Uses the discover page as a listener would: turning the banner of streams, scrolling rows that
 * load in pages, pulling to refresh, waiting out failures and turning a tablet. Tests shape the
 * replies of the services, act, and then poll positions or recorded requests, because movements
 * and fetches end at their own pace. Resetting the services drops both the prepared replies and
 * the recorded requests, so counts after a reset begin at zero. Tests about retries install the
 * page's clock before the app opens and then move it on.
 */
import { type Locator, type Page } from '@playwright/test';
import type { CDSDocument } from '../src/api/model';
import { catalogueOf, discoverPath } from './catalogue';
import {
  expect,
  hideAndShow,
  openApp,
  passTurns,
  type Services,
  settledBox,
  test,
  untilUpdated,
} from './fixtures';
import { getPlayer, inApp } from './inApp';

const SERVICE = '/ContentDeliveryServicev2';
/**
 * The distance in pixels between two neighbouring streams on the phone: a drag by this much moves
 * the banner on by one.
 */
const SLOT = 90;

const list = (page: Page) => page.getByTestId('discover-list');
const banner = (page: Page) => page.getByTestId('stream-banner');
const tickerLines = (page: Page) => page.getByTestId('stream-meta');
/**
 * Positions count from 1. The word after the number keeps position 1 from matching 10 or 11.
 */
const bubble = (page: Page, position: number) =>
  banner(page).getByRole('button', { name: new RegExp(`^Element ${position} von`) });

/**
 * Rounded, as boxes can lie between pixels. Without a box the result is NaN, which equals no
 * expected place, so polling goes on until the element is there.
 */
const getMiddle = async (target: Locator): Promise<number> => {
  const box = await target.boundingBox();
  return box ? Math.round(box.x + box.width / 2) : Number.NaN;
};

/**
 * 195 is the middle of the phone window, which is 390 wide.
 */
const expectCentred = (page: Page, position: number) =>
  expect.poll(() => getMiddle(bubble(page, position))).toBe(195);

/**
 * Begins 40 pixels inside the right edge at half height. For a box from 0 to 390 and a dx of -90,
 * the pointer goes from 350 to 260.
 */
const dragBy = async (page: Page, target: Locator, dx: number): Promise<void> => {
  const box = await target.boundingBox();
  if (!box) throw new Error('Nothing to drag');
  const [x, y] = [box.x + box.width - 40, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + dx, y, { steps: 12 });
  // A pause before the release prevents a flick.
  await page.waitForTimeout(80);
  await page.mouse.up();
};

const countHaptics = (page: Page) => inApp(page, ({ device }) => device.log.haptics.length);

test('the banner begins with its first stream in the middle, and follows a drag by one slot', async ({
  page,
}) => {
  await openApp(page);
  await expectCentred(page, 1);
  const first = await tickerLines(page).innerText();
  const before = await countHaptics(page);
  await dragBy(page, banner(page), -SLOT);
  await expectCentred(page, 2);
  await expect(tickerLines(page)).not.toHaveText(first);
  // Exactly one more than before the drag: a stream that comes to the middle is felt once. Earlier
  // entries in the log don't matter this way.
  expect(await countHaptics(page)).toBe(before + 1);

  await bubble(page, 3).click({ position: { x: 60, y: 60 } });
  await expectCentred(page, 3);
});

test('a long song title moves, and leaves nothing behind for the titles after it', async ({
  page,
  services,
}) => {
  const show = async (title: string): Promise<void> => {
    // Each title here has another length and so gets an id of its own: 45, 55 and 70 characters
    // give take-45, take-55 and take-70. Both replies carry the same id, one in its body and one
    // in a header, so that they belong to the same song.
    const takeid = `take-${title.length}`;
    const answers = {
      '/radioapi/track': { body: { takeId: takeid, title, interpret: 'Amina' } },
      '/radioapi/orbela/radiotext': { body: title, headers: { takeid } },
    };
    for (const [path, reply] of Object.entries(answers)) {
      await services.scenario({ match: { path }, reply });
    }
    await untilUpdated(page, (soon) => expect(tickerLines(page)).toContainText(title, soon));
    // The text alone is not enough: the title must also be moving, so that its animation is in use
    // before rules are counted.
    await expect.poll(() => countMoving(tickerLines(page))).toBeGreaterThan(0);
  };
  const countMoving = (lines: Locator) =>
    lines.evaluate((element) => element.getAnimations({ subtree: true }).length);
  // Counts the keyframes that move something sideways, over all style sheets of the page. The s
  // flag lets the pattern run across the line breaks in a rule's text.
  const countRules = () =>
    page.evaluate(() => {
      const rules = [...document.styleSheets].flatMap(({ cssRules }) => [...cssRules]);
      // Other rules may come meanwhile, with the code of the sheets.
      return rules.filter(({ cssText }) => /^@keyframes.*translateX/s.test(cssText)).length;
    });
  await page.clock.install();
  await openApp(page);
  const title = 'Die längste Nacht des Jahres beginnt am Kanal';
  await show(title);
  // Taken after the first long title, so what one moving title needs is already included. The two
  // longer ones must not raise the number.
  const before = await countRules();
  await show(`${title} und endet`);
  await show(`${title} und endet erst am Morgen`);
  expect(await countRules()).toBe(before);
});

test('a bubble waits for the picture of what is on air, and shows no other one first', async ({
  page,
  services,
}) => {
  const match = { path: '/radioapi/orbela/guide/turkish' };
  await services.scenario({ match, reply: { hang: true } });
  await openApp(page);
  // The picture is not inside the button but beside it, hence the step to the parent. Badges are
  // images too and must not be counted.
  const picture = (position: number) =>
    bubble(page, position).locator('..').locator('img:not([src*="badge"])');
  // First waits for a bubble whose guide does answer. Only then does the missing picture in the
  // second one say something, as pictures are being shown by now.
  await expect(picture(3)).toHaveCount(1);
  await expect(picture(2)).toHaveCount(0);
});

test('the bubbles grow with the window, and still rest in its middle', async ({ page }) => {
  await openApp(page);
  await dragBy(page, banner(page), -SLOT);
  await expectCentred(page, 2);
  await page.setViewportSize({ width: 1024, height: 768 });
  // 512 is the middle of the wider window. The first stream is expected there, although the second
  // one was in the middle before the window grew.
  await expect.poll(() => getMiddle(bubble(page, 1))).toBe(512);
  await bubble(page, 3).click({ position: { x: 90, y: 60 } });
  await expect.poll(() => getMiddle(bubble(page, 3))).toBe(512);
  expect((await bubble(page, 3).boundingBox())?.width).toBe(132);
});

test('the lines below the banner have no less room on a small tablet than on a phone', async ({
  page,
}) => {
  await openApp(page);
  const getWidth = async () => (await settledBox(tickerLines(page))).width;
  const onPhone = await getWidth();
  await page.setViewportSize({ width: 600, height: 960 });
  // Polled, because the lines take their new width only some time after the window has changed.
  await expect.poll(getWidth).toBeGreaterThanOrEqual(onPhone);
});

test('the banner doesn’t turn to a slow stream if another one was pressed meanwhile', async ({
  page,
  services,
}) => {
  // The stream at position 7 never gets its answer and the one at position 2 gets it late, so both
  // presses are pending at the same time.
  await services.scenario({ match: { path: '/radioapi/devazevu/meta/' }, reply: { hang: true } });
  await services.scenario({ match: { path: '/radioapi/orbela/meta/' }, reply: { delayMs: 500 } });
  // Wide enough that the seventh bubble can be pressed without scrolling the banner to it first.
  await page.setViewportSize({ width: 1900, height: 900 });
  await openApp(page);
  // Notes the furthest offset on the element itself with every scroll event. A short turn towards
  // the wrong stream and back could fall between two polls.
  await banner(page).evaluate((rail) =>
    rail.addEventListener('scroll', () => {
      rail.dataset.furthest = `${Math.max(rail.scrollLeft, Number(rail.dataset.furthest ?? 0))}`;
    }),
  );
  await bubble(page, 7).click();
  await bubble(page, 2).click();
  await expect.poll(() => getMiddle(bubble(page, 2))).toBe(950);
  const furthest = await banner(page).getAttribute('data-furthest');
  // The second stream is one slot from the start and the seventh is six, so an offset below 200
  // means that the banner never went to the seventh.
  expect(Number(furthest)).toBeLessThan(200);
});

/** Fills a row of standard cards with the test's documents, in pages of the given sizes. */
const fillRow = async (
  services: Services,
  count: number,
  pages: readonly string[],
  change: (document: CDSDocument, index: number) => CDSDocument = (document) => document,
) => {
  const { discover, shelf } = catalogueOf(services);
  // Takes the first row that is a plain list without highlighting, as its cards are of the
  // standard kind.
  const row = discover.data?.find(
    ({ teaserSpecs }) =>
      teaserSpecs?.teaserType === 'teaserliste' && teaserSpecs.teaserhighlighting === 'nein',
  );
  const rowPath = `${SERVICE}/getDocumentsBySection/${row?.id}`;
  // The title is set in both fields, so a card can be found by it whichever one it shows. The
  // change is applied last and can replace whatever was set before.
  const documents = shelf.newest.slice(0, count).map((document, index) => {
    const title = `Folge ${index + 1}`;
    return change({ ...document, title, audioTitle: title }, index);
  });
  for (const place of pages) {
    // A place reads begin/size and counts from 1: '11/2' becomes slice(10, 12), which holds Folge
    // 11 and Folge 12. With 13 documents, '13/2' holds just the last one.
    const [begin = 1, size = 2] = place.split('/').map(Number);
    await services.scenario({
      match: { path: `${rowPath}/${place}` },
      reply: { body: { data: documents.slice(begin - 1, begin - 1 + size), numFound: count } },
    });
  }
  // Cuts the row's path and the slash after it from each request, which leaves places such as
  // '11/2' in the order they were asked for.
  const getPlaces = async () =>
    (await services.requests(rowPath)).map(({ path }) => path.slice(rowPath.length + 1));
  // The display text can have further parts after ' | ', and only the first one is used as the
  // headline.
  return { rowPath, getPlaces, headline: (row?.display ?? '').split(' | ')[0] ?? '' };
};

/**
 * Exact, or Folge 1 would also find Folge 10 to 13.
 */
const episode = (page: Page, number: number) => page.getByText(`Folge ${number}`, { exact: true });
/**
 * The page has several rails, so the right one is found from a card inside it.
 */
const railOf = (target: Locator) => target.locator('xpath=ancestor::*[@data-testid="teaser-rail"]');
/**
 * The full width is more than can be scrolled, and the browser stops at the end.
 */
const scrollToEnd = (rail: Locator) =>
  rail.evaluate((node) => node.scroll({ left: node.scrollWidth }));

/**
 * Ended one second before the tests were loaded, and so stays expired however long they run.
 */
const expired: CDSDocument['containsMedia'] = {
  audio: { mediaType: 'audio', validTo: Date.now() - 1000 },
};

test('a row begins with the documents of the page, goes on by two, and skips expired ones', async ({
  page,
  services,
}) => {
  const places = ['1/10', '11/2', '13/2'];
  const { getPlaces, headline } = await fillRow(services, 13, places, (document, index) =>
    index < 2 ? { ...document, containsMedia: expired } : document,
  );
  await openApp(page);
  await expect(page.getByText(headline, { exact: true })).toBeVisible();
  await expect(episode(page, 3)).toBeVisible();
  await expect(episode(page, 1)).toHaveCount(0);
  // Expired documents at the front must not make the row fetch more than its first page while
  // nobody scrolls.
  expect(await getPlaces()).toEqual(['1/10']);

  const rail = railOf(episode(page, 3));
  await rail.scrollIntoViewIfNeeded();
  // The rail grows with each page that arrives, so its end moves away and has to be scrolled to
  // again.
  await expect(async () => {
    await scrollToEnd(rail);
    await expect(episode(page, 13)).toBeInViewport({ timeout: 300 });
  }).toPass();
  expect(await getPlaces()).toEqual(places);
});

test('a row of expired audios is searched to its end and then gone, also in a background tab', async ({
  page,
  services,
}) => {
  const places = ['1/10', '11/2', '13/2', '15/2', '17/2', '19/2'];
  const { getPlaces, headline } = await fillRow(services, 20, places, (document) => ({
    ...document,
    containsMedia: expired,
  }));
  // Makes timers late, as browsers do in background tabs.
  await page.clock.install();
  await openApp(page);
  // Nobody scrolls here. With nothing to show, the row must go on by itself through all 20
  // documents: ten at first, then five pages of two, and no request for 21.
  await expect.poll(getPlaces).toEqual(places);
  await expect(page.getByText(headline, { exact: true })).toHaveCount(0);
});

test('a row whose next page fails goes on when the listener does', async ({ page, services }) => {
  const { rowPath, getPlaces } = await fillRow(services, 12, ['1/10', '11/2']);
  // Goes before the reply that fillRow has set for the same place and is used up after one
  // request, so the second try gets the documents.
  await services.scenario({
    match: { path: `${rowPath}/11/2` },
    reply: { status: 500 },
    times: 1,
  });
  // Wide enough that the end stays near when the listener goes back by one card.
  await page.setViewportSize({ width: 1024, height: 768 });
  await openApp(page);
  const rail = railOf(episode(page, 1));
  await expect(async () => {
    await scrollToEnd(rail);
    expect(await getPlaces()).toContain('11/2');
  }).toPass();

  await expect(async () => {
    await scrollToEnd(rail);
    // Moves away from the end and, with the next round, back to it, as a listener would. It is
    // this scrolling that has to bring the second request.
    await rail.evaluate((node) => node.scrollBy({ left: -300 }));
    await expect(episode(page, 12)).toBeAttached({ timeout: 500 });
  }).toPass();
  // One failure and one success: the repeated scrolling above must not ask more often than that.
  expect(await getPlaces()).toEqual(['1/10', '11/2', '11/2']);
});

test('a row still snaps after it was touched', async ({ page, services }) => {
  await fillRow(services, 8, ['1/10']);
  await openApp(page);
  const rail = railOf(episode(page, 1));
  const getSnapType = () => rail.evaluate((node) => getComputedStyle(node).scrollSnapType);
  expect(await getSnapType()).toBe('x mandatory');
  // Snapping may be off while the row is dragged, so only its return afterwards is checked, and
  // polled.
  await dragBy(page, rail, -120);
  await expect.poll(getSnapType).toBe('x mandatory');
  await rail.click({ position: { x: 4, y: 4 } });
  expect(await getSnapType()).toBe('x mandatory');
});

test('a row that fits doesn’t snap, or WebKit would begin a longer one in its middle', async ({
  page,
  services,
}) => {
  await fillRow(services, 3, ['1/10']);
  // Three cards fit into 1400 pixels but not into 390, so the same row must change its mind
  // without a reload.
  await page.setViewportSize({ width: 1400, height: 844 });
  await openApp(page);
  const rail = railOf(episode(page, 1));
  await expect(rail).toHaveCSS('scroll-snap-type', 'none');
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(rail).toHaveCSS('scroll-snap-type', 'x mandatory');
});

test('offline without a page says so; back online asks once and shows the rows', async ({
  context,
  page,
  services,
}) => {
  await services.scenario({ match: { path: discoverPath }, reply: { status: 500 } });
  await openApp(page);
  // The first request and one retry have both failed before the connection goes.
  await expect.poll(() => services.requests(discoverPath)).toHaveLength(2);
  await context.setOffline(true);
  await expect(list(page).getByText('Keine Internetverbindung')).toBeVisible();

  // Done while still offline, so the first request after the return gets a proper answer and is
  // the first one counted.
  await services.reset();
  await context.setOffline(false);
  await expect(bubble(page, 1)).toBeVisible();
  await expect(list(page).getByText('Keine Internetverbindung')).toHaveCount(0);
  expect(await services.requests(discoverPath)).toHaveLength(1);
});

test('streams that can’t be fetched at the start play as soon as they can', async ({
  page,
  services,
}) => {
  const path = '/radioapi/orbela/streams';
  await page.clock.install();
  await services.scenario({ match: { path }, reply: { status: 500 } });
  await openApp(page);
  await expect(bubble(page, 1)).toBeVisible();
  // One request must have failed before the reset, or the streams might simply load at the start.
  await expect.poll(async () => (await services.requests(path)).length).toBeGreaterThan(0);
  await services.reset();
  await page.clock.runFor(15_000);
  // The 15 seconds of page time brought exactly one new try. Waiting for the player's id then
  // makes sure that it has something to play.
  await expect.poll(async () => (await services.requests(path)).length).toBe(1);
  await expect.poll(async () => (await getPlayer(page)).id).toBeTruthy();
  const banner = page.getByTestId('stream-banner');
  await banner.getByRole('button', { name: 'Abspielen' }).click();
  await expect(banner.getByRole('button', { name: 'Stoppen', exact: true })).toBeVisible();
});

test('a page that can’t be fetched says so, and comes with the next try', async ({
  page,
  services,
}) => {
  await services.scenario({ match: { path: discoverPath }, reply: { status: 500 } });
  await openApp(page);
  const retry = list(page).getByRole('button', { name: 'Nochmal versuchen' });
  await expect(retry).toBeVisible();
  // Before the press, as the button's request would otherwise fail like the others.
  await services.reset();
  await retry.click();
  await expect(bubble(page, 1)).toBeVisible();
});

/**
 * Brings the page to a lasting failure and leaves the service broken: two requests fail around the
 * start and a third after 30 seconds. Callers rely on the installed clock and on the count of
 * three having been reached.
 */
const failTwice = async (page: Page, services: Services): Promise<void> => {
  await page.clock.install();
  await services.scenario({ match: { path: discoverPath }, reply: { status: 500 } });
  await openApp(page);
  await expect(list(page).getByText('Das hat nicht geklappt')).toBeVisible();
  await page.clock.runFor(30_000);
  await expect.poll(async () => (await services.requests(discoverPath)).length).toBe(3);
};

test('its failure is told once, however often the app tries again', async ({ page, services }) => {
  await failTwice(page, services);
  await passTurns(page);
  // The log is read only once, after passTurns, so that a repeated announcement has had its chance
  // to get in.
  const spoken = await inApp(page, ({ device }) => device.log.announcements);
  expect(spoken.filter((text) => text.startsWith('Das hat nicht'))).toHaveLength(1);
});

test('who comes back to the app after an outage finds the page', async ({ page, services }) => {
  await failTwice(page, services);
  // The service works again from here, but the clock is not moved on. So it must be the return to
  // the app that fetches the page.
  await services.reset();
  await hideAndShow(page);
  // The next regular try is a minute off.
  await expect(bubble(page, 1)).toBeVisible();
});

test('a row that fails to load at the start is asked for again until it comes', async ({
  page,
  services,
}) => {
  const [streams] = catalogueOf(services).discover.data ?? [];
  const path = `${SERVICE}/getDocumentsBySection/${streams?.id}`;
  // Fails three times while two requests go out at the start, so the first timed retry fails as
  // well and the row must still try again.
  await services.scenario({ match: { path }, reply: { status: 503 }, times: 3 });
  await page.clock.install();
  await openApp(page);
  await expect.poll(async () => (await services.requests(path)).length).toBe(2);
  await expect(banner(page)).toHaveCount(0);
  // On a busy machine, a try may still wait for its answer when the next one is due.
  await expect(async () => {
    await page.clock.fastForward(30_000);
    await expect(bubble(page, 1)).toBeVisible({ timeout: 1000 });
  }).toPass();
});

test('each pull fetches the page and the teasers on show anew, and opens no card', async ({
  page,
  services,
}) => {
  await openApp(page);
  await expect(bubble(page, 1)).toBeVisible();
  const box = await list(page).boundingBox();
  const x = (box?.x ?? 0) + 30;
  const top = (box?.y ?? 0) + 80;
  const story = await settledBox(page.getByRole('link', { name: /Story/ }).first());
  const spinner = page.getByRole('progressbar', { includeHidden: true }).first();
  // Two pulls begin near the top of the list and the third on a story card, which must take it as
  // a pull and not as a press.
  for (const y of [top, top, story.y + 20]) {
    // Empties the request log for each round, so the single request expected below belongs to this
    // pull.
    await services.reset();
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x, y + 200, { steps: 10 });
    await page.mouse.up();
    await expect.poll(() => services.requests(discoverPath)).toHaveLength(1);
    await expect
      .poll(async () =>
        (await services.requests(`${SERVICE}/getDocumentsBySection`)).some(({ path }) =>
          path.endsWith('/1/10'),
        ),
      )
      .toBe(true);
    // While the page is still being fetched, another pull would ask for nothing new.
    await expect(spinner).toBeHidden();
  }
  await expect(page).toHaveURL(/\/home$/);
});

test('after a right click the page doesn’t follow the mouse, and the next click opens its card', async ({
  page,
}) => {
  await openApp(page);
  const story = await settledBox(page.getByRole('link', { name: /Story/ }).first());
  const x = story.x + 30;
  await page.mouse.move(x, story.y - 40);
  // The browser's menu keeps the release to itself.
  await page.mouse.down({ button: 'right' });
  // The right button was never released for the page. If it still took the mouse as dragging,
  // these 80 pixels would pull the content along.
  await page.mouse.move(x, story.y + 40, { steps: 5 });
  await page.mouse.down();
  await page.mouse.up();
  await expect(page).toHaveURL(/\/story\//);
});

test('keys reach every stream and bring it to the middle', async ({ page }) => {
  await openApp(page);
  await bubble(page, 1).focus();
  // Other buttons lie between the two bubbles. The short timeout makes each round little more than
  // one further press of Tab.
  await expect(async () => {
    await page.keyboard.press('Tab');
    await expect(bubble(page, 2)).toBeFocused({ timeout: 100 });
  }).toPass();
  await expectCentred(page, 2);

  // Whoever holds Tab reaches a button while its stream still moves.
  await page.keyboard.press('Tab');
  // Counted from 0, so this is the button of the second stream.
  const play = banner(page).getByLabel('Abspielen').nth(1);
  await expect(play).toBeFocused();
  await banner(page).evaluate(async (rail) => {
    // The row follows the focus one frame later.
    await new Promise(requestAnimationFrame);
    rail.scrollTo({ left: 0 });
  });
  // The row may settle on the first stream again, but the focus must stay on the button that was
  // reached.
  await expectCentred(page, 1);
  await expect(play).toBeFocused();
});

/**
 * Below 0 when the header has left upwards. Without a box it is NaN, which fails comparisons in
 * both directions instead of passing for a place.
 */
const headerLogoTop = async (page: Page): Promise<number> =>
  (await page.getByTestId('burger-icon').boundingBox())?.y ?? Number.NaN;

test('a screen reader stays on the stream that was pressed last, also if both are slow', async ({
  page,
  services,
}) => {
  await services.scenario({ match: { path: '/radioapi/orbela/meta/' }, reply: { delayMs: 800 } });
  await openApp(page);
  await inApp(page, ({ device }) => device.screenReader(true));
  await bubble(page, 2).press('Enter');
  await bubble(page, 3).press('Enter');
  // Collects the label of whatever gets the focus from now on. It listens for focusin because
  // focus doesn't bubble up to the banner. The empty string set first makes the attribute exist
  // even if nothing happens.
  await banner(page).evaluate((rail) => {
    rail.dataset.focused = '';
    rail.addEventListener('focusin', ({ target }) => {
      rail.dataset.focused += (target as Element).getAttribute('aria-label') ?? '';
    });
  });
  await expectCentred(page, 3);
  // The third stream already has the focus from being pressed, so even a brief visit to another
  // one while the answers arrive would leave its label here.
  await expect(banner(page)).toHaveAttribute('data-focused', '');
});

test('the header leaves with the content, unless motion is reduced', async ({ page }) => {
  await openApp(page);
  await expect(bubble(page, 1)).toBeVisible();
  await list(page).hover();
  await page.mouse.wheel(0, 400);
  await expect.poll(() => headerLogoTop(page)).toBeLessThan(-20);
  // Half of the way back is enough: the header returns before the list is at its top.
  await page.mouse.wheel(0, -200);
  await expect.poll(() => headerLogoTop(page)).toBeGreaterThan(0);

  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.mouse.wheel(0, 300);
  // The list was at about 200 and goes on to about 500. Past 400, the header would have left by
  // now if motion were not reduced.
  await expect.poll(() => list(page).evaluate((node) => node.scrollTop)).toBeGreaterThan(400);
  expect(await headerLogoTop(page)).toBeGreaterThan(0);
});

test('a notice brings back the header, which it comes from', async ({ page }) => {
  await openApp(page);
  await page.mouse.move(195, 400);
  await page.mouse.wheel(0, 600);
  await expect.poll(() => headerLogoTop(page)).toBeLessThan(-20);
  await inApp(page, ({ device }) => device.connection('none'));
  await expect(page.getByTestId('snackbar')).toBeVisible();
  await expect.poll(() => headerLogoTop(page)).toBeGreaterThan(0);
  // Scrolls on while the notice is up. The header must stay for it, and must still be there once
  // it has gone.
  await page.mouse.wheel(0, 300);
  await expect(page.getByTestId('snackbar')).toHaveCount(0);
  expect(await headerLogoTop(page)).toBeGreaterThan(0);
});

test('a second press on the tab brings the page back to its top', async ({ page }) => {
  await openApp(page);
  await expect(bubble(page, 1)).toBeVisible();
  await list(page).hover();
  await page.mouse.wheel(0, 700);
  await expect.poll(() => list(page).evaluate((node) => node.scrollTop)).toBeGreaterThan(500);
  await page.getByRole('button', { name: /^Entdecken, Tab/ }).click();
  await expect.poll(() => list(page).evaluate((node) => node.scrollTop)).toBe(0);
});

test('who reads far down on a turned tablet goes on there', async ({ page }) => {
  const flat = { width: 1024, height: 768 };
  await page.setViewportSize(flat);
  await openApp(page);
  const rows = page.getByTestId('discover-list').getByTestId(/^discover-vertical-/);
  await rows.first().hover();
  // Finds the first row that begins more than 100 pixels down and remembers where. If there is
  // none, the place is Infinity, which no later comparison accepts.
  const findRow = () =>
    rows.evaluateAll((all) => {
      const row = all.find((element) => element.getBoundingClientRect().top > 100);
      return { id: row?.dataset.testid ?? '', y: row?.getBoundingClientRect().top ?? Infinity };
    });
  // Wheels in single steps and lets the page catch up after each, until the offset meets the
  // condition.
  const wheel = (step: number, isThere: (offset: number) => boolean) =>
    expect(async () => {
      await page.mouse.wheel(0, step);
      await passTurns(page);
      expect(isThere(await list(page).evaluate(({ scrollTop }) => scrollTop))).toBe(true);
    }).toPass();
  // Looks the row up by its id, so it must be the same row that is less than 20 pixels from its
  // old place, not just any row.
  const expectPlace = (id: string, y: number) =>
    expect
      .poll(async () => Math.abs(((await page.getByTestId(id).boundingBox())?.y ?? Infinity) - y))
      .toBeLessThan(20);
  // Then all rows have been drawn, and have their own heights.
  await wheel(400, (offset) => offset > 5500);
  // Thirteen widths from 1000 down to 700 in steps of 25.
  const narrower = Array.from({ length: 13 }, (_, step) => 1000 - 25 * step);
  // Below a row that becomes much lower, and with its end in sight.
  for (const start of [5000, 4300]) {
    await wheel(-100, (offset) => offset < start);
    const { id, y } = await findRow();
    // Turned to and fro, then dragged narrower as a window.
    for (const widths of [[768], [1024], narrower]) {
      // 1792 is 1024 + 768, so a width of 768 gets a height of 1024 and the other way round, as on
      // a turned tablet.
      for (const width of widths) await page.setViewportSize({ width, height: 1792 - width });
      // The list must have its last width before anything is measured, or the old layout would
      // still be in place and pass.
      await expect(list(page)).toHaveCSS('width', `${widths.at(-1)}px`);
      await passTurns(page);
      await expectPlace(id, y);
    }
    await page.setViewportSize(flat);
    await expectPlace(id, y);
  }
  // The same once more with the turn made while another tab is on show, so the place has to
  // survive a change that happens out of sight.
  const { id, y } = await findRow();
  await page.getByRole('button', { name: /^Suche, Tab/ }).click();
  await page.setViewportSize({ width: 768, height: 1024 });
  await page.getByRole('button', { name: /^Entdecken, Tab/ }).click();
  await expectPlace(id, y);
});
