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

/** "Sonntag" */
export const getStrDayOfWeek = (value: string | number): string => read(value).toFormat('cccc');

/** "So 01.03." */
export const getStrDayOfWeekAndMonthDay = (milliseconds: number): string =>
  read(milliseconds).toFormat('ccc dd.MM.');

/** The weekday in `days` days. */
export const getTomorrowsDayOfWeek = (days: number): string =>
  today().plus({ days }).toFormat('cccc');
