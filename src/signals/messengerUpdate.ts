import { BehaviorSubject } from 'rxjs';
import { useSubject } from './useSubject';

/** Raised when new messages wait for the listener; cleared by looking at the messenger. */
export const MessengerUpdate$ = new BehaviorSubject(false);

export const reportUpdate = (): void => MessengerUpdate$.next(true);
const resetUpdateStatus = (): void => MessengerUpdate$.next(false);

/** `isSuppressed`: the caller shows the messenger itself. */
export const useMessengerIsUpdated = (isSuppressed = false) => {
  return { update: useSubject(MessengerUpdate$) && !isSuppressed, resetUpdateStatus };
};
