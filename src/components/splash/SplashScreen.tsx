import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import {
  Animated,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from '@/platform/motion';
import { useObservable } from '@/signals/useObservable';
import { Splash } from './Splash';
import { IsAppReadyObservable, IsDoneAnimatingSplashObservable } from './subjects';

/** Covers the app until start-up has finished and the station's splash is done, then fades out. */
export const SplashScreen = ({ appStartSuccessFull }: { appStartSuccessFull: boolean }) => {
  const isDone = useObservable(IsDoneAnimatingSplashObservable);
  const isOver = appStartSuccessFull && isDone;
  const opacity = useSharedValue(1);

  useEffect(() => IsAppReadyObservable.next(appStartSuccessFull), [appStartSuccessFull]);

  useEffect(() => {
    if (!isOver) return;
    const easing = Easing.bezier(0.42, 0, 1, 1);
    opacity.set(withDelay(80, withTiming(0, { duration: 300, easing })));
  }, [isOver, opacity]);

  // Hidden after fading out, so that its animations stop.
  const style = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    display: opacity.get() > 0 ? 'flex' : 'none',
  }));
  return (
    <Animated.View testID="splash" pointerEvents="none" style={[StyleSheet.absoluteFill, style]}>
      <Splash />
    </Animated.View>
  );
};
