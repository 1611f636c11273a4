/*
 * Follows a search from the first letter to the opened finding: suggestions, paging, late and
 * failing answers, the filter by kind, focus, and what analytics is told. A finished word leads to
 * two requests, /1/1 and /1/15, and scrolling to further ones, which getAsked makes countable.
 * Many tests search for 'leuchtturm', whose findings fill more than one page and contain seven
 * videos. To bring about a race, a test delays, hangs or holds an answer and then acts before it
 * arrives.
 */
import { type Page } from '@playwright/test';
import {
  askRequests,
  COLLECTED_MS,
  expect,
  getRecords,
  hold,
  openApp,
  passTurns,
  settledBox,
  test,
} from './fixtures';
import { inApp } from './inApp';

const PATH = '/ContentDeliveryServicev2/searchDocuments';

const field = (page: Page) => page.getByRole('textbox', { name: 'Beiträge, Shows oder Podcasts' });
/** Without the suggested search, a link whose text is its name. */
const hits = (page: Page) =>
  page.getByTestId('search-results').getByRole('link').and(page.locator('[aria-label]'));
/**
 * Looks among the results only, and a part of the title is enough, as with 'Straßenmusik um'.
 */
const named = (page: Page, title: string) =>
  page.getByTestId('search-results').getByRole('link', { name: title });
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * Needs the exact name, because 'Comedy' is also a part of findings such as 'Comedy im
 * Waschsalon'.
 */
const suggestion = (page: Page) => page.getByRole('link', { name: 'Comedy', exact: true });

/**
 * Gives undefined while nothing has been announced, so a poll simply tries again.
 */
const getSpoken = (page: Page) => inApp(page, ({ device }) => device.log.announcements.at(-1));

/**
 * Cuts the common path off, so /ContentDeliveryServicev2/searchDocuments/16/15 becomes /16/15.
 * Sorting makes the result independent of the order in which requests went out.
 */
const getAsked = async (page: Page): Promise<string[]> =>
  (await askRequests(page, PATH)).map(({ path }) => path.slice(PATH.length)).sort();

const openSearch = async (page: Page): Promise<void> => {
  await openApp(page, '/home/suche');
  await expect(page.getByText('Beliebte Sendungen')).toBeVisible();
};

test('suggestions that didn’t come are there when the listener comes back later', async ({
  page,
  services,
}) => {
  await openApp(page);
  // Set after the app has opened, so the start succeeds and just the search page goes without its
  // suggestions.
  await services.scenario({ match: { path: '/ContentDeliveryServicev2' }, reply: { status: 500 } });
  await button(page, /^Suche, Tab/).click();
  await expect(button(page, 'Nochmal versuchen')).toBeVisible();
  await services.reset();
  // Leaves the tab and returns without pressing the button for another try: coming back must be
  // enough.
  await button(page, /^Entdecken, Tab/).click();
  await button(page, /^Suche, Tab/).click();
  await expect(page.getByText('Beliebte Sendungen')).toBeVisible();
});

test('a letter brings suggestions, a word its findings to the last', async ({ page }) => {
  await openSearch(page);
  await field(page).pressSequentially('l');
  await expect(suggestion(page)).toBeVisible();
  await field(page).pressSequentially('euchtturm');
  await expect(named(page, 'Leuchtturm Kap Marien')).toBeVisible();
  await expect(button(page, 'Audios (24)')).toBeVisible();
  await expect.poll(() => getSpoken(page)).toMatch(/^\d+ Treffer$/);
  // Two requests for ten typed letters: neither the single letter nor the unfinished words were
  // searched for.
  expect(await getAsked(page)).toEqual(['/1/1', '/1/15']);

  await named(page, 'Leuchtturm Kap Marien').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(named(page, 'Die letzte Leuchtturmwärterin')).toBeInViewport({ timeout: 300 });
  }).toPass();
  await page.mouse.wheel(0, 600);
  await passTurns(page);
  // The pages begin at 1, 16 and 31 with 15 each. The extra scroll at the end must not ask for one
  // at 46.
  expect(await getAsked(page)).toEqual(['/1/1', '/1/15', '/16/15', '/31/15']);
});

test('after a slip of the finger, the findings still go on to the last', async ({
  page,
  services,
}) => {
  await openSearch(page);
  await field(page).fill('leuchtturm');
  await named(page, 'Leuchtturm Kap Marien').hover();
  // Two answers hang because each text sends two requests. The misspelt text therefore never gets
  // its findings, and the next one is answered normally.
  await services.scenario({ match: { path: PATH }, reply: { hang: true }, times: 2 });
  await field(page).fill('leuchtturmm');
  // Two requests for the right text and two for the misspelt one: from here on the new search is
  // under way.
  await expect.poll(() => getAsked(page)).toHaveLength(4);
  // While the next search runs, the findings of the last one stay and can be scrolled.
  await page.mouse.wheel(0, 20_000);
  await passTurns(page);
  await field(page).fill('leuchtturm');
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(named(page, 'Die letzte Leuchtturmwärterin')).toBeInViewport({ timeout: 300 });
  }).toPass();
});

test('findings are shown even if the first pages hold only what the app can’t show', async ({
  page,
  services,
}) => {
  await openSearch(page);
  const gallery = { mediaType: 'gallery', title: 'Bilder vom Hafen' };
  // Fills the places 1 to 30 with galleries. Of 31 findings just the last can be shown, so the app
  // has to ask for the third page by itself, as there is nothing to scroll.
  for (const start of [1, 16]) {
    const data = Array.from({ length: 15 }, (_, index) => ({
      ...gallery,
      uuid: `${start + index}`,
    }));
    const reply = { body: { data, numFound: 31 } };
    await services.scenario({ match: { path: `${PATH}/${start}/15` }, reply });
  }
  await field(page).fill('leuchtturm');
  await expect(hits(page)).toHaveCount(1);
  await expect(page.getByText(/keine Ergebnisse/)).toHaveCount(0);
});

test('a late answer to an earlier text is not shown', async ({ page, services }) => {
  await openSearch(page);
  await services.scenario({ match: { path: PATH }, reply: { delayMs: 2500 }, times: 2 });
  // Waits for this one address, and starts before the typing so that the answer can't be missed.
  const late = page.waitForResponse((response) =>
    response.url().includes('/1/15?app=orbela&q=musik'),
  );
  await field(page).fill('musik');
  // Both delayed answers are now used up, so the next text gets its findings at once and overtakes
  // them.
  await expect.poll(() => getAsked(page)).toEqual(['/1/1', '/1/15']);
  await field(page).fill('Nebelhörnchen');
  await expect(named(page, 'Leuchtturm Nebelhörnchen')).toBeVisible();
  await late;
  // The late answer has arrived, and the app gets time to handle it. Without this, the count could
  // pass before a wrong list appears.
  await passTurns(page);
  await expect(hits(page)).toHaveCount(1);
  await expect(named(page, 'Leuchtturm Nebelhörnchen')).toBeVisible();
});

test('a kind of hits can be chosen, and never hides what another text finds', async ({ page }) => {
  await openSearch(page);
  await field(page).fill('leuchtturm');
  const videos = button(page, 'Videos (7)');
  await videos.click();
  await expect(hits(page)).toHaveCount(7);
  await expect(videos).toHaveAttribute('aria-pressed', 'true');
  await videos.click();
  await expect(named(page, 'Leuchtturm Kap Marien')).toBeVisible();
  // The filter is put on again on purpose, so that the next text is typed while it is active.
  await videos.click();
  await expect(hits(page)).toHaveCount(7);
  await field(page).fill('Nebelhörnchen');
  await expect(named(page, 'Leuchtturm Nebelhörnchen')).toBeVisible();
  // Nor is its absence read out before the kinds of the new text are known.
  expect(await inApp(page, ({ device }) => device.log.announcements)).not.toContain(
    'Keine Treffer',
  );
  await field(page).fill('leuchtturm');
  await expect(named(page, 'Leuchtturm Kap Marien')).toBeVisible();
});

test('the kinds come with the findings, which stay in place when the counts are late', async ({
  page,
}) => {
  await openSearch(page);
  // Holds back the answer to /1/1 while the one to /1/15 comes through.
  const release = await hold(page, /searchDocuments\/1\/1\?/);
  await field(page).fill('leuchtturm');
  const first = named(page, 'Leuchtturm Kap Marien');
  const { y } = await settledBox(first);
  const videos = button(page, 'Videos (7)');
  // The filter and its number can be used although the other answer is still held, so they can't
  // depend on it.
  await videos.click();
  await expect(hits(page)).toHaveCount(7);
  await videos.click();
  // The wait is set up before the release, or the answer could slip through unnoticed.
  const counts = page.waitForResponse(/searchDocuments\/1\/1\?/);
  release();
  await counts;
  await passTurns(page);
  // Compared to the exact value: the late answer must not move the findings at all.
  expect((await settledBox(first)).y).toBe(y);
});

test('Escape ends a search, and the next one begins without its filter', async ({ page }) => {
  await openSearch(page);
  await field(page).click();
  await expect(suggestion(page)).toBeVisible();
  // The field is still empty here, so Escape must end the search even without a text to clear.
  await field(page).press('Escape');
  await expect(page.getByText('Beliebte Sendungen')).toBeVisible();
  await field(page).fill('leuchtturm');
  await button(page, 'Videos (7)').click();
  await expect(hits(page)).toHaveCount(7);
  // A single Escape has to take away text and findings, and the filter as well, which the next
  // search shows.
  await field(page).press('Escape');
  await expect(field(page)).toHaveValue('');
  await expect(hits(page)).toHaveCount(0);
  await field(page).fill('leuchtturm');
  await expect(named(page, 'Leuchtturm Kap Marien')).toBeVisible();
});

test('text and place are kept while a finding is open', async ({ page }) => {
  await openSearch(page);
  await field(page).fill('leuchtturm');
  await named(page, 'Leuchtturm Kap Marien').hover();
  const goal = named(page, 'Leuchtturm Letzter Heller');
  await expect(async () => {
    await page.mouse.wheel(0, 200);
    // The whole row must be in view. A click on a half hidden one would make Playwright scroll it,
    // and the place to be kept would change.
    await expect(goal).toBeInViewport({ ratio: 1, timeout: 300 });
  }).toPass();
  await goal.click();
  await expect(page).toHaveURL(/suche\/audio\//);
  await page.goBack();
  await expect(goal).toBeInViewport();
  // The first finding is out of view, which proves that the list returned to its place and didn't
  // just start at the top.
  await expect(named(page, 'Leuchtturm Kap Marien')).not.toBeInViewport();
  await expect(field(page)).toHaveValue('leuchtturm');

  // The findings of another text begin at their top.
  await field(page).fill('musik');
  await expect(named(page, 'Straßenmusik um')).toBeInViewport();
});

test('who finds nothing is shown where to go on, by mouse and by keyboard', async ({ page }) => {
  await openSearch(page);
  await field(page).fill('xylophonstimmer');
  await expect(page.getByText(/„xylophonstimmer“ wurden keine Ergebnisse/)).toBeVisible();
  await expect.poll(() => getSpoken(page)).toBe('Keine Treffer');
  // The same after a whole page was pasted by mistake.
  await field(page).fill('Xylophone stimmt man nicht. '.repeat(700));
  await expect(page.getByText(/„Xylophone stimmt .* wurden keine Ergebnisse/)).toBeVisible();
  await suggestion(page).click();
  await expect(field(page)).toHaveValue('Comedy');
  await expect(named(page, 'Comedy im Waschsalon')).toBeVisible();

  await field(page).click();
  await button(page, 'Suche löschen').click();
  // Deleting the text keeps the focus in the field, so a single Tab from there leads to the
  // suggestion.
  await expect(field(page)).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(suggestion(page)).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(named(page, 'Comedy im Waschsalon')).toBeVisible();
  // The pressed suggestion has gone.
  await expect(page.getByTestId('search-results').locator(':focus')).toBeVisible();

  await field(page).click();
  await button(page, 'Abbrechen').click();
  await expect(field(page)).toHaveValue('');
  await expect(page.getByText('Beliebte Sendungen')).toBeVisible();
});

test('a double click that ends a search begins no new one', async ({ page }) => {
  await openSearch(page);
  await field(page).fill('lied');
  // The second click lands on whatever has taken the button's place. It must not focus the field,
  // which would begin a new search.
  await button(page, 'Abbrechen').dblclick();
  await expect(page.getByText('Beliebte Sendungen')).toBeVisible();
  await expect(field(page)).not.toBeFocused();
});

test('who has started the radio by keyboard goes on at the results after a search', async ({
  page,
}) => {
  await page.clock.install();
  await openSearch(page);
  // Pressing a key focuses the button first, so the app has a control in its memory of the focus
  // before the search begins.
  await page.getByTestId('tabbar-play-button').press('Enter');
  await field(page).pressSequentially('lied');
  await expect(hits(page).first()).toBeVisible();
  await field(page).press('Enter');
  // After a moment the app looks for a control in place of one that has gone with the focus.
  await page.clock.runFor(500);
  await page.keyboard.press('Tab');
  // The Tab must lead to the first kind of findings, and not back to the play button that was used
  // before.
  await expect(button(page, /^Audios \(/)).toBeFocused();
});

test('a search that fails says so, and comes with the next try or the connection', async ({
  page,
  context,
  services,
}) => {
  await openSearch(page);
  await services.scenario({ match: { path: PATH }, reply: { status: 500 } });
  await field(page).fill('leuchtturm');
  const retry = button(page, 'Nochmal versuchen');
  await expect(retry).toBeVisible();
  await services.reset();
  await retry.click();
  await expect(named(page, 'Leuchtturm Kap Marien')).toBeVisible();
  await expect(button(page, 'Audios (24)')).toBeVisible();

  await context.setOffline(true);
  await field(page).fill('Nebelhörnchen');
  await expect(page.getByText('Keine Internetverbindung')).toBeVisible();
  // Nobody presses a button this time: the return of the connection alone must bring the findings
  // for the text typed offline.
  await context.setOffline(false);
  await expect(named(page, 'Leuchtturm Nebelhörnchen')).toBeVisible();
});

test('a search and its filter stay through a reload, also below a finding', async ({ page }) => {
  await openSearch(page);
  await field(page).fill('leuchtturm');
  await button(page, 'Videos (7)').click();
  const video = hits(page).first();
  await expect(video).toHaveAccessibleName(/Video/);
  // Read before the click and kept as a plain string, so that the first finding after the reload
  // can be compared with it.
  const title = await video.getAttribute('aria-label');
  await video.click();
  await expect(page).toHaveURL(/suche\/video\/[^/?]+$/);
  await page.reload();
  await page.getByRole('button', { name: /^Zurück/ }).click();
  await expect(page).toHaveURL(/suche$/);
  await expect(field(page)).toHaveValue('leuchtturm');
  await expect(button(page, 'Videos (7)')).toBeVisible();
  await expect(hits(page)).toHaveCount(7);
  // The same video comes first again, so not only the number of findings but also their order has
  // survived.
  await expect(hits(page).first()).toHaveAccessibleName(title ?? '');
});

test('findings seen and opened are counted with their search', async ({ page, services }) => {
  // Collects the data of every record with this name from the analytics requests so far, which is
  // why callers poll it or wait for the page first.
  const getCounted = async (name: string) =>
    getRecords(await services.requests('/analytics'))
      .filter((record) => record.name === name)
      .map(({ data }) => data);
  await openSearch(page);
  await field(page).fill('Comedy');
  await expect(hits(page)).toHaveCount(3);
  await expect
    .poll(async () => (await getCounted('internal_search_result.display')).length)
    .toBe(3);
  await named(page, 'Comedy mit Untertiteln').click();
  // The list holds exactly one record, so one click is counted once. The rank counts from 1: the
  // third of three findings has rank 3.
  await expect
    .poll(() => getCounted('internal_search_result.click'))
    .toEqual([
      expect.objectContaining({
        ise_keyword: 'Comedy',
        ise_count: 3,
        ise_click: 'Comedy mit Untertiteln',
        ise_click_rank: 3,
        ise_click_chapter2: 'Video',
        ise_click_chapter3: expect.stringMatching(/^\d\d\.\d\d\.\d{4}$/),
      }),
    ]);
  const pages = (await getCounted('page.display')).map((data) => data.page);
  // Other pages may have been counted too and the order is free; these two just have to be among
  // them.
  expect(pages).toEqual(
    expect.arrayContaining(['Orbela App_Suche_Suche', 'Orbela App_Suche_Suchschlitz']),
  );
});

test('findings below another page don’t count until they are seen', async ({ page, services }) => {
  await page.clock.install();
  // Moves the clock past the time for which records are collected, so that waiting ones are sent,
  // and then counts the displayed findings.
  const countSeen = async (): Promise<number> => {
    await page.clock.runFor(COLLECTED_MS + 2000);
    const records = getRecords(await askRequests(page, '/analytics'));
    return records.filter(({ name }) => name === 'internal_search_result.display').length;
  };
  await openSearch(page);
  await field(page).fill('Comedy');
  await named(page, 'Comedy mit Untertiteln').click();
  await expect(page).toHaveURL(/suche\/video\//);
  await page.reload();
  await services.reset();
  // The findings are mounted below the video's page. Attached is all they can be here, and it
  // makes the zero that follows meaningful.
  await expect(page.getByTestId('search-results').getByText('Comedy mit Unter')).toBeAttached();
  expect(await countSeen()).toBe(0);
  await page.goBack();
  // Each try moves the clock on again. Once the video's page has gone, all three findings must be
  // counted.
  await expect.poll(countSeen).toBe(3);
});

test('on a phone on its side, the keyboard leaves room for the findings', async ({ page }) => {
  await page.setViewportSize({ width: 667, height: 375 });
  await openSearch(page);
  await inApp(page, ({ engine }) => engine.setTextFactor(2));
  await field(page).click();
  // The lower window stands for the room that the keyboard leaves on the screen.
  await page.setViewportSize({ width: 667, height: 180 });
  // Types to whatever has the focus, so the change of size must not have taken it from the field.
  await page.keyboard.type('leuchtturm');
  await expect(button(page, 'Audios (24)')).toBeInViewport({ ratio: 1 });
  await button(page, 'Audios (24)').click();
  await expect(hits(page).first()).toHaveAccessibleName(/Leuchtturm/);
});

test('the hints in the search fields are whole at each text size', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await openApp(page);
  for (const [address, hint] of [
    ['/home/suche', 'Beiträge, Shows oder Podcasts'],
    ['/einstellungen/wetter', 'Ort hinzufügen'],
  ] as const) {
    await page.goto(address);
    const field = page.getByPlaceholder(hint);
    await field.focus();
    for (const factor of [1, 1.5, 2]) {
      await inApp(page, ({ engine }, size) => engine.setTextFactor(size), factor);
      // Tried again until the new text size has taken effect in the field.
      await expect(async () => {
        // Measures the hint on a canvas in the field's own font. With an inner width of 240 and a
        // right padding of 40, a hint of 180 leaves 20, while one of 210 gives -10 and would be
        // cut off.
        const room = await field.evaluate((input: HTMLInputElement) => {
          const { font, paddingRight } = getComputedStyle(input);
          const pen = document.createElement('canvas').getContext('2d')!;
          // Must be set before measuring, as a canvas begins with a small font of its own and
          // would give too narrow a width.
          pen.font = font;
          const { width } = pen.measureText(input.placeholder);
          return input.clientWidth - Number.parseFloat(paddingRight) - width;
        });
        expect(room).toBeGreaterThanOrEqual(0);
      }).toPass();
    }
  }
});
