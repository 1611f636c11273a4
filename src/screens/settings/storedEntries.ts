import { handleError } from '@radio/toolkit';
import { restartApp } from '@/platform/restart';
import { asyncStorage } from '@/platform/storage';
import { stopStoring } from '@/store/store';

const RESTART_MS = 500;

export const getAllKeys = async (): Promise<string[]> => {
  try {
    return [...(await asyncStorage.getAllKeys())];
  } catch {
    return [];
  }
};

/** The app as if it had just been installed. */
export const deleteStorage = async (): Promise<void> => {
  try {
    // Or the running app would write its state back before it ends.
    await stopStoring();
    await asyncStorage.clear();
    await new Promise((resolve) => setTimeout(resolve, RESTART_MS));
    await restartApp();
  } catch {
    // Whoever presses the button sees that nothing has happened.
  }
};

/** What is stored below a key; nothing when there is nothing that can be read. */
export const getStateFromStore = async (key: string): Promise<unknown> => {
  try {
    const text = await asyncStorage.getItem(key);
    return text === null ? undefined : JSON.parse(text);
  } catch (error) {
    handleError(error, { topic: 'storedEntries:getStateFromStore' });
    return undefined;
  }
};
