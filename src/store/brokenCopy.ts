import { type AsyncStorage } from '@/platform/storage/types';

const KEY = 'root.broken';
const SINCE_KEY = 'root.broken.since';

const MAX_AGE_MS = 30 * 24 * 60 * 60 * 1000;

/**
 * Keeps a copy of a stored state with invalid parts, for a later repair. Only the first copy is
 * kept, because later states no longer contain the lost parts.
 */
export const createBrokenCopy = (storage: AsyncStorage) => {
  const exists = async (): Promise<boolean> => (await storage.getAllKeys()).includes(KEY);

  /** Returns whether there was a copy. */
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
