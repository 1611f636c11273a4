/*
 * Runs the phone audio against a simulated phone, once with the iPhone's behaviour and once with
 * Android's, and checks how playlist lengths are read. Each test gives commands through `audio`,
 * or acts as the listener on `phone`, then moves a fake clock so that loading, status reports and
 * timers take effect. What the app would hear is collected in `events`; what the phone did is read
 * from `phone`. Most tests begin with playback already running and an emptied event list, so they
 * list only what follows.
 */
import { FakePhone, type PhoneMedia } from './testing/fakePhone';
import { createLockScreen } from './lockScreen';
import { createPhoneAudio } from './phoneAudio';
import { PhonePlayer } from './phonePlayer';
import { readPlaylistLength } from './playlist';
import type { AudioTrack } from './types';

const AUDIO = { id: 'a', title: 'Ein Lied', url: 'https://station.test/a.mp3' };
/**
 * `isEndless` makes the player load on `play` instead of on `add`, and load again after a stop.
 */
const LIVE = { id: 'live', url: 'https://station.test/live.m3u8', isEndless: true };

const create = (isIos: boolean) => {
  const phone = new FakePhone(isIos);
  phone.media.set(LIVE.url, { isLive: true, duration: 7200 });
  const player = new PhonePlayer(phone, isIos);
  const audio = createPhoneAudio(
    player,
    createLockScreen(phone, isIos),
    async () => undefined,
    phone.setSleepTime,
  );
  // States and remote events share one list, so their order is tested too. The `error` event is
  // logged as 'failed', to tell it from the state 'error'.
  const events: string[] = [];
  audio.on('state', ({ state }) => events.push(state));
  audio.on('error', () => events.push('failed'));
  audio.on('remotePlay', () => events.push('remote play'));
  audio.on('remotePause', () => events.push('remote pause'));
  audio.on('remoteJumpForward', () => events.push('remote forward'));
  audio.on('remoteJumpBackward', () => events.push('remote back'));
  audio.on('remoteSeek', ({ position }) => events.push(`remote seek ${Math.round(position)}`));
  return { phone, player, audio, events };
};

/**
 * The async variant also lets promises run between timers, which the player needs for its seeks
 * and starts.
 */
const pass = (milliseconds: number): Promise<void> => jest.advanceTimersByTimeAsync(milliseconds);

const startPlaying = async (isIos: boolean, track: AudioTrack = AUDIO, media?: PhoneMedia) => {
  const parts = create(isIos);
  if (media) parts.phone.media.set(track.url, media);
  await parts.audio.add(track);
  // Not awaited, because the promise settles only once playback has begun, and that takes the
  // clock moved below.
  void parts.audio.play().catch(() => undefined);
  await pass(300);
  // Emptied in place: the listeners hold this same array, so a new one would stay empty.
  parts.events.length = 0;
  return parts;
};

beforeEach(() => {
  jest.useFakeTimers();
  // Without a playlist, `readPlaylistLength` falls back to 7200 seconds, which is also the
  // duration of the live stream in `create`.
  global.fetch = jest.fn(async () => {
    throw new Error('offline');
  });
});
afterEach(() => jest.useRealTimers());

describe.each([
  ['iPhone', true],
  ['Android', false],
])('%s', (_name, isIos) => {
  test('nothing is heard before the place to begin at', async () => {
    const { phone, audio } = create(isIos);
    await audio.add(AUDIO);
    void audio.play();
    // The audio isn't loaded yet, so 40 is stored and the player, already told to play, is paused
    // until it has arrived there. A start from 0 would add an entry to `heard`.
    await audio.seekTo(40);
    await pass(500);
    expect(phone.heard).toEqual([{ uri: AUDIO.url, from: 40 }]);
  });

  test('the headset pauses and plays: the app hears of it, and decides', async () => {
    const { phone, audio, events } = await startPlaying(isIos);
    phone.press();
    await pass(2000);
    // Status reports go on for two seconds, yet the app is asked once, until it answers with a
    // command.
    expect(events).toEqual(['remote pause']);
    await audio.pause();
    phone.press();
    await pass(2000);
    expect(events).toEqual(['remote pause', 'paused', 'remote play']);
    // The player pauses itself again after the press, since only the app may start playback.
    expect(phone.playing).toBe(false);
  });

  test('a stopped live stream is let go; the headset can bring it back', async () => {
    const { phone, audio, events } = await startPlaying(isIos, LIVE);
    await audio.stop();
    await pass(100);
    phone.press();
    await pass(100);
    expect(events).toEqual(['stopped', 'remote play']);
    void audio.play();
    // Checked without moving the clock: `play` has to begin the second load within the call.
    expect(phone.loads).toEqual([LIVE.url, LIVE.url]);
  });

  test('buffering is no command, but a pause meanwhile is', async () => {
    const { phone, events } = await startPlaying(isIos);
    phone.stall(true);
    await pass(3000);
    phone.stall(false);
    await pass(100);
    expect(events).toEqual(['buffering', 'playing']);
    phone.stall(true);
    await pass(100);
    // The pause comes while data is missing. When the data returns, the player stays still without
    // buffering, and this counts as a press, not as 'playing'.
    phone.pause();
    phone.stall(false);
    await pass(100);
    expect(events.slice(2)).toEqual(['buffering', 'remote pause']);
  });

  test('jumps on the lock screen are reported as what they are, and not made again', async () => {
    const { phone, events } = await startPlaying(isIos);
    await pass(60_000);
    // A move within 2 seconds of 15 counts as a button jump, so 15 and -15 become forward and
    // back, while 200 is a seek. The phone has already moved, so `seeks` must stay empty.
    for (const seconds of [15, -15, 200]) {
      phone.jump(seconds);
      await pass(2000);
    }
    expect(events).toEqual(['remote forward', 'remote back', expect.stringMatching('remote seek')]);
    expect(phone.seeks).toEqual([]);
  });

  test('an audio that ended stays silent when somebody goes back in it', async () => {
    const { phone, audio, events } = await startPlaying(isIos, AUDIO, { duration: 10 });
    await pass(11_000);
    await audio.seekTo(5);
    await pass(2000);
    // The end itself gives the single state. Seeking to 5 adds none, because the player was paused
    // when the track finished.
    expect(events).toEqual([isIos ? 'paused' : 'stopped']);
    expect(phone.playing).toBe(false);
  });

  test('a moving live window is no jump, and the time shift can be used', async () => {
    const { phone, audio, events } = await startPlaying(isIos, LIVE);
    phone.jump(-30);
    await pass(2000);
    expect(events).toEqual([]);
    const [before, clock] = [await audio.getProgress(), phone.currentTime];
    expect(before.duration).toBe(7200);
    await audio.seekTo(before.position - 600);
    // The position counts within the window and the phone's clock may count from elsewhere, so the
    // distance is compared: both must go back by 600, to within half a second.
    expect(phone.currentTime).toBeCloseTo(clock - 600, 0);
    await pass(100);
    expect((await audio.getProgress()).position).toBeCloseTo(before.position - 600, 0);
  });

  test('a start that the phone refuses leaves the track paused', async () => {
    const { phone, audio, events } = create(isIos);
    await audio.add(AUDIO);
    await pass(100);
    phone.refusal = new Error('in a call');
    await expect(audio.play()).rejects.toThrow('in a call');
    expect(events.at(-1)).toBe('paused');
  });

  test('a failure ends the start, and the next one goes on at the place', async () => {
    const { phone, audio, events } = create(isIos);
    phone.media.set(AUDIO.url, { fails: true });
    await audio.add(AUDIO);
    await audio.seekTo(40);
    // The expectation is attached before the clock moves; otherwise the rejection would occur with
    // nobody handling it.
    const played = expect(audio.play()).rejects.toThrow('not found');
    await pass(100);
    await played;
    expect(events).toEqual(['loading', 'buffering', 'error', 'failed']);
    phone.media.set(AUDIO.url, {});
    void audio.play();
    await pass(500);
    expect(phone.heard).toEqual([{ uri: AUDIO.url, from: 40 }]);
  });

  test('an audio that breaks off while it waits for data goes on at its place', async () => {
    const { phone, audio } = await startPlaying(isIos);
    await pass(60_000);
    phone.stall(true);
    phone.breakOff();
    await pass(100);
    void audio.play();
    await pass(500);
    // The position is lost with the failure, so the player resumes from the last one it
    // remembered, about 60 seconds in.
    expect(Math.round(phone.heard.at(-1)?.from ?? 0)).toBe(60);
  });

  test('the controls are built once for each kind of track; their texts follow', async () => {
    const { phone, audio } = await startPlaying(isIos);
    await audio.updateMetadata({ title: 'Zweites Lied' });
    await audio.add({ ...AUDIO, title: 'Drittes Lied' });
    await audio.add({ ...AUDIO, title: null });
    expect(phone.controlsBuilt).toBe(1);
    // Without the empty text, iOS would still show the previous title.
    const none = isIos ? '' : undefined;
    expect(phone.lockScreen).toEqual(['Ein Lied', 'Zweites Lied', 'Drittes Lied', none]);
    await audio.add(LIVE);
    expect(phone.controlsBuilt).toBe(2);
  });

  test('an audio plays although the address of its picture has no scheme', async () => {
    const picture = '//pictures.test/a.jpg';
    const { phone } = await startPlaying(isIos, { ...AUDIO, artwork: picture });
    expect([phone.playing, phone.lockScreen]).toEqual([true, ['Ein Lied']]);
  });

  test('after a video, which removes an iPhone’s controls, the next start rebuilds them', async () => {
    const { phone, audio } = await startPlaying(isIos);
    await audio.pause();
    // Counting starts afresh, so only what the next start builds is seen.
    phone.controlsBuilt = 0;
    void audio.play();
    expect(phone.controlsBuilt).toBe(isIos ? 1 : 0);
  });

  test('a closed app leaves no notification of what doesn’t play', async () => {
    const { phone, audio } = await startPlaying(isIos);
    audio.leave();
    expect(phone.lockScreen).toEqual(['Ein Lied']);
    await audio.pause();
    audio.leave();
    // On iOS the controls stay visible.
    expect(phone.lockScreen.at(-1)).toBe(isIos ? 'Ein Lied' : 'nothing');
  });
});

test('the player is ready although the phone’s sound doesn’t answer', async () => {
  const phone = new FakePhone(true);
  const controls = createLockScreen(phone, true);
  // A promise that never settles; setup has to reach the service in spite of it.
  const silent = () => new Promise<void>(() => undefined);
  const audio = createPhoneAudio(new PhonePlayer(phone, true), controls, silent, jest.fn());
  const service = jest.fn();
  audio.registerPlaybackService(service);
  void audio.setup();
  await pass(10_000);
  expect(service).toHaveBeenCalledTimes(1);
});

/**
 * The segments add up to 6.0 + 5.5 = 11.5 seconds.
 */
const LIST = '#EXTM3U\n#EXTINF:6.0,\n1.mp3\n#EXTINF:5.5,\n2.mp3\n';

test.each([
  ['a list of segments', { '/live.m3u8': LIST }, 11.5],
  [
    'a list of qualities',
    { '/live.m3u8': '#EXTM3U\n#EXT-X-STREAM-INF:BANDWIDTH=1\nlow/a.m3u8', '/low/a.m3u8': LIST },
    11.5,
  ],
  ['no answer', {}, 7200],
])(
  'the length of a live stream, from %s',
  async (_name, answers: Record<string, string>, length) => {
    // Answers by path, so `low/a.m3u8` must first be resolved to `/low/a.m3u8`. An unknown path
    // gives a failed response, which leads to 7200.
    global.fetch = jest.fn(async (url) => {
      const text = answers[new URL(String(url)).pathname];
      return { ok: text !== undefined, url: String(url), text: async () => text } as Response;
    });
    expect(await readPlaylistLength('https://station.test/live.m3u8')).toBe(length);
  },
);
