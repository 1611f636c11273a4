import { CustomError, handleError } from '@radio/toolkit';
import { getHTTPS } from '@/api/https';
import { isDownloaded } from '@/api/offlineAudio';
import { audioPlayer } from '@/platform/audio';
import type { AudioProgress } from '@/platform/audio/types';
import { teaserItemToTrack } from '@/player/converters';
import {
  getArtworkForTrack,
  trackHasPlace,
  trackIsEndless,
  trackStopsOnPause,
} from '@/player/predicates';
import {
  CurrentTrackObservable,
  getLocalTrack,
  isSounding,
  NO_PROGRESS,
  PlayerIsLoadingObservable,
  TrackPlayerProgress$,
  TrackPlayerState$,
} from '@/player/subjects';
import type { PlayerTrack, TogglePlayOptions } from '@/player/types';
import { getResumePosition } from './history';
import { command, getCurrentTrackId, notePosition, type Transport } from './playerCommands';
import { switchConfigCapabilities } from './playerOptions';
import type { PlayRequest } from './playRequest';
import { refuseBlocked } from './startRule';
import { AVTrackState, reportPlayerEvent } from './trackerEvents';

/** Silences the player. The request has already cancelled any start that was still waiting. */
export const halt = async (transport: Transport, request: PlayRequest): Promise<void> => {
  await request.after(notePosition());
  await command(transport);
};

/**
 * Call this before the next track's address is asked for: until it comes, what plays goes on, but
 * what hasn't been heard yet must stay silent.
 */
export const cancelStart = async (
  next: string | undefined,
  request: PlayRequest,
): Promise<void> => {
  const starting = PlayerIsLoadingObservable.value ? getLocalTrack() : null;
  if (!starting || starting.uuid === next) return;
  await halt('reset', request);
  // If the next one can't start, analytics would count the silence as listening time.
  reportPlayerEvent(AVTrackState.Stopped, starting);
};

/**
 * Loads a track into the player, to start at a position. False if that failed, or if a newer request
 * has begun.
 */
export const loadTrack = async (
  track: PlayerTrack,
  position: number,
  request: PlayRequest,
): Promise<boolean> => {
  try {
    // Changes the record itself, because `CurrentTrackObservable` may already hold it.
    track.artwork = getArtworkForTrack(track);
    track.isLiveStream = trackStopsOnPause(track);
    track.isEndless = trackIsEndless(track);
    if (await request.after(audioPlayer.getTrack())) await request.after(halt('reset', request));
    // The last progress belongs to the old track; the history would save it for the new one.
    TrackPlayerProgress$.next(NO_PROGRESS);
    await audioPlayer.add({ ...track, url: getHTTPS(track.url) });
    if (position > 0) await audioPlayer.seekTo(position);
    switchConfigCapabilities(track.streamType);
    return request.isCurrent();
  } catch (error) {
    if (request.isCurrent()) {
      handleError(error, {
        topic: 'playerHandler:setTrack',
        message: `Error while setting track ${new CustomError(error).message}`,
        extra: { track },
      });
    }
    return false;
  }
};

/** Loads a track without playing it. */
export const setTrack = async (
  track: PlayerTrack | null | undefined,
  request: PlayRequest,
): Promise<void> => {
  if (track) await loadTrack(track, 0, request);
  else handleError('Can not set empty track', { topic: 'playerHandler:setTrack' });
};

let placeNotedAt = 0;
TrackPlayerProgress$.subscribe(() => (placeNotedAt = Date.now()));

/** Seconds. A shorter pause never makes a stream start again at live. */
const LEAST_PAUSE = 60;

/** A stream can be rewound only for a limited time, so a long pause loses the paused position. */
const isPlaceGone = (track: PlayerTrack): boolean => {
  const passed = (Date.now() - placeNotedAt) / 1000;
  return (
    trackIsEndless(track) &&
    TrackPlayerState$.value.state === 'paused' &&
    passed > Math.max(TrackPlayerProgress$.value.position, LEAST_PAUSE)
  );
};

/**
 * The track with its current address: a download that was finished or deleted since the track was
 * loaded has changed it.
 */
const refresh = async (track: PlayerTrack): Promise<PlayerTrack> => {
  const { audioTeaser, availableOffline = false } = track;
  if (!audioTeaser || isDownloaded(audioTeaser) === availableOffline) return track;
  return (await teaserItemToTrack(audioTeaser, false)) ?? track;
};

/** The player's error event handles a failure. */
const startPlayer = (request: PlayRequest): void => {
  request.start = audioPlayer.play().catch(() => undefined);
};

/** A track that is still loading has a position but no duration, and doesn't count as over. */
const isOver = (track: PlayerTrack, { position, duration }: AudioProgress): boolean =>
  duration > 0 && duration - position <= 1 && !trackIsEndless(track);

/**
 * The paused track may be outdated: each match day has another conference under the same id, and
 * editors change titles and files of their audios.
 */
const isOutdated = ({ title, url }: PlayerTrack): boolean => {
  const paused = CurrentTrackObservable.value;
  return paused?.title !== title || getHTTPS(paused?.url) !== getHTTPS(url);
};

/** Goes on with the loaded track, or begins anew if it is at its end. */
export const playTrackPlayer = async (
  request: PlayRequest,
  wanted = CurrentTrackObservable.value,
): Promise<void> => {
  if (!wanted || refuseBlocked(wanted)) return;
  PlayerIsLoadingObservable.next(true);
  const [track, state, progress] = await request.after(
    Promise.all([refresh(wanted), audioPlayer.getState(), audioPlayer.getProgress()]),
  );
  const isAtEnd = !isSounding(state) && isOver(track, progress);
  if (isPlaceGone(track) || isOutdated(track)) {
    // Not from the history, which begins an audio anew that was paused near its end.
    const place = trackHasPlace(track) && !isAtEnd ? progress.position : 0;
    await playTrackTrackPlayer(track, place, request);
    return;
  }
  if (isAtEnd) await request.after(audioPlayer.seekTo(0));
  startPlayer(request);
};

/** Resolves when the player has the track, and starts it as soon as its audio has come. */
export const playTrackTrackPlayer = async (
  wanted: PlayerTrack,
  startPosition: number,
  request: PlayRequest,
): Promise<void> => {
  // Not every start comes from a button, but each can be ended, or moved to a cast device.
  PlayerIsLoadingObservable.next(true);
  const track = await request.afterFinding(refresh(wanted));
  // Checked first, so that a refused start doesn't interrupt the current track.
  if (refuseBlocked(track)) return;
  if (await loadTrack(track, startPosition, request)) startPlayer(request);
};

export const playAndResumeTrackPLayer = (
  track: PlayerTrack,
  position: number,
  request: PlayRequest,
): Promise<void> =>
  playTrackTrackPlayer(track, position > 0 ? position : getResumePosition(track.id), request);

export const toggleTrackPlayer = async (
  track: PlayerTrack,
  { forceStart, resetTrack, position = 0, stopOnPause }: TogglePlayOptions,
  request: PlayRequest,
): Promise<void> => {
  const [activeId, state] = await request.after(
    Promise.all([getCurrentTrackId(), audioPlayer.getState()]),
  );
  // After casting, the phone's player may still hold a track that the screens no longer show.
  const isActive = activeId === track.id && CurrentTrackObservable.value?.id === track.id;
  const isOn = isSounding(state);
  if (isActive && isOn && !resetTrack && !forceStart) {
    await halt(stopOnPause ? 'stop' : 'pause', request);
  } else if (!isActive || isOn || resetTrack) {
    if (resetTrack) await request.after(halt('reset', request));
    await playAndResumeTrackPLayer(track, position, request);
  } else {
    await playTrackPlayer(request, track);
  }
};
