/*
 * Drives the player hooks by pushing values into the shared subjects and moving fake time past
 * their quiet periods. The subjects outlive a single test: the setup before each test sets track
 * 'a' and 'playing' again, but neither the progress nor the loading flag. A test that switches
 * loading on therefore has to switch it off before it ends.
 */
import { act, renderHook } from '@testing-library/react';
import { useMinutesBehind, useTrackIsLoading, useTrackIsPlaying } from './hooks';
import {
  CurrentTrackObservable,
  PlayerIsLoadingObservable,
  TrackPlayerProgress$,
  TrackPlayerState$,
} from './subjects';
import { constructTrack } from './track';

/**
 * Runs inside act, so that what the timers set off is rendered before the next expect.
 */
const pass = (milliseconds: number): void => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => {
  jest.useFakeTimers();
  CurrentTrackObservable.next(constructTrack({ id: 'a', url: 'https://a/a' }));
  TrackPlayerState$.next({ state: 'playing' });
});

afterEach(() => jest.useRealTimers());

test('a play button follows its own track, also in a row that is used again', () => {
  const { result, rerender } = renderHook(({ id }) => useTrackIsPlaying(id), {
    initialProps: { id: 'a' },
  });
  expect(result.current).toBe(true);
  rerender({ id: 'b' });
  expect(result.current).toBe(false);
  // Waits out the quiet period of 300 ms, so that a late value meant for 'a' would show up in the
  // row of 'b'.
  pass(300);
  expect(result.current).toBe(false);
  rerender({ id: 'a' });
  act(() => TrackPlayerState$.next({ state: 'paused' }));
  // One millisecond short of the quiet period the old value must still stand; the next one brings
  // the pause.
  pass(299);
  expect(result.current).toBe(true);
  pass(1);
  expect(result.current).toBe(false);
});

// With a delay of 7200 minus the position, 3600 s make 60 minutes, 30 s make 1, and 10 s still
// count as live. The on-demand case has the same distance as the first, but no live moment to be
// behind.
test.each([
  ['an hour back', 'live', 3600, 60],
  ['half a minute late', 'live', 7170, 1],
  ['at live', 'live', 7190, 0],
  ['an audio', 'ondemand', 3600, 0],
] as const)(
  '%s: what is heard was on air so many minutes ago',
  (_name, streamType, position, minutes) => {
    CurrentTrackObservable.next(constructTrack({ id: 'x', url: 'https://a/x', streamType }));
    TrackPlayerProgress$.next({ position, duration: 7200, buffered: 0 });
    const { result } = renderHook(() => useMinutesBehind());
    // The first check is of the value at the first render, the second of what the debounced stream
    // delivers afterwards.
    expect(result.current).toBe(minutes);
    pass(300);
    expect(result.current).toBe(minutes);
  },
);

test('only a start that takes its time shows as loading', () => {
  const { result } = renderHook(() => useTrackIsLoading('a'));
  act(() => PlayerIsLoadingObservable.next(true));
  // Shorter than the 100 ms that loading has to last, so the debounce drops this `true`.
  pass(50);
  act(() => PlayerIsLoadingObservable.next(false));
  pass(200);
  expect(result.current).toBe(false);
  act(() => PlayerIsLoadingObservable.next(true));
  pass(100);
  expect(result.current).toBe(true);
  act(() => PlayerIsLoadingObservable.next(false));
});

test('between loading and playing no button offers to play', () => {
  TrackPlayerState$.next({ state: 'none' });
  const { result } = renderHook(() => [useTrackIsPlaying(), useTrackIsLoading()].includes(true));
  act(() => PlayerIsLoadingObservable.next(true));
  pass(200);
  act(() => TrackPlayerState$.next({ state: 'playing' }));
  act(() => PlayerIsLoadingObservable.next(false));
  // With a quiet of 100 ms, loading would end 200 ms before playing shows; steps of 10 ms would
  // find that gap.
  for (let waited = 0; waited < 500; waited += 10) {
    expect(result.current).toBe(true);
    pass(10);
  }
});
