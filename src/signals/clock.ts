import { distinctUntilChanged, NEVER, Observable, share, switchMap, timer } from 'rxjs';
import { appState } from '@/platform/appState';
import { type AppStateStatus } from '@/platform/appState/types';
import { type Readable } from './useObservable';

const SECOND = 1000;

const isInFront$ = new Observable<boolean>((subscriber) => {
  const report = (state: AppStateStatus): void => subscriber.next(state !== 'background');
  report(appState.getCurrent());
  const subscription = appState.subscribe(report);
  return () => subscription.remove();
}).pipe(distinctUntilChanged());

/**
 * Nobody sees the time while the app is in the background. A device would wake up each second for it,
 * and all of them would ask for the new day's weather at midnight.
 */
const second$ = isInFront$.pipe(
  switchMap((isInFront) => (isInFront ? timer(0, SECOND) : NEVER)),
  share(),
);

/**
 * Milliseconds since 1970, rounded down to the second. Use it with `useObservableValue`, so
 * that a component redraws only when the selected value changes, not every second.
 */
export const clock: Readable<number> = {
  get value() {
    return Math.floor(Date.now() / SECOND) * SECOND;
  },
  subscribe: (onChange) => second$.subscribe(onChange),
};
