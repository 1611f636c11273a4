/*
 * Tests how `useCollapse` turns scroll events into the header's progress, from 0 (shown) to 1
 * (hidden). `render` mounts the hook for a header 100 high and returns `scrollTo`, which feeds it
 * made-up events. Each call is measured against the one before, so their order matters.
 */
import { act, renderHook } from '@testing-library/react';
import { useEffect } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { Frame } from '@/api/testing/Frame';
import { useCollapse } from './useCollapse';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockEffect = useEffect;
jest.mock('@react-navigation/native', () => ({
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
}));

const render = () => {
  const options = { wrapper: Frame, initialProps: 'first list' };
  const { result, rerender } = renderHook((list: string) => useCollapse(100, list), options);
  const scrollTo = (y: number, width = 390): void =>
    act(() =>
      result.current.handleScroll?.({
        nativeEvent: {
          contentOffset: { x: 0, y },
          contentSize: { width: 390, height: 2000 },
          layoutMeasurement: { width, height: 800 },
        },
      } as NativeSyntheticEvent<NativeScrollEvent>),
    );
  return { result, rerender, scrollTo };
};

it('keeps the header hidden while an iPhone’s list springs back at its end', () => {
  const { result, scrollTo } = render();
  // The list ends at 2000 - 800 = 1200, so 1290 and 1240 count as 1200 and the way back moves
  // nothing. Then 1150 is 50 up, half the header's height.
  for (const y of [900, 1200, 1290, 1240, 1200]) scrollTo(y);
  expect(result.current.progress.get()).toBe(1);
  scrollTo(1150);
  expect(result.current.progress.get()).toBe(0.5);
});

it('shows the header again above a new list, which begins at its top', () => {
  const { result, rerender, scrollTo } = render();
  scrollTo(900);
  expect(result.current.progress.get()).toBe(1);
  rerender('second list');
  expect(result.current.progress.get()).toBe(0);
  scrollTo(50);
  expect(result.current.progress.get()).toBe(0);
});

it('keeps the header hidden when a slow device redraws a turned list late', () => {
  jest.useFakeTimers();
  const getWidth = jest.spyOn(document.documentElement, 'clientWidth', 'get');
  const turn = (width: number): void => {
    getWidth.mockReturnValue(width);
    act(() => void window.dispatchEvent(new Event('resize')));
  };
  turn(768);
  const { result, scrollTo } = render();
  scrollTo(900, 768);
  // The list is already wide while the window still has 768. The second change of width comes 1000
  // ms later, after the first turn's 300 ms, and must count as a turn again.
  scrollTo(900, 1024);
  jest.advanceTimersByTime(1000);
  turn(1024);
  scrollTo(700, 1024);
  expect(result.current.progress.get()).toBe(1);
  jest.advanceTimersByTime(1000);
  // The turn is over, so 700 to 600 is real scrolling: 100 up shows the whole header.
  scrollTo(600, 1024);
  expect(result.current.progress.get()).toBe(0);
  jest.useRealTimers();
});
