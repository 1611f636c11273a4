/*
 * Draws three rings that grow and fade like waves. A single shared value runs from 0 to 1 in an
 * endless loop, and the rings read it at different offsets, so one animation drives them all. If
 * animations are off, the loop doesn't start.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import {
  Animated,
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';

const BEAT_MS = 3000;
const rings = [0, 1 / 3, 2 / 3];

const Ring = ({ beat, delay }: { beat: SharedValue<number>; delay: number }) => {
  const growing = useAnimatedStyle(() => {
    // The remainder wraps the offset: a beat of 0.5 with a delay of 2/3 gives about 0.17, a small
    // and almost opaque ring.
    const share = (beat.get() + delay) % 1;
    return { opacity: 1 - share, transform: [{ scale: 0.25 + 0.75 * share }] };
  }, [delay]);
  return <Animated.View style={[styles.ring, growing]} />;
};

/** Animated waves above the picture of an audio. */
export const StoryPulse = () => {
  // Without animations the rings rest here, at shares of about 0.1, 0.43 and 0.77, so three sizes
  // are visible.
  const beat = useSharedValue(0.1);
  const isMoving = useAnimations();
  useEffect(() => {
    if (!isMoving) return undefined;
    // The repetition starts over from the value it began with. From 0.1 the rings would jump at
    // each new round; from 0 to 1 the remainder makes the change seamless.
    beat.set(0);
    beat.set(withRepeat(withTiming(1, { duration: BEAT_MS, easing: Easing.linear }), -1));
    return () => cancelAnimation(beat);
  }, [beat, isMoving]);
  return (
    <View style={styles.place}>
      <View style={styles.square}>
        {rings.map((delay) => (
          <Ring key={delay} beat={beat} delay={delay} />
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  square: { width: '80%', aspectRatio: 1, opacity: 0.6 },
  ring: { ...StyleSheet.absoluteFill, borderRadius: 9999, borderWidth: 6, borderColor: 'white' },
});
