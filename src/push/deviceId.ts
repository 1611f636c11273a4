import { fastStorage } from '@/platform/storage';

const KEY = 'pushDeviceId';

/** Version 4: random but for the two digits that say so. */
const createId = (): string =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor(Math.random() * 16);
    return (place === 'x' ? digit : (digit % 4) + 8).toString(16);
  });

let id: string | undefined;

/** Tells this device from the listener's others; made once and kept. */
export const getDeviceId = (): string => {
  if (id) return id;
  id = fastStorage.getString(KEY) ?? createId();
  try {
    fastStorage.set(KEY, id);
  } catch {
    // A full storage: the next start takes another one.
  }
  return id;
};
