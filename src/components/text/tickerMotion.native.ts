/*
 * Supplies the view and the animated style for a band that pauses, shifts by one step and begins
 * again. The style works only on an animated view such as `BandView`, since its offset is an
 * interpolation and not a number.
 */
import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { REST_MS, type TickerMotion } from './tickerMotionTypes';

export const BandView = Animated.View;

/** Moves the band step by step. */
export const useTickerMotion = ({ step, duration, state }: TickerMotion): StyleProp<ViewStyle> => {
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Leaves the value untouched, so a held band stays put. Running again starts from zero.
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
  // Progress 0.5 with a step of 200 gives -300.
  const translateX = value.interpolate({ inputRange: [0, 1], outputRange: [-step, -2 * step] });
  return { transform: [{ translateX }] } as unknown as ViewStyle;
};
