import type { ServiceRequest } from '../http';
import { onReset } from '../state';

/** A registered device, with the categories of messages that its listener wants. */
export interface Device {
  app: string;
  system: string;
  token: string;
  deviceId: string;
  categories: string[];
}

const devices = new Map<string, Device>();
onReset(() => devices.clear());

export const listDevices = (): Device[] => [...devices.values()];

const readCategories = (query: URLSearchParams): string[] =>
  (query.get('kategorien') ?? '').split(',').filter(Boolean);

/** A device can register all its categories at once, or add some later. */
export const register = ({ params, query }: ServiceRequest): boolean => {
  const token = query.get('token');
  if (!token) return false;
  const known = devices.get(token)?.categories ?? [];
  devices.set(token, {
    app: query.get('app') ?? '',
    system: params.system ?? '',
    token,
    deviceId: query.get('deviceId') ?? '',
    categories: [...new Set([...known, ...readCategories(query)])],
  });
  return true;
};

/** Without categories in the request, the whole device is removed. */
export const unregister = ({ query }: ServiceRequest): boolean => {
  const token = query.get('token');
  if (!token) return false;
  const device = devices.get(token);
  const gone = readCategories(query);
  if (!query.has('kategorien')) devices.delete(token);
  else if (device) device.categories = device.categories.filter((name) => !gone.includes(name));
  return true;
};
