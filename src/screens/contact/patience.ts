/**
 * After this time the listener is told that no answer has come. In a file of its own, so that the
 * browser tests can import it without the app.
 */
export const PATIENCE_MS = 30_000;
