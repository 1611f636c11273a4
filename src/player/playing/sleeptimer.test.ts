/*
 * Runs the sleep timer on fake time and counts its pauses, with `pause` and `silenceTabs` mocked
 * and the player's state fed in through its subjects. `advanceTimersByTime` moves timers and clock
 * together. `setSystemTime` moves only the clock, as on a device whose timers stood still, so the
 * end is then noticed by the next player event or one-second check. The timer and the subjects
 * outlive each test, so tests that depend on the player's state set it first.
 */
import { silenceTabs } from '@/platform/audio/silenceTabs';
import { FellAsleep$, TrackPlayerProgress$, TrackPlayerState$ } from '@/player/subjects';
import { selectSleeptimerEndTimestamp } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { pause } from './facade';
import { resetSleeptimer, setSleeptimer, SleeptimerValue$ } from './sleeptimer';

jest.mock('./facade', () => ({ pause: jest.fn() }));
jest.mock('@/platform/audio/silenceTabs', () => ({
  ...jest.requireActual<object>('@/platform/audio/silenceTabs'),
  silenceTabs: jest.fn(),
}));
const pauseMock = jest.mocked(pause);

beforeEach(() => {
  jest.useFakeTimers();
  // `setSleeptimer` calls `catch` on the result of `pause`, so the mock must return a promise
  // again after its reset.
  pauseMock.mockReset().mockResolvedValue();
  resetSleeptimer();
});
afterEach(() => jest.useRealTimers());

test.each([5, 10, 15, 30, 45, 60])('%i minutes pause on the second, once', (minutes) => {
  setSleeptimer(minutes * 60);
  // For 5 minutes: nothing at 299,999 ms, the pause at 300,000 ms. The first signal ends the
  // subscription, so later checks can't pause again.
  jest.advanceTimersByTime(minutes * 60_000 - 1);
  expect(pauseMock).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(pauseMock).toHaveBeenCalledTimes(1);
  expect(SleeptimerValue$.value).toBeNull();
  jest.advanceTimersByTime(2 * 3_600_000);
  expect(pauseMock).toHaveBeenCalledTimes(1);
});

test('another choice takes the place of the first, and calling it off ends both', () => {
  setSleeptimer(300);
  setSleeptimer(600);
  jest.advanceTimersByTime(599_999);
  expect(pauseMock).not.toHaveBeenCalled();
  resetSleeptimer();
  jest.advanceTimersByTime(600_000);
  expect(pauseMock).not.toHaveBeenCalled();
});

test('a choice made while the old one still pauses keeps its own time', () => {
  // Sets the new timer from inside `pause`. It survives because the old one is cleared before it
  // pauses; the pauses come at 300 and 900 seconds.
  pauseMock.mockImplementationOnce(async () => setSleeptimer(600));
  setSleeptimer(300);
  jest.advanceTimersByTime(300_000);
  expect(SleeptimerValue$.value).toBe(600);
  jest.advanceTimersByTime(600_000);
  expect(pauseMock).toHaveBeenCalledTimes(2);
});

test('where the phone holds timers back, the player’s progress wakes it', () => {
  TrackPlayerState$.next({ state: 'playing' });
  setSleeptimer(300);
  const report = (position: number): void =>
    TrackPlayerProgress$.next({ position, duration: 1000, buffered: 0 });
  jest.setSystemTime(Date.now() + 299_000);
  report(299);
  expect(pauseMock).not.toHaveBeenCalled();
  jest.setSystemTime(Date.now() + 1000);
  report(300);
  expect(pauseMock).toHaveBeenCalledTimes(1);
});

test('what is started long after the time was up plays on', () => {
  TrackPlayerState$.next({ state: 'playing' });
  setSleeptimer(300);
  // Reports before the end note whether something plays. Here that becomes no, so the end, noticed
  // hours late, passes without a pause.
  TrackPlayerState$.next({ state: 'paused' });
  // The phone was asleep, so its timers didn't run.
  jest.setSystemTime(Date.now() + 8 * 3_600_000);
  TrackPlayerState$.next({ state: 'playing' });
  TrackPlayerProgress$.next({ position: 5, duration: 1000, buffered: 0 });
  jest.advanceTimersByTime(300_000);
  expect(pauseMock).not.toHaveBeenCalled();
  expect(SleeptimerValue$.value).toBeNull();
});

// The limit is 90 seconds. After the one-second tick the first case is 61 seconds late, the second
// more than 8 hours.
test.each([
  ['hidden', 60_000, 1],
  ['frozen overnight', 8 * 3_600_000, 0],
])('a tab that was %s ends the sound of other tabs only in time', (_name, late, calls) => {
  jest.mocked(silenceTabs).mockReset();
  TrackPlayerState$.next({ state: 'stopped' });
  setSleeptimer(300);
  jest.setSystemTime(Date.now() + 300_000 + late);
  jest.advanceTimersByTime(1000);
  expect(SleeptimerValue$.value).toBeNull();
  expect(silenceTabs).toHaveBeenCalledTimes(calls);
});

test('with the clock set back, the shown end moves along, and all falls silent on time', () => {
  const videoOpenedAt = Date.now();
  const ends: number[] = [];
  const listener = FellAsleep$.subscribe((end) => ends.push(end));
  TrackPlayerState$.next({ state: 'playing' });
  setSleeptimer(300);
  jest.advanceTimersByTime(100_000);
  jest.setSystemTime(Date.now() - 3_600_000);
  jest.advanceTimersByTime(1000);
  const end = selectSleeptimerEndTimestamp(store.getState()) ?? 0;
  // After 101 of 300 seconds 199 remain, whatever the clock says. A precision of -2 allows a
  // difference of less than 50 ms.
  expect(end - Date.now()).toBeCloseTo(199_000, -2);
  jest.advanceTimersByTime(198_900);
  expect(pauseMock).not.toHaveBeenCalled();
  jest.advanceTimersByTime(200);
  expect(pauseMock).toHaveBeenCalledTimes(1);
  // A video that was opened after the end would play on.
  expect(ends).toEqual([expect.any(Number)]);
  // The event carries the first end, 5 minutes after `videoOpenedAt`; the moved end lies 55
  // minutes before it.
  expect(ends[0]).toBeGreaterThan(videoOpenedAt);
  listener.unsubscribe();
});

test('a computer that slept past the end no longer shows a timer', () => {
  setSleeptimer(300);
  // Its timers continue where they stood.
  jest.setSystemTime(Date.now() + 400_000);
  jest.advanceTimersByTime(1000);
  expect(SleeptimerValue$.value).toBeNull();
});
