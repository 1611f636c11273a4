import { getOfflinePathAudio } from '@/api/offlineAudio';
import { files } from '@/platform/files';
import { updateAudioPlayback } from '@/player/playing/connectivity';
import {
  pause,
  playTeaser,
  seekByTime,
  seekToTime,
  stop,
  togglePlay,
} from '@/player/playing/facade';
import { getPlace } from '@/player/playing/history';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { type PlayerTrackerEvent, PlayerTrackerEvent$ } from '@/player/playing/trackerEvents';
import { cueTrack, resetTrackPlayer } from '@/player/playing/trackPlayer';
import { deleteOfflineAudio, setOfflineAudio } from '@/store/slices/favoritesSlice';
import { updateHistory } from '@/store/slices/playerHistorySlice';
import { Merged$, store } from '@/store/store';
import {
  CurrentTrackObservable,
  PlayerIsDisabledWifiObservable,
  PlayerIsLoadingObservable,
  PlayerProgress$,
  PlayerState$,
  TrackPlayerState$,
} from '@/player/subjects';
import type { PlayerTrack } from '@/player/types';
import {
  audio,
  document,
  message,
  pass,
  play,
  player,
  position,
  stored,
  streams,
} from './playbackSetup';
import './listeningTable';
import { answerLater, createSlowAudio } from './slowAudio';
import './streamTable';

// The same tests run for the browser and both phones; each test file chooses its player.
describe('positions', () => {
  test('each audio goes on where the listener left it, to the second', async () => {
    const [a, b] = [audio('a'), audio('b')];
    await play(a);
    await seekToTime(1200);
    await play(b);
    await pause();
    await play(a);
    expect(position()).toBe(1200);
    await play(b);
    expect(position()).toBe(0);
  });

  test.each([700, 0])('a jump to %d while paused is kept', async (place) => {
    const a = audio('a');
    await play(a);
    await seekToTime(900);
    await pause();
    await seekToTime(place);
    await play(audio('b'));
    await play(a);
    expect(position()).toBe(place);
  });

  test('a jump while it loads is kept', async () => {
    const a = { ...audio('a'), duration: 3600 };
    player.media.set(a.url, { duration: 3600, loadMs: 500 });
    await togglePlay(a);
    await pass(100);
    await seekToTime(700);
    await play(audio('b'));
    await play(a);
    await pass(500);
    expect(position()).toBe(700);
  });

  test('a jump that waits for data when the listener starts another audio is kept', async () => {
    const [a, b] = [audio('a'), audio('b')];
    await play(a);
    await pause();
    jest.spyOn(player, 'seekTo').mockReturnValueOnce(new Promise(() => undefined));
    void seekToTime(700);
    await pass(10);
    await play(b);
    await play(a);
    expect(position()).toBe(700);
  });

  test('a tap that ends it while it loads doesn’t lose the place', async () => {
    const a = audio('a');
    await play(a);
    await seekToTime(900);
    await play(audio('b'));
    void togglePlay(a);
    await pass(20);
    await play(a);
    expect(PlayerState$.value.isPlaying).toBe(false);
    await play(a);
    expect(position()).toBe(900);
    expect(PlayerState$.value.isPlaying).toBe(true);
  });

  test('a jump in a player that was emptied counts for the next start', async () => {
    const a = audio('a');
    await play(a);
    await seekToTime(900);
    await resetTrackPlayer();
    await seekByTime(15);
    expect(position()).toBe(915);
    await play(a);
    expect(position()).toBe(915);
  });

  test('an emptied player shows the place that another browser tab has reached', async () => {
    await play(audio('a'));
    await seekToTime(900);
    await resetTrackPlayer();
    const before = store.getState();
    const entry = {
      id: 'a',
      progress: 0.5,
      duration: 3600,
      position: 1800,
      type: 'audio',
    } as const;
    store.dispatch(updateHistory({ history: [entry] }));
    Merged$.next(before);
    expect(position()).toBe(1800);
  });

  const failToLoad = async (): Promise<void> => {
    await resetTrackPlayer();
    player.media.set(audio('kept').url, { fails: true });
    await togglePlay();
    await pass(200);
  };

  test.each([
    ['paused', pause, 700, () => togglePlay()],
    ['paused near its end, by its card', pause, 3500, playTeaser],
    ['emptied by a lost connection', resetTrackPlayer, 700, () => togglePlay()],
    ['that could not load it', failToLoad, 700, () => togglePlay()],
  ])(
    'an audio that was downloaded goes on from the file in a player %s',
    async (_case, halt, place, press) => {
      const { url } = audio('kept');
      const item = document('kept', url);
      const path = getOfflinePathAudio('kept');
      player.media.set(path, { duration: 3600 });
      await playTeaser(item);
      await pass(200);
      await seekToTime(place);
      await halt();
      player.media.set(url, { duration: 3600, fails: true });
      jest.spyOn(files, 'exists').mockResolvedValue(true);
      store.dispatch(setOfflineAudio({ item, meta: { downloadSize: 1 } }));
      PlayerIsDisabledWifiObservable.next(true);
      await press(item);
      await pass(200);
      PlayerIsDisabledWifiObservable.next(false);
      store.dispatch(deleteOfflineAudio('kept'));
      expect(CurrentTrackObservable.value?.url).toBe(path);
      expect(PlayerState$.value.isPlaying).toBe(true);
      expect(position()).toBe(place);
    },
  );

  test.each<[string, Parameters<typeof updateAudioPlayback>[0]]>([
    ['only on Wi-Fi', { active: true, type: 'cellular' }],
    ['without a connection', { type: 'none' }],
  ])('%s, an audio that was downloaded meanwhile plays on from the file', async (_case, rule) => {
    const item = document('kept', audio('kept').url);
    player.media.set(getOfflinePathAudio('kept'), { duration: 3600 });
    await playTeaser(item);
    await pass(200);
    await seekToTime(3500);
    jest.spyOn(files, 'exists').mockResolvedValue(true);
    store.dispatch(setOfflineAudio({ item, meta: { downloadSize: 1 } }));
    await updateAudioPlayback(rule);
    await pass(200);
    await updateAudioPlayback({ type: 'wifi' });
    store.dispatch(deleteOfflineAudio('kept'));
    expect(CurrentTrackObservable.value?.url).toBe(getOfflinePathAudio('kept'));
    expect(PlayerState$.value.isPlaying).toBe(true);
    expect(position()).toBe(3500);
    expect(message()).toBe('');
  });

  test('an audio whose new version ends before the saved place begins anew', async () => {
    const a = audio('a');
    await play(a);
    await seekToTime(1200);
    await play(audio('b'));
    player.media.set(a.url, { duration: 900 });
    await play(a);
    expect(PlayerState$.value.isPlaying).toBe(true);
    expect(position()).toBe(0);
  });

  test('a short audio that ended begins anew', async () => {
    const short = audio('short', 15);
    await play(short);
    await pass(15_000);
    expect(stored('short')).toMatchObject({ progress: 1 });
    expect(PlayerState$.value.isPlaying).toBe(false);
    // Slider, time and jumps use the same position, where the next start begins.
    expect(PlayerProgress$.value).toMatchObject({ position: 0, duration: 15 });
    expect(getPlace(stored('short'))).toEqual({ position: 0, duration: 15 });
    await play(audio('b'));
    await play(short);
    expect(position()).toBe(0);
  });

  test.each([
    [0.94, 0, 940],
    [0.95, 0, 0],
    [0.5, 30, 30],
  ])('history at %d, asked for %d: starts at %d', async (progress, asked, start) => {
    const track = audio('x', 1000);
    const entry = { id: 'x', progress, duration: 1000, position: progress * 1000 };
    store.dispatch(updateHistory({ history: [{ ...entry, type: 'audio' }] }));
    await togglePlay(track, { position: asked });
    await pass(200);
    expect(position()).toBe(start);
  });
});

describe('many wishes', () => {
  test('of twenty quick taps the last one plays, once, and nothing spins', async () => {
    const tracks = Array.from({ length: 20 }, (_, index) => audio(`tap-${index}`));
    for (const [index, track] of tracks.entries()) {
      void togglePlay(track);
      // Sometimes faster and sometimes slower than the player answers.
      await pass((index * 7) % 30);
    }
    await pass(1000);
    expect(player.heard.at(-1)).toBe('tap-19');
    expect(player.heard.filter((id) => id === 'tap-19')).toHaveLength(1);
    expect(CurrentTrackObservable.value?.id).toBe('tap-19');
    expect(PlayerState$.value.isPlaying).toBe(true);
    expect(PlayerIsLoadingObservable.value).toBe(false);
  });

  test.each<[string, () => Promise<void>]>([
    ['an audio', () => playTeaser(createSlowAudio('next', 1000))],
    [
      'a stream',
      () => {
        const jsonpUrl = 'https://meta.example/next-stream';
        answerLater(jsonpUrl, 1000, 'https://a/next');
        return loadStreamToPlayer({ uuid: 'next', jsonpUrl }, { playAfterLoading: true });
      },
    ],
  ])(
    'while %s waits for its address, an audio that still loads stays silent',
    async (_name, start) => {
      const old = audio('old');
      player.media.set(old.url, { loadMs: 500 });
      void togglePlay(old);
      await pass(300);
      void start();
      await pass(2000);
      expect(player.heard).toEqual([expect.stringContaining('next')]);
      expect(PlayerIsLoadingObservable.value).toBe(false);
    },
  );

  test('an older start doesn’t give its position to the newer track', async () => {
    const old = audio('old');
    player.media.set(old.url, { duration: 3600, loadMs: 500 });
    void togglePlay(old, { position: 900 });
    await pass(100);
    await play(audio('new'));
    await pass(1000);
    expect(position()).toBeLessThan(3);
  });

  test('a fault of the audio paused before is not taken for one of the next start', async () => {
    await play(audio('old'));
    await pause();
    void playTeaser(createSlowAudio('late', 500));
    await pass(100);
    player.events.emit('state', { state: 'error' });
    player.events.emit('error', { code: 'network', message: 'gone' });
    await pass(100);
    const isShown = PlayerIsLoadingObservable.value;
    await pass(1000);
    expect(isShown).toBe(true);
    expect(message()).toBe('');
    expect(player.heard.at(-1)).toBe('late');
    expect(PlayerIsLoadingObservable.value).toBe(false);
  });

  test.each([
    ['pause', pause],
    ['stop', stop],
  ])('%s while an audio is loading: silence', async (_name, halt) => {
    void togglePlay(audio('late'));
    await pass(10);
    await halt();
    await pass(2000);
    expect(player.heard).toEqual([]);
    expect(PlayerIsLoadingObservable.value).toBe(false);
  });
});

describe('while it loads or buffers', () => {
  const slow: [string, { loadMs?: number; bufferMs?: number }][] = [
    ['loading', { loadMs: 2000 }],
    ['buffering', { bufferMs: 2000 }],
  ];

  const start = async (media: object): Promise<PlayerTrack> => {
    const track = audio('slow');
    player.media.set(track.url, media);
    await togglePlay(track);
    await pass(500);
    expect(PlayerState$.value.isLoading).toBe(true);
    return track;
  };

  test.each(slow)('%s: a tap ends it, and the next one starts it', async (_name, media) => {
    const track = await start(media);
    await togglePlay(track);
    await pass(5000);
    expect(player.heard).toEqual([]);
    expect(PlayerIsLoadingObservable.value).toBe(false);
    await togglePlay(track);
    await pass(5000);
    expect(player.heard).toEqual(['slow']);
  });

  test('another audio ends it, also one that can’t start', async () => {
    await start({ loadMs: 2000 });
    await playTeaser(document('x', ''));
    expect(PlayerState$.value.isLoading).toBe(false);
    await pass(5000);
    expect(player.heard).toEqual([]);
  });

  test.each(slow)('%s: “only on Wi-Fi” ends it when the Wi-Fi goes', async (_name, media) => {
    await start(media);
    await updateAudioPlayback({ active: true, type: 'cellular' });
    expect(await player.getTrack()).toBeNull();
    expect(message()).not.toBe('');
    await pass(5000);
    expect(player.heard).toEqual([]);
    expect(PlayerIsLoadingObservable.value).toBe(false);
    await updateAudioPlayback({ active: true, type: 'wifi' });
  });

  it('loads nothing for a pause away from the Wi-Fi, and goes on at its place', async () => {
    const track = audio('paused');
    await play(track);
    await pass(60_000);
    await pause();
    await updateAudioPlayback({ active: true, type: 'cellular' });
    expect(await player.getTrack()).toBeNull();
    expect(message()).toBe('');
    await updateAudioPlayback({ active: true, type: 'wifi' });
    await play(track);
    expect((await player.getProgress()).position).toBeGreaterThanOrEqual(60);
  });
});

describe('failures', () => {
  test.each<[string, () => Promise<unknown>]>([
    ['an audio without address', () => playTeaser(document('x', ''))],
    ['a document without audio', () => playTeaser({ uuid: 'x' })],
    [
      'media that can’t be played',
      () => {
        const track = audio('broken');
        player.media.set(track.url, { fails: true });
        return togglePlay(track);
      },
    ],
  ])('%s: a message, no spinner, and the next tap works', async (_name, tap) => {
    await tap();
    await pass(500);
    expect(message()).toBe('Fehler bei der Wiedergabe');
    expect(PlayerIsLoadingObservable.value).toBe(false);
    expect(PlayerState$.value.isStopped).toBe(true);
    await play(audio('next'));
    expect(player.heard).toEqual(['next']);
  });

  test('an audio that fails because its time is over says so', async () => {
    await playTeaser({ uuid: 'x', containsMedia: { x: { mediaType: 'audio', validTo: 1 } } });
    await pass(500);
    expect(message()).toContain('nicht mehr verfügbar');
  });

  test('a stream without address is refused with the listener’s message', async () => {
    const loading = loadStreamToPlayer(streams[2], { playAfterLoading: true });
    await expect(loading).rejects.toMatchObject({
      userMessage: { message: 'Beim laden des Livestreams ist ein Fehler aufgetreten' },
      skip: { snackBar: false },
    });
    expect(PlayerIsLoadingObservable.value).toBe(false);
    expect(CurrentTrackObservable.value).toBeNull();
  });

  test('a player that refuses a track leaves no spinner', async () => {
    jest.spyOn(player, 'add').mockRejectedValueOnce(new Error('No'));
    await togglePlay(audio('refused'));
    expect(PlayerIsLoadingObservable.value).toBe(false);
  });

  test('only on Wi-Fi: an audio is cued without loading it, and jumps from its place', async () => {
    const a = { ...audio('a'), duration: 3600 };
    await play(a);
    await seekToTime(900);
    await resetTrackPlayer();
    await play(audio('b'));
    await resetTrackPlayer();
    PlayerIsDisabledWifiObservable.next(true);
    await cueTrack(a, 900);
    expect(CurrentTrackObservable.value?.id).toBe('a');
    expect(await player.getTrack()).toBeNull();
    await seekByTime(15);
    PlayerIsDisabledWifiObservable.next(false);
    await play(a);
    expect(position()).toBe(915);
  });

  test('only on Wi-Fi: what plays goes on, downloads play', async () => {
    await play({ ...audio('stored'), availableOffline: true });
    PlayerIsDisabledWifiObservable.next(true);
    const events: PlayerTrackerEvent[] = [];
    const subscription = PlayerTrackerEvent$.subscribe((event) => events.push(event));
    await play(audio('online'));
    subscription.unsubscribe();
    expect(events).toEqual([]);
    expect(message()).not.toBe('');
    expect(CurrentTrackObservable.value?.id).toBe('stored');
    expect(PlayerState$.value.isPlaying).toBe(true);
    PlayerIsDisabledWifiObservable.next(false);
    expect(player.heard).toEqual(['stored']);
  });
});

test('an evening of changing tracks leaves no listener behind', async () => {
  const count = (): number[] => [
    player.events.count('state') + player.events.count('progress'),
    TrackPlayerState$.observers.length,
    CurrentTrackObservable.observers.length,
  ];
  await play(audio('a'));
  const before = count();
  for (let change = 0; change < 60; change += 1) {
    await play(audio(change % 2 ? 'a' : 'b'));
    await togglePlay();
  }
  expect(count()).toEqual(before);
});
