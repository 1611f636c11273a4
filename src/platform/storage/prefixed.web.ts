import { deviceFacts } from '../deviceFacts';

const OWNER_KEY = 'app';

/**
 * On phones each station's app has its own storage. At one web address, all stations' apps share
 * localStorage: the first one's keys have no addition, because older versions wrote them so.
 */
const getAddition = (app: string): string => {
  try {
    const owner = localStorage.getItem(OWNER_KEY);
    if (owner === null) localStorage.setItem(OWNER_KEY, app);
    return owner === null || owner === app ? '' : `${app}:`;
  } catch {
    // The storage is full or blocked, which is reported when the app uses it.
    return '';
  }
};

/** Both storages share localStorage, so each has its own prefix and can be cleared separately. */
export const prefixed = (storage: string, app = deviceFacts.bundleId) => {
  const prefix = getAddition(app) + storage;

  /** The key without its prefix; undefined if it belongs elsewhere. */
  const getName = (key: string | null): string | undefined =>
    key?.startsWith(prefix) ? key.slice(prefix.length) : undefined;

  const keys = (): string[] => {
    const found: string[] = [];
    for (let index = 0; index < localStorage.length; index += 1) {
      const name = getName(localStorage.key(index));
      if (name !== undefined) found.push(name);
    }
    return found;
  };

  return {
    keys,
    getName,
    get: (key: string): string | null => localStorage.getItem(prefix + key),
    set: (key: string, value: string): void => localStorage.setItem(prefix + key, value),
    remove: (key: string): void => localStorage.removeItem(prefix + key),
    clear: (): void => keys().forEach((key) => localStorage.removeItem(prefix + key)),
  };
};
