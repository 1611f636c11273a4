import { push } from '@/platform/push';
import { type PushNotificationRecord } from '@/platform/push/types';
import { navigate } from '@/signals/navigation';
import { closePlayer } from '@/signals/pages';

/** Where a tapped notification leads, by its category. */
const destinations: Readonly<Record<string, () => void>> = {
  quassl: () => navigate('Home', { screen: 'MessengerTab', params: { screen: 'QuasslMessenger' } }),
};

/** A phone may hand over the tap that started the app a second time, as one in the running app. */
let followedId: string | undefined;

export const followNotification = (notification: PushNotificationRecord): void => {
  const { id, data, userInteraction } = notification;
  if (!userInteraction || id === followedId) return;
  followedId = id;
  const open = destinations[String(data.kategorie)];
  if (!open) return;
  open();
  closePlayer();
};

/** Asks for it once in the app's life: whoever returns to the app stays where they were. */
export const followLaunchNotification = async (): Promise<void> => {
  const notification = await push.takeLaunchNotification();
  if (notification) followNotification(notification);
};
