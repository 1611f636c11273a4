import type { SimulatedNotification } from '../shared/simulation';

export interface Delivery {
  notification: SimulatedNotification;
  opened: boolean;
}

const RETRY_MS = 30_000;

const services = process.env.EXPO_PUBLIC_SERVICES_URL || globalThis.location?.origin;

const parse = (text: unknown): Delivery | undefined => {
  try {
    const { notification, opened } = JSON.parse(String(text)) as Partial<Delivery>;
    return notification ? { notification, opened: opened === true } : undefined;
  } catch {
    return undefined;
  }
};

let line: WebSocket | undefined;
/** Only the station services answer: a line that never did isn't opened again. */
let wasAnswered = false;

/** Notifications of the station services reach the open page as they reach a phone. */
export const openLine = (token: string, onDelivery: (delivery: Delivery) => void): void => {
  if (line || typeof WebSocket === 'undefined') return;
  const address = new URL(`/mobilemsgs/line?token=${token}`, services);
  address.protocol = address.protocol === 'https:' ? 'wss:' : 'ws:';
  line = new WebSocket(address);
  line.addEventListener('open', () => {
    wasAnswered = true;
  });
  line.addEventListener('message', ({ data }) => {
    const delivery = parse(data);
    if (delivery) onDelivery(delivery);
  });
  line.addEventListener('close', () => {
    line = undefined;
    if (wasAnswered) setTimeout(() => openLine(token, onDelivery), RETRY_MS);
  });
};
