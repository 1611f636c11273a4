import { handleError, inTurn } from '@radio/toolkit';
import { getEndpointConfig } from '@/config/getters';
import { getAllFavoriteSendungUuids, isSendungFavorite } from '@/store/slices/favoritesSlice';
import { selectSubscriptions, setUndroppedSendungen } from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { getDeviceId } from './deviceId';
import { requestPushService } from './service';

type Resource = 'register' | 'unregister';

/**
 * Whatever changes what the service knows, or what it should know, waits for the change before: a
 * slow request could otherwise undo a later wish.
 */
export const inPushTurn = (act: () => Promise<void>): Promise<void> => inTurn('push', act);

/** Replies of the station, and news of the messenger. Every other category is a programme. */
export const MESSENGER_CATEGORIES = ['ugcchat', 'quassl'];

/** What the switches ask for, in the order in which the service lists it. */
export const getWantedCategories = (): string[] => {
  const { pushForMessengerActive, pushForAbosActive } = selectSubscriptions(store.getState());
  return [
    ...(pushForMessengerActive ? MESSENGER_CATEGORIES : []),
    ...(pushForAbosActive ? getAllFavoriteSendungUuids(store.getState()) : []),
  ];
};

/** Whether replies of the station reach this device; its messenger tells the station so. */
export const isPushMessengerEnabled = (): boolean => {
  const { pushToken, pushForMessengerActive } = selectSubscriptions(store.getState());
  return pushToken.token !== '' && pushForMessengerActive;
};

/**
 * The device's own record at the service knows nothing of a category before it has a token. False
 * when the service hasn't taken it.
 */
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
 * Asks for messages about one subject, or about several programmes joined by commas, unless the
 * listener has switched such messages off. Never rejects.
 */
export const registerPushCategory = async (category: string): Promise<void> => {
  if (isWanted(category)) await sendCategory('register', category);
};

/** False when the service hasn't taken it. Never rejects. */
export const unregisterPushCategory = (category: string): Promise<boolean> =>
  sendCategory('unregister', category);

/**
 * Takes back the programmes that were left while the service was out of reach: no other list names
 * them any more.
 */
export const dropLeftProgrammes = async (): Promise<void> => {
  const left = selectSubscriptions(store.getState()).undroppedSendungen.filter(
    (uuid) => !isSendungFavorite(store.getState(), uuid),
  );
  if (left.length === 0 || (await unregisterPushCategory(left.join(','))))
    store.dispatch(setUndroppedSendungen([]));
};
