import { _update } from '@radio/submissions/update';
import { useEffect } from 'react';
import { useObservable } from './useObservable';

export const resetUpdateStatus = (): void => _update.next(false);

/**
 * Whether there are unread messages. `isSuppressed` is true while the caller shows the messenger;
 * when it becomes false, the messages received in the meantime count as read.
 */
export const useMessengerIsUpdated = (isSuppressed = false) => {
  useEffect(() => {
    if (!isSuppressed) resetUpdateStatus();
  }, [isSuppressed]);
  return { update: useObservable(_update) && !isSuppressed, resetUpdateStatus };
};
