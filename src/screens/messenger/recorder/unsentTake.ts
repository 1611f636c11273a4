import { handleError } from '@radio/toolkit';
import { files } from '@/platform/files';
import { fastStorage } from '@/platform/storage';

/** A finished recording is kept until it is sent or deleted, even if the app is closed. */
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
    // Only the copy for later has failed: the recording can still be sent now.
    handleError(error, { topic: 'AudioRecorder:keepUnsentTake' });
  }
};

export const forgetUnsentTake = (): void => fastStorage.remove(KEY);

/** Several chats can be open, but only one of them shows the recording. */
let letGo: (() => void) | undefined;

/** The recording from another chat or an earlier run of the app, which now belongs to the caller. */
export const takeOverUnsentTake = (letGoLater: () => void): UnsentTake | undefined => {
  letGo?.();
  letGo = letGoLater;
  return read();
};

export const deleteUnsentTake = async (): Promise<void> => {
  const unsent = read();
  forgetUnsentTake();
  if (unsent) await files.remove(`${files.documentsPath}${unsent.fileName}`);
};
