import { DateTime } from 'luxon';

/** Always the time zone of the forecast, even if the listener is in another one. */
const options = { zone: 'Europe/Berlin', locale: 'de' };

const today = (): DateTime => DateTime.fromMillis(Date.now(), options);

const read = (value: string | number): DateTime =>
  typeof value === 'number'
    ? DateTime.fromMillis(value, options)
    : DateTime.fromISO(value, options);

/** The date in `days` days: "2026-03-01". */
export const getDateString = (days: number): string =>
  today().plus({ days }).toFormat('yyyy-MM-dd');

export const getTimeInMilliseconds = (value: string | number): number => read(value).toMillis();

/** "01.03.2026 14:05" */
export const getDateTime = (milliseconds: number): string =>
  read(milliseconds).toFormat('dd.MM.yyyy HH:mm');

/** Not by `toFormat`: an iPhone's engine doesn't name the parts of a weekday alone. */
const toWeekday = (date: DateTime, weekday: 'long' | 'short'): string =>
  date.toLocaleString({ weekday });

/** "Sonntag" */
export const getStrDayOfWeek = (value: string | number): string => toWeekday(read(value), 'long');

/** "So 01.03." */
export const getStrDayOfWeekAndMonthDay = (milliseconds: number): string =>
  `${toWeekday(read(milliseconds), 'short')} ${read(milliseconds).toFormat('dd.MM.')}`;

/** The weekday in `days` days. */
export const getTomorrowsDayOfWeek = (days: number): string =>
  toWeekday(today().plus({ days }), 'long');
