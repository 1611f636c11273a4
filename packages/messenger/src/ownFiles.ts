import { toDocument } from '@radio/toolkit/files';
import { getDevice, type MessengerStore } from './held';
import { type ChatMessage } from './types';

/** Only files in the app's folder: files in the listener's albums must not be deleted. */
const getOwnFile = ({ imageLocal, audioLocal }: ChatMessage): string | undefined => {
  const path = imageLocal || audioLocal;
  return path ? toDocument(path, getDevice().documentsPath) : undefined;
};

const getOwnFiles = (messages: readonly ChatMessage[]): Set<string> =>
  new Set(messages.map(getOwnFile).filter((path) => path !== undefined));

const deleteFile = async (path: string): Promise<void> => {
  try {
    await getDevice().deleteFile(path);
  } catch {
    // The file may be deleted already; there is nothing else to do.
  }
};

/** Deletes the files of removed messages, for old messages as well as for a deleted profile. */
export const followDeletions = (store: MessengerStore): (() => void) => {
  let { messages } = store.getState().quassl;
  return store.subscribe(() => {
    const before = messages;
    ({ messages } = store.getState().quassl);
    if (before === messages) return;
    const kept = getOwnFiles(messages);
    for (const path of getOwnFiles(before)) if (!kept.has(path)) void deleteFile(path);
  });
};
