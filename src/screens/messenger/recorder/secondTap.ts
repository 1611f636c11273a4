const DOUBLE_TAP_MS = 400;

let isSent = false;

/**
 * Call this when a press sends something. The microphone then appears in the button's place, where
 * the second tap of a double tap would ask for a permission or record.
 */
export const noteSending = (): void => {
  isSent = true;
  setTimeout(() => {
    isSent = false;
  }, DOUBLE_TAP_MS);
};

export const isSecondTap = (): boolean => isSent;
