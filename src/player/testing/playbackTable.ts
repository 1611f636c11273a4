/*
 * Presses, pauses, jumps and changes the connection as a listener would, then checks what sounded,
 * which track is current and whether the loading flag and the message fit. Time is the fake
 * clock's: a test gives its media a load or buffer time and uses `pass` to stop inside that wait
 * or go beyond it. The hooks of the playback setup give each test a silent player without a
 * current track. The imported tables register their own tests on the same setup.
 */
import { queryClient } from '@/api/queryClient';
import { updateAudioPlayback } from '@/player/playing/connectivity';
import {
  pause,
  playTeaser,
  seekByTime,
  seekToTime,
  stop,
  togglePlay,
} from '@/player/playing/facade';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { type PlayerTrackerEvent, PlayerTrackerEvent$ } from '@/player/playing/trackerEvents';
import { cueTrack, resetTrackPlayer } from '@/player/playing/trackPlayer';
import {
  CurrentTrackObservable,
  PlayerIsDisabledWifiObservable,
  PlayerIsLoadingObservable,
  PlayerState$,
  TrackPlayerState$,
} from '@/player/subjects';
import type { PlayerTrack } from '@/player/types';
import { audio, document, message, pass, play, player, position, streams } from './playbackSetup';
import './listeningTable';
import './positionTable';
import { answerLater, createSlowAudio } from './slowAudio';
import './streamTable';

// The same tests run for the browser and both phones; each test file chooses its player.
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
    // A start that was overtaken and then resumed could play the last track twice. Earlier taps
    // aren't counted here, so one of them may sound briefly.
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
      // The old audio would be ready at 500 ms. The new start comes at 300 ms and its address
      // about 1000 ms later, so without being silenced the old one would sound in between.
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
    // The new track has played for little more than a second by now. Had the old start applied its
    // position when its 500 ms were over, this would read 900 or more.
    expect(position()).toBeLessThan(3);
  });

  test('a fault of the audio paused before is not taken for one of the next start', async () => {
    await play(audio('old'));
    await pause();
    void playTeaser(createSlowAudio('late', 500));
    await pass(100);
    // These events are sent by hand 100 ms into the 500 ms wait for the new address, when the
    // player's last track is still the old one.
    player.events.emit('state', { state: 'error' });
    player.events.emit('error', { code: 'network', message: 'gone' });
    await pass(100);
    // Read now, while the new start still waits, because the flag is false again once the audio
    // plays.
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
    // 10 ms is well within the load time, so the halt must also cancel the start that would follow
    // the loading.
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
    // 500 ms lies inside the 2000 ms of both cases, so the test goes on in the middle of the wait.
    await pass(500);
    expect(PlayerState$.value.isLoading).toBe(true);
    return track;
  };

  test.each(slow)('%s: a tap ends it, and the next one starts it', async (_name, media) => {
    const track = await start(media);
    await togglePlay(track);
    // Waits past the 2000 ms, so a timer that the tap had left running would show up in `heard`.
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
    // Checked before the clock moves: the failed choice itself must end the loading, not the
    // passing of time.
    expect(PlayerState$.value.isLoading).toBe(false);
    await pass(5000);
    expect(player.heard).toEqual([]);
  });

  test.each(slow)('%s: “only on Wi-Fi” ends it when the Wi-Fi goes', async (_name, media) => {
    await start(media);
    await updateAudioPlayback({ active: true, type: 'cellular' });
    // The track is taken off the player, not merely paused, so it can't go on loading over the
    // mobile network.
    expect(await player.getTrack()).toBeNull();
    expect(message()).not.toBe('');
    await pass(5000);
    expect(player.heard).toEqual([]);
    expect(PlayerIsLoadingObservable.value).toBe(false);
    // Puts the connection back for the tests that follow.
    await updateAudioPlayback({ active: true, type: 'wifi' });
  });

  it('loads nothing for a pause away from the Wi-Fi, and goes on at its place', async () => {
    const track = audio('paused');
    await play(track);
    await pass(60_000);
    await pause();
    await updateAudioPlayback({ active: true, type: 'cellular' });
    expect(await player.getTrack()).toBeNull();
    // Nothing was sounding or starting, so unlike in the test above the listener gets no message.
    expect(message()).toBe('');
    await updateAudioPlayback({ active: true, type: 'wifi' });
    await play(track);
    // The player had lost the track, so the 60 seconds must come from a place remembered outside
    // it.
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
    // Media that can't be played fails only when its loading ends, so the clock has to move before
    // the message is there.
    await pass(500);
    expect(message()).toBe('Fehler bei der Wiedergabe');
    expect(PlayerIsLoadingObservable.value).toBe(false);
    expect(PlayerState$.value.isStopped).toBe(true);
    await play(audio('next'));
    expect(player.heard).toEqual(['next']);
  });

  test('an audio whose file the station has replaced goes on at the second press', async () => {
    const [old = '', corrected = ''] = ['old', 'corrected'].map((name) => `https://a/${name}`);
    await playTeaser(document('mistake', old));
    await pass(5000);
    await pause();
    // Empties the player, so that the next press has to load the file again and meets the old
    // address, which now fails.
    await player.reset();
    player.media.set(old, { fails: true });
    // The corrected document lies in the query cache, where the second press finds the new
    // address.
    queryClient.setQueryData(
      ['DocumentsByUUIDQueryKey', 'mistake'],
      document('mistake', corrected),
    );
    await togglePlay();
    await pass(500);
    expect(message()).toBe('Fehler bei der Wiedergabe');
    await togglePlay();
    await pass(500);
    expect(PlayerState$.value.isPlaying).toBe(true);
    expect(await player.getTrack()).toMatchObject({ url: corrected });
    // About 5 seconds were heard before the pause and at most half a second since the last press,
    // so more than 3 shows that the place was kept.
    expect(position()).toBeGreaterThan(3);
  });

  test('an audio that fails because its time is over says so', async () => {
    await playTeaser({ uuid: 'x', containsMedia: { x: { mediaType: 'audio', validTo: 1 } } });
    await pass(500);
    expect(message()).toContain('nicht mehr verfügbar');
  });

  test('a stream without address is refused with the listener’s message', async () => {
    const loading = loadStreamToPlayer(streams[2], { playAfterLoading: true });
    // Here the failure reaches the caller as a rejection that carries the text, whereas the taps
    // in the table above resolve and show the message themselves.
    await expect(loading).rejects.toMatchObject({
      userMessage: { message: 'Beim laden des Livestreams ist ein Fehler aufgetreten' },
      skip: { snackBar: false },
    });
    expect(PlayerIsLoadingObservable.value).toBe(false);
    expect(CurrentTrackObservable.value).toBeNull();
  });

  test('a player that refuses a track leaves no spinner', async () => {
    // Only the first `add` is refused. `togglePlay` must handle that itself, as a rejection would
    // fail the test at the next line.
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
    // The player is empty and `b` was played last, so the cue has to bring back both the track and
    // its place without the player's help.
    await cueTrack(a, 900);
    expect(CurrentTrackObservable.value?.id).toBe('a');
    expect(await player.getTrack()).toBeNull();
    // No media is loaded that could jump, so the new place, 900 + 15 = 915, must be kept until the
    // later press starts there.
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
    // A refused press must not be tracked as a start either.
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
  // Counted after a first start, so that listeners which a start sets up once belong to the
  // baseline.
  const before = count();
  for (let change = 0; change < 60; change += 1) {
    // Begins with `b`, because `a` is playing and a press on it would pause it. The tracks then
    // alternate, and the press without a track pauses each one before the next change.
    await play(audio(change % 2 ? 'a' : 'b'));
    await togglePlay();
  }
  expect(count()).toEqual(before);
});
