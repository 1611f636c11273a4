import { isRecord, parseRecord } from '@radio/toolkit';
import type { SimulatedNotification } from '../shared/simulation';

export interface Delivery {
  notification: SimulatedNotification;
  opened: boolean;
}

/** A server that comes back must not meet all listeners at once. */
const getPause = (): number => 15_000 + Math.random() * 30_000;

const services = process.env.EXPO_PUBLIC_SERVICES_URL || globalThis.location?.origin;

const read = (text: unknown): Delivery | undefined => {
  const { notification, opened } = parseRecord(String(text)) ?? {};
  return isRecord(notification) ? { notification, opened: opened === true } : undefined;
};

let line: WebSocket | undefined;
/** If the server has never accepted a connection, it doesn't support this, so there is no retry. */
let wasAnswered = false;

/** Receives the station services' notifications while the page is open, as a phone would. */
export const openLine = (token: string, onDelivery: (delivery: Delivery) => void): void => {
  if (line || typeof WebSocket === 'undefined') return;
  const address = new URL(`/mobilemsgs/line?token=${token}`, services);
  address.protocol = address.protocol === 'https:' ? 'wss:' : 'ws:';
  line = new WebSocket(address);
  line.addEventListener('open', () => {
    wasAnswered = true;
  });
  line.addEventListener('message', ({ data }) => {
    const delivery = read(data);
    if (delivery) onDelivery(delivery);
  });
  line.addEventListener('close', () => {
    line = undefined;
    if (wasAnswered) setTimeout(() => openLine(token, onDelivery), getPause());
  });
};
