import { getDateString } from './dates';
import { WeatherError } from './errors';
import { getApi } from './request';
import {
  type CurrentGetByLocationIdInterface,
  type GetByLocationIdWithDatesInterface,
  type QRXLocationInterface,
  type WeatherObjectInterface,
} from './types';
import { createWeatherObj } from './weatherObject';

type Forecast = GetByLocationIdWithDatesInterface;
type Current = CurrentGetByLocationIdInterface;

/** The query for today and the next three days. */
export const getUrlDates = (): string =>
  `?${[0, 1, 2, 3].map((day) => `date=${getDateString(day)}`).join('&')}`;

const withCurrent = (
  record: WeatherObjectInterface,
  { data }: Current,
): WeatherObjectInterface => ({
  ...record,
  // The forecast is shown even if the current weather has gaps, but its status can't fill them: the
  // same number means other weather there.
  todaysStatusId: data?.status?.id ?? 0,
  currentTemp: data?.temperature ?? '-',
});

const fetchCurrent = async (url: string): Promise<Current> => {
  const current = await getApi<Current | null>(url);
  if (!current) {
    throw new WeatherError(`Error fetching current Weather by locationId: URL = ${url} !`);
  }
  return current;
};

const fetchPlace = async (forecastUrl: string, dates: string, currentUrl: string) => {
  // Replaces the request's error with one that names the place.
  const forecast = await getApi<Forecast | null>(`${forecastUrl}${dates}`).catch(() => null);
  if (!forecast) {
    throw new WeatherError(`Error fetching Weather by locationId: URL = ${forecastUrl}... !`);
  }
  const record = createWeatherObj(forecast, 'personalized');
  return withCurrent(record, await fetchCurrent(`${currentUrl}/${record.locationId}`));
};

/** The weather of a region that the service chooses. */
export const fetchRandomQrxRegion = async (
  randomUrl: string,
  currentUrl: string,
): Promise<WeatherObjectInterface[]> => {
  const record = createWeatherObj(await getApi<Forecast>(randomUrl), 'random');
  const current = await getApi<Current | null>(`${currentUrl}/${record.locationId}`);
  return [current ? withCurrent(record, current) : record];
};

/** The weather of places, in their order. Rejects if one fails: a partial list would mislead. */
export const fetchWeather = async (
  places: readonly Pick<QRXLocationInterface, 'locationId'>[] | undefined,
  forecastUrl: string,
  currentUrl: string,
  randomUrl: string,
): Promise<WeatherObjectInterface[]> => {
  if (!places?.length) return fetchRandomQrxRegion(randomUrl, currentUrl);
  const dates = getUrlDates();
  return Promise.all(
    places.map(({ locationId }) => fetchPlace(`${forecastUrl}/${locationId}`, dates, currentUrl)),
  );
};

export const fetchWeatherForLocationId = async (
  locationId: number | undefined,
  urls: { forecastByLocationId?: string; currentByLocationId?: string },
): Promise<WeatherObjectInterface> => {
  const { forecastByLocationId, currentByLocationId } = urls;
  if (!locationId || !forecastByLocationId || !currentByLocationId) {
    throw new WeatherError(
      'No locationId or forecastByLocationId or currentByLocationId to fetch weather for!',
    );
  }
  const url = `${forecastByLocationId}/${locationId}`;
  const forecast = await getApi<Forecast | null>(`${url}${getUrlDates()}`);
  if (!forecast) {
    throw new WeatherError(`Error fetching weather forecast by locationId: URL = ${url}... !`);
  }
  const current = await fetchCurrent(`${currentByLocationId}/${locationId}`);
  return withCurrent(createWeatherObj(forecast, 'personalized'), current);
};
