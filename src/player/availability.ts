import { DateTime } from 'luxon';
import { timezone } from '@/config/buildConstants';
import { placeholderTranslator } from '@/config/placeholders';
import { selectDiscoverScreenTexts } from '@/config/screenSelectors';
import { store } from '@/store/store';
import { isDateLessThan30Days } from './audioData';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const fill = (template: string | undefined, name: string, count: number, ending: string): string =>
  placeholderTranslator(template ?? '', { [name]: count, plural: count === 1 ? '' : ending });

/** How long a recording can still be heard or seen; nothing while that is more than a month. */
export const validToDateTranslator = (validTo: number): string | undefined => {
  if (!isDateLessThan30Days(validTo)) return undefined;
  const texts = selectDiscoverScreenTexts(store.getState());
  const now = DateTime.now().setZone(timezone);
  const rest = validTo - now.toMillis();
  if (rest > DAY) {
    const { days } = DateTime.fromMillis(validTo, { zone: timezone }).diff(now, 'days');
    return fill(texts.remainingDays, 'remainingDays', Math.trunc(days), 'e');
  }
  return rest > HOUR
    ? fill(texts.remainingHours, 'remainingHours', Math.trunc(rest / HOUR), 'n')
    : fill(texts.remainingMinutes, 'remainingMinutes', Math.trunc(rest / MINUTE), 'n');
};
