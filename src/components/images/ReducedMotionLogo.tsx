import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/theme/theme';
import { getSVGLogo } from './svgLogos';

/** Stands still where others see the splash animation. */
export const ReducedMotionLogo = () => {
  const { id } = useTheme();
  return <View style={styles.box}>{createElement(getSVGLogo(id))}</View>;
};

const styles = StyleSheet.create({
  box: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
