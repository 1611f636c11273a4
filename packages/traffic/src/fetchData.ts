/*
 * Requests JSON with a time limit and turns each outcome into a resolved value: the parsed body, a
 * failure record, or the caught error.
 */
import { withTimeLimit } from '@radio/toolkit';
import { type FailureRecord } from './types';

const options: RequestInit = {
  method: 'GET',
  headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
};

const TIMEOUT_MS = 10_000;

const checkApiResponse = async (response: Response): Promise<unknown> => {
  // A 401 isn't treated as an error, so its body is parsed as JSON like that of a 200.
  const error = response.status >= 300 && response.status !== 401;
  const noContent = response.status === 204;
  if (error || noContent) return { error, noContent, body: await response.text() };
  return response.json();
};

/** Never rejects; resolves with the error instead. */
export const fetchData = async (address: string, init: RequestInit = options): Promise<unknown> => {
  try {
    // The `await` is needed: without it a rejection would bypass the `catch`.
    return await withTimeLimit(TIMEOUT_MS, async (signal) =>
      checkApiResponse(await fetch(address, { ...init, signal })),
    );
  } catch (error) {
    return error;
  }
};

/** An answer without content is also a failure. */
export const isFailure = (result: unknown): result is FailureRecord =>
  typeof result === 'object' && result !== null && ('error' in result || 'noContent' in result);
