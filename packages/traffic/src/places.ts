/*
 * Looks up places by text or by coordinates, and checks whether a place lies in the home region.
 * Replies come from `fetchData`. Suggestions are cleaned, filtered and renamed before they are
 * returned, while a place found by coordinates is passed on as the service sent it.
 */
import { clean, type Kind } from '@radio/toolkit';
import { getService } from './defaultConfig';
import { fetchData, isFailure } from './fetchData';
import {
  type FailureRecord,
  type PlaceRecord,
  type Suggestion,
  type SuggestionResult,
  type TrafficConfig,
} from './types';

/** The region that the traffic service covers. */
const homeRegion = {
  continent: 'Europa',
  state: 'Bundesrepublik Deutschland',
  federalState: 'Nordrhein-Westfalen',
};

type SuggestedPlace = {
  name: string;
  district?: string;
  coordinate: { latitude: number; longitude: number };
};

/**
 * All three names must match exactly. An empty record, as for a place without an answer, gives
 * false.
 */
export const checkNRW = (place: PlaceRecord): boolean =>
  place.continent === homeRegion.continent &&
  place.state === homeRegion.state &&
  place.federalState === homeRegion.federalState;

export const filterCities = (places: readonly SuggestedPlace[]): Suggestion[] =>
  places.map(({ name, district, coordinate }) => ({
    name,
    lat: coordinate.latitude,
    lon: coordinate.longitude,
    district,
  }));

const placeFields: Kind = {
  name: 'text',
  district: 'text',
  coordinate: { latitude: 'number', longitude: 'number' },
};

/**
 * Compares with undefined so that a coordinate of 0 stays valid. The district is optional.
 */
const isComplete = ({ name, coordinate }: Partial<SuggestedPlace>): boolean =>
  [name, coordinate?.latitude, coordinate?.longitude].every((field) => field !== undefined);

export const fetchSuggestions = async (
  text: string,
  config?: TrafficConfig,
): Promise<SuggestionResult> => {
  const { url, resources } = getService('locationSuggestionService', config);
  // A configured service replaces the default one completely, and may come without resources.
  if (!resources) return { error: true };
  const result = await fetchData(`${url}${resources.suggestions}${encodeURIComponent(text)}`);
  if (isFailure(result)) return { error: true, info: result };
  // Stops objects of another shape, and also the errors that `fetchData` returns as values.
  if (!Array.isArray(result)) return { error: true };
  const places = (clean(result, [placeFields]) as SuggestedPlace[]).filter(isComplete);
  // An empty reply means that nothing was found, which is a success without cities. If there were
  // entries but none is usable, the reply counts as an error. One usable entry among three is
  // enough for success.
  const isBroken = places.length === 0 && result.length > 0;
  return isBroken ? { error: true } : { error: false, cities: filterCities(places) };
};

/**
 * `error` is set on failure and otherwise left to the reply, so a found place normally comes
 * without it.
 */
type PlaceResult = PlaceRecord & { error?: boolean; info?: FailureRecord };

export const fetchLocationForGeo = async (
  latitude: number,
  longitude: number,
  config?: TrafficConfig,
): Promise<PlaceResult> => {
  const { url, resources } = getService('locationCoordinateService', config);
  if (!resources) return { error: true };
  const query = `?latitude=${latitude}&longitude=${longitude}`;
  const result = await fetchData(`${url}${resources.placeByCoordinate}${query}`);
  if (isFailure(result)) return { error: true, info: result };
  // Far from any place the service answers with null.
  return (result ?? {}) as PlaceRecord;
};
