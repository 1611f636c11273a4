/*
 * Draws four bars that bounce while audio is heard, on this device or on a Google Cast receiver.
 * Each bar runs its own endless random dance inside SoundIndicatorElement, while the shared
 * opacity value fades the whole group in and out. Loading fades the bars but leaves them mounted;
 * when nothing plays or motion is unwanted, nothing is rendered.
 */
import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { Animated, useAnimatedStyle, useSharedValue, withTiming } from '@/platform/motion';
import { useTrackIsLoading, useTrackIsPlaying } from '@/player/hooks';
import { GoogleCastMediaState$ } from '@/player/subjects';
import { useObservableValue } from '@/signals/useObservable';
import { useTheme } from '@/theme/theme';
import { SoundIndicatorElement } from './SoundIndicatorElement';

type Size = { width: number; height: number };

const BARS = [0, 1, 2, 3];
const darkBars = ['vivanto', 'qrx3', 'qrx4'];
const FADE_MS = 300;

/**
 * Without media the comparison is undefined === 'playing', so null gives false.
 */
const isCastPlaying = (media: { playerState?: string } | null): boolean =>
  media?.playerState === 'playing';

/** Four bars that move while audio is playing. */
export const SoundIndicator = memo(({ width, height }: Size) => {
  const isHeardHere = useTrackIsPlaying();
  const isHeardElsewhere = useObservableValue(GoogleCastMediaState$, isCastPlaying);
  const isPlaying = isHeardHere || isHeardElsewhere;
  const isLoading = useTrackIsLoading();
  const hasMotion = useAnimations();
  const opacity = useSharedValue(0);
  const { id, colors } = useTheme();
  const color = darkBars.includes(id) ? colors.backgroundInvert : colors.secondaryColor;

  useEffect(() => {
    opacity.set(withTiming(isPlaying && !isLoading ? 1 : 0, { duration: FADE_MS }));
  }, [isLoading, isPlaying, opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  // Must stay below the hooks, which have to run in the same order on each render.
  if (!isPlaying || !hasMotion) return null;
  // A bar takes a tenth of the width: at 22 it is 2.2 wide, so four bars fill 8.8 and space-around
  // spreads the other 13.2.
  return (
    <Animated.View style={[styles.box, { width, height }, fade]}>
      {BARS.map((bar) => (
        <SoundIndicatorElement key={bar} width={width * 0.1} height={height} color={color} />
      ))}
    </Animated.View>
  );
});
SoundIndicator.displayName = 'SoundIndicator';

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-around',
    overflow: 'hidden',
  },
});
