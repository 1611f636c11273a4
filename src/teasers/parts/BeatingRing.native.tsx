/*
 * Scales a ring up and back while `isBeating` is true: an effect loops a shared value from 0 to 1,
 * and an animated style turns it into the scale.
 */
import { useEffect } from 'react';
import { type ViewStyle } from 'react-native';
import {
  Animated,
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from '@/platform/motion';
import { BEAT_MS, BEAT_SCALE, type BeatingRingProps } from './beat';

/** Only browsers need a style for what lies on the ring. */
export const aboveRing: ViewStyle | null = null;

export const BeatingRing = ({ isBeating, style }: BeatingRingProps) => {
  const beat = useSharedValue(0);
  useEffect(() => {
    if (!isBeating) return undefined;
    const easing = Easing.inOut(Easing.ease);
    beat.set(withRepeat(withTiming(1, { duration: BEAT_MS, easing }), -1));
    return () => {
      // Cancelling alone would leave the ring at the size it had in mid-beat; 0 brings it back to
      // scale 1.
      cancelAnimation(beat);
      beat.set(0);
    };
  }, [beat, isBeating]);
  // Both ends give scale 1, so the loop can start again at 0 without a jump.
  const beating = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(beat.get(), [0, 0.5, 1], [1, BEAT_SCALE, 1]) }],
  }));
  return <Animated.View style={[style, beating]} />;
};
