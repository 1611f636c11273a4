/*
 * Keeps conversations with their messages and files in memory until the state is reset. Callers
 * find a conversation and pass the object itself to `write`, `addFile` or `read`, which change it
 * in place. Its three times are milliseconds of the service's clock, kept so that a change after a
 * read is later than that read, even within one millisecond.
 */
import { randomUUID } from 'node:crypto';
import { now } from '../clock';
import { onReset } from '../state';

interface Message {
  id: string;
  message: string;
  timestamp: string;
  senderNickname: string;
  senderAvatarUrl: string;
  sentByUser: boolean;
}

interface Conversation {
  id: string;
  userId: string;
  title: string;
  createdAt: number;
  lastUpdatedAt: number;
  lastFetchedAt: number;
  messages: Message[];
  files: { type: string; content: Buffer }[];
}

const conversations = new Map<string, Conversation>();
onReset(() => conversations.clear());

export const open = (userId: string, title: string): Conversation => {
  const id = randomUUID();
  const at = now();
  // The fetch starts one millisecond before the creation, so a new conversation counts as changed
  // since the last fetch.
  const times = { createdAt: at, lastUpdatedAt: at, lastFetchedAt: at - 1 };
  const conversation = { id, userId, title, ...times, messages: [], files: [] };
  conversations.set(id, conversation);
  return conversation;
};

export const find = (id = ''): Conversation | undefined => conversations.get(id);

export const listOf = (userId: unknown): Conversation[] =>
  [...conversations.values()].filter((conversation) => conversation.userId === userId);

/** Without a user, the latest of all conversations; of two in the same millisecond, the second. */
export const findLatest = (userId?: string): Conversation | undefined =>
  (userId === undefined ? [...conversations.values()] : listOf(userId))
    .reverse()
    .sort((a, b) => b.lastUpdatedAt - a.lastUpdatedAt)[0];

/** Always later than the last fetch, even if both happen in the same millisecond. */
const touch = (conversation: Conversation): void => {
  // Fetched at 1000 and changed at 1000 gives 1001. The order also holds if the clock has been set
  // back.
  conversation.lastUpdatedAt = Math.max(now(), conversation.lastFetchedAt + 1);
};

export const write = (
  conversation: Conversation,
  message: Pick<Message, 'message' | 'senderNickname' | 'senderAvatarUrl' | 'sentByUser'>,
): void => {
  // Goes first, because the message takes its timestamp from the updated time.
  touch(conversation);
  const timestamp = new Date(conversation.lastUpdatedAt).toISOString();
  conversation.messages.push({ id: randomUUID(), timestamp, ...message });
};

export const addFile = (conversation: Conversation, type: string, content: Buffer): void => {
  conversation.files.push({ type, content });
  touch(conversation);
};

/** The entry in a device's list of conversations. */
export const summarise = ({ id, title, ...conversation }: Conversation) => ({
  id,
  title,
  createdAt: new Date(conversation.createdAt).toISOString(),
  lastUpdatedAt: new Date(conversation.lastUpdatedAt).toISOString(),
  lastFetchedAt: new Date(conversation.lastFetchedAt).toISOString(),
});

/** The whole conversation; also marks its messages as fetched. */
export const read = (conversation: Conversation, filesUrl: string) => {
  // The messages are compared with the previous fetch, so it is saved before it is overwritten.
  const { lastFetchedAt } = conversation;
  // An update may lie ahead of the clock, as 1001 does at 1000; the fetch then moves to 1001, and
  // the next read no longer reports the message as new. The summary below already carries the new
  // time.
  conversation.lastFetchedAt = Math.max(now(), conversation.lastUpdatedAt);
  return {
    ...summarise(conversation),
    messages: conversation.messages.map((message) => ({
      ...message,
      createdAfterLastFetch: Date.parse(message.timestamp) > lastFetchedAt,
    })),
    submittedFilesUrls: conversation.files.map(
      (_file, index) => `${filesUrl}/${conversation.id}/${index}`,
    ),
  };
};
