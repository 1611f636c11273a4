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

/** Whatever names no moment counts as very old. */
const toTime = (moment: unknown): number => {
  if (typeof moment === 'number') return moment;
  if (moment instanceof Date) return moment.getTime() || 0;
  return typeof moment === 'string' ? Date.parse(moment) || 0 : 0;
};

/** Newest first, and none that is older than 30 days. */
export const sortMessages = (list: readonly ChatMessage[]): ChatMessage[] => {
  const oldest = Date.now() - DAYS_30;
  return list
    .filter(({ createdAt }) => toTime(createdAt) >= oldest)
    .sort((one, other) => toTime(other.createdAt) - toTime(one.createdAt));
};

export const setMessagesLastUpdateToNow = (): void => {
  getStore().dispatch(setMessagesLastUpdate(Date.now()));
};

/** Screens draw the list anew for each new one: an equal one is not stored. */
const storeMessages = (next: ChatMessage[]): void => {
  const { messages } = getQuassl();
  const isSame = next.length === messages.length && next.every((one, at) => one === messages[at]);
  if (isSame) return;
  getStore().dispatch(setMessages(next));
  setMessagesLastUpdateToNow();
};

/**
 * A message as it is shown, with the questions that went along with it. They stand below what was
 * said before them, however fast the listener has answered. `others`: newest first.
 */
const unfold = (message: ChatMessage, others: readonly ChatMessage[]): ChatMessage[] => {
  const createdAt = toTime(message.createdAt);
  const { message: shown, fakeMessages = [] } = extractFakeParentMessages({
    ...message,
    createdAt,
  });
  const before = toTime(others.find((other) => toTime(other.createdAt) < createdAt)?.createdAt);
  const questions = fakeMessages.map((question, index) => ({
    ...question,
    createdAt: Math.max(toTime(question.createdAt), before + index + 1),
  }));
  return [...questions, shown];
};

/** Lists what isn't listed yet. Reads and stores in one go: nothing can come in between. */
export const addMessages = (list: readonly ChatMessage[]): void => {
  const { messages } = getQuassl();
  const known = new Set(messages.map(({ _id }) => _id));
  const added = list
    .filter(({ _id }) => !known.has(_id) && known.add(_id))
    .flatMap((message) => unfold(message, messages));
  if (added.length > 0) storeMessages(sortMessages([...messages, ...added]));
};

export const addMessage = (message: ChatMessage): void => addMessages([message]);

/** Lists a message in the place of the one with its id. */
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

/** The app was closed while these were on their way: nobody brings them there any more. */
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
  let createdAt = Date.now();
  // Several pictures chosen together come in the same moment.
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
