import { type ChatMessage, type ChatUser } from '@radio/messenger';
import { createContext, useContext } from 'react';

/** What the rows need of the page. The functions stay the same, so that no row is drawn for them. */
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
