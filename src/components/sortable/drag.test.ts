/*
 * Runs the native `useDrag` without a real touch screen: made-up touches go straight to the
 * responder handlers, and fake timers stand in for the long press.
 */
import { renderHook } from '@testing-library/react';
import { type GestureResponderEvent } from 'react-native';
import { useDrag } from './drag.native';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

let time = 0;

/**
 * The time grows with each touch, because PanResponder skips a move whose time stamp it has
 * already handled.
 */
const touch = (pageY: number, identifier = 0, touches = 1) =>
  ({
    nativeEvent: { changedTouches: [{ identifier, pageY }], touches: Array(touches) },
    touchHistory: { touchBank: [], mostRecentTimeStamp: (time += 1) },
  }) as unknown as GestureResponderEvent;

const lift = () => {
  const handlers = { onLift: jest.fn(), onMove: jest.fn(), onDrop: jest.fn() };
  const { dragProps } = renderHook(() => useDrag(handlers)).result.current;
  dragProps.onStartShouldSetResponderCapture?.(touch(10));
  // Longer than `HOLD_MS`, which is 250, so the row is lifted.
  jest.advanceTimersByTime(300);
  expect(handlers.onLift).toHaveBeenCalledTimes(1);
  return { ...handlers, dragProps };
};

test('a lifted row is dropped when the phone takes the touch away, as for a call', () => {
  const { dragProps, onDrop } = lift();
  dragProps.onTouchCancel?.(touch(10));
  expect(onDrop).toHaveBeenCalledTimes(1);
});

test('a second finger on the screen neither moves nor drops a lifted row', () => {
  const { dragProps, onMove, onDrop } = lift();
  dragProps.onResponderMove?.(touch(60));
  dragProps.onStartShouldSetResponderCapture?.(touch(400, 1, 2));
  dragProps.onResponderMove?.(touch(410, 1, 2));
  dragProps.onTouchEnd?.(touch(410, 1));
  // From 10 to 60 makes 50; the second finger's move to 410 adds no call.
  expect(onMove.mock.calls).toEqual([[50]]);
  expect(onDrop).not.toHaveBeenCalled();
});
