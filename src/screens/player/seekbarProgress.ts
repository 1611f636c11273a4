import {
  BehaviorSubject,
  combineLatest,
  debounceTime,
  distinctUntilChanged,
  filter,
  map,
  merge,
  NEVER,
  type Observable,
  skip,
  switchMap,
  take,
} from 'rxjs';
import {
  CurrentTrackObservable,
  PlayerDelay$,
  PlayerProgress$,
  PlayerState$,
} from '@/player/subjects';
import { isUsable, toFraction } from './seekFraction';

/**
 * Position of the seek bar, from 0 to 1. It follows the player even while no seek bar is mounted,
 * because the mini player's line shows the same.
 */
export const SeekbarProgressObservable = new BehaviorSubject(0);

type Drag = {
  /** Where the thumb was before. */
  from: number;
  /** False once the thumb is released, and the player only has to follow. */
  isHeld: boolean;
};

/** Until it ends, the player's reports are ignored. */
export const Drag$ = new BehaviorSubject<Drag | null>(null);

/** Where the thumb was released. It stays there until the player's second report. */
let released: number | null = null;

/** For a jump that follows a drag, so that the thumb goes on with the player. */
export const forgetDrag = (): void => {
  released = null;
};

const QUIET_MS = 200;

const playerFraction$: Observable<number> = combineLatest({
  track: CurrentTrackObservable,
  progress: PlayerProgress$,
  delay: PlayerDelay$,
  state: PlayerState$,
}).pipe(
  map(({ progress, ...report }) => ({ ...report, ...progress })),
  filter(isUsable),
  map(toFraction),
);

/** The bar of the next audio appears with its thumb in place, not where the last one's stood. */
const firstFraction$ = PlayerProgress$.pipe(
  map(({ duration }) => duration > 0),
  distinctUntilChanged(),
  skip(1),
  switchMap(() => playerFraction$.pipe(take(1))),
);

const thumb$ = merge(
  firstFraction$,
  playerFraction$.pipe(distinctUntilChanged(), debounceTime(QUIET_MS)),
);

// Begins anew after each drag, so that a short one is followed by a report as well.
Drag$.pipe(switchMap((drag) => (drag ? NEVER : thumb$))).subscribe((fraction) => {
  // An audio that was dragged to its end is at its beginning again by now.
  SeekbarProgressObservable.next(fraction === 0 ? 0 : (released ?? fraction));
  forgetDrag();
});

export const beginDrag = (): void =>
  Drag$.next({ from: SeekbarProgressObservable.value, isHeld: true });

export const moveThumb = (value: number): void => {
  released = value;
  SeekbarProgressObservable.next(value);
};

/** Keeps the thumb where it was released until the player has followed. */
export const releaseThumb = async (follow: Promise<void>): Promise<void> => {
  const drag = { from: SeekbarProgressObservable.value, isHeld: false };
  Drag$.next(drag);
  try {
    await follow;
  } finally {
    // On a slow connection the listener may already be dragging the thumb again.
    if (Drag$.value === drag) Drag$.next(null);
  }
};

export const cancelDrag = (): void => {
  const drag = Drag$.value;
  if (!drag?.isHeld) return;
  forgetDrag();
  SeekbarProgressObservable.next(drag.from);
  Drag$.next(null);
};
