/*
 * Checks that dragging a live stream on an iPhone restarts it at the chosen place, because
 * `seekTo` takes a separate branch there. The real facade runs on a fake phone player, and the
 * results are read from the progress and delay subjects.
 */
import { act, renderHook } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { audioPlayer } from '@/platform/audio';
import { togglePlay } from '@/player/playing/facade';
import { PlayerDelay$, PlayerProgress$ } from '@/player/subjects';
import type * as Phones from '@/player/testing/fakePhoneAudio';
import { pass } from '@/player/testing/playbackSetup';
import { constructTrack } from '@/player/track';
import { useSeekBar } from './useSeekBar';

jest.mock('@/platform/audio', () =>
  jest.requireActual<typeof Phones>('@/player/testing/fakePhoneAudio').createFakePhoneAudio(true),
);
// Keeps the other facts and changes only the system, which `seekTo` compares with 'ios'.
jest.mock('@/platform/deviceFacts', () => ({
  deviceFacts: { ...jest.requireActual('@/platform/deviceFacts').deviceFacts, os: 'ios' },
}));

const { phone } = audioPlayer as unknown as Phones.FakePhoneAudioPlayer;

// 0 is the edge case: `seekTo` then passes position 1 instead of 0, but still sets the delay to
// the full 7200.
test.each([0.5, 0])('a live stream dragged to %d of its window plays there', async (place) => {
  const url = 'https://station.test/live.m3u8';
  phone.media.set(url, { isLive: true, duration: 7200 });
  // The playlist's length can't be read, so the usual one is used.
  globalThis.fetch = () => Promise.reject(new Error('offline'));
  const { result } = renderHook(useSeekBar, { wrapper: Frame });
  await act(async () => {
    await togglePlay(constructTrack({ id: 'live-a', url, streamType: 'live' }));
    await pass(3000);
  });
  // Needs an `act` of its own. The handlers of the first render don't know the live stream yet,
  // and `handleSlidingComplete` uses the track kind of its own render.
  await act(async () => {
    result.current.handleSlidingStart();
    result.current.handleSlidingComplete(place);
    await pass(3000);
  });
  // Two digits allow a difference of 0.005, or 36 seconds of 7200, which covers the seconds played
  // since the drag. The delay is exact: 3600 for 0.5.
  expect(PlayerProgress$.value.position / 7200).toBeCloseTo(place, 2);
  expect(PlayerDelay$.value).toBe(7200 * (1 - place));
});
