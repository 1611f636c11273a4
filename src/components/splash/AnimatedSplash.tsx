import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { LaunchLogo } from '@/components/images/svgLogos';
import { Background } from '@/components/layout/Background';
import { CustomStatusBar } from '@/components/layout/CustomStatusBar';
import { getOpeningKey } from '@/config/stationMarks';
import { AnimationPlayer } from '@/platform/animation';
import { useObservable } from '@/signals/useObservable';
import { useTheme } from '@/theme/theme';
import { getAnimationFile } from './animationFiles';
import { SplashFrame, type StationSplashProps } from './SplashFrame';
import { IsAppReadyObservable, IsDoneAnimatingSplashObservable } from './subjects';

/** The app starts after this time, even if the animation isn't finished. */
const LIMIT_MS = 2500;

const finish = (): void => IsDoneAnimatingSplashObservable.next(true);

type AnimatedSplashProps = StationSplashProps & {
  ground: ReactNode;
  color: string;
  spinner: { color: string; bottom: number };
};

const AnimatedSplash = ({ spinner, ...props }: AnimatedSplashProps) => {
  const { id } = useTheme();
  // Kept in state, because the date may change while the animation plays.
  const [file] = useState(() => getAnimationFile(getOpeningKey(id)));
  const [isWaiting, setIsWaiting] = useState(false);
  const isAppReady = useObservable(IsAppReadyObservable);
  const hasMotion = useAnimations();
  useEffect(() => {
    const timer = setTimeout(finish, LIMIT_MS);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    // The page waits for no animation: its rest is played in the pause before the splash fades out.
    if (isAppReady || !hasMotion) finish();
  }, [isAppReady, hasMotion]);
  const onAnimationFinish = (): void => {
    finish();
    // A spinner that only appeared in the fade would flicker.
    if (!isAppReady) setIsWaiting(true);
  };
  return (
    <SplashFrame {...props} spinner={{ ...spinner, isShown: isWaiting }}>
      <AnimationPlayer file={file} isHurried={isAppReady} onAnimationFinish={onAnimationFinish}>
        <View style={styles.mark}>
          <LaunchLogo />
        </View>
      </AnimationPlayer>
    </SplashFrame>
  );
};

export const VivantoSplash = ({ loading }: StationSplashProps) => (
  <AnimatedSplash
    loading={loading}
    ground={<CustomStatusBar />}
    color={useTheme().colors.background}
    spinner={{ color: '#FFF', bottom: 5 }}
  />
);

export const NumberedSplash = ({ loading }: StationSplashProps) => (
  <AnimatedSplash
    loading={loading}
    ground={<Background />}
    color={useTheme().colors.appBackground}
    spinner={{ color: '#000', bottom: 28 }}
  />
);

const styles = StyleSheet.create({
  mark: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
