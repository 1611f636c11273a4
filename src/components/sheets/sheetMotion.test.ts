/*
 * Runs the motion hook with a fake driver that jumps to each position at once, and checks that a
 * sheet removed without its closing animation is still put back below the screen.
 */
import { act, renderHook } from '@testing-library/react';
import { type LayoutChangeEvent } from 'react-native';
import { useSheetMotion } from './sheetMotion';

/** Where the sheet stands: 0 is below the screen, 1 is fully open. */
let mockPlace = 0;

// Jest lifts this call above the imports and accepts outer variables in it only if their names
// start with "mock".
jest.mock('./sheetDriver', () => {
  const place = (progress: number) => {
    mockPlace = progress;
  };
  return { useSheetDriver: () => ({ driver: { place, move: place, letGo: jest.fn() } }) };
});

test('a sheet whose page was left in the middle comes from below again the next time', () => {
  const open = { isVisible: true, isPageLeft: false, onClose: () => undefined };
  const { result, rerender } = renderHook(useSheetMotion, { initialProps: open });
  const layout = { nativeEvent: { layout: { height: 300 } } } as LayoutChangeEvent;
  act(() => result.current.handleLayout(layout));
  expect(mockPlace).toBe(1);
  rerender({ ...open, isVisible: false, isPageLeft: true });
  expect(mockPlace).toBe(0);
});
