import { type ChatMessage, type ChatUser } from '@radio/messenger';
import { type MessageInContext } from '../neighbours';

export type BubbleProps = MessageInContext & {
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
