/*
 * Runs the native recorder against a mocked library and file store. The mocks read their behaviour
 * from `phone` and write what they were asked to do back into it, so each test sets the phone's
 * answer, records a take, and then compares the traces. The audio mode isn't mocked itself, only
 * the library call beneath it.
 */
import type { Recorder } from './types';

const phone = {
  modes: [] as boolean[],
  options: {},
  copied: [] as string[],
  answer: {},
  isRecording: true,
};

/** Behaves like Android's recorder: flat options, and no address for an empty recording. */
jest.mock('expo-audio', () => ({
  AudioQuality: {},
  IOSOutputFormat: {},
  // Keeps the order of the switches: true when recording begins, false when playback gets its mode
  // back.
  setAudioModeAsync: async (mode: { allowsRecording: boolean }) =>
    void phone.modes.push(mode.allowsRecording),
  AudioModule: {
    AudioRecorder: class {
      uri = 'file:///cache/take.m4a';
      constructor(options: object) {
        phone.options = options;
      }
      /**
       * A getter, so that a test can take the microphone away while a take is running.
       */
      get isRecording() {
        return phone.isRecording;
      }
      prepareToRecordAsync = async () => undefined;
      record = () => undefined;
      release = () => undefined;
      stop = async () => phone.answer;
    },
  },
}));
jest.mock('../files', () => ({
  files: {
    // Only the source is noted, so the tests show which file was copied, not where to.
    copy: async (from: string) => void phone.copied.push(from),
    remove: async () => undefined,
  },
}));

// Not a normal import, because the tests are type-checked with the browser's modules.
const { recorder } = jest.requireActual<{ recorder: Recorder }>('./index.native');

// `answer` and `isRecording` aren't reset and carry over from one test to the next. The last test
// leaves `isRecording` false, so a test added after it has to set it again.
beforeEach(() => Object.assign(phone, { modes: [], copied: [] }));

test('a take is recorded in the wanted format, and gives playback its mode back', async () => {
  phone.answer = { url: 'file:///cache/take.m4a' };
  const take = await recorder.start('file:///documents/take.m4a', jest.fn());
  await take.stop();
  expect(phone.options).toMatchObject({ outputFormat: 'mpeg4', audioEncoder: 'aac' });
  expect(phone.copied).toEqual(['file:///cache/take.m4a']);
  expect(phone.modes).toEqual([true, false]);
});

test('a take too short to hold anything is no message', async () => {
  // No `url` in the answer stands for an empty recording. `uri` is still set, so this also shows
  // that the address alone isn't taken as proof of a recording.
  phone.answer = {};
  const take = await recorder.start('file:///documents/take.m4a', jest.fn());
  await expect(take.stop()).rejects.toThrow('missing');
  expect(phone.copied).toEqual([]);
  // The mode must be given back even though `stop` rejects.
  expect(phone.modes).toEqual([true, false]);
});

test('an alarm that takes the microphone away is reported, unless the take has ended', async () => {
  // Must come before `start`, which sets the interval that the test moves forward.
  jest.useFakeTimers();
  const onLost = jest.fn();
  const take = await recorder.start('file:///documents/take.m4a', onLost);
  // With a check every 500 ms, this covers four checks that find the recorder running.
  jest.advanceTimersByTime(2000);
  expect(onLost).not.toHaveBeenCalled();
  phone.isRecording = false;
  // Exactly one more check, so exactly one report.
  jest.advanceTimersByTime(500);
  expect(onLost).toHaveBeenCalledTimes(1);
  await take.discard();
  // Time for four more checks. The count stays at one only because `discard` has cleared the
  // interval, as `isRecording` is still false.
  jest.advanceTimersByTime(2000);
  expect(onLost).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
