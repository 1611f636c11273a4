/*
 * Runs the session hook against a fake phone player and a fake cast device. Unmounting the hook
 * stands for Android closing the window: its listeners are gone, so whatever the device does
 * before the next render is noticed only by the catch-up at mount. The cases check which side then
 * holds the track and whether anything starts by itself.
 */
import { renderHook } from '@testing-library/react';
import { CDSStreamTypeEnum } from '@/api/model';
import { togglePlay } from '@/player/playing/facade';
import { GoogleCastState$, isCasting, PlayerState$, TrackPlayerState$ } from '@/player/subjects';
import { audioPlayer as player } from '@/player/testing/fakeAudioPlayer';
import { cast as device } from '@/player/testing/fakeCast';
import { startPlayer } from '@/player/testing/startPlayer';
import { constructTrack } from '@/player/track';
import { useGoogleCastSession } from './castSession';

// The factories return the same module instances as the imports above, so `player` and `device`
// are what the casting code really talks to.
jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));
jest.mock('@/platform/cast', () => jest.requireActual('@/player/testing/fakeCast'));

afterEach(() => jest.useRealTimers());

/**
 * Works on fake timers only, and also lets pending promises settle between steps.
 */
const pass = () => jest.advanceTimersByTimeAsync(500);

test.each([CDSStreamTypeEnum.Live, CDSStreamTypeEnum.Ondemand])(
  'a device that ended the session while Android had closed the window leaves the phone in charge: %s',
  async (streamType) => {
    await startPlayer();
    const { unmount } = renderHook(useGoogleCastSession);
    await togglePlay(constructTrack({ id: 'a', url: 'https://media.example/a', streamType }));
    await pass();
    device.connect();
    await pass();
    device.report('playing');
    await pass();
    player.heard = [];

    unmount();
    device.disconnect();
    const nextWindow = renderHook(useGoogleCastSession);
    await pass();
    // Catching up sets `lostAt` to 0, so the loss counts as older than the three minutes of
    // `EXPECTED` and the phone stays silent until the next press.
    expect([GoogleCastState$.value.connected, PlayerState$.value.isPlaying]).toEqual([
      false,
      false,
    ]);
    expect(player.heard).toEqual([]);
    await togglePlay();
    await pass();
    expect(player.heard).toEqual(['a']);
    nextWindow.unmount();
  },
);

// In reach, "b" is halted here and loaded there. Out of reach, the session still exists, so
// neither branch of the catch-up runs and the device's last request stays "a".
test.each([
  { name: 'back in reach', isBack: true, expected: [true, 'stopped', 'b'] },
  { name: 'still out of reach', isBack: false, expected: [false, 'playing', 'a'] },
])(
  'what plays here since a device was lost goes on in the next window: $name',
  async ({ isBack, expected }) => {
    const play = (id: string) =>
      togglePlay(constructTrack({ id, url: `https://media.example/${id}`, streamType: 'live' }));
    await startPlayer();
    const { unmount } = renderHook(useGoogleCastSession);
    await play('a');
    device.connect();
    await pass();
    device.report('playing');
    device.suspend();
    await play('b');
    await pass();

    unmount();
    if (isBack) device.resume();
    const nextWindow = renderHook(useGoogleCastSession);
    await pass();
    const onDevice = device.requests.at(-1)?.mediaInfo.contentId;
    expect([isCasting(), TrackPlayerState$.value.state, onDevice]).toEqual(expected);
    // Ends the session while the hook still listens, because the connection state is shared by the
    // tests in this file.
    device.disconnect();
    nextWindow.unmount();
  },
);

test('a device that was lost while Android had closed the window leaves the phone in charge', async () => {
  await startPlayer();
  const { unmount } = renderHook(useGoogleCastSession);
  await togglePlay(constructTrack({ id: 'a', url: 'https://media.example/a', streamType: 'live' }));
  device.connect();
  await pass();
  device.report('playing');
  unmount();
  // Nobody hears this loss; the next mount finds it by comparing the device's state with the
  // stored `connected`.
  device.suspend();
  const nextWindow = renderHook(useGoogleCastSession);
  await pass();
  player.heard = [];
  await togglePlay();
  await pass();
  expect(player.heard).toEqual(['a']);
  device.disconnect();
  nextWindow.unmount();
});
