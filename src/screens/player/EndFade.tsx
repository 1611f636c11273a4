import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useTheme } from '@/theme/theme';
import { FADE } from './usePlayerScroll';

/**
 * Lies on the end of the player's page. With a mask instead, browsers would draw the whole page
 * again for every move of the sound bars.
 */
export const EndFade = () => (
  <LinearGradient colors={['transparent', useTheme().colors.appBackground]} style={styles.end} />
);

const styles = StyleSheet.create({
  end: { position: 'absolute', left: 0, right: 0, bottom: 0, height: FADE, pointerEvents: 'none' },
});
