/*
 * Puts a picture, the logo and a visible spinner into the common `SplashFrame`. No animation has
 * to end here, so the spinner is shown from the start.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LaunchLogo } from '@/components/images/svgLogos';
import { CustomStatusBar } from '@/components/layout/CustomStatusBar';
import { useTheme } from '@/theme/theme';
import { SplashFrame, type StationSplashProps } from './SplashFrame';
import { SplashPicture } from './SplashPicture';
import { IsDoneAnimatingSplashObservable } from './subjects';

/** The station's logo on its background, without animation: done as soon as it is shown. */
export const BaseSplash = ({ loading }: StationSplashProps) => {
  const { appBackground, foreground } = useTheme().colors;
  // `SplashScreen` fades out only once this is true, and no time limit here would set it instead.
  // The empty list makes it run on mount, not on each render.
  useEffect(() => IsDoneAnimatingSplashObservable.next(true), []);
  return (
    <SplashFrame
      loading={loading}
      ground={<CustomStatusBar />}
      color={appBackground}
      spinner={{ color: foreground, bottom: 0, isShown: true }}
    >
      <SplashPicture />
      <View style={styles.mark}>
        <LaunchLogo />
      </View>
    </SplashFrame>
  );
};

const styles = StyleSheet.create({
  mark: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
