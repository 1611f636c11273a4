import { handleError } from '@radio/toolkit';
import { restartApp } from '@/platform/restart';
import { asyncStorage } from '@/platform/storage';
import { persistor } from '@/store/store';

const RESTART_MS = 500;

export const getAllKeys = async (): Promise<string[]> => {
  try {
    return [...(await asyncStorage.getAllKeys())];
  } catch {
    return [];
  }
};

/** Deletes all stored data, as if the app had just been installed. */
export const deleteStorage = async (): Promise<void> => {
  try {
    // Otherwise the running app would write its state back before it closes.
    await persistor.stopStoring();
    await asyncStorage.clear();
    await new Promise((resolve) => setTimeout(resolve, RESTART_MS));
    await restartApp();
  } catch {
    // No message is needed: the listener sees that nothing has happened.
  }
};

/** The value stored under a key; undefined if it is missing or unreadable. */
export const getStateFromStore = async (key: string): Promise<unknown> => {
  try {
    const text = await asyncStorage.getItem(key);
    return text === null ? undefined : JSON.parse(text);
  } catch (error) {
    handleError(error, { topic: 'storedEntries:getStateFromStore' });
    return undefined;
  }
};
