import { handleError } from '@radio/toolkit';
import { accessibility } from '@/platform/accessibility';
import { showSnackbar } from '@/signals/snackbar';

const MESSAGE_MS = 3000;

/** Reports a change by screen reader if one is on, otherwise as a message on the screen. */
const announce = async (text: string): Promise<void> => {
  if (await accessibility.isScreenReaderEnabled()) accessibility.announce(text);
  else showSnackbar(text, { intent: 'success', duration: MESSAGE_MS });
};

export const announceChanges = (text: string): void => {
  announce(text).catch((error: unknown) =>
    handleError(error, { topic: 'favoritesHelper:announceChanges' }),
  );
};

export const showFailure = (text: string | undefined): void =>
  showSnackbar(text ?? '', { intent: 'error', duration: MESSAGE_MS });
