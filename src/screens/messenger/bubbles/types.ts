import { type ChatMessage, type ChatUser } from '@radio/messenger';

/** A neighbouring message; an empty object at the ends of the list. */
type Neighbour = Partial<ChatMessage>;

export type BubbleProps = {
  currentMessage: ChatMessage;
  /** The next older one. */
  previousMessage?: Neighbour;
  /** The next newer one. */
  nextMessage?: Neighbour;
  /** The listener. */
  user?: ChatUser;
  /** Sends a failed message again; without it the bubble only shows the failure. */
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
