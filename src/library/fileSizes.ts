/*
 * Shortens byte counts to rounded figures and asks the platform for the size of a file.
 */
import { files } from '@/platform/files';

const KILO = 1024;
const MEGA = KILO * KILO;

/** Whole megabytes. */
export const byteToMega = (bytes: number): number => Math.round(bytes / MEGA);

export const byteToKiloMega = (bytes: number): string => {
  // 1023 still gives “1023 B”, while 1536 gives “2 KB”, because halves round up.
  if (bytes < KILO) return `${bytes} B`;
  return bytes < MEGA ? `${Math.round(bytes / KILO)} KB` : `${byteToMega(bytes)} MB`;
};

/** Rejects when there is no such file. */
export const getFileSize = async (path?: string): Promise<number> => {
  if (!path) return 0;
  const stat = await files.stat(path);
  if (!stat) throw new Error('There is no such file');
  return stat.size;
};
