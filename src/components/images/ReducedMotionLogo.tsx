import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/theme/theme';
import { getSVGLogo } from './svgLogos';

/** The still logo that replaces the splash animation when motion is reduced. */
export const ReducedMotionLogo = () => {
  const { id } = useTheme();
  return <View style={styles.box}>{createElement(getSVGLogo(id))}</View>;
};

const styles = StyleSheet.create({
  box: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
