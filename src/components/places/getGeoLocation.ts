import { position } from '@/platform/position';
import { type DevicePosition } from '@/platform/position/types';

const OPTIONS = { timeout: 20_000, maximumAge: 10_000 };

/** The app's one way to the device's position; rejects when none comes, for whatever reason. */
export const getGeoLocation = async (): Promise<DevicePosition> => {
  await position.requestPermission();
  return position.get(OPTIONS);
};
