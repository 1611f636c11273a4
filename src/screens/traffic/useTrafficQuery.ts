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
import { queryClient } from '@/api/queryClient';
import { fetchWrapper, type RequestConfiguration, requestPresets } from '@/api/request';
import { getEbboConfig } from '@/config/getters';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { getTrafficArea, type TrafficArea } from '@/store/slices/trafficWeatherModuleSlice';

const DEFAULT_KEY = 'TrafficDefaultQueryKey';
const PERSONAL_KEY = 'TrafficPersonalQueryKey';
const REFRESH_MS = 30_000;

/** The service has nothing to say where nothing happens. */
const preset: RequestConfiguration = {
  ...requestPresets.json,
  validateStatus: (status) => status === 200 || status === 204,
};

const request = async (address: string): Promise<unknown> =>
  (await fetchWrapper(address, preset)).data;

const getServices = (): TrafficConfig =>
  getEbboConfig().endpointConfiguration.weatherTrafficEnpoints;

/**
 * A failure goes on to the query, which keeps the last messages and their time: drivers must not
 * take it for clear roads.
 */
const reporting = async (topic: string, fetchData: () => Promise<TrafficData>) => {
  try {
    return await fetchData();
  } catch (error) {
    const name = topic.split(':')[1];
    // The words alone: the address of the request tells where the listener travels.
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

/** A route has both ends; an empty record is none. */
export const isRoute = (area: Partial<TrafficArea>): area is TrafficArea =>
  Boolean(area.from && area.to);

/** Two towns may share a name: only with their coordinates is it the same route. */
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
    // As old as can be: the first answer is asked for at once.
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
