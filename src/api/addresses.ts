import { station } from '@/config/buildConstants';

export type PathValues = Readonly<Record<string, string | number | null | undefined>>;
export type QueryMap = Readonly<
  Record<string, string | number | boolean | readonly string[] | null | undefined>
>;

/**
 * Encodes a value as one segment of the path. Ids come from links, push messages and response
 * headers, and must not lead to another address of the host.
 */
export const toSegment = (value: unknown): string => {
  const text = String(value);
  if (text === '.' || text === '..') {
    throw new Error(`Not a path value: ${text}`);
  }
  return encodeURIComponent(text);
};

export const extendPath = (address: string, path: string): URL => {
  const url = new URL(address);
  url.pathname = `${url.pathname === '/' ? '' : url.pathname}/${path}`;
  return url;
};

export const toQuery = (query: QueryMap): string => {
  const pairs = Object.entries(query)
    .filter(([, value]) => value != null)
    .flatMap(([name, value]) =>
      (Array.isArray(value) ? (value as string[]) : [value]).map((item) => [name, String(item)]),
    );
  return new URLSearchParams(pairs).toString();
};

export const requireValues = (
  names: readonly string[],
  values: PathValues,
  address: string,
  path: string,
): void => {
  const missing = names.find((name) => !Object.hasOwn(values, name));
  if (missing !== undefined) {
    throw new Error(`Missing param value ${missing} for endpoint ${address} -> ${path}`);
  }
};

/** Appends the values to the path in the order of `params`. `query` replaces the default query. */
export const getEndpointUrl = (
  address: string,
  path: string | undefined,
  params: readonly string[] = [],
  values: PathValues = {},
  query?: QueryMap,
): string => {
  if (!path) {
    throw new Error(`No such endpoint: ${address} `);
  }
  requireValues(params, values, address, path);
  const url = extendPath(
    address,
    [path, ...params.map((name) => toSegment(values[name]))].join('/'),
  );
  url.search = toQuery(query ?? { app: station });
  return url.toString();
};
