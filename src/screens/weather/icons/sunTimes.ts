import { toStationDate } from '@/config/stationDate';

export type SunLocation = { latitude: number; longitude: number };

const DAY_MS = 86_400_000;
const J2000 = Date.UTC(2000, 0, 1, 12);
const RADIANS = Math.PI / 180;
/** The tilt of the earth's axis. */
const TILT = 23.4397 * RADIANS;
const PERIHELION = 102.9372 * RADIANS;

/** Height of the sun's centre when its lower edge has risen, and when its upper edge has set. */
const SUNRISE_END = -0.3 * RADIANS;
const SUNSET = -0.833 * RADIANS;

const toInstant = (days: number): number => J2000 + days * DAY_MS;

/**
 * The end of sunrise and the sunset on the Berlin day of an instant, to the minute: the usual
 * approximation by mean anomaly and equation of the centre. NaN if the sun stays up or down all
 * day.
 */
export const getSunTimes = (
  instant: number,
  { latitude, longitude }: SunLocation,
): { sunriseEnd: number; sunset: number } => {
  const noon = toStationDate(instant).set({ hour: 12, minute: 0 });
  const turn = -longitude / 360;
  const day = Math.round((noon.toMillis() - J2000) / DAY_MS - turn);
  const anomaly = (357.5291 + 0.98560028 * (day + turn)) * RADIANS;
  const centre =
    1.9148 * Math.sin(anomaly) + 0.02 * Math.sin(2 * anomaly) + 0.0003 * Math.sin(3 * anomaly);
  const sunLongitude = anomaly + centre * RADIANS + PERIHELION + Math.PI;
  const declination = Math.asin(Math.sin(TILT) * Math.sin(sunLongitude));
  const transit =
    day + turn + 0.0009 + 0.0053 * Math.sin(anomaly) - 0.0069 * Math.sin(2 * sunLongitude);

  /** Time from noon until the sun has this height, in days. */
  const getHalfDay = (height: number): number => {
    const phi = latitude * RADIANS;
    const cosine =
      (Math.sin(height) - Math.sin(phi) * Math.sin(declination)) /
      (Math.cos(phi) * Math.cos(declination));
    return Math.acos(cosine) / (2 * Math.PI);
  };
  return {
    sunriseEnd: toInstant(transit - getHalfDay(SUNRISE_END)),
    sunset: toInstant(transit + getHalfDay(SUNSET)),
  };
};
