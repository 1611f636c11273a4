import { simulated } from '../shared/simulation';
import type { DevicePosition, Position } from './types';

/** Pages that aren't served securely have no positions at all. */
const find = (): Geolocation => {
  const permission = simulated.permission('location') ?? 'granted';
  if (permission !== 'granted' || !('geolocation' in navigator)) {
    throw new Error('The position is not available');
  }
  return navigator.geolocation;
};

export const position: Position = {
  // Browsers ask when the position is wanted.
  requestPermission: async () => undefined,
  get: (options) =>
    new Promise<DevicePosition>((resolve, reject) => {
      find().getCurrentPosition(resolve, ({ message }) => reject(new Error(message)), {
        ...options,
        enableHighAccuracy: false,
      });
    }),
};
