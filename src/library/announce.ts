import { handleError } from '@radio/toolkit';
import { accessibility } from '@/platform/accessibility';
import { showSnackbar } from '@/signals/snackbar';
import { storeNow } from '@/store/store';

const MESSAGE_MS = 3000;

const NOT_STORED = 'Der Speicher ist voll: Die Änderung bleibt nur, bis die App beendet wird.';

/** Reports a change by screen reader if one is on, otherwise as a message on the screen. */
const announce = async (change: string): Promise<void> => {
  const isStored = await storeNow();
  const text = isStored ? change : NOT_STORED;
  if (await accessibility.isScreenReaderEnabled()) accessibility.announce(text);
  else showSnackbar(text, { intent: isStored ? 'success' : 'error', duration: MESSAGE_MS });
};

export const announceChanges = (text: string): void => {
  announce(text).catch((error: unknown) =>
    handleError(error, { topic: 'favoritesHelper:announceChanges' }),
  );
};

export const showFailure = (text: string | undefined): void =>
  showSnackbar(text ?? '', { intent: 'error', duration: MESSAGE_MS });
