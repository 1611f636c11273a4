import { voidPromise } from '@radio/toolkit';
import type { CastMediaStatus, CastSession } from '@/platform/cast/types';
import type { Subscription } from '@/platform/shared/emitter';
import { getResumePosition, keepEnd } from '@/player/playing/history';
import { command } from '@/player/playing/playerCommands';
import { trackHasPlace } from '@/player/predicates';
import {
  CurrentTrackObservable,
  getLocalTrack,
  GoogleCastMediaState$,
  GoogleCastPlayerState$,
  GoogleCastState$,
  publishTrack,
} from '@/player/subjects';
import type { CastMediaState } from '@/player/types';
import { noteCastReport, pauseCastTrack, readCustomData } from './castControl';
import { castSleep } from './castSleep';

export const setMedia = (change: Partial<CastMediaState>): void =>
  GoogleCastMediaState$.next({ ...GoogleCastMediaState$.value, ...change });

/** The track that the cast device last reported; right after a new load it is still the old one. */
let reportedTrackId: string | undefined;

export const isOutdated = (): boolean => {
  const { track } = GoogleCastState$.value;
  return Boolean(track && reportedTrackId && track.id !== reportedTrackId);
};

/**
 * The device may play what another phone has started, or this one before the app was restarted. The
 * screens then show that track; otherwise its position would be saved for the one they show.
 */
const adoptTrack = ({ playerState, mediaInfo }: CastMediaStatus): void => {
  const { track } = readCustomData(mediaInfo?.customData);
  const connection = GoogleCastState$.value;
  const isUnasked = connection.connected && !connection.track && !getLocalTrack();
  if (!track?.url || !isUnasked || ['idle', 'paused'].includes(playerState)) return;
  GoogleCastState$.next({ ...connection, track });
  publishTrack(track);
};

/** The cast device may still send positions after it has stopped; they are ignored. */
let hasStopped = false;

/** A stopped cast device reports its last position, but the next start uses the history's. */
const getMediaPlace = (status: CastMediaStatus): Partial<CastMediaState> => {
  if (status.playerState !== 'idle') return { streamPosition: status.streamPosition };
  const track = CurrentTrackObservable.value;
  return track && trackHasPlace(track)
    ? { streamPosition: getResumePosition(track.id) }
    : { streamPosition: 0, streamDuration: 0 };
};

/** An audio that was heard to its end begins anew at its next start. */
const noteEnd = ({ playerState, idleReason }: CastMediaStatus): void => {
  const track = CurrentTrackObservable.value;
  if (!track || playerState !== 'idle' || idleReason !== 'finished') return;
  keepEnd(track, GoogleCastMediaState$.value.streamDuration);
};

/** Pauses the cast device if it still plays after the end of the sleep timer. */
export const keepAsleep = async (): Promise<void> => {
  if (!castSleep.isAwaited()) return;
  const state = GoogleCastPlayerState$.value;
  if (state === 'playing') await pauseCastTrack();
  else if (state === 'paused') castSleep.end();
};

const handleStatus = async (status: CastMediaStatus | null): Promise<void> => {
  reportedTrackId = readCustomData(status?.mediaInfo?.customData).trackId ?? reportedTrackId;
  // Stops the phone's player without a new request, which would cancel a load on the cast device.
  // A report can still arrive when the connection is lost and the phone plays again.
  if (GoogleCastState$.value.connected) await command('stop');
  if (!status) return;
  noteCastReport();
  adoptTrack(status);
  hasStopped = status.playerState === 'idle';
  GoogleCastPlayerState$.next(status.playerState);
  if (!isOutdated()) noteEnd(status);
  setMedia({
    playerState: status.playerState,
    ...(isOutdated() ? {} : getMediaPlace(status)),
  });
  await keepAsleep();
};

const handleProgress = (streamPosition: number, streamDuration: number): void => {
  const media = GoogleCastMediaState$.value;
  if (hasStopped) return;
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
export const joinMedia = (status: CastMediaStatus | null): void => {
  if (!status) return;
  noteCastReport();
  adoptTrack(status);
  const { playerState, mediaInfo } = status;
  reportedTrackId = readCustomData(mediaInfo?.customData).trackId;
  GoogleCastPlayerState$.next(playerState);
  const isLoaded = playerState !== 'idle';
  setMedia({
    playerState,
    ...(isLoaded && !isOutdated() ? { streamDuration: mediaInfo?.streamDuration ?? 0 } : {}),
    ...(isOutdated() ? {} : getMediaPlace(status)),
  });
};

export const leaveMedia = (): void => {
  unregisterMediaUpdateListeners();
  reportedTrackId = undefined;
};
