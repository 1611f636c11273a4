/*
 * Shows three dots in a bubble that light up one after the other. A single shared value, `round`,
 * drives them all: the indicator animates it, and each `Dot` works out its own opacity from it.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { setNotAccessible } from '@/components/a11y/utils';
import {
  Animated,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getBubbleColors } from '../bubbles/bubbleColors';

const DOTS = [0, 1, 2];
const ROUND_MS = 1200;

/** Shows that the bot is about to send a message. */
export const TypingIndicator = () => {
  const round = useSharedValue(0);
  const isMoving = useAnimations();
  const styles = useThemedStyles(createStyles);
  useEffect(() => {
    // Runs from 0 to 3 in 1200 ms, then starts again at 0, without end.
    if (isMoving) round.set(withRepeat(withTiming(DOTS.length, { duration: ROUND_MS }), -1));
    // Setting a plain value also stops the endless animation. If animations are off, `round` stays
    // at 0 and the dots stand still.
    return () => round.set(0);
  }, [isMoving, round]);
  return (
    <View {...setNotAccessible()} style={styles.bubble} testID="typing">
      {DOTS.map((place) => (
        <Dot key={place} place={place} round={round} />
      ))}
    </View>
  );
};

type DotProps = { place: number; round: SharedValue<number> };

/** A dot that lights up in turn. */
const Dot = ({ place, round }: DotProps) => {
  const styles = useThemedStyles(createStyles);
  // Each dot peaks in the middle of its own unit. Dot 1 has opacity 1 at `round` 1.5, 0.7 at 1 and
  // 2, and 0.4 from 0.5 downwards and 2.5 upwards. `Math.max` keeps distant dots from fading below
  // 0.4.
  const style = useAnimatedStyle(() => ({
    opacity: 0.4 + 0.6 * Math.max(0, 1 - Math.abs(round.get() - place - 0.5)),
  }));
  return <Animated.View style={[styles.dot, style]} />;
};

const createStyles = createStationStyle(({ theme }) => {
  const { ground, ink } = getBubbleColors(theme, false);
  const { main, small } = theme.padding;
  return {
    default: {
      bubble: {
        flexDirection: 'row',
        alignSelf: 'flex-start',
        gap: small,
        // Aligned with the bubbles, which leave room for picture and tail.
        marginLeft: 62,
        marginBottom: main,
        padding: main,
        borderRadius: 16,
        backgroundColor: ground,
      },
      dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: ink },
    },
    vivanto: { bubble: { borderRadius: 0 } },
  };
});
