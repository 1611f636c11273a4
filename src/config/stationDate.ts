import { DateTime } from 'luxon';
import { timezone } from './buildConstants';

/**
 * A moment as the station's listeners read it, whatever time zone and language the phone is set to.
 * Apart from `stationTime`, because the app's first page does without the date library.
 */
export const toStationDate = (milliseconds?: number): DateTime =>
  DateTime.fromMillis(milliseconds ?? Number.NaN, { zone: timezone, locale: 'de' });

/** "17.12.2024 18:00" */
export const getDateTime = (milliseconds: number): string =>
  toStationDate(milliseconds).toFormat('dd.MM.yyyy HH:mm');
