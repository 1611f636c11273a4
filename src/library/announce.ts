import { handleError } from '@radio/toolkit';
import { accessibility } from '@/platform/accessibility';
import { showSnackbar, type SnackbarIntent } from '@/signals/snackbar';
import { selectIsScreenReaderEnabled } from '@/store/slices/tempSlice';
import { persistor, store } from '@/store/store';

const MESSAGE_MS = 3000;

/** Browsers also lock the storage, for listeners who allow no site to keep data. */
const NOT_STORED =
  'Der Speicher ist voll oder gesperrt: Die Änderung bleibt nur, bis die App beendet wird.';

/** Speaks the text if a screen reader is on, otherwise shows it as a message on the screen. */
export const tell = (text: string, intent: SnackbarIntent): void => {
  // Asking the phone takes a moment, in which the reason of a refusal would already come.
  if (selectIsScreenReaderEnabled(store.getState())) accessibility.announce(text);
  else showSnackbar(text, { intent, duration: MESSAGE_MS });
};

/** Resolves to false if the listener's changes can't be stored, which the listener is told. */
export const tellIfNotStored = async (storing = persistor.flush()): Promise<boolean> => {
  const isStored = await storing;
  if (!isStored) tell(NOT_STORED, 'error');
  return isStored;
};

const announce = async (change: string): Promise<void> => {
  const storing = persistor.flush();
  // Storing takes longer than a refused download, whose message must come last. If it fails, its
  // own message takes this one's place, usually before that can be seen.
  tell(change, 'success');
  await tellIfNotStored(storing);
};

export const announceChanges = (text: string): void => {
  announce(text).catch((error: unknown) =>
    handleError(error, { topic: 'favoritesHelper:announceChanges' }),
  );
};
