import { act, renderHook } from '@testing-library/react';
import { useTrackIsLoading, useTrackIsPlaying } from './hooks';
import { CurrentTrackObservable, PlayerIsLoadingObservable, TrackPlayerState$ } from './subjects';
import { constructTrack } from './track';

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
  pass(299);
  expect(result.current).toBe(false);
  pass(1);
  expect(result.current).toBe(true);
  rerender({ id: 'b' });
  expect(result.current).toBe(false);
  pass(300);
  expect(result.current).toBe(false);
});

test('only a start that takes its time shows as loading', () => {
  const { result } = renderHook(() => useTrackIsLoading('a'));
  act(() => PlayerIsLoadingObservable.next(true));
  pass(50);
  act(() => PlayerIsLoadingObservable.next(false));
  pass(200);
  expect(result.current).toBe(false);
  act(() => PlayerIsLoadingObservable.next(true));
  pass(100);
  expect(result.current).toBe(true);
  act(() => PlayerIsLoadingObservable.next(false));
});
