import { files } from '@/platform/files';
import { deleteOfflineAudio, isAudioDownloaded } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';
import type { CDSDocument } from './model';

/** A document's uuid becomes part of a file's name: nothing in it may lead elsewhere. */
const getOfflinePath = (uuid: string, extension: string): string =>
  `${files.documentsPath}${encodeURIComponent(uuid)}.${extension}`;

export const getOfflinePathAudio = (uuid: string): string => getOfflinePath(uuid, 'mp3');
export const getOfflinePathArtwork = (uuid: string): string => getOfflinePath(uuid, 'jpg');

/** Ids come from outside, and name files that are written and deleted. */
export const isFileId = (uuid?: string): uuid is string => /^[\da-z-]+$/i.test(uuid ?? '');

export const isDownloaded = (document?: CDSDocument | null): boolean =>
  Boolean(document?.uuid && isAudioDownloaded(store.getState(), document.uuid));

/** The copy on the device. One that was deleted behind the app's back is forgotten. */
export const findOfflineAudio = async (document: CDSDocument): Promise<string | undefined> => {
  const { uuid = '' } = document;
  if (!isDownloaded(document)) return undefined;
  const path = getOfflinePathAudio(uuid);
  if (await files.exists(path)) return path;
  store.dispatch(deleteOfflineAudio(uuid));
  return undefined;
};
