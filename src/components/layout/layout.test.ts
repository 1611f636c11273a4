/*
 * Checks which reported insets the shared object takes over, and how the window's shape alone
 * decides on landscape, where a square window counts as landscape too.
 */
import { act, renderHook } from '@testing-library/react';
import { insets, updateInsets, useIsLandscape } from './layout';

test('an inset once known is not taken back to zero', () => {
  updateInsets({ top: 47, bottom: 34, left: 1, right: 2 });
  updateInsets({ top: 0, bottom: 30, left: 0, right: 0 });
  expect(insets).toEqual({ top: 47, bottom: 30, left: 0, right: 0 });
  // With top and bottom both 0 the whole report is dropped, so left and right stay 0 instead of
  // becoming 9.
  updateInsets({ top: 0, bottom: 0, left: 9, right: 9 });
  expect(insets).toEqual({ top: 47, bottom: 30, left: 0, right: 0 });
});

test.each([
  [390, 844, false],
  [844, 390, true],
  [480, 480, true],
])('a window of %d × %d is in landscape: %p', (width, height, expected) => {
  const { result } = renderHook(useIsLandscape);
  jest.spyOn(document.documentElement, 'clientWidth', 'get').mockReturnValue(width);
  jest.spyOn(document.documentElement, 'clientHeight', 'get').mockReturnValue(height);
  act(() => void dispatchEvent(new Event('resize')));
  expect(result.current).toBe(expected);
});
