import { toDocument } from '@radio/toolkit/files';
import { files } from '@/platform/files';

/** The current path of a message's own file; undefined if it no longer exists. */
export const findOwnFile = async (stored = ''): Promise<string | undefined> => {
  if (!stored) return undefined;
  const path = toDocument(stored, files.documentsPath) ?? stored;
  return (await files.exists(path)) ? path : undefined;
};
