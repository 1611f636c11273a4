/*
 * Runs VoiceTake on fake timers against a simulated recorder, player and file removal, and checks
 * its state, the written files and that the microphone is off again. The microphone object ties
 * this together: starting turns it on after a delay, stopping adds the path to its list, and
 * removing a file takes the path out. The unsent take goes through the real unsentTake functions
 * and outlives a single VoiceTake, so it is deleted before each test.
 */
import { files } from '@/platform/files';
import { haptics } from '@/platform/haptics';
import { recorder } from '@/platform/recorder';
import { sendPause } from './sendPause';
import { deleteUnsentTake, keepUnsentTake } from './unsentTake';
import { VoiceTake } from './VoiceTake';

/** A microphone that needs time to start. */
const READY_MS = 100;
const microphone = { isOn: false, written: [] as string[] };

/** An iPhone refuses to play anything during a phone call. */
const system = { isInCall: false };

// A test that pauses, or lets 250 ms pass while playing, would also need pause or getPosition
// here.
jest.mock('@/platform/voicePlayer', () => ({
  createVoicePlayer: () => ({
    play: async () => {
      if (system.isInCall) throw new Error('The session can’t be activated');
    },
    release: () => undefined,
  }),
}));

const fail = (error: unknown): void => {
  throw error;
};

const make = (isAllowed = true, report = fail): VoiceTake =>
  new VoiceTake({
    isAllowed: async () => isAllowed,
    beginVoice: async () => true,
    getMaxLength: () => 3,
    report,
  });

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

/** Holds the button for this time, and waits for the result. */
const hold = async (take: VoiceTake, milliseconds: number): Promise<void> => {
  // Not awaited: start settles only once the microphone is ready, and for that the clock has to
  // move on.
  void take.start();
  await pass(milliseconds);
  take.release();
  await pass(1000);
};

const remove = jest.spyOn(files, 'remove').mockImplementation(async (path) => {
  microphone.written = microphone.written.filter((file) => file !== path);
});
const vibrate = jest.spyOn(haptics, 'vibrate').mockImplementation();

beforeEach(async () => {
  jest.useFakeTimers();
  // Comes before clearAllMocks, because it may call files.remove, which would then count as a call
  // of the test.
  await deleteUnsentTake();
  jest.clearAllMocks();
  Object.assign(microphone, { isOn: false, written: [] });
  jest.spyOn(recorder, 'start').mockImplementation(async (path) => {
    await new Promise((resolve) => setTimeout(resolve, READY_MS));
    microphone.isOn = true;
    const end = async () => void (microphone.isOn = false);
    return { stop: async () => void (await end(), microphone.written.push(path)), discard: end };
  });
});

afterEach(() => jest.useRealTimers());

// The take counts from the moment the microphone is ready. 300 ms is below TAP_MS (750), so the
// take is dropped. 1900 ms plus the 250 ms for the last word make 2150, which rounds down to 2
// seconds. In the last case the tick at 3000 ms reaches the limit of 3, vibrates once and ends the
// take 250 ms later, long before the release.
test.each([
  ['a press that ends before the microphone is ready', READY_MS / 2, 'IDLE', 0],
  ['a press too short for a word', READY_MS + 300, 'IDLE', 0],
  ['a press', READY_MS + 1900, 'PLAYBACK', 2],
  ['a press beyond the limit', READY_MS + 5000, 'PLAYBACK', 3],
])('%s', async (_name, milliseconds, usageState, recordingDuration) => {
  const take = make();
  await hold(take, milliseconds);
  expect(take.state$.value).toMatchObject({ usageState, recordingDuration });
  expect(microphone.isOn).toBe(false);
  expect(microphone.written).toHaveLength(recordingDuration ? 1 : 0);
  expect(vibrate).toHaveBeenCalledTimes(recordingDuration === 3 ? 1 : 0);
});

test('a second press at once begins a take of its own', async () => {
  const take = make();
  void take.start();
  // The first press is cleared before its begin gets past isAllowed, so only the second one
  // reaches the recorder.
  take.release();
  await hold(take, 2 * READY_MS + 1200);
  expect(take.state$.value.usageState).toBe('PLAYBACK');
  expect(microphone).toMatchObject({ isOn: false, written: [take.path] });
});

test('a press on a running take drops it and frees the page', async () => {
  const take = make();
  void take.start();
  await pass(2000);
  await take.start();
  expect(take.state$.value.usageState).toBe('IDLE');
  expect(microphone).toMatchObject({ isOn: false, written: [] });
});

test('a take that is interrupted in its first second leaves nothing to send', async () => {
  const take = make();
  void take.start();
  await pass(READY_MS + 600);
  await take.finish();
  expect(take.state$.value.usageState).toBe('IDLE');
  expect(microphone).toMatchObject({ isOn: false, written: [] });
});

test('the length leaves out the time that the device slept', async () => {
  const take = make();
  void take.start();
  await pass(READY_MS + 1200);
  // The last tick counted at 1000 ms. The gap since then is far above ASLEEP_MS and is added to
  // startedAt as a whole, so 1 second remains; the 200 ms after that tick are lost too.
  jest.setSystemTime(Date.now() + 8 * 3_600_000);
  await take.finish();
  expect(take.state$.value).toMatchObject({ usageState: 'PLAYBACK', recordingDuration: 1 });
});

test('a take waits for the next start of the app until it is deleted or sent', async () => {
  const take = make();
  void take.start();
  await pass(2000);
  // The chat closes while the app goes to the background.
  void take.finish();
  // The first call has already taken the Take out of the object, so this one finds nothing to stop
  // and the file is written once.
  void take.finish();
  await pass(100);
  const { path: kept } = take;
  expect(microphone).toMatchObject({ isOn: false, written: [kept] });

  const restarted = make();
  restarted.restore();
  expect(restarted.path).toBe(kept);
  expect(restarted.state$.value).toMatchObject({ usageState: 'PLAYBACK', recordingDuration: 1 });
  await restarted.reset();
  expect(microphone.written).toEqual([]);
  restarted.restore();
  expect(restarted.state$.value.usageState).toBe('IDLE');

  // This can record again because the deletion above reached it through onUnsentTakeGone, which
  // set it back to IDLE.
  await hold(take, 2000);
  const { path } = take;
  await take.reset({ keepFile: true });
  expect(remove).not.toHaveBeenCalledWith(path);
  expect(take.path).not.toBe(path);
});

test('a press doesn’t record over a take that is still being written', async () => {
  const take = make();
  void take.start();
  await pass(2000);
  void take.finish();
  const { path } = take;
  // The state is still RECORD while the file is being written, so start returns without a new
  // press.
  await hold(take, 2000);
  expect(take.path).toBe(path);
  expect(take.state$.value).toMatchObject({ usageState: 'PLAYBACK', recordingDuration: 1 });
  expect(microphone).toMatchObject({ isOn: false, written: [path] });
});

test('sending a take forgets no newer one, which another browser tab has kept', async () => {
  const take = make();
  await hold(take, 2000);
  keepUnsentTake({ fileName: 'newer.m4a', seconds: 2 });
  await take.reset({ keepFile: true });
  take.restore();
  expect(take.fileName).toBe('newer.m4a');
});

test('the second tap on the button that sends doesn’t record, but the next press does', async () => {
  const take = make();
  sendPause.begin();
  // The pause is checked only at the start of a press, so holding on doesn't begin a recording
  // later.
  await hold(take, 2000);
  expect(recorder.start).not.toHaveBeenCalled();
  await hold(take, 2000);
  expect(take.state$.value.usageState).toBe('PLAYBACK');
});

test('without permission nothing begins', async () => {
  const take = make(false);
  await hold(take, 2000);
  expect(recorder.start).not.toHaveBeenCalled();
});

test('a recording that can’t be played during a phone call stays, and plays after it', async () => {
  const report = jest.fn();
  const take = make(true, report);
  await hold(take, 2000);
  system.isInCall = true;
  // The failed player is released, so the next playPause creates a new one for the same path.
  await take.playPause();
  expect(report).toHaveBeenCalledTimes(1);
  system.isInCall = false;
  await take.playPause();
  expect(take.state$.value).toMatchObject({ usageState: 'PLAYBACK', playbackState: 'playing' });
  expect(microphone.written).toEqual([take.path]);
});
