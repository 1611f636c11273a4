import { useSyncExternalStore } from 'react';
import { BehaviorSubject } from 'rxjs';

/** Raised when new messages wait for the listener; cleared by looking at the messenger. */
export const MessengerUpdate$ = new BehaviorSubject(false);

export const reportUpdate = (): void => MessengerUpdate$.next(true);
const resetUpdateStatus = (): void => MessengerUpdate$.next(false);

const subscribe = (onChange: () => void): (() => void) => {
  const subscription = MessengerUpdate$.subscribe(onChange);
  return () => subscription.unsubscribe();
};
const getValue = (): boolean => MessengerUpdate$.value;

/** `isSuppressed`: the caller shows the messenger itself. */
export const useMessengerIsUpdated = (isSuppressed = false) => {
  const isUpdated = useSyncExternalStore(subscribe, getValue, getValue);
  return { update: isUpdated && !isSuppressed, resetUpdateStatus };
};
