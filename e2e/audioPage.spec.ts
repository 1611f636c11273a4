/*
 * Drives the page of a single audio in a browser, from unfolding its notes and jumping to a time
 * in them to playing it with the services stopped. The sample catalogue supplies ids and titles,
 * and a test that needs a special answer sets it as a scenario on the services, usually before the
 * app asks for it. What the page shows is checked through locators, while the player's state is
 * read from inside the app. Layout tests measure an element, let something happen and measure
 * again, so the order of these steps matters.
 */
import { type Page } from '@playwright/test';
import { shelf } from './catalogue';
import { expect, hold, openApp, settledBox, stopServices, test } from './fixtures';
import { getPlayer, inApp } from './inApp';

const CONTENT = '/ContentDeliveryServicev2';

/**
 * The defaults here and below only satisfy the types: with an empty list, uuid would be '' and the
 * address would name no audio.
 */
const [audio = {}] = shelf.main.episodes;
const { uuid = '', title = '', programmeName = '' } = audio;
const address = `/home/audio/${uuid}`;

const detail = (page: Page) => page.getByTestId('audio-detail');

/** Presses the last timestamp in a text, and returns it in seconds. */
const pressTime = async (page: Page, place: ReturnType<Page['getByTestId']>): Promise<number> => {
  // The pattern has to match the link's whole name, so (02:03) counts, but neither a longer time
  // nor a link that merely contains one.
  const mark = place.getByRole('link', { name: /^\(\d\d:\d\d\)$/ }).last();
  // Both pairs of digits become numbers: "(02:03)" gives 2 and 3, thus 60 * 2 + 3 = 123 seconds.
  const [minutes = 0, seconds = 0] = (await mark.innerText()).match(/\d\d/g)?.map(Number) ?? [];
  await mark.click();
  return 60 * minutes + seconds;
};

/**
 * Waits for playback first, then for the position to reach the time, because a jump takes a
 * moment. The upper limit rules out a jump to a later place: for 123 seconds, anything from 123 to
 * just under 143 passes.
 */
const expectPlayingFrom = async (page: Page, seconds: number): Promise<void> => {
  await expect.poll(async () => (await getPlayer(page)).isPlaying).toBe(true);
  await expect.poll(async () => (await getPlayer(page)).position).toBeGreaterThanOrEqual(seconds);
  expect(await getPlayer(page)).toMatchObject({ id: uuid });
  expect((await getPlayer(page)).position).toBeLessThan(seconds + 20);
};

test('an audio’s page leads to its programme and back, and plays from a time in its notes', async ({
  page,
}) => {
  await openApp(page, address);
  await expect(detail(page).getByRole('heading', { name: title })).toBeVisible();
  await detail(page).getByRole('button', { name: 'Mehr anzeigen' }).click();
  // The inner call is awaited first, so the time is already pressed when the polling begins.
  await expectPlayingFrom(page, await pressTime(page, detail(page)));
  await detail(page).getByRole('link', { name: programmeName, exact: true }).click();
  await expect(page).toHaveURL(new RegExp(`/sendung/${audio.labeledFilterUuid}`));
  await page.goBack();
  await expect(detail(page)).toBeVisible();
});

test('a long text is folded from the first frame', async ({ page }) => {
  // The script is installed before the app opens, since it has to run ahead of the page's own
  // code. It looks once per animation frame until the audio's detail exists.
  await page.addInitScript(() => {
    const look = (): void => {
      const content = document.querySelector('[data-testid="audio-detail"]');
      // While there is no detail this is true as well, because undefined differs from null. That
      // does no harm, as the value is stored only once the detail is found.
      const isFolded = content?.querySelector('[aria-label="Mehr anzeigen"]') !== null;
      // Storing the result also ends the loop, so a text that is folded a frame later still counts
      // as unfolded.
      if (content) Object.assign(globalThis, { isFolded });
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
  await openApp(page, address);
  await expect(detail(page).getByRole('button', { name: 'Mehr anzeigen' })).toBeVisible();
  expect(await page.evaluate('isFolded')).toBe(true);
});

test('selecting a text right above the player doesn’t move the page', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await openApp(page, address);
  const notes = detail(page).getByText(audio.teaserText?.[0] ?? '');
  const player = await settledBox(page.getByTestId('mini-player'));
  // The wheel scrolls whatever lies under the pointer, so the pointer has to be over the detail
  // first.
  await detail(page).hover();
  // Brings the text's top edge to 40 pixels above the player's. With the text at 900 and the
  // player at 700, the page scrolls by 240 and the text ends up at 660.
  await page.mouse.wheel(0, (await settledBox(notes)).y + 40 - player.y);
  const { x, y } = await settledBox(notes);
  await page.mouse.move(x + 2, y + 5);
  await page.mouse.down();
  // Moving in steps sends several mouse events, as a real drag does. The button stays down to the
  // end, so the position is compared while the selection is still going on.
  await page.mouse.move(x + 60, y + 5, { steps: 5 });
  // Makes sure that the drag has really selected something; otherwise an unmoved page would prove
  // nothing.
  await expect.poll(() => page.evaluate(() => String(getSelection()).length)).toBeGreaterThan(3);
  expect((await settledBox(notes)).y).toBe(y);
});

test('a slow programme’s card doesn’t move the audios below it', async ({ page, services }) => {
  const path = `${CONTENT}/getDocumentByUuid/${audio.labeledFilterUuid}`;
  await services.scenario({ match: { path }, reply: { delayMs: 5000 } });
  await openApp(page, address);
  const below = page.getByRole('heading', { name: 'Empfohlene Inhalte' });
  const { y } = await settledBox(below);
  const card = detail(page).getByRole('link', { name: programmeName, exact: true });
  // Shows that the position above was measured before the card arrived. Only then does the
  // comparison at the end cover the moment of its appearance.
  await expect(card).toBeHidden();
  await expect(card).toBeVisible();
  expect((await settledBox(below)).y).toBe(y);
});

test('a long word in the programme’s name doesn’t run under the button beside it', async ({
  page,
  services,
}) => {
  const name = 'Donaudampfschifffahrtsgesellschaft';
  await services.scenario({ documents: { [audio.labeledFilterUuid ?? '']: { title: name } } });
  await openApp(page, address);
  const card = detail(page).getByRole('link', { name });
  const [around, text] = [await settledBox(card), await settledBox(card.getByText(name))];
  // Compares the right edges: in a card that starts at 20 and is 200 wide, the word may reach 220
  // at most.
  expect(text.x + text.width).toBeLessThanOrEqual(around.x + around.width);
});

test('keys that reach a link further down unfold the text around it', async ({ page }) => {
  await openApp(page, address);
  await expect(detail(page).getByRole('button', { name: 'Mehr anzeigen' })).toBeVisible();
  const link = detail(page)
    .getByRole('link', { name: /^\(\d\d:\d\d\)$/ })
    .last();
  // A key comes before the scripted focus, because browsers judge by the last input whether a
  // focus came from the keyboard.
  await page.keyboard.press('Tab');
  await link.focus();
  await expect(detail(page).getByRole('button', { name: 'Weniger anzeigen' })).toBeVisible();
  await expect(link).toBeInViewport();
});

// The second case presses Tab seven more times without waiting, so the focus moves on while the
// text may still be unfolding.
for (const [name, further] of [
  ['its link', 0],
  ['what quick keys reach meanwhile', 7],
] as const) {
  test(`a text that unfolds leaves ${name} above the bars`, async ({ page }) => {
    await page.setViewportSize({ width: 320, height: 568 });
    await openApp(page, address);
    // Doubled text in a small window leaves little room above the player, which makes it likelier
    // that a focused link ends up behind it.
    await inApp(page, ({ engine }) => engine.setTextFactor(2));
    const link = detail(page)
      .getByRole('link', { name: /^\(\d\d:\d\d\)$/ })
      .first();
    // Step by step, because each stop scrolls the page a little.
    await expect(async () => {
      // A failed check repeats the whole block, so each attempt presses Tab once more until the
      // link has the focus. The tiny timeout and interval keep the many attempts short.
      await page.keyboard.press('Tab');
      await expect(link).toBeFocused({ timeout: 1 });
    }).toPass({ intervals: [1] });
    for (let step = 0; step < further; step += 1) await page.keyboard.press('Tab');
    await expect(detail(page).getByRole('button', { name: 'Weniger anzeigen' })).toBeVisible();
    const player = await settledBox(page.getByTestId('mini-player'));
    await expect
      .poll(async () => {
        // The focused element is looked up anew in each attempt, and its lower edge has to come to
        // lie above the player's upper one. Polling gives the page time to finish scrolling.
        const { y, height } = await settledBox(detail(page).locator(':focus'));
        return y + height;
      })
      .toBeLessThan(player.y);
  });
}

/** Presses the button, and delays the file until the progress ring is visible. */
const keepOffline = async (page: Page): Promise<void> => {
  // The hold has to be in place before the press, or the file could arrive before the ring is ever
  // seen.
  const release = await hold(page, '**/media/audio/**');
  await detail(page).getByText('Offline bereitstellen').click();
  const ring = detail(page).getByRole('button', { name: 'Offline-Audio Bereitstellung stoppen' });
  await expect(ring).toBeVisible();
  // Checked while the file is still held, so the message can't be announced ahead of the download.
  await expect(page.getByText('Audio offline verfügbar')).toHaveCount(0);
  release();
  await expect(page.getByText('Audio offline verfügbar')).toBeVisible();
  await expect(detail(page).getByText('Offline entfernen')).toBeVisible();
};

test('audios kept offline say what they take, and open, play and jump without services', async ({
  page,
  services,
}) => {
  const [kept, other] = shelf.lighthouses.episodes;
  await openApp(page, `/home/audio/${kept?.uuid}`);
  await keepOffline(page);
  // The second audio is kept through the library directly, without its page, so the list has two
  // downloads to account for.
  await inApp(page, ({ library }, id = '') => library.download(id), other?.uuid);
  await page.getByTestId('burger-icon').last().click();
  await page.getByRole('button', { name: 'Gemerkte Audios' }).click();
  await expect(
    page.getByText('Offline verfügbare Folgen belegen 2 MB Speicher', { exact: true }),
  ).toBeVisible();
  await page.getByTestId('saved-audios').getByRole('link', { name: kept?.title }).click();
  await expect(detail(page).getByText('Offline entfernen').last()).toBeVisible();

  await stopServices(page, services);
  // Reloading drops everything held in memory, so what appears from here on has to come from what
  // the browser has stored.
  await page.reload();
  await expect(detail(page).getByRole('heading', { name: kept?.title })).toBeVisible();
  // A blob address points to data inside the browser, so the picture doesn't depend on the
  // network.
  await expect(detail(page).locator('img').first()).toHaveAttribute('src', /^blob:/);
  await expect(detail(page).getByRole('link', { name: /^Zum Podcast/ })).toHaveCount(0);
  await detail(page).getByRole('button', { name: 'Abspielen' }).click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ id: kept?.uuid, isPlaying: true });
  await inApp(page, ({ engine }) => engine.seekToTime(60));
  // Strictly more than 60 means that the audio runs on after the jump, not just that the position
  // was set.
  await expect.poll(async () => (await getPlayer(page)).position).toBeGreaterThan(60);
  expect((await getPlayer(page)).isPlaying).toBe(true);
});

test('a page without its audio says why', async ({ page, services }) => {
  await services.scenario({ match: { path: `${CONTENT}/getDocumentBy` }, reply: { status: 500 } });
  await openApp(page, address);
  const notice = page.getByRole('alert').filter({ hasText: 'Fehler beim Laden der Inhalte' });
  await expect(notice).toBeVisible();
  // The services have to answer normally again before the button is pressed, or the second attempt
  // would fail like the first.
  await services.reset();
  await page.getByRole('button', { name: 'Nochmal versuchen' }).last().click();
  await expect(detail(page)).toBeVisible();

  await page.goto('/home/audio/gone');
  await expect(page.getByText('Nicht mehr verfügbar')).toBeVisible();
  // The same page has to change its explanation without a reload once the connection is gone.
  await inApp(page, ({ device }) => device.connection('none'));
  await expect(page.getByText('Keine Internetverbindung').last()).toBeVisible();
});

test('an audio that was withdrawn while its card was open says so', async ({ page, services }) => {
  await openApp(page, `/home/sendung/${audio.labeledFilterUuid}`);
  const card = page.getByTestId('programme-list').getByRole('link', { name: title }).first();
  await expect(card).toBeVisible();
  // Set only after the card is visible, because the list has to load while the audio still exists.
  await services.scenario({ match: { path: `${CONTENT}/getDocumentBy` }, reply: { status: 404 } });
  await card.click();
  await expect(page.getByRole('alert').filter({ hasText: 'Nicht mehr verfügbar' })).toBeVisible();
  await expect(detail(page)).toHaveCount(0);
});

test('a time in the full player’s text moves the audio, and is counted', async ({
  page,
  services,
}) => {
  // One time stands in brackets and one doesn't, and the tags must not show up in the text. The
  // bracketed one is 2 * 60 + 3 = 123 seconds.
  const teaserText = ['Das <b>Beste</b> ab (02:03), sonst nicht 01:00.'];
  await services.scenario({ documents: { [uuid]: { teaserText } } });
  await openApp(page);
  await inApp(page, ({ engine }, id) => engine.playDocument(id), uuid);
  await page.getByTestId('mini-player').click();
  const text = page.getByTestId('maxi-player-teaser');
  await expect(text.getByText('Das Beste ab (02:03), sonst nicht 01:00.')).toBeVisible();
  await text.getByRole('link', { name: '(02:03)' }).click();
  await expectPlayingFrom(page, 123);
  // Turns all recorded bodies into one string, so the search below needs no knowledge of which
  // request carries the mark. The bodies have to be objects, since quotes inside a string would be
  // escaped.
  const getMarks = async () =>
    JSON.stringify((await services.requests('/analytics')).map(({ body }) => body));
  await expect.poll(getMarks).toContain('"av_jumpmark":"(02:03)"');
});

test('a link in a text is underlined up to its last word in each line', async ({ page }) => {
  await openApp(page, address);
  await detail(page).getByRole('button', { name: 'Mehr anzeigen' }).click();
  const link = detail(page).getByRole('link', { name: programmeName, exact: true });
  /** The widths of the spaces at which a narrow line breaks. */
  const widths = await link.evaluate((element) => {
    element.closest<HTMLElement>('div[dir]')!.style.width = '6em';
    const text = document.createTreeWalker(element, NodeFilter.SHOW_TEXT).nextNode()!;
    // Measures a single character. Both neighbours of a space are measured too, so the link's text
    // must not begin or end with one: the range would leave the text and throw.
    const boxOf = (place: number): DOMRect => {
      const letter = document.createRange();
      letter.setStart(text, place);
      letter.setEnd(text, place + 1);
      return letter.getBoundingClientRect();
    };
    // A line breaks at a space when the character after it lies lower than the one before it. Only
    // the widths of such spaces are kept; the empty list drops everything else.
    return Array.from(text.textContent ?? '').flatMap((letter, place) =>
      letter === ' ' && boxOf(place + 1).top > boxOf(place - 1).top ? boxOf(place).width : [],
    );
  });
  // If the link didn't wrap, there would be no space to judge, and the maximum of nothing is
  // -Infinity. This check names that cause.
  expect(widths.length).toBeGreaterThan(0);
  expect(Math.max(...widths)).toBe(0);
});

test('after a link that fills its line, the next line begins at the edge', async ({ page }) => {
  await openApp(page, address);
  await detail(page).getByRole('button', { name: 'Mehr anzeigen' }).click();
  const link = detail(page).getByRole('link', { name: 'studio@funkhaus.example' });
  const indent = await link.evaluate((element) => {
    const paragraph = element.closest<HTMLElement>('div[dir]')!;
    // A space still fits behind the link, but no word.
    paragraph.style.width = `${element.getBoundingClientRect().width + 12}px`;
    const text = element.nextElementSibling!.firstChild!;
    const next = document.createRange();
    // Selects the first character after the space, from offset 1 to 2. If the space were carried
    // over to the new line, this character would be indented by its width.
    next.setStart(text, ' '.length);
    next.setEnd(text, ' o'.length);
    return next.getBoundingClientRect().left - paragraph.getBoundingClientRect().left;
  });
  expect(indent).toBe(0);
});
