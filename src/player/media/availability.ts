import { placeholderTranslator } from '@/config/placeholders';
import { getDiscoverScreenTexts } from '@/config/getters';
import { isDateLessThan30Days } from './audioData';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const fill = (template: string | undefined, name: string, count: number, ending: string): string =>
  placeholderTranslator(template ?? '', { [name]: count, plural: count === 1 ? '' : ending });

/** How long a recording is still available; undefined if expired, unlimited, or over a month. */
export const validToDateTranslator = (validTo?: number): string | undefined => {
  const rest = (validTo ?? Number.NaN) - Date.now();
  if (validTo === undefined || !(rest > 0) || !isDateLessThan30Days(validTo)) return undefined;
  const texts = getDiscoverScreenTexts();
  // A day is 24 hours here: by the calendar, 24.5 hours on the 25-hour day in October are 0 days.
  if (rest > DAY) return fill(texts.remainingDays, 'remainingDays', Math.floor(rest / DAY), 'e');
  return rest > HOUR
    ? fill(texts.remainingHours, 'remainingHours', Math.floor(rest / HOUR), 'n')
    : fill(texts.remainingMinutes, 'remainingMinutes', Math.floor(rest / MINUTE), 'n');
};
