/*
 * Checks that the sleep timer and the listener's last wish hold while the app's timers stand
 * still. `sleep` moves only the clock and the phone's reports, whereas `pass` also runs timers, so
 * the tests switch between them to put the phone to sleep and wake it.
 */
import { audioPlayer } from '@/platform/audio';
import { CurrentTrackObservable, FellAsleep$, PlayerState$ } from '@/player/subjects';
import type * as Phones from '@/player/testing/fakePhoneAudio';
import { audio, pass, play } from '@/player/testing/playbackSetup';
import { togglePlay } from './facade';
import { setSleeptimer, SleeptimerValue$ } from './sleeptimer';

jest.mock('@/platform/audio', () =>
  jest.requireActual<typeof Phones>('@/player/testing/fakePhoneAudio').createFakePhoneAudio(false),
);
jest.mock('@/platform/deviceFacts', () => ({
  deviceFacts: { ...jest.requireActual('@/platform/deviceFacts').deviceFacts, os: 'android' },
}));

const { phone } = audioPlayer as unknown as Phones.FakePhoneAudioPlayer;

/** Time passes only for the player; the app's timers don't run. */
const sleep = async (seconds: number): Promise<void> => {
  for (let second = 0; second < seconds; second += 1) {
    // Setting the system time changes `Date.now()` but fires no timer.
    jest.setSystemTime(Date.now() + 1000);
    phone.reportAsleep();
    // Lets promise chains begun by the report finish. Waiting on a timer instead would hang, since
    // none runs here.
    for (let step = 0; step < 20; step += 1) await Promise.resolve();
  }
};

test.each([5, 60])('%i minutes end on the second while the phone sleeps', async (minutes) => {
  await play(audio('night', 7200));
  // Between two reports of the progress, which comes every other second.
  await sleep(1);
  setSleeptimer(minutes * 60);
  // For 5 minutes this is 299 seconds: still playing now, silent one second later.
  await sleep(minutes * 60 - 1);
  expect(phone.playing).toBe(true);
  await sleep(1);
  expect(phone.playing).toBe(false);
  expect(SleeptimerValue$.value).toBeNull();
});

test('the timer also ends while the player waits for data', async () => {
  await play(audio('tunnel', 7200));
  setSleeptimer(300);
  await sleep(290);
  phone.stall(true);
  await pass(10);
  expect(PlayerState$.value.isLoading).toBe(true);
  // 290 and 10 seconds make up the 300 of the timer, the last ten without data.
  await sleep(10);
  expect(PlayerState$.value.isPaused).toBe(true);
});

test('the timer ends on the second when only a video or a cast device plays', async () => {
  const fellAsleep = jest.fn();
  const listener = FellAsleep$.subscribe(fellAsleep);
  // No audio is started, so the end has to come without a playing track.
  setSleeptimer(300);
  await sleep(299);
  expect(fellAsleep).not.toHaveBeenCalled();
  await sleep(1);
  expect(fellAsleep).toHaveBeenCalledTimes(1);
  listener.unsubscribe();
});

test('after a phone call playback resumes, unless the timer has ended meanwhile', async () => {
  const call = async (seconds: number): Promise<void> => {
    phone.call(true);
    await pass(10);
    await sleep(seconds);
    phone.call(false);
    await pass(2000);
  };
  await play(audio('call', 7200));
  setSleeptimer(300);
  await call(100);
  expect(phone.playing).toBe(true);
  // The first call uses about 100 of the 300 seconds, so the timer ends during this one and
  // playback must not resume.
  await call(300);
  expect(phone.playing).toBe(false);
  expect(SleeptimerValue$.value).toBeNull();
});

test('what the listener starts and pauses during a phone call stays silent after it', async () => {
  const track = audio('voicemail', 7200);
  await play(track);
  phone.call(true);
  await pass(10);
  await togglePlay(track);
  await pass(100);
  expect(phone.playing).toBe(true);
  // The second toggle pauses what the first one started, so the end of the call must not bring it
  // back.
  await togglePlay(track);
  phone.call(false);
  await pass(2000);
  expect(phone.playing).toBe(false);
});

test('what the listener gives up during a phone call stays silent after it', async () => {
  const track = audio('garage', 7200);
  await play(track);
  phone.stall(true);
  await pass(10);
  phone.call(true);
  // The audio is still wanted though silent, so this toggle withdraws it; neither the data nor the
  // end of the call may start it.
  await togglePlay(track);
  phone.stall(false);
  await pass(100);
  phone.call(false);
  await pass(2000);
  expect(phone.playing).toBe(false);
});

test('the headset starts the phone’s player again the next morning, and it plays on', async () => {
  const track = audio('morning', 7200);
  await play(track);
  setSleeptimer(300);
  await togglePlay(track);
  await sleep(8 * 3600);
  // Eight hours are far beyond the 300-second timer. Its late end, run by the `pass` below, must
  // not silence this new start.
  void togglePlay(CurrentTrackObservable.value);
  // When the phone wakes up, it runs the delayed timers.
  await pass(300_000);
  expect(PlayerState$.value.isPlaying).toBe(true);
});
