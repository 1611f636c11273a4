import { handleError } from '@radio/toolkit';
import { files } from '@/platform/files';
import { fastStorage } from '@/platform/storage';

/** A finished recording is kept until it is sent or deleted, even if the app is closed. */
type UnsentTake = { fileName: string; seconds: number };

const KEY = 'unsentTake';

export const readUnsentTake = (): UnsentTake | undefined => {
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

/** Another browser tab may have kept a recording of its own meanwhile, which stays. */
export const forgetUnsentTake = (fileName: string): void => {
  if (readUnsentTake()?.fileName === fileName) fastStorage.remove(KEY);
};

export const deleteUnsentTake = async (): Promise<void> => {
  const unsent = readUnsentTake();
  if (!unsent) return;
  forgetUnsentTake(unsent.fileName);
  await files.remove(`${files.documentsPath}${unsent.fileName}`);
};

/** Calls back when a kept recording has been sent or deleted, also in another browser tab. */
export const onUnsentTakeGone = (listener: (fileName: string) => void): void => {
  let latest = readUnsentTake();
  fastStorage.onChange((key) => {
    if (key !== KEY) return;
    const last = latest;
    latest = readUnsentTake();
    if (last && !latest) listener(last.fileName);
  });
};
