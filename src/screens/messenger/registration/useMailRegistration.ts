import { handleError } from '@radio/toolkit';
import { useEffect, useRef, useState } from 'react';
import {
  isQuasslUserRegistered,
  sendQuasslEMailRegister,
  sendRegistrationCodeToQuassl,
} from '@/api/messenger';
import { getClientId, initClientId } from '@/api/submissions';
import { station } from '@/config/buildConstants';
import { getMessengerScreenTexts, getQuasslEndspoints } from '@/config/getters';
import { dialogs } from '@/platform/dialogs';
import { addInitialMessage } from '@/push/greeting';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  type MailRegistration,
  selectMessengerProfile,
  updateMailRegistration,
  updateProfileUpdated,
  updateQuasslRegisteredViaMail,
  updateRegisterMethodEMailChecked,
} from '@/store/slices/messengerProfileSlice';
import { store } from '@/store/store';
import { showSuccess, speakLater } from '../profile/feedback';

const file = 'QuasslMailRegistration';

const isRegistered = (): boolean => isQuasslUserRegistered(store.getState());

const getRegistration = (): MailRegistration =>
  selectMessengerProfile(store.getState()).mailRegistration;

const requestCode = async (address: string): Promise<void> => {
  // Right after the app has started there may be no client id yet.
  const clientId = getClientId() ?? (await initClientId());
  const { path } = getQuasslEndspoints().requestAuthPin;
  await sendQuasslEMailRegister(path, station, address, clientId);
};

/** An answer without an account also counts as a refusal. */
const checkCode = async (code: string): Promise<void> => {
  const { path } = getQuasslEndspoints().authenticatePin;
  await sendRegistrationCodeToQuassl(path, station, code);
  if (!isRegistered()) throw new Error('The code has brought no account');
};

const showConfirmation = (text: string, duration?: number): void => {
  showSuccess(text, duration);
  speakLater(text, 0);
};

/** Opens after the next step is drawn, because closing the alert returns the focus there. */
const showAlert = (title: string, message: string): void =>
  void setTimeout(() => dialogs.alert(title, message));

/** The steps of the registration by e-mail, kept while the listener reads the e-mail. */
export const useMailRegistration = () => {
  const dispatch = useAppDispatch();
  const { step, address } = useAppSelector(selectMessengerProfile).mailRegistration;
  const hasAccount = useAppSelector(isQuasslUserRegistered);
  const isRunning = useRef(false);
  const isOpen = useRef(true);
  const [isBusy, setBusy] = useState(false);

  const goTo = (next: MailRegistration['step']): void => {
    dispatch(updateMailRegistration({ step: next }));
  };

  /** Only one request at a time: the result of a second press would overwrite the first one. */
  const run = async (handler: string, act: () => Promise<void>, onFailure: () => void) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    try {
      await act();
    } catch (error) {
      // If the listener has left the page, the failure no longer matters.
      if (isOpen.current) onFailure();
      handleError(error, { topic: `${file}:${handler}`, extra: { file } });
    } finally {
      isRunning.current = false;
      setBusy(false);
    }
  };

  const onPressRequestEmailCode = (wanted: string): Promise<void> =>
    run(
      'onPressRequestEmailCode',
      async () => {
        dispatch(updateMailRegistration({ address: wanted }));
        await requestCode(wanted);
        showConfirmation(getMessengerScreenTexts().mailSnackBarMail, 9000);
        goTo('code');
      },
      () => {
        const { mailAlertMailTitle, mailAlertMail } = getMessengerScreenTexts();
        // Who has found the mail before goes on typing its code.
        if (getRegistration().step === step) goTo('mail');
        showAlert(mailAlertMailTitle, mailAlertMail);
      },
    );

  const onPressCheckCode = (code: string): Promise<void> =>
    run(
      'onPressCheckCode',
      async () => {
        await checkCode(code);
        addInitialMessage();
        showConfirmation(getMessengerScreenTexts().mailSnackBarCode);
        // Both at once, or the messenger would briefly show another page.
        dispatch(updateQuasslRegisteredViaMail(true));
        dispatch(updateProfileUpdated(true));
        // The page promises that the address is deleted after the registration.
        dispatch(updateMailRegistration({ step: 'mail', address: '' }));
      },
      () => {
        const { mailAlertCodeTitle, mailAlertCode } = getMessengerScreenTexts();
        goTo('newRequest');
        showAlert(mailAlertCodeTitle, mailAlertCode);
        if (!isRegistered()) dispatch(updateQuasslRegisteredViaMail(false));
      },
    );

  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  useEffect(() => {
    // The account may already exist: through an earlier code sent as a notification, or because the
    // app was closed before this step ended.
    if (hasAccount && !isBusy) dispatch(updateRegisterMethodEMailChecked(false));
  }, [hasAccount, isBusy, dispatch]);

  return {
    step,
    address,
    isBusy,
    onPressRequestEmailCode,
    onPressCheckCode,
    onPressNewRequestEmailCode: () => goTo('newRequest'),
    onPressChangeEmailAddress: () => goTo('mail'),
    onPressEnterCode: () => goTo('code'),
  };
};
