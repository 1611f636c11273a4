/*
 * Pins the days in December 2024 on which one station's logo changes, and that other years and
 * stations keep theirs.
 */
import { getLogoKey } from './Logo';

describe('seasonal logo', () => {
  afterEach(() => jest.useRealTimers());

  // The times are in UTC: 22:59:59 is the last second of the day at UTC+1.
  it.each([
    ['qrx2', '2024-12-08T22:59:59Z', 'qrx2'],
    ['qrx2', '2024-12-09T12:00:00Z', 'qrx2-christmas'],
    ['qrx2', '2024-12-20T22:59:59Z', 'qrx2-christmas'],
    ['qrx2', '2024-12-21T12:00:00Z', 'qrx2'],
    ['qrx2', '2025-12-10T12:00:00Z', 'qrx2'],
    ['vivanto', '2024-12-10T12:00:00Z', 'vivanto'],
  ])('%s at %s shows %s', (theme, now, expected) => {
    jest.useFakeTimers({ now: new Date(now) });
    expect(getLogoKey(theme)).toBe(expected);
  });
});
