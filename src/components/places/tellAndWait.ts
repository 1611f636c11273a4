import { voidPromise } from '@radio/toolkit';
import { tellIfNotStored } from '@/library/announce';
import { accessibility } from '@/platform/accessibility';
import { showSnackbar } from '@/signals/snackbar';

const NOTICE_MS = 3000;
/** Time for the screen reader to finish before the page changes. */
const ANNOUNCEMENT_MS = 4000;

/** Resolves at once if there is no screen reader. */
export const announceAndWait = async (text: string): Promise<void> => {
  if (!(await accessibility.isScreenReaderEnabled())) return;
  accessibility.announce(text);
  await new Promise((resolve) => setTimeout(resolve, ANNOUNCEMENT_MS));
};

/** Confirms a stored change on the screen, and waits until a screen reader has read it out. */
export const tellAndWait = (text: string): Promise<void> => {
  showSnackbar(text, { intent: 'info', duration: NOTICE_MS, isSpoken: true });
  voidPromise(tellIfNotStored());
  return announceAndWait(text);
};
