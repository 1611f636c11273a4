import { voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { cast } from '@/platform/cast';
import type { CastSession, CastState } from '@/platform/cast/types';
import type { Subscription } from '@/platform/shared/emitter';
import { getResumePosition } from '@/player/playing/history';
import { command } from '@/player/playing/playerCommands';
import { continueRequest, getNewestRequest, runRequest } from '@/player/playing/playRequest';
import { halt, playAndResumeTrackPLayer } from '@/player/playing/playSteps';
import { cueTrack } from '@/player/playing/trackPlayer';
import { trackHasPlace, trackIsStream } from '@/player/predicates';
import {
  CurrentTrackObservable,
  getLocalTrack,
  GoogleCastMediaState$,
  GoogleCastState$,
  isCastSounding,
  IsRecording$,
  NextTrackIsAwaited$,
  TrackPlayerProgress$,
  TrackPlayerState$,
} from '@/player/subjects';
import type { CastConnectionState, PlayerTrack } from '@/player/types';
import { forgetCommands, playAndResumeCast, seekCastToTime, setMedia } from './castControl';
import {
  joinMedia,
  keepAsleep,
  leaveMedia,
  registerGoogleCastMediaUpdateListeners,
  unregisterMediaUpdateListeners,
} from './castMedia';
import { castSleep } from './castSleep';

const setConnection = (change: Partial<CastConnectionState>): void =>
  GoogleCastState$.next({ ...GoogleCastState$.value, ...change });

/** Changes when a session begins to end, and when it has ended. */
let ends = 0;

/** Rejects if the session ends meanwhile: the app would go on controlling a device that is gone. */
const getDeviceName = async (session: CastSession, unnamed: string): Promise<string> => {
  const before = ends;
  const device = await session.getCastDevice();
  if (before !== ends) throw new Error('The session has ended');
  return device?.friendlyName ?? unnamed;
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
  await joinMedia(session);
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
  // The listener has just started another track, whose address is still awaited. It goes on to load,
  // and starts on the device in place of this one.
  const run = NextTrackIsAwaited$.value ? continueRequest : runRequest;
  return run(async (request) => {
    await request.after(connected);
    await request.after(halt('pause', request));
    await request.after(halt('stop', request));
    if (!NextTrackIsAwaited$.value) await playAndResumeCast(track, request);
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
 * A track that plays on the phone while a device connects moves there. After a lost connection the
 * listener may have gone on here; what the device reports next is then no news about this place.
 */
const keepLocalTrack = (): PlayerTrack | null => {
  const local = getLocalTrack();
  if (local || TrackPlayerState$.value.state === 'paused') setMedia({ playerState: 'idle' });
  if (!isCastSounding()) keepPlace();
  return local;
};

/**
 * The phone's player may still hold the track at the position from before casting. It is emptied, so
 * that the next start loads the track at the position that the cast device has reached.
 */
const leaveOldPlace = async (): Promise<void> => {
  // Read first, because the end of the session clears it.
  const { streamDuration: duration } = GoogleCastMediaState$.value;
  await command('reset');
  const track = CurrentTrackObservable.value;
  if (!track || !trackHasPlace(track)) return;
  TrackPlayerProgress$.next({ position: getResumePosition(track.id), duration, buffered: 0 });
};

/** The newest request when the connection was lost. A newer one is about this phone. */
let lastBeforeLoss = getNewestRequest();
let lostAt = 0;

/**
 * Milliseconds. A lost session can end hours later, when nobody expects the sound any more: who has
 * left the house would suddenly hear the radio in the pocket.
 */
const EXPECTED = 3 * 60_000;

const handleCastState = (state: CastState): void => {
  const before = GoogleCastState$.value;
  const connected = state === 'connected';
  if (connected) keepLocalTrack();
  setConnection({ connected });
  // When a session ends, the phone takes the track back.
  const isLost = before.connected && !connected && before.connectionState === 'connected';
  if (!isLost) return;
  lastBeforeLoss = getNewestRequest();
  lostAt = Date.now();
  // A weak network is lost again and again, which must not end what plays here meanwhile.
  if (!getLocalTrack()) voidPromise(leaveOldPlace());
};

const handleStarted = async (session: CastSession): Promise<void> => {
  registerGoogleCastMediaUpdateListeners(session);
  const track = keepLocalTrack();
  const connected = getDeviceName(session, 'unknown').then((deviceName) =>
    setConnection({ connected: true, deviceName, connectionState: 'connected' }),
  );
  await (track ? moveToDevice(track, connected) : connected);
};

/** What the listener has gone on with here still has its old place on the device. */
const takePlaceAlong = async (): Promise<void> => {
  const track = CurrentTrackObservable.value;
  const isPaused = GoogleCastMediaState$.value.playerState === 'paused';
  if (track && trackHasPlace(track) && isPaused) await seekCastToTime(getResumePosition(track.id));
};

/** A track that was started on the phone while the connection was lost moves to the cast device. */
const handleResumed = async (session: CastSession): Promise<void> => {
  // A command from before the loss may never have arrived; the device's status tells.
  forgetCommands();
  setConnection({ track: null });
  const track = keepLocalTrack();
  // The app's start also leaves an audio paused here, which the listener hasn't gone on with.
  const isPausedHere = !lastBeforeLoss.isCurrent() && TrackPlayerState$.value.state === 'paused';
  const connected = handleInitialCastSession(session, 'unknown');
  if (track) {
    await moveToDevice(track, connected);
    return;
  }
  await connected;
  if (isPausedHere) await takePlaceAlong();
  await keepAsleep();
};

/** Continues on the phone at the cast device's position, playing or paused as before. */
const takeBack = async (wasConnected: boolean): Promise<void> => {
  const isExpected = wasConnected || (lastBeforeLoss.isCurrent() && Date.now() - lostAt < EXPECTED);
  const wasOn = !forgetCommands() && isCastSounding();
  const wasPlaying = wasOn && isExpected && !castSleep.isAwaited() && !IsRecording$.value;
  castSleep.end();
  const track = CurrentTrackObservable.value;
  setMedia({ playerState: 'idle' });
  // The listener may have gone on here while the connection was lost.
  if (!track || getLocalTrack()) return;
  // Another track starts in a moment; if it fails, this one waits at its place.
  if (NextTrackIsAwaited$.value) await leaveOldPlace();
  else if (wasPlaying) await runRequest((request) => playAndResumeTrackPLayer(track, 0, request));
  else if (trackIsStream(track)) await leaveOldPlace();
  else await cueTrack(track, getResumePosition(track.id));
};

const handleEnding = async (): Promise<void> => {
  ends += 1;
  unregisterMediaUpdateListeners();
  const { connected } = GoogleCastState$.value;
  // From now on the screens show what this phone does.
  setConnection({ connected: false, connectionState: 'connecting' });
  await takeBack(connected);
};

const handleEnded = async (): Promise<void> => {
  ends += 1;
  leaveMedia();
  // Most sessions report their end twice: "ending", then "ended".
  const { connected, connectionState } = GoogleCastState$.value;
  const isTakenBack = connectionState === 'connecting';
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

/**
 * Android tells nothing of the session while the app's window is closed. What became of it may have
 * happened hours ago, so the phone doesn't play on by itself if the session has ended.
 */
const catchUp = async (): Promise<void> => {
  if (GoogleCastState$.value.connectionState === 'notConnected') return;
  const [state, session] = await Promise.all([cast.getCastState(), cast.getCurrentSession()]);
  handleCastState(state);
  lostAt = 0;
  if (!session) await handleEnded();
  // A session out of reach has not ended, and may come back.
  else if (state === 'connected') await handleResumed(session);
};

export const useGoogleCastSession = (): void => {
  useEffect(() => {
    const listeners = registerGoogleCastSessionListeners();
    voidPromise(catchUp());
    return () => listeners.remove();
  }, []);
};
