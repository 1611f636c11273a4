import { act, renderHook, waitFor } from '@testing-library/react';
import { CurrentTrackObservable, TrackPlayerState$ } from '@/player/subjects';
import { constructTrack } from '@/player/track';
import { usePlayPress } from './playPress';

test.each([
  ['a start', 'paused', true],
  ['what ends at once', 'playing', false],
] as const)('only a start is waited for: %s', async (_name, state, isWaited) => {
  CurrentTrackObservable.next(constructTrack({ id: 'a', url: 'https://a/a' }));
  TrackPlayerState$.next({ state });
  const { result } = renderHook(() => usePlayPress('a'));
  const toggle = async (): Promise<boolean> => {
    TrackPlayerState$.next({ state: 'paused' });
    return true;
  };
  await act(() => result.current.press(toggle));
  await waitFor(() => expect(result.current.isPlaying).toBe(false));
  expect(result.current.isLoading).toBe(isWaited);
});

test('every button of the audio that was pressed last waits for it', () => {
  const [here, there, other] = ['b', 'b', 'c'].map((id) => renderHook(() => usePlayPress(id)));
  const waiting = () => [here, there, other].map((button) => button?.result.current.isLoading);
  const toggle = () => new Promise<boolean>(() => undefined);
  act(() => void here?.result.current.press(toggle));
  expect(waiting()).toEqual([true, true, false]);
  act(() => void other?.result.current.press(toggle));
  expect(waiting()).toEqual([false, false, true]);
});
