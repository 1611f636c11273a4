/*
 * Adds a studio message to a chat that holds nothing but its greeting. Storing it changes the
 * messages and runs the effect again, but the list then has two entries and the length check ends
 * that second run.
 */
import { setMessages, sliceMessages } from '@radio/messenger/state';
import { useEffect } from 'react';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { selectEndpointConfig } from '@/config/selectors';
import { createStudioMessage } from '@/push/greeting';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

const EARLIER_MS = 1000;

/** Tells returning listeners, before the greeting, why their chat starts anew. */
export const useMigrationMessage = (isWanted: boolean): void => {
  const dispatch = useAppDispatch();
  const messages = useAppSelector(sliceMessages);
  const { migrationMessage } = useAppSelector(selectMessengerScreenTexts);
  const studio = useAppSelector(selectEndpointConfig).ugcMessengerService.emptyRoom;

  useEffect(() => {
    const [greeting] = messages;
    if (!isWanted || !migrationMessage || !greeting || messages.length > 1) return;
    // A greeting from 12:00:05 gives 12:00:04, so the message counts as the older one.
    const createdAt = new Date(greeting.createdAt).getTime() - EARLIER_MS;
    const message = createStudioMessage('migrationMessage', migrationMessage, createdAt, studio);
    // The newer message comes first in this list, so the earlier one goes behind the greeting.
    dispatch(setMessages([greeting, message]));
  }, [isWanted, messages, migrationMessage, studio, dispatch]);
};
