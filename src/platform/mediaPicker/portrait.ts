/** Pixels. */
export const PORTRAIT_SIZE = 300;

/** What the app knows a failure of the picker by. */
export const toPickerError = (code: string, cause?: unknown): Error & { code: string } =>
  Object.assign(new Error(code, { cause }), { code });
