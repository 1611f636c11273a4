import { inTurn } from '@radio/toolkit';
import { getFavoritesScreenTexts } from '@/config/getters';
import {
  deleteAudioFromFavorites,
  getOfflineAudio,
  isAudioFavorite,
} from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';
import { announceChanges } from './announce';
import { askAndDeleteOfflineAudio, removeOfflineAudioFromFilesAndStore } from './downloads';
import { addAudioToFavsAndAnnounce } from './rememberAudio';

/** If the audio is downloaded, the listener must agree to delete the download. */
const forget = async (uuid: string): Promise<void> => {
  const download = getOfflineAudio(store.getState(), uuid);
  if (download) {
    if (!(await askAndDeleteOfflineAudio())) return;
    await removeOfflineAudioFromFilesAndStore({ uuid });
  }
  store.dispatch(deleteAudioFromFavorites(uuid));
  announceChanges(getFavoritesScreenTexts().actionTextDeleteAudio);
};

/** Saves an audio, or removes it from the saved audios. */
export const toggleAudioFavorite = (uuid: string): Promise<void> =>
  inTurn(`audio:${uuid}`, async () => {
    if (isAudioFavorite(store.getState(), uuid)) await forget(uuid);
    else addAudioToFavsAndAnnounce(uuid);
  });

/** Removes an audio from the listener's own list, where downloads stay that are no longer saved. */
export const forgetAudio = (uuid: string): Promise<void> =>
  inTurn(`audio:${uuid}`, () => forget(uuid));
