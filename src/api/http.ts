import { takeEarlyAnswer } from './earlyAnswers';

type QueryValue = string | number | boolean | null | undefined;

export interface RequestPreset {
  /** Milliseconds until the whole answer must have arrived. */
  timeout: number;
  responseType: 'json' | 'text';
  headers: Record<string, string>;
  validateStatus: (status: number) => boolean;
}

export interface RequestConfiguration extends RequestPreset {
  /** Added to the address's query; names without a value are left out. */
  params?: Readonly<Record<string, QueryValue>>;
}

export interface HttpResponse<T = unknown> {
  data: T;
  status: number;
  /** By lower-case name. */
  headers: Record<string, string>;
}

/** A failed request with the details for an error report. */
export class HttpError extends Error {
  override readonly name = 'HttpError';

  constructor(
    message: string,
    readonly request: { url: string; timeout: number },
    readonly response?: { status: number; contentType: string | null },
  ) {
    super(message);
  }
}

export const addParams = (address: string, params: RequestConfiguration['params']): string => {
  const pairs = Object.entries(params ?? {}).filter(([, value]) => value != null);
  if (pairs.length === 0) {
    return address;
  }
  const query = new URLSearchParams(pairs.map(([name, value]) => [name, String(value)]));
  return `${address}${address.includes('?') ? '&' : '?'}${query.toString()}`;
};

const headersOf = (response: Response): Record<string, string> => {
  const headers: Record<string, string> = {};
  response.headers.forEach((value, name) => {
    headers[name.toLowerCase()] = value;
  });
  return headers;
};

/** This status has no body to parse; only some callers accept it. */
const NO_CONTENT = 204;

const parse = (text: string, responseType: RequestPreset['responseType']): unknown => {
  if (responseType === 'text') {
    return text;
  }
  if (text.trim() === '') {
    throw new Error('Empty answer');
  }
  return JSON.parse(text) as unknown;
};

/** The time-out includes the body, because a connection can stall after the headers. */
export const get = async <T>(
  address: string,
  { timeout, responseType, headers, validateStatus, params }: RequestConfiguration,
): Promise<HttpResponse<T>> => {
  const url = addParams(address, params);
  const early = takeEarlyAnswer(url);
  const abort = early?.abort ?? new AbortController();
  let isLate = false;
  const timer = setTimeout(() => {
    isLate = true;
    abort.abort();
  }, timeout);
  // For browsers: they ask whether the copy that they keep is still up to date. Phones go by the headers.
  const ask = (): Promise<Response> =>
    fetch(url, { headers, cache: 'no-cache', signal: abort.signal });
  let answer: { status: number; contentType: string | null } | undefined;
  try {
    // If the early request failed, the connection may work again by now.
    const response = await (early?.answer.catch(ask) ?? ask());
    answer = { status: response.status, contentType: response.headers.get('content-type') };
    if (!validateStatus(response.status)) {
      throw new Error(`Request failed with status ${response.status}`);
    }
    const text = await response.text();
    const data = (response.status === NO_CONTENT ? undefined : parse(text, responseType)) as T;
    return { data, status: response.status, headers: headersOf(response) };
  } catch (error) {
    const cause = error instanceof Error ? error.message : String(error);
    const message = isLate ? `No answer within ${timeout} ms` : cause;
    // Stops the download of an answer whose status was rejected.
    abort.abort();
    throw new HttpError(message, { url, timeout }, answer);
  } finally {
    clearTimeout(timer);
  }
};
