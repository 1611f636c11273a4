/*
 * Derives the texts and numbers shown for one day from the service's list of forecasts. `day` is
 * an index into that list, with 0 for today. A day beyond the list throws, while a missing value
 * within a day costs only itself: texts become "-" and status numbers 0.
 */
import {
  getDateString,
  getStrDayOfWeek,
  getTimeInMilliseconds,
  getTomorrowsDayOfWeek,
} from './dates';
import { type DayTimeStatuses, type ForecastInterface, type ForecastsInterface } from './types';

const getForecast = ({ forecasts }: ForecastsInterface, day: number): ForecastInterface => {
  const forecast = forecasts[day];
  if (!forecast) throw new Error(`No forecast for day ${day}`);
  return forecast;
};

/** "0,4 mm"; writes "0°" instead of "-0°". */
const write = (value: number | null | undefined, unit: string, digits = 0): string =>
  typeof value === 'number'
    ? `${Number(value.toFixed(digits)) || 0}`.replace('.', ',').concat(unit)
    : '-';

/**
 * For 12.6 and -3.4 this gives "13° / -3°". A maximum of -0.4 is rounded to "-0" and then written
 * as "0°".
 */
export const getMaxMinTemp = (data: ForecastsInterface, day: number): string => {
  const { temperatureMax, temperatureMin } = getForecast(data, day);
  return `${write(temperatureMax, '°')} / ${write(temperatureMin, '°')}`;
};

export const getPrecipitationProbability = (data: ForecastsInterface, day: number): string =>
  write(getForecast(data, day).precipitationProbability, '\u00a0%');

/**
 * One decimal place at most: 0.44 becomes "0,4", but 2 stays "2", because the conversion back to a
 * number drops the zero.
 */
export const getPrecipitation = (data: ForecastsInterface, day: number): string =>
  write(getForecast(data, day).precipitation, '\u00a0mm', 1);

export const getStatusId = (data: ForecastsInterface, day: number): number =>
  getForecast(data, day).status?.id ?? 0;

/** The date of a forecast in milliseconds; if it can't be read, its place in the list tells it. */
export const getDate = (data: ForecastsInterface, day: number): number => {
  // An unreadable text such as "morgen" gives NaN here, and for day 1 the start of tomorrow in
  // Berlin is used instead. A missing forecast still throws.
  const date = getTimeInMilliseconds(getForecast(data, day).date);
  return Number.isFinite(date) ? date : getTimeInMilliseconds(getDateString(day));
};

/** The weekday of a forecast; without forecasts, the weekday in `day` days. */
export const getDayOfWeek = (data: ForecastsInterface | undefined, day: number): string =>
  data ? getStrDayOfWeek(getDate(data, day)) : getTomorrowsDayOfWeek(day);

export const getStatusByDayTime = (data: ForecastsInterface, day: number): DayTimeStatuses => {
  const { statusMorning, statusAfternoon, statusEvening, statusNight } = getForecast(data, day);
  return {
    todaysMorningStatusId: statusMorning?.id ?? 0,
    todaysAfternoonStatusId: statusAfternoon?.id ?? 0,
    todaysEveningStatusId: statusEvening?.id ?? 0,
    todaysNightStatusId: statusNight?.id ?? 0,
  };
};
