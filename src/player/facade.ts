import { handleError } from '@radio/toolkit';
import { type CDSDocument } from '@/api/model';
import { audioPlayer } from '@/platform/audio';
import { deviceFacts } from '@/platform/deviceFacts';
import {
  pauseCastTrack,
  playAndResumeCast,
  seekCastByTime,
  seekCastToTime,
  stopCast,
  toggleCastTrack,
} from './castControl';
import { raiseMissingStream, streamToTrack, teaserItemToTrack } from './converters';
import { keepPosition } from './history';
import { playbackFailedMessage } from './messages';
import { type PlayRequest, runRequest } from './playRequest';
import { fetchStationStreamsQuery } from './streams';
import {
  CurrentTrackObservable,
  GoogleCastState$,
  PlayerDelay$,
  PlayerIsLoadingObservable,
  PlayerState$,
} from './subjects';
import { AVTrackState, reportPlayerEvent } from './trackerEvents';
import {
  notePosition,
  pauseTrackPlayer,
  playAndResumeTrackPLayer,
  refuseBlocked,
  stopTrackPlayer,
  toggleTrackPlayer,
} from './trackPlayer';
import type { PlayerTrack, TogglePlayOptions } from './types';

const isCasting = (): boolean => GoogleCastState$.value.connected;

/**
 * Reports what ends with this toggle and tells what it begins; to be asked while the old track is
 * still the current one.
 */
export const planToggleEvent = (track: PlayerTrack, options: TogglePlayOptions): AVTrackState => {
  const current = CurrentTrackObservable.value;
  if (current?.trackerData?.trackerClipId !== track.trackerData?.trackerClipId) {
    if (current) reportPlayerEvent(AVTrackState.Stopped, current);
    return AVTrackState.Started;
  }
  if (!PlayerState$.value.isPlaying) return AVTrackState.Resumed;
  if (options.forceStart) {
    reportPlayerEvent(AVTrackState.SeekStart);
    return AVTrackState.SeekForward;
  }
  return options.stopOnPause ? AVTrackState.Stopped : AVTrackState.Paused;
};

/** The toggle itself, for a track whose event is planned already. */
export const runToggle = async (
  track: PlayerTrack,
  options: TogglePlayOptions,
  event: AVTrackState,
  request: PlayRequest,
): Promise<void> => {
  if (isCasting()) {
    await toggleCastTrack(track, options, request);
    return;
  }
  await request.after(toggleTrackPlayer(track, options, request));
  reportPlayerEvent(event, track);
};

export const stop = (outer?: PlayRequest): Promise<void> =>
  isCasting() ? runRequest(stopCast, outer) : stopTrackPlayer(outer);

export const pause = (): Promise<void> =>
  isCasting() ? runRequest(pauseCastTrack) : pauseTrackPlayer();

const isSounding = (trackId?: string): boolean =>
  PlayerState$.value.isPlaying && CurrentTrackObservable.value?.id === trackId;

/** A stream that was shown while its address couldn't be had gets it now. */
const completeTrack = async (track: PlayerTrack): Promise<PlayerTrack> => {
  if (track.url) return track;
  const stream = (await fetchStationStreamsQuery()).find(({ uuid }) => uuid === track.uuid);
  const complete = await streamToTrack(stream, track.isGeneric);
  return complete.url ? complete : raiseMissingStream('play:togglePlay');
};

/** Starts, pauses or stops; without a track it stops whatever plays. */
export const togglePlay = async (
  track: PlayerTrack | null = CurrentTrackObservable.value,
  options: TogglePlayOptions = {},
  outer?: PlayRequest,
): Promise<void> => {
  if (!track) return stop();
  return runRequest(async (request) => {
    if (!track.url) PlayerIsLoadingObservable.next(true);
    const complete = await request.after(completeTrack(track));
    // Nothing ends and nothing begins, so there is nothing to report either.
    if (!isCasting() && !isSounding(complete.id) && refuseBlocked(complete)) return;
    // Analytics counts to the second as well.
    await request.after(notePosition());
    await runToggle(complete, options, planToggleEvent(complete, options), request);
  }, outer);
};

export const playAndResume = (track: PlayerTrack, position?: number): Promise<void> =>
  isCasting() ? playAndResumeCast(track) : playAndResumeTrackPLayer(track, position);

/**
 * Starts, resumes or pauses a document's audio. False when there is nothing to play; failures are
 * the caller's to report.
 */
export const toggleTeaser = async (
  document: CDSDocument,
  options?: TogglePlayOptions,
): Promise<boolean> => {
  let hasTrack = false;
  await runRequest(async (request) => {
    // The cast device announces its own loading.
    const build = () => request.after(teaserItemToTrack(document, !isCasting()));
    // A track that sounds is paused as it is: its document could fail to come, or take long.
    const track = isSounding(document.uuid) ? CurrentTrackObservable.value : await build();
    hasTrack = track !== null;
    if (track) await togglePlay(track, options, request);
    else await playbackFailedMessage();
  });
  return hasTrack;
};

export const playTeaser = async (
  document: CDSDocument,
  options?: TogglePlayOptions,
): Promise<void> => {
  try {
    await toggleTeaser(document, options);
  } catch (error) {
    handleError(error, {
      topic: 'play:playTeaser',
      message: 'Could not start audio from teaser',
    });
  }
};

/** A paused track reports no progress: without a note the jump would be lost with the next track. */
const noteJump = async (): Promise<void> =>
  keepPosition(CurrentTrackObservable.value, await audioPlayer.getProgress());

export const seekToTime = async (seconds: number): Promise<void> => {
  if (isCasting()) {
    await seekCastToTime(seconds);
    return;
  }
  await audioPlayer.seekTo(seconds);
  await noteJump();
};

export const seekByTime = async (seconds: number): Promise<void> => {
  if (isCasting()) {
    await seekCastByTime(seconds);
  } else {
    await audioPlayer.seekBy(seconds);
    await noteJump();
  }
  // Nobody can be ahead of live.
  if (deviceFacts.os === 'ios') PlayerDelay$.next(Math.max(PlayerDelay$.value - seconds, 0));
};
