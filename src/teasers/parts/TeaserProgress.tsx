/*
 * Reads the heard part of a track from the player history and draws it as a bar that moves to each
 * new value. `TeaserProgress` decides whether there is a bar at all. `Bar` keeps one
 * `Animated.Value` while it is mounted: the effect drives it towards `progress`, and the
 * interpolation turns it into a width.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { useAppSelector } from '@/store/hooks';
import { selectTrackFromHistory } from '@/store/slices/playerHistorySlice';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

type ProgressProps = { trackId?: string; isEmphasis?: boolean; barHeight?: number };

const STEP_MS = 500;

/** A line at the card's lower edge that shows how much of a recording the listener has heard. */
export const TeaserProgress = ({ trackId = '', ...look }: ProgressProps) => {
  const progress = useAppSelector((state) => selectTrackFromHistory(state, trackId)?.progress);
  // Without a finite progress nothing is drawn, but 0 is finite and shows the empty track.
  return Number.isFinite(progress) ? <Bar {...look} progress={Number(progress)} /> : null;
};

type BarProps = Omit<ProgressProps, 'trackId'> & { progress: number };

const Bar = ({ progress, isEmphasis = false, barHeight = 2 }: BarProps) => {
  const styles = useThemedStyles(getStyles, { isEmphasis, barHeight });
  const hasMotion = useAnimations();
  // With motion the bar grows from 0 when it mounts; without, it starts at its final width. The
  // initialiser runs once per mount, so later values arrive only through the effect.
  const [part] = useState(() => new Animated.Value(hasMotion ? 0 : progress));
  useEffect(() => {
    // The native driver can't animate `width`, so this runs in JavaScript.
    const motion = Animated.timing(part, {
      toValue: progress,
      duration: hasMotion ? STEP_MS : 0,
      easing: Easing.ease,
      useNativeDriver: false,
    });
    motion.start();
    // Ends the current step before the next one starts from wherever the bar then stands.
    return () => motion.stop();
  }, [hasMotion, part, progress]);
  // A progress of 0.25 becomes 25%, and clamping holds 1.2 at 100%.
  const width = part.interpolate({
    inputRange: [0, 1],
    outputRange: ['0%', '100%'],
    extrapolate: 'clamp',
  });
  return (
    <View style={styles.track} testID="teaser-progress">
      <Animated.View style={[styles.heard, { width }]} />
    </View>
  );
};

type Params = StyleFactoryParams & { isEmphasis: boolean; barHeight: number };

const getStyles = createStationStyle(({ theme, isEmphasis, barHeight }: Params) => {
  const { colors, padding } = theme;
  const accent = { heard: { backgroundColor: colors.secondaryColor } };
  return {
    default: {
      track: {
        position: 'absolute',
        right: padding.main,
        bottom: 3,
        left: padding.main,
        height: barHeight,
        pointerEvents: 'none',
        backgroundColor: colors.progressBackground ?? colors.greyLight,
      },
      heard: { height: barHeight, backgroundColor: colors.primaryColor },
    },
    qrx3: accent,
    qrx4: accent,
    qrx5: { heard: isEmphasis ? { backgroundColor: colors.secondaryColor } : null },
    orbela: accent,
  };
});
