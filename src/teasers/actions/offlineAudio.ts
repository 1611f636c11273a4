import { type CDSDocument } from '@/api/model';
import {
  askAndDeleteOfflineAudio,
  askAndStopDownloadOfflineAudio,
  downloadAudio,
  removeOfflineAudioFromFilesAndStore,
  stopDownload,
} from '@/library/downloads';
import { isAudioDownloaded } from '@/store/slices/favoritesSlice';
import { isAudioDownloading } from '@/store/slices/tempSlice';
import { store } from '@/store/store';

/** Ends a running download, if the listener agrees. One that is complete by then stays. */
export const askAndStopDownload = async (uuid: string): Promise<void> => {
  if (!(await askAndStopDownloadOfflineAudio())) return;
  if (isAudioDownloading(store.getState(), uuid)) await stopDownload(uuid);
};

/** Deletes what is kept of an audio, if the listener agrees; `onAgreed` runs before. */
const askAndDelete = async (item: CDSDocument, onAgreed?: () => void): Promise<void> => {
  if (!(await askAndDeleteOfflineAudio())) return;
  onAgreed?.();
  await removeOfflineAudioFromFilesAndStore(item);
};

/** Keeps an audio for listening without a connection, or deletes what is kept. */
export const toggleOfflineAudio = async (
  item: CDSDocument,
  onAgreed?: () => void,
): Promise<void> => {
  if (isAudioDownloaded(store.getState(), item.uuid ?? '')) {
    await askAndDelete(item, onAgreed);
    return;
  }
  onAgreed?.();
  await downloadAudio(item);
};

/** Ends a running download, if the listener agrees, and leaves nothing of it, complete or not. */
export const askAndDropDownload = async (item: CDSDocument): Promise<void> => {
  if (!(await askAndStopDownloadOfflineAudio())) return;
  // A stopped one cleans up after itself, and the listener may have begun anew by then.
  if (isAudioDownloading(store.getState(), item.uuid ?? '')) await stopDownload(item.uuid ?? '');
  else await removeOfflineAudioFromFilesAndStore(item);
};
