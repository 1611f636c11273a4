import { withTimeLimit } from '@radio/toolkit';
import { PUSH_APP_NAME } from '@/config/buildSettings';
import { getEndpointConfig } from '@/config/getters';
import { type PushToken } from '@/store/slices/subscriptionsSlice';

type Fields = { kategorien: string; deviceId: string };

/** The next request waits for this one, so it needs a time limit. */
const TIMEOUT_MS = 10_000;

/** True if a request has failed, so the service may not know the listener's latest choice. */
let isOutdated = false;

export const isPushServiceOutdated = (): boolean => isOutdated;

export const setPushServiceOutdated = (value: boolean): void => {
  isOutdated = value;
};

/** Commas separate the categories, so they must not be encoded. */
const toQuery = (fields: Record<string, string>): string =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${value.split(',').map(encodeURIComponent).join(',')}`)
    .join('&');

/** Sends a request to the push service. Without fields it applies to the whole device. */
export const requestPushService = async (
  resource: 'register' | 'unregister',
  { os, token }: PushToken,
  fields?: Fields,
): Promise<void> => {
  const { url, resources } = getEndpointConfig().pushRegistrationService;
  const query = toQuery({ app: PUSH_APP_NAME, token, ...fields });
  const address = `${url}${os}/${resources[resource]}?${query}`;
  try {
    const answer = await withTimeLimit(TIMEOUT_MS, (signal) =>
      fetch(address, { method: 'POST', signal }),
    );
    // The address contains the device's token, so it must not appear in an error report.
    if (!answer.ok) throw new Error(`The push service answered with status ${answer.status}`);
  } catch (error) {
    isOutdated = true;
    throw error;
  }
};
