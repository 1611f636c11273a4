import { withTimeLimit } from '@radio/toolkit';

/** The service expects these misspelt header names. */
export const headerConfigRegister = {
  ContentType: 'text/html;charset=UTF-8',
  'Cache-Control': 'no-cache',
  'Acceppt-Encoding': 'gzip, deflate, br',
};

export const headerConfigMessages = {
  ContentType: 'application/json',
  'Cache-Control': 'no-cache',
};

/** A request that takes longer counts as failed. */
const TIMEOUT_MS = 30_000;

export type Answer = { status: number; text: string };

/**
 * Rejects if the service refuses or doesn't answer. The error doesn't contain the address, which
 * identifies the listener. After a success status, an unreadable body is no error.
 */
export const request = (address: string, options: RequestInit): Promise<Answer> =>
  withTimeLimit(TIMEOUT_MS, async (signal) => {
    try {
      const answer = await fetch(address, { ...options, signal });
      const { status } = answer;
      if (!answer.ok) throw new Error(`The messenger answered with status ${status}`);
      return { status, text: await answer.text().catch(() => '') };
    } catch (error) {
      throw signal.aborted ? new Error('The messenger gave no answer') : error;
    }
  });

export const getWithQuery = (
  address: string,
  query: Readonly<Record<string, string>>,
  headers: Readonly<Record<string, string>>,
): Promise<Answer> => {
  const fields = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return request(`${address}?${fields.join('&')}`, { headers });
};

/** The parsed data, or the text itself if it isn't JSON. */
export const parseBody = (text: string): unknown => {
  try {
    return JSON.parse(text) as unknown;
  } catch {
    return text;
  }
};
