import { addDays, type Instant, toDateText, toDay } from '@/config/stationTime';

/** The day of a broadcast as listeners say it: "heute", "gestern" or the date. */
export const getPodcastDateString = (time: Instant, long = true): string => {
  const day = toDay(time);
  if (!day) return '';
  const today = toDay(Date.now());
  if (day === today) return 'heute';
  return day === addDays(today, -1) ? 'gestern' : toDateText(time, !long);
};
