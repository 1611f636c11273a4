import { bubbleError, inTurn } from '@radio/toolkit';
import { getClientId } from './clientId';
import { conversations } from './conversations';
import { defaultStorageId } from './migrateStore';
import { getEntry, store, updateClientStorage } from './store';
import { _conversations, _initParams } from './subjects';
import {
  type ClientStorageEntry,
  type Conversation,
  type ConversationUpload,
  type ListedConversation,
  type TimeStamp,
} from './types';
import { reportUpdate } from './update';

/** The service accepts the file of a submission for two hours; this adds a small margin. */
const FILE_AWAITED_MS = 7_500_000;

const toInstant = (stamp: TimeStamp): number => new Date(stamp).getTime();

export const conversationWasUpdated = ({
  lastFetchedAt,
  lastUpdatedAt,
}: ListedConversation): boolean => toInstant(lastFetchedAt) < toInstant(lastUpdatedAt);

/** True if the service has neither the file nor any message yet. */
export const conversationPending = ({
  submittedFilesUrls,
  messages,
}: Pick<Conversation, 'submittedFilesUrls' | 'messages'>): boolean =>
  submittedFilesUrls?.length === 0 && messages.length === 0;

export const conversationExpired = ({ createdAt }: ListedConversation): boolean =>
  toInstant(createdAt) < Date.now() - FILE_AWAITED_MS;

export const addLastUploadlParamsIfNeeded = (
  conversation: Conversation,
  upload: ConversationUpload | undefined,
): Conversation =>
  upload && upload.conversationId === conversation.id
    ? { ...conversation, uploads: [upload] }
    : conversation;

/** Files being uploaded, by conversation id, until the conversation is stored on the device. */
const uploads = new Map<string, ConversationUpload>();

export const keepUpload = (upload: ConversationUpload): void => {
  if (upload.conversationId) uploads.set(upload.conversationId, upload);
};

const find = (id: string): Conversation | undefined =>
  _conversations.value.find((conversation) => conversation.id === id);

const storeEntry = (change: Partial<ClientStorageEntry> = {}): void => {
  const storageId = _initParams.value.storageId ?? defaultStorageId;
  const clientId = getClientId() ?? '';
  const data = { ...getEntry(storageId), clientId, conversations: _conversations.value, ...change };
  store.dispatch(updateClientStorage({ storageId, data }));
};

/**
 * Stores each conversation at once, not at the end of the refresh. The service already regards it
 * as read, and wouldn't report its changes again.
 */
const storeFetched = (fetched: Conversation): void => {
  const known = find(fetched.id);
  const own = known?.uploads ? { ...fetched, uploads: known.uploads } : fetched;
  const next = addLastUploadlParamsIfNeeded(own, uploads.get(own.id));
  uploads.delete(own.id);
  _conversations.next(
    known
      ? _conversations.value.map((conversation) => (conversation === known ? next : conversation))
      : [..._conversations.value, next],
  );
  storeEntry();
};

const updateOne = async (listed: ListedConversation): Promise<void> => {
  const known = find(listed.id);
  const isNews = !known || conversationWasUpdated(listed);
  const isFileAwaited =
    known !== undefined && conversationPending(known) && !conversationExpired(listed);
  if (!isNews && !isFileAwaited && !uploads.has(listed.id)) return;
  storeFetched(await conversations.getConversationById(listed.id));
  if (isNews) reportUpdate();
};

const refresh = async (): Promise<void> => {
  // The first initialisation does its own refresh.
  if (!getClientId()) return;
  const listed = await conversations.getAllConversations();
  const outcomes = await Promise.allSettled(listed.map(updateOne));
  for (const outcome of outcomes) if (outcome.status === 'rejected') throw outcome.reason;
  const { nickname, formParams, avatarUrl, formTags } = _initParams.value;
  storeEntry({ nickname, formParams, avatarUrl, formTags });
};

let waiting: Promise<void> | undefined;

/**
 * Updates the stored conversations. Refreshes run one after the other; callers share a refresh that
 * hasn't started yet.
 */
export const updateConversations = async (): Promise<void> => {
  waiting ??= inTurn('submissions:refresh', () => {
    waiting = undefined;
    return refresh();
  });
  try {
    await waiting;
  } catch (error) {
    bubbleError(error, { extra: { location: 'updateConversations', file: 'conversations' } });
  }
};
