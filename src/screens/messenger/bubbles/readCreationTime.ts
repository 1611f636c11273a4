import { type ChatMessage } from '@radio/messenger';

/** Milliseconds since the epoch: stored messages have no other times, those of a screen may. */
export const readCreationTime = ({ createdAt }: Pick<ChatMessage, 'createdAt'>): number =>
  new Date(createdAt).getTime();
