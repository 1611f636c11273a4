/*
 * Draws a round badge from the number of updated programmes in the store, and nothing at all while
 * there are none.
 */
import { View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { useAppSelector } from '@/store/hooks';
import { updatedProgrammesList } from '@/store/slices/subscriptionsSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The number of followed programmes with new episodes; a dot if there is only one. */
export const SideMenuUpdatedProgrammesIndicator = () => {
  // Read from the store at each render, so the badge follows the list without any state of its
  // own.
  const count = useAppSelector(updatedProgrammesList).length;
  const styles = useThemedStyles(createStyles);
  // Must stay below the hooks, which have to run at every render even if there is nothing to show.
  if (count === 0) return null;
  return (
    <View
      accessible
      accessibilityLabel={String(count)}
      accessibilityRole="text"
      testID="updated-programmes"
      style={[styles.badge, count === 1 ? styles.single : styles.several]}
    >
      {count === 1 ? (
        <View style={styles.dot} />
      ) : (
        <CustomText.Bold style={styles.count}>{count}</CustomText.Bold>
      )}
    </View>
  );
};

/**
 * Each radius is half the height. With one programme the badge is a fixed circle of 20; from two
 * on it is at least 24 wide and grows sideways with the digits, keeping its round ends.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    badge: { alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.badge },
    single: { width: 20, height: 20, borderRadius: 10 },
    several: { minWidth: 24, height: 24, borderRadius: 12, paddingHorizontal: theme.padding.small },
    dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: 'white' },
    count: { color: 'white', fontSize: calcFS(theme.fonts.sizes.small) },
  },
}));
