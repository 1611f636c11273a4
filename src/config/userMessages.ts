import {
  CustomError,
  type ErrorOptions,
  GENERIC_MESSAGE,
  GENERIC_TITLE,
  handleError,
  type UserMessage,
} from '@radio/toolkit';
import { BehaviorSubject } from 'rxjs';
import { dialogs } from '@/platform/dialogs';
import { hasConnection } from '@/signals/connectivity';
import { showSnackbar, type SnackbarIntent } from '@/signals/snackbar';
import { getDiscoverScreenTexts, getEbboConfig } from './getters';

/** Whether the listener and the station have switched crash reports on. */
export const UseSentryObservable = new BehaviorSubject(false);

export const showErrorAlert = (title = GENERIC_TITLE, message = GENERIC_MESSAGE): void =>
  dialogs.alert(title, message);

export const showErrorSnackbar = (
  message = GENERIC_MESSAGE,
  intent: SnackbarIntent = 'error',
): void => showSnackbar(message, { intent, duration: 0 });

export const showClipboardSnackbar = (): void =>
  showSnackbar(getDiscoverScreenTexts().clipboard, { intent: 'success', duration: 3000 });

/** Shows the error's message in a snackbar, if the error asks for one. */
export const handleUserMessage = (error: unknown): void => {
  if (error instanceof CustomError && error.skip?.snackBar === false) {
    showErrorSnackbar(error.userMessage?.message);
  }
};

/** Shows and reports the failure of something that the listener has started. */
export const tellAndReport = (error: unknown, options: ErrorOptions): void => {
  handleUserMessage(error);
  handleError(error, options);
};

export const handleUserMessageAsAlert = (error: unknown): void => {
  if (!(error instanceof CustomError) || error.skip?.alert !== false) return;
  const { title, message } = error.userMessage ?? {};
  if (title && message) showErrorAlert(title, message);
};

/** The station's configured message for a failure. */
export const getErrorMessageFromEbbo = (key: string): UserMessage => {
  const messages: Partial<Record<string, Partial<UserMessage>>> = getEbboConfig().errorMessages;
  // A station may leave out the title.
  if (messages[key]) return { title: '', message: '', ...messages[key] };
  const { title, message } = messages.default ?? {};
  return title && message ? { title, message } : { title: GENERIC_TITLE, message: key };
};

/** For something that could not be sent or loaded. */
export const showRequestFailure = (): void =>
  showErrorSnackbar(
    hasConnection() ? undefined : getErrorMessageFromEbbo('noInetConnection').message,
  );

/** Without a connection the station isn't at fault. */
export const showNoLivestreams = (): void =>
  showErrorSnackbar(
    getErrorMessageFromEbbo(hasConnection() ? 'noLivestreams' : 'noInetConnection').message,
  );
