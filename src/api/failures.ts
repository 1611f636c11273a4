import { CustomError } from '@radio/toolkit';

/** Names the operation that failed; topic, level and data of the failed request stay. */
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
