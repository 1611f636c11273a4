/**
 * The few motions that the app uses, in a few kilobytes: the phones' library would be a sixth of
 * all that a browser loads before the first page.
 */
export { Easing } from 'react-native';
export { Animated, FadeIn, FadeOut, useAnimatedStyle } from './AnimatedView.web';
export { cancelAnimation, useSharedValue } from './sharedValue.web';
export { interpolate, ReduceMotion, withDelay, withRepeat, withTiming } from './timing.web';

export const scheduleOnRN = <Args extends unknown[]>(
  task: (...args: Args) => void,
  ...args: Args
): void => queueMicrotask(() => task(...args));
