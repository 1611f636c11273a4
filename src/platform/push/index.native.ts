/*
 * Connects the app to the system's notifications through Expo. Notifications that arrive, are
 * tapped, are still on display or have started the app all pass through `toRecord`, so callers see
 * one shape whatever the source. Permissions are likewise reduced to four states by `toStatus`,
 * whether they are read or requested.
 */
import * as Notifications from 'expo-notifications';
import { deviceFacts } from '../deviceFacts';
import type { PermissionStatus, Push, PushNotificationRecord } from './types';

/** On iOS, the data from the station's service is in the trigger's payload, not in the content. */
const readData = ({ content, trigger }: Notifications.NotificationRequest) => ({
  ...(trigger && 'payload' in trigger ? trigger.payload : null),
  ...content.data,
});

/**
 * The library gives null for a missing title or body, while the record's fields are optional, so
 * null becomes undefined. Whether the listener tapped can't be read from the notification, so the
 * caller has to tell.
 */
const toRecord = (
  { request }: Notifications.Notification,
  userInteraction: boolean,
): PushNotificationRecord => ({
  id: request.identifier,
  title: request.content.title ?? undefined,
  message: request.content.body ?? undefined,
  data: readData(request),
  foreground: !userInteraction,
  userInteraction,
});

/**
 * The order matters: an undecided permission must be recognised before `canAskAgain` is looked at,
 * or it would be reported as `denied` or `blocked`.
 */
const toStatus = (permission: Notifications.NotificationPermissionsStatus): PermissionStatus => {
  if (permission.granted) {
    return 'granted';
  }
  if (permission.status === 'undetermined') {
    return 'undetermined';
  }
  return permission.canAskAgain ? 'denied' : 'blocked';
};

export const push: Push = {
  getToken: async () => {
    const { data } = await Notifications.getDevicePushTokenAsync();
    // The library's token isn't typed as plain text on every system, so it is converted.
    return { os: deviceFacts.os, token: String(data) };
  },
  getPermission: async () => toStatus(await Notifications.getPermissionsAsync()),
  requestPermission: async () =>
    toStatus(
      await Notifications.requestPermissionsAsync({
        ios: { allowAlert: true, allowBadge: true, allowSound: true },
      }),
    ),
  // Notification channels exist only on Android. Elsewhere this resolves without doing anything.
  createChannel: async ({ id, name, description, sound, vibrate }) => {
    if (deviceFacts.os === 'android') {
      await Notifications.setNotificationChannelAsync(id, {
        name,
        description,
        sound,
        enableVibrate: vibrate,
        importance: Notifications.AndroidImportance.HIGH,
      });
    }
  },
  // Arrivals and taps come from two separate sources, and the source decides `userInteraction`.
  // The same notification can therefore reach the listener twice: once when it arrives, once when
  // it is tapped.
  subscribe: (listener) => {
    const received = Notifications.addNotificationReceivedListener((notification) =>
      listener(toRecord(notification, false)),
    );
    const tapped = Notifications.addNotificationResponseReceivedListener(({ notification }) =>
      listener(toRecord(notification, true)),
    );
    // Both listeners belong to one subscription. If only one were removed, the caller would still
    // get the other kind of event.
    return {
      remove: () => {
        received.remove();
        tapped.remove();
      },
    };
  },
  getDelivered: async () =>
    (await Notifications.getPresentedNotificationsAsync()).map((notification) =>
      toRecord(notification, false),
    ),
  dismiss: (id) => Notifications.dismissNotificationAsync(id),
  // The response has to be read before it is cleared. Clearing it makes the next call return null,
  // so the same tap isn't handled twice.
  takeLaunchNotification: async () => {
    const response = Notifications.getLastNotificationResponse();
    Notifications.clearLastNotificationResponse();
    // Without a response, its null is passed on as the result.
    return response && toRecord(response.notification, true);
  },
};
