/*
 * Pins the text for the remaining time and the points where it changes from days to hours and
 * minutes. Fake time stands still, so the limits can be hit exactly.
 */
import { DateTime } from 'luxon';
import { timezone } from '@/config/buildConstants';
import { validToDateTranslator } from './availability';

const at = (time: string): number => DateTime.fromISO(time, { zone: timezone }).toMillis();

beforeAll(() => void jest.useFakeTimers());
afterAll(() => void jest.useRealTimers());

// A calendar month after 31 March ends on 30 April, so 1 May is too far ahead. Exactly 24 hours
// are still told in hours and exactly 60 minutes in minutes, because the larger unit needs more
// than one whole.
test.each([
  ['2026-05-01T12:00', undefined],
  ['2026-04-30T12:00', 'Noch 30 Tage verfügbar'],
  ['2026-04-01T23:59', 'Noch 1 Tag verfügbar'],
  ['2026-04-01T12:00', 'Noch 24 Stunden verfügbar'],
  ['2026-03-31T13:01', 'Noch 1 Stunde verfügbar'],
  ['2026-03-31T13:00', 'Noch 60 Minuten verfügbar'],
  ['2026-03-31T12:01:30', 'Noch 1 Minute verfügbar'],
  ['2026-03-31T11:55', undefined],
])('on 31 March at noon, what ends at %s: %s', (validTo, text) => {
  jest.setSystemTime(at('2026-03-31T12:00'));
  expect(validToDateTranslator(at(validTo))).toBe(text);
});

test('a day of 25 hours counts as one, and what never ends has no text', () => {
  jest.setSystemTime(at('2026-10-25T00:00'));
  // Here 24 hours and 59 minutes remain, which is one full day of 24 hours.
  expect(validToDateTranslator(at('2026-10-25T23:59'))).toBe('Noch 1 Tag verfügbar');
  expect(validToDateTranslator(undefined)).toBeUndefined();
  expect(validToDateTranslator(Number.NaN)).toBeUndefined();
});
