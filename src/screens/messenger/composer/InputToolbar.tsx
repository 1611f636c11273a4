/*
 * Lays the composer's controls in one row on a full-width bar whose shadow falls upwards.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The bar below the conversation. */
export const InputToolbar = ({ children }: { children: ReactNode }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.bar}>
      <View style={styles.row}>{children}</View>
    </View>
  );
};

/**
 * Children line up at the bottom, so buttons stay level with the last line when the field grows.
 * The row's 58 matches BAR_HEIGHT in ComposerField, which centres a single line. Android takes its
 * shadow from elevation.
 */
const createStyles = createStationStyle(({ theme }) => ({
  default: {
    bar: {
      width: '100%',
      backgroundColor: theme.colors.appBackground,
      shadowColor: '#000',
      shadowOffset: { width: 0, height: -10 },
      shadowOpacity: 0.2,
      shadowRadius: 10.27,
      elevation: 16,
    },
    row: {
      ...getColumn(theme.layout),
      flexDirection: 'row',
      alignItems: 'flex-end',
      minHeight: 58,
      paddingHorizontal: theme.padding.main,
    },
  },
}));
