import { getFavoritesScreenTexts } from '@/config/getters';
import { dropLeftProgrammes, inPushTurn, registerPushCategory } from '@/push/categories';
import { takeBackSnackbar } from '@/signals/snackbar';
import {
  addSendungToFavorites,
  deleteSendungFromFavorites,
  isSendungFavorite,
} from '@/store/slices/favoritesSlice';
import {
  addUndroppedSendung,
  addUpdatedSendung,
  type ProgrammeRecord,
  removeUpdatedSendung,
  selectSubscriptions,
  updatedProgrammesList,
  updateLastModifiedCache,
} from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { announceChanges } from './announce';

const isSubscribed = (uuid: string): boolean => isSendungFavorite(store.getState(), uuid);

/** Updates the push service in the background; the screens have already changed. */
const tellPushService = (uuid: string): Promise<void> =>
  inPushTurn(async () => {
    if (isSubscribed(uuid)) await registerPushCategory(uuid);
    else await dropLeftProgrammes();
  });

const unsubscribe = (uuid: string): Promise<void> => {
  store.dispatch(removeUpdatedSendung(uuid));
  store.dispatch(deleteSendungFromFavorites(uuid));
  takeBackSnackbar(getFavoritesScreenTexts().actionTextAddPodcast);
  // The app may end before the push service has answered; the next start then asks again.
  store.dispatch(addUndroppedSendung(uuid));
  return tellPushService(uuid);
};

const subscribe = (uuid: string): Promise<void> => {
  store.dispatch(addSendungToFavorites(uuid));
  announceChanges(getFavoritesScreenTexts().actionTextAddPodcast);
  return tellPushService(uuid);
};

export const deleteSendungFromFavoritesAndPushNotifications = async (
  uuid: string,
): Promise<void> => {
  if (isSubscribed(uuid)) await unsubscribe(uuid);
};

/** Subscribes to a programme and its notifications about new episodes, or ends both. */
export const toggleSendungFavorite = (uuid: string): Promise<void> =>
  isSubscribed(uuid) ? unsubscribe(uuid) : subscribe(uuid);

/** Called when the listener has opened the programme, so its episodes are no longer new. */
export const removeEpisodeBadge = (uuid: string): void => {
  store.dispatch(removeUpdatedSendung(uuid));
};

/**
 * Called when the listener is on the programme's page. Its version is kept beside the fetched one,
 * which may be newer than a page from the cache.
 */
export const seeProgramme = ({ uuid, lastModified }: ProgrammeRecord): void => {
  removeEpisodeBadge(uuid);
  const records = selectSubscriptions(store.getState()).lastModifiedCache;
  const isNews = (record: ProgrammeRecord) => record.uuid === uuid && record.seen !== lastModified;
  if (!records.some(isNews)) return;
  store.dispatch(
    updateLastModifiedCache(
      records.map((record) => (isNews(record) ? { ...record, seen: lastModified } : record)),
    ),
  );
};

/**
 * Marks the subscribed ones among the station's programmes if they have changed since they were
 * fetched last, unless the listener has seen the change on their page. A programme that the station
 * no longer lists loses its badge, because the listener couldn't open it.
 */
export const subscribedCollectionsHaveUpdated = (fetched: readonly ProgrammeRecord[]): void => {
  // Every station has programmes, so an empty list is a fault of the service.
  if (fetched.length === 0) return;
  // The subscription may have ended during the request; its badge would never be removed.
  const programmes = fetched.filter(({ uuid }) => isSubscribed(uuid));
  const known = new Map(
    selectSubscriptions(store.getState()).lastModifiedCache.map((record) => [record.uuid, record]),
  );
  for (const { uuid, lastModified } of programmes) {
    const record = known.get(uuid);
    if (record && record.lastModified !== lastModified && record.seen !== lastModified)
      store.dispatch(addUpdatedSendung(uuid));
  }
  updatedProgrammesList(store.getState())
    .filter((badge) => programmes.every(({ uuid }) => uuid !== badge))
    .forEach(removeEpisodeBadge);
  store.dispatch(
    updateLastModifiedCache(
      programmes.map(({ uuid, lastModified }) => ({
        uuid,
        lastModified,
        seen: known.get(uuid)?.seen,
      })),
    ),
  );
};
