import { handleError, inTurn } from '@radio/toolkit';
import { getEndpointConfig } from '@/config/getters';
import { getAllFavoriteSendungUuids, isSendungFavorite } from '@/store/slices/favoritesSlice';
import { removeUndroppedSendungen, selectSubscriptions } from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { getDeviceId } from './deviceId';
import { requestPushService } from './service';

type Resource = 'register' | 'unregister';

/** Runs registration changes one after the other, so a slow request can't undo a later one. */
export const inPushTurn = (act: () => Promise<void>): Promise<void> => inTurn('push', act);

/** Replies of the station, and news of the messenger. Every other category is a programme. */
export const MESSENGER_CATEGORIES = ['ugcchat', 'quassl'];

/** The categories that the listener has switched on, in the order of the push service. */
export const getWantedCategories = (): string[] => {
  const { pushForMessengerActive, pushForAbosActive } = selectSubscriptions(store.getState());
  return [
    ...(pushForMessengerActive ? MESSENGER_CATEGORIES : []),
    ...(pushForAbosActive ? getAllFavoriteSendungUuids(store.getState()) : []),
  ];
};

/** True if this device receives the station's replies; the messenger tells the station. */
export const isPushMessengerEnabled = (): boolean => {
  const { pushToken, pushForMessengerActive } = selectSubscriptions(store.getState());
  return pushToken.token !== '' && pushForMessengerActive;
};

/** Returns false if the request failed. Without a token there is nothing to change. */
const sendCategory = async (resource: Resource, category: string): Promise<boolean> => {
  const { pushToken } = selectSubscriptions(store.getState());
  if (!pushToken.token || !getEndpointConfig().pushRegistrationService) return true;
  try {
    const fields = { kategorien: category, deviceId: await getDeviceId() };
    await requestPushService(resource, pushToken, fields);
    return true;
  } catch (error) {
    handleError(error, { topic: `pushNotificationHelper:${resource}PushCategory` });
    return false;
  }
};

const isWanted = (category: string): boolean => {
  const { pushForMultiActive, pushForMessengerActive, pushForAbosActive } = selectSubscriptions(
    store.getState(),
  );
  const isForMessenger = MESSENGER_CATEGORIES.includes(category);
  return pushForMultiActive && (isForMessenger ? pushForMessengerActive : pushForAbosActive);
};

/**
 * Registers one category, or several programmes joined by commas, unless the listener has switched
 * these notifications off. Never rejects.
 */
export const registerPushCategory = async (category: string): Promise<void> => {
  if (isWanted(category)) await sendCategory('register', category);
};

/** Returns false if the request failed. Never rejects. */
export const unregisterPushCategory = (category: string): Promise<boolean> =>
  sendCategory('unregister', category);

/**
 * Unregisters the programmes that the listener has left. They are stored separately until the push
 * service has answered, because they are no longer in the list of subscriptions.
 */
export const dropLeftProgrammes = async (): Promise<void> => {
  const left = selectSubscriptions(store.getState()).undroppedSendungen.filter(
    (uuid) => !isSendungFavorite(store.getState(), uuid),
  );
  if (left.length > 0 && (await unregisterPushCategory(left.join(','))))
    store.dispatch(removeUndroppedSendungen(left));
};
