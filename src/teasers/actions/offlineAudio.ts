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

/** Stops a running download if the listener agrees. If it has finished by then, it is kept. */
export const askAndStopDownload = async (uuid: string): Promise<void> => {
  if (!(await askAndStopDownloadOfflineAudio())) return;
  if (isAudioDownloading(store.getState(), uuid)) await stopDownload(uuid);
};

/** Deletes a downloaded audio if the listener agrees; `onAgreed` runs before. */
const askAndDelete = async (item: CDSDocument, onAgreed?: () => void): Promise<void> => {
  if (!(await askAndDeleteOfflineAudio())) return;
  onAgreed?.();
  await removeOfflineAudioFromFilesAndStore(item);
};

/** Downloads an audio, or deletes the download. */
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

/**
 * Stops a running download if the listener agrees, and deletes it even if it has finished by then.
 */
export const askAndDropDownload = async (item: CDSDocument): Promise<void> => {
  if (!(await askAndStopDownloadOfflineAudio())) return;
  // Stopping also deletes the files. Deleting them here as well could hit a new download.
  if (isAudioDownloading(store.getState(), item.uuid ?? '')) await stopDownload(item.uuid ?? '');
  else await removeOfflineAudioFromFilesAndStore(item);
};
