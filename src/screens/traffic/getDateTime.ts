import { DateTime } from 'luxon';
import { timezone } from '@/config/buildConstants';

/** "17.12.2024 18:00", for a moment in milliseconds since 1970. */
export const getDateTime = (time: number): string =>
  DateTime.fromMillis(time, { zone: timezone }).toFormat('dd.MM.yyyy HH:mm');
