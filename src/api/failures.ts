import { CustomError } from '@radio/toolkit';

/** Adds the operation's name to a failure's message; keeps its topic, level and data. */
export const namingFailure = async <T>(operation: string, request: Promise<T>): Promise<T> => {
  try {
    return await request;
  } catch (error) {
    const { message } = error as Error;
    throw new CustomError(error, { message: `Error: ${operation}: Error: ${message}` });
  }
};
