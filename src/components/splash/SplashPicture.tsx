import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { useIsLandscape } from '@/components/layout/layout';
import { Animated, useAnimatedStyle, useSharedValue, withTiming } from '@/platform/motion';

/** Only one station's build has pictures; the others have a plain background. */
const pictures: { portrait: ImageSourcePropType; landscape: ImageSourcePropType } | undefined =
  (process.env.EXPO_PUBLIC_STATION || 'orbela') === 'orbela'
    ? {
        portrait: require('@/assets/splash/launch_screen.orbela.jpg'),
        landscape: require('@/assets/splash/launch_screen.orbela.landscape.jpg'),
      }
    : undefined;

/** Fades in behind the logo once loaded; the splash doesn't wait for it. */
export const SplashPicture = () => {
  const isLandscape = useIsLandscape();
  const opacity = useSharedValue(0);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  if (!pictures) return null;
  return (
    <Animated.View style={[StyleSheet.absoluteFill, fading]}>
      <Image
        source={isLandscape ? pictures.landscape : pictures.portrait}
        onLoad={() => opacity.set(withTiming(1, { duration: 250 }))}
        resizeMode="cover"
        style={styles.picture}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
