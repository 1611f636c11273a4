/*
 * Checks that "heute" and "gestern" follow the station's calendar day, not the hours passed or the
 * zone that the time carries.
 */
import { DateTime } from 'luxon';
import { timezone } from '@/config/buildConstants';
import { getPodcastDateString } from './podcastDate';

const at = (time: string): DateTime => DateTime.fromISO(time, { zone: timezone });

beforeAll(() => void jest.useFakeTimers({ now: at('2026-03-31T00:30').toMillis() }));
afterAll(() => void jest.useRealTimers());

// At 00:30, a broadcast of 23:50 is 40 minutes old and yet "gestern". 'nie' makes an invalid
// DateTime, which gives an empty text.
test.each([
  ['2026-03-31T00:10', true, 'heute'],
  ['2026-03-30T23:50', true, 'gestern'],
  ['2026-03-29T23:50', true, '29.03.2026'],
  ['2026-03-29T23:50', false, '29.03.26'],
  ['nie', true, ''],
])('half an hour after midnight, a broadcast of %s (long: %p) was %s', (time, long, text) => {
  // The listener may be abroad.
  expect(getPodcastDateString(at(time).setZone('America/New_York'), long)).toBe(text);
});
