/*
 * Runs the browser's player on a fake audio element, on which the tests bring about data, sound
 * and faults by hand. Fake timers let limits of many seconds pass at once. Loading goes through
 * promises, so a test lets these settle before data arrives: until then the player has no media
 * attached and ignores the arrival. The player's own events are collected as short texts, so that
 * their order can be checked too.
 */
import { ElementPlayer } from './elementPlayer';
import { FakeElement, ranges } from './testing/fakeElement';

const AUDIO = { id: 'a', url: 'https://station.test/a.mp3' };
const OTHER = { id: 'b', url: 'https://station.test/b.mp3' };
const LIVE = { id: 'live', url: 'https://station.test/live.mp3', isEndless: true };

/**
 * Resolving an address and attaching the media take several turns of the promise queue, which the
 * fake timers don't move on.
 */
const settle = async (): Promise<void> => {
  for (let turn = 0; turn < 10; turn += 1) {
    await Promise.resolve();
  }
};

/**
 * All kinds of events go into one list, because the order between a track, a state and an error
 * matters as well.
 */
const create = () => {
  const element = new FakeElement();
  const player = new ElementPlayer(element as unknown as HTMLAudioElement);
  const events: string[] = [];
  player.on('activeTrack', ({ track }) => events.push(`track ${track?.id ?? 'none'}`));
  player.on('state', ({ state }) => events.push(state));
  player.on('error', ({ code }) => events.push(`failed: ${code}`));
  return { element, player, events };
};

/**
 * The promise of `play` is awaited last: it needs the data and the sound that the lines before
 * bring about.
 */
const startPlaying = async (track = AUDIO) => {
  const parts = create();
  await parts.player.add(track);
  const played = parts.player.play();
  await settle();
  parts.element.arrive();
  parts.element.sound();
  await played;
  return parts;
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a track is announced, gets ready, plays and goes, in this order', async () => {
  const { element, player, events } = create();
  await player.add(AUDIO);
  await settle();
  element.arrive();
  expect(events).toEqual(['track a', 'loading', 'ready']);

  const played = player.play();
  element.sound();
  await played;
  player.reset();
  // The first three events were checked above, so only those since `play` are compared.
  expect(events.slice(3)).toEqual(['buffering', 'playing', 'none', 'track none']);
  expect(element.src).toBe('');
});

test('a live stream loads with play, and afresh after stop', async () => {
  const { element, player } = create();
  await player.add(LIVE);
  await settle();
  expect(player.getState()).toBe('ready');
  expect(element.loads).toHaveLength(0);

  // The second round shows that `stop` has given up the old connection and that `play` opens a new
  // one.
  for (const count of [1, 2]) {
    const played = player.play();
    await settle();
    expect(element.loads).toHaveLength(count);
    // Firefox counts what has arrived as the length.
    element.arrive(count === 1 ? Infinity : 6);
    element.sound();
    await played;
    element.currentTime = 3;
    // The element stands at 3 seconds and, in the second round, claims a length of 6. Neither
    // means anything to the listener of an endless stream that isn't HLS.
    expect(player.getProgress()).toMatchObject({ position: 0, duration: 0 });
    player.stop();
    expect(element.src).toBe('');
  }
});

test('an audio ends with "stopped" at its end, a live stream with an error', async () => {
  const audio = await startPlaying();
  audio.element.happen('ended', { ended: true, paused: true, currentTime: 100 });
  expect(audio.events.at(-1)).toBe('stopped');
  expect(audio.player.getProgress()).toMatchObject({ position: 100, duration: 100 });

  const live = await startPlaying(LIVE);
  live.element.happen('ended', { ended: true, paused: true });
  expect(live.events.slice(-2)).toEqual(['error', 'failed: network']);
});

test('late events of the track before change nothing', async () => {
  const { element, player, events } = await startPlaying();
  await player.add(OTHER);
  await settle();
  // These events come without any properties, so the element's own state is still that of track b.
  // A handler that trusted the name of the event alone would change the state here.
  for (const name of ['playing', 'pause', 'ended', 'error', 'loadedmetadata']) {
    element.happen(name);
  }
  expect(events.slice(-2)).toEqual(['track b', 'loading']);
  element.arrive();
  expect(player.getState()).toBe('ready');
});

test('many quick starts: only the last one sounds, no earlier one hangs or fails', async () => {
  const { element, player } = create();
  const starts = Array.from({ length: 20 }, async (_, index) => {
    await player.add({ id: `${index}`, url: `https://station.test/${index}.mp3` });
    return player.play();
  });
  await settle();
  // Each `add` makes the loads before it outdated while they still wait for their address, so only
  // the last one reaches the element.
  expect(element.loads).toEqual(['https://station.test/19.mp3']);
  element.arrive();
  element.sound();
  await Promise.all(starts);
  expect(player.getState()).toBe('playing');
});

// The first number is the place asked for, the second the place where the sound begins. The audio
// is 100 seconds long, so 400 lies beyond its end and it begins at 0.
test.each([
  [40, 40],
  // A new version of the audio is shorter.
  [400, 0],
])('asked for %d before the media is there, nothing is heard before %d', async (asked, place) => {
  const { element, player } = create();
  await player.add(AUDIO);
  await player.seekTo(asked);
  void player.play();
  await settle();
  // The first data has come, but not yet the duration.
  element.happen('suspend', { networkState: HTMLMediaElement.NETWORK_IDLE });
  // An idle element may be started even with a place still to reach, but `onIdle` waits 500 ms
  // first. The fake clock stands still, so the duration arrives before that.
  expect(element.paused).toBe(true);
  element.arrive();
  expect(element).toMatchObject({ currentTime: place, paused: false });
});

test('a jump is told before its sound has come', async () => {
  const { player } = await startPlaying();
  const positions: number[] = [];
  player.on('progress', ({ position }) => positions.push(position));
  // Not awaited, because the promise waits for the end of the seek or for 5 seconds. The position
  // must be reported before either.
  void player.seekTo(70);
  expect(positions).toEqual([70]);
});

test('a refused start rejects and leaves the track paused, ready for a tap', async () => {
  const { element, player, events } = create();
  // `start` goes by the name of the error: only this one counts as a refusal, which pauses the
  // track instead of reporting a fault.
  element.refusal = Object.assign(new Error('no'), { name: 'NotAllowedError' });
  await player.add(AUDIO);
  await settle();
  element.arrive();
  await expect(player.play()).rejects.toThrow('no');
  expect(events.at(-1)).toBe('paused');
});

test('where only taps allow sound, any tap will do, however long the file takes', async () => {
  let isTapped = false;
  let isAllowed = false;
  // Added before the player's own listener for clicks, so it runs first, and `isTapped` is already
  // true when the player touches `muted`.
  addEventListener('click', () => (isTapped = true), { capture: true, once: true });
  const { element, player } = create();
  Object.defineProperty(element, 'muted', { set: () => (isAllowed = isTapped) });
  document.body.click();
  // The tap is over before `play` is called. Only what the player has done during the click itself
  // can still allow the sound.
  isTapped = false;
  if (!isAllowed) element.refusal = Object.assign(new Error('no'), { name: 'NotAllowedError' });
  await player.add(AUDIO);
  await settle();
  const played = player.play();
  element.arrive();
  element.sound();
  await played;
  expect(player.getState()).toBe('playing');
});

test('broken media reject, report, and can be tried again where they broke', async () => {
  const { element, player, events } = await startPlaying();
  element.currentTime = 30;
  element.happen('error', { error: { code: 2, message: 'gone' } });
  expect(events.slice(-2)).toEqual(['error', 'failed: network']);

  const again = player.play();
  await settle();
  element.arrive();
  expect(element.currentTime).toBe(30);
  // Code 2 was reported as a network fault above, while code 4 counts as a fault of the media.
  // Both leave the player able to try again.
  element.happen('error', { error: { code: 4, message: 'not found' } });
  await expect(again).rejects.toThrow('not found');
  expect(events.at(-1)).toBe('failed: media');
});

test.each([
  ['a live stream at live', LIVE, Infinity, 0],
  ['an audio at its place', AUDIO, 100, 30],
])('%s goes on after a fault, which is told only if it lasts', async (_name, track, length, at) => {
  const { element, events } = await startPlaying(track);
  // Half a minute of sound makes the player patient. A fault just after the start, as in the test
  // before, is reported at once.
  jest.advanceTimersByTime(30000);
  element.happen('timeupdate', { currentTime: 30 });
  const before = events.length;
  const breakOff = async (): Promise<void> => {
    element.happen('error', { error: { code: 2, message: 'closed' } });
    // As long as the delay before a new attempt. The async variant also runs the promises of the
    // load, so that the media is attached when data arrives.
    await jest.advanceTimersByTimeAsync(1000);
  };
  await breakOff();
  element.arrive(length);
  element.sound();
  expect(element.loads).toHaveLength(2);
  expect(element.currentTime).toBe(at);
  expect(events.slice(before)).toEqual(['buffering', 'playing']);

  // A little sound in between is no end of the fault.
  for (let second = 0; second < 40 && !events.includes('error'); second += 1) {
    await breakOff();
    element.arrive(length);
    element.sound();
  }
  expect(events.slice(-2)).toEqual(['error', 'failed: network']);
});

/**
 * The pause comes before the address is resolved, so the audio gets ready while nobody wants to
 * hear it, and `onMetadata` doesn't start it.
 */
const pauseWhileLoading = async () => {
  const parts = create();
  parts.player.add(AUDIO);
  parts.player.pause();
  await settle();
  parts.element.arrive();
  return parts;
};

test.each([
  ['a pause', () => startPlaying(LIVE)],
  ['a pause that began while it loaded', pauseWhileLoading],
])('an address that has expired during %s is asked for again', async (_name, start) => {
  const { element, player, events } = await start();
  player.pause();
  jest.advanceTimersByTime(600_000);
  void player.play();
  element.sound();
  // What was loaded before the pause sounds for a moment, then the address fails. In the second
  // case nothing had been heard before, and still the player must try again without reporting an
  // error.
  element.happen('error', { error: { code: 2, message: 'expired' } });
  await jest.advanceTimersByTimeAsync(1000);
  expect(element.loads).toHaveLength(2);
  expect(events).not.toContain('error');
});

test('a pause during a fault ends the attempts, and the next start loads the audio at once', async () => {
  const { element, player } = await startPlaying();
  jest.advanceTimersByTime(30000);
  element.happen('timeupdate', { currentTime: 30 });
  element.happen('error', { error: { code: 2, message: 'closed' } });
  player.pause();
  // The attempt was due after one second. It finds that no sound is wanted and only notes that the
  // audio is broken, which makes the next `play` load it.
  await jest.advanceTimersByTimeAsync(5000);
  expect(element.loads).toHaveLength(1);
  void player.play();
  await settle();
  expect(element.loads).toHaveLength(2);
  element.arrive();
  expect(element).toMatchObject({ currentTime: 30, paused: false });
});

test('a jump in a file that only comes whole leaves the sound where it is', async () => {
  const { element, player } = await startPlaying();
  // `moveTo` takes a seekable range that ends at 0 as the sign that the browser can't jump in this
  // file.
  Object.assign(element, {
    currentTime: 30,
    seekable: { length: 1, start: () => 0, end: () => 0 },
  });
  await player.seekTo(70);
  expect(element.currentTime).toBe(30);
});

test('a server that stays silent ends in an error, one that sends slowly does not', async () => {
  const { element, player, events } = create();
  await player.add(AUDIO);
  const played = player.play();
  // The expectation is attached before the time runs out, or the rejection would come while
  // nothing handles it.
  const failed = expect(played).rejects.toThrow('No data arrives');
  await settle();
  jest.advanceTimersByTime(15000);
  // Data after 15 seconds starts the limit of 20 seconds anew: at 30 the player still waits, at 35
  // it fails.
  element.happen('progress');
  jest.advanceTimersByTime(15000);
  expect(player.getState()).toBe('buffering');
  jest.advanceTimersByTime(5000);
  expect(events.at(-1)).toBe('failed: network');
  await failed;
});

test('audio that is heard after a silence isn’t broken off, even if the browser never reports it', async () => {
  const { element, player } = await startPlaying();
  // The silence is noted at 70. Only a time more than half a second later counts as sound, so 70.1
  // leaves the state as it is and 71 ends the silence.
  element.happen('seeking', { currentTime: 70 });
  element.happen('waiting', { readyState: 2 });
  element.happen('timeupdate', { currentTime: 70.1 });
  expect(player.getState()).toBe('buffering');
  element.happen('timeupdate', { currentTime: 71 });
  // Three times the limit for silence, which must have been called off when the sound was heard.
  jest.advanceTimersByTime(60_000);
  expect(player.getState()).toBe('playing');
});

test('progress comes at its interval while playing, whatever the clock says, and not when paused', async () => {
  const { player } = await startPlaying();
  const reports: number[] = [];
  player.on('progress', ({ position }) => reports.push(position));
  jest.advanceTimersByTime(6000);
  expect(reports).toHaveLength(3);
  // With the clock an hour back, an interval measured by it would bring no report for an hour. The
  // next one must still come after two seconds.
  jest.setSystemTime(Date.now() - 3_600_000);
  jest.advanceTimersByTime(2000);
  expect(reports).toHaveLength(4);
  player.pause();
  jest.advanceTimersByTime(60000);
  expect(reports).toHaveLength(4);
});

test('where timers stand still, the sound itself keeps progress coming', async () => {
  const { element, player } = await startPlaying();
  const report = jest.fn();
  player.on('progress', report);
  // This moves the clock without firing any timer, so the report can only come from `timeupdate`.
  // The second event follows at once, when no report is due.
  jest.setSystemTime(Date.now() + 60000);
  element.happen('timeupdate');
  element.happen('timeupdate');
  expect(report).toHaveBeenCalledTimes(1);
});

test('after the device has slept, a live stream goes on at live, or where the listener had gone back to', async () => {
  const { element, player } = await startPlaying({
    ...LIVE,
    url: 'https://station.test/live.m3u8',
  });
  const report = (start: number, currentTime = element.currentTime): number => {
    const seekable = ranges(start, start + 7200);
    element.happen('timeupdate', { duration: Infinity, seekable, currentTime });
    return element.currentTime;
  };
  // Live is at 7200, only 5 seconds ahead, so the listener counts as being at live. In the next
  // report it is at 7800: 605 seconds behind is more than the 60 allowed, and the sound moves
  // there.
  expect(report(0, 7195)).toBe(7195);
  expect(report(600)).toBe(7800);
  // Places count from the start of the stream's window, now at 600, so 5400 becomes 6000 in the
  // element. The jump also ends being at live.
  void player.seekTo(5400);
  expect(report(600)).toBe(6000);
  expect(report(3600)).toBe(6000);
  // Live is at 36,000, and 30,000 seconds behind it is more than the window of 7200 and the 60
  // seconds of tolerance. At 4800 behind, just before, the place could still be kept.
  expect(report(28_800)).toBe(36_000);
});

test('the system pausing unasked shows as "paused"', async () => {
  const { element, events } = await startPlaying();
  element.happen('pause', { paused: true });
  expect(events.at(-1)).toBe('paused');
});

test('what the system starts again after a call, the app decides about, unless it was stopped', async () => {
  const { element, player } = await startPlaying();
  const ask = jest.fn();
  player.on('remotePlay', ask);
  const call = (): void => {
    element.happen('pause', { paused: true });
  };
  const hangUp = (): void => {
    element.happen('playing', { paused: false });
    // The player silences the element again before the app has decided anything.
    expect(element.paused).toBe(true);
  };
  call();
  hangUp();
  expect(ask).toHaveBeenCalledTimes(1);

  void player.play();
  call();
  // A stop ends the interruption, so the system's start is still silenced but no longer passed on
  // to the app.
  player.stop();
  hangUp();
  expect(ask).toHaveBeenCalledTimes(1);
});

test('a stream that is loaded again after a fault plays on, unless the listener has paused', async () => {
  const { element, player } = await startPlaying();
  // The error on the element tells this pause from one made by the system. The player still wants
  // sound, so new metadata starts it again.
  element.happen('pause', { paused: true, error: { code: 3, message: 'broken' } });
  element.load();
  element.arrive();
  expect(element.paused).toBe(false);
  player.pause();
  element.load();
  element.arrive();
  expect(element.paused).toBe(true);
});

test('an audio goes on where the listener left the page, if WebKit loads it again on the way back', async () => {
  const { element, player } = await startPlaying();
  element.seekable = ranges(0, 100);
  element.currentTime = 60;
  // The place must be noted now, because the load that follows takes it from the element.
  dispatchEvent(new Event('pagehide'));
  element.load();
  // A plain event has no `persisted`, and without it the player takes the page for a new one and
  // does nothing.
  dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }));
  expect(player.getState()).toBe('buffering');
  await settle();
  element.arrive();
  expect(element).toMatchObject({ currentTime: 60, paused: false });
  expect(player.getProgress()).toMatchObject({ position: 60 });
});
