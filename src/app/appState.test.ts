/*
 * Sends the app through its states and checks what a change does to the cast, to the cached
 * queries and to the lock screen. Fakes take the place of the audio player and the cast device:
 * the tests make the device report, and read back what the app has told the player. Both are
 * shared between the tests, so a test disconnects the device, removes its listeners and brings
 * back the real timers before it ends.
 */
import { QueryObserver } from '@tanstack/react-query';
import { queryClient } from '@/api/queryClient';
import { registerGoogleCastSessionListeners } from '@/player/casting/castSession';
import { togglePlay } from '@/player/playing/facade';
import { GoogleCastMediaState$, isCasting } from '@/player/subjects';
import { audioPlayer as player } from '@/player/testing/fakeAudioPlayer';
import { cast as device } from '@/player/testing/fakeCast';
import { startPlayer } from '@/player/testing/startPlayer';
import { constructTrack } from '@/player/track';
import { handleAppStateChange } from './appState';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));
jest.mock('@/platform/cast', () => jest.requireActual('@/player/testing/fakeCast'));

test('the position of a cast pauses while the app is inactive, and is followed again afterwards', async () => {
  const hear = (seconds: number): number | undefined => {
    device.media.emit('progress', [seconds, 100]);
    return GoogleCastMediaState$.value.streamPosition;
  };
  device.connect();
  await handleAppStateChange('active');
  expect(hear(10)).toBe(10);
  // Inactive takes the media listeners away: the 20 goes unheard and the value stays at 10 until
  // the next active registers them again.
  await handleAppStateChange('inactive');
  expect(hear(20)).toBe(10);
  await handleAppStateChange('active');
  expect(hear(30)).toBe(30);
  registerGoogleCastSessionListeners();
  device.disconnect();
});

test('who comes back to the app out of the cast device’s reach still controls the phone', async () => {
  const listeners = registerGoogleCastSessionListeners();
  device.connect();
  await handleAppStateChange('active');
  // The connection is lost without an end of the session, so the return must not take the session
  // up again.
  device.suspend();
  await handleAppStateChange('active');
  expect(isCasting()).toBe(false);
  device.disconnect();
  listeners.remove();
});

test('a return refreshes what is out of date, also after the clock was set back', async () => {
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  const load = jest.fn().mockResolvedValue('rows');
  const page = new QueryObserver(queryClient, { queryKey: ['page'], queryFn: load });
  // Only a mounted client hears the focus changes that make it fetch again.
  queryClient.mount();
  const close = page.subscribe(() => undefined);
  // Minutes on the clock, and loads so far. An hour back, the first answer lies in the future and
  // is loaded again; a second return at the same time finds it fresh. Two minutes later it is out
  // of date, which gives the third load.
  for (const [minutes, count] of [
    [0, 1],
    [-60, 2],
    [-60, 2],
    [-58, 3],
  ] as const) {
    clock.mockReturnValue(now + minutes * 60_000);
    await handleAppStateChange('background');
    await handleAppStateChange('active');
    expect(load).toHaveBeenCalledTimes(count);
  }
  close();
  queryClient.unmount();
  clock.mockRestore();
});

test('a locked phone shows the radio with the station’s picture, and an audio with its own', async () => {
  await startPlayer();
  const text = { title: 'Regen', artist: 'Ada' };
  for (const [streamType, picture] of [
    ['live', /radio-livestream/],
    // Phones refuse pictures over http.
    ['ondemand', /^https:.*cover/],
  ] as const) {
    const url = `https://media.example/${streamType}`;
    await togglePlay(constructTrack({ url, streamType, artwork: 'http://a/cover.jpg', ...text }));
    // Until the player counts as playing, the background handler returns early and leaves the lock
    // screen as it is.
    await jest.advanceTimersByTimeAsync(500);
    await handleAppStateChange('background');
    const artwork = expect.stringMatching(picture);
    expect(await player.getTrack()).toMatchObject({ ...text, artwork });
  }
  jest.useRealTimers();
});

test('a locked phone names what a speaker plays, not the programme heard before', async () => {
  await startPlayer();
  const listeners = registerGoogleCastSessionListeners();
  const start = async (track: Parameters<typeof constructTrack>[0]): Promise<void> => {
    await togglePlay(constructTrack(track));
    await jest.advanceTimersByTimeAsync(500);
  };
  // Leaves an audio with an album on the phone. It stays loaded while the speaker plays, and its
  // album must give way to an empty one.
  await start({ url: 'https://a/1.mp3', streamType: 'ondemand', album: 'Nachtstudio' });
  device.connect();
  await jest.advanceTimersByTimeAsync(100);
  device.report('playing');
  for (const [streamType, title] of [
    ['live', 'Radio'],
    ['ondemand', 'Regen'],
  ] as const) {
    await start({ url: `https://a/${streamType}`, streamType, title });
    device.report('playing');
    await jest.advanceTimersByTimeAsync(500);
    await handleAppStateChange('background');
    expect(await player.getTrack()).toMatchObject({ title, album: '' });
  }
  device.disconnect();
  listeners.remove();
  jest.useRealTimers();
});
