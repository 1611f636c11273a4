import { handleError } from '@radio/toolkit';
import { BehaviorSubject, filter, merge, type Subscription, take, timer } from 'rxjs';
import { pause } from './facade';
import { PlayerProgress$ } from './subjects';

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

/**
 * Pauses after so many seconds. A sleeping phone holds timers back, but not the player: its
 * progress tells the time as well.
 */
export const setSleeptimer = (seconds: number): void => {
  const end = Date.now() + seconds * 1000;
  running?.unsubscribe();
  SleeptimerValue$.next(seconds);
  running = merge(timer(seconds * 1000), PlayerProgress$.pipe(filter(() => Date.now() >= end)))
    .pipe(take(1))
    .subscribe(fallAsleep);
};
