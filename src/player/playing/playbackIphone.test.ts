import { audioPlayer } from '@/platform/audio';
import { PlayerState$ } from '@/player/subjects';
import type * as Phones from '@/player/testing/fakePhoneAudio';
import { audio, pass, play, position } from '@/player/testing/playbackSetup';
import '@/player/testing/playbackTable';

jest.mock('@/platform/audio', () =>
  jest.requireActual<typeof Phones>('@/player/testing/fakePhoneAudio').createFakePhoneAudio(true),
);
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

test('the lock screen starts an audio that has ended', async () => {
  await play(audio('short', 15));
  await pass(16_000);
  phone.press();
  await pass(2000);
  expect(PlayerState$.value.isPlaying).toBe(true);
  expect(position()).toBeLessThan(3);
});
