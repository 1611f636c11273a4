import { handleError } from '@radio/toolkit';
import { BehaviorSubject, map, merge, Observable, Subject, type Subscription, timer } from 'rxjs';
import { audioPlayer } from '@/platform/audio';
import { pause } from './facade';
import { PlayerIsLoadingObservable, PlayerProgress$, PlayerState$ } from './subjects';

/** The chosen seconds while a timer runs, else null. */
export const SleeptimerValue$ = new BehaviorSubject<number | null>(null);

/** The time is up; for the video, which has a player of its own. */
export const FellAsleep$ = new Subject<void>();

let running: Subscription | undefined;

/** Ends the timer; what plays goes on. */
export const resetSleeptimer = (): void => {
  running?.unsubscribe();
  SleeptimerValue$.next(null);
};

const isOn = (): boolean =>
  PlayerState$.value.isPlaying || PlayerState$.value.isLoading || PlayerIsLoadingObservable.value;

const playerIsAwake$ = new Observable<void>((subscriber) => {
  const listener = audioPlayer.on('awake', () => subscriber.next());
  return () => listener.remove();
});

/** What begins within this time after the end was still asked for before it. */
const GRACE_MS = 1000;

/**
 * Pauses after so many seconds. A sleeping phone holds timers back, but not the player: its
 * reports tell the time as well. What begins only after that time is meant to be heard.
 */
export const setSleeptimer = (seconds: number): void => {
  const end = Date.now() + seconds * 1000;
  let wasOn = isOn();
  running?.unsubscribe();
  SleeptimerValue$.next(seconds);
  const reports$ = merge(playerIsAwake$, PlayerProgress$, PlayerIsLoadingObservable);
  running = merge(
    timer(seconds * 1000).pipe(map(() => true)),
    reports$.pipe(map(() => Date.now() >= end)),
  ).subscribe((isOver) => {
    if (!isOver) {
      wasOn = isOn();
      return;
    }
    // Before the pause: a time chosen while it is under way has a timer of its own.
    resetSleeptimer();
    FellAsleep$.next();
    if (!wasOn && Date.now() > end + GRACE_MS) return;
    pause().catch((error: unknown) => handleError(error, { topic: 'sleeptimer:pause' }));
  });
};
