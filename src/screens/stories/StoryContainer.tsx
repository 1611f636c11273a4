import { type ReactNode } from 'react';
import { View } from 'react-native';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The area of a story: the whole screen of a phone, the middle of a tablet's. */
export const StoryContainer = ({ children }: { children: ReactNode }) => {
  const styles = useThemedStyles(getStyles);
  return (
    <View style={styles.screen}>
      <View style={styles.area}>{children}</View>
    </View>
  );
};

const getStyles = createStationStyle(({ isTablet }) => ({
  default: {
    screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    area: {
      overflow: 'hidden',
      backgroundColor: 'black',
      ...(isTablet
        ? { height: '60%', aspectRatio: 9 / 16, borderRadius: 7 }
        : { width: '100%', height: '100%' }),
    },
  },
}));
