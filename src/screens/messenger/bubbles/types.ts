/*
 * Describes what passes from the chat list to a bubble, and from there, with name, time and shape
 * worked out, to its template.
 */
import { type ChatUser } from '@radio/messenger';
import { type MessageInContext } from '../neighbours';

export type BubbleProps = MessageInContext & {
  /** The listener. */
  user?: ChatUser;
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
