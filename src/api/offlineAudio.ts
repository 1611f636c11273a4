import { files } from '@/platform/files';
import { isAudioDownloaded } from '@/store/slices/favoritesSlice';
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
