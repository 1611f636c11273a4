import { store, updateClientStorage } from './store';
import { _conversations } from './subjects';
import { type Conversation, type MessengerInitParams } from './types';
import { reportUpdate } from './update';

/** Keeps the greeting above the listener's first message, even if the phone's clock is wrong. */
const AGE_MS = 2 * 60 * 60 * 1000;

const createConversation = ({ emptyRoom }: MessengerInitParams): Conversation => {
  const now = Date.now();
  return {
    id: '0000',
    createdAt: now,
    lastUpdatedAt: now,
    lastFetchedAt: now,
    title: 'init message',
    submittedFilesUrls: [],
    messages: [
      {
        id: '00000000-0000-42a2-fef6-000000000000',
        message: emptyRoom.message,
        senderNickname: emptyRoom.nickname,
        senderAvatarUrl: emptyRoom.avatarUrl ?? '',
        sentByUser: false,
        createdAfterLastFetch: false,
        timestamp: now - AGE_MS,
      },
    ],
  };
};

/** A new client starts with the studio's greeting, which exists only on the device. */
export const welcome = (storageId: string, clientId: string, params: MessengerInitParams): void => {
  const conversations = [createConversation(params)];
  const { nickname, formParams, avatarUrl } = params;
  _conversations.next(conversations);
  store.dispatch(
    updateClientStorage({
      storageId,
      data: { clientId, conversations, nickname, formParams, avatarUrl },
    }),
  );
  reportUpdate();
};
