/*
 * Pins the edges: zero, negative and NaN input, the values on both sides of a unit's start, and a
 * negative number of decimals.
 */
import { formatBytes } from './formatBytes';

test.each<[number, number | undefined, string]>([
  [0, undefined, '0 Bytes'],
  [-1, undefined, '0 Bytes'],
  [Number.NaN, undefined, '0 Bytes'],
  [1, undefined, '1 Bytes'],
  [1023, undefined, '1023 Bytes'],
  [1024, undefined, '1 KiB'],
  [1234, undefined, '1.21 KiB'],
  [1536, -1, '2 KiB'],
  [1024 ** 5, undefined, '1 PiB'],
])('%d bytes with %s decimals are %s', (bytes, decimals, text) => {
  expect(formatBytes(bytes, decimals)).toBe(text);
});
