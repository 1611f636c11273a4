import { DateTime } from 'luxon';
import { timezone } from '@/config/buildConstants';

/** Days and hours in the weather's own time zone, wherever the listener is. */
const read = (milliseconds: number): DateTime =>
  DateTime.fromMillis(milliseconds, { zone: timezone, locale: 'de' });

/** "24.12.2026 08:05" */
export const getTimeStamp = (milliseconds: number): string =>
  read(milliseconds).toFormat('dd.MM.yyyy HH:mm');

/** "Do 24.12." */
export const getShortDay = (milliseconds: number): string =>
  read(milliseconds).toFormat('ccc dd.MM.');

/** "24. Dezember 2026" */
export const getLongDay = (milliseconds: number): string =>
  read(milliseconds).toFormat('d. MMMM yyyy');
