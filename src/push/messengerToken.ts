/*
 * Hands a push token to the messenger's server for an account registered by mail, then clears the
 * mail flags in the store. It does nothing for other accounts, and a failure ends in an alert
 * instead of a rejection.
 */
import { sliceQuasslUserId } from '@radio/messenger/state';
import { handleError } from '@radio/toolkit';
import { getMessengerScreenTexts, getQuasslEndspoints } from '@/config/getters';
import { dialogs } from '@/platform/dialogs';
import {
  selectIsQuasslRegisteredViaMail,
  updateQuasslRegisteredViaMail,
  updateRegisterMethodEMailChecked,
} from '@/store/slices/messengerProfileSlice';
import { store } from '@/store/store';

/**
 * An account that was registered by mail has no push token. With a token it works like an account
 * that was registered by push.
 */
export const giveTokenToMessenger = async (token: string): Promise<void> => {
  const userId = sliceQuasslUserId(store.getState());
  if (!userId || !selectIsQuasslRegisteredViaMail(store.getState())) return;
  try {
    const { sendQuasslUpdatePushRegister } = await import('@/api/messenger');
    await sendQuasslUpdatePushRegister(getQuasslEndspoints().updateUserToken.path, userId, token);
    // Reached only after the request has succeeded. After a failure both flags stay as they were,
    // so the next call with a token tries again.
    store.dispatch(updateRegisterMethodEMailChecked(false));
    store.dispatch(updateQuasslRegisteredViaMail(false));
  } catch (error) {
    const { mailUpdatePushRegisterTitle, mailUpdatePushRegister } = getMessengerScreenTexts();
    dialogs.alert(mailUpdatePushRegisterTitle, mailUpdatePushRegister);
    handleError(error, { topic: 'pushNotificationHelper:initializePushRegistration:onRegister' });
  }
};
