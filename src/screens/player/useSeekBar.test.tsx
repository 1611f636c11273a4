/*
 * Checks how the seek bar's thumb moves between a finger, a pending seek and the positions the
 * player reports. The tests feed the real subjects with reports, act on the hook or the rendered
 * controls, and read the value that results. Seeks go to a mocked facade and stay pending until a
 * test ends them, so a test decides whether a report comes before or after the end of a seek.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { CurrentTrackObservable, PlayerProgress$, PlayerState$ } from '@/player/subjects';
import { type PlayerTrack } from '@/player/types';
import { PlayerControls } from './PlayerControls';
import { Drag$ } from './seekbarProgress';
import { useSeekBar } from './useSeekBar';

/**
 * Grows across all tests and is not emptied between them. The first test can therefore use the
 * indexes 0 and 1, while later ones pop the newest entry. A test that seeks must not be put before
 * the first one.
 */
const endSeek: (() => void)[] = [];
jest.mock('@/player/playing/facade', () => ({
  seekToTime: () => new Promise<void>((resolve) => endSeek.push(resolve)),
  seekByTime: async () => undefined,
}));

/**
 * With the usual duration of 100, a position reads as a percentage: 10 becomes the value 0.1. The
 * wait runs inside `act`, so timers and settled promises have taken effect before the next
 * assertion.
 */
const report = (position: number, duration = 100): Promise<void> =>
  act(async () => {
    PlayerProgress$.next({ ...PlayerProgress$.value, position, duration });
    await jest.advanceTimersByTimeAsync(300);
  });

const show = () => {
  const { result } = renderHook(useSeekBar, { wrapper: Frame });
  // Leaves the thumb held. A test releases it with `handleSlidingComplete`, or doesn't if the
  // missing release is its subject.
  const drag = (value: number): void =>
    act(() => {
      result.current.handleSlidingStart();
      result.current.handleValueChange(value);
    });
  return { result, drag };
};

beforeEach(() => {
  jest.useFakeTimers();
  // The thumb has followed the player by the real clock so far, and begins anew.
  Drag$.next(null);
  CurrentTrackObservable.next({ id: 'a', url: 'a.mp3', streamType: 'ondemand' } as PlayerTrack);
});

test('the thumb stays with the finger while an earlier seek still ends', async () => {
  const { result, drag } = show();
  await report(10);
  expect(result.current.value).toBe(0.1);

  drag(0.5);
  act(() => result.current.handleSlidingComplete(0.5));
  drag(0.8);
  // Ends the seek to 0.5 while the finger already holds the thumb at 0.8. The reports 51 and 52
  // belong to that older seek and must not pull the thumb back.
  endSeek[0]?.();
  await report(51);
  await report(52);
  expect(result.current.value).toBe(0.8);

  act(() => result.current.handleSlidingComplete(0.8));
  endSeek[1]?.();
  await report(81);
  await report(82);
  expect(result.current.value).toBe(0.82);
});

test('the thumb of the next audio appears in its own place', async () => {
  const { result } = show();
  await report(80);
  // No time passes between these reports, so the thumb must go from 0.8 to 0.2 at once. The
  // duration of 0 hides the bar in between, as it does when the audio changes.
  for (const [position, duration] of [
    [0, 0],
    [20, 100],
  ] as const) {
    act(() => PlayerProgress$.next({ position, duration }));
  }
  expect(result.current).toMatchObject({ isShown: true, value: 0.2 });
});

test('the thumb follows the player again after a drag during which the audio ended', async () => {
  const { result, drag } = show();
  await report(90);
  drag(0.5);
  // The bar disappears for a moment, and phones don't report the end of such a drag.
  await report(0, 0);
  await report(20);
  expect(result.current).toMatchObject({ value: 0.2, isBubbleVisible: false });
});

test('after a short drag in a live stream the thumb still follows the player', async () => {
  CurrentTrackObservable.next({ id: 'b', url: 'b.m3u8', streamType: 'live' } as PlayerTrack);
  PlayerState$.next({ ...PlayerState$.value, isPlaying: true, isStopped: false });
  const { result, drag } = show();
  await report(3600, 7200);
  // The release seeks to floor(7200 * 0.498) = 3585, which is slightly less than 0.498 of the
  // window. The report of 3585 must still count as the place of the thumb.
  drag(0.498);
  act(() => result.current.handleSlidingComplete(0.498));
  endSeek.pop()?.();
  await report(3585, 7200);
  expect(result.current.value).toBe(0.498);
  await report(7200, 7200);
  expect(result.current.value).toBe(1);
});

test('in a pause the thumb follows a jump that comes right after a drag', async () => {
  PlayerState$.next({ ...PlayerState$.value, isPlaying: false, isPaused: true });
  render(<PlayerControls hideSeekbar={false} />, { wrapper: Frame });
  await report(10);
  const seekBar = screen.getByRole('slider');
  fireEvent.keyDown(seekBar, { key: 'ArrowRight' });
  await act(async () => endSeek.pop()?.());
  await act(async () => fireEvent.click(screen.getByLabelText('15 Sekunden vor spulen')));
  // The mocked `seekByTime` moves nothing, so this report supplies the jump. The slider announces
  // rounded percent, thus 40 of 100 seconds is "40".
  await report(40);
  expect(seekBar.getAttribute('aria-valuenow')).toBe('40');
});
