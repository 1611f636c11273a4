import { store, updateClientStorage } from './store';
import { _conversations } from './subjects';
import { type Conversation, type MessengerInitParams } from './types';
import { reportUpdate } from './update';

/** So that it stands above whatever the listener writes first, also when their clock is off. */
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

/** A new client begins with the studio's greeting. The service knows nothing of it. */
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
