/*
 * Turns a number that jumps into one that moves evenly. One effect animates `part` to the new
 * target, and the listener copies its values into state, so the caller renders repeatedly during a
 * step.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';

const STEP_MS = 400;

/** A download reports its progress in steps; this animates between them. */
export const useEasedProgress = (progress: number): number => {
  const hasMotion = useAnimations();
  const [part] = useState(() => new Animated.Value(progress));
  const [shown, setShown] = useState(progress);
  // Declared before the animating effect, so the listener is in place when the first motion
  // starts.
  useEffect(() => {
    const listener = part.addListener(({ value }) => setShown(value));
    return () => part.removeListener(listener);
  }, [part]);
  useEffect(() => {
    const motion = Animated.timing(part, {
      toValue: progress,
      duration: hasMotion ? STEP_MS : 0,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    motion.start();
    return () => motion.stop();
  }, [hasMotion, part, progress]);
  return shown;
};
