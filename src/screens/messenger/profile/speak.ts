import { accessibility } from '@/platform/accessibility';
import { showSnackbar } from '@/signals/snackbar';
import { selectIsScreenReaderEnabled } from '@/store/slices/tempSlice';
import { store } from '@/store/store';

const SNACKBAR_MS = 3000;

/** By then the screen reader has said what the listener has just pressed. */
export const SPOKEN_AFTER_MS = 4000;

/** For whoever hears the app; the others have seen it. */
export const speakLater = (text: string, delay = SPOKEN_AFTER_MS): void => {
  if (!selectIsScreenReaderEnabled(store.getState())) return;
  setTimeout(() => accessibility.announce(text), delay);
};

export const showSuccess = (text = '', duration = SNACKBAR_MS): void =>
  showSnackbar(text, { intent: 'success', duration });

export const showInputError = (text: string): void => {
  showSnackbar(text, { intent: 'error', duration: SNACKBAR_MS });
  speakLater(text, SNACKBAR_MS);
};
