import { act, renderHook } from '@testing-library/react';
import { CurrentTrackObservable, TrackPlayerState$ } from '@/player/subjects';
import { constructTrack } from '@/player/track';
import { usePressFeedback } from './playPress';

test.each([
  ['a start', 'paused', true],
  ['what ends at once', 'playing', false],
] as const)('only a start is waited for: %s', async (_name, state, isWaited) => {
  CurrentTrackObservable.next(constructTrack({ id: 'a', url: 'https://a/a' }));
  TrackPlayerState$.next({ state });
  const { result } = renderHook(() => usePressFeedback('a', async () => true));
  await act(() => result.current.handlePress());
  expect(result.current.isStarting).toBe(isWaited);
});
