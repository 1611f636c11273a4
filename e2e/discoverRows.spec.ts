/*
 * Runs the discover page in a browser and checks which rows appear, in what order, and whether
 * they keep their height and place while cards load, rows change, text grows or the page scrolls.
 * Tests that need rows of their own register a reply for discoverPath first and open the app
 * after, so that the first load already gets it. Where a state lasts only for some frames, a
 * script in the page records it in every frame, and the test reads the record back at the end.
 */
import { type Page } from '@playwright/test';
import type { OverviewEntry } from '../src/api/model';
import { stationPages } from '../src/config/profiles/shared/stationPages';
import { catalogueOf, discoverPath } from './catalogue';
import { expect, openApp, settledBox, test, untilStored } from './fixtures';
import { inApp } from './inApp';

/** Weather and traffic have buttons of their own in the page's header. */
const isInHeader = ({ teaserSpecs }: OverviewEntry): boolean =>
  teaserSpecs?.teaserType === 'blockteaser' &&
  ['Wetter', 'Verkehr'].includes(teaserSpecs.title ?? '');

/** The page's rows from top to bottom; a row without cards has almost no height. */
const readRows = (page: Page): Promise<string[]> =>
  page.getByTestId(/^discover-vertical-/).evaluateAll((rows) =>
    rows
      .map((row) => ({
        id: row.getAttribute('data-testid') ?? '',
        box: row.getBoundingClientRect(),
      }))
      .filter(({ box }) => box.height > 40)
      .sort((a, b) => a.box.top - b.box.top)
      .map(({ id }) => id.replace(/^discover-vertical-/, '')),
  );

for (const station of Object.keys(stationPages)) {
  // Rows are made from the station's own catalogue, so a new key in stationPages brings its own
  // test.
  test(`the discover page of ${station} leaves out none of its rows`, async ({
    page,
    services,
  }) => {
    const { discover } = catalogueOf(services, station);
    await services.scenario({
      match: { path: discoverPath },
      reply: { body: discover },
    });
    const expected = (discover.data ?? []).filter((row) => !isInHeader(row));
    // An empty list would equal the empty page of the first moment, and the poll below would pass
    // without having seen a row.
    expect(expected.length).toBeGreaterThan(10);
    // High enough to show all rows.
    await page.setViewportSize({ width: 390, height: 9000 });
    await openApp(page);
    // Compares the order as well as the ids. Since readRows drops rows up to 40 pixels high, a row
    // that is there but has stayed empty counts as missing.
    await expect.poll(() => readRows(page)).toEqual(expected.map(({ id }) => id));
  });
}

test('a long grid loads more only when its end comes near', async ({ page, services }) => {
  const data = ['linkliste', 'teaserliste'].map((teaserType) => {
    // The address ends in the first number and the count of links, here 1 and 10, which the route
    // below reads back.
    const contentUrl = `${services.url}/ContentDeliveryServicev2/rows/${teaserType}/1/10`;
    return { id: teaserType, display: teaserType, teaserSpecs: { teaserType }, contentUrl };
  });
  await services.scenario({
    match: { path: discoverPath },
    reply: {
      body: {
        mediaType: 'uebersicht',
        data: data.map((row) => ({ ...row, apiUrl: row.contentUrl })),
      },
    },
  });
  // Must be in place before the app opens, because the first links are asked for while the page
  // builds up.
  await page.route('**/rows/**', async (route) => {
    // A path that ends in /linkliste/1/10 gives 1 and 10, and so the titles Link 1 to Link 10; one
    // that ends in /11/10 would go on with Link 11.
    const [start, count] = new URL(route.request().url()).pathname.split('/').slice(-2).map(Number);
    const documents = Array.from({ length: count ?? 0 }, (_, index) => {
      const title = `Link ${(start ?? 1) + index}`;
      return { uuid: title, title, mediaType: 'link', shareLink: 'https://www.funkhaus.example' };
    });
    // With 1000 links announced and only one portion sent, the grid has reason to ask for more.
    await route.fulfill({ json: { data: documents, numFound: 1000 } });
  });
  await openApp(page);
  const links = page.getByTestId('discover-vertical-linkliste').getByRole('link');
  const nextRow = page.getByRole('heading', { name: /^teaserliste/ });
  await expect(nextRow).toBeVisible();
  // A grid that went on loading by itself would push the next heading further down with each
  // portion.
  expect((await settledBox(nextRow)).y).toBeLessThan(2000);
  // Counted before the scrolling, which brings the end of the grid into sight and so sets off the
  // next portion.
  const before = await links.count();

  await nextRow.scrollIntoViewIfNeeded();
  await expect.poll(() => links.count()).toBeGreaterThan(before);

  // Wide windows have room for more than two columns, phones with large text only for one.
  for (const [width, textFactor, columns] of [
    [390, 1, 2],
    [390, 2, 1],
    [1024, 2, 2],
    [1440, 2, 3],
  ] as const) {
    await inApp(page, ({ engine }, factor) => engine.setTextFactor(factor), textFactor);
    await page.setViewportSize({ width, height: 900 });
    // Links of one column share their left edge, so the number of different x values is the number
    // of columns: ten links at x 16 and 200 give 2.
    const readColumns = () =>
      links.evaluateAll((all) => new Set(all.map((link) => link.getBoundingClientRect().x)).size);
    await expect.poll(readColumns).toBe(columns);
  }
});

for (const [size, factor] of Object.entries({ M: 1, XL: 2 })) {
  test(`no row grows or shrinks when its cards come, in text size ${size}`, async ({ page }) => {
    // Init scripts run anew in each document before its own scripts. After the reload below,
    // heights therefore starts empty and holds nothing from the time before the text size was
    // changed.
    await page.addInitScript(() => {
      const heights: Record<string, number[]> = {};
      Object.assign(globalThis, { heights });
      const look = (): void => {
        for (const row of document.querySelectorAll('[data-testid^="discover-vertical-"]')) {
          const id = row.getAttribute('data-testid') ?? '';
          (heights[id] ??= []).push(row.getBoundingClientRect().height);
        }
        // Asks for the next frame each time, so that even a height that lasts for a single frame
        // is recorded.
        requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    });
    await page.setViewportSize({ width: 390, height: 9000 });
    await openApp(page);
    await inApp(page, ({ engine }, chosen) => engine.setTextFactor(chosen), factor);
    // The reload must find the text size in the storage, or the rows would start in the old one
    // and be measured there.
    await untilStored(page, `"textFactor":${factor}`);
    await page.reload();
    // Waits for the text first, since a count of zero placeholders is also true before the first
    // one appears.
    await expect(page.getByText('Sprich mit uns')).toBeVisible();
    await expect(page.getByTestId('row-skeleton')).toHaveCount(0);
    // One number for each row, its greatest height less its smallest: heights of 200, 212 and 205
    // give 12.
    const changes = await page.evaluate(() =>
      Object.values((globalThis as unknown as { heights: Record<string, number[]> }).heights).map(
        (seen) => Math.max(...seen) - Math.min(...seen),
      ),
    );
    // Without rows, Math.max() gives -Infinity, which would pass as less than 20.
    expect(changes.length).toBeGreaterThan(10);
    // A title may have one line more or less than estimated.
    expect(Math.max(...changes)).toBeLessThan(20);
  });
}

test('in a wide window a lone card comes where its placeholder was', async ({ page }) => {
  // Each frame overwrites the left edge noted for a row, so what remains is where the placeholder
  // stood last before its card came. Only placeholders with a single child are noted.
  await page.addInitScript(() => {
    const places: Record<string, number> = {};
    Object.assign(globalThis, { places });
    const look = (): void => {
      for (const lone of document.querySelectorAll('[data-testid=row-skeleton] > :only-child')) {
        const row = lone
          .closest('[data-testid^="discover-vertical-"]')
          ?.getAttribute('data-testid');
        if (row) places[row] = lone.getBoundingClientRect().left;
      }
      requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
  await page.setViewportSize({ width: 1440, height: 9000 });
  await openApp(page);
  await expect(page.getByText('Sprich mit uns')).toBeVisible();
  await expect(page.getByTestId('row-skeleton')).toHaveCount(0);
  const moves = await page.evaluate(() =>
    Object.entries((globalThis as unknown as { places: Record<string, number> }).places).map(
      ([row, left]) => {
        const card = document.querySelector(`[data-testid="${row}"] [data-rail-item]`);
        // A row whose card is missing gives NaN, which never equals 0, so it fails the test
        // instead of dropping out of it.
        return (card?.getBoundingClientRect().left ?? Number.NaN) - left;
      },
    ),
  );
  // With no lone placeholder seen, the comparison below would set one empty list against another
  // and pass.
  expect(moves.length).toBeGreaterThan(0);
  expect(moves.map(Math.round)).toEqual(moves.map(() => 0));
});

test('rows have their cards while the page scrolls, also on a slow phone', async ({ page }) => {
  await openApp(page);
  await expect(page.getByTestId('row-skeleton')).toHaveCount(0);
  const phone = await page.context().newCDPSession(page);
  // Makes the processor six times slower, but only after the first load, so that just the
  // scrolling is measured.
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 6 });
  // The whole loop runs inside the page. A call from the test for each step would leave the app
  // extra time between frames.
  const framesWithoutCards = await page.getByTestId('discover-list').evaluate(async (list) => {
    // Takes the first element whose content is over 1000 pixels higher than itself, be it the list
    // or something within it.
    const scroller = [list, ...list.querySelectorAll('*')].find(
      (element) => element.scrollHeight > element.clientHeight + 1000,
    );
    if (!scroller) throw new Error('Nothing to scroll');
    const isInSight = (element: Element): boolean => {
      const { top, bottom } = element.getBoundingClientRect();
      return bottom > 0 && top < innerHeight;
    };
    let count = 0;
    // 80 frames of 60 pixels are a way of 4800 pixels. A frame counts once, however many
    // placeholders are in sight, so the limit below allows them in fewer than one frame in ten.
    for (let frame = 0; frame < 80; frame += 1) {
      scroller.scrollTop += 60;
      await new Promise(requestAnimationFrame);
      if ([...list.querySelectorAll('[data-testid=row-skeleton]')].some(isInSight)) count += 1;
    }
    return count;
  });
  expect(framesWithoutCards).toBeLessThan(8);
});

test('when rows come or go above, the page and an open menu stay where they are', async ({
  page,
  services,
}) => {
  const { discover } = catalogueOf(services);
  // The third row is the one that goes and comes back. The row under watch, others[1], is the
  // fifth and so lies below it.
  const [streams, quick, added, ...others] = discover.data ?? [];
  // Changes the reply and then drops and restores the connection, which makes the app ask for its
  // rows again. Loading the page anew would close the menu and lose the scroll position.
  const reload = async (...data: (OverviewEntry | undefined)[]): Promise<void> => {
    await services.scenario({
      match: { path: discoverPath },
      reply: { body: { ...discover, data } },
    });
    for (const state of ['none', 'wifi'] as const) {
      await inApp(page, ({ device }, connection) => device.connection(connection), state);
    }
  };
  const rowOf = (entry?: OverviewEntry) => page.getByTestId(`discover-vertical-${entry?.id}`);
  const row = rowOf(others[1]);
  await openApp(page);
  await expect(row.getByRole('link').first()).toBeVisible();
  await row.evaluate((node) => node.scrollIntoView());
  const { y } = await settledBox(row);
  const menu = page.getByLabel('modal fenster');
  await row
    .getByRole('button', { name: /^Optionen für Audio/ })
    .first()
    .click();
  await expect(menu).toBeVisible();

  await reload(streams, quick, ...others);
  // Waits until the row is really gone. Measured earlier, the position would be unchanged for the
  // simple reason that nothing had happened yet.
  await expect(rowOf(added)).toHaveCount(0);
  await expect(menu).toBeVisible();
  expect((await settledBox(row)).y).toBe(y);
  await reload(streams, quick, added, ...others);
  await expect(rowOf(added)).toHaveCount(1);
  await expect(menu).toBeVisible();
  expect((await settledBox(row)).y).toBe(y);
});

test('in large text a row’s button leaves the words of its headline whole', async ({
  page,
  services,
}) => {
  const { discover } = catalogueOf(services);
  // Only a row with a moreUrl will do, because the test is about the button beside the headline.
  const row = discover.data?.find(({ moreUrl }) => moreUrl);
  const data = [{ ...row, display: 'Verkehrsnachrichten', mehrText: 'Alle Folgen und Beiträge' }];
  await services.scenario({
    match: { path: discoverPath },
    reply: { body: { ...discover, data } },
  });
  await openApp(page);
  const headline = page.getByText('Verkehrsnachrichten');
  const { height } = await settledBox(headline);
  await inApp(page, ({ engine }) => engine.setTextFactor(2));
  // Repeats both measurements until the new text size is laid out. If the headline was 20 pixels
  // high, one larger line stays below 40, while a word broken into two larger lines takes more
  // than 40.
  await expect(async () => {
    const large = await settledBox(headline);
    expect(large.height).toBeGreaterThan(height);
    expect(large.height).toBeLessThan(2 * height);
  }).toPass();
});

test('in Safari, which moves no rows without a trace, each row stays at the card where one left it', async ({
  page,
}) => {
  await page.addInitScript(() => {
    // Hides the method before the app's scripts run, so that they find a browser without it.
    Object.defineProperty(Element.prototype, 'moveBefore', { value: undefined });
  });
  await openApp(page);
  const rows = page.getByTestId('teaser-rail');
  const isInOrder = () =>
    rows.evaluateAll((all) => {
      const tops = all.map((row) => row.getBoundingClientRect().top);
      // Each row must begin below the one before it; two at the same height count as out of order.
      return tops.every((top, index) => index === 0 || top > tops[index - 1]!);
    });
  // Reads how far the marked rows are scrolled sideways. The mark data-left is set by this test
  // alone, on the element itself, so it goes along when the row is moved.
  const getPlaces = () =>
    rows.evaluateAll((all) =>
      all.filter((row) => row.hasAttribute('data-left')).map(({ scrollLeft }) => scrollLeft),
    );
  // The wheel scrolls what lies under the pointer, which therefore has to be over the rows.
  await page.mouse.move(200, 400);
  // Goes down 3500 pixels and back up 2100, so that rows leave and come back on both sides.
  for (const distance of [700, 700, 700, 700, 700, -700, -700, -700]) {
    await rows.evaluateAll((all) => {
      for (const row of all) {
        // Placeholders, which have no buttons, don't keep the place of the cards to come.
        if (row.hasAttribute('data-left') || !row.querySelector('a, button')) continue;
        // If a rail has room for only 30 pixels, it reads 30 here, gets no mark and is tried again
        // at the next step.
        row.scrollLeft = 400;
        // One that has just come has room for a few pixels only, from which it snaps back.
        row.toggleAttribute('data-left', row.scrollLeft > 200);
      }
    });
    await page.mouse.wheel(0, distance);
    await expect.poll(isInOrder).toBe(true);
    // A row that has lost its place stands at 0. Polling gives the app time to put it back.
    await expect.poll(getPlaces).not.toContain(0);
  }
});
