import { renderHook } from '@testing-library/react';
import { type GestureResponderEvent } from 'react-native';
import { useDrag } from './drag.native';

test('a lifted row is dropped when the phone takes the touch away, as for a call', () => {
  jest.useFakeTimers();
  const handlers = { onLift: jest.fn(), onMove: jest.fn(), onDrop: jest.fn() };
  const { dragProps } = renderHook(() => useDrag(handlers)).result.current;
  const touch = {
    nativeEvent: { pageY: 10, touches: [] },
    touchHistory: { touchBank: [] },
  } as unknown as GestureResponderEvent;
  dragProps.onStartShouldSetResponderCapture?.(touch);
  jest.advanceTimersByTime(300);
  expect(handlers.onLift).toHaveBeenCalledTimes(1);
  dragProps.onTouchCancel?.(touch);
  expect(handlers.onDrop).toHaveBeenCalledTimes(1);
});
