import { station } from '@/config/buildConstants';
import { getEndpointConfig } from '@/config/getters';
import { type PushToken } from '@/store/slices/subscriptionsSlice';

type Fields = { kategorien: string; deviceId: string };

/** Commas part the categories: as part of a value they would make one category of them all. */
const toQuery = (fields: Record<string, string>): string =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${value.split(',').map(encodeURIComponent).join(',')}`)
    .join('&');

/** One request to the service that sends the station's messages to this device. */
export const requestPushService = async (
  resource: 'register' | 'unregister',
  { os, token }: PushToken,
  fields?: Fields,
): Promise<void> => {
  const { url, resources } = getEndpointConfig().pushRegistrationService;
  const query = toQuery({ app: station, token, ...fields });
  const answer = await fetch(`${url}${os}/${resources[resource]}?${query}`, { method: 'POST' });
  // The address holds the device's token: it has no place in a report.
  if (!answer.ok) throw new Error(`The push service answered with status ${answer.status}`);
};
