import { handleError } from '@radio/toolkit';

const INTERVAL_MS = 1000;

/**
 * Writes the state at most once a second: during playback it changes several times a second and
 * may hold a hundred whole documents. The text is made only when it is written.
 */
export const createStateWriter = (
  save: (key: string, text: string) => Promise<void>,
  /** The last chance to schedule something newer. */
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
      // Without a further change, leaving the app is the next chance.
      pending ??= written;
      // A full storage would otherwise be reported every second.
      if (!isFailing) handleError(error, { topic: 'store:write', level: 'error' });
      isFailing = true;
    }
  };

  /** One after the other: a slow write must not end after a newer one. */
  const flush = (): Promise<void> => {
    last = last.then(write);
    return last;
  };

  return {
    flush,
    schedule: (key: string, tree: unknown): void => {
      pending = { key, tree };
      timer ??= setTimeout(() => void flush(), INTERVAL_MS);
    },
  };
};
