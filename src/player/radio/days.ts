import { toWeekdayText } from '@/config/stationTime';

/** A calendar day of the station as year-month-day. */
export type Day = string;

const names: Readonly<Record<number, string>> = { [-1]: 'Gestern', 0: 'Heute', 1: 'Morgen' };

/** The text of a day's tab: "Gestern", or "Mo. 05.02." */
export const getDayText = (day: Day, offset: number): string => names[offset] ?? toWeekdayText(day);
