import { appState } from '@/platform/appState';
import type { AppStateStatus } from '@/platform/appState/types';
import { trackStopsOnPause } from '@/player/predicates';
import { CurrentTrackObservable, FellAsleep$, TrackPlayerState$ } from '@/player/subjects';
import { selectHeadlessState } from '@/store/slices/videoPlayerRegistrySlice';
import { store } from '@/store/store';
import { togglePlay } from './facade';
import { getNewestRequest, type PlayRequest } from './playRequest';

/**
 * Minutes. Later, nobody expects the sound any more: a router that rests at night must not wake the
 * house. Who had left the app soon listens to another one, which can't be seen from here.
 */
const EXPECTED: Record<AppStateStatus, number> = { active: 15, inactive: 3, background: 3 };

/** The request whose track was heard last. */
let heard: PlayRequest | undefined;
/** Where the listener was when that track failed, and when. */
let lost: { state: AppStateStatus; at: number } | undefined;

const forget = (): void => (lost = undefined);

TrackPlayerState$.subscribe(({ state }) => {
  if (state === 'playing') heard = getNewestRequest();
  if (state === 'error') lost = { state: appState.getCurrent(), at: Date.now() };
});
FellAsleep$.subscribe(forget);
// Who has left the app, or comes back to it, doesn't expect sound any more.
appState.subscribe((state) => {
  if (state !== lost?.state) forget();
});

/**
 * Plays a stream again that a lost connection has ended: a radio in the kitchen has nobody at hand
 * who presses play. Any request of the listener since then takes precedence.
 */
export const resumeLostStream = async (): Promise<void> => {
  const track = CurrentTrackObservable.value;
  const isExpected = lost && Date.now() - lost.at < EXPECTED[lost.state] * 60_000;
  const isLost = isExpected && heard?.isCurrent();
  const isVideoOpen = selectHeadlessState(store.getState()).source !== undefined;
  forget();
  if (!isLost || isVideoOpen || !track || !trackStopsOnPause(track)) return;
  const start = togglePlay(track, { stopOnPause: true, resetTrack: true, forceStart: true });
  // If this start comes too early, the next connection brings another one.
  heard = getNewestRequest();
  await start;
};
