import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { DevicePosition, Position, PositionOptions } from './types';

const getFresh = ({ timeout }: PositionOptions): Promise<DevicePosition> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No position in time')), timeout);
    // To within a hundred metres: enough for a town, and found without satellites.
    getCurrentPositionAsync({ accuracy: Accuracy.Balanced })
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });

export const position: Position = {
  requestPermission: async () => void (await requestForegroundPermissionsAsync()),
  get: async (options) =>
    (await getLastKnownPositionAsync({ maxAge: options.maximumAge })) ?? (await getFresh(options)),
};
