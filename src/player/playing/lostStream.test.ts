/*
 * Checks when a lost radio stream is played again, from which position, and when it stays silent.
 * The real `lostStream` and `playRequest` run here, while the facade's `playAndResume` is a mock
 * that begins a new request and plays nothing. `listen` lets a track be heard or fail; the tests
 * then change the clock, the app or the player, and look at the calls of the mock. What
 * `lostStream` remembers outlives a test, so `listen` begins with a press that outdates it.
 */
import { CDSStreamTypeEnum } from '@/api/model';
import { appState } from '@/platform/appState';
import { deviceFacts } from '@/platform/deviceFacts';
import { simulation } from '@/platform/shared/simulation';
import {
  CurrentTrackObservable,
  FellAsleep$,
  GoogleCastState$,
  NO_PROGRESS,
  TrackPlayerProgress$,
  TrackPlayerState$,
} from '@/player/subjects';
import { audioPlayer } from '@/player/testing/fakeAudioPlayer';
import { constructTrack } from '@/player/track';
import type { AudioState } from '@/platform/audio/types';
import { playAndResume } from './facade';
import { forgetLostStream, isTriedAgain, resumeLostStream } from './lostStream';
import { runRequest } from './playRequest';

// Jest lifts the mocks above the imports, so `lostStream` subscribes to the same fake player on
// which a test emits `otherTab`.
jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));
jest.mock('./facade', () => ({ playAndResume: jest.fn() }));
const play = jest.mocked(playAndResume);

const setCast = (connected: boolean): void =>
  GoogleCastState$.next({ ...GoogleCastState$.value, connected });

/**
 * Begins a request without any work. That alone makes the request that was heard before outdated.
 */
const press = (): Promise<void> => runRequest(async () => undefined);

/** A tap starts the radio, and then the player reports these states. */
const listen = async (
  states: AudioState[],
  streamType: CDSStreamTypeEnum = CDSStreamTypeEnum.Live,
  url = 'https://a/1',
): Promise<void> => {
  // Must come before the states: `noteSound` takes the newest request as the one heard, and resets
  // `tries` only if the last one is outdated.
  await press();
  CurrentTrackObservable.next(constructTrack({ id: 'a', url, streamType }));
  states.forEach((state) => TrackPlayerState$.next({ state }));
};

beforeEach(() => {
  jest.useFakeTimers();
  // A try has to begin its request at once, because `resumeLostStream` reads the newest one right
  // after the call.
  play.mockReset().mockImplementation(press);
  setCast(false);
});
afterEach(() => jest.useRealTimers());

test('a stream that the connection has ended comes back with it, if need be at the second try', async () => {
  await listen(['buffering', 'playing', 'buffering', 'error', 'stopped', 'none']);
  // An open page refreshes itself each hour, which isn't a return of the listener.
  simulation.emit('appState', 'active');
  await resumeLostStream();
  expect(play).toHaveBeenCalledTimes(1);
  TrackPlayerState$.next({ state: 'error' });
  await resumeLostStream();
  expect(play).toHaveBeenCalledTimes(2);
  TrackPlayerState$.next({ state: 'playing' });
  await resumeLostStream();
  expect(play).toHaveBeenCalledTimes(2);
});

// Position in a window of 7200 seconds, then the expected start. 5400 is 1800 behind live, more
// than `GONE_BACK`, so the silence and `UNNOTICED` are taken off: 5400 - 120 - 60 = 5220. For
// 7100, only 100 behind, the start is live.
test.each([
  ['at live', 7190, 0],
  ['at live, but late after some gaps', 7100, 0],
  ['half an hour ago', 5400, 5220],
  ['near the start of what can be heard again', 100, 0],
])('a lost stream goes on where the listener was: %s', async (_place, position, start) => {
  TrackPlayerProgress$.next({ position, duration: 7200, buffered: 0 });
  await listen(['playing', 'error']);
  // The player is emptied after a fault.
  TrackPlayerProgress$.next(NO_PROGRESS);
  // Moves the clock without firing timers, so no automatic try comes before the call below.
  jest.setSystemTime(Date.now() + 120_000);
  await resumeLostStream();
  expect(play).toHaveBeenCalledWith(expect.objectContaining({ id: 'a' }), start);
});

// The waits grow from 5–15 seconds to 10–30, 20–60 and so on. Five tries fit into 465 seconds even
// with the longest waits, while an eighth would come after 1275 seconds at the earliest, beyond
// the 15 minutes of `EXPECTED`.
test.each<AudioState>(['error', 'stopped'])(
  'a stream that its server has ended (%s) is tried again, less and less often',
  async (end) => {
    play.mockImplementation(async () => {
      await press();
      TrackPlayerState$.next({ state: end });
    });
    await listen(['playing', end]);
    expect(isTriedAgain()).toBe(false);
    await jest.advanceTimersByTimeAsync(16_000);
    expect(play).toHaveBeenCalled();
    expect(isTriedAgain()).toBe(true);
    await jest.advanceTimersByTimeAsync(2 * 3_600_000);
    expect(play.mock.calls.length).toBeGreaterThan(4);
    expect(play.mock.calls.length).toBeLessThan(10);
  },
);

test('a stream that its station has ended doesn’t begin again, unless it is sent anew', async () => {
  const playlist = { text: '#EXTM3U\n#EXTINF:6,\n1.mp3\n#EXT-X-ENDLIST\n' };
  globalThis.fetch = async () => ({ ok: true, text: async () => playlist.text }) as Response;
  await listen(['playing', 'error'], CDSStreamTypeEnum.Live, 'https://a/1.m3u8');
  // This try finds the end mark: it counts and sets the next timer, but plays nothing.
  await resumeLostStream();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(play).not.toHaveBeenCalled();
  playlist.text = playlist.text.replace('#EXT-X-ENDLIST', '');
  await jest.advanceTimersByTimeAsync(300_000);
  expect(play).toHaveBeenCalledTimes(1);
});

// 18 seconds of sound are less than `STEADY`, so `tries` keeps growing. But they clear `lost`,
// which starts the 15 minutes anew; here the tries end because the wait after the eighth is at
// least 1280 seconds.
test('a server that sends only its last seconds is tried less and less often, too', async () => {
  play.mockImplementation(async () => {
    await press();
    TrackPlayerState$.next({ state: 'playing' });
    setTimeout(() => TrackPlayerState$.next({ state: 'error' }), 18_000);
  });
  await listen(['playing', 'error']);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(isTriedAgain()).toBe(true);
  await jest.advanceTimersByTimeAsync(3 * 3_600_000);
  expect(play.mock.calls.length).toBeLessThan(10);
});

test('once it was heard for long, a further fault is told, and soon tried again', async () => {
  await listen(['playing', 'error']);
  await resumeLostStream();
  TrackPlayerState$.next({ state: 'playing' });
  await jest.advanceTimersByTimeAsync(120_000);
  TrackPlayerState$.next({ state: 'error' });
  // The error itself has reset `tries`, since 120 seconds of sound exceed `STEADY`.
  expect(isTriedAgain()).toBe(false);
  await jest.advanceTimersByTimeAsync(16_000);
  expect(play).toHaveBeenCalledTimes(2);
});

test('a stream lost while the phone sleeps doesn’t start when the listener opens the app', async () => {
  jest.replaceProperty(deviceFacts, 'isBrowser', false);
  jest.spyOn(appState, 'getCurrent').mockReturnValue('background');
  await listen(['playing', 'error']);
  // The phone runs the timers that are due before it tells the app of its return.
  await jest.advanceTimersByTimeAsync(60_000);
  jest.restoreAllMocks();
  expect(play).not.toHaveBeenCalled();
});

test.each([
  ['was paused meanwhile', () => press()],
  ['gave way to a video or a voice message', forgetLostStream],
  ['gave way to a cast device', () => setCast(true)],
  ['gave way to another tab', () => audioPlayer.events.emit('otherTab', { isAsleep: true })],
  ['belongs to a sleep timer that has ended', () => FellAsleep$.next(0)],
  ['was lost long ago', () => jest.setSystemTime(Date.now() + 3_600_000)],
  ['was left behind with the app', () => simulation.emit('appState', 'background')],
])('a lost stream that %s stays silent', async (_case, act) => {
  await listen(['playing', 'error']);
  await act();
  await jest.advanceTimersByTimeAsync(60_000);
  await resumeLostStream();
  expect(play).not.toHaveBeenCalled();
});

test.each([
  [2, 1],
  [5, 0],
])('after %i minutes in another app, a lost stream starts %i times', async (minutes, starts) => {
  simulation.emit('appState', 'background');
  const hidden = jest.spyOn(appState, 'getCurrent').mockReturnValue('background');
  await listen(['playing', 'error']);
  // Changes only what `getCurrent` returns. An emitted `active` would differ from the state at the
  // loss, and so forget the stream.
  hidden.mockRestore();
  jest.setSystemTime(Date.now() + minutes * 60_000);
  await resumeLostStream();
  expect(play).toHaveBeenCalledTimes(starts);
});

test('a stream from outside the station’s list comes back, too', async () => {
  await listen(['playing', 'error'], CDSStreamTypeEnum.LiveGeneric);
  await resumeLostStream();
  expect(play).toHaveBeenCalledTimes(1);
});

// Without `playing` the request isn't noted as heard, `paused` doesn't count as a loss, and an
// `Ondemand` track isn't endless.
test('only a stream that was heard comes back', async () => {
  await listen(['buffering', 'error']);
  await resumeLostStream();
  await listen(['playing', 'paused']);
  await resumeLostStream();
  await listen(['playing', 'error'], CDSStreamTypeEnum.Ondemand);
  await resumeLostStream();
  expect(play).not.toHaveBeenCalled();
});
