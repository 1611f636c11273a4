import { voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { cast } from '@/platform/cast';
import type { CastMediaStatus, CastSession, CastState } from '@/platform/cast/types';
import { pauseCastTrack, playAndResumeCast, readCustomData, stopCast } from './castControl';
import { castSleep } from './castSleep';
import { getResumePosition, keepEnd } from './history';
import { command } from './playerCommands';
import { continueRequest, runRequest } from './playRequest';
import { halt, playAndResumeTrackPLayer } from './playSteps';
import { trackHasPlace, trackIsStream } from './predicates';
import {
  CurrentTrackObservable,
  getLocalTrack,
  GoogleCastMediaState$,
  GoogleCastPlayerState$,
  GoogleCastState$,
  isCastSounding,
  isSounding,
  PlayerIsLoadingObservable,
  TrackPlayerProgress$,
  TrackPlayerState$,
} from './subjects';
import { cueTrack } from './trackPlayer';
import type { CastConnectionState, CastMediaState, PlayerTrack } from './types';

export { getCastTrack } from './castControl';

type Subscription = ReturnType<typeof cast.on>;

const setConnection = (change: Partial<CastConnectionState>): void =>
  GoogleCastState$.next({ ...GoogleCastState$.value, ...change });

const setMedia = (change: Partial<CastMediaState>): void =>
  GoogleCastMediaState$.next({ ...GoogleCastMediaState$.value, ...change });

const getDeviceName = async (session: CastSession, unnamed: string): Promise<string> =>
  (await session.getCastDevice())?.friendlyName ?? unnamed;

/** The track that the cast device last reported; right after a new load it is still the old one. */
let reportedTrackId: string | undefined;

const isOutdated = (): boolean => {
  const { track } = GoogleCastState$.value;
  return Boolean(track && reportedTrackId && track.id !== reportedTrackId);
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
const keepAsleep = async (): Promise<void> => {
  if (!castSleep.isAwaited()) return;
  const state = GoogleCastPlayerState$.value;
  if (state === 'playing') await pauseCastTrack();
  else if (state === 'paused') castSleep.end();
};

const handleStatus = async (status: CastMediaStatus | null): Promise<void> => {
  reportedTrackId = readCustomData(status?.mediaInfo?.customData).trackId ?? reportedTrackId;
  // Stops the phone's player without a new request, which would cancel a load on the cast device.
  await command('stop');
  if (!status) return;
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

/** Joins a running session: at app start, on return to the app, or after a lost connection. */
export const handleInitialCastSession = async (
  session: CastSession,
  unnamed = 'Unknown device',
): Promise<void> => {
  setConnection({
    connected: true,
    deviceName: await getDeviceName(session, unnamed),
    connectionState: 'connected',
  });
  const status = await session.client.getMediaStatus();
  if (status) {
    reportedTrackId = readCustomData(status.mediaInfo?.customData).trackId;
    GoogleCastPlayerState$.next(status.playerState);
    const { playerState, mediaInfo } = status;
    const isLoaded = playerState !== 'idle';
    setMedia({
      playerState,
      ...(isLoaded && !isOutdated() ? { streamDuration: mediaInfo?.streamDuration ?? 0 } : {}),
      ...(isOutdated() ? {} : getMediaPlace(status)),
    });
  }
  registerGoogleCastMediaUpdateListeners(session);
};

/** Doesn't use `publishTrack`, which would reset the position that the cast device reported. */
export const setInitialCastTrack = (track?: PlayerTrack | null): void => {
  if (track && track.id !== CurrentTrackObservable.value?.id) CurrentTrackObservable.next(track);
};

/**
 * Stops the track on the phone and continues it on the cast device once that is connected. It is
 * one request, so a pause in the meantime, also by the sleep timer, ends it.
 */
const moveToDevice = (track: PlayerTrack, connected: Promise<void>): Promise<void> => {
  // The listener has just started another track, whose address is still awaited. It goes on to load
  // and replaces this one on the device.
  const isOtherAwaited =
    PlayerIsLoadingObservable.value && isSounding(TrackPlayerState$.value.state);
  const run = isOtherAwaited ? continueRequest : runRequest;
  return run(async (request) => {
    await request.after(connected);
    await request.after(halt('pause', request));
    await request.after(halt('stop', request));
    await playAndResumeCast(track, request);
  });
};

/** Shows the phone's position until the cast device reports its own. */
const keepPlace = (): void => {
  const track = CurrentTrackObservable.value;
  if (!track || !trackHasPlace(track)) return;
  const { duration } = TrackPlayerProgress$.value;
  setMedia({ streamPosition: getResumePosition(track.id), streamDuration: duration });
};

/**
 * A track that plays on the phone while a device connects moves there. What the device reports until
 * then is the position of its earlier track. After a lost connection the phone may also show another
 * track, paused; it gives way to what the device plays.
 */
const keepLocalTrack = (): PlayerTrack | null => {
  const local = getLocalTrack();
  const shown = CurrentTrackObservable.value;
  const { track } = GoogleCastState$.value;
  if (!local && isCastSounding()) {
    setInitialCastTrack(track);
  } else {
    if (local || track) setConnection({ track: shown });
    keepPlace();
  }
  return local;
};

/**
 * The phone's player may still hold the track at the position from before casting. It is emptied, so
 * that the next start loads the track at the position that the cast device has reached.
 */
const handleLoss = async (): Promise<void> => {
  await command('reset');
  const track = CurrentTrackObservable.value;
  if (!track || !trackHasPlace(track)) return;
  const { streamDuration: duration } = GoogleCastMediaState$.value;
  TrackPlayerProgress$.next({ position: getResumePosition(track.id), duration, buffered: 0 });
};

const handleCastState = (state: CastState): void => {
  const before = GoogleCastState$.value;
  const connected = state === 'connected';
  if (connected) keepLocalTrack();
  setConnection({ connected });
  // When a session ends, the phone takes the track back.
  const isLost = before.connected && !connected && before.connectionState === 'connected';
  // A weak network is lost again and again, which must not end what plays here meanwhile.
  if (isLost && !getLocalTrack()) voidPromise(handleLoss());
};

const handleStarted = async (session: CastSession): Promise<void> => {
  registerGoogleCastMediaUpdateListeners(session);
  const track = getLocalTrack();
  keepPlace();
  const connected = getDeviceName(session, 'unknown').then((deviceName) =>
    setConnection({ connected: true, deviceName, connectionState: 'connected' }),
  );
  await (track ? moveToDevice(track, connected) : connected);
};

/** A track that was started on the phone while the connection was lost moves to the cast device. */
const handleResumed = async (session: CastSession): Promise<void> => {
  const track = keepLocalTrack();
  const connected = handleInitialCastSession(session, 'unknown');
  if (track) {
    await moveToDevice(track, connected);
    return;
  }
  await connected;
  // The device still holds a track that the screens no longer show: a jump would move that one.
  const { playerState } = GoogleCastMediaState$.value;
  if (isOutdated() && playerState === 'paused') await stopCast();
  await keepAsleep();
};

/** Continues on the phone at the cast device's position, playing or paused as before. */
const takeBack = async (wasConnected: boolean): Promise<void> => {
  // A lost connection empties the phone's player, so the listener has used and paused it since.
  const isPausedHere = !wasConnected && TrackPlayerState$.value.state === 'paused';
  const wasPlaying = isCastSounding() && !castSleep.isAwaited() && !isPausedHere;
  castSleep.end();
  const track = CurrentTrackObservable.value;
  setMedia({ playerState: 'idle' });
  // The listener may have started a track on the phone while the connection was lost.
  if (!track || getLocalTrack()) return;
  if (wasPlaying) await runRequest((request) => playAndResumeTrackPLayer(track, 0, request));
  else if (!trackIsStream(track)) await cueTrack(track, getResumePosition(track.id));
};

const handleEnding = async (): Promise<void> => {
  unregisterMediaUpdateListeners();
  setConnection({ connectionState: 'connecting' });
  await takeBack(GoogleCastState$.value.connected);
};

const handleEnded = async (): Promise<void> => {
  unregisterMediaUpdateListeners();
  reportedTrackId = undefined;
  // Most sessions report their end twice: "ending", then "ended".
  const { connected, connectionState } = GoogleCastState$.value;
  const isTakenBack = connectionState === 'connecting';
  GoogleCastPlayerState$.next('idle');
  setConnection({ connected: false, track: null, connectionState: 'notConnected' });
  if (!isTakenBack) await takeBack(connected);
  setMedia({ streamPosition: 0, streamDuration: 0 });
};

export const registerGoogleCastSessionListeners = (): Subscription => {
  const listeners = [
    cast.on('castState', handleCastState),
    cast.on('sessionEnded', () => voidPromise(handleEnded())),
    cast.on('sessionEnding', () => voidPromise(handleEnding())),
    cast.on('sessionResumed', (session) => voidPromise(handleResumed(session))),
    cast.on('sessionStartFailed', () =>
      setConnection({ connected: false, deviceName: undefined, connectionState: 'notConnected' }),
    ),
    cast.on('sessionStarted', (session) => voidPromise(handleStarted(session))),
    cast.on('sessionStarting', () => setConnection({ connectionState: 'connecting' })),
  ];
  return { remove: () => listeners.forEach((listener) => listener.remove()) };
};

export const useGoogleCastSession = (): void => {
  useEffect(() => {
    const listeners = registerGoogleCastSessionListeners();
    return () => listeners.remove();
  }, []);
};
