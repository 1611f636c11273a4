/*
 * Sends the requests of this package and evaluates the parsed warning feed. `getApi` turns each
 * failure of a request into a `WeatherNetworkError`, whose message is the status or, without a
 * usable answer, empty. The remaining helpers are pure: the counts are taken from the feed as
 * pairs and then compared with the wanted categories.
 */
import { withTimeLimit } from '@radio/toolkit';
import { type RequestInterface, WeatherNetworkError } from './errors';
import {
  type WarningItemsInterface,
  type ZeitblickMapInterface,
  type ZeitblickPropertyInterface,
} from './feed';
import { type Secure, toHttps } from './secure';

export const setMethodAndHeader: RequestInterface = {
  method: 'GET',
  headers: { accept: 'application/json' },
};

export const setMethodAndHeaderForText: RequestInterface = {
  method: 'GET',
  headers: { accept: 'text/xml, application/xml, text/plain' },
};

const TIMEOUT_MS = 10_000;

/** Sends a request; rejects for any status except 200. */
export const getApi = async <Body>(url: string, kind = 'json'): Promise<Body> => {
  const isJson = kind === 'json';
  const { headers } = isJson ? setMethodAndHeader : setMethodAndHeaderForText;
  // The headers are copied because an error hands this object on; a change to it must not reach
  // the shared constants.
  const config = { method: setMethodAndHeader.method, headers: { ...headers } };
  try {
    // Without `await` a rejection would leave the function past the `catch` below.
    return await withTimeLimit(TIMEOUT_MS, async (signal) => {
      const response = await fetch(url, { ...config, signal });
      const { status } = response;
      if (status !== 200) throw new WeatherNetworkError(String(status), url, config);
      // The body is read inside the limited function, so a body that stalls also runs into the
      // time limit.
      return (await (isJson ? response.json() : response.text())) as Body;
    });
  } catch (error) {
    // No answer, or none that can be read: the error has no status.
    throw error instanceof WeatherNetworkError ? error : new WeatherNetworkError('', url, config);
  }
};

export const truncateUrl = (url: string): string => (url.endsWith('/') ? url.slice(0, -1) : url);

type Pair = readonly [name: string, text: string | undefined];

export const getItems = (items?: readonly WarningItemsInterface[]): Pair[] | undefined =>
  items?.map(({ name, text }) => [name, text]);

/** The number of warnings per category. */
export const getWarningCounts = (maps: readonly ZeitblickMapInterface[]): Pair[] | undefined =>
  getItems(maps.find(({ name }) => name === 'WarningCounts')?.item);

/** The address of the page with the details. */
export const getURLZeitblickDE = (
  properties: readonly ZeitblickPropertyInterface[],
  secure: Secure = toHttps,
): string | undefined => {
  // The order in the feed decides, not the name. A text that isn't an address, such as "siehe
  // dort", is passed over.
  const found = properties.find(
    ({ name, text }) => (name === 'URL' || name === 'Content') && text?.startsWith('http'),
  );
  return found?.text && secure(found.text);
};

export const isStormWarning = (
  counts: readonly Pair[] | undefined,
  categories: readonly string[],
): boolean =>
  counts?.some(
    ([name, text]) => categories.includes(name) && Number.parseInt(text ?? '', 10) > 0,
  ) ?? false;
