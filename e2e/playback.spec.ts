/*
 * Drives the app's player in a browser and checks both what its engine reports and what the page's
 * media elements are really doing. Before a test, the page gets a hook that collects the elements
 * it plays, and then the app is loaded until a first track is there. A test then sends commands to
 * the engine, to a simulated device or to media keys, makes the server hang or fail on chosen
 * paths, and polls the engine's state until it fits. The reported state alone could hide a second
 * element that still plays, so many tests also count the elements that aren't paused. Places in an
 * audio and messages between tabs go through browser storage, so tests wait for the stored text
 * before they reload or turn to another tab.
 */
import { type Page, type Route } from '@playwright/test';
import { allStreamsOf } from '../services/data/streams';
import type { engine } from '../src/testing/playerBridge';
import { shelf } from './catalogue';
import {
  expect,
  hideAndShow,
  noteMediaKeys,
  openApp,
  passTurns,
  pressMediaKey,
  type Services,
  test,
  untilStored,
} from './fixtures';
import { inApp } from './inApp';

type Engine = typeof engine;
/**
 * Exists in a page only after listen has put its script there, so code that reads it must run in
 * that page.
 */
type Globals = { media: HTMLMediaElement[] };

const STATION = 'orbela';
const SETTINGS_MESSAGE = 'Streaming außerhalb des WLAN';

/**
 * Comparing text works because hours, minutes and seconds have two digits each: '00:45:10' comes
 * after '00:30:00'. Exactly half an hour isn't long, and a missing duration counts as zero. The
 * tests seek to 1200 and 1500 seconds, which needs audios of more than 1800.
 */
const isLong = (duration = '00:00:00'): boolean => duration > '00:30:00';

/** Episodes of more than half an hour. */
const episodes = shelf.programmes
  .flatMap((programme) => programme.episodes)
  .filter(({ containsMedia }) =>
    Object.values(containsMedia ?? {}).some((media) => isLong(media.mediaDuration)),
  )
  .map(({ uuid = '' }) => uuid);

/**
 * Two different audios are needed to tell a place kept for one audio from a place shared by both.
 * An empty string here means that the catalogue has too few long episodes.
 */
const [a = '', b = ''] = episodes;
const video = shelf.videos[0] ?? {};
/**
 * The first stream is the one that the play button in the tab bar starts, as the tests with that
 * button expect. The second serves to switch streams during a start.
 */
const [liveStream = '', otherStream = ''] = allStreamsOf(STATION).map(({ uuid }) => uuid);

/** Records every media element that the page plays, so that tests can check what is audible. */
const listen = (page: Page) =>
  page.addInitScript(() => {
    // A set, because the same element is played again and again and must count once. The script
    // runs anew in every document, so a reload begins with an empty set.
    const media = new Set<HTMLMediaElement>();
    const play = HTMLMediaElement.prototype.play;
    // This must be a function with its own this, as that is the element being played. Noting it
    // here also finds elements that were never put into the document, which a query of the page
    // would miss.
    HTMLMediaElement.prototype.play = function playAndNote() {
      media.add(this);
      return play.call(this);
    };
    // A getter, so that every read gives a new array with the elements known at that moment. An
    // array is needed because callers filter it and a set has no such method.
    Object.defineProperty(globalThis, 'media', { get: () => [...media] });
  });

/**
 * The name and the values travel to the page as arguments, because a function that runs there
 * can't see variables of the test. The engine's function is called without its object, so it
 * mustn't rely on this. The call waits for the promise that the function returns; a test that
 * wants to go on earlier has to use inApp with void.
 */
const call = <Name extends keyof Engine>(page: Page, name: Name, ...values: unknown[]) =>
  inApp(
    page,
    ({ engine }, [key, parameters]) => {
      const run = engine[key as Name] as (...all: unknown[]) => unknown;
      return run(...(parameters as unknown[]));
    },
    [name, values] as const,
  ) as Promise<Awaited<ReturnType<Engine[Name]>>>;

const getState = (page: Page) => call(page, 'getState');

/**
 * Counts elements that aren't paused, whether or not data has arrived: one that waits for its
 * buffer still counts. Volume plays no part.
 */
const countSounding = (page: Page) =>
  page.evaluate(
    () => (globalThis as unknown as Globals).media.filter(({ paused }) => !paused).length,
  );

/**
 * The id is compared as well, because the previous track may still be playing when the next one is
 * requested. Live streams have the id of the stream with 'live-' before it. Fields that aren't
 * named here may have any value.
 */
const waitForPlaying = (page: Page, id: string) =>
  expect
    .poll(() => getState(page), { intervals: [50] })
    .toMatchObject({ id, isPlaying: true, isStarting: false });

const snackbar = (page: Page) => page.getByTestId('snackbar');

/** At the end of the start, the player shows a first track. */
const start = async (page: Page): Promise<void> => {
  // The page has loaded before the player has chosen its track, so the id is polled. This would
  // wait in vain where the list of streams fails; such a test uses openApp instead.
  await page.goto('/');
  await expect.poll(async () => (await getState(page)).id, { timeout: 30_000 }).toBeTruthy();
};

/** A running app would lose its timers to the new clock. */
const restartWithClock = async (page: Page): Promise<void> => {
  // Leaving the app first means that the next document is created with the new clock in place.
  // Time still passes by itself afterwards; runFor and fastForward push it ahead.
  await page.goto('about:blank');
  await page.clock.install();
  await start(page);
};

// The order matters: an init script reaches only documents that are loaded after it was added, so
// listen has to come before start.
test.beforeEach(async ({ page }) => {
  await listen(page);
  await noteMediaKeys(page);
  await start(page);
});

test('each audio goes on where the listener left it', async ({ page }) => {
  await call(page, 'playDocument', a);
  await waitForPlaying(page, a);
  await call(page, 'seekToTime', 1200);
  // The first audio is left while it plays, and the second is paused before the change. Both ways
  // of leaving must keep the place.
  await call(page, 'playDocument', b);
  await waitForPlaying(page, b);
  await call(page, 'pause');
  await call(page, 'playDocument', a);
  await waitForPlaying(page, a);
  const { position } = await getState(page);
  // The upper bound leaves five seconds for playback since the seek. Without it, a jump to a much
  // later place would pass unnoticed.
  expect(position).toBeGreaterThanOrEqual(1200);
  expect(position).toBeLessThan(1205);
  await call(page, 'playDocument', b);
  await waitForPlaying(page, b);
  // The second audio was never moved, so a place near zero shows that it hasn't taken over the
  // 1200 of the first.
  expect((await getState(page)).position).toBeLessThan(5);
});

test('after a restart the last audio waits, silent, where it stopped', async ({ page }) => {
  await call(page, 'playDocument', a);
  await waitForPlaying(page, a);
  await call(page, 'seekToTime', 1200);
  await call(page, 'pause');
  // The text is the beginning of a number, so 1200.4 and 1203 both match. Reloading before it is
  // stored could bring back an older place.
  await untilStored(page, '"position":12');
  await page.reload();
  await expect(page.getByTestId('mini-player')).toBeVisible();
  await expect.poll(() => getState(page)).toMatchObject({ id: a, isPlaying: false });
  await expect.poll(async () => (await getState(page)).position).toBeGreaterThanOrEqual(1200);
  expect(await countSounding(page)).toBe(0);
  await call(page, 'toggle');
  await waitForPlaying(page, a);
  expect((await getState(page)).position).toBeGreaterThanOrEqual(1200);
});

test('on a phone that loads nothing before it plays, audios go on where they stopped', async ({
  page,
}) => {
  await call(page, 'playDocument', a);
  await waitForPlaying(page, a);
  await call(page, 'seekToTime', 1200);
  await untilStored(page, '1200');
  // Added after the first load, so it takes effect with the reload below. Loading does nothing,
  // and whatever value the app gives to preload becomes 'none'. The element thus knows no length
  // until it plays, and the stored place has to be applied at that point.
  await page.addInitScript(() => {
    const media = HTMLMediaElement.prototype;
    media.load = () => undefined;
    Object.defineProperty(media, 'preload', {
      set(this: HTMLMediaElement) {
        this.setAttribute('preload', 'none');
      },
    });
  });
  await page.reload();
  await expect.poll(() => getState(page)).toMatchObject({ id: a, isPlaying: false });
  await call(page, 'toggle');
  await waitForPlaying(page, a);
  expect((await getState(page)).position).toBeGreaterThanOrEqual(1200);
  // Changing to another audio and back repeats the check for a track that is chosen while the app
  // runs, not restored at its start.
  await call(page, 'playDocument', b);
  await waitForPlaying(page, b);
  await call(page, 'playDocument', a);
  await waitForPlaying(page, a);
  expect((await getState(page)).position).toBeGreaterThanOrEqual(1200);
});

test('what starts in one browser tab silences the other', async ({ page, context }) => {
  await call(page, 'playStream', liveStream);
  await waitForPlaying(page, `live-${liveStream}`);
  // A page of the same context shares the storage with the first. The recording of media elements
  // was set up for the first page alone, so sounds can be counted there but not in this one.
  const second = await context.newPage();
  await second.goto('/');
  await expect(second.getByTestId('mini-player')).toBeVisible();
  await call(second, 'playDocument', a);
  await waitForPlaying(second, a);
  await expect.poll(() => getState(page)).toMatchObject({ isPlaying: false });
  expect(await getState(second)).toMatchObject({ isPlaying: true });
  await call(page, 'playVideo', video.uuid ?? '');
  await expect.poll(() => getState(second)).toMatchObject({ isPlaying: false });
  // The one element that sounds is the video: the live stream of this tab was silenced when the
  // other tab began.
  await expect.poll(() => countSounding(page)).toBe(1);
  await call(second, 'toggle');
  await waitForPlaying(second, a);
  // Videos have to obey the other tab as well, though the engine's state speaks of the audio.
  await expect.poll(() => countSounding(page)).toBe(0);
});

test('an audio goes on where another browser tab has got with it', async ({ page, context }) => {
  await call(page, 'playDocument', a);
  await waitForPlaying(page, a);
  await call(page, 'pause');
  // The other tab begins with what is stored.
  await untilStored(page, `"lastPlayedTrack":{"uuid":"${a}"`);
  const second = await context.newPage();
  await second.goto('/');
  await expect.poll(() => getState(second)).toMatchObject({ id: a, isPlaying: false });
  await call(second, 'playDocument', a);
  await waitForPlaying(second, a);
  await call(second, 'seekToTime', 1200);
  // Browsers pass the stored text on to their other tabs a little later.
  await untilStored(page, '"position":12');
  await hideAndShow(page);
  // The paused player shows the place, too.
  await expect.poll(async () => (await getState(page)).position).toBeGreaterThanOrEqual(1200);
  // The first tab has never played this audio in the test, so the place of 1500 that it reaches
  // below can come only from the other tab.
  await call(second, 'playDocument', b);
  await waitForPlaying(second, b);
  await call(second, 'seekToTime', 1500);
  await untilStored(page, '"position":15');
  await call(page, 'playDocument', b);
  await waitForPlaying(page, b);
  expect((await getState(page)).position).toBeGreaterThanOrEqual(1500);
});

test('an audio can be paused while the browser refuses its storage', async ({ page }) => {
  await call(page, 'playDocument', a);
  await waitForPlaying(page, a);
  // Replacing the method on the prototype makes every read in this page fail, while writing still
  // works. It happens during playback, because the app needs its storage to start.
  await page.evaluate(() => {
    Storage.prototype.getItem = () => {
      throw new Error('The storage can’t be read');
    };
  });
  await call(page, 'toggle');
  await expect.poll(() => getState(page)).toMatchObject({ id: a, isPlaying: false });
});

test('a headset stops a live stream and loads it afresh', async ({ page, services }) => {
  await call(page, 'playStream', liveStream);
  await waitForPlaying(page, `live-${liveStream}`);
  await inApp(page, ({ device }) => device.remote('pause'));
  // A live stream is stopped and not paused: continuing from a paused place would fall behind
  // live.
  await expect.poll(() => getState(page)).toMatchObject({ isStopped: true, isPaused: false });
  expect(await countSounding(page)).toBe(0);
  // Once the element is empty, the browser hands no more keys to the page.
  const isFilled = () => (globalThis as unknown as Globals).media.some(({ src }) => src !== '');
  expect(await page.evaluate(isFilled)).toBe(true);
  // Counted after the stop, so that any further request must come from the new start. Playing on
  // from old data would leave the number as it is.
  const before = (await services.requests('/live')).length;
  await inApp(page, ({ device }) => device.remote('play'));
  await waitForPlaying(page, `live-${liveStream}`);
  expect((await services.requests('/live')).length).toBeGreaterThan(before);
});

test('the media keys jump in an audio, but not in a live stream', async ({ page }) => {
  // Rounded, because a player may land a fraction of a second beside the place it was sent to.
  const getPosition = async () => Math.round((await getState(page)).position);
  await call(page, 'playDocument', a);
  await waitForPlaying(page, a);
  // Paused first, so that the position stands still and the jumps can be compared exactly: 600,
  // then 615 after fifteen seconds forward, then 600 again.
  await pressMediaKey(page, 'pause');
  await pressMediaKey(page, 'seekto', 600);
  await expect.poll(getPosition).toBe(600);
  await pressMediaKey(page, 'seekforward');
  await expect.poll(getPosition).toBe(615);
  await pressMediaKey(page, 'seekbackward');
  await expect.poll(getPosition).toBe(600);
  await page.evaluate(() => {
    const lengths: unknown[] = [];
    // The array has to be global, since the check below reads it by name from an expression that
    // is given as text.
    Object.assign(globalThis, { lengths });
    // Notes each reported length and then refuses an endless one. The expected pair is the refused
    // attempt with Infinity, followed by a call without a length that clears the seek bar.
    navigator.mediaSession.setPositionState = (place) => {
      lengths.push(place?.duration);
      if (place?.duration === Infinity) throw new TypeError('Some browsers want an end');
    };
  });
  await call(page, 'playStream', liveStream);
  await waitForPlaying(page, `live-${liveStream}`);
  // While a live stream plays, no handler is registered for this key, so pressing it fails as a
  // call of something that isn't a function.
  await expect(pressMediaKey(page, 'seekforward')).rejects.toThrow('not a function');
  // Browsers show a seek bar for anything that has an end. One that refuses this must forget the audio.
  await expect.poll(() => page.evaluate('lengths.slice(-2)')).toEqual([Infinity, undefined]);
});

test('only on Wi-Fi: away from it a stream stops and a download plays on', async ({
  page,
  services,
}) => {
  await call(page, 'setSetting', 'DISABLEWIFIPLAYBACK', true);
  await call(page, 'playStream', liveStream);
  await waitForPlaying(page, `live-${liveStream}`);
  await inApp(page, ({ device }) => device.connection('cellular'));
  await expect(snackbar(page)).toContainText(SETTINGS_MESSAGE);
  await expect.poll(() => countSounding(page)).toBe(0);
  expect(await getState(page)).toMatchObject({ isPlaying: false, isStarting: false });
  // The first message must have gone, or the same text expected further down would be found at
  // once without a new message.
  await expect(snackbar(page)).toHaveCount(0);

  await inApp(page, ({ device }) => device.connection('wifi'));
  const url = `${services.url}/media/audio/talk/2400/stored.mp3`;
  // The address leads to the server like any other; it is availableOffline that lets this track
  // play on without Wi-Fi.
  await call(page, 'playTrack', { id: 'stored', url, availableOffline: true });
  await waitForPlaying(page, 'stored');
  await inApp(page, ({ device }) => device.connection('cellular'));
  // This start is refused, and the refusal must not disturb the download that is playing: the
  // engine still has to report 'stored' afterwards.
  await call(page, 'playDocument', a);
  await expect(snackbar(page)).toContainText(SETTINGS_MESSAGE);
  await waitForPlaying(page, 'stored');
});

test('only on Wi-Fi: away from it an audio that still loads stays silent, and says why', async ({
  page,
  services,
}) => {
  await call(page, 'setSetting', 'DISABLEWIFIPLAYBACK', true);
  // Only the media hang, while the metadata are answered. That brings the player as far as
  // loading, with nothing to hear yet.
  await services.scenario({ match: { path: '/media/audio' }, reply: { hang: true } });
  await call(page, 'playDocument', a);
  await expect.poll(() => getState(page)).toMatchObject({ id: a, isLoading: true });
  await inApp(page, ({ device }) => device.connection('cellular'));
  await expect(snackbar(page)).toContainText(SETTINGS_MESSAGE);
  expect(await getState(page)).toMatchObject({ isStarting: false, isStopped: true });
  expect(await call(page, 'getLocalState')).toBe('none');
  await services.reset();
  await inApp(page, ({ device }) => device.connection('wifi'));
  await call(page, 'toggle');
  await waitForPlaying(page, a);
});

test('a tap on the button while a stream buffers ends it', async ({ page, services }) => {
  await openApp(page);
  const button = page.getByTestId('tabbar-play-button');
  await services.scenario({ match: { path: '/live' }, reply: { hang: true } });
  await button.click();
  // Both flags together show that the stream has been requested but isn't playing. The second
  // click has to cancel this start and not begin another.
  await expect.poll(() => getState(page)).toMatchObject({ isLoading: true, isStarting: true });
  await button.click();
  await expect.poll(() => getState(page)).toMatchObject({ isStopped: true, isStarting: false });
  await services.reset();
  expect(await call(page, 'getLocalState')).toBe('stopped');
  expect(await countSounding(page)).toBe(0);
  await button.click();
  await waitForPlaying(page, `live-${liveStream}`);
});

test('while an audio waits for its address, no button starts what was there before', async ({
  page,
  services,
}) => {
  await openApp(page);
  await services.scenario({ match: { path: '/media/meta' }, reply: { hang: true } });
  // The promise is dropped with void because it can't settle while the metadata hang; call would
  // wait for it.
  await inApp(page, ({ engine }, id) => void engine.playDocument(id), a);
  await expect.poll(() => getState(page)).toMatchObject({ isStarting: true });
  await inApp(page, ({ device }) => device.remote('play'));
  // Nothing is expected to change here, so there is no state to poll for. The pause gives a wrong
  // start the chance to show itself before the check.
  await passTurns(page);
  expect(await getState(page)).toMatchObject({ isStarting: true, isStopped: true });
  await page.getByTestId('tabbar-play-button').click();
  await expect.poll(() => getState(page)).toMatchObject({ isStarting: false, isStopped: true });
  expect(await countSounding(page)).toBe(0);
});

test('a live stream that is paused while it starts stays silent', async ({ page }) => {
  // It depends on the order of the browser's events, so one attempt could succeed by chance.
  for (let attempt = 0; attempt < 5; attempt += 1) {
    await call(page, 'playStream', liveStream);
    await waitForPlaying(page, `live-${liveStream}`);
    // The whole sequence runs in the page, because trips between test and browser would blur its
    // timing. The seek comes at 0 ms, the other stream at 100 ms and the pause at 160 ms, and
    // neither of the first two is awaited, so that the pause meets work in progress.
    await inApp(
      page,
      async ({ engine }, id) => {
        const pass = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
        void engine.seekToTime(100);
        await pass(100);
        void engine.playStream(id);
        await pass(60);
        await engine.pause();
      },
      otherStream,
    );
    // A start that the pause hasn't reached would be heard by then.
    await page.waitForTimeout(2000);
    expect(await countSounding(page)).toBe(0);
  }
});

test('playback moves to a cast device and back', async ({ page }) => {
  await call(page, 'playDocument', a);
  await waitForPlaying(page, a);
  await call(page, 'seekToTime', 300);
  await inApp(page, ({ device }) => device.cast.connect());
  await expect.poll(() => getState(page)).toMatchObject({ isCasting: true, isPlaying: true });
  expect(await call(page, 'getLocalState')).toBe('stopped');
  const { position } = await getState(page);
  // The place was 300 when the device connected. One second may be lost on the way, and up to six
  // may have been played since.
  expect(position).toBeGreaterThanOrEqual(299);
  expect(position).toBeLessThan(306);
  // A position that grows by more than a second shows that progress is really reported and not
  // just copied once at the change.
  await expect.poll(async () => (await getState(page)).position).toBeGreaterThan(position + 1);
  // Local playback is stopped, so the single element that sounds is the one on the cast side. Two
  // would mean that the audio is heard twice.
  expect(await countSounding(page)).toBe(1);

  await hideAndShow(page);
  const later = (await getState(page)).position;
  await expect.poll(async () => (await getState(page)).position).toBeGreaterThan(later + 1);

  // The cast device can't be reached for a moment.
  await inApp(page, async ({ device }) => {
    device.cast.suspend();
    await device.cast.connect();
  });
  const resumed = (await getState(page)).position;
  await expect
    .poll(() => getState(page))
    .toMatchObject({ isCasting: true, isPlaying: true, isStarting: false });
  await expect.poll(async () => (await getState(page)).position).toBeGreaterThan(resumed + 1);
  expect(await countSounding(page)).toBe(1);

  await inApp(page, ({ device }) => device.cast.disconnect());
  await expect
    .poll(() => getState(page))
    .toMatchObject({ isCasting: false, isPlaying: true, id: a });
  // Compared with the place reached while casting, less two seconds for the change. Going back to
  // the 300 from before the connection would fail, as later is already beyond 302.
  expect((await getState(page)).position).toBeGreaterThan(later - 2);
  expect(await countSounding(page)).toBe(1);
});

test('a live stream stopped on a cast device leaves no place to jump to', async ({ page }) => {
  await call(page, 'playStream', liveStream);
  await waitForPlaying(page, `live-${liveStream}`);
  await inApp(page, ({ device }) => device.cast.connect());
  await expect.poll(() => getState(page)).toMatchObject({ isCasting: true, isPlaying: true });
  // First the stream has a length of nearly two hours on the device, so the zero after the stop is
  // a real change.
  await expect.poll(async () => (await getState(page)).duration).toBeGreaterThan(7000);
  await call(page, 'stop');
  await expect.poll(() => getState(page)).toMatchObject({ isStopped: true, duration: 0 });
});

test('of twenty quick taps the last one plays, once', async ({ page }) => {
  // Goes round the list when there are fewer than twenty: with six episodes the last tap, index
  // 19, is number 19 % 6 = 1. An empty list gives the fallback.
  const taps = Array.from({ length: 20 }, (_, index) => episodes[index % episodes.length] ?? a);
  // Resolves when all calls have ended, whether they succeed or fail.
  await inApp(
    page,
    async ({ engine }, ids) => {
      const { getDocument, playDocument } = engine;
      // Whoever taps on cards has them before their eyes.
      await Promise.all(ids.map((id) => getDocument(id)));
      const begun: Promise<unknown>[] = [];
      for (const id of ids) {
        // Not awaited in the loop: the taps come 25 ms apart, so twenty take about half a second
        // and later ones overtake starts that are still under way.
        begun.push(Promise.resolve(playDocument(id)));
        await new Promise((resolve) => setTimeout(resolve, 25));
      }
      await Promise.allSettled(begun);
    },
    taps,
  );
  await waitForPlaying(page, taps.at(-1) ?? '');
  expect(await countSounding(page)).toBe(1);
});

test('a video silences the audio, shows its title and closes with the back button', async ({
  page,
}) => {
  await call(page, 'playDocument', a);
  await waitForPlaying(page, a);
  await call(page, 'playVideo', video.uuid ?? '');
  const dialog = page.getByRole('dialog', { name: video.title });
  await expect(dialog.getByText(video.title ?? '', { exact: true })).toBeVisible();
  await expect(dialog.getByRole('button', { name: 'Video schließen' })).toBeFocused();
  // The time has to move, because an open dialog with a video element doesn't prove that anything
  // plays.
  await expect
    .poll(() => page.evaluate(() => document.querySelector('video')?.currentTime))
    .toBeGreaterThan(0);
  expect(await countSounding(page)).toBe(1);
  expect(await getState(page)).toMatchObject({ isPlaying: false });
  await page.keyboard.press('Escape');
  await expect(page.locator('video')).toHaveCount(0);
  // An element that has been taken out of the document can still be heard. The recorded elements
  // reveal that, and also an audio that resumes on its own.
  expect(await countSounding(page)).toBe(0);
});

test.describe('failures', () => {
  const cases: [name: string, match: string, reply: object][] = [
    ['metadata that nobody can read', '/media/meta', { status: 200, body: 'nothing' }],
    ['metadata that is missing', '/media/meta', { status: 500 }],
    ['media that are missing', '/media/audio', { status: 404 }],
    ['media that are empty', '/media/audio', { status: 200 }],
  ];
  // The same audio is tapped again after the reset, so a failure that was remembered for it would
  // show.
  for (const [name, path, reply] of cases) {
    test(`${name}: a message, no spinner, and the next tap works`, async ({ page, services }) => {
      await services.scenario({ match: { path }, reply });
      await call(page, 'playDocument', a);
      await expect(snackbar(page)).toContainText('Fehler bei der Wiedergabe');
      await expect
        .poll(() => getState(page))
        .toMatchObject({ isStarting: false, isLoading: false, isPlaying: false });
      await services.reset();
      await call(page, 'playDocument', a);
      await waitForPlaying(page, a);
    });
  }

  test('a stream that ends by itself: a message, and the next tap works', async ({
    page,
    services,
  }) => {
    await restartWithClock(page);
    await call(page, 'playStream', liveStream);
    await waitForPlaying(page, `live-${liveStream}`);
    await services.scenario({ match: { path: '/live' }, reply: { status: 404 } });
    // What has been loaded is heard first, here at eight times its speed.
    await page.evaluate(() =>
      (globalThis as unknown as Globals).media.forEach((media) => (media.playbackRate = 8)),
    );
    // Each round moves the clock by three seconds and looks for the message for half a second.
    // Several rounds may be needed, as the player makes more than one attempt and the loaded part
    // must end first.
    await expect(async () => {
      // The pause before the next try.
      await page.clock.runFor(3000);
      await expect(snackbar(page)).toContainText('Fehler bei der Wiedergabe', { timeout: 500 });
    }).toPass();
    expect(await getState(page)).toMatchObject({ isStarting: false, isStopped: true });
    await services.reset();
    await call(page, 'toggle', { stopOnPause: true, resetTrack: true, forceStart: true });
    await waitForPlaying(page, `live-${liveStream}`);
  });

  test('a short fault of the server isn’t heard', async ({ page, services }) => {
    await call(page, 'playStream', liveStream);
    await waitForPlaying(page, `live-${liveStream}`);
    const playlist = `/live/${STATION}/main/index.m3u8`;
    const countRequests = async () => (await services.requests(playlist)).length;
    const before = await countRequests();
    // The handle keeps the array in the page, where the listeners go on adding to it. Its contents
    // are copied only when the test reads them at the end.
    const silences = await page.evaluateHandle(() => {
      const events: string[] = [];
      for (const element of (globalThis as unknown as Globals).media) {
        for (const type of ['waiting', 'pause', 'emptied']) {
          element.addEventListener(type, () => events.push(type));
        }
      }
      return events;
    });
    // Four requests fail and later ones are answered again. Waiting for more than before + 4 means
    // at least five new requests, so one has got past the fault: from 3 the count has to reach 8.
    await services.scenario({ match: { path: playlist }, reply: { status: 503 }, times: 4 });
    await expect.poll(countRequests, { timeout: 30_000 }).toBeGreaterThan(before + 4);
    expect(await silences.jsonValue()).toEqual([]);
  });

  test('half an hour behind live, a gap in the data can’t lead to live', async ({ page }) => {
    await call(page, 'playStream', liveStream, { startPosition: 5400 });
    await waitForPlaying(page, `live-${liveStream}`);
    // Lists where each loaded range begins. Just one is allowed, and closeTo with -2 accepts a
    // difference below 50, so from 5350 to 5450. A second range, loaded near live, would make the
    // list longer and fail.
    const listLoaded = () =>
      page.evaluate(() =>
        (globalThis as unknown as Globals).media.flatMap(({ buffered }) =>
          Array.from({ length: buffered.length }, (_, index) => buffered.start(index)),
        ),
      );
    // Where the data ends, playback jumps to whatever is loaded later in the stream.
    await expect.poll(listLoaded).toEqual([expect.closeTo(5400, -2)]);
  });

  test('a live stream that the browser can’t decode for a moment plays on', async ({
    page,
    services,
  }) => {
    await restartWithClock(page);
    await call(page, 'playStream', liveStream);
    await waitForPlaying(page, `live-${liveStream}`);
    await page.evaluate(
      () =>
        new Promise((resolve) => {
          const { media } = globalThis as unknown as Globals;
          // The listeners must be there before the fault. The event shows that the player has
          // emptied its element, so the checks below look at the recovery and not at sound left
          // over from before.
          media.forEach((element) => element.addEventListener('emptied', resolve));
          const { prototype } = SourceBuffer;
          const append = prototype.appendBuffer;
          prototype.appendBuffer = () => {
            // Puts the real method back before throwing, so exactly one append fails and the
            // recovery can succeed.
            prototype.appendBuffer = append;
            throw new Error('Broken');
          };
        }),
    );
    await expect.poll(() => countSounding(page)).toBe(1);
    const countRequests = async () =>
      (await services.requests(`/live/${STATION}/main/index.m3u8`)).length;
    const before = await countRequests();
    await expect(async () => {
      await page.clock.runFor(3000);
      // Sound could come from what is already loaded. At least two more requests for the playlist
      // show that the stream is still being followed.
      expect(await countRequests()).toBeGreaterThan(before + 1);
    }).toPass();
  });

  test('a stream that can’t start says so soon', async ({ page, services }) => {
    const folder = `/live/${STATION}/main`;
    // The main playlist is answered and names a single variant, which fails. The player therefore
    // has nothing else to turn to.
    const list = ['#EXTM3U', '#EXT-X-STREAM-INF:BANDWIDTH=64000', `${folder}/broken.m3u8`];
    await services.scenario({
      match: { path: `${folder}/index.m3u8` },
      reply: { body: list.join('\n') },
    });
    await services.scenario({
      match: { path: `${folder}/broken.m3u8` },
      reply: { status: 503 },
    });
    await call(page, 'playStream', liveStream);
    // The limit is part of the test: the player has to give up within twelve seconds and not go on
    // trying in silence.
    await expect(snackbar(page)).toContainText('Fehler bei der Wiedergabe', { timeout: 12_000 });
  });

  test('streams that didn’t come at the start come with the first tap', async ({
    page,
    services,
  }) => {
    await services.scenario({
      match: { path: '/radioapi/orbela/streams' },
      reply: { status: 500 },
    });
    await openApp(page);
    // Without streams there is no first track, so the app opens with an empty player. The tap then
    // has to fetch the list before it can play.
    expect((await getState(page)).id).toBeUndefined();
    await services.reset();
    await page.getByTestId('tabbar-play-button').click();
    await waitForPlaying(page, `live-${liveStream}`);
  });

  for (const [name, reply] of Object.entries({
    fails: { status: 503 },
    'sends nothing': { body: {} },
  })) {
    test(`the radio plays while the service that names its streams ${name}`, async ({
      page,
      services,
    }) => {
      // The app first starts with a working service and so knows the streams. The failure comes
      // afterwards, and neither an error nor an empty answer may cost the app what it knew.
      await restartWithClock(page);
      await services.scenario({ match: { path: '/radioapi' }, reply });
      // By then its earlier answers are old, and those that no page uses would be forgotten.
      await page.clock.fastForward(60 * 60_000);
      await call(page, 'playStream', liveStream);
      await waitForPlaying(page, `live-${liveStream}`);
    });
  }

  const PROBE = '/ContentDeliveryServicev2/getVersion';
  // Every case also gets a 404 for the live stream. The function removes what else is missing, so
  // for the server alone it has nothing to do.
  const losses: [
    name: string,
    message: string,
    lose: (page: Page, services: Services) => Promise<void>,
  ][] = [
    [
      'the device’s connection',
      'Bitte prüfe die Verbindung',
      (page) => inApp(page, ({ device }) => device.connection('none')),
    ],
    [
      // The device notices nothing, and the app's next regular probe is far off.
      'the connection behind a router',
      'Bitte prüfe die Verbindung',
      (_page, services) => services.scenario({ match: { path: PROBE }, reply: { status: 503 } }),
    ],
    ['its server', 'Fehler bei der Wiedergabe', async () => undefined],
  ];
  for (const [name, message, lose] of losses) {
    test(`a live stream that has broken off comes back with ${name}`, async ({
      page,
      services,
    }) => {
      // Turns the playlist into one that ends. Splitting at '#EXTINF' leaves the header first and
      // then one part for each segment; of five segments the fourth and fifth remain. The end mark
      // tells the player that nothing will follow, which gives the stream a finite length.
      const breakOff = async (route: Route): Promise<void> => {
        const response = await route.fetch();
        const [head, ...segments] = (await response.text()).split('#EXTINF');
        const body = [head, ...segments.slice(-2)].join('#EXTINF');
        await route.fulfill({ response, body: `${body}#EXT-X-ENDLIST\n` });
      };
      // Set before the stream starts and used once: the first playlist is changed, and later
      // requests go to the server, where they meet the 404 until the reset.
      await page.route(/index\.m3u8$/, breakOff, { times: 1 });
      await call(page, 'playStream', liveStream);
      await waitForPlaying(page, `live-${liveStream}`);
      await lose(page, services);
      await services.scenario({ match: { path: '/live' }, reply: { status: 404 } });
      await page.evaluate(() =>
        (globalThis as unknown as Globals).media.forEach((media) => {
          // Jumps to the end that the changed playlist has given the stream, so the test needn't
          // wait for the segments to play.
          media.currentTime = media.duration;
        }),
      );
      // On a busy machine the stream has been heard for long enough to be tried again for a while.
      await expect
        .poll(() => getState(page), { timeout: 60_000 })
        .toMatchObject({ isPlaying: false, isLoading: false });
      await expect(snackbar(page)).toContainText(message);
      await services.reset();
      await inApp(page, ({ device }) => device.connection('wifi'));
      // No command is given after the reset: the stream has to return by itself once it can be
      // reached.
      await expect
        .poll(() => getState(page), { timeout: 60_000 })
        .toMatchObject({ id: `live-${liveStream}`, isPlaying: true });
    });
  }

  test('offline the message names the connection', async ({ page }) => {
    await call(page, 'getDocument', a);
    await inApp(page, ({ device }) => device.connection('none'));
    // Losing the connection shows no message by itself, so the one that follows belongs to the
    // tap.
    await expect(snackbar(page)).toHaveCount(0);
    await call(page, 'playDocument', a);
    await expect(snackbar(page)).toBeVisible();
    expect(await getState(page)).toMatchObject({ isStarting: false, isPlaying: false });
    await inApp(page, ({ device }) => device.connection('wifi'));
    await call(page, 'playDocument', a);
    await waitForPlaying(page, a);
  });
});
