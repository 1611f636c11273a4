import { toDocument } from '@radio/toolkit/files';
import { files } from '@/platform/files';

/** Where a message's own file lies today; nothing when it is gone. */
export const findOwnFile = async (stored = ''): Promise<string | undefined> => {
  if (!stored) return undefined;
  const path = toDocument(stored, files.documentsPath) ?? stored;
  return (await files.exists(path)) ? path : undefined;
};
