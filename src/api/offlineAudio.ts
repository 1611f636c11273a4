import { files } from '@/platform/files';
import {
  deleteOfflineAudio,
  getOfflineAudio,
  isAudioDownloaded,
} from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';
import type { CDSDocument } from './model';

/** The uuid is encoded, so that it can't lead to another folder. */
const getOfflinePath = (uuid: string, extension: string): string =>
  `${files.documentsPath}${encodeURIComponent(uuid)}.${extension}`;

export const getOfflinePathAudio = (uuid: string): string => getOfflinePath(uuid, 'mp3');
export const getOfflinePathArtwork = (uuid: string): string => getOfflinePath(uuid, 'jpg');

/** Checks an id from outside before a file with this name is written or deleted. */
export const isFileId = (uuid?: string): uuid is string => /^[\w-]+$/.test(uuid ?? '');

export const isDownloaded = (document?: CDSDocument | null): boolean =>
  Boolean(document?.uuid && isAudioDownloaded(store.getState(), document.uuid));

/** The picture that was downloaded with the audio, if it could be loaded. */
export const findOfflineArtwork = (document?: CDSDocument | null): string | undefined => {
  const uuid = document?.uuid ?? '';
  const download = getOfflineAudio(store.getState(), uuid);
  return download && download.meta.offlinePathArtwork !== ''
    ? getOfflinePathArtwork(uuid)
    : undefined;
};

/** Finds the downloaded file. If it was deleted outside the app, the download is removed too. */
export const findOfflineAudio = async (document: CDSDocument): Promise<string | undefined> => {
  const { uuid = '' } = document;
  if (!isDownloaded(document)) return undefined;
  const path = getOfflinePathAudio(uuid);
  if (await files.exists(path)) return path;
  store.dispatch(deleteOfflineAudio(uuid));
  return undefined;
};
