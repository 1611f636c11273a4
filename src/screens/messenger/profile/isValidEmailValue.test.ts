/*
 * Checks the address pattern against a table of short texts, and against two texts of over 100,000
 * characters that a heavily backtracking pattern could not refuse in time.
 */
import { isValidEmailValue } from './isValidEmailValue';

test.each([
  ['ada.lovelace+radio@funk-haus.example.de', true],
  ['jürgen@funk.de', true],
  ['"ada lovelace"@funk.de', true],
  ['ada@[999.1.1.1]', true],
  ['ada@funk.d', false],
  ['ada@fünk.de', false],
  ['ada..l@funk.de', false],
  ['.ada@funk.de', false],
  [' ada@funk.de', false],
  ['ada@funk.de ', false],
  ['ada@funk.de\n', false],
  ['ada@funk@funk.de', false],
  ['', false],
])('%j: %s', (text, isValid) => expect(isValidEmailValue(text)).toBe(isValid));

test('a long text that is no address is refused at once', () => {
  // Not by the clock, because a busy machine lets the test wait.
  const start = process.cpuUsage();
  expect(isValidEmailValue(`${'a.'.repeat(50_000)}@`)).toBe(false);
  expect(isValidEmailValue(`ada@${'a-'.repeat(50_000)}`)).toBe(false);
  // cpuUsage counts microseconds, so 250,000 becomes 250 ms. The limit of one second covers both
  // calls together.
  expect(process.cpuUsage(start).user / 1000).toBeLessThan(1000);
});
