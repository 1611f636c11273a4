import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withDelay, withTiming } from '@/platform/motion';

/** Fast answers need no loading state. */
const FADE_DELAY_MS = 200;
const FADE_MS = 150;

/** Fades the old results until the new ones have loaded. */
export const useFade = (isOutdated: boolean) => {
  const opacity = useSharedValue(1);
  useEffect(() => {
    const pale = withDelay(FADE_DELAY_MS, withTiming(0.4, { duration: FADE_MS }));
    opacity.set(isOutdated ? pale : 1);
  }, [isOutdated, opacity]);
  return useAnimatedStyle(() => ({ opacity: opacity.get() }));
};
