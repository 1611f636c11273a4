/*
 * Drives the large player through touch, mouse, keyboard and screen reader: opening and closing,
 * its late-loaded code, seeking, the list of streams and the ways to other pages. Nearly all tests
 * start with openApp and open the player from the mini player; many start audio directly through
 * the engine with inApp. What is heard is read with getPlayer, and mostly polled, as the engine
 * follows a press with a delay. The helpers at the top define what open, closed and at rest mean,
 * and the tests rely on them between steps, because a gesture on a moving player would start from
 * the wrong place.
 */
import { type Locator, type Page } from '@playwright/test';
import { allStreamsOf } from '../services/data/streams';
import { episode, shelf } from './catalogue';
import { expect, hold, openApp, passTurns, setTime, settledBox, stopClock, test } from './fixtures';
import { getPlayer, inApp } from './inApp';

/**
 * Only the first two live streams are taken. The second serves where a test must not use the
 * default of playStream.
 */
const [mainStream, otherStream] = allStreamsOf('orbela').filter(
  ({ streamType }) => streamType === 'live',
);

/**
 * The uuid travels as an argument, as with page.evaluate, since a function that runs in the page
 * can't see the test's variables.
 */
const playStream = (page: Page, uuid = mainStream?.uuid ?? '') =>
  inApp(page, ({ engine }, id) => engine.playStream(id), uuid);

const mini = (page: Page) => page.getByTestId('mini-player');
const player = (page: Page) => page.getByTestId('maxi-player');
const header = (page: Page) => page.getByTestId('maxi-player-header');

const lines = (page: Page) => page.getByTestId('maxi-player-lines');

/** A closed player is inert. */
const expectOpen = (page: Page) => expect(player(page)).not.toHaveAttribute('inert');
/** The opening player moves the focus to its lines, where it would take the next key. */
const expectOpenForKeys = async (page: Page) => {
  await expectOpen(page);
  await expect(lines(page)).toBeFocused();
};
/**
 * Waits for the engine to play before the player is opened, and for the focus afterwards, so that
 * callers can press keys and read positions at once.
 */
const openPlayingEpisode = async (page: Page) => {
  await openApp(page);
  await inApp(page, ({ engine }, id) => engine.playDocument(id), episode);
  await expect.poll(() => getPlayer(page)).toMatchObject({ id: episode, isPlaying: true });
  await mini(page).click();
  await expectOpenForKeys(page);
};
/**
 * Needs the player in the document, where it is inert, and one button of the tab bar entirely
 * within the window as a sign that the bar is back.
 */
const expectClosed = async (page: Page) => {
  await expect(player(page)).toHaveAttribute('inert');
  await expect(page.getByRole('button', { name: /^Entdecken/ })).toBeInViewport({ ratio: 1 });
};

/** Waits until the player stops moving; a drag that is too short moves it as well. */
const settle = (page: Page) =>
  page.evaluate(async () => {
    const layer = document.querySelector('[data-testid="maxi-player"]');
    const nextFrame = () => new Promise(requestAnimationFrame);
    // NaN equals nothing, so the first frame always counts as movement. From then on ten equal
    // frames in a row are needed, and one that differs starts the count again. Without a layer the
    // top is 0 throughout and the wait ends after eleven frames.
    let [last, still] = [Number.NaN, 0];
    while (still < 10) {
      await nextFrame();
      const top = layer?.getBoundingClientRect().top ?? 0;
      still = top === last ? still + 1 : 0;
      last = top;
    }
  });

/**
 * Positive dy pulls down, negative pushes up. The ten steps make it a real movement instead of one
 * leap, and the final settle lets the next gesture begin at rest.
 */
const drag = async (page: Page, handle: Locator, dx: number, dy: number): Promise<void> => {
  const box = await handle.boundingBox();
  if (!box) throw new Error('Nothing to drag');
  // Not on the header's buttons, which handle touches themselves.
  const [x, y] = [box.x + box.width / 3, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + dx, y + dy, { steps: 10 });
  await page.mouse.up();
  await settle(page);
};

test('a drag of more than 100 points opens and closes the player, a shorter one doesn’t', async ({
  page,
}) => {
  await openApp(page);
  // The limit itself doesn't count: 100 points leave the player as it was, 101 change it, in both
  // directions.
  await drag(page, mini(page), 0, -100);
  await expectClosed(page);
  await drag(page, mini(page), 0, -101);
  await expectOpen(page);
  await expect(header(page)).toBeInViewport();
  await drag(page, header(page), 0, 100);
  await expectOpen(page);
  // The short pull has moved the header, so it must be back at the top before the next drag is
  // measured from it.
  await expect.poll(async () => (await header(page).boundingBox())?.y).toBeLessThan(5);
  await drag(page, header(page), 0, 101);
  await expectClosed(page);
});

test('a second click while it opens doesn’t reach the page below', async ({ page }) => {
  await page.clock.install();
  await openApp(page);
  const card = await settledBox(page.getByRole('link', { name: /Story/ }).first());
  // A point near the card's lower edge, where the mini player lies above the link. The first click
  // therefore opens the player, and a second one that fell through would follow the link.
  const [x, y] = [card.x + 50, card.y + card.height - 5];
  await stopClock(page);
  await page.mouse.click(x, y);
  // With the clock stopped, exactly 150 ms of the opening pass between the clicks, however slow
  // the machine is. This catches the player on its way.
  await page.clock.runFor(150);
  await page.mouse.click(x, y);
  await page.clock.resume();
  await expectOpen(page);
  await expect(page).toHaveURL(/\/home$/);
});

test('a pull on the picture closes it', async ({ page }) => {
  await openApp(page);
  await mini(page).click();
  await expectOpen(page);
  const artwork = page.getByTestId('player-artwork');
  // The shortest one is a tap that has slipped.
  for (const distance of [8, 60]) {
    await drag(page, artwork, 0, distance);
    await expectOpen(page);
  }
  // Distance alone isn't enough: the same 150 points upwards leave the player open.
  await drag(page, artwork, 0, -150);
  await expectOpen(page);
  await drag(page, artwork, 0, 150);
  await expectClosed(page);
});

test.describe('while the player’s code can’t come', () => {
  // Requests that a service worker answers don't reach page.route, so the code would arrive in
  // spite of the route.
  test.use({ serviceWorkers: 'block' });

  test('a tap says so, leads back, and shows the player once it is there', async ({ page }) => {
    const isLater = /\/MaxiPlayerModal-[^/]*\.js/;
    await page.route(isLater, (route) => route.abort());
    await openApp(page);
    const curtain = page.getByTestId('player-curtain');
    await expect(curtain).toHaveAttribute('inert');
    await mini(page).click();
    await expect(curtain).not.toHaveAttribute('inert');
    await expect(curtain).toContainText('Das hat nicht geklappt');
    await page.keyboard.press('Escape');
    await expect(page.getByRole('button', { name: /^Entdecken/ })).toBeInViewport({ ratio: 1 });
    await mini(page).click();
    await expect(curtain).not.toHaveAttribute('inert');
    // No further tap follows. The player that is already asked for has to try again by itself and
    // take the curtain's place.
    await page.unroute(isLater);
    await expect(page.getByTestId('play-button')).toBeInViewport({ ratio: 1 });
    await expect(curtain).toHaveCount(0);
  });

  test('it comes only with the code of its buttons, which then work at once', async ({ page }) => {
    const release = await hold(page, /\/js\/web\/handlers-/);
    // Awaited only later, but set up before the app opens, because a response that came earlier
    // would be missed.
    const code = page.waitForResponse(/\/MaxiPlayerModal-/);
    await openApp(page);
    await inApp(page, ({ engine }, id) => engine.playDocument(id), episode);
    await mini(page).click();
    await code;
    await passTurns(page);
    // The player's own code has arrived by now and only the handlers are held back, so the curtain
    // must still cover everything.
    await expect(page.getByTestId('player-curtain')).toBeInViewport({ ratio: 1 });
    release();
    await player(page).getByRole('button', { name: 'Teilen' }).click();
    await expect(page.getByText('Ich höre gerade')).toBeVisible();
  });

  test('its buttons appear where they stay', async ({ page }) => {
    const release = await hold(page, /\/MaxiPlayerModal-[^/]*\.js/);
    await openApp(page);
    await mini(page).click();
    await expect(page.getByTestId('player-curtain')).not.toHaveAttribute('inert');
    await page.evaluate(() => {
      // Collects each height at which the button is seen, frame by frame. The set lives on the
      // page's global object, where the later evaluate finds it. A button drawn at 700 that then
      // moves to 640 would leave two entries and fail the test.
      const places = new Set<number>();
      Object.assign(globalThis, { places });
      const look = (): void => {
        const button = document.querySelector('[data-testid="play-button"]');
        // With opacityProperty a fully transparent button counts as invisible, so it may still
        // move before it is shown.
        if (button?.checkVisibility({ opacityProperty: true }))
          places.add(Math.round(button.getBoundingClientRect().top));
        requestAnimationFrame(look);
      };
      look();
    });
    release();
    const { y } = await settledBox(page.getByTestId('play-button'));
    expect(await page.evaluate('[...places]')).toEqual([Math.round(y)]);
  });
});

test('a window that turns while the player opens leaves it open, and closable', async ({
  page,
}) => {
  await openApp(page);
  await mini(page).click();
  // Follows the tap without waiting, so that the new size arrives while the player is still on its
  // way.
  await page.setViewportSize({ width: 1024, height: 768 });
  await expectOpen(page);
  await expect.poll(async () => (await header(page).boundingBox())?.y).toBeLessThan(5);
  await page.setViewportSize({ width: 768, height: 1024 });
  // Near the left end of the header; by default a click would go to its centre.
  await header(page).click({ position: { x: 40, y: 10 } });
  await expectClosed(page);
  await mini(page).click();
  await expectOpen(page);
});

test.describe('without motion', () => {
  test.use({ contextOptions: { reducedMotion: 'reduce' } });

  test('the player opens and closes all the same', async ({ page }) => {
    await openApp(page);
    await mini(page).click();
    await expectOpen(page);
    await header(page).click({ position: { x: 40, y: 10 } });
    await expectClosed(page);
  });
});

test.describe('far from home', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('an hour back in a live stream: Berlin’s time, but the listener’s own for the sleep timer, and a way back to live', async ({
    page,
    services,
  }) => {
    // It is 14:00 in Berlin and 08:00 in New York. An hour back is thus 13:00 on the seek bar,
    // while an hour of sleep timer ends at 09:00 for the listener.
    await setTime(page, services, '2026-07-01T14:00:05+02:00');
    const song = 'Was jetzt gerade läuft';
    // The same title is given as radio text and as track, so it stands for what is on air now and
    // must vanish once the listener is an hour behind.
    await services.scenario({
      match: { path: '/radioapi/orbela/radiotext' },
      reply: { headers: { 'content-type': 'text/plain', takeid: 'now' }, body: song },
    });
    await services.scenario({
      match: { path: '/radioapi/track' },
      reply: { body: { title: song } },
    });
    await openApp(page);
    // Not the selected stream: "live" must return to this stream, not to the selected one.
    await playStream(page, otherStream?.uuid);
    await expect(page.getByTestId('live-pill')).toBeVisible();
    await mini(page).click();
    await expectOpen(page);
    await expect(player(page)).toContainText(song);
    const { x, y, width } = await settledBox(page.getByTestId('seekbar'));
    // Begins just inside the right end, which is live, and ends in the middle. The bar spans about
    // two hours, so half of it is some 3600 seconds, which the limit of 3700 below allows for.
    await page.mouse.move(x + width - 2, y + 10);
    await page.mouse.down();
    await page.mouse.move(x + width / 2, y + 10, { steps: 5 });
    await page.mouse.up();
    // On a busy machine, a minute passes until the times are on show.
    await expect(page.getByTestId('stream-time')).toHaveText(/^13:0\d Uhr$/);
    await expect(page.getByRole('slider')).toHaveAttribute('aria-valuetext', /^13:0\d Uhr$/);
    const sleepTimer = page.getByTestId('sleeptimer-button');
    await sleepTimer.click();
    await page.getByRole('button', { name: '1 Stunde' }).click();
    await expect(sleepTimer).toHaveAccessibleName(/^Sleeptimer bis 09:0\d Uhr$/);
    await expect.poll(async () => (await getPlayer(page)).position).toBeLessThan(3700);
    await expect(player(page)).not.toContainText(song);
    await page.keyboard.press('Escape');
    await expectClosed(page);
    await page.getByTestId('live-pill-delayed').click();
    await expect(page.getByTestId('live-pill')).toBeVisible();
    expect((await getPlayer(page)).id).toBe(`live-${otherStream?.uuid}`);
  });
});

test('everything works by keyboard, and the closed player is out of its way', async ({ page }) => {
  await openApp(page);
  await mini(page).focus();
  await page.keyboard.press('Enter');
  await expectOpenForKeys(page);
  // The set keeps the label of each stop, or "outside" once the focus leaves the player. One such
  // entry in twelve steps is enough to fail.
  const visited = new Set<string>();
  for (let step = 0; step < 12; step += 1) {
    await page.keyboard.press('Tab');
    visited.add(
      await page.evaluate(() => {
        const isInside = document.activeElement?.closest('[data-testid="maxi-player"]');
        return isInside ? (document.activeElement?.getAttribute('aria-label') ?? '') : 'outside';
      }),
    );
  }
  expect([...visited]).not.toContain('outside');
  expect([...visited]).toEqual(
    expect.arrayContaining(['Großen Audioplayer schließen', 'Channel auswählen', 'LIVE']),
  );
  await playStream(page);
  const seekBar = page.getByRole('slider');
  await expect(seekBar).toBeEnabled();
  await seekBar.press('PageDown');
  // Live lies a little above 7150 seconds. Falling below 7140 shows that the key really moved
  // back, and the check after End that it is live again.
  await expect.poll(async () => (await getPlayer(page)).position).toBeLessThan(7140);
  // At live, the stream starts afresh and gets a new seek bar.
  await seekBar.press('End');
  await expect.poll(async () => (await getPlayer(page)).position).toBeGreaterThan(7150);
  await expect(seekBar).toBeFocused();
  await page.keyboard.press('Escape');
  await expectClosed(page);
  await expect(mini(page)).toBeFocused();
});

test('a screen reader meets the player only while it is open, and then the page as it was', async ({
  page,
}) => {
  await openApp(page, '/home/playlist');
  await inApp(page, ({ device }) => device.screenReader(true));
  // With a screen reader on, the closed player is not in the document at all, instead of being
  // there and inert.
  await expect(player(page)).toHaveCount(0);
  await page.getByRole('button', { name: 'Großen Audioplayer öffnen' }).press('Enter');
  await expect(lines(page)).toBeFocused();
  await page.getByRole('button', { name: 'Großen Audioplayer schließen' }).press('Enter');
  await expect(player(page)).toHaveCount(0);
  // Switched off before expectClosed, which looks for an inert player and would find none
  // otherwise.
  await inApp(page, ({ device }) => device.screenReader(false));
  await expectClosed(page);
  // Not at another day.
  await expect(page).toHaveURL(/playlist$/);
});

/** At weekends a programme of the main stream has the same name, with its moderator’s. */
const getPopStream = (page: Page) =>
  page.getByTestId('stream-select').getByRole('button', { name: 'Global Pop', exact: true });

test('the list plays the pressed stream, or says why it can’t', async ({ page, services }) => {
  await openApp(page);
  await mini(page).click();
  await page.getByTestId('stream-picker').click();
  const loop = getPopStream(page);
  // Keyboard and screen readers must not reach the controls behind the list.
  await expect(player(page).getByRole('slider')).toHaveCount(0);
  // The list stays open through two failures, each with its own message: no connection first, then
  // an error of the service. Only the third press may play.
  await inApp(page, ({ device }) => device.connection('none'));
  await loop.click();
  await expect(page.getByTestId('snackbar')).toContainText('prüfe die Verbindung');
  await inApp(page, ({ device }) => device.connection('wifi'));
  await services.scenario({ match: { path: '/radioapi/orbela/meta' }, reply: { status: 500 } });
  await loop.click();
  await expect(page.getByTestId('snackbar')).toContainText('Fehler');
  await services.reset();
  await loop.click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ title: 'Global Pop', isPlaying: true });
  // Without exact, the name would match as a part and regardless of case, so "Großen Audioplayer
  // schließen" would fit as well.
  await page.getByRole('button', { name: 'Schließen', exact: true }).click();
  await expect(page.getByTestId('stream-select')).toHaveCount(0);
  await expect(lines(page)).toContainText('Global Pop');
});

test('the stream pressed last shows from the press on that it loads', async ({ page }) => {
  await openApp(page);
  await mini(page).click();
  await page.getByTestId('stream-picker').click();
  const release = await hold(page, /\/radioapi\/orbela\/meta\//);
  const list = page.getByTestId('stream-select');
  // Finds rows by the sign inside them. The checks on it accept a single match only, so they also
  // fail if two rows seem to load at once.
  const loading = list.getByRole('button').filter({ has: page.locator('[role="progressbar"]') });
  await list.getByRole('button', { name: 'Session live' }).click();
  await expect(loading).toHaveAccessibleName(/Session live/);
  // A second press on the same row asks again; the end of the first must not end its sign.
  await getPopStream(page).click();
  await getPopStream(page).click();
  await passTurns(page);
  await expect(loading).toHaveAccessibleName('Global Pop');
  // All held answers come free together, and the stream pressed last must still win.
  release();
  await expect.poll(() => getPlayer(page)).toMatchObject({ title: 'Global Pop', isPlaying: true });
});

test('below an audio’s controls wait its text and more to hear, whose pages open beneath the player', async ({
  page,
  services,
}) => {
  await openApp(page);
  await inApp(page, ({ engine }, id) => engine.playDocument(id), episode);
  await expect.poll(() => getPlayer(page)).toMatchObject({ id: episode, isPlaying: true });
  const related = player(page).getByTestId('teaser-rail');
  await expect(related).toHaveCount(0);
  // On each of these sizes the play button must fit entirely, while the teaser below it need only
  // peep in to show that more follows.
  for (const [width, height] of [
    [360, 640],
    [390, 844],
    [430, 932],
  ] as const) {
    await page.setViewportSize({ width, height });
    await mini(page).click();
    await expectOpen(page);
    await expect(player(page).getByTestId('play-button')).toBeInViewport({ ratio: 1 });
    await expect(player(page).getByTestId('maxi-player-teaser')).toBeInViewport();
    await expect(related).toBeVisible();
    await page.keyboard.press('Escape');
    await expectClosed(page);
  }
  await mini(page).click();
  await related.getByRole('button', { name: 'Abspielen' }).first().click();
  await expect.poll(() => getPlayer(page)).not.toMatchObject({ id: episode });
  // Pressing a teaser has scrolled the player down. With the new audio its controls must be in
  // sight again.
  await expect(player(page).getByTestId('play-button')).toBeInViewport({ ratio: 1 });
  await related.getByRole('link').first().click();
  await expectClosed(page);
  await expect(page).toHaveURL(new RegExp(`^${services.url}/home/audio/`));
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
});

test('a screen reader hears where a click moves the seek bar, but not each second after it', async ({
  page,
}) => {
  await openPlayingEpisode(page);
  const slider = player(page).getByRole('slider');
  const getPosition = async () => (await getPlayer(page)).position;
  // The second click finds the focus there.
  for (const x of [100, 200]) {
    const before = await getPosition();
    await slider.click({ position: { x, y: 15 } });
    // Playing alone would take a minute to gain 60 seconds, so this can only be the click's jump.
    await expect.poll(getPosition).toBeGreaterThan(before + 60);
    const told = (await slider.getAttribute('aria-valuetext')) ?? '';
    const reached = await getPosition();
    // Lets playback run on for two seconds. The spoken text must still be the one from the click,
    // or a screen reader would interrupt the listener again and again.
    await expect.poll(getPosition).toBeGreaterThan(reached + 2);
    await expect(slider).toHaveAttribute('aria-valuetext', told);
  }
});

test('at an audio’s end thumb, time and jumps go back to its beginning, and move together', async ({
  page,
}) => {
  await openPlayingEpisode(page);
  const slider = player(page).getByRole('slider');
  await slider.press('End');
  await expect.poll(() => getPlayer(page)).toMatchObject({ isStopped: true, position: 0 });

  const time = page.getByTestId('time-played');
  await expect(time).toContainText('00:00 Min.');
  await expect(slider).toHaveAttribute('aria-valuenow', '0');
  await expect(page.getByRole('button', { name: '15 Sekunden zurück' })).toBeDisabled();
  const forward = page.getByRole('button', { name: '15 Sekunden vor' });
  for (let jump = 0; jump < 4; jump += 1) {
    await forward.click();
    // Gives 00:15, 00:30 and 00:45; the fourth jump reaches 60 seconds, which is written as 01:00.
    await expect(time).toContainText(jump < 3 ? `00:${15 * (jump + 1)} Min.` : '01:00 Min.');
    // The next press of a key must reach the same button.
    await expect(forward).toBeFocused();
  }
  // Only their icons tell the larger jumps apart.
  await expect(page.getByRole('button', { name: '5m vor' })).toBeEnabled();
  await expect(page.getByRole('button', { name: '5m zurück' })).toBeDisabled();
  await expect(slider).not.toHaveAttribute('aria-valuenow', '0');

  const backward = page.getByRole('button', { name: '15 Sekunden zurück' });
  for (let jump = 3; jump >= 0; jump -= 1) {
    await backward.press('Enter');
    // Counts down through 00:45, 00:30 and 00:15 to 00:00, where padStart supplies the second
    // zero.
    await expect(time).toContainText(`00:${String(15 * jump).padStart(2, '0')} Min.`);
    // A press is ignored until the jump before is over, a moment after the new time is shown.
    await passTurns(page);
  }
  // At the start it does nothing, but a listener can stay there.
  await expect(backward).toBeDisabled();
  await expect(backward).toBeFocused();
});

test('Enter on the programme’s name opens its page in the listener’s tab; back returns', async ({
  page,
}) => {
  await openApp(page);
  await page.getByRole('button', { name: /^Suche, Tab/ }).click();
  await inApp(page, ({ engine }, id) => engine.playDocument(id), episode);
  await expect.poll(() => getPlayer(page)).toMatchObject({ id: episode });
  await mini(page).click();
  await expectOpenForKeys(page);
  // A scrolling text repeats the name, but only one copy may be a focusable link.
  await expect(lines(page).locator('[role="link"][tabindex="0"]')).toHaveCount(1);
  await lines(page).getByRole('link').press('Enter');
  await expectClosed(page);
  // The page opens under "suche", the tab chosen before, so going back leads to the search and not
  // to the start page.
  await expect(page).toHaveURL(/\/suche\/sendung\//);
  // The keyboard begins at the page's top, not at the bars below it.
  await expect(page.getByRole('main')).toBeFocused();
  await page.goBack();
  await expect(page).toHaveURL(/\/suche$/);
});

test('the player opens a programme on top of the page of another one; back returns to that', async ({
  page,
}) => {
  await openApp(page);
  const pages: string[] = [];
  for (const { episodes } of shelf.programmes.slice(0, 2)) {
    const id = episodes[0]?.uuid ?? '';
    await inApp(page, ({ engine }, uuid) => engine.playDocument(uuid), id);
    await expect.poll(() => getPlayer(page)).toMatchObject({ id });
    await mini(page).click();
    await expectOpen(page);
    await player(page)
      .getByTestId('player-actions')
      .getByRole('button', { name: 'Zur Sendung' })
      .click();
    await expectClosed(page);
    // On the second round the address already belongs to a programme. Without the look into pages,
    // the check would pass before the new page has opened.
    await expect(page).toHaveURL(
      (url) => /\/sendung\//.test(url.href) && !pages.includes(url.href),
    );
    pages.push(page.url());
  }
  // The first step back must meet the first programme's page, and the second must leave programmes
  // altogether, so neither page was replaced or entered twice.
  await page.goBack();
  await expect(page).toHaveURL(pages[0] ?? '');
  await page.goBack();
  await expect(page).not.toHaveURL(/\/sendung\//);
});

test('an Arabic title begins beside the picture, like all others', async ({ page }) => {
  await openApp(page);
  const title = 'أنت عمري';
  await inApp(
    page,
    ({ engine }, name) => engine.playTrack({ url: '/media/x', title: name }),
    title,
  );
  const [line, letters] = await mini(page)
    .getByText(title)
    .evaluate((text) => {
      // The range measures the letters themselves, the element its whole box. Arabic would by
      // default begin at the right, leaving a gap between the two left edges; they may differ by
      // less than half a pixel.
      const range = document.createRange();
      range.selectNodeContents(text);
      return [text, range].map((part) => part.getBoundingClientRect().left);
    });
  expect(letters).toBeCloseTo(line ?? 0, 0);
});
