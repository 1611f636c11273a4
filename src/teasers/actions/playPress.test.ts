/*
 * Checks which play buttons show loading after a press, and when. The player's subjects are set
 * directly, so the hook's own waiting state can be told apart from what the player reports.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import {
  CurrentTrackObservable,
  PlayerIsLoadingObservable,
  TrackPlayerState$,
} from '@/player/subjects';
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
    // Both rows end paused and report success; they differ only in whether the track was playing
    // before the press.
    TrackPlayerState$.next({ state: 'paused' });
    return true;
  };
  await act(() => result.current.press(toggle));
  await waitFor(() => expect(result.current.isPlaying).toBe(false));
  // Read before the 1000 ms of STATE_DELAY_MS have run out, so a start is still awaited, while a
  // pause never set one.
  expect(result.current.isLoading).toBe(isWaited);
});

test('only the buttons of the audio that was pressed last wait for it', () => {
  CurrentTrackObservable.next(constructTrack({ id: 'a', url: 'https://a/a' }));
  PlayerIsLoadingObservable.next(true);
  const buttons = ['a', 'b', 'b', 'c'].map((id) => renderHook(() => usePlayPress(id)));
  const waiting = () => buttons.map(({ result }) => result.current.isLoading);
  // Never settles, so the awaited start stays until the next press replaces it.
  const toggle = () => new Promise<boolean>(() => undefined);
  act(() => void buttons[1]?.result.current.press(toggle));
  // The player reports loading for "a", but a start of "b" is awaited, so "a" shows nothing and
  // both buttons of "b" do.
  expect(waiting()).toEqual([false, true, true, false]);
  act(() => void buttons[3]?.result.current.press(toggle));
  expect(waiting()).toEqual([false, false, false, true]);
});
