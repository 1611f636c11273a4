/** After this time the listener is told that no answer has come. */
export const PATIENCE_MS = 30_000;
