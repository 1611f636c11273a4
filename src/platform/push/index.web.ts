/*
 * Imitates a phone's notifications in the browser. Deliveries come from the simulation or from a
 * connection to the server that `getToken` opens, and end as records on one emitter that
 * `subscribe` listens to. Server deliveries pass through `receive`, which checks the permission
 * and sends those for a hidden page to the tray first. A notification in the page's address takes
 * a separate path and is returned by `takeLaunchNotification`.
 */
import { parseRecord } from '@radio/toolkit';
import { createRandomId } from '../randomId';
import { Emitter } from '../shared/emitter';
import { readLaunchParameter } from '../shared/launchParameter';
import {
  setPermission,
  simulated,
  simulation,
  type SimulatedNotification,
} from '../shared/simulation';
import { prefixed } from '../storage/prefixed';
import type { Delivery } from './line';
import type { Push, PushNotificationRecord } from './types';

const store = prefixed('push:');
const arrivals = new Emitter<{ arrival: PushNotificationRecord }>();

/**
 * Created once per page load, so that repeated calls of `readToken` agree even when nothing can be
 * stored.
 */
const newToken = `web-${createRandomId()}`;

const readToken = (): string => {
  try {
    // A stored token wins over the new one, and writing it back makes a first token permanent. If
    // the write throws, the caller gets `newToken` instead.
    const known = store.get('token') ?? newToken;
    store.set('token', known);
    return known;
  } catch {
    // Storage is full or blocked: the token lasts until the page is closed.
    return newToken;
  }
};

/**
 * An opened notification never counts as `foreground`, even if the page is visible by the time of
 * the tap. Each call creates a new id, so a notification has no lasting identity here.
 */
const toRecord = (
  notification: SimulatedNotification,
  opened: boolean,
): PushNotificationRecord => ({
  id: createRandomId(),
  title: notification.title,
  message: notification.message,
  data: notification.data ?? {},
  foreground: document.visibilityState === 'visible' && !opened,
  userInteraction: opened,
});

const arrive = ({ notification, opened }: Delivery): void =>
  arrivals.emit('arrival', toRecord(notification, opened));

// Simulated notifications skip `receive`, so neither the permission nor the tray applies to them.
simulation.on('push', arrive);

/** Shows a notification like a phone would, so only if the listener has allowed notifications. */
const receive = async (delivery: Delivery): Promise<void> => {
  // An undecided permission drops the delivery too, since only `granted` passes.
  if (simulated.permission('notifications') !== 'granted') return;
  // A tap needs no display, and a visible page handles the arrival itself. Only an unopened
  // delivery to a hidden page waits in the tray, and it reaches the subscribers once it is tapped
  // there.
  if (delivery.opened || document.visibilityState === 'visible') arrive(delivery);
  else {
    const { showInTray } = await import('./tray');
    showInTray(delivery.notification, () => arrive({ ...delivery, opened: true }));
  }
};

/** `?push={"message":"…","data":{…}}` in the page's address simulates a tap that starts the app. */
const takeLaunch = readLaunchParameter('push');

export const push: Push = {
  getToken: async () => {
    const token = readToken();
    // Loaded on demand, so a page that never asks for a token opens no connection. Repeated calls
    // are harmless, because `openLine` returns early while a line exists.
    const { openLine } = await import('./line');
    openLine(token, (delivery) => void receive(delivery));
    return { os: 'android', token };
  },
  getPermission: async () => simulated.permission('notifications') ?? 'undetermined',
  requestPermission: async () => {
    // Only an undecided permission is granted. A state that was already chosen, such as `denied`,
    // is returned unchanged.
    const known = simulated.permission('notifications');
    if (known === undefined) {
      setPermission('notifications', 'granted');
    }
    return known ?? 'granted';
  },
  createChannel: async () => undefined,
  subscribe: (listener) => arrivals.on('arrival', listener),
  getDelivered: async () => [],
  dismiss: async () => undefined,
  // Gives null when the address holds no readable notification. Otherwise the record counts as
  // tapped.
  takeLaunchNotification: async () => {
    const notification = parseRecord(takeLaunch() ?? '');
    return notification ? toRecord(notification, true) : null;
  },
};
