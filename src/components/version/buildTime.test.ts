/*
 * Checks that numbers above 10000 become a date with a twelve-hour clock, while 10000 itself and
 * plain text come back unchanged.
 */
import { formatBuildNumber } from './buildTime';

test.each([
  ['1719340000', '25.06.2024 | 08:26:40 (1719340000)'],
  ['1719298800', '25.06.2024 | 09:00:00 (1719298800)'],
  ['1719266700-rc', '25.06.2024 | 12:05:00 (1719266700-rc)'],
  ['10001', '01.01.1970 | 03:46:41 (10001)'],
  ['10000', '10000'],
  ['beta', 'beta'],
  ['', ''],
])('build number "%s" shows as "%s"', (buildNumber, text) => {
  expect(formatBuildNumber(buildNumber)).toBe(text);
});
