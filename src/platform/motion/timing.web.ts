/*
 * Describes animations as `Motion` objects, which do nothing until a shared value's `set` runs
 * them. `delayed` and `repeated` wrap another motion and convert the time before they ask it for a
 * value; they keep its `onEnd`, which is called once, when the whole animation ends. `interpolate`
 * is independent of them.
 */
import { Easing } from 'react-native';
import type * as Phone from 'react-native-reanimated';
import type { Motion } from './sharedValue.web';

type Timing = {
  duration?: number;
  easing?: (progress: number) => number;
  reduceMotion?: string;
};

export const ReduceMotion = {
  System: 'system',
  Always: 'always',
  Never: 'never',
} as unknown as typeof Phone.ReduceMotion;

const wantsNoMotion = (): boolean =>
  globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches ?? false;

const timing = (
  target: number,
  { duration = 300, easing = Easing.inOut(Easing.quad), reduceMotion }: Timing = {},
  onEnd?: Motion['onEnd'],
): Motion => ({
  // With `ReduceMotion.Never`, an animation that shows elapsed time keeps its duration.
  duration: reduceMotion !== ReduceMotion.Never && wantsNoMotion() ? 0 : duration,
  at(time, from) {
    // Relies on `this`, so `at` must be called as a method of its own motion. The first check also
    // avoids 0 / 0 if the duration is 0.
    return time >= this.duration ? target : from + (target - from) * easing(time / this.duration);
  },
  onEnd,
});

const delayed = (delay: number, motion: Motion): Motion => ({
  ...motion,
  duration: delay + motion.duration,
  at: (time, from) => (time < delay ? from : motion.at(time - delay, from)),
});

/**
 * A count of 0 or less repeats forever. Zero times `Infinity` is NaN, which becomes 0, so an
 * animation without duration still ends.
 */
const repeated = (motion: Motion, times = 2): Motion => ({
  ...motion,
  duration: motion.duration * (times > 0 ? times : Infinity) || 0,
  // With runs of 100 ms, 250 becomes 50. A remainder of 0, as at 200, counts as a full run, so the
  // last frame shows the target.
  at: (time, from) => motion.at(time % motion.duration || motion.duration, from),
});

// As in the phones' library, an animation has the type of its target value.
export const withTiming = timing as unknown as typeof Phone.withTiming;
export const withDelay = delayed as unknown as typeof Phone.withDelay;
export const withRepeat = repeated as unknown as typeof Phone.withRepeat;

export const interpolate = (
  value: number,
  input: readonly number[],
  output: readonly number[],
  beyond: 'clamp' | 'extend' = 'extend',
): number => {
  const last = input.length - 1;
  const within = beyond === 'clamp' ? Math.min(Math.max(value, input[0]!), input[last]!) : value;
  // Expects ascending edges. Values below the first edge use the first section, values above the
  // last edge the last one.
  const above = input.findIndex((edge, index) => index > 0 && within <= edge);
  const end = above < 0 ? last : above;
  const [from, to] = [input[end - 1]!, input[end]!];
  const [low, high] = [output[end - 1]!, output[end]!];
  return to === from ? high : low + ((within - from) / (to - from)) * (high - low);
};
