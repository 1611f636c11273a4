/*
 * Checks that one moment, sent as milliseconds or as text, gives the same string, and that missing
 * or unreadable times give an empty one.
 */
import { getLastUpdate } from './pageDisplay';

test.each([
  ['milliseconds', Date.parse('2024-03-03T13:07:33Z'), '03.03.2024 02:33'],
  ['a text', '2024-03-03T14:07:33.000+0100', '03.03.2024 02:33'],
  ['a text without a time zone', '2024-03-03T14:07:33', '03.03.2024 02:33'],
  ['nothing', undefined, ''],
  ['no time at all', 'gestern', ''],
])('the last change, sent as %s', (_name, lastModified, shown) => {
  expect(getLastUpdate({ lastModified })).toBe(shown);
});
