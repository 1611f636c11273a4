/*
 * Runs the native voice player in Jest against simulated phones instead of the real audio module.
 * The mock hands the phone in `system` to the player, so each test sets that phone before it
 * creates one. Fake timers move playback and status reports forward, and `told` collects the
 * callbacks in the order in which they arrive.
 */
import { PhonePlayer } from '../audio/phonePlayer';
import { FakePhone } from '../audio/testing/fakePhone';
import type { CreateVoicePlayer } from './types';

const system = {} as { phone: FakePhone };

jest.mock('react-native-web/dist/exports/Platform', () => ({
  __esModule: true,
  default: { OS: 'ios' },
}));
jest.mock('expo-audio', () => ({
  setAudioModeAsync: async () => undefined,
  createAudioPlayer: (source: object) => {
    system.phone.replace(source);
    // The player and the phone are the same object, so a test can act as the system by calling
    // `pause` or `play` on the phone directly.
    return Object.assign(system.phone, { remove: () => undefined, release: () => undefined });
  },
}));

// Not a normal import, because the tests are type-checked with the browser's modules.
const { createVoicePlayer } = jest.requireActual<{ createVoicePlayer: CreateVoicePlayer }>(
  './index.native',
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([true, false])(
  'the player tells when the system pauses it, and when it goes on (iOS: %s)',
  async (isIos) => {
    const phone = new FakePhone(isIos);
    system.phone = phone;
    // The recording lasts 10 seconds: 2 are played before the pause, and the last 10 seconds of
    // waiting cover the remaining 8.
    phone.media.set('take.m4a', { duration: 10 });
    const told: (boolean | 'end')[] = [];
    const player = createVoicePlayer('take.m4a', {
      onPlaying: (isPlaying) => told.push(isPlaying),
      onEnded: () => told.push('end'),
      onFailure: (error) => {
        throw error;
      },
    });
    await player.play();
    await jest.advanceTimersByTimeAsync(2000);
    expect(told).toEqual([true]);
    phone.pause();
    await jest.advanceTimersByTimeAsync(2000);
    expect(told).toEqual([true, false]);
    phone.play();
    await jest.advanceTimersByTimeAsync(10_000);
    expect(told).toEqual([true, false, true, false, 'end']);
  },
);

test('a report that arrives after the end doesn’t count as a pause', () => {
  const phone = new FakePhone(true);
  system.phone = phone;
  let report = (_status: object): void => undefined;
  // Keeps the player's listener, so that the test decides which reports arrive and in what order.
  jest.spyOn(phone, 'addListener').mockImplementation((_name, listener) => {
    report = listener as typeof report;
    return { remove: () => undefined };
  });
  const told: (boolean | 'end')[] = [];
  createVoicePlayer('take.m4a', {
    onPlaying: (isPlaying) => told.push(isPlaying),
    onEnded: () => told.push('end'),
    onFailure: () => undefined,
  });
  report({ playing: true });
  // At the end the buffer is empty, and the system's player stops only afterwards.
  report({ playing: false, isBuffering: true, didJustFinish: true });
  // Only the reached end holds these two back. Otherwise `true` and `false` would follow after
  // 'end'.
  report({ playing: true });
  report({ playing: false });
  expect(told).toEqual([true, 'end']);
});

test('an iPhone’s headset pauses the message and goes on with it, instead of starting the radio', async () => {
  const radio = new FakePhone(true);
  const listener = new PhonePlayer(radio, true);
  const askForRadio = jest.fn();
  listener.on('remotePlay', askForRadio);
  listener.add({ url: 'episode.mp3' });
  // Each press goes to the radio's phone, which must stay silent whether the message or the
  // radio's own listener answers it.
  const press = async (): Promise<void> => {
    radio.press();
    await jest.advanceTimersByTimeAsync(1000);
    expect(radio.playing).toBe(false);
  };

  system.phone = new FakePhone(true);
  const told: boolean[] = [];
  const player = createVoicePlayer('take.m4a', {
    onPlaying: (isPlaying) => told.push(isPlaying),
    onEnded: () => undefined,
    onFailure: () => undefined,
  });
  await player.play();
  await jest.advanceTimersByTimeAsync(1000);
  await press();
  await press();
  // The first `true` comes from `play`, the first press adds `false` and the second adds `true`.
  expect(told).toEqual([true, false, true]);
  expect(askForRadio).not.toHaveBeenCalled();

  // A pause through the player gives the headset back, unlike the pause by a press, so the next
  // press asks for the radio.
  player.pause();
  await press();
  expect(askForRadio).toHaveBeenCalledTimes(1);
});
