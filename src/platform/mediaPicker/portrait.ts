/** Pixels. */
export const PORTRAIT_SIZE = 300;

/** The app recognises the picker's errors by their `code`. */
export const toPickerError = (code: string, cause?: unknown): Error & { code: string } =>
  Object.assign(new Error(code, { cause }), { code });
