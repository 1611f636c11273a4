import { extractFakeParentMessages } from './footer';
import { getQuassl, getStore } from './held';
import { setMessages, setMessagesLastUpdate } from './quasslSlice';
import {
  type ChatMessage,
  type FileType,
  type MessengerProfile,
  type QuasslHistoryItem,
} from './types';

const DAYS_30 = 2_592_000_000;

/** Invalid times count as very old. */
const toTime = (moment: unknown): number => {
  if (typeof moment === 'number') return moment;
  if (moment instanceof Date) return moment.getTime() || 0;
  return typeof moment === 'string' ? Date.parse(moment) || 0 : 0;
};

/** Newest first, without messages older than 30 days. */
export const sortMessages = (list: readonly ChatMessage[]): ChatMessage[] => {
  const oldest = Date.now() - DAYS_30;
  return list
    .filter(({ createdAt }) => toTime(createdAt) >= oldest)
    .sort((one, other) => toTime(other.createdAt) - toTime(one.createdAt));
};

export const setMessagesLastUpdateToNow = (): void => {
  getStore().dispatch(setMessagesLastUpdate(Date.now()));
};

/** Doesn't store an unchanged list, because each new list makes the screens render again. */
const storeMessages = (next: ChatMessage[]): void => {
  const { messages } = getQuassl();
  const isSame = next.length === messages.length && next.every((one, at) => one === messages[at]);
  if (isSame) return;
  getStore().dispatch(setMessages(next));
  setMessagesLastUpdateToNow();
};

/**
 * A message as it is shown, with the questions that it answers. The questions are always newer than
 * the previous message, however fast the listener has answered. `others`: newest first.
 */
const unfold = (message: ChatMessage, others: readonly ChatMessage[]): ChatMessage[] => {
  const createdAt = toTime(message.createdAt);
  const { message: shown, fakeMessages = [] } = extractFakeParentMessages({
    ...message,
    createdAt,
  });
  const before = toTime(others.find((other) => toTime(other.createdAt) < createdAt)?.createdAt);
  // With a slow clock there is only a millisecond for all of them.
  const step = Math.min(1, (createdAt - before) / (fakeMessages.length + 1));
  const questions = fakeMessages.map((question, index) => ({
    ...question,
    createdAt: Math.max(toTime(question.createdAt), before + (index + 1) * step),
  }));
  return [...questions, shown];
};

const MINUTE = 60_000;
/** Some people set their clocks themselves; a larger error is left alone. */
const HOUR = 60 * MINUTE;

export const findLatestQuestion = (
  list: readonly ChatMessage[] = getQuassl().messages,
): ChatMessage | undefined => list.find(({ received }) => !received);

/** The listener's latest message when the last history was requested; its answers come later. */
let unansweredId: string | undefined;

/** The message just below a question, if it seems older than that by less than `limit`. */
const placeBelow = (
  message: ChatMessage,
  question: ChatMessage | undefined,
  limit: number,
): ChatMessage | undefined => {
  const asked = toTime(question?.createdAt);
  const lead = asked - toTime(message.createdAt);
  if (lead < 0 || lead >= limit) return undefined;
  // Several answers keep their order.
  return { ...message, createdAt: asked + (HOUR - lead) / MINUTE };
};

/**
 * The studio's times are whole seconds of another clock, so an answer can seem older than its
 * question. What comes after the question stands below it.
 */
const placeAnswer = (message: ChatMessage, known: readonly ChatMessage[]): ChatMessage => {
  if (!message.received) return message;
  // New since the last request, so it is later than this one, however wrong the clock is.
  const unanswered = known.find(({ _id }) => _id === unansweredId);
  return (
    placeBelow(message, findLatestQuestion(known), MINUTE) ??
    placeBelow(message, unanswered, HOUR) ??
    message
  );
};

/** The time for a new message: now, or if the device's clock is slow, after the latest message. */
export const getMessageTime = (): number => {
  const now = Date.now();
  const times = getQuassl().messages.map(({ createdAt }) => toTime(createdAt));
  const latest = times.find((time) => time < now + HOUR) ?? 0;
  return Math.max(now, Math.floor(latest) + 1);
};

/** Adds new messages. Synchronous, so that the list can't change between reading and storing. */
export const addMessages = (list: readonly ChatMessage[]): void => {
  const { messages } = getQuassl();
  const known = new Set(messages.map(({ _id }) => _id));
  const added = list
    .filter(({ _id }) => !known.has(_id) && known.add(_id))
    .flatMap((message) => unfold(placeAnswer(message, messages), messages));
  // The sort keeps the order within a second, so the new messages come first.
  if (added.length > 0) storeMessages(sortMessages([...added, ...messages]));
};

export const addMessage = (message: ChatMessage): void => addMessages([message]);

/** `questionId`: the listener's latest message when the history was requested. */
export const addHistory = (list: readonly ChatMessage[], questionId?: string): void => {
  addMessages(list);
  unansweredId = questionId;
};

/** Adds a message, or replaces the one with the same id. */
export const putMessage = (message: ChatMessage): void => {
  const others = getQuassl().messages.filter(({ _id }) => _id !== message._id);
  storeMessages(sortMessages([...others, ...unfold(message, others)]));
};

export const isListed = (id: string): boolean => getQuassl().messages.some(({ _id }) => _id === id);

type Changes = { sent?: boolean; pending?: boolean; statusCode?: number; uploading?: boolean };

export const updateMessage = (id: string, changes: Changes): void => {
  const { sent = false, pending = true, statusCode, uploading = false } = changes;
  const state = { sent, pending, responseStatusCode: statusCode, uploading };
  storeMessages(getQuassl().messages.map((one) => (one._id === id ? { ...one, ...state } : one)));
};

/** Marks messages as failed if the app was closed while it was sending them. */
export const failLeftovers = (): void =>
  storeMessages(
    getQuassl().messages.map((one) => {
      if (!one.uploading) return one;
      const left = { ...one, uploading: false, sent: false };
      return one.fileType
        ? { ...left, pending: false, responseStatusCode: 404 }
        : { ...left, pending: true };
    }),
  );

export const creatMessageFromQuasslMessage = ({
  id,
  posted,
  text,
  avatar,
  avatarName,
}: QuasslHistoryItem): ChatMessage => ({
  _id: String(id),
  createdAt: posted * 1000,
  text,
  image: undefined,
  pending: false,
  received: true,
  sent: false,
  system: false,
  user: { _id: `backend-${avatarName}`, avatar, name: avatarName },
});

export const creatMessageFromUploadedFile = (
  fileType: FileType,
  path: string,
  userId: string,
  { avatar, nickname }: MessengerProfile,
  duration?: number,
  text = '',
): ChatMessage => {
  let createdAt = getMessageTime();
  // Several pictures that are chosen together have the same time.
  while (isListed(`${fileType}-${createdAt}`)) createdAt += 1;
  return {
    _id: `${fileType}-${createdAt}`,
    createdAt,
    text,
    fileType,
    ...(fileType === 'Audio' ? { audioLocal: path, duration } : { imageLocal: path }),
    pending: true,
    received: false,
    uploading: true,
    sent: false,
    system: false,
    user: { _id: userId, avatar, name: nickname },
  };
};
