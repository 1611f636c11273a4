/*
 * Saves an audio in the store and then announces it, with one of two configured texts, depending
 * on whether a download goes with it.
 */
import { getFavoritesScreenTexts } from '@/config/getters';
import { addAudioToFavorites } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';
import { announceChanges } from './announce';

/** For an audio that isn't saved yet. */
export const addAudioToFavsAndAnnounce = (uuid: string, isDownloading = false): void => {
  store.dispatch(addAudioToFavorites(uuid));
  const { actionTextAddAudio, actionTextAddAudioAndDownload } = getFavoritesScreenTexts();
  announceChanges(isDownloading ? actionTextAddAudioAndDownload : actionTextAddAudio);
};
