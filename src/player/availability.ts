import { placeholderTranslator } from '@/config/placeholders';
import { getDiscoverScreenTexts } from '@/config/getters';
import { isDateLessThan30Days } from './audioData';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const fill = (template: string | undefined, name: string, count: number, ending: string): string =>
  placeholderTranslator(template ?? '', { [name]: count, plural: count === 1 ? '' : ending });

/**
 * How long a recording can still be heard or seen. Nothing while that is more than a month, or for
 * ever, and nothing when it is over.
 */
export const validToDateTranslator = (validTo?: number): string | undefined => {
  const rest = (validTo ?? Number.NaN) - Date.now();
  if (validTo === undefined || !(rest > 0) || !isDateLessThan30Days(validTo)) return undefined;
  const texts = getDiscoverScreenTexts();
  // Days of 24 hours: by the calendar the long one in October would be none at all.
  if (rest > DAY) return fill(texts.remainingDays, 'remainingDays', Math.floor(rest / DAY), 'e');
  return rest > HOUR
    ? fill(texts.remainingHours, 'remainingHours', Math.floor(rest / HOUR), 'n')
    : fill(texts.remainingMinutes, 'remainingMinutes', Math.floor(rest / MINUTE), 'n');
};
