import { CustomError, handleError, voidPromise } from '@radio/toolkit';
import { filter, firstValueFrom, map, skip } from 'rxjs';
import { CDSStreamTypeEnum } from '@/api/model';
import { audioPlayer } from '@/platform/audio';
import type { AudioProgress } from '@/platform/audio/types';
import { getResumePosition } from './history';
import { command, getCurrentTrackId, notePosition, type Transport } from './playerCommands';
import { switchConfigCapabilities } from './playerOptions';
import type { PlayRequest } from './playRequest';
import { getArtworkForTrack, trackIsEndless, trackStopsOnPause } from './predicates';
import { refuseBlocked } from './startRule';
import {
  CurrentTrackObservable,
  isSounding,
  isWanted,
  NO_PROGRESS,
  PlayerIsLoadingObservable,
  TrackPlayerProgress$,
  TrackPlayerState$,
} from './subjects';
import type { PlayerTrack, TogglePlayOptions } from './types';

/** Silence, and no start that still waits may break it. */
export const halt = async (transport: Transport, request: PlayRequest): Promise<void> => {
  PlayerIsLoadingObservable.next(false);
  await request.after(notePosition());
  await command(transport);
};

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
 * Gives the player a track and the place to begin at. `isReady` comes in a record: a bare promise
 * would make everybody who awaits this function wait for the media, too.
 */
export const loadTrack = async (
  track: PlayerTrack,
  position: number,
  request: PlayRequest,
): Promise<{ isReady: Promise<boolean> } | null> => {
  try {
    track.artwork = getArtworkForTrack(track);
    track.isLiveStream = trackStopsOnPause(track);
    track.isEndless = trackIsEndless(track);
    const queue = await request.after(audioPlayer.getQueue());
    if (queue.length > 0) await reset(request);
    // The last report is of the media before; with the new track it would enter the history.
    TrackPlayerProgress$.next(NO_PROGRESS);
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
  request: PlayRequest,
): Promise<void> => {
  if (track) await loadTrack(track, 0, request);
  else handleError('Can not set empty track', { topic: 'playerHandler:setTrack' });
};

let placeNotedAt = 0;
TrackPlayerProgress$.subscribe(() => (placeNotedAt = Date.now()));

/** Seconds; a stream that can't be wound back has no window to fall out of. */
const LEAST_PAUSE = 60;

/** The station goes on while its stream is paused, and offers the place only for a while. */
const isPlaceGone = (track: PlayerTrack): boolean => {
  const passed = (Date.now() - placeNotedAt) / 1000;
  return (
    trackIsEndless(track) &&
    TrackPlayerState$.value.state === 'paused' &&
    passed > Math.max(TrackPlayerProgress$.value.position, LEAST_PAUSE)
  );
};

/** Plays what is loaded; settles when it sounds. A failure is told by the player's error event. */
export const playTrackPlayer = async (request: PlayRequest): Promise<void> => {
  const track = CurrentTrackObservable.value;
  if (refuseBlocked(track)) return;
  if (track && isPlaceGone(track)) {
    await playTrackTrackPlayer(track, 0, request);
    return;
  }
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
export const playTrackTrackPlayer = async (
  track: PlayerTrack,
  startPosition: number,
  request: PlayRequest,
): Promise<void> => {
  // Before anything is touched: what plays may go on.
  if (refuseBlocked(track)) return;
  const loaded = await loadTrack(track, startPosition, request);
  if (loaded) voidPromise(playWhenReady(loaded.isReady, request));
};

export const playAndResumeTrackPLayer = (
  track: PlayerTrack,
  position: number,
  request: PlayRequest,
): Promise<void> =>
  playTrackTrackPlayer(track, position > 0 ? position : getResumePosition(track.id), request);

/** A track that still loads has no duration, but a place to begin at. */
const isOver = (track: PlayerTrack, { position, duration }: AudioProgress): boolean =>
  duration > 0 && duration - position <= 1 && track.streamType === CDSStreamTypeEnum.Ondemand;

export const toggleTrackPlayer = async (
  track: PlayerTrack,
  { forceStart, resetTrack, position = 0, stopOnPause }: TogglePlayOptions,
  request: PlayRequest,
): Promise<void> => {
  // To be asked before this press itself counts as a start.
  const wasWanted = isWanted(track.id);
  PlayerIsLoadingObservable.next(true);
  const [activeId, state, progress] = await request.after(
    Promise.all([getCurrentTrackId(), audioPlayer.getState(), audioPlayer.getProgress()]),
  );
  const isActive = activeId === track.id;
  const isOn = wasWanted || isSounding(state);
  if (isActive && isOn && !resetTrack && !forceStart) {
    await halt(stopOnPause ? 'stop' : 'pause', request);
  } else if (!isActive || isOn || resetTrack) {
    if (resetTrack) await reset(request);
    await playAndResumeTrackPLayer(track, position, request);
  } else {
    if (isOver(track, progress)) await request.after(audioPlayer.seekTo(0));
    voidPromise(playTrackPlayer(request));
  }
};
