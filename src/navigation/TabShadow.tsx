import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

const SHADOW = ['#00000026', '#00000000'] as const;

/** The shadow of a bar of tabs on the page below. */
export const TabShadow = () => <LinearGradient colors={SHADOW} style={styles.shadow} />;

const HEIGHT = 10;

const styles = StyleSheet.create({
  shadow: {
    position: 'absolute',
    // Not "top: 100%": phones would leave out the padding of the bar.
    bottom: -HEIGHT,
    left: 0,
    right: 0,
    height: HEIGHT,
    pointerEvents: 'none',
  },
});
