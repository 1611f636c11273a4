import { handleError, voidPromise } from '@radio/toolkit';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { isQuasslUserRegistered, sendQuasslRegister } from '@/api/messenger';
import { station } from '@/config/buildConstants';
import { getMessengerScreenTexts, getQuasslEndspoints } from '@/config/getters';
import { deviceFacts } from '@/platform/deviceFacts';
import { dialogs } from '@/platform/dialogs';
import { updatePushSubscriptions } from '@/push/registration';
import { selectSubscriptions } from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { scanDeliveredPins } from './scanDeliveredPins';

const SCAN_AFTER_MS = 1000;
const PATIENCE_MS = 10_000;

const TITLE = 'Fehler';
const REQUEST_FAILED = 'Es ist ein Fehler aufgetreten. Bitte versuchen Sie es später erneut.';
const OTHER_WAY = 'Via E-Mail anmelden';

/** The push token of this device: the stored one, or a new one. */
const getToken = async (isRenewed: boolean): Promise<string> => {
  const { token } = selectSubscriptions(store.getState()).pushToken;
  if (token && !isRenewed) return token;
  return new Promise((resolve, reject) => {
    updatePushSubscriptions(resolve).catch(reject);
  });
};

/**
 * Requests a code that arrives as a notification and is checked automatically. If that succeeds,
 * the new account opens the chat; only failures are handled here.
 */
export const useRegistration = (onOtherWay: () => void) => {
  const navigation = useNavigation();
  const [isRegistrationLoading, setLoading] = useState(false);
  /** An error that occurred while the listener was on another page. */
  const [missedError, setMissedError] = useState('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const attempt = useRef(0);

  useEffect(() => () => clearTimeout(timer.current), []);

  const fail = (text: string, buttons?: Parameters<typeof dialogs.alert>[2]): void => {
    attempt.current += 1;
    clearTimeout(timer.current);
    setLoading(false);
    if (isQuasslUserRegistered(store.getState())) return;
    if (navigation.isFocused()) dialogs.alert(TITLE, text, buttons);
    else setMissedError(text);
  };

  const timeoutForRegistration = (): void => {
    clearTimeout(timer.current);
    timer.current = setTimeout(
      () =>
        fail(getMessengerScreenTexts().quasslRegistrationError, [
          { text: 'OK' },
          { text: OTHER_WAY, onPress: onOtherWay },
        ]),
      PATIENCE_MS,
    );
  };

  /** `isRenewed`: the listener has only now allowed notifications. */
  const requestPin = async (isRenewed = false): Promise<void> => {
    attempt.current += 1;
    const own = attempt.current;
    setMissedError('');
    setLoading(true);
    // Limits the waiting time, because the token or the answer may never arrive.
    timeoutForRegistration();
    try {
      const token = await getToken(isRenewed);
      if (own !== attempt.current) return;
      await sendQuasslRegister(getQuasslEndspoints().requestAuthPin.path, station, token);
      if (own !== attempt.current) return;
      timeoutForRegistration();
      if (deviceFacts.os === 'ios')
        setTimeout(() => voidPromise(scanDeliveredPins()), SCAN_AFTER_MS);
    } catch (error) {
      if (own === attempt.current) fail(REQUEST_FAILED);
      handleError(error, {
        topic: 'Messenger:Quassl:registration',
        extra: { file: 'QuasslMessengerPrivacy', location: 'registration - sendQuasslRegister' },
      });
    }
  };

  return { isRegistrationLoading, missedError, requestPin };
};
