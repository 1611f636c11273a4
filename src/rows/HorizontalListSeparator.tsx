/*
 * Draws a line of height 1 that takes its colour and side margins from the current theme, while
 * its height is fixed.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/theme/theme';

/** The line between two rows. */
export const HorizontalListSeparator = () => {
  const { colors, padding } = useTheme();
  return (
    <View
      style={[
        styles.line,
        { marginHorizontal: padding.main, backgroundColor: colors.teaserSeparator },
      ]}
    />
  );
};

const styles = StyleSheet.create({ line: { height: 1 } });
