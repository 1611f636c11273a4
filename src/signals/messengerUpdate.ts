import { _update } from '@radio/submissions/update';
import { useEffect } from 'react';
import { RouteObservable } from './navigation';
import { useObservable } from './useObservable';

/** Whether the listener is in the chat, which can also lie above the pages of another tab. */
export const isInChat = (route = RouteObservable.value): boolean =>
  route?.name === 'QuasslMessenger';

const resetUpdateStatus = (): void => _update.next(false);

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
