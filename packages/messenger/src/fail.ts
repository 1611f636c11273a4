import { bubbleError } from '@radio/toolkit';

/** Addresses hold PINs, tokens and accounts: where a message quotes one, its query goes. */
const withoutQueries = (error: unknown): unknown => {
  const message = error instanceof Error ? error.message : '';
  return message.includes('?') ? new Error(message.replace(/\?[^\s"')]*/g, '')) : error;
};

/** Throws a failure on to the caller with the place where it happened. */
export const fail = (error: unknown, file: string, operation: string): never =>
  bubbleError(withoutQueries(error), { topic: `${file}:${operation}`, extra: { file } });
