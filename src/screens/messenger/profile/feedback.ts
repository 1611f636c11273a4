import { accessibility } from '@/platform/accessibility';
import { showSnackbar } from '@/signals/snackbar';
import { selectIsScreenReaderEnabled } from '@/store/slices/tempSlice';
import { store } from '@/store/store';

const SNACKBAR_MS = 3000;

/** After this time the screen reader has finished reading the pressed button. */
export const SPOKEN_AFTER_MS = 4000;

/** For screen-reader users; others can see the result. */
export const speakLater = (text: string, delay = SPOKEN_AFTER_MS): void => {
  if (!selectIsScreenReaderEnabled(store.getState())) return;
  setTimeout(() => accessibility.announce(text), delay);
};

/** The caller speaks, because the words for screen readers differ. */
export const showSuccess = (text = '', duration = SNACKBAR_MS): void =>
  showSnackbar(text, { intent: 'success', duration, isSpoken: true });

export const showInputError = (text: string): void => {
  showSnackbar(text, { intent: 'error', duration: SNACKBAR_MS, isSpoken: true });
  speakLater(text, SNACKBAR_MS);
};
