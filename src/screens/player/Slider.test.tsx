/*
 * Drives Slider's responder handlers directly with made-up touches and checks which value a
 * gesture completes with, or that it is cancelled. A mocked View catches the props of the touch
 * area, so no real layout or pointer events are needed.
 */
import { render } from '@testing-library/react';
import { type GestureResponderEvent, type ViewProps } from 'react-native';
import { Slider } from './Slider';

let area: ViewProps = {};

jest.mock('react-native-web/dist/exports/View', () => (props: ViewProps) => {
  if (props.testID === 'seekbar') area = props;
  return props.children;
});

const at = (pageX: number, pageY: number, type?: string, identifier = 0) =>
  ({
    nativeEvent: { locationX: pageX, type, changedTouches: [{ identifier, pageX, pageY }] },
  }) as unknown as GestureResponderEvent;

const show = () => {
  const onSlidingComplete = jest.fn();
  const onSlidingCancel = jest.fn();
  const colors = { played: '', rest: '' };
  const rest = { step: 0.1, label: '', valueText: '', colors };
  const handlers = { onSlidingStart: jest.fn(), onValueChange: jest.fn(), onSlidingCancel };
  render(<Slider {...rest} {...handlers} value={0.5} onSlidingComplete={onSlidingComplete} />);
  // 116 less the thumb's 16 leaves a way of 100, so one pixel is 0.01 of the value.
  area.onLayout?.({ nativeEvent: { layout: { width: 116 } } } as never);
  return { onSlidingComplete, onSlidingCancel };
};

// The first move goes 2 sideways and 10 down: past the slip distance and steeper than wide, so a
// finger scrolls. The second move must not cancel again. A mouse can't scroll this way, and its 30
// pixels turn 0.5 into 0.8.
test.each([
  ['of a finger, which scrolls the page,', undefined, [], 1],
  ['of a mouse', 'mousemove', [[0.8]], 0],
  ['in a phone’s browser, which scrolls the page,', 'touchmove', [], 1],
] as const)('a drag %s that begins steeply', (_name, type, completed, cancelled) => {
  const { onSlidingComplete, onSlidingCancel } = show();
  area.onResponderGrant?.(at(58, 15));
  area.onResponderMove?.(at(60, 25, type));
  area.onResponderMove?.(at(88, 25, type));
  area.onResponderRelease?.(at(88, 25));
  expect(onSlidingComplete.mock.calls).toEqual(completed);
  expect(onSlidingCancel).toHaveBeenCalledTimes(cancelled);
});

// The tap at 78 means 0.7, which is 20 pixels from the thumb. That is outside a mouse's reach of
// 8, so the thumb jumps; it is within a finger's reach of 24, so the value stays.
test.each([
  ['mouse', 'mousedown', 0.7],
  ['finger, which meant the thumb', 'touchstart', 0.5],
])('a tap near the thumb by a %s', (_name, type, value) => {
  const { onSlidingComplete } = show();
  area.onResponderGrant?.(at(78, 15, type));
  area.onResponderRelease?.(at(78, 15));
  expect(onSlidingComplete).toHaveBeenCalledWith(value);
});

test('a second finger on the screen doesn’t move the thumb', () => {
  const { onSlidingComplete } = show();
  area.onResponderGrant?.(at(58, 15));
  area.onResponderMove?.(at(88, 15));
  area.onResponderMove?.(at(10, 15, undefined, 1));
  // The release also belongs to the second finger, so the value is read from the first finger's
  // last place, 88.
  area.onResponderRelease?.(at(10, 15, undefined, 1));
  expect(onSlidingComplete).toHaveBeenCalledWith(0.8);
});
