/*
 * Fetches the storm warnings with the addresses from the configuration and keeps them in the query
 * cache. The hook and the prefetch use the same query object, so the hook finds what was
 * prefetched under the same key. A failure is reported and then passed on to the query.
 */
import { CustomError, handleError } from '@radio/toolkit';
import { fetchStormWarnings } from '@radio/weather';
import { keepPreviousData, useQuery, type UseQueryResult } from '@tanstack/react-query';
import { getEbboConfig } from '@/config/getters';
import { useHasInetConnection } from '@/signals/connectivity';
import { type QueryOptions } from './documents';
import { getHTTPS } from './https';
import { queryClient } from './queryClient';

type StormWarnings = Awaited<ReturnType<typeof fetchStormWarnings>>;

const REFRESH_MS = 120_000;

const getData = async (): Promise<StormWarnings> => {
  // Read at each fetch, so a configuration that arrives later is used from the next fetch on.
  const { urlZeitblickUnwetter, stormWarnings } = getEbboConfig().stormWarningConfiguration;
  try {
    return await fetchStormWarnings(urlZeitblickUnwetter, stormWarnings, getHTTPS);
  } catch (error) {
    handleError(error, {
      topic: 'TeaserWeatherTraffic:getData',
      tags: { content: 'text', backend: 'wetter' },
      extra: {
        info: 'fetchStormWarnings',
        location: 'useStormwarningsQuery',
        file: 'useStormwarningsQuery',
        name: new CustomError(error).name,
      },
    });
    // Without this, the query would not count as failed and could not retry.
    throw error;
  }
};

const stormWarningsQuery = { queryKey: ['useStormwarningsQuery'], queryFn: getData };

/** Whether there is a storm warning for the region, and the address with the details. */
export const useStormwarningsQuery = (
  options?: QueryOptions<StormWarnings>,
): UseQueryResult<StormWarnings> =>
  useQuery({
    ...stormWarningsQuery,
    enabled: useHasInetConnection(),
    refetchInterval: REFRESH_MS,
    placeholderData: keepPreviousData,
    ...options,
  });

/**
 * The promise also resolves when the fetch fails, so callers can't learn of an error here.
 */
export const prefetchStormwarningsQuery = (): Promise<void> =>
  queryClient.prefetchQuery(stormWarningsQuery);
