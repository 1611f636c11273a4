/*
 * Checks the limits of the periods in which a logo or an opening animation differs. The functions
 * read the clock themselves, so each case sets it with fake timers. A start belongs to its period,
 * an end doesn't.
 */
import { getLogoKey, getOpeningKey } from './stationMarks';

// Otherwise the last faked time would stay set for later tests.
afterEach(() => jest.useRealTimers());

test.each([
  // Midnight in Berlin, independent of the phone's time zone.
  ['qrx2', '2024-12-08T22:59:59Z', 'qrx2'],
  ['qrx2', '2024-12-08T23:00:00Z', 'qrx2-christmas'],
  ['qrx2', '2024-12-20T22:59:59Z', 'qrx2-christmas'],
  ['qrx2', '2024-12-20T23:00:00Z', 'qrx2'],
  ['qrx2', '2025-12-10T12:00:00Z', 'qrx2'],
  ['vivanto', '2024-12-10T12:00:00Z', 'vivanto'],
])('%s at %s shows and opens with %s', (theme, now, expected) => {
  jest.useFakeTimers({ now: new Date(now) });
  expect(getLogoKey(theme)).toBe(expected);
  expect(getOpeningKey(theme)).toBe(expected);
});

test.each([
  ['2021-03-31T21:59:59Z', 'vivanto-earlier'],
  ['2021-03-31T22:00:00Z', 'vivanto'],
])('Vivanto opens at %s with %s', (now, expected) => {
  jest.useFakeTimers({ now: new Date(now) });
  expect(getOpeningKey('vivanto')).toBe(expected);
  expect(getLogoKey('vivanto')).toBe('vivanto');
});
