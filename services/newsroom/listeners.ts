import { randomInt, randomUUID } from 'node:crypto';
import { now } from '../clock';
import { onReset } from '../state';

/** An editor's message, in the format that the app reads. */
interface Answer {
  id: number;
  posted: number;
  text: string;
  avatar: string;
  avatarName: string;
}

export interface Listener {
  id: string;
  name: string;
  registered: number;
  /** The push token, or an id without push messages. */
  deviceId: string;
  station: string;
  answers: Answer[];
}

interface Request {
  station: string;
  pin: string;
}

/** By device. */
const requests = new Map<string, Request>();
const listeners = new Map<string, Listener>();
let lastId = 1000;

onReset(() => {
  requests.clear();
  listeners.clear();
});

/** Without letters and digits that are easily confused, such as O and 0. */
const SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

/** A new request replaces the device's older one. */
export const requestPin = (deviceId: string, station: string): string => {
  const pin = Array.from({ length: 6 }, () => SIGNS[randomInt(SIGNS.length)]).join('');
  requests.set(deviceId, { station, pin });
  return pin;
};

const add = (id: string, deviceId: string, station: string): Listener => {
  const name = `User-${randomInt(1000, 99_999)}`;
  const registered = Math.floor(now() / 1000);
  const listener = { id, name, registered, deviceId, station, answers: [] };
  listeners.set(id, listener);
  return listener;
};

/** Each PIN works once. Lower case is accepted, because listeners type it by hand. */
export const checkPin = (deviceId: string, station: string, pin: string): Listener | null => {
  const request = requests.get(deviceId);
  if (request?.station !== station || request.pin !== pin.trim().toUpperCase()) return null;
  requests.delete(deviceId);
  return add(randomUUID(), deviceId, station);
};

const isId = (id: string): boolean => /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i.test(id);

/** Accepts unknown ids, because the app keeps its account when the services restart. */
export const findListener = (id: string, station: string): Listener | null =>
  listeners.get(id) ?? (isId(id) ? add(id, '', station) : null);

/** The listener who wrote or registered last. */
export const findLatest = (): Listener | undefined => [...listeners.values()].at(-1);

export const touch = (listener: Listener): void => {
  listeners.delete(listener.id);
  listeners.set(listener.id, listener);
};

export const answer = (
  listener: Listener,
  content: Pick<Answer, 'text' | 'avatar' | 'avatarName'>,
): void => {
  lastId += 1;
  listener.answers.unshift({ id: lastId, posted: Math.floor(now() / 1000), ...content });
};
