/*
 * Checks the text for the remaining time on both sides of each change of unit, with the clock held
 * still.
 */
import { validToDateTranslator } from './availability';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

// From 10 April, one calendar month is 30 days, so 31 days give no text.
beforeAll(() => jest.useFakeTimers({ now: new Date('2026-04-10T12:00:00+02:00') }));
afterAll(() => jest.useRealTimers());

test.each([
  [31 * 24 * HOUR, undefined],
  [30 * 24 * HOUR, 'Noch 30 Tage verfügbar'],
  [36 * HOUR, 'Noch 1 Tag verfügbar'],
  [24 * HOUR, 'Noch 24 Stunden verfügbar'],
  [61 * MINUTE, 'Noch 1 Stunde verfügbar'],
  [60 * MINUTE, 'Noch 60 Minuten verfügbar'],
  [1.5 * MINUTE, 'Noch 1 Minute verfügbar'],
])('what ends in %p ms: %p', (rest, text) =>
  expect(validToDateTranslator(Date.now() + rest)).toBe(text),
);
