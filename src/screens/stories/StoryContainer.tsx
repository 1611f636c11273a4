/*
 * Centres the story on the screen and clips it to a black area whose size depends on the kind of
 * device.
 */
import { type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { isComputerWindow } from '@/theme/look';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

/** The area of a story: the whole screen of a phone, the middle of a tablet's or a computer's. */
export const StoryContainer = ({ children }: { children: ReactNode }) => {
  // The hook renders again when the window is resized, so the area can change its shape while a
  // story is open.
  const isComputer = isComputerWindow(useWindowDimensions().width);
  const styles = useThemedStyles(getStyles, { isComputer });
  return (
    <View style={styles.screen}>
      <View style={styles.area}>{children}</View>
    </View>
  );
};

/**
 * A computer window takes precedence over a tablet. At a height of 1000 the area is 940 high on a
 * computer and 600 on a tablet, where the ratio makes it 337.5 wide.
 */
const getStyles = createStationStyle(
  ({ isTablet, isComputer }: StyleFactoryParams & { isComputer: boolean }) => ({
    default: {
      screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
      area: {
        overflow: 'hidden',
        backgroundColor: 'black',
        ...(isTablet || isComputer
          ? { height: isComputer ? '94%' : '60%', aspectRatio: 9 / 16, borderRadius: 7 }
          : { width: '100%', height: '100%' }),
      },
    },
  }),
);
