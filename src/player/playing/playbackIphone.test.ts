/*
 * Runs the shared playback table on a device that reports iOS, then adds cases about stalled data,
 * calls, jumps and remote buttons. Each test sets up trouble through `phone`, lets time run with
 * `pass`, and reads the outcome from the player subjects or `position`.
 */
import { CDSStreamTypeEnum } from '@/api/model';
import { audioPlayer } from '@/platform/audio';
import { PlayerIsPlayingStreamAndLive, PlayerState$ } from '@/player/subjects';
import type * as Phones from '@/player/testing/fakePhoneAudio';
import { audio, message, pass, play, player, position } from '@/player/testing/playbackSetup';
import '@/player/testing/playbackTable';
import { pause, seekByTime, seekToTime } from './facade';
import { setSleeptimer } from './sleeptimer';

// Jest lifts this call above the imports, so the factory loads its helper itself; the type import
// leaves nothing behind at run time.
jest.mock('@/platform/audio', () =>
  jest.requireActual<typeof Phones>('@/player/testing/fakePhoneAudio').createFakePhoneAudio(true),
);
// The playing modules read `os` once while loading, so changing it inside a test would come too
// late.
jest.mock('@/platform/deviceFacts', () => ({
  deviceFacts: { ...jest.requireActual('@/platform/deviceFacts').deviceFacts, os: 'ios' },
}));

const { phone } = audioPlayer as unknown as Phones.FakePhoneAudioPlayer;

test('an audio that waits for data when a call comes plays on after it', async () => {
  await play(audio('tunnel'));
  phone.stall(true);
  await pass(1000);
  phone.call(true);
  await pass(60_000);
  phone.stall(false);
  await pass(1000);
  expect(phone.playing).toBe(false);
  phone.call(false);
  await pass(3000);
  expect(PlayerState$.value.isPlaying).toBe(true);
});

test('a live stream that receives no data any more is stopped, and comes back with the data', async () => {
  await play({ ...audio('live'), streamType: CDSStreamTypeEnum.Live });
  await pass(3000);
  phone.stall(true);
  // One second more than the 20 seconds of buffering after which `watchBuffering` halts the stream
  // and reports the failure.
  await pass(21_000);
  expect(PlayerState$.value.isStopped).toBe(true);
  expect(message()).toBe('Fehler bei der Wiedergabe');
  phone.stall(false);
  await pass(20_000);
  expect(PlayerState$.value.isPlaying).toBe(true);
});

test.each([
  ['before', false],
  ['after', true],
])(
  'audio requested %s the sleep timer’s end that waited for data: heard %p',
  async (when, heard) => {
    await play(audio(when, 7200));
    setSleeptimer(300);
    phone.call(true);
    await pass(1000);
    phone.stall(true);
    phone.call(false);
    await pass(1000);
    // Nothing is heard, so the phone has stopped the app and its timers.
    jest.setSystemTime(Date.now() + 400_000);
    // The clock has jumped 400 seconds, past the timer's 300. A press now is a new request and
    // must be heard; without it, the arriving data must start nothing.
    if (heard) phone.press();
    phone.stall(false);
    await pass(3000);
    expect(phone.playing).toBe(heard);
  },
);

test('a jump that waits for data when another audio starts is kept', async () => {
  const track = audio('far');
  await play(track);
  // Only the next seek is replaced: it settles after 300 ms and doesn't move the fake phone, so
  // 700 can only come from the saved place.
  jest
    .spyOn(phone, 'seekTo')
    .mockReturnValueOnce(new Promise((resolve) => setTimeout(resolve, 300)));
  // Not awaited, because the other audio has to start while this jump is still open.
  void seekToTime(700);
  await play(audio('near'));
  await play(track);
  expect(position()).toBe(700);
});

test('a stream that starts while a jump waits for data is shown as live', async () => {
  await play(audio('far'));
  jest
    .spyOn(phone, 'seekTo')
    .mockReturnValueOnce(new Promise((resolve) => setTimeout(resolve, 300)));
  // This jump belongs to the first audio. When it settles late, it must not make the stream look
  // 60 seconds behind.
  void seekByTime(-60);
  await play({ ...audio('live'), streamType: CDSStreamTypeEnum.Live });
  await pass(3000);
  expect(PlayerIsPlayingStreamAndLive.value).toBe(true);
});

describe('a jump whose data doesn’t come', () => {
  const track = audio('stuck');
  beforeEach(async () => {
    await play(track);
    await pause();
    // This promise never settles, so awaiting the jump below would hang the setup.
    jest.spyOn(phone, 'seekTo').mockReturnValueOnce(new Promise(() => undefined));
    void seekToTime(700);
    await pass(100);
  });

  test('counts for the next start after the failure', async () => {
    phone.breakOff();
    await pass(100);
    await play(track);
    expect(position()).toBe(700);
  });

  test('doesn’t hold up the next audio, or its position', async () => {
    await play(audio('next'));
    await seekToTime(50);
    await pass(10_000);
    // From 50, ten seconds of playback lead to about 60; the limit of 55 leaves room for a slow
    // start.
    expect(position()).toBeGreaterThan(55);
  });
});

test('the lock screen starts an audio that has ended', async () => {
  await play(audio('short', 15));
  await pass(16_000);
  // After 16 seconds the 15-second audio is over and `handleHalt` has moved the player back to 0,
  // so two seconds of playback stay below 3.
  phone.press();
  await pass(2000);
  expect(PlayerState$.value.isPlaying).toBe(true);
  expect(position()).toBeLessThan(3);
});

test('a stream that the headset loads afresh is shown as live, however far it was behind', async () => {
  await play({ ...audio('live'), streamType: CDSStreamTypeEnum.Live });
  await seekByTime(-60);
  expect(PlayerIsPlayingStreamAndLive.value).toBe(false);
  player.events.emit('remotePause', undefined);
  await pass(50);
  player.events.emit('remotePlay', undefined);
  await pass(200);
  expect(PlayerIsPlayingStreamAndLive.value).toBe(true);
});

test('half an hour behind live, a lost stream comes back there', async () => {
  const url = 'https://media.example/live.m3u8';
  phone.media.set(url, { isLive: true });
  await play({ ...audio('live'), url, streamType: CDSStreamTypeEnum.Live });
  await pass(3000);
  await seekByTime(-1800);
  await pass(3000);
  // Taken before the stall, as the reference for where the stream comes back: at most 120 seconds
  // earlier, and not at the live position.
  const place = position();
  phone.stall(true);
  await pass(21_000);
  expect(PlayerState$.value.isStopped).toBe(true);
  phone.stall(false);
  await pass(20_000);
  expect(PlayerState$.value.isPlaying).toBe(true);
  // It repeats a little rather than to skip it.
  expect(position()).toBeLessThan(place);
  expect(position()).toBeGreaterThan(place - 120);
  expect(PlayerIsPlayingStreamAndLive.value).toBe(false);
});
