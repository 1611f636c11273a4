import { CustomError, handleError, voidPromise } from '@radio/toolkit';
import { filter, firstValueFrom, map, skip } from 'rxjs';
import { CDSStreamTypeEnum } from '@/api/model';
import { audioPlayer } from '@/platform/audio';
import {
  type AudioProgress,
  type AudioSetupOptions,
  type AudioState,
  SETUP_REFUSED_IN_BACKGROUND,
} from '@/platform/audio/types';
import { getResumePosition, keepPosition } from './history';
import { playbackOnlyInWifiMessage } from './messages';
import {
  streamingConfigCapabilities,
  switchConfigCapabilities,
  trackPlayerDefaultUpdateOptions,
} from './playerOptions';
import { getNewestRequest, type PlayRequest, runRequest } from './playRequest';
import { getArtworkForTrack, trackStopsOnPause } from './predicates';
import {
  CurrentTrackObservable,
  PlayerDelay$,
  PlayerIsDisabledWifiObservable,
  PlayerIsLoadingObservable,
  TrackPlayerProgress$,
  TrackPlayerState$,
} from './subjects';
import type { PlayerTrack, TogglePlayOptions } from './types';

const wait = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Android refuses an app in the background; it is asked again until the app is in front. */
export const setupTrackPlayer = async (options: AudioSetupOptions): Promise<void> => {
  for (;;) {
    try {
      await audioPlayer.setup(options);
      return;
    } catch (error) {
      const { code } = error as { code?: unknown };
      if (code !== SETUP_REFUSED_IN_BACKGROUND) return;
      await wait(1);
    }
  }
};

export const initTrackPlayer = async (): Promise<void> => {
  await setupTrackPlayer({ autoHandleInterruptions: true });
  await audioPlayer.updateOptions({
    ...trackPlayerDefaultUpdateOptions,
    capabilities: streamingConfigCapabilities,
    compactCapabilities: streamingConfigCapabilities,
  });
  await audioPlayer.setRepeatMode('off');
};

export const getCurrentTrackIndex = async (): Promise<number | null> =>
  (await audioPlayer.getActiveTrackIndex()) ?? null;

export const getCurrentTrackObj = async (): Promise<PlayerTrack | null> => {
  const index = await getCurrentTrackIndex();
  if (index === null) return null;
  // The player gives back the record that `setTrack` handed to it.
  return ((await audioPlayer.getTrack(index)) as PlayerTrack | undefined) ?? null;
};

export const getCurrentTrackId = async (): Promise<string | null> =>
  (await getCurrentTrackObj())?.id ?? null;

export const destroyPlayerAfterError = async (error: unknown, location: string): Promise<void> => {
  const file = 'playerHandler';
  handleError(error, {
    topic: 'playerHandler:destroyPlayerAfterError',
    extra: { file, location },
  });
  if (!error) return;
  try {
    await audioPlayer.reset();
  } catch (failure) {
    handleError(failure, {
      topic: 'playerHandler:destroy',
      extra: { file, location: 'destroyPlayerAfterError' },
    });
  }
};

type Transport = 'pause' | 'stop' | 'reset';

/** Commands the player and leaves alone whatever start is under way. */
export const command = async (transport: Transport): Promise<void> => {
  try {
    if (transport === 'reset') PlayerDelay$.next(0);
    await audioPlayer[transport]();
  } catch (error) {
    await destroyPlayerAfterError(error, `${transport}TrackPlayer`);
  }
};

const SOUNDING: readonly AudioState[] = ['playing', 'buffering'];

/**
 * Notes to the second how far the listener has heard what now sounds: the player itself reports
 * only every two seconds.
 */
export const notePosition = async (): Promise<void> => {
  if (!SOUNDING.includes(TrackPlayerState$.value.state)) return;
  try {
    const [track, progress] = await Promise.all([getCurrentTrackObj(), audioPlayer.getProgress()]);
    TrackPlayerProgress$.next(progress);
    keepPosition(track, progress);
  } catch (error) {
    handleError(error, { topic: 'playerHandler:notePosition' });
  }
};

/** A wish like any other: no start that still waits may sound after it. */
const halt =
  (transport: Transport) =>
  (outer?: PlayRequest): Promise<void> =>
    runRequest(async (request) => {
      PlayerIsLoadingObservable.next(false);
      await request.after(notePosition());
      await command(transport);
    }, outer);

export const pauseTrackPlayer = halt('pause');
export const stopTrackPlayer = halt('stop');
export const resetTrackPlayer = halt('reset');

const reset = async (request: PlayRequest): Promise<void> => {
  await request.after(notePosition());
  await request.after(command('reset'));
};

/** The first state after loading tells whether there is something to play. */
const waitUntilReady = (): Promise<boolean> =>
  firstValueFrom(
    TrackPlayerState$.pipe(
      skip(1),
      map(({ state }) => state),
      filter((state) => state !== 'loading'),
      map((state) => state === 'ready'),
    ),
  );

/**
 * Hands the track over with its position, which so holds for whoever plays it. `isReady` is
 * wrapped, as awaiting this must not wait for the media.
 */
const loadTrack = async (
  track: PlayerTrack,
  position: number,
  request: PlayRequest,
): Promise<{ isReady: Promise<boolean> } | null> => {
  try {
    track.artwork = getArtworkForTrack(track);
    track.isLiveStream = trackStopsOnPause(track);
    const queue = await request.after(audioPlayer.getQueue());
    if (queue.length > 0) await reset(request);
    // The last report is of the media before; with the new track it would enter the history.
    TrackPlayerProgress$.next({ position: 0, duration: 0, buffered: 0 });
    const isReady = waitUntilReady();
    await audioPlayer.add([track]);
    if (position > 0) await audioPlayer.seekTo(position);
    switchConfigCapabilities(track.streamType);
    return { isReady };
  } catch (error) {
    if (request.isCurrent()) {
      PlayerIsLoadingObservable.next(false);
      handleError(error, {
        topic: 'playerHandler:setTrack',
        message: `Error while setting track ${new CustomError(error as Error).message}`,
        extra: { track },
      });
    }
    return null;
  }
};

/** Cues a track without playing it. */
export const setTrack = async (
  track: PlayerTrack | null | undefined,
  request = getNewestRequest(),
): Promise<void> => {
  if (track) await loadTrack(track, 0, request);
  else handleError('Can not set empty track', { topic: 'playerHandler:setTrack' });
};

/** Cues a track at its place and leaves it paused, unless the listener asks for something else. */
export const cueTrack = async (track: PlayerTrack, position = 0): Promise<void> => {
  const request = getNewestRequest();
  const loaded = await loadTrack(track, position, request);
  if ((await loaded?.isReady) && request.isCurrent()) await command('pause');
};

const isBlocked = (track: PlayerTrack | null): boolean =>
  PlayerIsDisabledWifiObservable.value && !track?.availableOffline;

/** True for a track that may not play over this connection; the listener is told. */
export const refuseBlocked = (track: PlayerTrack | null): boolean => {
  if (!isBlocked(track)) return false;
  playbackOnlyInWifiMessage();
  PlayerIsLoadingObservable.next(false);
  return true;
};

/** Plays what is loaded; settles when it sounds. A failure is told by the player's error event. */
export const playTrackPlayer = async (request = getNewestRequest()): Promise<void> => {
  if (refuseBlocked(CurrentTrackObservable.value)) return;
  try {
    const [state, { position, duration }] = await request.after(
      Promise.all([audioPlayer.getState(), audioPlayer.getProgress()]),
    );
    const isAtEnd = duration > 0 && Math.floor(position) === Math.floor(duration);
    if (state === 'paused' && isAtEnd) await request.after(audioPlayer.seekTo(0));
    await audioPlayer.play();
  } catch {
    // Nothing to add: the state says that nothing plays.
  }
  if (request.isCurrent()) PlayerIsLoadingObservable.next(false);
};

const playWhenReady = async (isReady: Promise<boolean>, request: PlayRequest): Promise<void> => {
  const canPlay = await isReady;
  if (!request.isCurrent()) return;
  if (canPlay) await playTrackPlayer(request);
  else PlayerIsLoadingObservable.next(false);
};

/** Settles when the player has the track; it sounds as soon as it can. */
export const playTrackTrackPlayer = (
  track: PlayerTrack,
  startPosition = 0,
  outer?: PlayRequest,
): Promise<void> =>
  runRequest(async (request) => {
    // Before anything is touched: what plays may go on.
    if (refuseBlocked(track)) return;
    const loaded = await loadTrack(track, startPosition, request);
    if (loaded) voidPromise(playWhenReady(loaded.isReady, request));
  }, outer);

export const playAndResumeTrackPLayer = (
  track: PlayerTrack,
  position = 0,
  outer?: PlayRequest,
): Promise<void> =>
  playTrackTrackPlayer(track, position > 0 ? position : getResumePosition(track.id), outer);

/** A track that still loads has no duration, but a place to begin at. */
const isOver = (track: PlayerTrack, { position, duration }: AudioProgress): boolean =>
  duration > 0 && duration - position <= 1 && track.streamType === CDSStreamTypeEnum.Ondemand;

export const toggleTrackPlayer = (
  track: PlayerTrack,
  { forceStart, resetTrack, position, stopOnPause }: TogglePlayOptions = {},
  outer?: PlayRequest,
): Promise<void> =>
  runRequest(async (request) => {
    PlayerIsLoadingObservable.next(true);
    const [activeId, state, progress] = await request.after(
      Promise.all([getCurrentTrackId(), audioPlayer.getState(), audioPlayer.getProgress()]),
    );
    const isActive = activeId === track.id;
    const isPlaying = state === 'playing';
    if (isActive && isPlaying && !resetTrack && !forceStart) {
      await request.after(notePosition());
      await command(stopOnPause ? 'stop' : 'pause');
      if (request.isCurrent()) PlayerIsLoadingObservable.next(false);
    } else if (!isActive || isPlaying || resetTrack) {
      if (resetTrack) await reset(request);
      await playAndResumeTrackPLayer(track, position, request);
    } else {
      if (isOver(track, progress)) await request.after(audioPlayer.seekTo(0));
      voidPromise(playTrackPlayer(request));
    }
  }, outer);
