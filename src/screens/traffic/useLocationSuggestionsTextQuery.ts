import { fetchSuggestions, type Suggestion } from '@radio/traffic';
import { keepPreviousData, useQuery, type UseQueryOptions } from '@tanstack/react-query';
import { getEbboConfig } from '@/config/getters';

type Found = { cities: Suggestion[] };

/** The places that fit a text. The last ones stay while those of the next text are on their way. */
export const useLocationSuggestionsTextQuery = (
  text = '',
  options?: Partial<UseQueryOptions<Found>>,
) => {
  const { weatherTrafficEnpoints } = getEbboConfig().endpointConfiguration;
  return useQuery<Found>({
    queryKey: ['LocationSuggestionsTextQuery', text],
    queryFn: async () => {
      const found = await fetchSuggestions(text.trim(), weatherTrafficEnpoints);
      // As an answer it would be kept, and the place stay unknown when the service is back.
      if (found.error) throw new Error('No suggestions');
      return found;
    },
    enabled: text !== '',
    placeholderData: keepPreviousData,
    ...options,
  });
};
