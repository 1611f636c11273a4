import {
  getDate,
  getDayOfWeek,
  getMaxMinTemp,
  getPrecipitation,
  getPrecipitationProbability,
  getStatusByDayTime,
  getStatusId,
} from './forecast';
import {
  type Day,
  type DayFields,
  type ForecastsInterface,
  type GetByLocationIdWithDatesInterface,
  type WeatherObjectInterface,
} from './types';

const days: readonly Day[] = ['todays', 'nextDay', 'secondDay', 'thirdDay'];

const readDay = (data: ForecastsInterface, day: number, name: Day) => ({
  [`${name}MaxMinTemp`]: getMaxMinTemp(data, day),
  [`${name}PrecipitationProbability`]: getPrecipitationProbability(data, day),
  [`${name}Precipitation`]: getPrecipitation(data, day),
  [`${name}StatusId`]: getStatusId(data, day),
  [`${name}Date`]: getDate(data, day),
});

const emptyDay = (name: Day) => ({
  [`${name}MaxMinTemp`]: '- / -',
  [`${name}PrecipitationProbability`]: '-',
  [`${name}Precipitation`]: '',
  [`${name}StatusId`]: 0,
  [`${name}Date`]: 0,
});

/** The fields of all four days: each day has the same fields, with its own prefix. */
const joinDays = (make: (name: Day, day: number) => object): DayFields =>
  Object.assign({}, ...days.map(make)) as DayFields;

const getDayNames = (data?: ForecastsInterface) => ({
  nextDayName: 'Morgen',
  secondDayName: getDayOfWeek(data, 2),
  thirdDayName: getDayOfWeek(data, 3),
});

const toText = (value: unknown): string => (typeof value === 'string' ? value : '');

/** The record of a place, without the current weather. */
export const createWeatherObj = (
  { place, data }: GetByLocationIdWithDatesInterface,
  kind: 'personalized' | 'random',
): WeatherObjectInterface => ({
  ...joinDays((name, day) => readDay(data, day, name)),
  ...getStatusByDayTime(data, 0),
  ...getDayNames(data),
  region: kind === 'personalized' ? toText(place.name) : `Region ${toText(place.region)}`,
  locationId: place.locationId,
  currentTemp: 0,
  timestamp: Date.now(),
});

export const createEmptyWeatherObj = (): WeatherObjectInterface[] => [
  {
    ...joinDays(emptyDay),
    todaysMorningStatusId: 0,
    todaysAfternoonStatusId: 0,
    todaysEveningStatusId: 0,
    todaysNightStatusId: 0,
    ...getDayNames(),
    region: 'Keine Wetterdaten verfügbar',
    currentTemp: 99,
    timestamp: 0,
  },
];
