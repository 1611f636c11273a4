import { handleError } from '@radio/toolkit';
import { fetchWeather, truncateUrl, type WeatherObjectInterface } from '@radio/weather';
import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { getEndpointConfig } from '@/config/getters';
import { useToday } from '@/config/useToday';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { getWeatherSavedCities } from '@/store/slices/trafficWeatherModuleSlice';
import { store } from '@/store/store';
import { queryClient } from './queryClient';

const REFRESH_MS = 300_000;
/** Times the number of failures: the page has no button for another try. */
const RETRY_MS = 30_000;

/** Shown when the weather isn't known; it has no location id. */
type NoWeather = Pick<
  WeatherObjectInterface,
  'region' | 'currentTemp' | 'todaysMaxMinTemp' | 'todaysPrecipitationProbability'
> & { todaysStatusId: number; locationId?: undefined };

type WeatherRecord = WeatherObjectInterface | NoWeather;

/** The short name of the home region. */
const HOME_REGION = 'Nrw';

const noWeather: WeatherRecord[] = [
  {
    region: HOME_REGION,
    currentTemp: '-',
    todaysStatusId: 0,
    todaysMaxMinTemp: '- / -',
    todaysPrecipitationProbability: '-',
  },
];

const getData = async (): Promise<WeatherRecord[]> => {
  const { url, resources } = getEndpointConfig().weatherTrafficEnpoints.weatherService;
  const cities = getWeatherSavedCities(store.getState());
  if (cities[0]?.locationId === undefined) return noWeather;
  try {
    const records = await fetchWeather(
      cities,
      truncateUrl(`${url}${resources.forecastByLocationIdWithDates}`),
      truncateUrl(`${url}${resources.currentByLocation}`),
      truncateUrl(`${url}${resources.randomForecast}`),
    );
    return records[0]?.locationId ? records : noWeather;
  } catch (error) {
    // Reported here, because the hook runs in several components and would report it repeatedly.
    handleError(error, {
      topic: 'WeatherPersonalized:getData',
      tags: { content: 'text', backend: 'wetter' },
      extra: { info: 'fetchWeather or ...', location: 'getData', file: 'useWeatherQuery' },
    });
    throw error;
  }
};

const KEY = 'WeatherQueryKey';

/** Shown until the weather of a changed list or a new day comes, and also if it can't be fetched. */
const getLatest = (): WeatherRecord[] | undefined =>
  queryClient
    .getQueryCache()
    .findAll({ queryKey: [KEY] })
    .sort((a, b) => b.state.dataUpdatedAt - a.state.dataUpdatedAt)[0]?.state.data as
    WeatherRecord[] | undefined;

/** The weather of the saved places, in their order. */
export const useWeatherQuery = (): UseQueryResult<WeatherRecord[]> => {
  const cities = useAppSelector(getWeatherSavedCities);
  const isOnline = useHasInetConnection();
  // At midnight the forecast of "today" is another one.
  const today = useToday();
  return useQuery({
    queryKey: [KEY, today, ...cities.map(({ locationId }) => locationId)],
    queryFn: getData,
    enabled: cities.length > 0 && isOnline,
    refetchInterval: ({ state: { status, errorUpdateCount } }) =>
      status === 'error' ? Math.min(errorUpdateCount * RETRY_MS, REFRESH_MS) : REFRESH_MS,
    initialData: getLatest,
    initialDataUpdatedAt: 0,
  });
};
