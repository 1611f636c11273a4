import { toStationDate } from '@/config/stationDate';

// Names of days and months not by `toFormat`: an iPhone's engine may not label them in a date.

/** "Do 24.12." */
export const getShortDay = (milliseconds: number): string => {
  const date = toStationDate(milliseconds);
  return `${date.toLocaleString({ weekday: 'short' })} ${date.toFormat('dd.MM.')}`;
};

/** "24. Dezember 2026" */
export const getLongDay = (milliseconds: number): string =>
  toStationDate(milliseconds).toLocaleString({ day: 'numeric', month: 'long', year: 'numeric' });
