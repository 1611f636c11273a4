import { bubbleError, type ErrorOptions, withTimeLimit } from '@radio/toolkit';
import { getDevice } from './device';

export type Answer<Data = unknown> = { status: number; data: Data | undefined };

const TIMEOUT_MS = 10_000;

const defaultHeaders = {
  Accept: 'application/json',
  'Content-Type': 'application/json',
  'Cache-Control': 'no_cache',
};

/** All other statuses are errors, even 201. */
export const validateStatus = (status: number): boolean => [200, 204, 301, 302].includes(status);

const parse = (text: string): unknown => {
  if (text === '') return undefined;
  try {
    return JSON.parse(text);
  } catch {
    // The parser's own message would quote the conversation in an error report.
    throw new Error('The answer is no JSON');
  }
};

const send = async <Data>(url: string, init: RequestInit, failure: ErrorOptions) => {
  let status: number | undefined;
  try {
    const { fetch } = await getDevice();
    return await withTimeLimit(TIMEOUT_MS, async (signal) => {
      const answer = await fetch(url, { ...init, signal });
      status = answer.status;
      if (!validateStatus(status)) throw new Error(`The service answered with status ${status}`);
      return { status, data: parse(await answer.text()) } as Answer<Data>;
    });
  } catch (error) {
    // On some platforms a cancelled request throws a value that isn't an Error.
    const cause = error instanceof Error ? error : new Error(String(error));
    return bubbleError(cause, {
      ...failure,
      topic: `${failure.topic} // ${status ?? ''}`,
      // No headers and no body, because they contain the listener's data and messages.
      extra: { url: url.replace(/[?#].*/s, ''), cause: cause.message },
    });
  }
};

type Headers = Readonly<Record<string, string>>;

export const fetchWrapper = <Data>(url: string, headers?: Headers): Promise<Answer<Data>> =>
  send(
    url,
    { headers: { ...defaultHeaders, ...headers } },
    { message: 'fetchWrapper Error', topic: 'Fetch failed' },
  );

export const postWrapper = <Data>(
  url: string,
  body: object,
  headers?: Headers,
): Promise<Answer<Data>> =>
  send(
    url,
    { method: 'POST', headers: { ...defaultHeaders, ...headers }, body: JSON.stringify(body) },
    { message: 'postWrapper Error', topic: 'Post failed' },
  );

/** Adds the name of the request to error reports. */
export const labelled = async <Result>(
  location: string,
  file: string,
  request: () => Promise<Result>,
): Promise<Result> => {
  try {
    return await request();
  } catch (error) {
    return bubbleError(error, { extra: { location, file } });
  }
};
