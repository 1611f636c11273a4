import { type AsyncStorage } from '@/platform/storage/types';

const KEY = 'root.broken';
const SINCE_KEY = 'root.broken.since';

const MAX_AGE_MS = 30 * 24 * 60 * 60 * 1000;

/**
 * The stored text as it was when something in it could not be used, for a later repair. The first
 * one is kept: what is written after it lacks what was lost.
 */
export const createBrokenCopy = (storage: AsyncStorage) => {
  const exists = async (): Promise<boolean> => (await storage.getAllKeys()).includes(KEY);

  /** Whether there was one. */
  const drop = async (): Promise<boolean> => {
    if (!(await exists())) return false;
    await storage.removeItem(KEY);
    await storage.removeItem(SINCE_KEY);
    return true;
  };

  const dropOutdated = async (): Promise<void> => {
    if (!(await exists())) return;
    const since = await storage.getItem(SINCE_KEY);
    if (since === null) await storage.setItem(SINCE_KEY, `${Date.now()}`);
    else if (!(Date.now() - Number(since) < MAX_AGE_MS)) await drop();
  };

  const keep = async (text: string): Promise<void> => {
    await dropOutdated();
    if (await exists()) return;
    await storage.setItem(KEY, text);
    await storage.setItem(SINCE_KEY, `${Date.now()}`);
  };

  return { drop, dropOutdated, keep };
};
