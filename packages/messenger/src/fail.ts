import { bubbleError } from '@radio/toolkit';

/** Removes the query from addresses in the message, because it may contain PINs and tokens. */
const withoutQueries = (error: unknown): unknown => {
  const message = error instanceof Error ? error.message : '';
  return message.includes('?') ? new Error(message.replace(/\?[^\s"')]*/g, '')) : error;
};

/** Throws the error again, with the place where it happened. */
export const fail = (error: unknown, file: string, operation: string): never =>
  bubbleError(withoutQueries(error), { topic: `${file}:${operation}`, extra: { file } });
