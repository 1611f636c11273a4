import { useEffect } from 'react';
import {
  Animated,
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from '@/platform/motion';
import { makeDance } from './barMoves';

type Props = { width: number; height: number; color: string };

/** Needs no timers, which would wake an iPhone many times a second while it plays in a pocket. */
export const SoundIndicatorElement = ({ width, height, color }: Props) => {
  const offset = useSharedValue(height);

  useEffect(() => {
    const moves = makeDance(height).map(({ offset: target, duration }) =>
      withTiming(target, { duration }),
    );
    offset.set(withRepeat(withSequence(...moves), -1));
    return () => cancelAnimation(offset);
  }, [height, offset]);

  const style = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  return <Animated.View style={[{ width, height, backgroundColor: color }, style]} />;
};
