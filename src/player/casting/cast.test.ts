/*
 * Runs the playback functions and the cast session listeners against a fake audio player and a
 * fake cast device, and checks where sound comes from, what the screens show and what the history
 * keeps. A test acts for the listener through the facade, acts for the device through `connect`,
 * `suspend`, `report` or a progress event, and then lets fake time pass so that the app can react.
 * Results are read from `player.heard` (starts on the phone), `device.requests` (loads on the
 * device) and `device.commands` (orders such as pause, seek and stop), and from the observables
 * and the store. Listeners and state are shared by the whole run, so tests rely on the reset
 * before each of them.
 */
import { CDSStreamTypeEnum } from '@/api/model';
import { getOfflinePathAudio } from '@/api/offlineAudio';
import { files } from '@/platform/files';
import { updateAudioPlayback } from '@/player/playing/connectivity';
import {
  pause,
  playTeaser,
  seekByTime,
  seekToTime,
  showTrack,
  stop,
  togglePlay,
} from '@/player/playing/facade';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { PlaybackService } from '@/player/playing/service';
import { setSleeptimer } from '@/player/playing/sleeptimer';
import { cueTrack, initTrackPlayer } from '@/player/playing/trackPlayer';
import {
  CurrentTrackObservable,
  getActivity,
  GoogleCastState$,
  PlayerDelay$,
  PlayerIsLoadingObservable,
  PlayerProgress$,
  PlayerState$,
  TrackPlayerState$,
} from '@/player/subjects';
import { audioPlayer as player } from '@/player/testing/fakeAudioPlayer';
import { cast as device } from '@/player/testing/fakeCast';
import { answerLater } from '@/player/testing/slowAudio';
import { constructTrack } from '@/player/track';
import type { PlayerTrack } from '@/player/types';
import { SnackbarObservable } from '@/signals/snackbar';
import {
  getLastPlayedTrack,
  selectTrackFromHistory,
  updateHistory,
} from '@/store/slices/playerHistorySlice';
import { deleteOfflineAudio, setOfflineAudio } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';
import { generateMediaRequest, getCastTrack } from './castControl';
import { unregisterMediaUpdateListeners } from './castMedia';
import {
  handleInitialCastSession,
  registerGoogleCastSessionListeners,
  setInitialCastTrack,
} from './castSession';

// Jest hoists these mocks above the imports, so the app code gets the fakes from its first import
// on. `requireActual` returns the same module instance that is imported above as `player`, which
// is why a test can steer and inspect what the app uses.
jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));

jest.mock('@/platform/cast', () => jest.requireActual('@/player/testing/fakeCast'));

/**
 * The id also serves as uuid and as part of the address, so two calls with the same id describe
 * the same audio although they return separate objects. The duration of 600 leaves room for
 * positions such as 300 and 450.
 */
const audio = (id: string): PlayerTrack =>
  constructTrack({
    id,
    uuid: id,
    url: `https://media.example/${id}.mp3`,
    duration: 600,
    streamType: CDSStreamTypeEnum.Ondemand,
  });

/**
 * The async variant also lets promise callbacks run between the timers. The listeners await
 * answers of the device, so advancing the clock alone would leave their work half done.
 */
const pass = (milliseconds: number): Promise<void> => jest.advanceTimersByTimeAsync(milliseconds);

// Fake timers come first, so that timers created during the set-up already obey `pass`. The
// session listeners are registered once for all tests.
beforeAll(async () => {
  jest.useFakeTimers();
  player.registerPlaybackService(PlaybackService);
  await initTrackPlayer();
  registerGoogleCastSessionListeners();
});

afterAll(() => jest.useRealTimers());

// The session is ended first and given 100 ms, because its end can still start audio or write
// state; only then are player, current track, history and requests cleared. `device.commands` is
// not emptied here, so tests that compare the whole list empty it themselves.
beforeEach(async () => {
  device.disconnect();
  await pass(100);
  await player.reset();
  CurrentTrackObservable.next(null);
  store.dispatch(updateHistory({ history: [] }));
  device.requests.length = 0;
  device.refuses = false;
  player.heard = [];
});

/**
 * Common starting point: the audio plays on the phone, jumps to 300 and moves to the device, which
 * reports it as playing there. It leaves one entry in `player.heard` and one in `device.requests`,
 * so a later count of two means exactly one new start.
 */
const castAudio = async (): Promise<void> => {
  await togglePlay(audio('a'));
  await pass(200);
  await seekToTime(300);
  device.connect();
  await pass(100);
  device.report('playing', 300);
  await pass(400);
};

test.each([
  ['disconnected', () => device.disconnect()],
  ['switched off', () => device.vanish()],
])('playback moves to the device and back, at its position, when that is %s', async (_end, end) => {
  await castAudio();
  // The phone has to fall silent once the device has taken over, or both would be heard.
  expect(TrackPlayerState$.value.state).toBe('stopped');
  expect(device.requests).toHaveLength(1);
  expect(Math.round(device.requests[0]?.startTime ?? 0)).toBe(300);
  expect(GoogleCastState$.value).toMatchObject({
    connected: true,
    connectionState: 'connected',
    deviceName: 'Küche',
  });
  // A progress event carries position and duration, so these numbers become 450 of 600. After the
  // session the phone must go on from 450, not from the 300 at which it handed over.
  device.media.emit('progress', [450, 600]);
  expect(PlayerProgress$.value).toEqual({ position: 450, duration: 600, connected: true });
  await pass(1000);
  end();
  await pass(300);
  // The second entry is the phone starting again after the session.
  expect(player.heard).toEqual(['a', 'a']);
  expect(Math.round(PlayerProgress$.value.position)).toBe(450);
});

// Joining by a new connection and by a resumed one must give the same result: the foreign audio
// replaces the paused one on the screens without being loaded again.
test.each(['connect', 'resume'] as const)(
  'what another phone has started on the device is shown after “%s”, and can be paused',
  async (join) => {
    await togglePlay(audio('a'));
    await pass(200);
    await seekToTime(30);
    await pause();
    // A delay left over from a live stream must be dropped, since it would say nothing about the
    // audio that now plays on the device.
    PlayerDelay$.next(3600);
    device.commands.length = 0;
    const others = generateMediaRequest(audio('b'));
    // Reported before joining, so that the device already has media when the session starts, and
    // again afterwards, when there is a session to hear it.
    device.report('playing', 450, others);
    device[join]();
    device.report('playing', 450, others);
    await pass(100);
    device.media.emit('progress', [460, 600]);
    await pass(1000);
    expect(CurrentTrackObservable.value?.id).toBe('b');
    expect(PlayerProgress$.value.position).toBe(460);
    expect(PlayerDelay$.value).toBe(0);
    // The audio paused here keeps its own 30. Progress of the foreign audio, 460, must not be
    // written to it.
    expect(selectTrackFromHistory(store.getState(), 'a')).toMatchObject({ position: 30 });
    await togglePlay();
    expect([device.commands, device.requests]).toEqual([['pause'], []]);
  },
);

// With no track on the phone, the app has to build one from the media of the device. No progress
// event is sent, so 450 and 600 must come from the media status.
test('what the device plays is shown if the app finds it before it has a track of its own', async () => {
  device.report('playing', 450, generateMediaRequest(audio('b')));
  device.resume();
  await pass(100);
  expect(CurrentTrackObservable.value?.id).toBe('b');
  expect(PlayerProgress$.value).toMatchObject({ position: 450, duration: 600 });
});

// Two paused audios don't compete: the one on the phone stays current. The jump of 15 turns 30
// into 45 without an order to the device, and only the next tap loads it there, at 45.
test('what another phone has paused there stays where it is, and so does the audio paused here', async () => {
  await togglePlay(audio('a'));
  await pass(200);
  await seekToTime(30);
  await pause();
  device.commands.length = 0;
  device.connect();
  device.report('paused', 450, generateMediaRequest(audio('b')));
  await pass(1000);
  await seekByTime(15);
  expect(device.commands).toEqual([]);
  expect(PlayerProgress$.value.position).toBe(45);
  await togglePlay();
  expect(device.requests[0]).toMatchObject({ mediaInfo: { contentId: 'a' }, startTime: 45 });
});

// The session was started from here, yet a foreign request takes over the screens. The history
// keeps 300 for the audio before, and the single request is the one from `castAudio`.
test('what another phone starts on the device instead is shown, and can be paused', async () => {
  await castAudio();
  device.commands.length = 0;
  device.report('playing', 450, generateMediaRequest(audio('b')));
  await pass(100);
  device.media.emit('progress', [460, 600]);
  await pass(1000);
  expect(CurrentTrackObservable.value?.id).toBe('b');
  expect(PlayerProgress$.value.position).toBe(460);
  expect(selectTrackFromHistory(store.getState(), 'a')).toMatchObject({ position: 300 });
  await togglePlay();
  expect([device.commands, device.requests.length]).toEqual([['pause'], 1]);
});

// The loading report says 0, which must not be taken as the place. The jumps count from the 300
// that was asked for: 300 + 15 = 315, then 315 + 15 = 330.
test('a jump while the device still loads starts from the place that it loads', async () => {
  await castAudio();
  device.commands.length = 0;
  device.report('loading', 0);
  await pass(100);
  await seekByTime(15);
  await seekByTime(15);
  expect(device.commands).toEqual(['seek 315', 'seek 330']);
});

// Each jump builds on the target of the one before, 300 + 30 = 330 and 330 + 30 = 360, although
// the device has confirmed neither. Its reports of 301 and 330 are older than the last target and
// must not pull the display back.
test('two quick jumps on a slow device add up, and the old place doesn’t come back before them', async () => {
  await castAudio();
  const seek = jest.spyOn(device.session.client, 'seek');
  let answer = (): void => undefined;
  for (const target of [330, 360]) {
    // `answer` is overwritten in the second round, so the call below resolves the second jump and
    // the first one stays unanswered for good.
    seek.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    void seekByTime(30);
    await pass(100);
    expect(seek).toHaveBeenLastCalledWith(target);
    device.media.emit('progress', [301, 600]);
    device.report('buffering', 330);
    expect(PlayerProgress$.value.position).toBe(target);
  }
  answer();
  await pass(1);
  // Once the last jump is answered, progress of the device counts again.
  device.media.emit('progress', [361, 600]);
  expect(PlayerProgress$.value.position).toBe(361);
});

// The device reports nothing about the second audio here, so the start itself has to enter it in
// the history.
test('an audio that was started on the device waits at the next start of the app', async () => {
  await togglePlay(audio('a'));
  device.connect();
  await pass(100);
  await togglePlay(audio('b'));
  await pass(200);
  expect(getLastPlayedTrack(store.getState())).toEqual({ uuid: 'b' });
});

// Going on after a pause sends a new load request. For the beginning it carries no start time at
// all, and the reported 300 must not slip in instead.
test('an audio paused on the device and set to its beginning starts there', async () => {
  await castAudio();
  await pause();
  device.report('paused', 300);
  await seekToTime(0);
  await togglePlay();
  expect(device.requests).toHaveLength(2);
  expect(device.requests[1]?.startTime).toBeUndefined();
});

// The jump to 100 gets no answer, so the device is still at 300. The new request has to take the
// place the listener chose, not the one the device last confirmed.
test('an audio paused on the device starts at the place chosen last, also if the jump got lost', async () => {
  await castAudio();
  await pause();
  device.report('paused', 300);
  jest.spyOn(device.session.client, 'seek').mockReturnValueOnce(new Promise(() => undefined));
  void seekToTime(100);
  await pass(100);
  await togglePlay();
  expect(device.requests[1]?.startTime).toBe(100);
});

// Loading counts as a running start: a tap takes it back, and the end of the session carries it on
// to the phone.
describe('while the device still loads the audio', () => {
  beforeEach(async () => {
    await castAudio();
    device.report('loading', 300);
    await pass(10);
    device.commands.length = 0;
  });

  test('a tap ends it', async () => {
    await togglePlay();
    expect(device.commands).toEqual(['pause']);
    expect(device.requests).toHaveLength(1);
  });

  // A loading report that comes after the pause must not be read as a new wish to play, or the
  // phone would start when the session ends.
  test('a pause keeps the phone silent when the session ends, whatever it still loads', async () => {
    await pause();
    device.report('loading', 300);
    await pass(100);
    device.disconnect();
    await pass(300);
    expect(player.heard).toEqual(['a']);
  });

  test('the end of the session lets it go on here', async () => {
    device.disconnect();
    await pass(300);
    expect(player.heard).toEqual(['a', 'a']);
    expect(Math.round(PlayerProgress$.value.position)).toBe(300);
  });
});

// A load time of 500 ms keeps the phone loading 100 ms after the session has ended, and the tests
// act within that gap.
describe('while the phone loads the audio again after casting', () => {
  beforeEach(async () => {
    await castAudio();
    player.media.set(audio('a').url, { loadMs: 500 });
    device.disconnect();
    await pass(100);
  });
  // The slow load is set for an address that other tests use too, so it has to be removed again.
  afterEach(() => player.media.clear());

  // The wait of 1000 ms is longer than the rest of the load, so a start that had survived the tap
  // would be heard by then.
  test('a tap ends it', async () => {
    await togglePlay();
    await pass(1000);
    expect(player.heard).toEqual(['a']);
  });

  // The phone's unfinished load has to be dropped when the device takes over, so the second
  // request is the only new start.
  test('it moves to the device that connects again, and plays there alone', async () => {
    device.connect();
    await pass(1000);
    expect(player.heard).toEqual(['a']);
    expect(device.requests).toHaveLength(2);
  });
});

// The promise of `loadMedia` never settles, so the app can't tell whether the start succeeded.
// Without a pause the phone must take the audio back, and with one it must stay silent.
test.each([
  ['goes on here', async () => undefined, ['a', 'a']],
  ['stays silent after a pause', pause, ['a']],
])('an audio whose device leaves before it answers %s', async (_case, act, heard) => {
  await togglePlay(audio('a'));
  await pass(200);
  jest.spyOn(device.session.client, 'loadMedia').mockReturnValueOnce(new Promise(() => undefined));
  device.connect();
  await pass(100);
  await act();
  device.disconnect();
  await pass(300);
  expect(player.heard).toEqual(heard);
  // The lost start is over, and must not start a paused audio after a later session.
  await pause();
  device.connect();
  await pass(100);
  device.disconnect();
  await pass(300);
  expect(player.heard).toEqual(heard);
});

// The stream in between has its own track and no place. Neither may replace what the history holds
// for the audio, so it returns under its id and at 450.
test('an audio heard before a stream on the device comes back with its name and place', async () => {
  await castAudio();
  device.media.emit('progress', [450, 600]);
  await pass(400);
  await togglePlay(constructTrack({ id: 'live-a', url: 'https://a/live', streamType: 'live' }));
  await pause();
  device.disconnect();
  await pass(300);
  await togglePlay(audio('a'));
  await pass(300);
  expect(CurrentTrackObservable.value?.id).toBe('a');
  expect(Math.round(PlayerProgress$.value.position)).toBe(450);
});

// The place of the audio heard before, 300 of 600, must not be shown for a stream, which has
// neither a position nor a duration.
test('a stream stopped on the device has no place here, although an audio was heard before', async () => {
  await castAudio();
  await togglePlay(constructTrack({ id: 'live-a', url: 'https://a/live', streamType: 'live' }));
  device.report('playing');
  await pass(100);
  await pause();
  device.report('paused');
  await pass(100);
  device.disconnect();
  await pass(300);
  expect(PlayerProgress$.value).toMatchObject({ position: 0, duration: 0 });
});

// The replaced `loadMedia` answers after 500 ms and doesn't record its request. Both lists are
// emptied as well, so what a test finds in them comes from its own taps.
describe('while the device hasn’t answered a start yet', () => {
  beforeEach(async () => {
    await castAudio();
    const answer = new Promise<void>((resolve) => setTimeout(resolve, 500));
    jest.spyOn(device.session.client, 'loadMedia').mockReturnValueOnce(answer);
    await togglePlay(audio('b'));
    device.commands.length = 0;
    device.requests.length = 0;
  });

  test('a second tap ends it', async () => {
    await togglePlay(audio('b'));
    expect([device.commands, device.requests]).toEqual([['pause'], []]);
  });

  // The device may still report the start that has been replaced. This late news must not bring
  // the second audio back to the screens.
  test('a tap on the audio before starts that again, and it stays on the screens', async () => {
    await togglePlay(audio('a'));
    expect(device.requests.map(({ mediaInfo }) => mediaInfo.contentId)).toEqual(['a']);
    device.report('playing', 0, generateMediaRequest(audio('b')));
    await pass(100);
    expect(CurrentTrackObservable.value?.id).toBe('a');
  });
});

// The session is ending but not over when the phone takes the audio back. Pause and play must
// already go to the phone, not to the device that is leaving.
test('what goes on here while the session ends can be paused and started again', async () => {
  await castAudio();
  device.beginToEnd();
  await pass(200);
  expect(TrackPlayerState$.value.state).toBe('playing');
  await pause();
  expect(TrackPlayerState$.value.state).toBe('paused');
  await togglePlay();
  await pass(200);
  expect(TrackPlayerState$.value.state).toBe('playing');
});

// The sleep timer counts seconds, so 300 matches the 300,000 ms that pass. The pause can't reach
// the device then and is made up on its return. The second round of the loop shows that it is
// spent after one use.
test('a device out of reach when the sleep timer ends is paused on its return, once', async () => {
  await castAudio();
  setSleeptimer(300);
  device.suspend();
  await pass(300_000);
  device.report('playing', 450);
  await pass(10);
  device.commands.length = 0;
  for (let time = 0; time < 2; time += 1) {
    device.resume();
    await pass(100);
    device.suspend();
  }
  expect(device.commands).toEqual(['pause']);
  expect(selectTrackFromHistory(store.getState(), 'a')).toMatchObject({ position: 450 });
});

// The pause still owed by the sleep timer has nothing to act on once the audio has ended. It must
// not get in the way of a place that is chosen afterwards.
test('an audio that ended out of reach, before the sleep timer did, can be set to a new place', async () => {
  await castAudio();
  setSleeptimer(300);
  device.suspend();
  await pass(300_000);
  device.report('idle', 0, undefined, 'finished');
  device.resume();
  await pass(100);
  await seekToTime(100);
  expect(PlayerProgress$.value.position).toBe(100);
});

test('the sleep timer leaves an audio that has ended on the device open to a new place', async () => {
  await castAudio();
  device.report('idle', 0, undefined, 'finished');
  setSleeptimer(300);
  await pass(300_000);
  await seekToTime(100);
  expect(PlayerProgress$.value.position).toBe(100);
});

// The phone would normally carry on what was playing on the device. The sleep timer has ended
// since, so this must not happen.
test('a device lost before the sleep timer ends leaves the phone silent', async () => {
  await castAudio();
  setSleeptimer(300);
  device.suspend();
  await pass(300_000);
  player.heard = [];
  device.disconnect();
  await pass(300);
  expect(player.heard).toEqual([]);
});

// The name of the device arrives after 50 ms, and the pause falls into that gap at 20 ms. When the
// connection is ready, the app must go by the state of that moment and not by the one in which
// connecting began.
test('a pause while the device still connects is not undone by it, and nothing loads for ever', async () => {
  await togglePlay(audio('a'));
  await pass(200);
  // The last argument of `setTimeout` is handed to `resolve`, so the name is answered with null.
  const name = new Promise<null>((resolve) => setTimeout(resolve, 50, null));
  jest.spyOn(device.session, 'getCastDevice').mockReturnValueOnce(name);
  device.connect();
  await pass(20);
  await pause();
  await pass(300);
  device.report('paused', 450, generateMediaRequest(audio('b')));
  await pass(100);
  expect(device.requests).toEqual([]);
  expect(GoogleCastState$.value.connectionState).toBe('connected');
  expect(PlayerState$.value.isLoading).toBe(false);
});

// The session is gone before the name arrives. The late answer must not mark the app as connected,
// or the next audio would be sent to a device that has left.
test.each(['disconnect', 'vanish'] as const)(
  'a device that ends the session before it is ready leaves the phone in charge: %s',
  async (end) => {
    await togglePlay(audio('a'));
    await pass(200);
    const name = new Promise<null>((resolve) => setTimeout(resolve, 50, null));
    jest.spyOn(device.session, 'getCastDevice').mockReturnValueOnce(name);
    device.connect();
    device[end]();
    await pass(300);
    expect(GoogleCastState$.value.connected).toBe(false);
    await togglePlay(audio('b'));
    await pass(200);
    expect([player.heard, device.requests]).toEqual([['a', 'b'], []]);
  },
);

// The pause of the sleep timer is never answered, and no event tells the app that the connection
// is broken. It has to remember the pause until it hears of the device, the listener starts
// something else or the session ends.
describe('the connection breaks unnoticed, and takes the sleep timer’s pause with it', () => {
  beforeEach(async () => {
    await castAudio();
    jest.spyOn(device.session.client, 'pause').mockReturnValueOnce(new Promise(() => undefined));
    setSleeptimer(300);
    await pass(300_000);
    device.commands.length = 0;
    player.heard = [];
  });

  // The first report triggers the pause again. After the tap the same report describes what the
  // listener wants, so the list must still hold one pause.
  test('the device pauses as soon as it is heard of again, but not what is started then', async () => {
    device.report('playing', 450);
    await pass(100);
    expect(device.commands).toEqual(['pause']);
    await togglePlay();
    device.report('playing', 450);
    await pass(100);
    expect(device.commands).toEqual(['pause']);
  });

  // A new start outdates the remembered pause, which was meant for the audio before.
  test('what is started before the device is heard of again plays on', async () => {
    await togglePlay(audio('b'));
    device.report('playing');
    await pass(100);
    expect(device.commands).toEqual([]);
  });

  test('the phone doesn’t play on when the session ends', async () => {
    device.disconnect();
    await pass(300);
    expect(player.heard).toEqual([]);
  });
});

// The command is lost on the way, but the wish behind it counts. The calls are not awaited,
// because without an answer they might not return.
test.each([
  ['pause', pause],
  ['stop', stop],
] as const)(
  'after a %s that got lost with the connection, the phone stays silent when the session ends',
  async (command, end) => {
    await castAudio();
    jest.spyOn(device.session.client, command).mockReturnValueOnce(new Promise(() => undefined));
    void end();
    await pass(2000);
    player.heard = [];
    device.disconnect();
    await pass(300);
    expect(player.heard).toEqual([]);
  },
);

// A report of playing shortly after an unanswered pause was probably sent before it, so it must
// not count as a new start. Only `player.heard` from before the pause may remain.
test('after a pause the phone stays silent, although a slow device reports from before it', async () => {
  await castAudio();
  jest.spyOn(device.session.client, 'pause').mockReturnValueOnce(new Promise(() => undefined));
  void pause();
  await pass(100);
  device.report('playing', 301);
  await pass(100);
  device.disconnect();
  await pass(300);
  expect(player.heard).toEqual(['a']);
});

// Here a report of playing does show a new start, because the device was paused in between or has
// been heard of afresh. The phone then has to carry the audio on, even if an answer to the old
// pause comes later.
describe('a device that is started again with its own remote control', () => {
  const never = new Promise<void>(() => undefined);
  const late = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, 1000));
  // The change from paused to playing is what reveals the remote control. The 2000 ms afterwards
  // cover the late answer, which comes 1000 ms after the pause and must not mark the audio as
  // paused again.
  const startThere = async (): Promise<void> => {
    device.report('paused', 450);
    await pass(100);
    device.report('playing', 450);
    await pass(2000);
  };

  test.each([
    ['failed', () => Promise.reject(new Error('busy')), startThere],
    ['is answered late', late, startThere],
    [
      'got lost with the connection',
      () => never,
      async () => {
        device.suspend();
        device.resume();
        await pass(100);
      },
    ],
  ])('after a pause that %s goes on here when the session ends', async (_case, answer, goOn) => {
    await castAudio();
    jest.spyOn(device.session.client, 'pause').mockImplementationOnce(answer);
    pause().catch(() => undefined);
    await pass(500);
    await goOn();
    player.heard = [];
    device.disconnect();
    await pass(300);
    expect(player.heard).toEqual(['a']);
  });

  // The late answer to the first pause has arrived before the tap. The audio must still count as
  // playing, so that one tap pauses it.
  test('can be paused here, although the pause before is answered only then', async () => {
    await castAudio();
    jest.spyOn(device.session.client, 'pause').mockImplementationOnce(late);
    void pause();
    await pass(100);
    await startThere();
    device.commands.length = 0;
    await togglePlay();
    expect(device.commands).toEqual(['pause']);
  });
});

// The pause for the mobile network is lost, so the device plays on. The tap must follow what it
// really does; if the app still took it for paused, a second tap would be needed.
test('a device that “only on Wi-Fi” couldn’t pause takes one tap on its return', async () => {
  await castAudio();
  jest.spyOn(device.session.client, 'pause').mockReturnValueOnce(new Promise(() => undefined));
  void updateAudioPlayback({ active: true, type: 'cellular' });
  await pass(100);
  device.suspend();
  await updateAudioPlayback({ active: true, type: 'wifi' });
  device.resume();
  await pass(100);
  device.commands.length = 0;
  await togglePlay();
  expect(device.commands).toEqual(['pause']);
});

// A start that the device never received must not count as loading for ever. Otherwise the tap
// would be taken as ending it, and no request would be sent.
test('a start that got lost with the connection takes one tap on its return', async () => {
  await castAudio();
  jest.spyOn(device.session.client, 'loadMedia').mockReturnValueOnce(new Promise(() => undefined));
  await togglePlay(audio('b'));
  device.suspend();
  device.report('idle', 0, undefined, 'finished');
  device.resume();
  await pass(100);
  device.requests.length = 0;
  await togglePlay(audio('b'));
  expect(device.requests.map(({ mediaInfo }) => mediaInfo.contentId)).toEqual(['b']);
});

// On its return the device decides how the lost start ends. If it still has media, that audio is
// shown as playing; if the status is null, the chosen audio stays on the screens, but as stopped
// instead of loading.
test.each([
  ['what still plays there is shown', true, { isPlaying: true }],
  ['nothing loads for ever', false, { isStopped: true }],
])('after a start that got lost with the connection %s', async (_case, hasMedia, state) => {
  await castAudio();
  const { client } = device.session;
  jest.spyOn(client, 'loadMedia').mockReturnValueOnce(new Promise(() => undefined));
  await togglePlay(audio('b'));
  expect(PlayerState$.value.isLoading).toBe(true);
  device.suspend();
  if (!hasMedia) jest.spyOn(client, 'getMediaStatus').mockResolvedValueOnce(null);
  device.resume();
  await pass(100);
  expect(CurrentTrackObservable.value?.id).toBe(hasMedia ? 'a' : 'b');
  expect(PlayerState$.value).toMatchObject(state);
});

// With the device out of reach, the play button of the headset starts on the phone the audio that
// was asked for last, not the one the device still plays.
test('a start that got lost with the connection can be made here with the headset', async () => {
  await castAudio();
  jest.spyOn(device.session.client, 'loadMedia').mockReturnValueOnce(new Promise(() => undefined));
  await togglePlay(audio('b'));
  device.suspend();
  await pass(100);
  player.events.emit('remotePlay', undefined);
  await pass(200);
  expect(player.heard).toEqual(['a', 'b']);
});

// Paused there means paused here: the end of the session adds nothing to `player.heard`. The tap
// then goes on from 450, the place reached on the device.
test('an audio paused on the device waits here at its place, and plays on from there', async () => {
  await castAudio();
  device.media.emit('progress', [450, 600]);
  await pass(1000);
  device.report('paused', 450);
  await pass(10);
  device.disconnect();
  await pass(300);
  expect(player.heard).toEqual(['a']);
  await togglePlay();
  await pass(300);
  expect(player.heard).toEqual(['a', 'a']);
  expect(Math.round(PlayerProgress$.value.position)).toBe(450);
});

// Connecting alone must not load a paused audio. Its place and duration stay on the screens, and
// the jump to 330 is kept until the tap sends it along as the start time.
test('an audio paused here keeps its place when a device connects, and can be moved there', async () => {
  await togglePlay(audio('a'));
  await pass(200);
  await seekToTime(300);
  await togglePlay();
  const { duration } = PlayerProgress$.value;
  device.connect();
  await pass(100);
  expect(device.requests).toEqual([]);
  expect(PlayerProgress$.value).toMatchObject({ position: 300, duration });
  await seekToTime(330);
  await togglePlay();
  expect(device.requests[0]?.startTime).toBe(330);
});

/**
 * Simulates a tap on a teaser whose audio address is known only 300 ms later; an empty address
 * means that there is none. The call isn't awaited, so a test can change the session during that
 * gap. The name keeps the metadata addresses of the tests apart.
 */
const tapSlowAudio = (name: string, audioURL = 'https://media.example/b.mp3'): void => {
  const url = `https://meta.example/${name}`;
  answerLater(url, 300, audioURL);
  void playTeaser({ uuid: 'b', containsMedia: { b: { mediaType: 'audio', url } } });
};

// The session starts 10 ms after the tap, long before the address is known. The target has to be
// chosen when the audio can start, not when it was tapped.
test('a tap whose audio has no address yet when the device connects plays there', async () => {
  await togglePlay(audio('a'));
  await pass(200);
  tapSlowAudio('connects');
  await pass(10);
  device.connect();
  await pass(500);
  expect(CurrentTrackObservable.value?.id).toBe('b');
  expect(device.requests.at(-1)?.mediaInfo.contentId).toBe('b');
});

// The end of the session would normally bring the first audio back to the phone. The tap has
// already replaced it, so only the new one may be heard.
test('a tap whose audio has no address yet when the device leaves plays here, alone', async () => {
  await castAudio();
  player.heard = [];
  tapSlowAudio('leaves');
  await pass(10);
  device.disconnect();
  await pass(1000);
  expect(player.heard).toEqual(['b']);
});

// The address arrives 300 ms after the tap. The session ends at 100 ms, and at 200 ms the app must
// still show loading, without a moment of looking idle or playing.
test('a tapped audio counts as loading until its address is known, also when the device leaves', async () => {
  await castAudio();
  tapSlowAudio('loading');
  await pass(100);
  expect(getActivity().isLoading).toBe(true);
  device.disconnect();
  await pass(100);
  expect(getActivity()).toEqual({ isLoading: true, isPlaying: false });
  await pass(1000);
  expect(getActivity()).toEqual({ isLoading: false, isPlaying: true });
});

// The tapped audio is the one that the device already plays. Its return must not turn the tap into
// a pause; the audio is loaded once more, at the 300 it had reached.
test('a tapped audio is not paused if its device comes back before the address is known', async () => {
  device.connect();
  await pass(100);
  await togglePlay(audio('b'));
  device.report('playing', 300);
  device.suspend();
  tapSlowAudio('returns');
  await pass(10);
  device.resume();
  device.commands.length = 0;
  await pass(500);
  expect(device.commands).toEqual([]);
  expect(device.requests.at(-1)).toMatchObject({ mediaInfo: { contentId: 'b' }, startTime: 300 });
});

// The pause has to cancel a start that has no address yet, and the end of the session must not
// bring back the audio before it either.
test('a start given up here since the connection was lost leaves silence when the session ends', async () => {
  await castAudio();
  device.suspend();
  tapSlowAudio('given-up');
  await pass(10);
  await pause();
  device.disconnect();
  await pass(500);
  expect(player.heard).toEqual(['a']);
});

// With no address the new audio can't replace the old one, so the old one has to keep the 450
// reached on the device and be ready to play from there.
test('if a tapped audio has no address and the device leaves, the one before waits at its place', async () => {
  await castAudio();
  device.media.emit('progress', [450, 600]);
  await pass(400);
  tapSlowAudio('fails', '');
  await pass(10);
  device.disconnect();
  await pass(1000);
  expect(PlayerProgress$.value).toMatchObject({ position: 450, duration: 600 });
  await togglePlay();
  await pass(200);
  expect(Math.round(PlayerProgress$.value.position)).toBe(450);
});

// The address arrives 300 ms after the tap. The press at 100 ms finds the start still waiting for
// it and must change nothing. The press at 400 ms finds a request without an answer and sends it
// again, which is the one recorded.
test('the headset’s play button never ends a start, but repeats it if the device doesn’t answer', async () => {
  await castAudio();
  await pause();
  device.report('paused', 300);
  device.requests.length = 0;
  device.commands.length = 0;
  SnackbarObservable.next({ title: '' });
  // The first request fails at 600 ms, after it has been repeated. Its error is outdated by then,
  // so no message may appear.
  const answer = new Promise<void>((_resolve, reject) => {
    setTimeout(reject, 600, new Error('Replaced by another request'));
  });
  jest.spyOn(device.session.client, 'loadMedia').mockReturnValueOnce(answer);
  tapSlowAudio('headset');
  await pass(100);
  player.events.emit('remotePlay', undefined);
  await pass(300);
  expect(device.requests).toEqual([]);
  player.events.emit('remotePlay', undefined);
  await pass(500);
  expect(device.requests.map(({ mediaInfo }) => mediaInfo.contentId)).toEqual(['b']);
  expect([device.commands, SnackbarObservable.value.title]).toEqual([[], '']);
});

// The address of the stream takes 300 ms, and the action comes after 10 ms. Whatever replaces the
// start also has to clear its loading flag, even if the device doesn't answer the pause.
test.each([
  ['paused', pause],
  [
    'paused without an answer',
    async () => {
      const { client } = device.session;
      jest.spyOn(client, 'pause').mockReturnValueOnce(new Promise(() => undefined));
      void pause();
    },
  ],
  ['replaced by an audio', () => togglePlay(audio('b'))],
])(
  'a stream that is %s before it could start on the device doesn’t load for ever',
  async (name, act) => {
    await castAudio();
    const jsonpUrl = `https://meta.example/${name}`;
    answerLater(jsonpUrl, 300);
    const stream = { uuid: 's', streamType: CDSStreamTypeEnum.Loop, position: 0, jsonpUrl };
    loadStreamToPlayer(stream, { playAfterLoading: true }).catch(() => undefined);
    await pass(10);
    expect(PlayerIsLoadingObservable.value).toBe(true);
    await act();
    await pass(1000);
    expect(PlayerIsLoadingObservable.value).toBe(false);
  },
);

// Without a single report from the device, the app can't wait for one to end the loading state;
// `stop` has to do that itself.
test('a start that is stopped before the device has reported anything doesn’t load for ever', async () => {
  device.connect();
  await pass(100);
  await togglePlay(audio('a'));
  expect(PlayerState$.value.isLoading).toBe(true);
  await stop();
  expect(PlayerState$.value.isStopped).toBe(true);
});

// The phone needs 500 ms to load and the device connects after 100. The unfinished load moves
// over, so nothing is heard on the phone at all.
test('an audio that still loads when the device connects plays there alone', async () => {
  player.media.set(audio('slow').url, { loadMs: 500 });
  void togglePlay(audio('slow'));
  await pass(100);
  device.connect();
  await pass(1000);
  expect(player.heard).toEqual([]);
  expect(device.requests.map(({ mediaInfo }) => mediaInfo.contentId)).toEqual(['slow']);
});

// The phone's own player was last at 300. After the loss the screens and the next start must use
// the 450 reported by the device.
test('when the connection is lost, the phone shows and plays the place that the device reached', async () => {
  await castAudio();
  device.media.emit('progress', [450, 600]);
  await pass(400);
  device.suspend();
  await pass(10);
  expect(PlayerProgress$.value).toMatchObject({ position: 450, duration: 600 });
  await togglePlay();
  await pass(200);
  expect(player.heard).toEqual(['a', 'a']);
  expect(Math.round(PlayerProgress$.value.position)).toBe(450);
});

// After a short loss the audio goes on here. After a long one, sudden sound would surprise the
// listener, so the phone stays silent, but the place is kept in both cases.
test.each([
  [2, 'plays on', ['a', 'a']],
  [20, 'stays silent', ['a']],
])(
  'if the session ends %i minutes after the connection was lost, the phone %s',
  async (minutes, _what, heard) => {
    await castAudio();
    device.suspend();
    await pass(minutes * 60_000);
    device.vanish();
    await pass(300);
    expect(player.heard).toEqual(heard);
    expect(Math.round(PlayerProgress$.value.position)).toBe(300);
  },
);

// Once the listener has started something on the phone, the lost session has no say over it. A
// further loss must not stop it, and the end of the session must not bring back the audio that the
// device had.
test('what plays here goes on when the connection is lost again, and stays paused when it ends', async () => {
  await castAudio();
  device.suspend();
  await togglePlay(audio('b'));
  await pass(200);
  device.flicker();
  await pass(200);
  expect(TrackPlayerState$.value.state).toBe('playing');
  await pause();
  device.disconnect();
  await pass(300);
  expect(player.heard).toEqual(['a', 'b']);
});

test('what plays here goes on when a late report of the lost device comes', async () => {
  await castAudio();
  device.suspend();
  await togglePlay(audio('b'));
  await pass(200);
  device.report('playing', 450);
  await pass(200);
  expect(TrackPlayerState$.value.state).toBe('playing');
});

// The device plays and the phone is paused, so the device wins the screens. The audio paused here
// keeps its 20 in the history, and the end of the session brings back the one from the device.
test('another audio paused here meanwhile gives way to what the device plays, at its own place', async () => {
  await castAudio();
  device.suspend();
  await togglePlay(audio('b'));
  await pass(200);
  await seekToTime(20);
  await pause();
  device.resume();
  await pass(400);
  expect(CurrentTrackObservable.value?.id).toBe('a');
  expect(PlayerState$.value.isPlaying).toBe(true);
  expect(selectTrackFromHistory(store.getState(), 'b')).toMatchObject({ position: 20 });
  device.disconnect();
  await pass(300);
  expect(player.heard).toEqual(['a', 'b', 'a']);
});

// With both sides paused, the audio chosen last stays, and jumps concern the phone alone. Only
// when the device really plays again does its audio return to the screens.
test('an audio paused on the device gives way to one paused here since, until it plays there again', async () => {
  await castAudio();
  await pause();
  device.report('paused', 300);
  device.suspend();
  await togglePlay(audio('b'));
  await pass(200);
  await pause();
  device.commands.length = 0;
  device.resume();
  await pass(100);
  expect(CurrentTrackObservable.value?.id).toBe('b');
  await seekToTime(60);
  expect(device.commands).toEqual([]);
  expect(PlayerProgress$.value.position).toBe(60);
  device.report('playing', 310);
  await pass(100);
  expect(CurrentTrackObservable.value?.id).toBe('a');
});

// The device has finished the audio while the listener was at 500 here. What was heard here is
// newer, so the end must neither reset the place nor mark the audio as heard in the history.
test.each([
  ['paused', pause],
  ['playing', async () => undefined],
])(
  'the same audio, %s here since the loss, keeps its place although the device has reached the end',
  async (_state, act) => {
    await castAudio();
    device.suspend();
    await togglePlay();
    await pass(200);
    await seekToTime(500);
    await act();
    device.resume();
    device.report('idle', 0, undefined, 'finished');
    await pass(500);
    expect(Math.round(PlayerProgress$.value.position)).toBe(500);
    const { position } = selectTrackFromHistory(store.getState(), 'a') ?? {};
    expect(Math.round(position ?? 0)).toBe(500);
  },
);

// The device still holds the audio paused at 300, while the phone has gone on to 500. On the
// return the device is moved to the phone's place, not the other way round.
test('an audio that has gone on here since the loss takes its place along to the device', async () => {
  await castAudio();
  await pause();
  device.report('paused', 300);
  device.suspend();
  await togglePlay();
  await pass(200);
  await seekToTime(500);
  await pause();
  device.resume();
  await pass(100);
  expect(device.commands.at(-1)).toBe('seek 500');
  expect(PlayerProgress$.value.position).toBe(500);
});

// Here the audio isn't played after the loss, only moved. The chosen 500 still has to beat the 300
// that the device reports.
test('a place chosen here for an audio that is paused on a lost device counts on its return', async () => {
  await castAudio();
  await pause();
  device.report('paused', 300);
  device.suspend();
  await pass(10);
  await seekToTime(500);
  device.resume();
  await pass(100);
  await togglePlay();
  expect(device.requests.at(-1)?.startTime).toBe(500);
});

// The audio was cued by the app at 100, not moved by the listener. Such a place must not be sent
// to the device, so no seek may appear.
test('an audio that only the app itself has prepared here is not moved on the device', async () => {
  await castAudio();
  await pause();
  device.report('paused', 300);
  device.suspend();
  void cueTrack(audio('a'), 100);
  await pass(200);
  device.commands.length = 0;
  device.resume();
  await pass(100);
  expect(TrackPlayerState$.value.state).toBe('paused');
  expect(device.commands).toEqual([]);
});

test('what was started while the device was out of reach moves to it, at its own place', async () => {
  await castAudio();
  device.suspend();
  await togglePlay(audio('b'));
  await pass(200);
  await seekToTime(60);
  expect(player.heard).toEqual(['a', 'b']);
  // The slow name keeps the session in preparation for 500 ms. In this gap the device reports its
  // old audio, which must not displace the one that plays here and is about to move.
  const name = new Promise<null>((resolve) => setTimeout(resolve, 500, null));
  jest.spyOn(device.session, 'getCastDevice').mockReturnValueOnce(name);
  device.resume();
  await pass(100);
  device.report('playing', 450);
  await pass(1000);
  expect(TrackPlayerState$.value.state).toBe('stopped');
  const { mediaInfo, startTime = 0 } = device.requests.at(-1) ?? {};
  expect([mediaInfo?.contentId, Math.round(startTime)]).toEqual(['b', 60]);
});

// Showing a track stops the device but loads nothing. The idle report that follows belongs to the
// audio before and must not bring it back, and the tap then makes the one new request.
test('a track that is only shown silences the device, which plays it when it is asked to', async () => {
  await castAudio();
  await showTrack(audio('b'));
  expect(device.commands.at(-1)).toBe('stop');
  device.report('idle', 300);
  await pass(100);
  expect(CurrentTrackObservable.value?.id).toBe('b');
  expect(device.requests).toHaveLength(1);
  await togglePlay();
  expect(device.requests.at(-1)?.mediaInfo.contentId).toBe('b');
});

// Progress events carry only position and duration, not the track. They may count for the new
// audio only after a report has shown that the device has it: 401 and 402 are dropped, 5 is
// recorded.
test('reports of the track before don’t enter the history of the new one', async () => {
  await castAudio();
  const [old] = device.requests;
  await togglePlay(audio('b'));
  device.report('playing', 400, old);
  device.media.emit('progress', [401, 600]);
  await pass(1000);
  device.media.emit('progress', [402, 600]);
  await pass(1000);
  device.report('idle', 0, old, 'finished');
  expect(selectTrackFromHistory(store.getState(), 'b')).toBeUndefined();
  device.report('playing', 0);
  await pass(10);
  device.media.emit('progress', [5, 600]);
  await pass(1000);
  expect(selectTrackFromHistory(store.getState(), 'b')).toMatchObject({ position: 5 });
});

// The report of a pause concerns the audio before and must not end the loading of the new one.
// After the listener's own pause, in turn, neither that report nor a late loading report may set
// it going again.
test('an audio still loads when a slow device reports that the one before is paused', async () => {
  await castAudio();
  await pause();
  const [before] = device.requests;
  await togglePlay(audio('b'));
  device.report('paused', 300, before);
  await pass(100);
  expect(PlayerState$.value.isLoading).toBe(true);
  await pause();
  device.report('paused', 300, before);
  expect(PlayerState$.value.isLoading).toBe(false);
  device.report('loading');
  await pass(100);
  device.disconnect();
  await pass(300);
  expect(player.heard).toEqual(['a']);
});

// Without its listeners the app misses what the device does, as behind another app. Coming back
// may happen twice in a row, and a second registration must not make each progress event count
// double.
test('after a glance at another app the position moves on, reported once', async () => {
  await castAudio();
  unregisterMediaUpdateListeners();
  await handleInitialCastSession(device.session);
  await handleInitialCastSession(device.session);
  expect(device.media.count('progress')).toBe(1);
  device.media.emit('progress', [320, 600]);
  expect(PlayerProgress$.value.position).toBe(320);
});

// The pause at 550 is missed while the listeners are off, so the place has to be read from the
// session on the way back. The 300 known before would be too early.
test('an audio paused on the device behind another app goes on from there', async () => {
  await castAudio();
  unregisterMediaUpdateListeners();
  device.report('paused', 550);
  await handleInitialCastSession(device.session);
  await togglePlay();
  expect(device.requests.at(-1)?.startTime).toBe(550);
});

// The first return finds the audio finished and records it as heard. The second finds the same
// finished state, but the listener has chosen 100 since, and this must not be reset.
test('an audio that ended on the device behind another app begins anew, or at a place chosen since', async () => {
  await castAudio();
  device.media.emit('progress', [590, 600]);
  unregisterMediaUpdateListeners();
  device.report('idle', 0, undefined, 'finished');
  await handleInitialCastSession(device.session);
  expect(selectTrackFromHistory(store.getState(), 'a')).toMatchObject({ progress: 1 });
  await seekToTime(100);
  await handleInitialCastSession(device.session);
  await togglePlay();
  expect(device.requests.at(-1)?.startTime).toBe(100);
});

// The refused request is recorded too, so the three are the first audio, the refused one and the
// new try. In between, a tap without a track has to act on what the device still plays.
test('a device that refuses an audio: a message; what it goes on with can be paused; the next tap tries again', async () => {
  await castAudio();
  device.refuses = true;
  SnackbarObservable.next({ title: '' });
  await togglePlay(audio('b'));
  await pass(100);
  expect(SnackbarObservable.value.title).toBe('Fehler bei der Wiedergabe');
  device.commands.length = 0;
  await togglePlay();
  expect(device.commands).toEqual(['pause']);
  device.refuses = false;
  await togglePlay(audio('b'));
  expect(device.requests).toHaveLength(3);
  device.report('playing');
  await pass(100);
  expect(PlayerState$.value.isPlaying).toBe(true);
});

// The address arrives after 1000 ms, while the session lasts only from 200 to 400 ms. Its end must
// not bring the first audio back in place of the awaited one.
test('an audio whose address is awaited starts here, although a device comes and goes meanwhile', async () => {
  await togglePlay(audio('a'));
  await pass(200);
  const url = 'https://meta.example/awaited';
  answerLater(url, 1000, '//media.example/b.mp3');
  void playTeaser({ uuid: 'b', containsMedia: { media: { mediaType: 'audio', url } } });
  await pass(200);
  device.connect();
  await pass(200);
  device.report('playing', 1);
  device.disconnect();
  await pass(1000);
  expect(CurrentTrackObservable.value?.id).toBe('b');
  expect(player.heard.at(-1)).toBe('b');
});

// The device can't read files of the phone, so the audio and its image are requested from their
// online addresses. The audio address comes without a protocol and is completed with https.
test('a downloaded audio is cast from where it was downloaded', async () => {
  device.connect();
  await pass(100);
  await togglePlay({
    ...audio('a'),
    url: 'file:///documents/a.mp3',
    artwork: 'file:///documents/a.jpg',
    audioTeaser: {
      jsonp: { mediaResource: { dflt: { audioURL: '//media.example/a.mp3' } } },
      teaserImage: { url: 'https://images.example/a.jpg' },
    },
  });
  await pass(100);
  expect(device.requests[0]?.mediaInfo).toMatchObject({
    contentUrl: 'https://media.example/a.mp3',
    metadata: { images: [{ url: 'https://images.example/a.jpg' }] },
  });
});

// The phone can play the file at once, but the device needs the online address, which takes 1000
// ms. The counter gives each track a metadata address of its own.
describe('a downloaded audio whose online address the device has to wait for', () => {
  const uuid = 'b';
  let answers = 0;
  const answer = (audioURL: string): PlayerTrack => {
    answers += 1;
    const url = `https://meta.example/${answers}`;
    answerLater(url, 1000, audioURL);
    const audioTeaser = { uuid, containsMedia: { media: { mediaType: 'audio' as const, url } } };
    return { ...audio(uuid), url: `file:///documents/${uuid}.mp3`, audioTeaser };
  };

  // Until the address is there, the screens keep showing what is really heard. If there is none,
  // the first audio stays current and one tap still pauses it.
  test('leaves what the device plays on the screens, also if there is none any more', async () => {
    await castAudio();
    void togglePlay(answer(''));
    await pass(500);
    expect(CurrentTrackObservable.value?.id).toBe('a');
    await pass(1000);
    device.commands.length = 0;
    await togglePlay();
    expect(device.commands).toEqual(['pause']);
  });

  // Once the session has ended, the file on the phone is enough. The result of the search no
  // longer matters, so both cases end alike.
  test.each([
    ['found', '//media.example/b.mp3'],
    ['missing', ''],
  ])('plays here if the device leaves before it is %s', async (_result, audioURL) => {
    await castAudio();
    void togglePlay(answer(audioURL));
    await pass(500);
    device.disconnect();
    await pass(1000);
    expect(player.heard).toEqual(['a', 'b']);
    expect(CurrentTrackObservable.value?.id).toBe('b');
  });

  // Two searches overlap: the file playing here needs its online address to move, and the audio
  // tapped next needs its own. The later tap wins, so the first must not reach the device when its
  // address arrives.
  test('stays behind when the device connects while the next audio waits for its address, too', async () => {
    await togglePlay(answer('//media.example/b.mp3'));
    await pass(200);
    const url = 'https://meta.example/next';
    answerLater(url, 500, '//media.example/c.mp3');
    void playTeaser({ uuid: 'c', containsMedia: { media: { mediaType: 'audio', url } } });
    await pass(100);
    device.connect();
    await pass(100);
    expect(PlayerIsLoadingObservable.value).toBe(true);
    await pass(1500);
    expect(device.requests.map(({ mediaInfo }) => mediaInfo.contentId)).toEqual(['c']);
  });

  // The place is read when the request is sent, not when the move begins, so a jump made during
  // the search still counts.
  test('starts at the place chosen meanwhile', async () => {
    await togglePlay(answer('//media.example/b.mp3'));
    await pass(200);
    device.connect();
    await pass(100);
    await seekToTime(400);
    await pass(1000);
    expect(device.requests.at(-1)?.startTime).toBe(400);
  });
});

test('a downloaded audio comes back to its file, also if the app was restarted meanwhile', async () => {
  const item = {
    uuid: 'a',
    jsonp: { mediaResource: { dflt: { audioURL: '//media.example/a.mp3' } } },
  };
  jest.spyOn(files, 'exists').mockResolvedValue(true);
  store.dispatch(setOfflineAudio({ item, meta: { downloadSize: 1 } }));
  device.connect();
  await pass(100);
  await playTeaser(item);
  device.report('playing', 300);
  // Imitates a restart: the app forgets its track and builds it again from the session, which
  // knows only the online address. The file has to be found through the list of downloads.
  CurrentTrackObservable.next(null);
  setInitialCastTrack(await getCastTrack(device.session));
  device.disconnect();
  await pass(300);
  // Removed before the assertion, so that a failure doesn't leave the download in the store for
  // later tests.
  store.dispatch(deleteOfflineAudio('a'));
  expect(CurrentTrackObservable.value?.url).toBe(getOfflinePathAudio('a'));
});

// A stop that the device rejects must not keep the track from being shown. The mock replaces
// `stop` for good, so it is restored even if `showTrack` fails.
test('a track can be shown while nothing is loaded on the device, which then refuses to stop', async () => {
  device.connect();
  await pass(100);
  const refuse = () => Promise.reject(new Error('No media session'));
  const stopping = jest.spyOn(device.session.client, 'stop').mockImplementation(refuse);
  await showTrack(audio('b')).finally(() => stopping.mockRestore());
  expect(CurrentTrackObservable.value?.id).toBe('b');
});

// The progress event after the end still says 600 and must not undo the reset. The stream loses
// position and duration, while the audio keeps its 600 so that it can start anew.
test.each([
  ['a live stream stopped there has no place to jump to', 'live-a', { position: 0, duration: 0 }],
  ['an audio heard to its end begins anew', 'a', { position: 0, duration: 600 }],
])('%s', async (_name, id, place) => {
  device.connect();
  await pass(100);
  await togglePlay({ ...audio(id), streamType: id === 'a' ? 'ondemand' : 'live' });
  device.report('playing');
  await pass(10);
  device.media.emit('progress', [550, 600]);
  await pass(1000);
  expect(PlayerProgress$.value).toMatchObject({ position: 550, duration: 600 });
  device.report('idle', 600, undefined, 'finished');
  await pass(10);
  device.media.emit('progress', [600, 600]);
  await pass(100);
  expect(PlayerProgress$.value).toMatchObject(place);
});

// The delay of 3600 seconds belongs to playback on the phone. The device starts the stream live,
// so the delay has to return to 0 with the move.
test('a live stream that was an hour late here is live on the device', async () => {
  await togglePlay(constructTrack({ id: 'live-a', url: 'https://a/live', streamType: 'live' }));
  await pass(200);
  PlayerDelay$.next(3600);
  device.connect();
  await pass(100);
  expect(device.requests).toHaveLength(1);
  expect(PlayerDelay$.value).toBe(0);
});

// The track is given no stream type, so it must be recognised as live from its other data. The
// track id travels along in `customData`.
test('a live stream is announced as one', () => {
  const track = constructTrack({ id: 'live-1', url: 'https://a/1', type: 'hls' });
  expect(generateMediaRequest(track)).toMatchObject({
    queueType: 'radioStation',
    mediaInfo: { streamType: 'live', contentType: 'audio/aac', customData: { trackId: 'live-1' } },
  });
});
