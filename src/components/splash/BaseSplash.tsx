import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomStatusBar } from '@/components/layout/CustomStatusBar';
import { ReducedMotionLogo } from '@/components/images/ReducedMotionLogo';
import { LaunchLogo } from '@/components/images/svgLogos';
import { useTheme } from '@/theme/theme';
import { type StationSplashProps } from './Splash';
import { IsDoneAnimatingSplashObservable } from './subjects';

/** The station's mark on its background: nothing moves, so it is done as soon as it shows. */
export const BaseSplash = ({ loading }: StationSplashProps) => {
  const hasMotion = useAnimations();
  const { colors } = useTheme();
  useEffect(() => IsDoneAnimatingSplashObservable.next(true), []);
  return (
    <View {...setNotAccessible()} style={[styles.fill, { backgroundColor: colors.appBackground }]}>
      <CustomStatusBar />
      {hasMotion ? (
        <View style={styles.mark}>
          <LaunchLogo />
        </View>
      ) : (
        <ReducedMotionLogo />
      )}
      {loading && hasMotion ? (
        <View style={styles.spinner}>
          <ActivityIndicator size="large" color={colors.foreground} />
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  fill: StyleSheet.absoluteFill,
  mark: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
