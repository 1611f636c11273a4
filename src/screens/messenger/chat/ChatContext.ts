import { type ChatMessage, type ChatUser } from '@radio/messenger';
import { createContext, useContext } from 'react';

/**
 * What the chat's rows need from the page. The functions never change, so they cause no re-render.
 */
export type Chat = {
  /** The listener. */
  user: ChatUser;
  onSend: (messages?: ChatMessage[]) => void;
  onRetry: (message: ChatMessage) => void;
};

export const ChatContext = createContext<Chat>({
  user: { _id: '' },
  onSend: () => undefined,
  onRetry: () => undefined,
});

export const useChat = (): Chat => useContext(ChatContext);
