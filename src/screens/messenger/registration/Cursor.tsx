/*
 * Draws a thin line that fades out and in once a second, or stands still if useAnimations says so.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { useTheme } from '@/theme/theme';

const HALF_BLINK_MS = 500;

/** Marks the position of the next character. */
export const Cursor = () => {
  // The initialiser runs once, so every render shares the same value and the loop isn't cut off.
  const [opacity] = useState(() => new Animated.Value(1));
  const { colors, padding } = useTheme();
  const isMoving = useAnimations();

  useEffect(() => {
    if (!isMoving) return undefined;
    const fade = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: HALF_BLINK_MS,
        useNativeDriver: Platform.OS !== 'web',
      });
    const blinking = Animated.loop(Animated.sequence([fade(0), fade(1)]));
    blinking.start();
    // Stopping may catch the line half faded. Setting it back to 1 keeps it visible when
    // animations are turned off.
    return () => {
      blinking.stop();
      opacity.setValue(1);
    };
  }, [isMoving, opacity]);

  return (
    <Animated.View
      accessibilityLabel="cursor"
      style={{
        position: 'absolute',
        top: padding.main,
        bottom: padding.main,
        left: '50%',
        width: 1,
        backgroundColor: colors.primaryColor,
        opacity,
      }}
      testID="cursor"
    />
  );
};
