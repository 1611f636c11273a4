import { BehaviorSubject } from 'rxjs';

/** True if there are new messages. The messenger's page resets it. */
export const _update = new BehaviorSubject(false);

export const reportUpdate = (): void => _update.next(true);
