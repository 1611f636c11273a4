import { handleError } from '@radio/toolkit';
import { getEndpointConfig } from '@/config/getters';
import { selectSubscriptions } from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { requestPushService } from './service';

type Resource = 'register' | 'unregister';

/** The device's own record at the service knows nothing of a category before it has a token. */
const sendCategory = async (resource: Resource, category: string): Promise<void> => {
  const { pushToken } = selectSubscriptions(store.getState());
  if (!pushToken.token || !getEndpointConfig().pushRegistrationService) return;
  try {
    await requestPushService(resource, pushToken, { kategorien: category, deviceId: '' });
  } catch (error) {
    handleError(error, { topic: `pushNotificationHelper:${resource}PushCategory` });
  }
};

/** Asks for messages about one subject, or about several joined by commas. Never rejects. */
export const registerPushCategory = (category: string): Promise<void> =>
  sendCategory('register', category);

export const unregisterPushCategory = (category: string): Promise<void> =>
  sendCategory('unregister', category);
