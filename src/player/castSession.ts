import { voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { cast } from '@/platform/cast';
import type { CastMediaStatus, CastSession } from '@/platform/cast/types';
import { playAndResumeCast, readCustomData } from './castControl';
import { playAndResume } from './facade';
import {
  CurrentTrackObservable,
  GoogleCastMediaState$,
  GoogleCastPlayerState$,
  GoogleCastState$,
  TrackPlayerState$,
} from './subjects';
import {
  command,
  pauseTrackPlayer,
  playAndResumeTrackPLayer,
  stopTrackPlayer,
} from './trackPlayer';
import type { CastConnectionState, CastMediaState, PlayerTrack } from './types';

export { getCastTrack } from './castControl';

type Subscription = ReturnType<typeof cast.on>;

const setConnection = (change: Partial<CastConnectionState>): void =>
  GoogleCastState$.next({ ...GoogleCastState$.value, ...change });

const setMedia = (change: Partial<CastMediaState>): void =>
  GoogleCastMediaState$.next({ ...GoogleCastMediaState$.value, ...change });

const getDeviceName = async (session: CastSession, unnamed: string): Promise<string> =>
  (await session.getCastDevice())?.friendlyName ?? unnamed;

/** The track that the receiver last reported: after a new load it still tells of the old one. */
let reportedTrackId: string | undefined;

const isOutdated = (): boolean => {
  const { track } = GoogleCastState$.value;
  return Boolean(track && reportedTrackId && track.id !== reportedTrackId);
};

const handleStatus = async (status: CastMediaStatus | null): Promise<void> => {
  reportedTrackId = readCustomData(status?.mediaInfo?.customData).trackId ?? reportedTrackId;
  // Not a wish of the listener: whatever is on its way to the receiver goes on.
  await command('stop');
  if (!status) return;
  GoogleCastPlayerState$.next(status.playerState);
  setMedia({
    playerState: status.playerState,
    ...(isOutdated() ? {} : { streamPosition: status.streamPosition }),
  });
};

const handleProgress = (streamPosition: number, streamDuration: number): void => {
  const media = GoogleCastMediaState$.value;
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
  mediaListeners = [
    client.onMediaStatusUpdated((status) => voidPromise(handleStatus(status))),
    client.onMediaProgressUpdated(handleProgress),
  ];
  return { remove: unregisterMediaUpdateListeners };
};

/** Takes up a session that runs already: at start-up, after a glance at another app, or a gap. */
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
    setMedia({
      playerState: status.playerState,
      streamPosition: status.streamPosition,
      streamDuration: status.mediaInfo?.streamDuration ?? 0,
    });
  }
  registerGoogleCastMediaUpdateListeners(session);
};

/** The position belongs to this track already, so nothing is set back. */
export const setInitialCastTrack = (track?: PlayerTrack | null): void => {
  if (track && track.id !== CurrentTrackObservable.value?.id) CurrentTrackObservable.next(track);
};

/** The phone falls silent and the device goes on from there. */
const handleStarted = async (session: CastSession): Promise<void> => {
  registerGoogleCastMediaUpdateListeners(session);
  // `PlayerState$` may follow the device by now, which plays nothing yet.
  const wasPlaying = ['playing', 'buffering'].includes(TrackPlayerState$.value.state);
  const track = CurrentTrackObservable.value;
  const deviceName = await getDeviceName(session, 'unknown');
  setConnection({ connected: true, deviceName, connectionState: 'connected' });
  if (wasPlaying && track) {
    await pauseTrackPlayer();
    await stopTrackPlayer();
    await playAndResumeCast(track);
  }
};

const handleResumed = async (session: CastSession): Promise<void> => {
  await handleInitialCastSession(session, 'unknown');
  // The listener may have gone on here while the device was out of reach.
  if (GoogleCastMediaState$.value.playerState === 'playing') await stopTrackPlayer();
};

const takePlayingTrack = (): PlayerTrack | null => {
  const wasPlaying = GoogleCastMediaState$.value.playerState === 'playing';
  // Taken once: the end of a session is told twice, and would start the track twice.
  setMedia({ playerState: 'idle' });
  return wasPlaying ? CurrentTrackObservable.value : null;
};

const handleEnding = async (): Promise<void> => {
  unregisterMediaUpdateListeners();
  const track = takePlayingTrack();
  setConnection({ connectionState: 'connecting' });
  if (track) await playAndResumeTrackPLayer(track);
};

const handleEnded = async (): Promise<void> => {
  unregisterMediaUpdateListeners();
  reportedTrackId = undefined;
  const track = takePlayingTrack();
  GoogleCastPlayerState$.next('idle');
  setMedia({ streamPosition: 0, streamDuration: 0 });
  setConnection({ connected: false, track: null, connectionState: 'notConnected' });
  if (track) await playAndResume(track);
};

export const registerGoogleCastSessionListeners = (): Subscription => {
  const listeners = [
    cast.on('castState', (state) => setConnection({ connected: state === 'connected' })),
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
