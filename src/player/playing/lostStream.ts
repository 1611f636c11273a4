import { voidPromise } from '@radio/toolkit';
import { appState } from '@/platform/appState';
import type { AppStateStatus } from '@/platform/appState/types';
import { audioPlayer } from '@/platform/audio';
import { trackStopsOnPause } from '@/player/predicates';
import {
  CurrentTrackObservable,
  FellAsleep$,
  GoogleCastState$,
  isWanted,
  TrackPlayerState$,
} from '@/player/subjects';
import { getHasInetConnection } from '@/signals/connectivity';
import { selectHeadlessState } from '@/store/slices/videoPlayerRegistrySlice';
import { store } from '@/store/store';
import { togglePlay } from './facade';
import { getNewestRequest, type PlayRequest } from './playRequest';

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

/** The request whose track was heard last. */
let heard: PlayRequest | undefined;
/** Where the listener was when that track fell silent, when, and the tries to play it since. */
let lost: { state: AppStateStatus; at: number; tries: number } | undefined;
let nextTry: ReturnType<typeof setTimeout> | undefined;

const forget = (): void => {
  lost = undefined;
  clearTimeout(nextTry);
};

/** Without a connection, its return brings the next try. */
const tryAgain = async (): Promise<void> => {
  if (await getHasInetConnection()) await resumeLostStream();
};

TrackPlayerState$.subscribe(({ state }) => {
  if (state === 'playing') {
    heard = getNewestRequest();
    forget();
  }
  // The app itself stops a stream on an iPhone that receives no data.
  if (!heard?.isCurrent() || (state !== 'error' && state !== 'stopped')) return;
  lost ??= { state: appState.getCurrent(), at: Date.now(), tries: 0 };
  clearTimeout(nextTry);
  const seconds = FIRST_WAIT * 2 ** lost.tries * (0.5 + Math.random());
  nextTry = setTimeout(() => voidPromise(tryAgain()), seconds * 1000);
});
FellAsleep$.subscribe(forget);
// Who has left the app, or comes back to it, doesn't expect sound any more.
appState.subscribe((state) => {
  if (state !== lost?.state) forget();
});
audioPlayer.on('otherTab', forget);

/** The listener has been told about the fault, and each further try would tell it again. */
export const isTriedAgain = (): boolean =>
  lost !== undefined && lost.tries > 0 && heard?.isCurrent() === true;

/**
 * Plays a stream again that a fault of the network or its server has ended: a radio in the kitchen
 * has nobody at hand who presses play. Any request of the listener since then takes precedence.
 */
export const resumeLostStream = async (): Promise<void> => {
  const track = CurrentTrackObservable.value;
  const isExpected = lost && Date.now() - lost.at < EXPECTED[lost.state] * 60_000;
  const isReplaced =
    GoogleCastState$.value.connected || selectHeadlessState(store.getState()).source !== undefined;
  if (!lost || !isExpected || isReplaced || !heard?.isCurrent() || !trackStopsOnPause(track)) {
    forget();
    return;
  }
  // Timer and connection can both ask for a try.
  if (!track || isWanted(track.id)) return;
  lost.tries += 1;
  const start = togglePlay(track, { stopOnPause: true, resetTrack: true, forceStart: true });
  heard = getNewestRequest();
  await start;
};
