/*
 * Checks where an audio starts again after pauses, jumps, other audios, failed loads and
 * downloads. Most tests start an audio, move it with a jump, interrupt it in some way, and then
 * compare `position()` after the next start. The steps run on fake time: `pass` moves the clock
 * on, so a test can act in the middle of a load. The store and the player are shared by the tests,
 * which is why some undo their changes.
 */
import { getOfflinePathAudio } from '@/api/offlineAudio';
import { files } from '@/platform/files';
import { updateAudioPlayback } from '@/player/playing/connectivity';
import { pause, playTeaser, seekByTime, seekToTime, togglePlay } from '@/player/playing/facade';
import { getPlace } from '@/player/playing/history';
import { resetTrackPlayer } from '@/player/playing/trackPlayer';
import { deleteOfflineAudio, setOfflineAudio } from '@/store/slices/favoritesSlice';
import { updateHistory } from '@/store/slices/playerHistorySlice';
import { persistor, store } from '@/store/store';
import {
  CurrentTrackObservable,
  PlayerIsDisabledWifiObservable,
  PlayerProgress$,
  PlayerState$,
} from '@/player/subjects';
import { audio, document, message, pass, play, player, position, stored } from './playbackSetup';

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

  // The 0 matters: a jump to the start must replace the saved 900, not be taken for a missing
  // position.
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
    // Loading takes 500 ms, so the jump after 100 ms arrives before the audio is there.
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
    // This one seek never settles. The jump therefore isn't awaited, and its place has to be noted
    // without waiting for the player.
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
    // Not awaited, so that the next `play` comes 20 ms into loading and acts as the tap that ends
    // it. The third start must still find 900.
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
    // Nothing is loaded here, so the jump has to count from the remembered place: 900 + 15 = 915.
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
    // Hands over the state from before the dispatch, so the store already has 1800 while this
    // snapshot is still the older one.
    persistor.merged$.next(before);
    expect(position()).toBe(1800);
  });

  // Leaves the player with a current track whose address has just failed, as opposed to one that
  // was merely emptied.
  const failToLoad = async (): Promise<void> => {
    await resetTrackPlayer();
    player.media.set(audio('kept').url, { fails: true });
    await togglePlay();
    await pass(200);
  };

  // Each row gives how playback is halted, the place, and the press that resumes it. 3500 of 3600
  // seconds is 97 %, where a start from the history would begin at 0, so that row shows that a
  // paused audio keeps its place even there.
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
      // From here on the stream's address fails, so playing at all means that the file was used.
      player.media.set(url, { duration: 3600, fails: true });
      jest.spyOn(files, 'exists').mockResolvedValue(true);
      store.dispatch(setOfflineAudio({ item, meta: { downloadSize: 1 } }));
      PlayerIsDisabledWifiObservable.next(true);
      await press(item);
      await pass(200);
      // Both are undone before the assertions, so a failing one doesn't leave the block or the
      // download to later tests.
      PlayerIsDisabledWifiObservable.next(false);
      store.dispatch(deleteOfflineAudio('kept'));
      expect(CurrentTrackObservable.value?.url).toBe(path);
      expect(PlayerState$.value.isPlaying).toBe(true);
      expect(position()).toBe(place);
    },
  );

  // Here nobody presses anything: the change of the connection alone has to move the running audio
  // from its address to the file, at the same place and without an error message.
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
    // The audio now ends at 900, before the saved 1200, so there is nothing to go on with at that
    // place.
    player.media.set(a.url, { duration: 900 });
    await play(a);
    expect(PlayerState$.value.isPlaying).toBe(true);
    expect(position()).toBe(0);
  });

  test('a short audio that ended begins anew', async () => {
    const short = audio('short', 15);
    await play(short);
    // Runs the full 15 seconds, so the audio ends by itself and is stored with progress 1.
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

  // Columns are the stored progress, the position asked for and the expected start. Of 1000
  // seconds, 0.94 resumes at 940, while 0.95 counts as heard and begins at 0. Asking for 30 wins
  // over the stored 500; asking for 0 leaves the choice to the history.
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
