/*
 * Builds flat weather records out of a forecast, with one set of keys for each of four days. The
 * forecast readers run for the day indexes 0 to 3, joinDays puts a day's prefix before each field,
 * and the place, the status and the day names are merged on top. The empty record takes the same
 * path with fixed values, so both kinds share their day fields.
 */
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
  type DayFacts,
  type DayFields,
  type ForecastsInterface,
  type GetByLocationIdWithDatesInterface,
  type WeatherObjectInterface,
} from './types';

/**
 * The position is the index that the forecast readers get, and the name is the key prefix: index 1
 * with MaxMinTemp gives nextDayMaxMinTemp. Another order would file one day's values under another
 * day.
 */
const days: readonly Day[] = ['todays', 'nextDay', 'secondDay', 'thirdDay'];

const readDay = (data: ForecastsInterface, day: number): DayFacts => ({
  MaxMinTemp: getMaxMinTemp(data, day),
  PrecipitationProbability: getPrecipitationProbability(data, day),
  Precipitation: getPrecipitation(data, day),
  StatusId: getStatusId(data, day),
  Date: getDate(data, day),
});

/**
 * One object serves all four days, as joinDays copies its entries and never changes it.
 */
const emptyDay: DayFacts = {
  MaxMinTemp: '- / -',
  PrecipitationProbability: '-',
  Precipitation: '',
  StatusId: 0,
  Date: 0,
};

/** The fields of all four days: each day has the same fields, with its own prefix. */
const joinDays = (read: (day: number) => DayFacts): DayFields =>
  Object.fromEntries(
    days.flatMap((name, day) =>
      Object.entries(read(day)).map(([field, value]) => [`${name}${field}`, value]),
    ),
  ) as DayFields;

/**
 * The empty record calls this without data, so getDayOfWeek has to cope with undefined.
 */
const getDayNames = (data?: ForecastsInterface) => ({
  nextDayName: 'Morgen',
  secondDayName: getDayOfWeek(data, 2),
  thirdDayName: getDayOfWeek(data, 3),
});

/**
 * Anything but a string becomes empty text, so a missing region never shows up as "undefined" in
 * the label.
 */
const toText = (value: unknown): string => (typeof value === 'string' ? value : '');

/** The record of a place, without the current weather. */
export const createWeatherObj = (
  { place, data }: GetByLocationIdWithDatesInterface,
  kind: 'personalized' | 'random',
): WeatherObjectInterface => ({
  ...joinDays((day) => readDay(data, day)),
  ...getStatusByDayTime(data, 0),
  ...getDayNames(data),
  region: kind === 'personalized' ? toText(place.name) : `Region ${toText(place.region)}`,
  locationId: place.locationId,
  currentTemp: 0,
  timestamp: Date.now(),
});

/**
 * A fresh list with a single record, which has no locationId because it belongs to no place.
 */
export const createEmptyWeatherObj = (): WeatherObjectInterface[] => [
  {
    ...joinDays(() => emptyDay),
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
