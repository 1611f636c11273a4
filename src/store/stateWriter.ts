import { handleError } from '@radio/toolkit';

const INTERVAL_MS = 1000;

/**
 * Writes the state at most once a second: during playback it changes several times a second and
 * may contain a hundred documents. It is serialised only when it is written.
 */
export const createStateWriter = (
  save: (key: string, text: string) => Promise<void>,
  /** Called before each write; it can still schedule a newer state. */
  prepare: () => Promise<void>,
) => {
  let pending: { key: string; tree: unknown } | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isFailing = false;
  let last = Promise.resolve();

  const write = async (): Promise<void> => {
    clearTimeout(timer);
    timer = undefined;
    if (!pending) return;
    let written = pending;
    try {
      await prepare();
      written = pending;
      pending = undefined;
      await save(written.key, JSON.stringify(written.tree));
      isFailing = false;
    } catch (error) {
      // Kept for the next attempt: after the next change, or when the listener leaves the app.
      pending ??= written;
      // Reported only once, because a full storage would fail every second.
      if (!isFailing) handleError(error, { topic: 'store:write', level: 'error' });
      isFailing = true;
    }
  };

  /**
   * Writes one state after the other, so that a slow write can't overwrite a newer state. Resolves
   * to whether the device has the latest state.
   */
  const flush = async (): Promise<boolean> => {
    last = last.then(write);
    await last;
    return !isFailing;
  };

  return {
    flush,
    schedule: (key: string, tree: unknown): void => {
      pending = { key, tree };
      timer ??= setTimeout(() => void flush(), INTERVAL_MS);
    },
  };
};
