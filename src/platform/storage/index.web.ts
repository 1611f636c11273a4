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
const read = (key: string): string | boolean | number | undefined => {
  try {
    const text = fast.get(key);
    return text === null ? undefined : (JSON.parse(text) as string | boolean | number);
  } catch {
    return undefined;
  }
};

const typed = <Value>(value: unknown, type: string): Value | undefined =>
  typeof value === type ? (value as Value) : undefined;

export const fastStorage: FastStorage = {
  has: (key) => read(key) !== undefined,
  getString: (key) => typed<string>(read(key), 'string'),
  getBoolean: (key) => typed<boolean>(read(key), 'boolean'),
  getNumber: (key) => typed<number>(read(key), 'number'),
  set: (key, value) => {
    fast.set(key, JSON.stringify(value));
    changes.emit('change', key);
  },
  remove: (key) => {
    fast.remove(key);
    changes.emit('change', key);
  },
  getAllKeys: () => fast.keys(),
  clear: () => {
    const keys = fast.keys();
    fast.clear();
    keys.forEach((key) => changes.emit('change', key));
  },
  onChange: (listener) => changes.on('change', listener),
};
