/*
 * Repeats a pause and one shift by `step` on the native driver, so the movement needs no render
 * per frame. The state decides whether the loop runs, stops in place or returns to its start.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { type MovingBandProps, REST_MS } from './movingBandProps';

/** Moves step by step. */
export const MovingBand = ({ step, duration, state, style, children }: MovingBandProps) => {
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The cleanup has already stopped the loop; returning before the reset keeps the band in
    // place.
    if (state === 'held') return;
    value.setValue(0);
    if (state === 'resting') return;
    const loop = Animated.loop(
      Animated.sequence([
        Animated.delay(REST_MS),
        Animated.timing(value, { toValue: 1, duration, useNativeDriver: true }),
      ]),
    );
    loop.start();
    return () => loop.stop();
  }, [value, step, duration, state]);
  // With a step of 340 the band moves from -340 to -680.
  const translateX = value.interpolate({ inputRange: [0, 1], outputRange: [-step, -2 * step] });
  return <Animated.View style={[style, { transform: [{ translateX }] }]}>{children}</Animated.View>;
};
