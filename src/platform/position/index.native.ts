/*
 * Finds the device's approximate position. A cached position that is young enough is returned at
 * once; only without one does a new search start, and only that search is bound by the timeout.
 */
import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { DevicePosition, Position, PositionOptions } from './types';

const getFresh = ({ timeout }: PositionOptions): Promise<DevicePosition> =>
  new Promise((resolve, reject) => {
    // The timer rejects the promise but doesn't stop the search. A position that comes later has
    // no effect, because a promise settles only once. If the search ends first, the timer is
    // cleared.
    const timer = setTimeout(() => reject(new Error('No position in time')), timeout);
    // Accurate to about 100 metres: enough to find the town, and faster than GPS.
    getCurrentPositionAsync({ accuracy: Accuracy.Balanced })
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });

export const position: Position = {
  // The answer is dropped, so a refusal doesn't reject here.
  requestPermission: async () => void (await requestForegroundPermissionsAsync()),
  get: async (options) =>
    (await getLastKnownPositionAsync({ maxAge: options.maximumAge })) ?? (await getFresh(options)),
};
