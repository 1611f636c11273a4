/*
 * Tests the layout sums for podcast tiles: columns and gaps, splitting into lines, and the swipe
 * distance.
 */
import { getSwipeThreshold, getTileColumns, inLines } from './podcastTiles';

// Four tiles of 222 take 888 of 976, and the remaining 88 is shared by three gaps. A single column
// has no gap, and there is at least one column.
test.each([
  ['a tablet in landscape', 976, { columns: 4, gap: 88 / 3 }],
  ['two tiles', 500, { columns: 2, gap: 56 }],
  ['one tile', 300, { columns: 1, gap: 0 }],
  ['not even one tile', 100, { columns: 1, gap: 0 }],
])('as many tiles as fit, with equal gaps: %s', (_name, width, expected) => {
  expect(getTileColumns(width, 222)).toEqual(expected);
});

test('the last line holds what is left, and each knows its place in the list', () => {
  expect(inLines(['a', 'b', 'c'], 2)).toEqual([
    { items: ['a', 'b'], index: 0 },
    { items: ['c'], index: 2 },
  ]);
  expect(inLines([], 2)).toEqual([]);
});

// The phone's distance is halved on a tablet and divided by three in landscape.
test.each([
  ['phone', { isTablet: false, isLandscape: false }, 400],
  ['tablet', { isTablet: true, isLandscape: false }, 200],
  ['tablet in landscape', { isTablet: true, isLandscape: true }, 400 / 3],
])('the way to sweep a row on a %s', (_name, device, expected) => {
  expect(getSwipeThreshold(1024, 24, device)).toBeCloseTo(expected);
});
