import type { AudioStatus } from 'expo-audio';
import { PhonePlayer, type PhonePlayerSource } from './phonePlayer.native';

const AUDIO = { id: 'a', url: 'https://station.test/a.mp3' };
const LIVE = { id: 'live', url: 'https://station.test/live.m3u8', isEndless: true };

const create = (endState: 'paused' | 'stopped' = 'stopped') => {
  const status = {
    currentTime: 0,
    duration: 100,
    playing: false,
    isLoaded: false,
    isBuffering: false,
    timeControlStatus: 'paused',
    didJustFinish: false,
    error: null,
  } as AudioStatus;
  let listener: (status: AudioStatus) => void = () => undefined;
  const native = {
    loop: false,
    currentStatus: status,
    play: jest.fn(),
    pause: jest.fn(() => void (status.playing = false)),
    replace: jest.fn(),
    seekTo: jest.fn(async (seconds: number) => void (status.currentTime = seconds)),
    addListener: (_name: string, next: typeof listener) => {
      listener = next;
      return { remove: () => undefined };
    },
  };
  const player = new PhonePlayer(native as unknown as PhonePlayerSource, endState);
  const events: string[] = [];
  player.events.on('state', ({ state }) => events.push(state));
  player.events.on('error', () => events.push('failed'));
  player.events.on('remotePlay', () => events.push('remote play'));
  player.events.on('remotePause', () => events.push('remote pause'));
  player.events.on('remoteSeek', ({ position }) => events.push(`remote seek ${position}`));
  const report = (changes: Partial<AudioStatus>): void => {
    Object.assign(status, changes);
    listener({ ...status });
    status.didJustFinish = false;
  };
  return { native, player, events, report };
};

const startPlaying = async (track = AUDIO, endState?: 'paused' | 'stopped') => {
  const parts = create(endState);
  parts.player.add(track);
  const played = parts.player.play();
  parts.report({ isLoaded: true });
  parts.report({ playing: true, timeControlStatus: 'playing' });
  await played;
  parts.events.length = 0;
  return parts;
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('start, pause and reset show the same states as in the browser', async () => {
  const { player, events, report } = create();
  player.add(AUDIO);
  report({ isLoaded: true });
  const played = player.play();
  report({ playing: true });
  await played;
  player.pause();
  player.reset();
  expect(events).toEqual(['loading', 'ready', 'buffering', 'playing', 'paused', 'none']);
});

test('pause and play on the lock screen reach the app as remote commands', async () => {
  const { native, player, events, report } = await startPlaying();
  report({ playing: false });
  report({});
  expect(events).toEqual(['remote pause']);
  player.pause();
  report({ playing: true });
  expect(events).toEqual(['remote pause', 'paused', 'remote play']);
  // Silent until the app has decided.
  expect(native.currentStatus.playing).toBe(false);
});

test('a stopped live stream can be started from the lock screen', async () => {
  const { player, events, report } = await startPlaying(LIVE);
  player.stop();
  report({ playing: true });
  expect(events).toEqual(['stopped', 'remote play']);
});

test('buffering is no command', async () => {
  const { events, report } = await startPlaying();
  report({ playing: false, isBuffering: true });
  report({ playing: true, isBuffering: false });
  expect(events).toEqual(['buffering', 'playing']);
});

test('a jump of the position without a command is a remote seek; playing on is not', async () => {
  const { events, report } = await startPlaying();
  report({ currentTime: 1 });
  report({ currentTime: 61 });
  expect(events).toEqual(['remote seek 61']);
});

test.each(['paused', 'stopped'] as const)('an audio ends with "%s"', async (endState) => {
  const { events, report } = await startPlaying(AUDIO, endState);
  report({ didJustFinish: true, playing: false, currentTime: 100 });
  expect(events).toEqual([endState]);
});

test('a stopped live stream is let go and loaded afresh', async () => {
  const { native, player } = await startPlaying(LIVE);
  player.stop();
  expect(native.replace.mock.calls.at(-1)).toEqual([{ uri: expect.stringMatching(/^data:/) }]);
  void player.play();
  expect(native.replace.mock.calls.at(-1)).toEqual([{ uri: LIVE.url }]);
});

test('a failure ends the start', async () => {
  const { player, events, report } = create();
  player.add(AUDIO);
  const played = player.play();
  report({ error: 'not found' });
  await expect(played).rejects.toThrow('not found');
  expect(events).toEqual(['loading', 'error', 'failed']);
});

test('a place asked for while the media load outlives a pause', async () => {
  const { native, player, report } = create();
  player.add(AUDIO);
  await player.seekTo(40);
  player.pause();
  report({ isLoaded: true });
  void player.play();
  report({ playing: true });
  expect(native.seekTo).toHaveBeenCalledWith(40);
});
