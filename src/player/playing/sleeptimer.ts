import { handleError } from '@radio/toolkit';
import { BehaviorSubject, interval, map, merge, Observable, type Subscription, timer } from 'rxjs';
import { audioPlayer } from '@/platform/audio';
import { silenceTabs } from '@/platform/audio/silenceTabs';
import {
  FellAsleep$,
  getActivity,
  PlayerIsLoadingObservable,
  PlayerProgress$,
} from '@/player/subjects';
import { setSleeptimerEndTimestamp } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { pause } from './facade';

/** The chosen seconds while a timer runs, else null. */
export const SleeptimerValue$ = new BehaviorSubject<number | null>(null);

let running: Subscription | undefined;

const clear = (): void => {
  running?.unsubscribe();
  SleeptimerValue$.next(null);
};

/** Cancels the timer; playback continues. */
export const resetSleeptimer = (): void => {
  clear();
  audioPlayer.sleepAt(0);
};

const isOn = (): boolean => {
  const { isLoading, isPlaying } = getActivity();
  return isLoading || isPlaying;
};

const playerIsAwake$ = new Observable<void>((subscriber) => {
  const listener = audioPlayer.on('awake', () => subscriber.next());
  return () => listener.remove();
});

/** The clock of the timers stands still while a computer sleeps, so the time is checked as well. */
const CHECK_MS = 1000;

/** Playback that starts so soon after the end was requested earlier, so it is paused, too. */
const GRACE_MS = 1000;

/**
 * Browsers let a hidden tab look at the time only once a minute. One that looks later was frozen, and
 * by then another tab may play what was started the next morning.
 */
const TABS_GRACE_MS = 90_000;

/**
 * Pauses playback after the given seconds. A sleeping phone delays timers, so the player's events
 * check the time as well. A track that starts after the end is not paused.
 */
export const setSleeptimer = (seconds: number): void => {
  const steadyEnd = performance.now() + seconds * 1000;
  const firstEnd = Date.now() + seconds * 1000;
  let end = firstEnd;
  const isTimeUp = (): boolean => {
    // Who sets the clock back still wants to sleep after the same time. Set forward, it looks like
    // that of a device that has slept.
    const latest = Date.now() + steadyEnd - performance.now();
    if (end > latest + CHECK_MS) {
      end = latest;
      store.dispatch(setSleeptimerEndTimestamp(end));
      audioPlayer.sleepAt(end);
    }
    return Date.now() >= end;
  };
  let wasOn = isOn();
  running?.unsubscribe();
  SleeptimerValue$.next(seconds);
  const reports$ = merge(
    playerIsAwake$,
    PlayerProgress$,
    PlayerIsLoadingObservable,
    interval(CHECK_MS),
  );
  running = merge(
    timer(seconds * 1000).pipe(map(() => true)),
    reports$.pipe(map(isTimeUp)),
  ).subscribe((isOver) => {
    if (!isOver) {
      wasOn = isOn();
      return;
    }
    // Reset before the pause, so that a new timer set during the pause isn't cancelled.
    clear();
    // What was started before the clock was set back still counts as earlier.
    FellAsleep$.next(firstEnd);
    // Only one tab plays at a time, and it may be another one.
    if (!isOn() && Date.now() < end + TABS_GRACE_MS) silenceTabs('asleep');
    if (!wasOn && Date.now() > end + GRACE_MS) return;
    pause().catch((error: unknown) => handleError(error, { topic: 'sleeptimer:pause' }));
  });
  audioPlayer.sleepAt(end);
};
