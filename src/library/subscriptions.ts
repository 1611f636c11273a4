import { inTurn } from '@radio/toolkit';
import { getFavoritesScreenTexts } from '@/config/getters';
import { registerPushCategory, unregisterPushCategory } from '@/push/categories';
import {
  addSendungToFavorites,
  deleteSendungFromFavorites,
  isSendungFavorite,
} from '@/store/slices/favoritesSlice';
import {
  addUpdatedSendung,
  type ProgrammeRecord,
  removeUpdatedSendung,
  selectSubscriptions,
  updateLastModifiedCache,
} from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { announceChanges } from './announce';

const unsubscribe = async (uuid: string): Promise<void> => {
  await unregisterPushCategory(uuid);
  store.dispatch(removeUpdatedSendung(uuid));
  store.dispatch(deleteSendungFromFavorites(uuid));
};

const subscribe = async (uuid: string): Promise<void> => {
  await registerPushCategory(uuid);
  store.dispatch(addSendungToFavorites(uuid));
  announceChanges(getFavoritesScreenTexts().actionTextAddPodcast);
};

const isSubscribed = (uuid: string): boolean => isSendungFavorite(store.getState(), uuid);

export const deleteSendungFromFavoritesAndPushNotifications = (uuid: string): Promise<void> =>
  inTurn(`programme:${uuid}`, async () => {
    if (isSubscribed(uuid)) await unsubscribe(uuid);
  });

/** Follows a programme, with its messages about new episodes, or ends that. */
export const toggleSendungFavorite = (uuid: string): Promise<void> =>
  inTurn(`programme:${uuid}`, () => (isSubscribed(uuid) ? unsubscribe(uuid) : subscribe(uuid)));

/** The listener has opened the programme: its episodes are no longer news. */
export const removeEpisodeBadge = (uuid: string): void => {
  store.dispatch(removeUpdatedSendung(uuid));
};

/** Marks the programmes that have changed since they were fetched last. */
export const subscribedCollectionsHaveUpdated = (fetched: readonly ProgrammeRecord[]): void => {
  // Whoever ends a subscription while the answer is on its way would never lose the mark.
  const programmes = fetched.filter(({ uuid }) => isSubscribed(uuid));
  const known = new Map(
    selectSubscriptions(store.getState()).lastModifiedCache.map(({ uuid, lastModified }) => [
      uuid,
      lastModified,
    ]),
  );
  for (const { uuid, lastModified } of programmes) {
    if (known.has(uuid) && known.get(uuid) !== lastModified)
      store.dispatch(addUpdatedSendung(uuid));
  }
  store.dispatch(
    updateLastModifiedCache(programmes.map(({ uuid, lastModified }) => ({ uuid, lastModified }))),
  );
};
