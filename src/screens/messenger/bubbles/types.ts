import { type ChatMessage, type ChatUser } from '@radio/messenger';

/** A neighbour in the list; the first and the last message have an empty one. */
type Neighbour = Partial<ChatMessage>;

export type BubbleProps = {
  currentMessage: ChatMessage;
  /** The next older one. */
  previousMessage?: Neighbour;
  /** The next newer one. */
  nextMessage?: Neighbour;
  /** The listener. */
  user?: ChatUser;
  /** Sends a message again that didn't arrive; without it the bubble only tells of the failure. */
  onRetry?: (message: ChatMessage) => void;
};

export type BubbleShape = 'text' | 'audio' | 'image' | 'video';

export type BubbleTemplateProps = {
  bubbleProps: BubbleProps;
  secondaryText?: string;
  isUserMessage: boolean;
  name?: string;
  /** "14:05" */
  time: string;
  shape: BubbleShape;
};
