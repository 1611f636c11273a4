import { Emitter } from '../shared/emitter';
import { prefixed } from './prefixed';
import type { AsyncStorage, FastStorage } from './types';

const slow = prefixed('async:');
const fast = prefixed('fast:');

/** The last text of each entry that this tab knows, to detect changes by other tabs. */
const known = new Map<string, string | null>();

// localStorage throws if it is full or blocked; `async` turns that into a rejected promise.
export const asyncStorage: AsyncStorage = {
  getItem: async (key) => {
    const text = slow.get(key);
    if (!known.has(key)) known.set(key, text);
    return text;
  },
  setItem: async (key, value) => {
    slow.set(key, value);
    known.set(key, value);
  },
  removeItem: async (key) => slow.remove(key),
  getAllKeys: async () => slow.keys(),
  clear: async () => slow.clear(),
  takeForeign: async (key) => {
    const last = known.get(key) ?? null;
    const text = slow.get(key);
    if (text === null || text === last) return undefined;
    known.set(key, text);
    return { known: last, text };
  },
};

const changes = new Emitter<{ change: string }>();

// Browsers report only the changes by other tabs.
globalThis.addEventListener?.('storage', ({ key }) => {
  const name = fast.getName(key);
  if (name !== undefined) changes.emit('change', name);
});

/** Values keep their type, as on phones: the text "true" isn't a boolean. */
const read = (key: string): unknown => {
  try {
    return JSON.parse(fast.get(key) ?? 'null');
  } catch {
    return undefined;
  }
};

export const fastStorage: FastStorage = {
  getString: (key) => {
    const value = read(key);
    return typeof value === 'string' ? value : undefined;
  },
  getBoolean: (key) => {
    const value = read(key);
    return typeof value === 'boolean' ? value : undefined;
  },
  set: (key, value) => {
    fast.set(key, JSON.stringify(value));
    changes.emit('change', key);
  },
  remove: (key) => {
    fast.remove(key);
    changes.emit('change', key);
  },
  clear: () => {
    const keys = fast.keys();
    fast.clear();
    keys.forEach((key) => changes.emit('change', key));
  },
  onChange: (listener) => changes.on('change', listener),
};
