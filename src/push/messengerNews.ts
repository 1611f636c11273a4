import {
  isQuasslUserRegistered,
  sliceMessages,
  sliceMessagesLastUpdate,
} from '@radio/messenger/state';
import { reportUpdate } from '@radio/submissions/update';
import { voidPromise } from '@radio/toolkit';
import { station } from '@/config/buildConstants';
import { getQuasslEndspoints } from '@/config/getters';
import { type PushNotificationRecord } from '@/platform/push/types';
import { selectIsPrivacyChecked } from '@/store/slices/messengerProfileSlice';
import { store } from '@/store/store';
import { addInitialMessage } from './greeting';

const getLastUpdate = () => sliceMessagesLastUpdate(store.getState());

/** Fetches new messages of the editors, and shows a badge unless the listener is in the chat. */
const refresh = async (isReading: () => boolean): Promise<void> => {
  const { updateMessages } = await import('@/api/messenger');
  const before = getLastUpdate();
  await updateMessages(getQuasslEndspoints().getMessages.path);
  if (getLastUpdate() !== before && !isReading()) reportUpdate();
};

/**
 * Shows a badge for unread answers. Doesn't add them to the conversation, so that they are still
 * marked at the next start.
 */
export const markUnreadAnswers = async (isReading: () => boolean): Promise<void> => {
  // Everybody needs this import: the client cleans up what an earlier run of the app left.
  const { getMessages, sortMessages } = await import('@/api/messenger');
  const state = store.getState();
  // Without the listener's consent, the chat is closed.
  if (!isQuasslUserRegistered(state) || !selectIsPrivacyChecked(state) || isReading()) return;
  // After a failure, the next start or return to the app asks again.
  const answers = await getMessages(getQuasslEndspoints().getMessages.path).catch(() => []);
  const known = new Set(sliceMessages(store.getState()).map(({ _id }) => _id));
  const hasUnread = sortMessages(answers).some(({ _id }) => !known.has(_id));
  if (hasUnread && !isReading()) reportUpdate();
};

/** The notification may contain the PIN that completes a new registration. */
const checkPin = async (notification: PushNotificationRecord): Promise<void> => {
  const { readPinFromPushAndSendItToQuassl } = await import('@/api/messenger');
  const { path } = getQuasslEndspoints().authenticatePin;
  await readPinFromPushAndSendItToQuassl(path, station, notification);
};

export const handlePushNotificationQuassl = (
  notification: PushNotificationRecord,
  isReading: () => boolean,
): void => {
  if (isQuasslUserRegistered(store.getState())) {
    const topic = 'QuasslMessengerScreen:pushNotification:updateMessages';
    voidPromise(refresh(isReading), { topic });
  } else {
    voidPromise(checkPin(notification));
    addInitialMessage();
  }
};
