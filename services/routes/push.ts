/*
 * Registers devices for push messages and lets tests send such messages to them. Both app routes
 * turn the yes or no of the devices module into 204 or 400. A delivery picks devices from the same
 * list by category and sends to each by its token.
 */
import { refuse } from '../answers';
import { readJson } from '../body';
import type { Route, ServiceReply, ServiceRequest } from '../http';
import { listDevices, register, unregister } from '../push/devices';
import { sendTo } from '../push/lines';

const answer = (isDone: boolean): ServiceReply =>
  isDone ? { status: 204 } : refuse(400, 'A device has a token.');

export const routes: Route[] = [
  {
    method: 'POST',
    path: '/mobilemsgs/:system/register',
    handle: (request) => answer(register(request)),
  },
  {
    method: 'POST',
    path: '/mobilemsgs/:system/unregister',
    handle: (request) => answer(unregister(request)),
  },
];

interface Notification {
  title?: string;
  message?: string;
  data?: { kategorie?: string };
  /** Simulates that the listener taps the notification at once. */
  opened?: boolean;
}

const deliver = (request: ServiceRequest): ServiceReply => {
  const notification = readJson(request) as Notification | null | undefined;
  const category = notification?.data?.kategorie;
  if (!category) return refuse(400, 'Name "data.kategorie".');
  // `opened` is taken out of the content and travels beside it, false by default.
  const { opened = false, ...content } = notification;
  const wanting = listDevices().filter(({ categories }) => categories.includes(category));
  // The filter does the sending too: it calls `sendTo` once per wanting device and keeps those
  // that were reached. `reached` therefore can't exceed `registered`.
  const reached = wanting.filter(({ token }) => sendTo(token, { notification: content, opened }));
  return { body: { registered: wanting.length, reached: reached.length } };
};

/** Lets tests list the registered devices and send them push messages. */
export const pushControls: Route[] = [
  { method: 'GET', path: '/__devices', handle: () => ({ body: listDevices() }) },
  { method: 'POST', path: '/__push', handle: deliver },
];
