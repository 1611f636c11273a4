/*
 * Stacks the parts of a splash: colour, ground, then the mark and the spinner. Each splash
 * supplies these parts and decides through `isShown` when the spinner can be seen.
 */
import { type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { setNotAccessible } from '@/components/a11y/utils';
import { ReducedMotionLogo } from '@/components/images/ReducedMotionLogo';

export type StationSplashProps = { loading: boolean };

/**
 * `isShown` changes only the opacity: while loading with motion on, the spinner is mounted even
 * when unseen. `bottom` places a box 80 high with the spinner in its middle, so 28 puts the centre
 * 68 above the edge.
 */
type Spinner = { color: string; bottom: number; isShown: boolean };

type SplashFrameProps = StationSplashProps & {
  /** The status bar and the background. */
  ground: ReactNode;
  /**
   * Lies behind `ground`, and shows wherever that leaves gaps.
   */
  color: string;
  spinner: Spinner;
  /** The animation and its parts. */
  children: ReactNode;
};

/** The common frame of all splashes. With reduced motion it shows the still logo instead. */
export const SplashFrame = ({ loading, ground, color, spinner, children }: SplashFrameProps) => {
  const hasMotion = useAnimations();
  const { bottom, isShown } = spinner;
  return (
    <View {...setNotAccessible()} style={[styles.fill, { backgroundColor: color }]}>
      {ground}
      {hasMotion ? children : <ReducedMotionLogo />}
      {loading && hasMotion ? (
        <View style={[styles.spinner, { bottom, opacity: isShown ? 1 : 0 }]}>
          <ActivityIndicator size="large" color={spinner.color} />
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  fill: StyleSheet.absoluteFill,
  spinner: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
