import { type ChatMessage } from '@radio/messenger';

/** A message and its neighbours in time. */
export type MessageInContext = {
  currentMessage: ChatMessage;
  previousMessage?: ChatMessage;
  nextMessage?: ChatMessage;
};

export const isFromSame = (message: ChatMessage, other?: ChatMessage): boolean =>
  other?.user._id === message.user._id;
