import { voidPromise } from '@radio/toolkit';
import type { CastMediaStatus, CastPlayerState, CastSession } from '@/platform/cast/types';
import type { Subscription } from '@/platform/shared/emitter';
import { getResumePosition, keepEnd, keepPosition } from '@/player/playing/history';
import { command } from '@/player/playing/playerCommands';
import { trackHasPlace } from '@/player/predicates';
import {
  CurrentTrackObservable,
  getLocalTrack,
  GoogleCastMediaState$,
  GoogleCastState$,
  isCastSounding,
  PlayerDelay$,
  publishTrack,
} from '@/player/subjects';
import type { CastMediaState, PlayerTrack } from '@/player/types';
import {
  hasPosition,
  isIdle,
  isJumping,
  noteCastReport,
  pauseCastTrack,
  readCustomData,
  setMedia,
} from './castControl';
import { castSleep } from './castSleep';

/** The track that the cast device last reported; right after a new load it is still the old one. */
let reportedTrackId: string | undefined;

/** True if the device has another track than the screens show. */
const isOutdated = (): boolean => {
  const track = CurrentTrackObservable.value;
  return Boolean(track && reportedTrackId && track.id !== reportedTrackId);
};

/** The last track that the device was asked for and has reported since. */
let answered: PlayerTrack | null = null;

/** True while the device still has to begin with the track that it was asked for. */
const isOnItsWay = (): boolean => {
  const { track } = GoogleCastState$.value;
  return track !== null && track !== answered;
};

/**
 * The device may play what another phone has started, or this one before the app was restarted. The
 * screens then show that track, unless their own is still on its way to the device.
 */
const noteTrack = ({ playerState, mediaInfo }: CastMediaStatus): void => {
  const { trackId, track } = readCustomData(mediaInfo?.customData);
  const { connected, track: asked } = GoogleCastState$.value;
  reportedTrackId = trackId ?? reportedTrackId;
  if (asked?.id === trackId) answered = asked;
  if (!track?.url || playerState !== 'playing' || !connected) return;
  if (getLocalTrack() || isOnItsWay() || trackId === CurrentTrackObservable.value?.id) return;
  GoogleCastState$.next({ ...GoogleCastState$.value, track: null });
  PlayerDelay$.next(0);
  publishTrack(track);
};

/** The cast device may still send positions after it has stopped; they are ignored. */
let hasStopped = false;

/** An audio that was heard to its end begins anew at its next start. */
const noteEnd = ({ playerState, idleReason }: CastMediaStatus): void => {
  const track = CurrentTrackObservable.value;
  // The end may be reported again after the listener has chosen a new place.
  const isNew = !isIdle() && !isOutdated();
  if (!track || !isNew || playerState !== 'idle' || idleReason !== 'finished') return;
  keepEnd(track, GoogleCastMediaState$.value.streamDuration);
};

/** Another track that is paused there must not be moved by a jump; one that plays is replaced soon. */
const getShownState = ({ playerState }: CastMediaStatus): CastPlayerState => {
  if (!isOutdated()) return playerState;
  const isStarting = isOnItsWay() && isCastSounding();
  return isStarting || !['idle', 'paused'].includes(playerState) ? 'loading' : 'idle';
};

/** The place at which the device starts the shown track. */
const getNextPlace = (): Partial<CastMediaState> => {
  const track = CurrentTrackObservable.value;
  return track && trackHasPlace(track)
    ? { streamPosition: getResumePosition(track.id) }
    : { streamPosition: 0, streamDuration: 0 };
};

/** Takes over what the device reports, as far as it is about the shown track. */
const takeStatus = (status: CastMediaStatus): void => {
  noteTrack(status);
  hasStopped = status.playerState === 'idle';
  if (!isOutdated()) noteCastReport(status.playerState);
  const playerState = getShownState(status);
  noteEnd(status);
  const media = GoogleCastMediaState$.value;
  const streamPosition = isJumping() ? media.streamPosition : status.streamPosition;
  const streamDuration = status.mediaInfo?.streamDuration || media.streamDuration;
  const place = hasPosition(playerState) ? { streamPosition, streamDuration } : getNextPlace();
  setMedia({ playerState, ...place });
};

/** Pauses the cast device if it still plays after the end of the sleep timer. */
export const keepAsleep = async (): Promise<void> => {
  if (!castSleep.isAwaited()) return;
  const state = GoogleCastMediaState$.value.playerState;
  if (state === 'playing') await pauseCastTrack();
  else if (state === 'paused') castSleep.end();
};

const handleStatus = async (status: CastMediaStatus | null): Promise<void> => {
  // Not after the stop, during which the next report may come.
  if (status) takeStatus(status);
  // Stops the phone's player without a new request, which would cancel a load on the cast device.
  // A report can still arrive when the connection is lost and the phone plays again.
  if (GoogleCastState$.value.connected) await command('stop');
  if (status) await keepAsleep();
};

const handleProgress = (streamPosition: number, streamDuration: number): void => {
  const media = GoogleCastMediaState$.value;
  if (hasStopped || isJumping()) return;
  const isNew = media.streamPosition !== streamPosition || media.streamDuration !== streamDuration;
  if (isNew && !isOutdated()) setMedia({ streamPosition, streamDuration });
};

let mediaListeners: Subscription[] = [];

export const unregisterMediaUpdateListeners = (): void => {
  mediaListeners.forEach((listener) => listener.remove());
  mediaListeners = [];
};

export const registerGoogleCastMediaUpdateListeners = ({ client }: CastSession): Subscription => {
  unregisterMediaUpdateListeners();
  hasStopped = false;
  mediaListeners = [
    client.onMediaStatusUpdated((status) => voidPromise(handleStatus(status))),
    client.onMediaProgressUpdated(handleProgress),
  ];
  return { remove: unregisterMediaUpdateListeners };
};

/** Takes over what the device already plays, before its first report. */
export const joinMedia = async ({ client }: CastSession): Promise<void> => {
  const wasSounding = isCastSounding();
  const status = await client.getMediaStatus();
  if (!status) {
    setMedia({ playerState: 'idle' });
    return;
  }
  // The status is as old as the last change of its state.
  const streamPosition = (await client.getStreamPosition()) ?? status.streamPosition;
  takeStatus({ ...status, streamPosition });
  // What was paused there hasn't moved on, but the listener may have chosen another place here.
  if (!wasSounding) return;
  // What was heard out of reach, or behind another app, isn't in the history yet.
  const { streamPosition: position, streamDuration: duration } = GoogleCastMediaState$.value;
  keepPosition(CurrentTrackObservable.value, { position, duration });
};

export const leaveMedia = (): void => {
  unregisterMediaUpdateListeners();
  reportedTrackId = undefined;
};
