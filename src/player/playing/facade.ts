import { handleError } from '@radio/toolkit';
import { type CDSDocument } from '@/api/model';
import { audioPlayer } from '@/platform/audio';
import type { AudioProgress } from '@/platform/audio/types';
import { deviceFacts } from '@/platform/deviceFacts';
import {
  pauseCastTrack,
  playAndResumeCast,
  seekCastByTime,
  seekCastToTime,
  stopCast,
  toggleCastTrack,
} from '@/player/casting/castControl';
import { raiseMissingStream, streamToTrack, teaserItemToTrack } from '@/player/converters';
import { fetchStationStreamsQuery } from '@/player/radio/streams';
import {
  CurrentTrackObservable,
  getWantedTrack,
  isCasting,
  isWanted,
  PlayerDelay$,
  PlayerIsLoadingObservable,
  PlayerState$,
  publishTrack,
  TrackPlayerProgress$,
} from '@/player/subjects';
import type { PlayerTrack, TogglePlayOptions } from '@/player/types';
import { persistor } from '@/store/store';
import { getResumePosition, keepJump } from './history';
import { playbackFailedMessage } from './messages';
import { getCurrentTrackIndex, notePosition } from './playerCommands';
import { type PlayRequest, runRequest } from './playRequest';
import {
  cancelStart,
  halt,
  playAndResumeTrackPLayer,
  setTrack,
  toggleTrackPlayer,
} from './playSteps';
import { refuseBlocked } from './startRule';
import { AVTrackState, reportPlayerEvent } from './trackerEvents';

// What play buttons and remote controls call. Each request goes to the cast device, if one is
// connected, and else to the phone's player (`playSteps`).

/**
 * Returns the analytics event for this toggle, and reports the end of the track that it replaces.
 * Must be called while the old track is still the current one.
 */
export const planToggleEvent = (track: PlayerTrack, options: TogglePlayOptions): AVTrackState => {
  const current = CurrentTrackObservable.value;
  if (current?.trackerData?.trackerClipId !== track.trackerData?.trackerClipId) {
    if (current) reportPlayerEvent(AVTrackState.Stopped, current);
    return AVTrackState.Started;
  }
  if (!PlayerState$.value.isPlaying && !isWanted(track.id)) return AVTrackState.Resumed;
  if (options.forceStart) {
    reportPlayerEvent(AVTrackState.SeekStart);
    return AVTrackState.SeekForward;
  }
  return options.stopOnPause ? AVTrackState.Stopped : AVTrackState.Paused;
};

/** Runs the toggle and reports the event that `planToggleEvent` returned. */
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

export const runStop = (request: PlayRequest): Promise<void> =>
  isCasting() ? stopCast() : halt('stop', request);

export const runPause = (request: PlayRequest): Promise<void> =>
  isCasting() ? pauseCastTrack() : halt('pause', request);

/** Also reports the event; otherwise analytics would count the silence as listening time. */
const end = (run: typeof runStop, event: AVTrackState): Promise<void> =>
  runRequest(async (request) => {
    const track = isCasting() ? null : getWantedTrack();
    await run(request);
    // A newer request has reported the end itself, or the track goes on.
    if (track && request.isCurrent()) reportPlayerEvent(event, track);
  });

export const stop = (): Promise<void> => end(runStop, AVTrackState.Stopped);

export const pause = (): Promise<void> => end(runPause, AVTrackState.Paused);

/** A stream may be shown before its address is known; playing it needs the address. */
const completeTrack = async (track: PlayerTrack): Promise<PlayerTrack> => {
  if (track.url) return track;
  const stream = (await fetchStationStreamsQuery()).find(({ uuid }) => uuid === track.uuid);
  const complete = await streamToTrack(stream, track.isGeneric);
  return complete.url ? complete : raiseMissingStream('play:togglePlay');
};

const toggle = async (
  track: PlayerTrack,
  options: TogglePlayOptions,
  request: PlayRequest,
): Promise<void> => {
  if (!track.url) PlayerIsLoadingObservable.next(true);
  const complete = await request.afterFinding(completeTrack(track));
  // A refused start changes nothing, so it must not be reported to analytics.
  if (!isCasting() && !isWanted(complete.id) && refuseBlocked(complete)) return;
  // The analytics event needs the exact position, too. Another tab may have played the audio on; if
  // the browser refuses its storage, the button must work all the same.
  await request.after(Promise.allSettled([notePosition(), persistor.takeForeign()]));
  await runToggle(complete, options, planToggleEvent(complete, options), request);
};

/** Starts, pauses or stops the track; without a track it stops the player. */
export const togglePlay = async (
  track: PlayerTrack | null = CurrentTrackObservable.value,
  options: TogglePlayOptions = {},
): Promise<void> => (track ? runRequest((request) => toggle(track, options, request)) : stop());

/** Loads a track into the player without starting it. */
export const showTrack = (track: PlayerTrack): Promise<void> =>
  runRequest(async (request) => {
    reportPlayerEvent(AVTrackState.Stopped);
    if (isCasting()) {
      // The cast device must not go on playing a track that the screens no longer show.
      await request.after(stopCast());
      publishTrack(track);
    } else {
      await setTrack(track, request);
    }
  });

export const playAndResume = (track: PlayerTrack, position = 0): Promise<void> =>
  runRequest((request) =>
    isCasting()
      ? playAndResumeCast(track, request)
      : playAndResumeTrackPLayer(track, position, request),
  );

/** Cancels a start that waits for its address. A track that already plays continues. */
export const giveUpStart = (): Promise<void> => runRequest(async () => undefined);

/** The document whose audio address is being fetched. */
let awaited: { uuid?: string; request: PlayRequest } | null = null;

const isAwaited = ({ uuid }: CDSDocument): boolean =>
  uuid !== undefined && awaited?.uuid === uuid && awaited.request.isCurrent();

const buildTrack = async (
  document: CDSDocument,
  request: PlayRequest,
): Promise<PlayerTrack | null> => {
  awaited = { uuid: document.uuid, request };
  await cancelStart(document.uuid, request);
  // A cast device reports its loading state itself.
  const track = await request.afterFinding(teaserItemToTrack(document, !isCasting()));
  awaited = null;
  return track;
};

/**
 * Starts, resumes or pauses a document's audio. Returns false if the document has no audio, or if
 * this press cancelled a start. The caller has to handle errors.
 */
export const toggleTeaser = async (
  document: CDSDocument,
  options: TogglePlayOptions = {},
): Promise<boolean> => {
  if (isAwaited(document)) {
    await giveUpStart();
    return false;
  }
  let hasTrack = false;
  await runRequest(async (request) => {
    // Pausing the current track must not depend on a request, which could fail or take long.
    const isStart = !isWanted(document.uuid);
    const track = isStart ? await buildTrack(document, request) : CurrentTrackObservable.value;
    hasTrack = track !== null;
    // A cast device that plays the audio may have come back meanwhile; it must not be paused.
    if (track) await toggle(track, { forceStart: isStart, ...options }, request);
    else await playbackFailedMessage(document);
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

/** For a track that is shown but was never loaded, the place at which it will start. */
const getShownPlace = (): AudioProgress => {
  const progress = TrackPlayerProgress$.value;
  const track = CurrentTrackObservable.value;
  if (progress.duration > 0 || !track) return progress;
  return { ...progress, position: getResumePosition(track.id), duration: track.duration ?? 0 };
};

/**
 * A paused track reports no progress, so the new position is saved here, and before the seek: until
 * the audio arrives there, the listener may already have started another track. An empty player
 * can't seek; its next start begins at the saved position.
 */
const seekHere = async (toPlace: (position: number) => number): Promise<void> => {
  const track = CurrentTrackObservable.value;
  const isEmpty = (await getCurrentTrackIndex()) === null;
  const before = isEmpty ? getShownPlace() : await audioPlayer.getProgress();
  // While an audio loads, its duration isn't known yet.
  const end = isEmpty ? before.duration : before.duration || Infinity;
  const progress = { ...before, position: Math.min(Math.max(toPlace(before.position), 0), end) };
  keepJump(track, progress);
  if (isEmpty) TrackPlayerProgress$.next(progress);
  else await audioPlayer.seekTo(progress.position);
};

export const seekToTime = (seconds: number): Promise<void> =>
  isCasting() ? seekCastToTime(seconds) : seekHere(() => seconds);

export const seekByTime = (seconds: number): Promise<void> => {
  // Not after the seek: by then the listener may hear another stream, at live. A stream can't be
  // ahead of live, so the delay is never negative.
  if (deviceFacts.os === 'ios') PlayerDelay$.next(Math.max(PlayerDelay$.value - seconds, 0));
  return isCasting() ? seekCastByTime(seconds) : seekHere((position) => position + seconds);
};
