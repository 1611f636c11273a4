import { DateTime } from 'luxon';
import { timezone } from '@/config/buildConstants';

/** The day of a broadcast as listeners say it: "heute", "gestern" or the date. */
export const getPodcastDateString = (time: DateTime, long = true): string => {
  if (!time.isValid) return '';
  const now = DateTime.now().setZone(timezone);
  const day = time.setZone(timezone);
  if (day.hasSame(now, 'day')) return 'heute';
  if (day.hasSame(now.minus({ days: 1 }), 'day')) return 'gestern';
  return day.toFormat(long ? 'dd.MM.yyyy' : 'dd.MM.yy');
};
