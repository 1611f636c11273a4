import { CustomError } from '@radio/toolkit';

/** Adds the operation's name to the message; keeps the topic, level and data of the request. */
const failureOf = (operation: string, cause: unknown): CustomError => {
  const error = cause instanceof Error ? cause : new Error(String(cause));
  return new CustomError(error, { message: `Error: ${operation}: Error: ${error.message}` });
};

export const namingFailure = async <T>(operation: string, request: Promise<T>): Promise<T> => {
  try {
    return await request;
  } catch (error) {
    throw failureOf(operation, error);
  }
};
