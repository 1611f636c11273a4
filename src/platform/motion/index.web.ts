/**
 * A small replacement for the phones' animation library, with only what the app uses. The library
 * itself would be a sixth of all code that browsers load before the first page.
 */
export { Easing } from 'react-native';
export { Animated, FadeIn, FadeOut, useAnimatedStyle } from './AnimatedView.web';
export { cancelAnimation, useSharedValue } from './sharedValue.web';
export { interpolate, ReduceMotion, withDelay, withRepeat, withTiming } from './timing.web';

/** Runs the task after the current frame, so that a long one doesn't delay an animation's end. */
export const scheduleOnRN = <Args extends unknown[]>(
  task: (...args: Args) => void,
  ...args: Args
): void => void setTimeout(task, 0, ...args);
