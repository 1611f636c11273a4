import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

const SHADOW = ['#00000026', '#00000000'] as const;

/** The shadow of a bar of tabs on the page below. */
export const TabShadow = () => <LinearGradient colors={SHADOW} style={styles.shadow} />;

const styles = StyleSheet.create({
  shadow: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    height: 10,
    pointerEvents: 'none',
  },
});
