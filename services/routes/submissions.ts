/*
 * Lets a device open a conversation, write into it, attach files and read it back, and lets an
 * editor's answer come in through a control route. Metadata goes in first; its answer carries the
 * conversation id and the address that takes the files. The handlers keep no state themselves:
 * they look conversations up in the store, change them there and turn the result into a reply.
 */
import { fresh, refuse } from '../answers';
import { readFields, readForm } from '../body';
import type { Route, ServiceReply, ServiceRequest } from '../http';
import { sendBytes } from '../media/ranges';
import { listDevices } from '../push/devices';
import { sendTo } from '../push/lines';
import {
  addFile,
  find,
  findLatest,
  listOf,
  open,
  read,
  summarise,
  write,
} from '../submissions/conversations';

const FILES = '/submissions/files';

const unknown = refuse(404, 'There is no such conversation.');

/** A device can read only its own conversations. */
const findOwn = ({ params, headers }: ServiceRequest) => {
  // Node lowercases header names, so the UserId that a device sends is found as `userid`. A
  // foreign conversation gives undefined like a missing one, and both end in the same 404.
  const conversation = find(params.id);
  return conversation?.userId === headers.userid ? conversation : undefined;
};

const submit = (request: ServiceRequest): ServiceReply => {
  const { UserId, Nachricht = '' } = readFields<string>(request);
  // The contact form is answered by mail.
  if (!UserId) return { status: 204 };
  const { id } = open(UserId, Nachricht);
  return { body: { conversationId: id, submitFileUrl: `${request.baseUrl}${FILES}/${id}` } };
};

const readConversation = (request: ServiceRequest): ServiceReply => {
  const conversation = findOwn(request);
  return conversation ? fresh(read(conversation, `${request.baseUrl}${FILES}`)) : unknown;
};

const writeMessage = (request: ServiceRequest): ServiceReply => {
  const conversation = findOwn(request);
  const { message, senderNickname = '', senderAvatarUrl = '' } = readFields<string>(request);
  if (!conversation) return unknown;
  if (!message) return refuse(400, 'A message has a text.');
  write(conversation, { message, senderNickname, senderAvatarUrl, sentByUser: true });
  return { status: 204 };
};

const takeFile = async (request: ServiceRequest): Promise<ServiceReply> => {
  const conversation = find(request.params.id);
  if (!conversation) return unknown;
  // A body that can't be read as a form counts as an empty one and gets the 400 below instead of a
  // 500.
  const form = await readForm(request).catch(() => []);
  // Takes the first file of the form; text parts and further files are ignored.
  const file = form.map(([, value]) => value).find((value) => value instanceof File);
  if (!file) return refuse(400, 'A file comes as a part of a form.');
  addFile(conversation, file.type, Buffer.from(await file.arrayBuffer()));
  return { body: {} };
};

const readFile = (request: ServiceRequest): ServiceReply => {
  const { id, index } = request.params;
  // The index is the file's position in the order of arrival, as `read` puts it into the
  // addresses. A value that is no number becomes NaN, finds nothing and leads to the 404.
  const file = find(id)?.files[Number(index)];
  return file ? sendBytes(request, file.content, file.type) : unknown;
};

const healthy = (): ServiceReply => fresh({ status: 'UP' });

export const routes: Route[] = [
  { method: 'GET', path: '/submissions/health', handle: healthy },
  {
    method: 'GET',
    path: '/submissions/conversations',
    handle: ({ headers }) => fresh(listOf(headers.userid).map(summarise)),
  },
  { method: 'GET', path: '/submissions/conversations/:id', handle: readConversation },
  { method: 'POST', path: '/submissions/conversations/:id', handle: writeMessage },
  { method: 'POST', path: '/submissions/submissions/submitMetadata', handle: submit },
  { method: 'POST', path: `${FILES}/:id`, handle: takeFile },
  { method: 'GET', path: `${FILES}/:id/:index`, handle: readFile },
];

/** Notifies the listener's devices about an answer. */
const notify = (userId: string, message: string): void => {
  const notification = { message, data: { kategorie: 'ugcchat' } };
  for (const { token, deviceId, categories } of listDevices()) {
    // A conversation's user id is compared with the push device id, so a device has to use one id
    // for both.
    if (deviceId === userId && categories.includes('ugcchat')) sendTo(token, { notification });
  }
};

/** Sends an editor's answer; without `user` it goes to the latest conversation. */
const reply = (request: ServiceRequest): ServiceReply => {
  const { user, text, name = 'Redaktion' } = readFields<string>(request);
  const conversation = findLatest(user);
  if (!conversation) return unknown;
  if (!text) return refuse(400, 'An answer has a text.');
  const sender = { senderNickname: name, senderAvatarUrl: '', sentByUser: false };
  write(conversation, { message: text, ...sender });
  // Comes after the write, so a device that reads at once finds the answer.
  notify(conversation.userId, text);
  return { status: 204 };
};

/** Lets tests answer as an editor. */
export const submissionControls: Route[] = [
  { method: 'POST', path: '/__reply/submissions', handle: reply },
];
