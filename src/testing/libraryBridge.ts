/*
 * Puts the library's functions on the global object, where a browser test can call them from the
 * page. They work on the app's own store, so a test can trigger a change here and read the outcome
 * through `getState` as plain lists and flags.
 */
import { fetchDocumentByUUIDQuery } from '@/api/documents';
import { getOfflinePathAudio } from '@/api/offlineAudio';
import { downloadAudio } from '@/library/downloads';
import { toggleAudioFavorite } from '@/library/savedAudios';
import { toggleSendungFavorite } from '@/library/subscriptions';
import { switchPush } from '@/push/switches';
import { addAudioToFavorites, getAllOfflineAudios } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';

/** Gives browser tests access to favourites, downloads, subscriptions and notifications. */
export const library = {
  // The download takes a whole document, so it is fetched by its uuid first; if that fails, the
  // promise rejects and no download starts.
  download: async (uuid: string) => downloadAudio(await fetchDocumentByUUIDQuery(uuid)),
  toggleAudio: toggleAudioFavorite,
  toggleProgramme: toggleSendungFavorite,
  switchPush,
  /** Adds many at once, without a message for each. */
  remember: (uuids: string[]) => uuids.forEach((uuid) => store.dispatch(addAudioToFavorites(uuid))),
  getOfflinePathAudio,
  // A snapshot: a result kept from an earlier call doesn't follow the store.
  getState: () => {
    const { favorites, subscriptions, temp } = store.getState();
    return {
      saved: favorites.favoriteAudioUuids,
      subscribed: favorites.favoriteSendungenUuids,
      downloaded: getAllOfflineAudios(store.getState()).map(({ item }) => item.uuid),
      downloading: Object.keys(temp.downloadProgress),
      updated: subscriptions.updatedSendungen,
      push: {
        PUSHMULTI: subscriptions.pushForMultiActive,
        PUSH: subscriptions.pushForMessengerActive,
        PUSHABO: subscriptions.pushForAbosActive,
      },
    };
  },
};

Object.assign(globalThis, { library });
