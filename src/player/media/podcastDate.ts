import { addDays, type Instant, toDateText, toDay } from '@/config/stationTime';
import { clock } from '@/signals/clock';
import { useObservableValue } from '@/signals/useObservable';

/** The day of a broadcast as listeners say it: "heute", "gestern" or the date. */
export const getPodcastDateString = (time: Instant, long = true): string => {
  const day = toDay(time);
  if (!day) return '';
  const today = toDay(Date.now());
  if (day === today) return 'heute';
  return day === addDays(today, -1) ? 'gestern' : toDateText(time, !long);
};

/** A hook, because "heute" becomes "gestern" at midnight, also while the text is on screen. */
export const usePodcastDate = (time: Instant, long?: boolean): string =>
  useObservableValue(clock, () => getPodcastDateString(time, long));
