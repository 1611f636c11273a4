import { toDocument } from '@radio/toolkit/files';
import { getDevice, type MessengerStore } from './held';
import { type ChatMessage } from './types';

/** The listener's own albums are not ours to tidy: only the app's copies count. */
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
    // Somebody else was quicker, or the disk is gone: either way there is nothing to be done.
  }
};

/** A message takes its file with it, whether it has become old or the whole profile goes. */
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
