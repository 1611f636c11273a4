import { push } from '@/platform/push';
import { handlePushNotification } from '@/push/notifications';

const CATEGORY = 'quassl';

/** iPhones may add a notification to their list without informing the open app. */
export const scanDeliveredPins = async (): Promise<void> => {
  for (const notification of await push.getDelivered()) {
    const { kategorie, pin } = notification.data;
    if (kategorie !== CATEGORY || !pin) continue;
    await push.dismiss(notification.id);
    await handlePushNotification({ ...notification, data: { kategorie, pin } });
  }
};
