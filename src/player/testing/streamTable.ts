/*
 * Checks how live streams, event streams, loops and live reports start, pause, fail and end, and
 * how they differ from audios that have a place to resume. Tests load a stream or play a track,
 * move the fake clock with `pass`, and then look at the published state, at the analytics events
 * or at `player.heard`, the list of what became audible. Failures are staged through
 * `player.media`, the cached metadata or a mocked `fetch`.
 */
import { queryClient } from '@/api/queryClient';
import { pause, playTeaser, showTrack, stop, togglePlay } from '@/player/playing/facade';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { resetLivestream } from '@/player/playing/resetLivestream';
import { type PlayerTrackerEvent, PlayerTrackerEvent$ } from '@/player/playing/trackerEvents';
import { getLastPlayedTrack } from '@/store/slices/playerHistorySlice';
import { store } from '@/store/store';
import {
  CurrentTrackObservable,
  PlayerIsLoadingObservable,
  PlayerState$,
  TrackEnded$,
  TrackPlayerState$,
} from '@/player/subjects';
import type { PlayerTrack } from '@/player/types';
import { createSlowAudio } from './slowAudio';
import { audio, message, pass, play, player, stored, streams } from './playbackSetup';

describe('streams', () => {
  test('starting one ends the audio before, also for analytics', async () => {
    await play(audio('a'));
    await pass(3500);
    const events: PlayerTrackerEvent[] = [];
    const subscription = PlayerTrackerEvent$.subscribe((event) => events.push(event));
    await loadStreamToPlayer(streams[0], { playAfterLoading: true });
    await pass(200);
    subscription.unsubscribe();
    // The old audio's event has to carry its own progress, beyond the 3.5 seconds that passed, and
    // not that of the stream which replaces it.
    expect(events[0]?.progress.position).toBeGreaterThan(3.5);
    expect(events.map(({ state, track }) => [state, track?.id])).toEqual([
      ['Stopped', 'a'],
      ['Started', 'live-one'],
    ]);
    expect(player.heard).toEqual(['a', 'live-one']);
  });

  // The number is the press that first gets sound. The play button may fail once on the old
  // address and succeed on the second press; a list has to get it right at once.
  test.each<[string, number, () => Promise<void>]>([
    [
      'the second press on play',
      2,
      () => togglePlay(undefined, { stopOnPause: true, resetTrack: true, forceStart: true }),
    ],
    [
      'the first press in a list',
      1,
      () => loadStreamToPlayer(streams[0], { playAfterLoading: true }),
    ],
  ])('one that the station has moved plays at %s', async (_name, presses, press) => {
    const key = ['jsonPQueryKey', streams[0]?.jsonpUrl];
    const before = queryClient.getQueryData<string>(key);
    await loadStreamToPlayer(streams[0], { playAfterLoading: true });
    await pass(200);
    await stop();
    player.media.set('https://a/1', { fails: true });
    // The cached metadata now names the new address while the old one fails, as if the station had
    // moved the stream after it was loaded.
    queryClient.setQueryData(key, before?.replaceAll('https://a/1', 'https://a/moved'));
    const heard: boolean[] = [];
    while (heard.length < presses) {
      await press();
      await pass(500);
      heard.push(PlayerState$.value.isPlaying);
    }
    // Restored before the assertions, so that a failing one doesn't leave the moved address in the
    // cache.
    player.media.delete('https://a/1');
    queryClient.setQueryData(key, before);
    // `indexOf` finds the first success: for two presses `heard` must be [false, true], which
    // gives 1.
    expect(heard.indexOf(true)).toBe(presses - 1);
    expect(await player.getTrack()).toMatchObject({ url: 'https://a/moved' });
  });

  test.each<[string, Partial<PlayerTrack>]>([
    ['an event’s stream', { streamType: 'live' }],
    ['a live report', { isLiveReport: true }],
  ])('the press after %s that is over plays the radio', async (_name, kind) => {
    const event = { ...audio('evening'), ...kind };
    const ended: unknown[] = [];
    const subscription = PlayerTrackerEvent$.subscribe(({ state, track }) => {
      if (state === 'Stopped') ended.push(track?.id);
    });
    // An address that fails while the connection works is how a finished event looks to the
    // player.
    player.media.set(event.url, { fails: true });
    await play(event);
    await pass(500);
    expect(message()).toBe('Fehler bei der Wiedergabe');
    expect(PlayerState$.value.isPlaying).toBe(false);
    // Without a track this would normally retry the current one; here it has to give up the event,
    // report it as stopped and start the first stream.
    await togglePlay();
    await pass(500);
    subscription.unsubscribe();
    expect(ended.at(-1)).toBe('evening');
    expect(PlayerState$.value.isPlaying).toBe(true);
    expect(CurrentTrackObservable.value?.uuid).toBe('one');
  });

  test('a live report that fails in a dead spot is not over', async () => {
    const report = { ...audio('match'), isLiveReport: true };
    player.media.set(report.url, { fails: true });
    // With `fetch` failing as well, the connection is to blame and not the report, so the report
    // has to stay the current track.
    jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
    await play(report);
    await pass(500);
    expect(message()).toBe('Fehler bei der Wiedergabe');
    expect(CurrentTrackObservable.value?.id).toBe('match');
  });

  test('radio that breaks off for all listeners makes none of them ask for the streams', async () => {
    const ask = jest.spyOn(globalThis, 'fetch');
    await loadStreamToPlayer(streams[0], { playAfterLoading: true });
    await pass(200);
    expect(PlayerState$.value.isPlaying).toBe(true);
    queryClient.setQueryData(['stationStreamsQueryKey'], streams);
    // Forgets the requests made while the stream was loading; what counts is what follows the
    // break.
    ask.mockClear();
    // One break reaches all listeners at the same moment, so a request from each of them would hit
    // the service at once.
    player.runOut();
    await pass(500);
    expect(PlayerState$.value.isPlaying).toBe(false);
    expect(ask).not.toHaveBeenCalled();
  });

  test('a change of the quality finds event streams too and leaves others alone', async () => {
    await loadStreamToPlayer(streams[1], { playAfterLoading: true });
    await pass(200);
    await resetLivestream(true);
    await pass(200);
    // The same id twice means that the event stream was loaded again and became audible a second
    // time.
    expect(player.heard).toEqual(['live-generic-event', 'live-generic-event']);
    await play(audio('a'));
    // Asks for a running livestream, but an ordinary audio is current and must play on untouched.
    await resetLivestream(true);
    expect(PlayerState$.value.isPlaying).toBe(true);
  });

  test.each([true, false])(
    'a change of the quality doesn’t cancel what waits for its address (live goes on: %s)',
    async (isOn) => {
      await loadStreamToPlayer(streams[0], { playAfterLoading: true });
      await pass(200);
      if (!isOn) await pause();
      // An id for each case, so the second one doesn't find the first one's metadata in the cache.
      const uuid = `late-${isOn}`;
      // The address takes 1000 ms to come and the reset happens after 100 ms, so the teaser is
      // still waiting. It isn't awaited, because the clock has to be moved on first.
      void playTeaser(createSlowAudio(uuid, 1000));
      await pass(100);
      await resetLivestream(isOn);
      await pass(2000);
      expect(CurrentTrackObservable.value?.id).toBe(uuid);
      expect(PlayerState$.value.isPlaying).toBe(true);
    },
  );

  test.each([0, 1])(
    'stream %d that ends by itself: a message, and the next tap is live',
    async (index) => {
      await loadStreamToPlayer(streams[index], { playAfterLoading: true });
      await pass(200);
      // The stream ends without anybody having stopped it, which for something endless is an error
      // and not a normal end.
      player.runOut();
      await pass(200);
      expect(message()).toBe('Fehler bei der Wiedergabe');
      expect(PlayerState$.value.isStopped).toBe(true);
      await togglePlay();
      await pass(200);
      expect(PlayerState$.value.isPlaying).toBe(true);
      expect(await player.getTrack()).toMatchObject({ isEndless: true });
    },
  );

  test('the player gets no address that phones refuse', async () => {
    // The plain http address has to reach the player as https, with the rest unchanged.
    await play({ ...audio('a'), url: 'http://media.example/a' });
    expect(await player.getTrack()).toMatchObject({ url: 'https://media.example/a' });
  });

  // After 30 seconds the stream resumes from where it was paused, without loading. After 8 hours,
  // 28,800 seconds, that part is gone and the stream has to be loaded afresh.
  test.each([
    ['half a minute', 30, false],
    ['a night', 8 * 3600, true],
  ])(
    'paused for %s it goes on with what the station still has',
    async (_name, seconds, isFresh) => {
      await loadStreamToPlayer(streams[0], { playAfterLoading: true });
      await pass(200);
      await pause();
      // Moves the date without running timers, so nothing else happens during the pause.
      jest.setSystemTime(Date.now() + seconds * 1000);
      const states: string[] = [];
      const subscription = TrackPlayerState$.subscribe(({ state }) => states.push(state));
      await togglePlay();
      await pass(200);
      subscription.unsubscribe();
      expect(states.includes('loading')).toBe(isFresh);
      expect(PlayerState$.value.isPlaying).toBe(true);
      expect(PlayerIsLoadingObservable.value).toBe(false);
    },
  );

  test.each<[string, () => Promise<void>]>([
    ['an event stream', () => loadStreamToPlayer(streams[1], { playAfterLoading: true })],
    ['a live report', () => play({ ...audio('match'), isLiveReport: true })],
  ])('%s paused at live for a moment doesn’t begin anew', async (_name, start) => {
    await start();
    await pass(200);
    // At live, position and duration are equal, which for an ordinary audio would mean that it has
    // ended.
    const atLive = { position: 7200, duration: 7200, buffered: 0 };
    jest.spyOn(player, 'getProgress').mockResolvedValue(atLive);
    const seek = jest.spyOn(player, 'seekTo');
    // The first call pauses and the second resumes. A seek in between would mean that the stream
    // was taken for finished and sent back to its start.
    await togglePlay();
    await togglePlay();
    await pass(200);
    expect(PlayerState$.value.isPlaying).toBe(true);
    expect(seek).not.toHaveBeenCalled();
  });

  test.each<[string, Partial<PlayerTrack>]>([
    ['a loop', { streamType: 'loop' }],
    ['a live report', { isLiveReport: true }],
  ])('%s stopped at live doesn’t count as heard to its end', async (_name, kind) => {
    await play({ ...audio('endless'), ...kind });
    // 7200 of 7200 seconds looks like the end, but for something endless it is merely live, so
    // stopping there must not emit `TrackEnded$`.
    const atLive = { position: 7200, duration: 7200, buffered: 0 };
    jest.spyOn(player, 'getProgress').mockResolvedValue(atLive);
    const ended = jest.fn();
    const subscription = TrackEnded$.subscribe(ended);
    await stop();
    await pass(200);
    subscription.unsubscribe();
    expect(ended).not.toHaveBeenCalled();
    expect(TrackPlayerState$.value.state).toBe('stopped');
  });

  // A press on play after 30 seconds may resume the paused stream, as tested above. These two ways
  // of starting have to load it again, which shows as a "loading" state.
  test.each<[string, () => unknown]>([
    ['remote play', () => player.events.emit('remotePlay', undefined)],
    ['a press in a list', () => loadStreamToPlayer(streams[0], { playAfterLoading: true })],
  ])('%s after the sleep timer is live, not where the stream was paused', async (_name, press) => {
    await loadStreamToPlayer(streams[0], { playAfterLoading: true });
    await pass(200);
    await pause();
    jest.setSystemTime(Date.now() + 30_000);
    const states: string[] = [];
    const subscription = TrackPlayerState$.subscribe(({ state }) => states.push(state));
    // Not awaited: the remote event returns no promise to wait for, and the load needs `pass` to
    // move the clock.
    void press();
    await pass(200);
    subscription.unsubscribe();
    expect(states).toContain('loading');
    expect(PlayerState$.value.isPlaying).toBe(true);
  });

  test('remote pause stops a live stream, remote play loads it afresh', async () => {
    await loadStreamToPlayer(streams[0], { playAfterLoading: true });
    await pass(200);
    // The remote's pause has to end in "stopped" rather than "paused", so that its play finds
    // nothing to resume and loads live again.
    player.events.emit('remotePause', undefined);
    await pass(50);
    expect(TrackPlayerState$.value.state).toBe('stopped');
    player.events.emit('remotePlay', undefined);
    await pass(200);
    expect(player.heard).toEqual(['live-one', 'live-one']);
    expect(PlayerState$.value.isPlaying).toBe(true);
  });
});

describe('live reports', () => {
  // Built anew for each call, but with the same id, as successive match days have.
  const report = (): PlayerTrack => ({ ...audio('match'), isLiveReport: true });

  test('leave nothing behind to go on with', async () => {
    await play(audio('a'));
    await play(report());
    // 3000 of 3600 seconds would be worth resuming for an ordinary audio. For a report nothing may
    // be stored, nor may it show up as the last played track.
    player.events.emit('progress', { position: 3000, duration: 3600, buffered: 0 });
    await pass(1000);
    await pause();
    expect(stored('match')).toBeUndefined();
    expect(getLastPlayedTrack(store.getState()).uuid).toBeNull();
  });

  // Each row changes a single field, so a difference in the title or in the address alone must be
  // enough to load the new report instead of resuming the paused one.
  test.each([{ title: '8. Spieltag' }, { url: 'https://media.example/8' }])(
    'the next match day’s has the same id as the last one, but plays itself (%j)',
    async (next) => {
      await play(report());
      await pause();
      await play({ ...report(), ...next });
      expect(PlayerState$.value.isPlaying).toBe(true);
      expect(await player.getTrack()).toMatchObject(next);
      expect(CurrentTrackObservable.value).toMatchObject(next);
    },
  );

  test('one that is only shown ends what plays, and starts when it is asked for', async () => {
    await play(audio('a'));
    await showTrack(report());
    await pass(500);
    expect(CurrentTrackObservable.value?.id).toBe('match');
    expect(PlayerState$.value.isPlaying).toBe(false);
    await play(report());
    // The report appears once, from the explicit start; showing it made nothing audible.
    expect(player.heard).toEqual(['a', 'match']);
  });
});
