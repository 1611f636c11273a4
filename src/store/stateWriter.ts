import { handleError } from '@radio/toolkit';
import { type AsyncStorage } from '@/platform/storage/types';

const INTERVAL_MS = 1000;

/**
 * Writes the state at most once a second: during playback it changes several times a second and
 * may hold a hundred whole documents. The text is made only when it is written.
 */
export const createStateWriter = (storage: AsyncStorage) => {
  let pending: { key: string; tree: unknown } | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isFailing = false;

  const write = async (): Promise<void> => {
    clearTimeout(timer);
    timer = undefined;
    if (!pending) return;
    const { key, tree } = pending;
    pending = undefined;
    try {
      await storage.setItem(key, JSON.stringify(tree));
      isFailing = false;
    } catch (error) {
      // A full storage would otherwise be reported every second.
      if (!isFailing) handleError(error, { topic: 'store:write', level: 'error' });
      isFailing = true;
    }
  };

  return {
    flush: write,
    schedule: (key: string, tree: unknown): void => {
      pending = { key, tree };
      timer ??= setTimeout(() => void write(), INTERVAL_MS);
    },
  };
};
