/*
 * Feeds the timer hook a fake motion layer that records the requested durations, then moves the
 * position by hand between renders. Since the fake never calls a timing's end callback, slides
 * change only through `rerender`.
 */
import { renderHook } from '@testing-library/react';
import type * as React from 'react';
import { type SharedValue } from '@/platform/motion/types';
import { useStoryTimer } from './useStoryTimer';

/**
 * Jest lifts `jest.mock` above this line; its factory may use this array only because the name
 * starts with `mock`.
 */
const mockDurations: number[] = [];

/** As on phones, where the screen's own thread sets a value only after the app's current task. */
jest.mock('@/platform/motion', () => ({
  ...jest.requireActual<object>('@/platform/motion'),
  withTiming: (target: number, { duration }: { duration: number }) => {
    mockDurations.push(duration);
    return target;
  },
  cancelAnimation: () => undefined,
  useSharedValue: (initial: number) => {
    const { useState } = jest.requireActual<typeof React>('react');
    // One object has to survive every render, as the hook's effects depend on its identity.
    return useState(() => {
      let value = initial;
      return {
        get: () => value,
        set: (next: number) => queueMicrotask(() => (value = next)),
      };
    })[0];
  },
}));

test('every slide gets its whole time, and a paused one what is left of it', async () => {
  const start = { index: 0, duration: 1000, isRunning: true, isManual: false, onEnd: jest.fn() };
  const { result, rerender } = renderHook(useStoryTimer, { initialProps: start });
  const showTime = async (position: SharedValue<number>, value: number) => {
    position.set(value);
    await Promise.resolve();
  };

  await showTime(result.current, 0.4);
  // The new start is 1 although the position still reads 0.4; calculating from 0.4 would give 1600
  // instead of 1000.
  rerender({ ...start, index: 1 });
  await showTime(result.current, 1.7);
  rerender(start);
  await showTime(result.current, 0.25);
  rerender({ ...start, isRunning: false });
  rerender(start);
  // The pause at 0.25 leaves 1000 * (1 - 0.25) = 750.
  expect(mockDurations).toEqual([1000, 1000, 1000, 750]);
});
