/*
 * Converts between the stored route, which keeps names and coordinates in separate fields, and a
 * pair of places keyed by their end. In both directions, index 0 of `lat` and `lon` belongs to the
 * start and index 1 to the destination.
 */
import { type Suggestion } from '@radio/traffic';
import { type TrafficArea } from '@/store/slices/trafficWeatherModuleSlice';
import { isRoute } from './useTrafficQuery';

export type RouteEnd = 'START' | 'DESTINATION';
export type RoutePlaces = Partial<Record<RouteEnd, Suggestion>>;

/** Two towns may have the same name, so their positions are compared too. */
export const isSamePlace = (a?: Suggestion, b?: Suggestion): boolean =>
  a?.name === b?.name && a?.lat === b?.lat && a?.lon === b?.lon;

/**
 * An area that isRoute rejects, such as the empty object that remains after deleting, gives no
 * ends at all.
 */
export const readRoute = (area: Partial<TrafficArea>): RoutePlaces => {
  if (!isRoute(area)) return {};
  const { from, to, lat, lon } = area;
  return {
    START: { name: from, lat: lat[0], lon: lon[0] },
    DESTINATION: { name: to, lat: lat[1], lon: lon[1] },
  };
};

/** Undefined while an end is missing. */
export const makeRoute = ({ START, DESTINATION }: RoutePlaces): TrafficArea | undefined =>
  START && DESTINATION
    ? {
        lat: [START.lat, DESTINATION.lat],
        lon: [START.lon, DESTINATION.lon],
        from: START.name,
        to: DESTINATION.name,
        personalized: true,
      }
    : undefined;
