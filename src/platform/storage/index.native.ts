/*
 * Provides the two storages on phones: the asynchronous one uses AsyncStorage through
 * `splitTexts`, which stores long texts in pieces, and the synchronous one uses MMKV.
 */
import Storage from '@react-native-async-storage/async-storage';
import { createMMKV } from 'react-native-mmkv';
import { splitTexts } from './splitTexts';
import type { AsyncStorage, FastStorage } from './types';

export const asyncStorage: AsyncStorage = splitTexts({
  getItem: (key) => Storage.getItem(key),
  setItem: (key, value) => Storage.setItem(key, value),
  removeItem: (key) => Storage.removeItem(key),
  // The library's list is readonly by type, hence the copy.
  getAllKeys: async () => [...(await Storage.getAllKeys())],
  clear: () => Storage.clear(),
});

const fast = createMMKV();

export const fastStorage: FastStorage = {
  getString: (key) => fast.getString(key),
  getBoolean: (key) => fast.getBoolean(key),
  set: (key, value) => fast.set(key, value),
  // `void` drops the library's return value.
  remove: (key) => void fast.remove(key),
  clear: () => fast.clearAll(),
  onChange: (listener) => fast.addOnValueChangedListener(listener),
};
