import { interval, share } from 'rxjs';
import { type Readable } from './useSubject';

const SECOND = 1000;

const second$ = interval(SECOND).pipe(share());

/**
 * Milliseconds since 1970, to the second. For `useSubject` with a selector: what depends on the
 * time of day then draws when its answer changes, not each second.
 */
export const clock: Readable<number> = {
  get value() {
    return Math.floor(Date.now() / SECOND) * SECOND;
  },
  subscribe: (onChange) => second$.subscribe(onChange),
};
