import { voidPromise } from '@radio/toolkit';
import { appState } from '@/platform/appState';
import type { AppStateStatus } from '@/platform/appState/types';
import { audioPlayer } from '@/platform/audio';
import { hasEnded } from '@/platform/audio/playlist';
import type { AudioProgress } from '@/platform/audio/types';
import { deviceFacts } from '@/platform/deviceFacts';
import { trackIsEndless } from '@/player/predicates';
import {
  CurrentTrackObservable,
  FellAsleep$,
  GoogleCastState$,
  isWanted,
  PlayerDelay$,
  TrackPlayerProgress$,
  TrackPlayerState$,
} from '@/player/subjects';
import { getHasInetConnection } from '@/signals/connectivity';
import { playAndResume } from './facade';
import { getNewestRequest, type PlayRequest } from './playRequest';
import { AVTrackState, reportPlayerEvent } from './trackerEvents';

/**
 * Minutes. Later, nobody expects the sound any more: a router that rests at night must not wake the
 * house. Who had left the app soon listens to another one, which can't be seen from here.
 */
const EXPECTED: Record<AppStateStatus, number> = { active: 15, inactive: 3, background: 3 };

/**
 * Seconds until the first new try; each further one waits twice as long. They vary by half, because
 * a server that comes back must not meet all its listeners at once.
 */
const FIRST_WAIT = 10;

/**
 * Milliseconds. Sound that breaks off again sooner hasn't ended the fault: a server whose encoder
 * stands still sends its last seconds at each try.
 */
const STEADY = 60_000;

/**
 * Seconds from the beginning of a fault until the sound counts as lost. Who had gone back in a live
 * stream rather hears some of them twice than misses any.
 */
const UNNOTICED = 60;

/**
 * Seconds. On phones, each gap in the connection leaves the listener further behind live. Only who is
 * further behind than that has gone back on purpose.
 */
const GONE_BACK = 300;

/** The request whose track was heard last. */
let heard: PlayRequest | undefined;
/** 0 while nothing is heard. */
let playingSince = 0;
/** When that track fell silent, and where the listener was then: in the app, and in the stream. */
let lost: { state: AppStateStatus; place: AudioProgress; at: number } | undefined;
/** To play that track again, since it was heard for long enough. */
let tries = 0;
let nextTry: ReturnType<typeof setTimeout> | undefined;

/** Call this when something else takes the place of the stream, although no request plays it. */
export const forgetLostStream = (): void => {
  lost = undefined;
  clearTimeout(nextTry);
};

/** Without a connection, its return brings the next try. */
const tryAgain = async (): Promise<void> => {
  if (await getHasInetConnection()) await resumeLostStream();
};

const noteSound = (): void => {
  if (!heard?.isCurrent()) tries = 0;
  // The fault was reported as a pause. A press would report the end of that pause itself.
  if (lost && tries > 0) reportPlayerEvent(AVTrackState.Resumed);
  heard = getNewestRequest();
  forgetLostStream();
};

const noteLoss = (): void => {
  lost ??= { state: appState.getCurrent(), place: TrackPlayerProgress$.value, at: Date.now() };
  clearTimeout(nextTry);
  // Phones hold the timers of an app in the background: this one would start the radio, and so turn
  // the next press on play into a stop, just when the listener opens the app.
  if (!deviceFacts.isBrowser && lost.state !== 'active') return;
  const seconds = FIRST_WAIT * 2 ** tries * (0.5 + Math.random());
  if (seconds < EXPECTED[lost.state] * 60) {
    nextTry = setTimeout(() => voidPromise(tryAgain()), seconds * 1000);
  }
};

TrackPlayerState$.subscribe(({ state }) => {
  if (playingSince > 0 && Date.now() - playingSince > STEADY) tries = 0;
  playingSince = state === 'playing' ? Date.now() : 0;
  if (state === 'playing') noteSound();
  // The app itself stops a stream on an iPhone that receives no data.
  else if (heard?.isCurrent() && (state === 'error' || state === 'stopped')) noteLoss();
});
FellAsleep$.subscribe(forgetLostStream);
// Who has left the app, or comes back to it, doesn't expect sound any more.
appState.subscribe((state) => {
  if (state !== lost?.state) forgetLostStream();
});
audioPlayer.on('otherTab', forgetLostStream);

/** What was heard last has broken off, and the listener hasn't asked for anything since. */
export const isExpectedBack = (): boolean => heard?.isCurrent() === true;

/** The listener has been told about the fault, and each further try would tell it again. */
export const isTriedAgain = (): boolean => tries > 0 && isExpectedBack();

/**
 * Plays a stream again that a fault of the network or its server has ended: a radio in the kitchen
 * has nobody at hand who presses play. Any request of the listener since then takes precedence.
 */
export const resumeLostStream = async (): Promise<void> => {
  const track = CurrentTrackObservable.value;
  const isOver = lost && track ? await hasEnded(track) : false;
  const silence = lost ? (Date.now() - lost.at) / 1000 : Infinity;
  const isReplaced = GoogleCastState$.value.connected || !heard?.isCurrent();
  const isExpected = lost && silence < EXPECTED[lost.state] * 60;
  if (!lost || !isExpected || isReplaced || !trackIsEndless(track)) {
    forgetLostStream();
    return;
  }
  // Timer and connection can both ask for a try.
  if (!track || isWanted(track.id)) return;
  tries += 1;
  if (isOver) {
    // What is left would play from its beginning. But its station may only be starting it anew.
    noteLoss();
    return;
  }
  const { position, duration } = lost.place;
  const wasBack = duration - position > GONE_BACK;
  // The time-shift window has moved on meanwhile. Who was near its start begins at live.
  const start = wasBack ? Math.max(position - silence - UNNOTICED, 0) : 0;
  const playing = playAndResume(track, start);
  heard = getNewestRequest();
  await playing;
  // An iPhone's player doesn't tell how far behind live it plays.
  const isUntold = deviceFacts.os === 'ios' && start > 0 && heard?.isCurrent();
  if (isUntold) PlayerDelay$.next(duration - start);
};
