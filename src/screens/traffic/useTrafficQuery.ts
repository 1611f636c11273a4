import { handleError } from '@radio/toolkit';
import {
  apiHelpers,
  buildTrafficPersonalizedUrl,
  buildTrafficUrls,
  type TrafficConfig,
  type TrafficData,
  transformTrafficPersonalData,
} from '@radio/traffic';
import { type QueryClient, useQuery } from '@tanstack/react-query';
import { type RequestConfiguration } from '@/api/http';
import { queryClient } from '@/api/queryClient';
import { fetchWrapper, requestPresets } from '@/api/request';
import { getEbboConfig } from '@/config/getters';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { getTrafficArea, type TrafficArea } from '@/store/slices/trafficWeatherModuleSlice';

const DEFAULT_KEY = 'TrafficDefaultQueryKey';
const PERSONAL_KEY = 'TrafficPersonalQueryKey';
const REFRESH_MS = 30_000;

/** If there are no messages, the service answers without content (204). */
const preset: RequestConfiguration = {
  ...requestPresets.json,
  validateStatus: (status) => status === 200 || status === 204,
};

const request = async (address: string): Promise<unknown> =>
  (await fetchWrapper(address, preset)).data;

const getServices = (): TrafficConfig =>
  getEbboConfig().endpointConfiguration.weatherTrafficEnpoints;

/**
 * Errors are passed on to the query, which keeps the last messages and their time: an empty list
 * would look like clear roads.
 */
const reporting = async (topic: string, fetchData: () => Promise<TrafficData>) => {
  try {
    return await fetchData();
  } catch (error) {
    const name = topic.split(':')[1];
    // Only the message, because the request's address contains the listener's route.
    handleError(error instanceof Error ? error.message : String(error), {
      topic,
      tags: { content: 'text', backend: 'wetter' },
      extra: { info: name, location: name, file: 'useTrafficQuery' },
    });
    throw error;
  }
};

export const handleFetchTrafficDefaultData = (): Promise<TrafficData> =>
  reporting('TrafficDefault:fetchTraffic', async () => {
    const { byState, countInState, roadBlocks } = buildTrafficUrls(getServices());
    const messages = await request(byState);
    const total = await request(countInState);
    return apiHelpers.transformTrafficDefaultData(messages, total, await request(roadBlocks));
  });

const handleFetchTrafficPersonalized = (area: TrafficArea): Promise<TrafficData> =>
  reporting('TrafficPersonalized:fetchTrafficPersonalized', async () =>
    transformTrafficPersonalData(await request(buildTrafficPersonalizedUrl(area, getServices()))),
  );

const defaultQuery = { queryKey: [DEFAULT_KEY], queryFn: handleFetchTrafficDefaultData };

/** A route needs both ends; an empty object is none. */
export const isRoute = (area: Partial<TrafficArea>): area is TrafficArea =>
  Boolean(area.from && area.to);

/** Two towns may have the same name, so the coordinates are part of the key. */
const personalQuery = (area: Partial<TrafficArea>) => ({
  queryKey: [PERSONAL_KEY, area.from, area.to, area.lat, area.lon],
  queryFn: () => {
    if (!isRoute(area)) throw new Error('No route');
    return handleFetchTrafficPersonalized(area);
  },
});

const noTraffic: TrafficData = apiHelpers.transformTrafficDefaultData(
  undefined,
  { totalTrafficJamsLength: 0 },
  undefined,
);

export const useTrafficDefaultQuery = () =>
  useQuery({
    ...defaultQuery,
    enabled: useHasInetConnection(),
    refetchInterval: REFRESH_MS,
  });

export const useTrafficPersonalQuery = () => {
  const area = useAppSelector(getTrafficArea);
  const isOnline = useHasInetConnection();
  return useQuery({
    ...personalQuery(area),
    enabled: isOnline && isRoute(area),
    refetchInterval: REFRESH_MS,
    initialData: noTraffic,
    // Marks the initial data as outdated, so that the first request starts at once.
    initialDataUpdatedAt: 0,
  });
};

export const useTrafficQuery = () => ({
  personalData: useTrafficPersonalQuery(),
  defaultData: useTrafficDefaultQuery(),
});

export const prefetchTrafficDefaultQuery = (): Promise<void> =>
  queryClient.prefetchQuery(defaultQuery);

export const prefetchTrafficPersonalQuery = (): Promise<void> =>
  queryClient.prefetchQuery(personalQuery(getTrafficArea(store.getState())));

export const invalidateTrafficDefaultQuery = (client: QueryClient): Promise<void> =>
  client.invalidateQueries({ queryKey: [DEFAULT_KEY] });

export const invalidateTrafficPersonalQuery = (client: QueryClient): Promise<void> =>
  client.invalidateQueries({ queryKey: [PERSONAL_KEY] });
