/**
 * A small replacement for the phones' animation library, with only what the app uses. The library
 * itself would be a sixth of all code that browsers load before the first page.
 */
export { Easing } from 'react-native';
export { Animated, FadeIn, FadeOut, useAnimatedStyle } from './AnimatedView.web';
export { cancelAnimation, useSharedValue } from './sharedValue.web';
export { interpolate, ReduceMotion, withDelay, withRepeat, withTiming } from './timing.web';

export const scheduleOnRN = <Args extends unknown[]>(
  task: (...args: Args) => void,
  ...args: Args
): void => queueMicrotask(() => task(...args));
