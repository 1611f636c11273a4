/*
 * Provides the Nitro modules: a key-value store kept in the browser's localStorage, and the
 * compressor. `install` has to run first, since it puts the proxy on the global object. The proxy
 * then looks up a factory by name and returns a fresh object for each request. Stores made this
 * way share their data through localStorage, but each has its own listeners.
 */
import { createCompressor } from './media';
import type { Global } from '../engine/globals';

/** The store that answers at once. */
const createStore = () => {
  const listeners = new Set<(key: string) => void>();
  // The prefix keeps the store's keys apart from others in localStorage, so listing and clearing
  // touch nothing else. Its five characters are what `keys` cuts off again.
  const name = (key: string): string => `fast:${key}`;
  const read = (type: string) => (key: string) => {
    const text = localStorage.getItem(name(key));
    const value: unknown = text === null ? undefined : JSON.parse(text);
    // A value of another type counts as absent: after setting 'a' to 5, getNumber returns 5 and
    // getString undefined.
    return typeof value === type ? value : undefined;
  };
  const changed = (key: string): void => listeners.forEach((listener) => listener(key));
  const keys = (): string[] =>
    Object.keys(localStorage)
      .filter((key) => key.startsWith('fast:'))
      .map((key) => key.slice(5));
  const store = {
    id: 'default',
    length: 0,
    size: 0,
    byteSize: 0,
    isReadOnly: false,
    isEncrypted: false,
    set: (key: string, value: unknown) => {
      localStorage.setItem(name(key), JSON.stringify(value));
      // Listeners are called synchronously after the write, so reading the key inside one gives
      // the new value.
      changed(key);
    },
    getBoolean: read('boolean'),
    getString: read('string'),
    getNumber: read('number'),
    getBuffer: () => undefined,
    contains: (key: string) => localStorage.getItem(name(key)) !== null,
    remove: (key: string) => {
      // Has to be asked before the removal, as the result says whether the key was there.
      // Listeners are told in either case.
      const had = store.contains(key);
      localStorage.removeItem(name(key));
      changed(key);
      return had;
    },
    getAllKeys: keys,
    // `keys` returns a finished list, so removing entries during the loop skips none. Listeners
    // hear of each key separately.
    clearAll: () => keys().forEach(store.remove),
    trim: () => undefined,
    checkContentChanged: () => undefined,
    addOnValueChangedListener: (listener: (key: string) => void) => {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
  };
  return store;
};

export const installNitro = (modules: Record<string, any>, global: Global): void => {
  const objects: Record<string, () => unknown> = {
    MMKVFactory: () => ({
      defaultMMKVInstanceId: 'default',
      initializeMMKV: () => undefined,
      createMMKV: createStore,
      deleteMMKV: () => true,
      existsMMKV: () => true,
    }),
    Compressor: createCompressor,
    MMKVPlatformContext: () => ({
      getBaseDirectory: () => '/files',
      getAppGroupDirectory: () => undefined,
    }),
  };
  modules.NitroModules = {
    install: () => {
      global.NitroModulesProxy = {
        createHybridObject: (name: string) => {
          const create = objects[name];
          // An unknown name throws here, while hasHybridObject lets the app test for it
          // beforehand.
          if (!create) throw new Error(`The simulated phone has no ${name}`);
          return create();
        },
        hasHybridObject: (name: string) => name in objects,
        version: '0.37.0',
        buildType: 'release',
        isHybridObject: () => true,
        box: (value: unknown) => ({ unbox: () => value }),
        updateMemorySize: () => undefined,
        hasNativeState: () => true,
      };
      return null;
    },
  };
};
