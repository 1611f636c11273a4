import { handleError } from '@radio/toolkit';
import { files } from '@/platform/files';
import { fastStorage } from '@/platform/storage';

/** A finished take waits for its listener, even when the app is closed meanwhile. */
type UnsentTake = { fileName: string; seconds: number };

const KEY = 'unsentTake';

const read = (): UnsentTake | undefined => {
  const [seconds, fileName] = fastStorage.getString(KEY)?.split(' ') ?? [];
  return fileName ? { fileName, seconds: Number(seconds) } : undefined;
};

export const keepUnsentTake = ({ fileName, seconds }: UnsentTake): void => {
  try {
    fastStorage.set(KEY, `${seconds} ${fileName}`);
  } catch (error) {
    // It can still be sent now.
    handleError(error, { topic: 'AudioRecorder:keepUnsentTake' });
  }
};

export const forgetUnsentTake = (): void => fastStorage.remove(KEY);

let isTaken = false;

/** What an earlier run of the app has left. Only the first to ask gets it: a take has one owner. */
export const takeOverUnsentTake = (): UnsentTake | undefined => {
  if (isTaken) return undefined;
  isTaken = true;
  return read();
};

export const deleteUnsentTake = async (): Promise<void> => {
  const unsent = read();
  forgetUnsentTake();
  if (unsent) await files.remove(`${files.documentsPath}${unsent.fileName}`);
};
