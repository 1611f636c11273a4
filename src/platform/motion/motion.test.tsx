/*
 * Tests the motion functions together, from setting a value to the style on the page. Fake timers
 * drive both the clock and the animation frames, so a test moves time by hand and reads the value
 * in between. Where a reading depends on when the last frame fell, the tests check a range instead
 * of an exact number.
 */
import { act, render, renderHook, screen } from '@testing-library/react';
import {
  Animated,
  cancelAnimation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from '.';
import { type SharedValue } from './types';

const linear = (progress: number): number => progress;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const createValue = (): SharedValue<number> => renderHook(() => useSharedValue(0)).result.current;

test('a value moves to its target and says whether it arrived', () => {
  const value = createValue();
  const onEnd = jest.fn();
  const move = () => value.set(withTiming(100, { duration: 200, easing: linear }, onEnd));

  move();
  jest.advanceTimersByTime(100);
  // Half of the 200 ms have passed, so a linear move to 100 is near 50.
  expect(value.get()).toBeGreaterThan(30);
  expect(value.get()).toBeLessThan(70);
  jest.advanceTimersByTime(200);
  expect(value.get()).toBe(100);
  expect(onEnd).toHaveBeenLastCalledWith(true);

  // Goes back to the start, or the second move would have no distance to cover.
  value.set(0);
  move();
  jest.advanceTimersByTime(100);
  cancelAnimation(value);
  expect(onEnd).toHaveBeenLastCalledWith(false);
  const stopped = value.get();
  jest.advanceTimersByTime(200);
  expect(value.get()).toBe(stopped);
});

test('waits and repeats', () => {
  const value = createValue();
  const sawtooth = withRepeat(withTiming(100, { duration: 100, easing: linear }), -1);
  value.set(withDelay(1000, sawtooth));
  jest.advanceTimersByTime(990);
  expect(value.get()).toBe(0);
  // Twenty samples, 48 ms apart, cover about nine runs of 100 ms. Each restart shows up as a
  // sample lower than the one before.
  const seen = Array.from({ length: 20 }, () => {
    jest.advanceTimersByTime(48);
    return value.get();
  });
  expect(Math.max(...seen)).toBeGreaterThan(60);
  expect(seen.filter((now, index) => now < (seen[index - 1] ?? 0)).length).toBeGreaterThan(5);
  // A count of -1 repeats forever, so only cancelling ends it.
  cancelAnimation(value);
});

test.each([
  [-5, 'clamp', 10],
  [5, 'clamp', 15],
  [15, 'clamp', 10],
  [99, 'clamp', 0],
  [-10, 'extend', 0],
  [30, 'extend', -20],
] as const)('interpolates %d (%s) to %d', (value, beyond, expected) => {
  // For example, 15 lies halfway between 10 and 20, so the result is halfway from 20 to 0. Beyond
  // the edge, 30 continues that slope of -2 down to -20.
  expect(interpolate(value, [0, 10, 20], [10, 20, 0], beyond)).toBe(expected);
});

test('a style follows its values without a new drawing', () => {
  const value = createValue();
  const draw = jest.fn();
  const Box = () => {
    draw();
    const style = useAnimatedStyle(() => ({
      opacity: value.get(),
      transform: [{ translateY: value.get() * 10 }],
    }));
    return <Animated.View testID="box" style={style} />;
  };
  render(<Box />);
  // Forgets the first drawing, so that the last check counts only later ones.
  draw.mockClear();
  act(() => value.set(0.5));
  const { opacity, transform } = screen.getByTestId('box').style;
  expect([opacity, transform]).toEqual(['0.5', 'translateY(5px)']);
  expect(draw).not.toHaveBeenCalled();
});
