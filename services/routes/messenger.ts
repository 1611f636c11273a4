/*
 * Lets listeners register by PIN, send messages and read the newsroom's answers, and lets tests
 * act as that newsroom. A device first asks for a PIN, then trades it for a user id, and sends
 * this id as `userIdString` when it updates its token, reads the history or writes. These three
 * look the listener up with `find` and share one 404 reply. The newsroom controls take a JSON-like
 * body instead and answer with an empty 204.
 */
import { fresh, refuse } from '../answers';
import { readFields, readForm } from '../body';
import type { Route, ServiceReply, ServiceRequest } from '../http';
import {
  checkPin,
  findLatest,
  findListener,
  type Listener,
  requestPin,
  touch,
} from '../newsroom/listeners';
import { answerSoon, listMails, sendMail, sendPin, setAutomatic, write } from '../newsroom/studio';

const MAX_FILE = 50 * 1024 * 1024;

const unknown = refuse(404, 'There is no such listener.');

const register = ({ query }: ServiceRequest): ServiceReply => {
  const [deviceId, appKey, email] = ['deviceId', 'appKey', 'email'].map((key) => query.get(key));
  if (!deviceId || !appKey) return refuse(400, 'Name "deviceId" and "appKey".');
  // An absent `email` is null and sends the PIN to the device, while an empty `email=` falls
  // through to the 400. The PIN is requested only in the two branches that send it, so a refused
  // address creates none.
  if (email === null) sendPin(deviceId, requestPin(deviceId, appKey));
  else if (!email?.includes('@')) return refuse(400, 'That is no mail address.');
  else sendMail(email, requestPin(deviceId, appKey));
  return fresh({ status: 'ok' });
};

const check = ({ query }: ServiceRequest): ServiceReply => {
  // Absent parameters become empty strings, so the decision about an incomplete request is left to
  // `checkPin`.
  const [deviceId = '', appKey = '', pin = ''] = ['deviceId', 'appKey', 'pin'].map(
    (key) => query.get(key) ?? '',
  );
  const listener = checkPin(deviceId, appKey, pin);
  if (!listener) return refuse(403, 'The PIN is wrong, or was used before.');
  const { registered, name, id } = listener;
  return fresh({ registered: String(registered), user_name: name, user_id: id });
};

/**
 * Form fields can be files and body fields can have other types, so an id that isn't a string
 * counts as unknown.
 */
const find = (id: unknown, { station }: ServiceRequest): Listener | null =>
  typeof id === 'string' ? findListener(id, station) : null;

const updateToken = (request: ServiceRequest): ServiceReply => {
  const listener = find(request.query.get('userIdString'), request);
  const deviceId = request.query.get('deviceId');
  if (!listener || !deviceId) return unknown;
  listener.deviceId = deviceId;
  return fresh({ status: 'ok' });
};

const readHistory = (request: ServiceRequest): ServiceReply => {
  const listener = find(request.query.get('userIdString'), request);
  return listener ? fresh({ history: { data: listener.answers } }) : unknown;
};

const kinds = ['image', 'audio', 'video'] as const;

const take = async (request: ServiceRequest): Promise<ServiceReply> => {
  // A form that can't be read becomes an empty one and so ends in the 404 for a missing id. If a
  // field is repeated, the Map keeps its last value.
  const form = new Map(await readForm(request).catch(() => []));
  const listener = find(form.get('userIdString'), request);
  const text = form.get('text');
  const file = form.get('image');
  if (!listener) return unknown;
  if (typeof text !== 'string') return refuse(400, 'A message has a text.');
  const isFile = file !== undefined && typeof file !== 'string';
  // "audio/mpeg" gives "audio", while "application/pdf" gives undefined and is refused with 415.
  const kind = isFile ? kinds.find((one) => file.type.startsWith(`${one}/`)) : undefined;
  if (isFile && !kind) return refuse(415, 'Only pictures, recordings and films are taken.');
  // A file of exactly 52,428,800 bytes still passes.
  if (isFile && file.size > MAX_FILE) return refuse(413, 'The file is too large.');
  // All checks come first, so a refused message neither touches the listener nor causes an answer.
  // Only the text and the kind are passed on, not the file.
  touch(listener);
  answerSoon(listener, { text, kind }, request.baseUrl);
  return fresh({ status: 'ok' });
};

export const routes: Route[] = [
  { method: 'GET', path: '/api/user/register', handle: register },
  { method: 'GET', path: '/api/user/check', handle: check },
  { method: 'GET', path: '/api/device/update', handle: updateToken },
  { method: 'GET', path: '/api/messenger', handle: readHistory },
  { method: 'POST', path: '/api/messenger', handle: take },
];

/** Without `user` the answer goes to the listener who wrote last. */
const reply = (request: ServiceRequest): ServiceReply => {
  const { text, name, user } = readFields(request);
  const listener = user === undefined ? findLatest() : find(user, request);
  if (!listener) return unknown;
  if (typeof text !== 'string' || !text) return refuse(400, 'An answer has a text.');
  write(listener, text, request.baseUrl, typeof name === 'string' ? name : undefined);
  return { status: 204 };
};

const arrange = (request: ServiceRequest): ServiceReply => {
  const { automatic } = readFields(request);
  // The text "false" is refused as well, since only real booleans pass.
  if (typeof automatic !== 'boolean') return refuse(400, '"automatic" is true or false.');
  setAutomatic(automatic);
  return { status: 204 };
};

/** Lets tests act as the editors. */
export const newsroomControls: Route[] = [
  { method: 'GET', path: '/__mails', handle: () => ({ body: listMails() }) },
  { method: 'POST', path: '/__reply', handle: reply },
  { method: 'POST', path: '/__newsroom', handle: arrange },
];
