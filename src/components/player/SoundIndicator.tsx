/*
 * Draws a row of bars that move up and down while a track plays here or on a cast receiver. The
 * outer component decides whether the bars exist and fades the row; each inner element runs its
 * own endless loop with its own random numbers, so the bars drift apart. The loop hands over from
 * rise to sink by timer until unmounting stops it.
 */
import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import {
  Animated,
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from '@/platform/motion';
import { useTrackIsLoading, useTrackIsPlaying } from '@/player/hooks';
import { GoogleCastMediaState$ } from '@/player/subjects';
import { useObservableValue } from '@/signals/useObservable';
import { useTheme } from '@/theme/theme';

type Size = { width: number; height: number };

const BARS = [0, 1, 2, 3];
const LOOP_MS = 800;
const FADE_MS = 300;

const isCastPlaying = (media: { playerState?: string } | null): boolean =>
  media?.playerState === 'playing';

/** Four bars that dance while something is heard. */
export const SoundIndicator = memo(({ width, height }: Size) => {
  const isHeardHere = useTrackIsPlaying();
  const isHeardElsewhere = useObservableValue(
    GoogleCastMediaState$,
    GoogleCastMediaState$.value,
    isCastPlaying,
  );
  const isPlaying = isHeardHere || isHeardElsewhere;
  const isLoading = useTrackIsLoading();
  const hasMotion = useAnimations();
  const opacity = useSharedValue(0);

  useEffect(() => {
    // A track that counts as playing but still loads keeps its bars mounted and moving, only at
    // opacity 0.
    opacity.set(withTiming(isPlaying && !isLoading ? 1 : 0, { duration: FADE_MS }));
  }, [isLoading, isPlaying, opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  // This return must stay below the hooks, because React needs the same hooks in each render.
  if (!isPlaying || !hasMotion) return null;
  return (
    <Animated.View style={[styles.box, { width, height }, fade]}>
      {BARS.map((bar) => (
        <SoundIndicatorElement key={bar} width={width} height={height} />
      ))}
    </Animated.View>
  );
});
SoundIndicator.displayName = 'SoundIndicator';

const darkBars = ['vivanto', 'qrx3', 'qrx4'];

const SoundIndicatorElement = memo(({ width, height }: Size) => {
  const { id, colors } = useTheme();
  // An offset equal to the height pushes the bar below the box, whose hidden overflow clips it.
  const offset = useSharedValue(height);

  useEffect(() => {
    // Each move replaces this one pending timer, so clearing it ends the whole loop.
    let timer: ReturnType<typeof setTimeout>;
    const move = (target: number, duration: number, next: () => void): void => {
      offset.set(withTiming(target, { duration }));
      timer = setTimeout(next, duration);
    };
    // With a height of 20 a bar rises to an offset between 0 and 2 in 400 ms, then sinks to
    // between 10 and 20 in 480 to 800 ms.
    const rise = (): void => move(Math.random() * 0.1 * height, LOOP_MS / 2, sink);
    const sink = (): void =>
      move(
        Math.max(Math.random(), 0.5) * height,
        Math.max(Math.random() * LOOP_MS, 0.6 * LOOP_MS),
        rise,
      );
    rise();
    return () => {
      clearTimeout(timer);
      cancelAnimation(offset);
    };
  }, [height, offset]);

  const style = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  const backgroundColor = darkBars.includes(id) ? colors.backgroundInvert : colors.secondaryColor;
  return <Animated.View style={[{ width: width * 0.1, height, backgroundColor }, style]} />;
});
SoundIndicatorElement.displayName = 'SoundIndicatorElement';

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-around',
    overflow: 'hidden',
  },
});
