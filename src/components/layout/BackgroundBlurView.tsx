import { BlurView, type BlurTint } from 'expo-blur';
import { useEffect, useState } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { accessibility } from '@/platform/accessibility';
import { voidPromise } from '@radio/toolkit';
import { useTheme } from '@/theme/theme';

type BlurStyle = 'dark' | 'extraDark' | 'xlight' | 'black';
type BackgroundBlurViewProps = ViewProps & {
  /** Used by one station only; the others have a fixed blur. */
  blurType?: BlurStyle;
};

const tints: Record<Exclude<BlurStyle, 'black'>, BlurTint> = {
  dark: 'dark',
  extraDark: 'systemChromeMaterialDark',
  xlight: 'extraLight',
};

const useReducedTransparency = (): boolean => {
  const [isReduced, setReduced] = useState(false);
  useEffect(() => {
    voidPromise(accessibility.isReduceTransparencyEnabled().then(setReduced));
  }, []);
  return isReduced;
};

/** Blurs the content behind it; fills its parent. */
export const BackgroundBlurView = ({ blurType, ...props }: BackgroundBlurViewProps) => {
  const { id } = useTheme();
  const isReduced = useReducedTransparency();
  const styleByTheme: Partial<Record<typeof id, BlurStyle>> = {
    orbela: 'dark',
    vivanto: isReduced ? 'black' : (blurType ?? 'extraDark'),
  };
  const blur = styleByTheme[id] ?? 'xlight';
  return (
    <View {...props} style={[styles.fill, props.style]}>
      <View style={[styles.fill, Platform.OS === 'android' ? styles.clipped : null]}>
        {blur === 'black' ? (
          <View style={[styles.fill, styles.black]} />
        ) : (
          // The library's scale ends at 100, the design's at 20.
          <BlurView intensity={75} tint={tints[blur]} style={styles.fill} />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  fill: StyleSheet.absoluteFill,
  clipped: { overflow: 'hidden' },
  black: { backgroundColor: 'black' },
});
