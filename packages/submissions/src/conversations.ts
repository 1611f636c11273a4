/*
 * Reads and writes conversations at the service. Addresses and headers are built from _initParams
 * at each request, so they follow a later change of the parameters. The requests run through the
 * wrappers for fetching and posting, and labelled adds the name of the request to whatever they
 * throw. Lists and single conversations are checked for their shape before they are handed on.
 */
import { clean, isRecord, type Kind } from '@radio/toolkit';
import { getClientId } from './clientId';
import { type Answer, fetchWrapper, labelled, postWrapper } from './http';
import { _initParams } from './subjects';
import { type Conversation, type ListedConversation } from './types';

/**
 * Without an id this is the address of the list; with the id '7' the same address is followed by
 * '/7'.
 */
const getAddress = (id?: string): string => {
  const { domain, conversations: path } = _initParams.value.endpoints.conversations;
  return [domain, path, ...(id === undefined ? [] : [id])].join('/');
};

const getHeaders = () => ({
  UserId: getClientId() ?? '',
  AppId: _initParams.value.appId ?? '',
});

/** Conversations are stored, so an invalid message would break each later start as well. */
const conversationFields: Kind = {
  messages: [{ id: 'text', message: 'text', senderNickname: 'text', senderAvatarUrl: 'text' }],
  submittedFilesUrls: ['text'],
};

export const conversations = {
  getAllConversations: (): Promise<ListedConversation[]> =>
    labelled('getAllConversations', 'fetcConversations', async () => {
      const { data } = await fetchWrapper<ListedConversation[]>(getAddress(), getHeaders());
      // An empty body, as with status 204, leaves data undefined and counts as an empty list, not
      // as a failure.
      if (data && !Array.isArray(data)) throw new Error('The answer is no list');
      return data ?? [];
    }),

  getConversationById: (id: string): Promise<Conversation> =>
    labelled('getConversationsById', 'fetcConversations', async () => {
      const { data } = await fetchWrapper(getAddress(id), getHeaders());
      // Checked, because the answer replaces the stored conversation.
      if (!isRecord(data) || !Array.isArray(data.messages)) {
        throw new Error('The answer is no conversation');
      }
      // The requested id comes last and so wins over an id in the answer; the conversation stays
      // under the id it was asked for.
      return { ...(clean(data, conversationFields) as Conversation), id };
    }),

  setConversationMessage: (id: string, message: string): Promise<Answer> =>
    labelled('setConversationMessage', 'fetchConversations', () => {
      const { nickname, avatarUrl } = _initParams.value;
      const body = { message, senderNickname: nickname, senderAvatarUrl: avatarUrl };
      return postWrapper(getAddress(id), body, getHeaders());
    }),

  getHealth: (): Promise<unknown> =>
    labelled('getHealth', 'fetcConversations', async () => {
      const { domain, health } = _initParams.value.endpoints.conversations;
      return (await fetchWrapper(`${domain}/${health}`)).data;
    }),
};
