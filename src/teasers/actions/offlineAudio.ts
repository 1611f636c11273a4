import { type CDSDocument } from '@/api/model';
import { isDownloaded } from '@/api/offlineAudio';
import {
  askAndDeleteOfflineAudio,
  askAndStopDownloadOfflineAudio,
  downloadAudio,
  removeOfflineAudioFromFilesAndStore,
  stopDownload,
} from '@/library/downloads';
import { isAudioDownloading } from '@/store/slices/tempSlice';
import { store } from '@/store/store';

/** Stops a running download if the listener agrees. If it has finished by then, it is kept. */
export const askAndStopDownload = async (uuid: string): Promise<void> => {
  if (!(await askAndStopDownloadOfflineAudio())) return;
  if (isAudioDownloading(store.getState(), uuid)) await stopDownload(uuid);
};

/** Downloads an audio, or deletes the download if the listener agrees; `onAgreed` runs before. */
export const toggleOfflineAudio = async (
  item: CDSDocument,
  onAgreed?: () => void,
): Promise<void> => {
  const isKept = isDownloaded(item);
  if (isKept && !(await askAndDeleteOfflineAudio())) return;
  onAgreed?.();
  await (isKept ? removeOfflineAudioFromFilesAndStore(item) : downloadAudio(item));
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
