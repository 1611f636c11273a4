import { Emitter } from '../shared/emitter';
import { prefixed } from './prefixed';
import type { AsyncStorage, FastStorage, ForeignText } from './types';

const slow = prefixed('async:');
const fast = prefixed('fast:');

/** The last text of each entry that this tab knows, to detect changes by other tabs. */
const known = new Map<string, string | null>();

/** The last text that this tab has written, and what it knew before. */
const written = new Map<string, { text: string; before: string | null }>();

const changes = new Emitter<{ change: string; overwritten: ForeignText & { key: string } }>();

// localStorage throws if it is full or blocked; `async` turns that into a rejected promise.
export const asyncStorage: AsyncStorage = {
  getItem: async (key) => {
    const text = slow.get(key);
    if (!known.has(key)) known.set(key, text);
    return text;
  },
  setItem: async (key, value) => {
    slow.set(key, value);
    written.set(key, { text: value, before: known.get(key) ?? null });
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
  onOverwritten: (key, listener) =>
    changes.on('overwritten', (foreign) => (foreign.key === key ? listener(foreign) : undefined)),
};

/**
 * A long text takes some 50 ms to reach the other tabs, which may write in the meantime. Then both
 * tabs have replaced the same text; an event that is only late has replaced an older one.
 */
const checkOverwritten = (key: string, { oldValue, newValue: text }: StorageEvent): void => {
  const own = written.get(key);
  if (!own || text === null || oldValue !== own.before || slow.get(key) !== own.text) return;
  changes.emit('overwritten', { key, known: own.before, text });
};

// Browsers report only the changes by other tabs.
globalThis.addEventListener?.('storage', (event) => {
  const name = fast.getName(event.key);
  if (name !== undefined) changes.emit('change', name);
  const slowName = slow.getName(event.key);
  if (slowName !== undefined) checkOverwritten(slowName, event);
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
