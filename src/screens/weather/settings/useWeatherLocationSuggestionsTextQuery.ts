/*
 * Looks up places for a typed text and gives them to a component as a React Query result. The
 * cache key holds the raw text, while the request uses what `toSearchText` makes of it. The answer
 * is then reduced to places in the home federal state that have an id and a name that isn't blank.
 * An empty text starts no request, unless `options` sets `enabled` itself: it is spread last and
 * wins.
 */
import { CustomError, handleError, toSearchText } from '@radio/toolkit';
import { fetchSuggestions, type PlaceInterface, truncateUrl } from '@radio/weather';
import { keepPreviousData, useQuery, type UseQueryResult } from '@tanstack/react-query';
import { type QueryOptions } from '@/api/documents';
import { getHTTPS } from '@/api/https';
import { getEndpointConfig } from '@/config/getters';
import { homeFederalState } from './homeFederalState';

/** Without a name, a place can't have a page. */
const isOffered = ({ federalState, locationId, name }: Partial<PlaceInterface>): boolean =>
  federalState === homeFederalState && Boolean(locationId && name?.trim());

const getPlaces = async (text: string): Promise<PlaceInterface[]> => {
  const { url, resources } = getEndpointConfig().weatherTrafficEnpoints.locationSuggestionService;
  const address = truncateUrl(`${url}${resources.suggestions}`);
  try {
    const places = await fetchSuggestions(address, toSearchText(text), getHTTPS);
    return places.filter(isOffered);
  } catch (cause) {
    const error = new CustomError(cause);
    const { name, message } = error;
    handleError(error, {
      topic: 'WeatherSettingsScreen:handleOnChangeText',
      tags: { content: 'text', backend: 'wetter' },
      extra: {
        info: 'fetchSuggestions',
        location: 'handleOnChangeText',
        file: 'WeatherSettingsScreen',
        name,
        message,
      },
    });
    // Thrown again after the report, so that the query counts it as a failure. Each retry runs
    // this function anew and reports its own failure.
    throw error;
  }
};

/** The places that match a text. The old ones stay while the new ones load. */
export const useWeatherLocationSuggestionsTextQuery = (
  text = '',
  options: QueryOptions<PlaceInterface[]> = {},
): UseQueryResult<PlaceInterface[]> =>
  useQuery({
    queryKey: ['WeatherLocationSuggestionsTextQuery', text],
    queryFn: () => getPlaces(text),
    enabled: text !== '',
    placeholderData: keepPreviousData,
    ...options,
  });
