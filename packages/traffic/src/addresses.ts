import { getService } from './defaultConfig';
import { type TrafficBox, type TrafficConfig } from './types';

/** About two kilometres in degrees, to include messages from close to the route. */
const MARGINS = { lat: 0.018, lon: 0.024 };

const ascending = (a: number, b: number): number => a - b;

const widen = (ends: readonly number[], margin: number): [number, number] => {
  const [low, high] = [...ends].sort(ascending);
  if (low === undefined || high === undefined) throw new Error('An area needs two places');
  return [low - margin, high + margin];
};

export const latLonEnlarge = (
  { lat, lon }: TrafficBox,
  margins: { lat: number; lon: number },
): TrafficBox => ({ lat: widen(lat, margins.lat), lon: widen(lon, margins.lon) });

export const buildTrafficUrls = (config?: TrafficConfig) => {
  const { url, resources } = getService('trafficService', config);
  const region = getService('trafficLocation', config);
  return {
    byState: `${url}${resources.getByState}/${region}`,
    // This address returns the road blocks of all regions.
    roadBlocks: `${url}${resources.getRoadBlocks}`,
    countInState: `${url}${resources.getCountInState}/${region}`,
  };
};

/** The address for the traffic messages in the area around both places. */
export const buildTrafficPersonalizedUrl = (area: TrafficBox, config?: TrafficConfig): string => {
  const { url, resources } = getService('trafficService', config);
  const { lat, lon } = latLonEnlarge(area, MARGINS);
  return `${url}${resources.getWithinArea}?lat1=${lat[0]}&lon1=${lon[0]}&lat2=${lat[1]}&lon2=${lon[1]}`;
};
