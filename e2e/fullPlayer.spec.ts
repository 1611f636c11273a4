/*
 * Drives the app in a browser and checks its large player: layout at many window sizes, titles,
 * sleep timer, casting, links and pictures. The tests put the app into a state from inside,
 * through callbacks that inApp gives the engine and the device, and read the outcome from outside,
 * by role, test id and box, or through getPlayer. The page has to be loaded with openApp before
 * openPlayer can click the mini player. Playback and layout change with a delay, so results are
 * awaited with retrying expectations or polls, while single reads serve where a value must already
 * hold. A faked clock or a replaced browser class has to be in place before openApp.
 */
import { type Page } from '@playwright/test';
import { allStreamsOf } from '../services/data/streams';
import { episode } from './catalogue';
import { expect, openApp, settledBox, test } from './fixtures';
import { getPlayer, inApp } from './inApp';

/**
 * Takes the first stream of the station that has this type, so the tests hold no uuid of their
 * own.
 */
const streamOf = (type: string): string =>
  allStreamsOf('orbela').find(({ streamType }) => streamType === type)?.uuid ?? '';

/**
 * The order of the entries matters where they are run in turn: the earlier minute is reached by
 * seeking, so the live stream before it must already be playing. The functions may use playStream
 * and player, declared further down, because they run only after the whole module has loaded.
 */
const play = {
  'a live stream': (page: Page) => playStream(page, streamOf('live')),
  // Its pill "LIVE" is wider then.
  'an earlier minute of it': async (page: Page) => {
    await inApp(page, ({ engine }) => engine.seekByTime(-600));
    // The button for skipping forward becoming usable is taken as the sign that the jump back has
    // arrived.
    await expect(player(page).getByLabel('15 Sekunden vor spulen')).toBeEnabled();
  },
  'a loop': (page: Page) => playStream(page, streamOf('loop')),
  'an audio': (page: Page) => inApp(page, ({ engine }, id) => engine.playDocument(id), episode),
};

/**
 * The uuid travels as an argument that the callback receives second. The callback runs in the
 * browser, where variables of the test don't exist.
 */
const playStream = (page: Page, uuid: string) =>
  inApp(page, ({ engine }, id) => engine.playStream(id), uuid);

const player = (page: Page) => page.getByTestId('maxi-player');

const openPlayer = async (page: Page): Promise<void> => {
  await page.getByTestId('mini-player').click();
  // The opening player moves the focus there, a moment later than a quick machine goes on.
  await expect(page.getByTestId('maxi-player-lines')).toBeFocused();
};

/** Finds buttons and texts that overlap or extend beyond the window, and returns their names. */
const findCollisions = (page: Page): Promise<string[]> =>
  player(page).evaluate(async (root) => {
    // Five frames let a changed text size or a new title reach the layout before anything is
    // measured.
    for (let frame = 0; frame < 5; frame += 1) await new Promise(requestAnimationFrame);
    // Plain edges instead of a DOMRect, because clipping moves each edge on its own.
    type Box = { element: Element; left: number; top: number; right: number; bottom: number };

    /** The visible part of an element, because scrolling texts are longer than their frame. */
    const getVisibleBox = (element: Element): Box => {
      let { left, top, right, bottom } = element.getBoundingClientRect();
      // Climbs from the element towards the player and stops before the player itself, whose own
      // frame therefore clips nothing. The loop header has no step; the last line of the body
      // moves on.
      for (let parent = element.parentElement; parent && parent !== root;) {
        if (getComputedStyle(parent).overflowX !== 'visible') {
          const frame = parent.getBoundingClientRect();
          // Keeps the intersection with the frame. A text from 0 to 500 in a frame from 20 to 220
          // becomes 20 to 220. One from 300 to 500 in a frame from 0 to 200 gets left 300 and
          // right 200, a negative width that the size filter below drops.
          [left, top] = [Math.max(left, frame.left), Math.max(top, frame.top)];
          [right, bottom] = [Math.min(right, frame.right), Math.min(bottom, frame.bottom)];
        }
        parent = parent.parentElement;
      }
      return { element, left, top, right, bottom };
    };

    // Uses || so that an empty label or text also falls through to the next choice, ending at the
    // tag name.
    const nameOf = ({ element }: Box): string =>
      element.getAttribute('aria-label') || element.textContent || element.tagName;
    // Elements with a dir attribute stand for the texts. The teaser rail is left out, and so is
    // whatever has at most one pixel of visible width or height, such as the copy of a scrolling
    // text that is out of its frame.
    const boxes = [...root.querySelectorAll('button, [role="button"], [role="slider"], [dir]')]
      .filter((element) => !element.closest('[data-testid="teaser-rail"]'))
      .map(getVisibleBox)
      .filter(({ left, top, right, bottom }) => right - left > 1 && bottom - top > 1);
    // A button and the text inside it overlap by nature, so nested elements don't count. Others
    // collide only if they share more than half a pixel in both directions: 0 to 100 beside 99.7
    // to 150 shares 0.3 and passes as rounding.
    const collide = (a: Box, b: Box): boolean =>
      !a.element.contains(b.element) &&
      !b.element.contains(a.element) &&
      Math.min(a.right, b.right) - Math.max(a.left, b.left) > 0.5 &&
      Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top) > 0.5;

    // Comparing each box only with those after it reports a pair once. Only the left and right
    // edges of the window are checked here, since the player's content may continue below the
    // window; the tests check the height for the controls that must be in reach.
    return boxes.flatMap((box, index) => [
      ...(box.left < 0 || box.right > innerWidth ? [`${nameOf(box)} leaves the window`] : []),
      ...boxes
        .slice(index + 1)
        .filter((other) => collide(box, other))
        .map((other) => `${nameOf(box)} × ${nameOf(other)}`),
    ]);
  });

for (const [width, height] of [
  [1024, 768],
  [800, 630],
  [390, 667],
  [360, 640],
  [844, 390],
  [320, 568],
  // A phone whose browser shows pages at twice their size.
  [195, 422],
] as const) {
  test.describe(`${width} × ${height}`, () => {
    test.use({ viewport: { width, height } });

    for (const factor of [1, 2]) {
      test(`with text factor ${factor}, no control lies over another, and all are in reach`, async ({
        page,
      }) => {
        await openApp(page);
        await openPlayer(page);
        await inApp(page, ({ engine }, value) => engine.setTextFactor(value), factor);
        // The states follow one another in the same open player, so leftovers of one state would
        // show up in the next. The state's name goes along as the message, which tells in a
        // failure which of them broke.
        for (const [state, start] of Object.entries(play)) {
          await start(page);
          await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
          expect(await findCollisions(page), state).toEqual([]);
          // A ratio of 1 asks for the whole button; without it, a single visible pixel would be
          // enough.
          for (const id of ['play-button', 'sleeptimer-button', 'cast-button', 'close-player']) {
            await expect(player(page).getByTestId(id), state).toBeInViewport({ ratio: 1 });
          }
          // all() takes what matches at this moment and may find nothing, so a state that shows
          // neither label passes without a check.
          for (const label of await player(page)
            .getByText(/^(LIVE|5m)$/)
            .all()) {
            await expect(label, state).toBeInViewport({ ratio: 1 });
          }
        }
        // A connected device adds its name to the player, here a long word, so the collisions are
        // looked for once more.
        await inApp(page, ({ device }) => device.cast.connect('Wohnzimmerlautsprecher'));
        await expect(page.getByTestId('cast-device')).toBeVisible();
        expect(await findCollisions(page), 'cast device').toEqual([]);
      });
    }
  });
}

test.describe('a tablet on its side', () => {
  test.use({ viewport: { width: 1024, height: 768 } });

  test('the next title moves no button, and the longest none out of sight', async ({
    page,
    services,
  }) => {
    await openApp(page);
    await openPlayer(page);
    await inApp(page, ({ engine }) => engine.setTextFactor(2));
    const playButton = player(page).getByTestId('play-button');
    // The title doubles as the id, which makes each call a different track. The box is read only
    // after the new title is shown, or it could still belong to the layout of the last one.
    const showTitle = async (title: string) => {
      const url = `${services.url}/media/audio/talk/600/1.mp3`;
      await inApp(page, ({ engine }, track) => engine.playTrack(track), {
        id: title,
        title,
        artist: 'Orbela am Morgen',
        url,
      });
      await expect(player(page).getByTestId('maxi-player-lines')).toContainText(title);
      return settledBox(playButton);
    };
    const place = await showTitle('Kurz');
    // A short and a longer title must leave the button at exactly the same place. The very long
    // one after it may move the button, but not out of the window.
    expect(await showTitle('Meine Mutter träumt auf Türkisch')).toEqual(place);
    await showTitle('Die große Reportage über Donaudampfschifffahrtskapitäne '.repeat(5).trim());
    await expect(playButton).toBeInViewport({ ratio: 1 });
  });

  test('shows long lines whole', async ({ page, services }) => {
    await openApp(page);
    await openPlayer(page);
    const title = 'Warum der Rhein im Sommer weniger Wasser führt und was das bedeutet';
    const artist = 'Orbela am Morgen mit Leyla Sahin und Tarek Mansour';
    await inApp(page, ({ engine }, track) => engine.playTrack(track), {
      id: 'long',
      uuid: 'long',
      title,
      artist,
      url: `${services.url}/media/audio/talk/600/1.mp3`,
    });
    const lines = player(page).getByTestId('maxi-player-lines');
    // The list of texts below is read without waiting, so the title has to be there first, or an
    // empty list would pass.
    await expect(lines).toContainText(title);
    for (const factor of [1, 2]) {
      await inApp(page, ({ engine }, value) => engine.setTextFactor(value), factor);
      expect(await findCollisions(page)).toEqual([]);
      // scrollWidth and clientWidth are whole numbers, so one pixel of difference can come from
      // rounding: 301 in a width of 300 passes, 302 is reported as cut.
      const cut = await lines
        .locator('[dir]')
        .evaluateAll((texts) =>
          texts
            .filter((text) => text.scrollWidth > text.clientWidth + 1)
            .map((text) => text.textContent),
        );
      expect(cut).toEqual([]);
    }
  });
});

test('in a window that grows to a tablet’s the controls move beside the picture', async ({
  page,
}) => {
  await openApp(page);
  await openPlayer(page);
  const picture = player(page).getByTestId('player-artwork');
  const playButton = player(page).getByTestId('play-button');
  // Beside means that the picture's right edge lies before the button's left one: a picture at 40
  // that is 300 wide ends at 340, so a button at 380 is beside it and one at 200 is not.
  const isBeside = async (): Promise<boolean> => {
    const [left, right] = [await settledBox(picture), await settledBox(playButton)];
    return left.x + left.width < right.x;
  };
  // Makes sure that the test starts in the other layout; otherwise the poll after the resize would
  // prove nothing.
  expect(await isBeside()).toBe(false);
  await page.setViewportSize({ width: 1024, height: 768 });
  await expect.poll(isBeside).toBe(true);
  // An element that is taken out of the document loses the focus, so the lines must live on when
  // the layout changes.
  await expect(page.getByTestId('maxi-player-lines')).toBeFocused();
  // The texts below begin at the picture's edge, so the column is no wider than the picture.
  await page.setViewportSize({ width: 1920, height: 1080 });
  await expect.poll(async () => (await settledBox(picture)).width).toBe(600);
});

test('a tablet’s window that becomes low still shows the controls, on a busy device, too', async ({
  page,
}) => {
  // An init script runs only in documents loaded after it was added, so it comes before openApp.
  await page.addInitScript(() => {
    // Keeps the browser's own class in a local name, because the global one is replaced on the
    // next line by a class that extends it.
    const { ResizeObserver } = globalThis;
    globalThis.ResizeObserver = class extends ResizeObserver {
      constructor(report: ResizeObserverCallback) {
        // Each report reaches the app 300 ms late, as on a device that is busy. The expectation at
        // the end retries and so outlasts the delay.
        super((...changes) => void setTimeout(() => report(...changes), 300));
      }
    };
  });
  await page.setViewportSize({ width: 1366, height: 1024 });
  await openApp(page);
  await openPlayer(page);
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(player(page).getByTestId('play-button')).toBeInViewport({ ratio: 1 });
});

test('the next title begins at its first word, however far the last one has moved', async ({
  page,
  services,
}) => {
  const url = `${services.url}/media/audio/talk/600/1.mp3`;
  const getTrack = (title: string) => ({ id: title, title, artist: 'Orbela', url });
  await openApp(page);
  await openPlayer(page);
  const last = 'Die große Reportage über Donaudampfschifffahrtskapitäne';
  await inApp(page, ({ engine }, track) => engine.playTrack(track), getTrack(last));
  // The left edge of the lines is where a title begins. The test goes on once the watched copy has
  // moved more than 20 pixels to the left of it, so the next title would inherit a visible shift
  // if the movement weren't reset.
  const { x } = await settledBox(page.getByTestId('maxi-player-lines'));
  // The copies before it are out of sight.
  const line = player(page).getByText(last).nth(2);
  await expect.poll(async () => (await line.boundingBox())?.x).toBeLessThan(x - 20);

  // Waiting and measuring happen in one callback in the page. With a round trip to the test
  // between them, the first frame of the new title would be over.
  const distance = await inApp(
    page,
    async ({ engine }, track) => {
      const lines = document.querySelector('[data-testid="maxi-player-lines"]')!;
      // Not awaited, because the title may appear before the promise settles and the first frame
      // counts.
      void engine.playTrack(track);
      // The browser is about to draw the new title for the first time.
      while (!lines.textContent.includes(track.title)) await new Promise(requestAnimationFrame);
      const start = lines.getBoundingClientRect().x;
      // A scrolling title has several copies side by side, so the nearest one decides. If none
      // were found, Math.min would return Infinity and the expectation would fail.
      const ways = [...lines.querySelectorAll('[dir]')]
        .filter(({ textContent }) => textContent === track.title)
        .map((copy) => Math.abs(copy.getBoundingClientRect().x - start));
      return Math.min(...ways);
    },
    getTrack('Noch eine Reportage über ganz andere Kapitäne und ihre Schiffe'),
  );
  expect(distance).toBeLessThan(5);
});

test('the sleep timer counts down, can be changed and called off, and pauses', async ({ page }) => {
  // Has to precede openApp, so that the app's timers and dates use the faked clock from the start.
  await page.clock.install();
  await openApp(page);
  await play['an audio'](page);
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
  await openPlayer(page);
  const button = page.getByTestId('sleeptimer-button');
  const choose = async (name: string): Promise<void> => {
    await button.click();
    // Without exact, "5 Minuten" would also match "15 Minuten". The count of 0 afterwards waits
    // for the choices to close, so they can't cover the next click.
    await page.getByRole('button', { name, exact: true }).click();
    await expect(page.getByRole('button', { name, exact: true })).toHaveCount(0);
  };
  await choose('1 Stunde');
  // The faked clock runs on after its installation, so up to ten seconds may have passed. The
  // pattern is tied only to the end, because other text may stand before the time.
  await expect(button).toHaveText(/(60:00|59:5\d)$/);
  await choose('Deaktivieren');
  await expect(button).not.toHaveText(/:/);
  await choose('5 Minuten');
  await expect(button).toHaveText(/(5:00|4:5\d)$/);
  await page.clock.fastForward(4 * 60_000);
  await expect(button).toHaveText(/(1:00|0:5\d)$/);
  expect(await getPlayer(page)).toMatchObject({ isPlaying: true });
  // Opens the choices again before the timer ends, to watch them while it does.
  await button.click();
  const nextChoice = page.getByRole('button', { name: '15 Minuten', exact: true });
  await expect(nextChoice).toBeInViewport({ ratio: 1 });
  const place = await settledBox(nextChoice);
  // The fifth minute after the four above: the timer of five minutes runs out here.
  await page.clock.fastForward(60_000);
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPaused: true });
  await expect(button).not.toHaveText(/:/);
  // The options must not move when the timer ends, or the listener could press the wrong one.
  expect(await settledBox(nextChoice)).toEqual(place);
  await nextChoice.click();
  await expect(button).toHaveText(/(15:00|14:5\d)$/);
});

for (const name of ['a live stream', 'an audio'] as const) {
  test(`the sleep timer pauses ${name} on the second while the device sleeps`, async ({ page }) => {
    await page.clock.install();
    await openApp(page);
    await play[name](page);
    await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
    await openPlayer(page);
    await page.getByTestId('sleeptimer-button').click();
    const now = await page.evaluate(() => Date.now());
    // However long a busy machine takes for the tap.
    await page.clock.setFixedTime(now);
    await page.getByRole('button', { name: '1 Stunde', exact: true }).click();
    await expect(page.getByTestId('sleeptimer-button')).toHaveText(/60:00$/);
    // From here on no timer of the app fires: only the player's events continue.
    await page.clock.pauseAt(now + 1000);
    // One hour in milliseconds after the moment of the tap, matching the choice made above.
    const end = now + 3_600_000;
    // Changes the date without firing timers. Two seconds before the end the player gets a real
    // second of events, in which it must not pause yet.
    await page.clock.setSystemTime(end - 2000);
    await page.waitForTimeout(1000);
    expect(await getPlayer(page)).toMatchObject({ isPlaying: true });
    await page.clock.setSystemTime(end);
    await expect.poll(() => getPlayer(page)).toMatchObject({ isPaused: true });
  });
}

test('the sleep timer also ends what another tab plays', async ({ page, context }) => {
  await page.clock.install();
  await openApp(page);
  await openPlayer(page);
  await page.getByTestId('sleeptimer-button').click();
  await page.getByRole('button', { name: '5 Minuten', exact: true }).click();
  await expect(page.getByTestId('sleeptimer-button')).toHaveText(/(5:00|4:5\d)$/);
  // A page of the same context is another tab of the same browser profile and shares its storage.
  // It opens after the timer was set, so the tab that starts playing isn't the one in which the
  // listener chose the time.
  const other = await context.newPage();
  await other.goto('/');
  await play['an audio'](other);
  await expect.poll(() => getPlayer(other)).toMatchObject({ isPlaying: true });
  await page.clock.fastForward(5 * 60_000);
  await expect.poll(() => getPlayer(other)).toMatchObject({ isPaused: true });
});

test('the cast button finds a device, names it while connected, and lets it go', async ({
  page,
}) => {
  await openApp(page);
  await play['an audio'](page);
  await openPlayer(page);
  await player(page).getByRole('button', { name: 'Verfügbare Geräte' }).click();
  // The second press of a double click must not close the dialog that the first one opened.
  await page.getByRole('button', { name: 'Option 2 von 2 Chromecast' }).dblclick();
  await page.getByRole('button', { name: 'Testgerät' }).click();
  await expect(page.getByTestId('cast-device')).toHaveText('Testgerät');
  await expect(page.getByText('Streamen auf')).toHaveCount(0);
  // A locator is looked up anew at each use, so it finds the button as long as its name tells of
  // this connection.
  const device = player(page).getByRole('button', {
    name: 'Folgendes Gerät aktiv: Chromecast, Testgerät',
  });
  // After the dialog has closed, the focus must be back on the cast button, or the keyboard would
  // lose its place.
  await expect(device).toBeFocused();
  await device.click();
  await page.getByRole('button', { name: 'Verbindung trennen' }).click();
  await expect(page.getByTestId('cast-device')).toHaveCount(0);
  await expect.poll(() => getPlayer(page)).toMatchObject({ isCasting: false });
  // A device that leaves by itself takes its dialog along.
  await inApp(page, ({ device }) => device.cast.connect('Küche'));
  await player(page).getByRole('button', { name: 'Chromecast, Küche' }).click();
  await expect(page.getByText('Verbunden')).toBeVisible();
  await inApp(page, ({ device }) => device.cast.disconnect());
  await expect(page.getByText('Verbunden')).toHaveCount(0);
  await player(page).getByRole('button', { name: 'Verfügbare Geräte' }).click();
  await expect(page.getByText('Streamen auf')).toBeVisible();
  // When no device can be reached any more, the open dialog and the button that led to it both go.
  await inApp(page, ({ device }) => device.cast.setAvailable(false));
  await expect(page.getByText('Streamen auf')).toHaveCount(0);
  await expect(page.getByTestId('cast-button')).toHaveCount(0);
});

test('what the keyboard reaches isn’t faded out with the end of the page', async ({ page }) => {
  await openApp(page);
  await openPlayer(page);
  const contact = player(page).getByRole('button', { name: 'JETZT KONTAKTIEREN' });
  const fade = 24;
  // The distance from the button's lower edge to the window's, negative if it reaches below. In a
  // window of 667, a button at 620 that is 40 high leaves 7, which is less than the fade.
  const getSpaceBelow = async (): Promise<number> => {
    const { y, height } = await settledBox(contact);
    return page.viewportSize()!.height - y - height;
  };
  // The button has to begin within the faded strip, so that the focus has something to correct.
  expect(await getSpaceBelow()).toBeLessThan(fade);
  await contact.focus();
  expect(await getSpaceBelow()).toBeGreaterThanOrEqual(fade);
});

test('a time in an audio’s text leads there; in a stream’s it is a time of day', async ({
  page,
}) => {
  await openApp(page);
  await openPlayer(page);
  await play['an audio'](page);
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
  const times = player(page).getByTestId('maxi-player-teaser').getByRole('link', { name: /:/ });
  // Reads the minutes and seconds from the link's own text, so the test depends on no particular
  // episode: "12:34" gives 12 and 34, hence the place 754. The position is then compared with "at
  // least", because playback goes on.
  const [minutes = 0, seconds = 0] = (await times.first().innerText()).match(/\d+/g)!.map(Number);
  await times.first().click();
  const place = 60 * minutes + seconds;
  await expect.poll(async () => (await getPlayer(page)).position).toBeGreaterThanOrEqual(place);

  await inApp(page, ({ engine }) =>
    engine.playTrack({
      id: 'loop-evening',
      url: '/media/none.mp3',
      streamType: 'loop',
      teaserTitle: 'Abend',
      teaserText: ['Konzert (20:15)'],
    }),
  );
  // The new text must be there before the links are counted; the count of 0 then speaks about this
  // text.
  await expect(player(page).getByText('Konzert (20:15)')).toBeVisible();
  await expect(times).toHaveCount(0);
});

test('without a guide no headline stands alone where the programme’s text would be', async ({
  page,
  services,
}) => {
  // Set before the app opens, so that its first request for the guide already fails.
  await services.scenario({ match: { path: '/radioapi/orbela/guide' }, reply: { status: 500 } });
  await openApp(page);
  await play['a live stream'](page);
  await openPlayer(page);
  // Waits until the player shows the live stream's controls, since a count of 0 would also hold
  // before anything was drawn.
  await expect(player(page).getByRole('button', { name: 'Playlist anzeigen' })).toBeVisible();
  await expect(player(page).getByTestId('maxi-player-teaser')).toHaveCount(0);
});

for (const [name, width, height] of [
  ['a phone', 390, 844],
  ['a tablet on its side', 1024, 768],
] as const) {
  test(`on ${name} each offer stands there once, and a live programme can be written to`, async ({
    page,
  }) => {
    await page.setViewportSize({ width, height });
    await openApp(page);
    await play['an audio'](page);
    await openPlayer(page);
    const message = player(page).getByRole('button', { name: 'Nachricht senden' });
    await expect(message).toHaveCount(1);
    // On the station's black ground, a black button would look like a text.
    await expect(message).not.toHaveCSS('background-color', 'rgb(0, 0, 0)');
    await play['a live stream'](page);
    const contact = player(page).getByRole('button', { name: 'Jetzt kontaktieren' });
    await expect(contact).not.toHaveCSS('background-color', 'rgb(0, 0, 0)');
    await contact.click();
    await expect(page).toHaveURL(/\/messenger/);
    // The player stays in the document behind the messenger, but inert, so neither focus nor
    // clicks reach it. Only the presence of the attribute is checked.
    await expect(player(page)).toHaveAttribute('inert');
  });
}

test('a jump within the past of a live stream leaves its picture, however long it loads', async ({
  page,
  services,
}) => {
  await openApp(page);
  await play['a live stream'](page);
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
  await openPlayer(page);
  await play['an earlier minute of it'](page);
  const picture = player(page).getByTestId('player-artwork').locator('img');
  await expect(picture).toHaveAttribute('src', /radio-livestream/);
  // Notes the address of the shown picture in each frame, beginning at once with the present one.
  // A set keeps each address once, so a size of 1 means that no other picture appeared even
  // briefly. It hangs on globalThis to be readable from a later call.
  await page.evaluate(() => {
    const shown = new Set<string>();
    Object.assign(globalThis, { shown });
    const look = (): void => {
      const pictures = document.querySelectorAll<HTMLImageElement>(
        '[data-testid="player-artwork"] img',
      );
      pictures.forEach((image) => shown.add(image.src));
      requestAnimationFrame(look);
    };
    look();
  });
  // Delays only the requests from here on, so the stream that already plays isn't affected, but
  // the jump has to load for at least 1.5 seconds.
  await services.scenario({ match: { path: '/live' }, reply: { delayMs: 1500 } });
  await inApp(page, ({ engine }) => engine.seekByTime(-600));
  await expect.poll(() => getPlayer(page)).toMatchObject({ isLoading: false, isPlaying: true });
  // A string is evaluated in the page as it stands, which avoids declaring the extra global to
  // TypeScript.
  expect(await page.evaluate('shown.size')).toBe(1);
});

test('the accents of capital letters are drawn whole in both players', async ({ page }) => {
  await openApp(page);
  const title = 'Édith Ångström';
  await inApp(
    page,
    ({ engine }, name) => engine.playTrack({ url: '/media/x', title: name }),
    title,
  );
  for (const name of ['mini-player', 'maxi-player']) {
    if (name === 'maxi-player') await openPlayer(page);
    const text = page.getByTestId(name).getByText(title).first();
    const { x, y, width, height } = (await settledBox(text))!;
    // Without the first column, where smoothed edges of letters are cut off.
    const clip = { x: x + 1, y: y - 6, width: Math.min(width, 200) - 2, height: height + 6 };
    // Sets the overflow of the text and its ancestors up to, but not including, the nearest one
    // with a test id. An empty value removes the inline style, so the stylesheet's rule applies
    // again.
    const setOverflow = (overflow: string): Promise<void> =>
      text.evaluate((element, value) => {
        for (let box: HTMLElement | null = element as HTMLElement; box; box = box.parentElement) {
          if (box.dataset.testid) return;
          box.style.overflow = value;
        }
      }, overflow);
    // While the bar still fades in, the two pictures differ by a shade.
    await expect(async () => {
      await setOverflow('');
      // One picture with the app's own overflow and one with nothing clipped: if they are equal
      // byte for byte, no part of a letter was cut off. The clip starts 6 pixels above the text's
      // box, where accents may reach.
      const drawn = await page.screenshot({ clip });
      await setOverflow('visible');
      expect((await page.screenshot({ clip })).equals(drawn)).toBe(true);
    }).toPass();
  }
});

test('without a programme’s name, no empty link stands in its place', async ({ page }) => {
  await openApp(page);
  await openPlayer(page);
  const link = page.getByTestId('maxi-player-lines').getByRole('link');
  for (const [artist, count] of [
    ['Weltweit', 1],
    ['', 0],
  ] as const) {
    // The count makes the two titles differ, so waiting for "Folge 0" can't be satisfied by the
    // track before. Both tracks can be subscribed to and carry the same filter, which leaves the
    // artist as the only relevant difference.
    const title = `Folge ${count}`;
    await inApp(
      page,
      ({ engine }, track) => engine.playTrack({ url: '/media/x', isSubscribable: true, ...track }),
      { id: title, title, artist, audioTeaser: { labeledFilterUuid: 'p' } },
    );
    await expect(page.getByTestId('maxi-player-lines')).toContainText(title);
    await expect(link).toHaveCount(count);
  }
});

test('on a low tablet, nothing cuts off the first line of a long title', async ({ page }) => {
  await page.setViewportSize({ width: 1024, height: 640 });
  await openApp(page);
  const title = 'Édith Ångström über das Älterwerden in den Bergen. '.repeat(5);
  await inApp(
    page,
    ({ engine }, text) => {
      // The doubled text size and the five repetitions make the lines higher than their room in
      // this low window.
      engine.setTextFactor(2);
      return engine.playTrack({ url: '/media/x', title: text, artist: text });
    },
    title,
  );
  await openPlayer(page);
  const text = page.getByTestId('maxi-player').getByText(title.trim()).first();
  await settledBox(text);
  const [top = 0, edge] = await text.evaluate((element) => {
    // Climbs to the nearest area that scrolls vertically, beginning with the text itself. If there
    // were none, the loop would end in an error at the missing parent and fail the test.
    let area = element;
    while (getComputedStyle(area).overflowY !== 'auto') area = area.parentElement!;
    return [element, area].map((box) => box.getBoundingClientRect().top);
  });
  // A text that began above its area's upper edge would have its first line cut off. The fallback
  // values only satisfy the types, since two tops are returned.
  expect(top).toBeGreaterThanOrEqual(edge ?? 0);
});
