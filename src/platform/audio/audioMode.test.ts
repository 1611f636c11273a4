/*
 * Runs the app's one audio mode against a fake phone that keeps the last mode, counts the changes
 * and can refuse them. The module's count of recordings lasts from test to test, so each test must
 * end what it begins.
 */
import { audioMode } from './audioMode';

const phone = { mode: {} as Record<string, unknown>, sets: 0, refuses: false };

/** Like the native code, treats missing fields as false. */
jest.mock('expo-audio', () => ({
  setAudioModeAsync: async (mode: object) => {
    if (phone.refuses) throw new Error('in a call');
    phone.sets += 1;
    phone.mode = { shouldPlayInBackground: false, interruptionMode: 'mixWithOthers', ...mode };
  },
}));

const playback = {
  shouldPlayInBackground: true,
  interruptionMode: 'doNotMix',
  allowsRecording: false,
};

test('a take leaves playback as it was, also when two overlap or one is ended twice', async () => {
  await audioMode.forPlayback();
  const [first, second] = [await audioMode.forRecording(), await audioMode.forRecording()];
  expect(phone.mode).toMatchObject({ ...playback, allowsRecording: true });
  await first();
  // The count has gone from 2 to 1. Without the guard in `end`, this call would lower it to 0
  // while the second recording runs.
  await first();
  // The other recording still runs, and a start of playback must not interrupt it.
  await audioMode.forPlayback();
  expect(phone.mode).toMatchObject({ allowsRecording: true });
  await second();
  expect(phone.mode).toMatchObject(playback);
});

test('the mode is set once, again after a video, and again after a refusal', async () => {
  await audioMode.forPlayback();
  const before = phone.sets;
  await audioMode.forPlayback();
  expect(phone.sets).toBe(before);
  audioMode.forVideo();
  phone.refuses = true;
  await audioMode.forPlayback();
  phone.refuses = false;
  await audioMode.forPlayback();
  // The refused attempt isn't counted, but it leaves the mode marked as not set, so the call after
  // it tries again.
  expect(phone.sets).toBe(before + 1);
});

test('a take that ends during a call is kept, and the next playback is as loud as before', async () => {
  const end = await audioMode.forRecording();
  phone.refuses = true;
  await end();
  phone.refuses = false;
  await audioMode.forPlayback();
  expect(phone.mode).toMatchObject(playback);
});
