import { _update } from '@radio/submissions/update';
import { useEffect } from 'react';
import { useSubject } from './useSubject';

export { reportUpdate } from '@radio/submissions/update';

const resetUpdateStatus = (): void => _update.next(false);

/**
 * Whether new messages wait for the listener. `isSuppressed`: the caller shows the messenger
 * itself. Once it no longer does, what came in the meantime has been seen.
 */
export const useMessengerIsUpdated = (isSuppressed = false) => {
  useEffect(() => {
    if (!isSuppressed) resetUpdateStatus();
  }, [isSuppressed]);
  return { update: useSubject(_update) && !isSuppressed, resetUpdateStatus };
};
