/*
 * Checks which items of a grid count as visible.
 */
import { findVisibleItems } from './useGrid';

// Lines are 100 high: from 560, the third shows only 40, less than half.
test.each([
  ['all on screen', { y: 100, height: 300 }, [0, 1, 2, 3, 4]],
  ['the last line mostly below', { y: 560, height: 300 }, [0, 1, 2, 3]],
  ['the first line mostly above', { y: -60, height: 300 }, [2, 3, 4]],
])('five items in three lines: %s', (_case, place, expected) =>
  expect(findVisibleItems(5, 2, place, 800)).toEqual(expected),
);
