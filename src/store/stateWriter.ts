import { handleError } from '@radio/toolkit';

const INTERVAL_MS = 1000;

/** Characters. A full play history is shorter; only some hundred downloads make a state so long. */
const LONG = 600_000;

/** A long state blocks a slow phone for a moment, and would fill gigabytes in an hour's playback. */
const LONG_INTERVAL_MS = 10_000;

/**
 * Writes the state at most once a second: during playback it changes several times a second and
 * may contain a hundred documents. It is serialised only when it is written.
 */
export const createStateWriter = (
  getState: () => object,
  save: (key: string, text: string) => Promise<void>,
  /** Called before each write. It can still change the state; without a key, the write waits. */
  prepare: () => Promise<string | undefined>,
) => {
  let isChanged = false;
  let isStopped = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isFailing = false;
  let interval = INTERVAL_MS;
  let last = Promise.resolve();

  const write = async (): Promise<void> => {
    clearTimeout(timer);
    timer = undefined;
    if (!isChanged || isStopped) return;
    try {
      const key = await prepare();
      if (!key) return;
      isChanged = false;
      const text = JSON.stringify(getState());
      interval = text.length > LONG ? LONG_INTERVAL_MS : INTERVAL_MS;
      await save(key, text);
      isFailing = false;
    } catch (error) {
      // Tried again after the next change, or when the listener leaves the app.
      isChanged = true;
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
    /** Writes nothing more. Resolves when a write that has begun is over. */
    stop: async (): Promise<void> => {
      isStopped = true;
      await last;
    },
    /** Call this after each change. */
    schedule: (): void => {
      isChanged = true;
      timer ??= setTimeout(() => void flush(), interval);
    },
  };
};
