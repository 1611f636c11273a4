import { toSearchText } from '@radio/toolkit';
import { fetchSuggestions, type Suggestion } from '@radio/traffic';
import { keepPreviousData, useQuery, type UseQueryOptions } from '@tanstack/react-query';
import { getEbboConfig } from '@/config/getters';

type Found = { cities: Suggestion[] };

/** The places that match a text. The old ones stay while the new ones load. */
export const useLocationSuggestionsTextQuery = (
  text = '',
  options?: Partial<UseQueryOptions<Found>>,
) => {
  const { weatherTrafficEnpoints } = getEbboConfig().endpointConfiguration;
  return useQuery<Found>({
    queryKey: ['LocationSuggestionsTextQuery', text],
    queryFn: async () => {
      const found = await fetchSuggestions(toSearchText(text), weatherTrafficEnpoints);
      // A returned error would be cached, and the place would stay unknown.
      if (found.error) throw new Error('No suggestions');
      return found;
    },
    enabled: text !== '',
    placeholderData: keepPreviousData,
    ...options,
  });
};
