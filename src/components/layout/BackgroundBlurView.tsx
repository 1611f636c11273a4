/*
 * Lays a blur over the parent's area, with a tint chosen by station. The station's template
 * settles the blur style and passes it to Blur, which does all the drawing. Only the vivanto
 * template heeds the caller's blurType and the system's setting for reduced transparency.
 */
import { BlurView, type BlurTint } from 'expo-blur';
import { useEffect, useState } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { accessibility } from '@/platform/accessibility';
import { voidPromise } from '@radio/toolkit';
import { type TemplateMap, useTemplate } from '@/theme/templates';

type BlurStyle = 'dark' | 'extraDark' | 'xlight' | 'black';
type BackgroundBlurViewProps = ViewProps & {
  /** Used by one station only; the others have a fixed blur. */
  blurType?: BlurStyle;
};

/**
 * Black is left out because it is drawn as a plain view. The type demands a tint for each other
 * style.
 */
const tints: Record<Exclude<BlurStyle, 'black'>, BlurTint> = {
  dark: 'dark',
  extraDark: 'systemChromeMaterialDark',
  xlight: 'extraLight',
};

/**
 * Starts as false, so the blur may show briefly until the system has answered. The setting is read
 * once per mount.
 */
const useReducedTransparency = (): boolean => {
  const [isReduced, setReduced] = useState(false);
  useEffect(() => {
    voidPromise(accessibility.isReduceTransparencyEnabled().then(setReduced));
  }, []);
  return isReduced;
};

/**
 * The caller's style follows the fill, so it can change position and size.
 */
const Blur = ({ blurType, ...props }: ViewProps & { blurType: BlurStyle }) => (
  <View {...props} style={[styles.fill, props.style]}>
    <View style={[styles.fill, Platform.OS === 'android' ? styles.clipped : null]}>
      {blurType === 'black' ? (
        <View style={[styles.fill, styles.black]} />
      ) : (
        // The library's scale ends at 100, the design's at 20.
        <BlurView intensity={75} tint={tints[blurType]} style={styles.fill} />
      )}
    </View>
  </View>
);

/**
 * Here blurType stands after the spread, so it overrides whatever the caller passes.
 */
const BackgroundBlurViewTemplate = (props: BackgroundBlurViewProps) => (
  <Blur {...props} blurType="xlight" />
);

const BackgroundBlurViewTemplateOrbela = (props: BackgroundBlurViewProps) => (
  <Blur {...props} blurType="dark" />
);

/**
 * Reduced transparency wins over the caller's choice and over the default, and replaces the blur
 * with solid black.
 */
const BackgroundBlurViewTemplateVivanto = (props: BackgroundBlurViewProps) => {
  const { blurType = 'extraDark' } = props;
  return <Blur {...props} blurType={useReducedTransparency() ? 'black' : blurType} />;
};

const templates: TemplateMap<typeof BackgroundBlurViewTemplate> = {
  base: BackgroundBlurViewTemplate,
  orbela: BackgroundBlurViewTemplateOrbela,
  vivanto: BackgroundBlurViewTemplateVivanto,
};

/** Blurs the content behind it; fills its parent. */
export const BackgroundBlurView = (props: BackgroundBlurViewProps) => {
  const Template = useTemplate(templates);
  return <Template {...props} />;
};

const styles = StyleSheet.create({
  fill: StyleSheet.absoluteFill,
  clipped: { overflow: 'hidden' },
  black: { backgroundColor: 'black' },
});
