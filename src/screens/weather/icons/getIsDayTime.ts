import { getSunTimes, type SunLocation } from './sunTimes';

/**
 * The sun at this place decides about day and night for all places, because the region is small.
 */
export const WEATHER_SUN_LOCATION: SunLocation = { latitude: 50.93913536, longitude: 6.95256264 };

export const getIsDayTime = (): boolean => {
  const now = Date.now();
  const { sunriseEnd, sunset } = getSunTimes(now, WEATHER_SUN_LOCATION);
  return now > sunriseEnd && now < sunset;
};
