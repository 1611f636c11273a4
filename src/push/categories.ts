import { handleError } from '@radio/toolkit';
import { getEndpointConfig } from '@/config/getters';
import { getAllFavoriteSendungUuids } from '@/store/slices/favoritesSlice';
import { selectSubscriptions } from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { getDeviceId } from './deviceId';
import { requestPushService } from './service';

type Resource = 'register' | 'unregister';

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

/** The device's own record at the service knows nothing of a category before it has a token. */
const sendCategory = async (resource: Resource, category: string): Promise<void> => {
  const { pushToken } = selectSubscriptions(store.getState());
  if (!pushToken.token || !getEndpointConfig().pushRegistrationService) return;
  try {
    const fields = { kategorien: category, deviceId: await getDeviceId() };
    await requestPushService(resource, pushToken, fields);
  } catch (error) {
    handleError(error, { topic: `pushNotificationHelper:${resource}PushCategory` });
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

export const unregisterPushCategory = (category: string): Promise<void> =>
  sendCategory('unregister', category);
