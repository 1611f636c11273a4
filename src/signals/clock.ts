import { interval, share } from 'rxjs';
import { type Readable } from './useObservable';

const SECOND = 1000;

const second$ = interval(SECOND).pipe(share());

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
