import { type ChatMessage } from '@radio/messenger';

/** Milliseconds since the epoch, which stored messages already contain. */
export const readCreationTime = ({ createdAt }: Pick<ChatMessage, 'createdAt'>): number =>
  new Date(createdAt).getTime();
