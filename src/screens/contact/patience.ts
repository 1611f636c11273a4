/** Nobody waits longer for an answer: by then the listener should hear that none has come. */
export const PATIENCE_MS = 30_000;
