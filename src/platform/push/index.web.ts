import { Emitter } from '../shared/emitter';
import {
  setPermission,
  simulated,
  simulation,
  type SimulatedNotification,
} from '../shared/simulation';
import { prefixed } from '../storage/prefixed';
import type { Push, PushNotificationRecord } from './types';

const store = prefixed('push:');
const arrivals = new Emitter<{ arrival: PushNotificationRecord }>();

const newToken = (): string => {
  // `randomUUID` is missing on pages that aren't served securely.
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  return `web-${[...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('')}`;
};

const token = (): string => {
  try {
    const known = store.get('token') ?? newToken();
    store.set('token', known);
    return known;
  } catch {
    return newToken();
  }
};

const toRecord = (
  notification: SimulatedNotification,
  opened: boolean,
): PushNotificationRecord => ({
  id: newToken(),
  title: notification.title,
  message: notification.message,
  data: notification.data ?? {},
  foreground: document.visibilityState === 'visible' && !opened,
  userInteraction: opened,
});

simulation.on('push', ({ notification, opened }) =>
  arrivals.emit('arrival', toRecord(notification, opened)),
);

/** `?push={"message":"…","data":{…}}` in the page's address is the tap that started the app. */
let launch: string | null = new URLSearchParams(globalThis.location?.search).get('push');

export const push: Push = {
  supported: true,
  getToken: async () => ({ os: 'android', token: token() }),
  getPermission: async () => simulated.permission('notifications') ?? 'undetermined',
  requestPermission: async () => {
    const known = simulated.permission('notifications');
    if (known === undefined) {
      setPermission('notifications', 'granted');
    }
    return known ?? 'granted';
  },
  createChannel: async () => undefined,
  subscribe: (listener) => arrivals.on('arrival', listener),
  takeLaunchNotification: async () => {
    const text = launch;
    launch = null;
    if (text === null) {
      return null;
    }
    try {
      return toRecord(JSON.parse(text) as SimulatedNotification, true);
    } catch {
      return null;
    }
  },
};
