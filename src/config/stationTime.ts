import { timezone } from './buildConstants';

/**
 * Dates and times in the station's time zone, independent of the phone's. The first page needs only
 * these functions, so that the larger date library can be loaded with later pages.
 */

/** Milliseconds since 1970, or an object that converts to them, such as a `Date`. */
export type Instant = { valueOf: () => number } | undefined;

/** Creates a value only when it is first needed, because this takes long on a slow phone. */
const once = <Value>(make: () => Value): (() => Value) => {
  let value: Value | undefined;
  return () => (value ??= make());
};

const getParts = once(
  () =>
    new Intl.DateTimeFormat('en-GB', {
      timeZone: timezone,
      hourCycle: 'h23',
      year: 'numeric',
      month: '2-digit',
      day: '2-digit',
      hour: '2-digit',
      minute: '2-digit',
      second: '2-digit',
    }),
);

const getWeekdays = once(
  () => new Intl.DateTimeFormat('de', { timeZone: 'UTC', weekday: 'short' }),
);

const DAY_MS = 86_400_000;
/** The latest time that a `Date` can represent. */
const LAST_TIME = 8.64e15;

/** "2026-03-31T12:00:00" in the station's time zone; an empty text for an invalid time. */
const toWallTime = (instant: Instant): string => {
  const time = instant?.valueOf();
  if (time === undefined || !(Math.abs(time) <= LAST_TIME)) return '';
  const [day, month, year = '', ...clock] = getParts().format(time).match(/\d+/g) ?? [];
  return `${year.padStart(4, '0')}-${month}-${day}T${clock.join(':')}`;
};

/** "2026-03-31" */
export const toDay = (instant: Instant): string => toWallTime(instant).slice(0, 10);

/** "12:05" */
export const toClock = (instant: Instant): string => toWallTime(instant).slice(11, 16);

/** "31.03.2026", or "31.03.26" if `isShort`. */
export const toDateText = (instant: Instant, isShort = false): string => {
  const [year = '', month, day] = toDay(instant).split('-');
  return year && `${day}.${month}.${isShort ? year.slice(2) : year}`;
};

/** Converts "31.03.2026" to "2026-03-31"; returns an empty text for anything but a date. */
export const readDateText = (text: string): string => {
  const [, date, month, year] = /^(\d\d)\.(\d\d)\.(\d{4})$/.exec(text) ?? [];
  const day = `${year}-${month}-${date}`;
  // A month may be too short for the date, as in "31.06.2026".
  return addDays(day, 0) === day ? day : '';
};

/** Adds days to a date; clock changes have no effect. */
export const addDays = (day: string, days: number): string => {
  const time = Date.parse(day) + days * DAY_MS;
  return Number.isNaN(time) ? '' : new Date(time).toISOString().slice(0, 10);
};

/** The number of days between two dates. */
export const countDays = (from: string, to: string): number =>
  (Date.parse(to) - Date.parse(from)) / DAY_MS;

/** "Di. 31.03." */
export const toWeekdayText = (day: string): string => {
  const [, month, date] = day.split('-');
  return date ? `${getWeekdays().format(Date.parse(day)).replace('.', '')}. ${date}.${month}.` : '';
};

const SUMMER_OFFSET = 2 * 3_600_000;

const getOffset = (time: number): number =>
  Date.parse(`${toWallTime(time)}Z`) - Math.floor(time / 1000) * 1000;

/** Reads a time; without an offset it is in the station's time zone. */
export const readStationTime = (text = ''): number => {
  const [day, clock = '00:00'] = text.split('T');
  if (/(?:Z|[+-]\d\d:?\d\d)$/i.test(clock)) {
    return Date.parse(`${day}T${clock.replace(/([+-]\d\d)(\d\d)$/, '$1:$2')}`);
  }
  const wall = Date.parse(`${day}T${clock}Z`);
  // The first guess is summer time, so that an hour that comes twice in autumn is the first one.
  return Number.isNaN(wall) ? wall : wall - getOffset(wall - SUMMER_OFFSET);
};

/** The same day and time a month later, or the last day of that month if it is shorter. */
export const addMonth = (instant: Instant): number => {
  const [day = '', clock] = toWallTime(instant).split('T');
  const [year = Number.NaN, month = 0, date = 0] = day.split('-').map(Number);
  const lastDate = new Date(Date.UTC(year, month + 1, 0)).getUTCDate();
  return readStationTime(`${toDay(Date.UTC(year, month, Math.min(date, lastDate)))}T${clock}`);
};
