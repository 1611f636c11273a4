import { simulated } from '../shared/simulation';
import type { DevicePosition, Position } from './types';

/** `geolocation` is missing on pages without HTTPS. */
const find = (): Geolocation => {
  const permission = simulated.permission('location') ?? 'granted';
  if (permission !== 'granted' || !('geolocation' in navigator)) {
    throw new Error('The position is not available');
  }
  return navigator.geolocation;
};

export const position: Position = {
  // Browsers ask for permission when the position is requested.
  requestPermission: async () => undefined,
  get: (options) =>
    new Promise<DevicePosition>((resolve, reject) => {
      find().getCurrentPosition(resolve, ({ message }) => reject(new Error(message)), {
        ...options,
        enableHighAccuracy: false,
      });
    }),
};
