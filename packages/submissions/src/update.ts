import { BehaviorSubject } from 'rxjs';

/** Something new waits for the listener. Whoever shows the messenger clears it. */
export const _update = new BehaviorSubject(false);

export const reportUpdate = (): void => _update.next(true);
