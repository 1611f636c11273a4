/*
 * Loads answers over HTTP and gives failures a topic that names the service or endpoint.
 * `fetchWrapper` sends a request of its own for each call, while `fetchWrapperCached` first looks
 * for a running or recent one in a cache chosen by name or by age in seconds. Both fall back to
 * the JSON preset, and both build their error data with `describe`. The presets are shared,
 * mutable objects: `fetchWrapper` writes the user agent into their headers before it sends
 * anything.
 */
import {
  AgingCache,
  bubbleError,
  CustomError,
  type ErrorOptions,
  sentryHelper,
  stringify,
} from '@radio/toolkit';
import { deviceFacts } from '@/platform/deviceFacts';
import {
  addParams,
  get,
  HttpError,
  type HttpResponse,
  type RequestConfiguration,
  type RequestPreset,
} from './http';
import { getHTTPS } from './https';

/**
 * Any other status is refused, even a successful one without a body such as 204.
 */
export const validateStatus = (status: number): boolean => [200, 301, 302].includes(status);

/**
 * In a browser, the last two would cause a preflight request for each address, and load answers again
 * that haven't changed.
 */
const createHeaders = (type: string): Record<string, string> =>
  deviceFacts.isBrowser
    ? { Accept: type }
    : { Accept: type, 'Content-Type': type, 'Cache-Control': 'no-cache' };

/**
 * Each call creates its own headers object, so a header meant for both presets must be set on
 * both.
 */
const createPreset = (responseType: RequestPreset['responseType']): RequestPreset => ({
  timeout: 10_000,
  responseType,
  headers: createHeaders(`application/${responseType}`),
  validateStatus,
});

export const requestPresets = { json: createPreset('json'), text: createPreset('text') };

/**
 * Has no `g` flag, because `exec` would then remember its position and could miss a match in the
 * next address.
 */
const SERVICES = /\/radioapi\/|\/api\/|\/radio\/radiotext\/|\/ondemand\/|\/mobilemsgs\//i;

/** The service or endpoint for the topic of an error report, without any id. */
export const getResource = (address?: string): string | undefined => {
  if (!address) {
    return undefined;
  }
  // On a host h, the path /service/getDocument/42 gives the runs /h, /service, /getDocument and
  // /42. The third is the endpoint; a shorter path falls back to the second, and a bare host gives
  // `undefined`.
  const runs = address.match(/\/[\w.-]+/g) ?? [];
  return SERVICES.exec(address)?.[0] ?? runs[2] ?? runs[1];
};

/**
 * Anything can be thrown, so a value that isn't an `Error` is wrapped first to have a message,
 * name and stack. Request and response are known only for an `HttpError`.
 */
const describe = (error: unknown, address: string, location: string): ErrorOptions => {
  const cause = error instanceof Error ? error : new Error(String(error));
  const http = error instanceof HttpError ? error : undefined;
  return {
    message: cause.message,
    topic: `api:fetchWrapper:${getResource(address) ?? 'unknown'}`,
    level: 'warning',
    extra: {
      bubbled: true,
      file: 'api',
      location,
      url: address,
      errorMessage: cause.message,
      errorName: cause.name,
      errorStack: stringify(cause.stack),
      errorRequest: stringify(http?.request),
      errorResponse: stringify(http?.response),
    },
  };
};

/** Changes the presets' headers in place, so that configurations built from them change too. */
const writeUserAgent = async (): Promise<void> => {
  // A browser sets its own user agent; a custom one would only cause a preflight request.
  if (deviceFacts.isBrowser) {
    return;
  }
  const userAgent = await deviceFacts.getUserAgent();
  requestPresets.json.headers['User-Agent'] = userAgent;
  requestPresets.text.headers['User-Agent'] = userAgent;
};

/**
 * The overloads tie the two arguments together: a partial configuration is accepted only with
 * `true`, because without merging it is used as it is and must be complete.
 */
export async function fetchWrapper<T>(
  address: string | undefined,
  configuration?: RequestConfiguration,
  mergeWithPreset?: false,
): Promise<HttpResponse<T>>;
export async function fetchWrapper<T>(
  address: string | undefined,
  configuration: Partial<RequestConfiguration>,
  mergeWithPreset: true,
): Promise<HttpResponse<T>>;
export async function fetchWrapper<T>(
  address: string | undefined,
  configuration: Partial<RequestConfiguration> = requestPresets.json,
  mergeWithPreset = false,
): Promise<HttpResponse<T>> {
  if (!address) {
    const error = new CustomError('No url given', {
      topic: 'api:fetchWrapper:1',
      extra: {
        file: 'api',
        location: 'fetchWrapper',
        url: 'Error: no url',
        config: stringify(configuration),
      },
    });
    sentryHelper.addBreadcrumbError(error);
    throw error;
  }
  try {
    await writeUserAgent();
    // The merge is shallow. `{ timeout: 500 }` keeps the preset's headers, but given headers
    // replace them all, including the user agent.
    const complete = mergeWithPreset
      ? { ...requestPresets.json, ...configuration }
      : (configuration as RequestConfiguration);
    // Without `await`, a rejected request would leave the function past the `catch` below.
    return await get<T>(getHTTPS(address), complete);
  } catch (error) {
    return bubbleError(error, describe(error, address, 'fetchWrapper'));
  }
}

/**
 * A number is the age in seconds that the cache allows.
 */
type CacheName = 'short' | 'long' | number;

type ResponseCache = AgingCache<Promise<HttpResponse>>;

const createCache = (seconds: number): ResponseCache => new AgingCache(100, seconds * 1000);

const caches = new Map<CacheName, ResponseCache>([
  ['short', createCache(60)],
  ['long', createCache(3600)],
]);

/**
 * A number gets its cache at first use, for example 10 one of 10,000 ms. It is kept in the map, so
 * that later calls with the same number share its entries.
 */
const cacheNamed = (name: CacheName): ResponseCache => {
  const cache = caches.get(name) ?? createCache(Number(name));
  caches.set(name, cache);
  return cache;
};

/**
 * Caches the request, not its answer, so that simultaneous callers share one request. Its age
 * counts from the start of the request: polling at the cache's interval always gets new data.
 */
export const fetchWrapperCached = async <T>(
  address: string,
  configuration: RequestConfiguration = requestPresets.json,
  cacheName: CacheName = 'short',
): Promise<HttpResponse<T>> => {
  const cache = cacheNamed(cacheName);
  // Parameters are part of the key, but headers and response type are not. Callers that share an
  // address and a cache must therefore expect the same kind of answer.
  const key = addParams(address, configuration.params);
  let request = cache.get(key);
  if (!request) {
    request = get(address, configuration);
    // Stored before it is awaited; otherwise a second caller in the meantime would send its own
    // request.
    cache.set(key, request);
  }
  try {
    return (await request) as HttpResponse<T>;
  } catch (error) {
    // Several callers may wait for the same failed request. Once the first has removed it, a new
    // request may already be stored under the key, and the others must not delete that one.
    if (cache.get(key) === request) {
      cache.delete(key);
    }
    throw new CustomError(error, describe(error, address, 'fetchWrapperCached'));
  }
};

export type FilterQuery = Readonly<Record<string, string | number | boolean>>;

/**
 * `{ a: 1, b: true }` becomes "a:1,b:true". Without a filter the result is `undefined`, for an
 * empty one it is an empty text.
 */
export const formatFilterQuery = (filter?: FilterQuery): string | undefined =>
  filter &&
  Object.entries(filter)
    .map(([field, value]) => `${field}:${String(value)}`)
    .join(',');
