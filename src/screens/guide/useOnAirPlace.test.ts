/*
 * Runs useOnAirPlace with a hand-made navigation and layout events, and checks when scroll events
 * reach the page's onScroll. Fake timers hold the animated scroll open until the test moves on.
 */
import { act, renderHook } from '@testing-library/react';
import { onPage } from '@/api/testing/Frame';
import { type ScrollEvent } from '@/components/layout/headerInsets';
import { useOnAirPlace } from './useOnAirPlace';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the header follows the listener again, even if the app’s own scroll was cut short', () => {
  const listeners = new Map<string, () => void>();
  const navigation = {
    addListener: (type: string, listener: () => void) => {
      listeners.set(type, listener);
      return () => listeners.delete(type);
    },
    isFocused: () => true,
    getParent: () => undefined,
  };
  const onScroll = jest.fn();
  const options = {
    onAirIndex: 0,
    keepHeader: jest.fn(),
    insets: { scrollViewProps: { onScroll } },
  };
  const { result } = renderHook(() => useOnAirPlace(options as never), {
    wrapper: onPage(navigation),
  });
  const { onAirRef, measureRows, measureList } = result.current;
  const layOut = (height: number) =>
    act(() => measureList({ nativeEvent: { layout: { height } } } as never));
  const scroll = () =>
    result.current.handleScroll({ nativeEvent: { contentOffset: { y: 300 } } } as ScrollEvent);

  Object.assign(onAirRef, { current: { offsetTop: 0 } });
  act(measureRows);
  // The first height places the list without animation. The second one, 500, starts an animated
  // scroll, so the event at 300 that follows still counts as the app's own.
  layOut(600);
  // A turned phone scrolls to the programme again, and so does a return to this day.
  layOut(500);
  scroll();
  expect(onScroll).not.toHaveBeenCalled();
  // Focus places the list without animation and drops the running timer. The next event must
  // therefore reach onScroll.
  act(() => listeners.get('focus')?.());
  jest.advanceTimersByTime(1000);
  scroll();
  expect(onScroll).toHaveBeenCalledTimes(1);
});
