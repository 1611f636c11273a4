import type { Subscription } from '../shared/emitter';

/** Writing rejects if the storage is full or blocked. */
export interface AsyncStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  getAllKeys(): Promise<string[]>;
  /** Doesn't clear the fast storage. */
  clear(): Promise<void>;
  /**
   * Returns the entry's text if another browser tab has changed it since this tab first read it,
   * last wrote it or last called this. Missing on phones.
   */
  takeForeign?(key: string): Promise<ForeignText | undefined>;
  /**
   * Calls back if two tabs have written an entry at the same time, so that this tab's text has
   * replaced the other one before `takeForeign` could return it. Missing on phones.
   */
  onOverwritten?(key: string, listener: (foreign: ForeignText) => void): Subscription;
}

export type ForeignText = { known: string | null; text: string };

/** Synchronous. `set` throws when the storage is full or blocked. */
export interface FastStorage {
  getString(key: string): string | undefined;
  getBoolean(key: string): boolean | undefined;
  set(key: string, value: string | boolean): void;
  remove(key: string): void;
  clear(): void;
  /** After each `set` and `remove`, also by another browser tab, with the key. */
  onChange(listener: (key: string) => void): Subscription;
}
