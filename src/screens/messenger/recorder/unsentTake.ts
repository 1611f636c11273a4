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

type Chat = { fileName: string; resume: () => void; letGo: () => void };

/** Several chats can be open, but only the one that was opened last shows the recording. */
let shownIn: Chat | undefined;

export const keepUnsentTake = ({ fileName, seconds }: UnsentTake, chat: Chat): void => {
  try {
    fastStorage.set(KEY, `${seconds} ${fileName}`);
  } catch (error) {
    // Only the copy for later has failed: the recording can still be sent now.
    handleError(error, { topic: 'AudioRecorder:keepUnsentTake' });
    return;
  }
  if (!shownIn || shownIn === chat) return;
  // The listener went to another chat before the recording was finished.
  chat.letGo();
  shownIn.resume();
};

let latest = read();
fastStorage.onChange((key) => {
  if (key !== KEY) return;
  const last = latest;
  latest = read();
  // Sent or deleted in another browser tab: here it could be sent a second time.
  if (last && !latest && shownIn?.fileName === last.fileName) shownIn.letGo();
});

/** Another browser tab may have kept a recording of its own meanwhile, which stays. */
export const forgetUnsentTake = (fileName: string): void => {
  if (read()?.fileName === fileName) fastStorage.remove(KEY);
};

/** The recording from another chat or an earlier run of the app, which now belongs to the caller. */
export const takeOverUnsentTake = (chat: Chat): UnsentTake | undefined => {
  if (shownIn !== chat) shownIn?.letGo();
  shownIn = chat;
  return read();
};

export const deleteUnsentTake = async (): Promise<void> => {
  const unsent = read();
  if (!unsent) return;
  forgetUnsentTake(unsent.fileName);
  await files.remove(`${files.documentsPath}${unsent.fileName}`);
};
