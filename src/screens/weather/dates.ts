import { toStationDate } from '@/config/stationDate';

/** "Do 24.12." */
export const getShortDay = (milliseconds: number): string =>
  toStationDate(milliseconds).toFormat('ccc dd.MM.');

/** "24. Dezember 2026" */
export const getLongDay = (milliseconds: number): string =>
  toStationDate(milliseconds).toFormat('d. MMMM yyyy');
