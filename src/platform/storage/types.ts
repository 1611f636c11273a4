import type { Subscription } from '../shared/emitter';

/** Fits redux-persist as it stands. A write rejects when the storage is full or blocked. */
export interface AsyncStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  getAllKeys(): Promise<string[]>;
  /** Leaves the fast storage alone. */
  clear(): Promise<void>;
  /**
   * What another tab of the browser has written into the entry since this one first read it, last
   * wrote it or last asked. Missing on phones.
   */
  takeForeign?(key: string): Promise<ForeignText | undefined>;
}

export type ForeignText = { known: string | null; text: string };

/** Synchronous. `set` throws when the storage is full or blocked. */
export interface FastStorage {
  has(key: string): boolean;
  getString(key: string): string | undefined;
  getBoolean(key: string): boolean | undefined;
  getNumber(key: string): number | undefined;
  set(key: string, value: string | boolean | number): void;
  remove(key: string): void;
  getAllKeys(): string[];
  clear(): void;
  /** After each `set` and `remove`, with the key. */
  onChange(listener: (key: string) => void): Subscription;
}
