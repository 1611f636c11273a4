import { handleError } from '@radio/toolkit';
import {
  BehaviorSubject,
  filter,
  map,
  merge,
  pairwise,
  type Subscription,
  take,
  timer,
} from 'rxjs';
import { pause } from './facade';
import { PlayerProgress$, PlayerState$ } from './subjects';

/** The chosen seconds while a timer runs, else null. */
export const SleeptimerValue$ = new BehaviorSubject<number | null>(null);

let running: Subscription | undefined;

/** Ends the timer; what plays goes on. */
export const resetSleeptimer = (): void => {
  running?.unsubscribe();
  SleeptimerValue$.next(null);
};

const fallAsleep = (): void => {
  // Before the pause: a time chosen while it is under way has a timer of its own.
  resetSleeptimer();
  pause().catch((error: unknown) => handleError(error, { topic: 'sleeptimer:pause' }));
};

const isOn = (): boolean => PlayerState$.value.isPlaying || PlayerState$.value.isLoading;

/**
 * Pauses after so many seconds. A sleeping phone holds timers back, but not the player: its
 * progress tells the time as well. What begins only after that time is meant to be heard.
 */
export const setSleeptimer = (seconds: number): void => {
  const end = Date.now() + seconds * 1000;
  running?.unsubscribe();
  SleeptimerValue$.next(seconds);
  const wasOnAtEnd$ = PlayerProgress$.pipe(
    map(isOn),
    pairwise(),
    filter(() => Date.now() >= end),
    map(([wasOn]) => wasOn),
  );
  running = merge(timer(seconds * 1000).pipe(map(() => true)), wasOnAtEnd$)
    .pipe(take(1))
    .subscribe((wasOn) => (wasOn ? fallAsleep() : resetSleeptimer()));
};
