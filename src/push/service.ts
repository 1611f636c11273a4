import { PUSH_APP_NAME } from '@/config/buildSettings';
import { getEndpointConfig } from '@/config/getters';
import { type PushToken } from '@/store/slices/subscriptionsSlice';

type Fields = { kategorien: string; deviceId: string };

/** The next request waits for this one: it mustn't do so for ever. */
const TIMEOUT_MS = 10_000;

/** Commas part the categories: as part of a value they would make one category of them all. */
const toQuery = (fields: Record<string, string>): string =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${value.split(',').map(encodeURIComponent).join(',')}`)
    .join('&');

/**
 * One request to the service that sends the station's messages to this device. Without fields it
 * is about the device as a whole.
 */
export const requestPushService = async (
  resource: 'register' | 'unregister',
  { os, token }: PushToken,
  fields?: Fields,
): Promise<void> => {
  const { url, resources } = getEndpointConfig().pushRegistrationService;
  const query = toQuery({ app: PUSH_APP_NAME, token, ...fields });
  const address = `${url}${os}/${resources[resource]}?${query}`;
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), TIMEOUT_MS);
  try {
    const answer = await fetch(address, { method: 'POST', signal: abort.signal });
    // The address holds the device's token: it has no place in a report.
    if (!answer.ok) throw new Error(`The push service answered with status ${answer.status}`);
  } finally {
    clearTimeout(timer);
  }
};
