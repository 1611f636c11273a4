/*
 * Draws a bordered pill around a bold title and leaves the press to the shared card. The touch
 * area reaches beyond the visible pill, and the margin is exported so that other layouts can allow
 * for it. Stations differ only in the style entries at the end.
 */
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { passive, TeaserCard } from '@/teasers/parts/TeaserCard';
import { type TeaserTemplateProps } from './templateProps';

/** A finger also hits the low pill a little above and below it. */
export const QUICK_TOUCH_MARGIN = 9;
/**
 * The sides are left out, so the touch area doesn't grow towards a pill beside this one.
 */
const touchMargin = { top: QUICK_TOUCH_MARGIN, bottom: QUICK_TOUCH_MARGIN };

/** A pill with the title alone. */
export const TeaserQuick = ({ title, handleTeaserPress, a11yTeaserPress }: TeaserTemplateProps) => {
  const styles = useThemedStyles(getStyles);
  // A role in a11yTeaserPress replaces 'link', because it is spread last.
  return (
    <TeaserCard
      a11y={{ accessibilityRole: 'link', ...a11yTeaserPress }}
      hitSlop={touchMargin}
      onPress={() => handleTeaserPress?.()}
      pressedOpacity={0.8}
      style={styles.pill}
    >
      <View {...setNotAccessible()} style={passive}>
        <CustomText.Bold style={styles.title}>{title}</CustomText.Bold>
      </View>
    </TeaserCard>
  );
};

/**
 * The vivanto pill has no border but more vertical padding: 8 on each side, against 6 plus a
 * border of 1.
 */
const getStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors } = theme;
  // Spread as a whole: another pill key after it in the same entry would replace it, not merge
  // with it.
  const inForeground = { pill: { borderColor: colors.foreground } };
  return {
    default: {
      pill: {
        paddingVertical: 6,
        paddingHorizontal: 12,
        borderWidth: 1,
        borderRadius: 40,
        borderColor: colors.grey,
      },
      title: { color: colors.mainText, fontSize: calcFS(12) },
    },
    vivanto: {
      pill: {
        paddingVertical: 8,
        paddingHorizontal: 10,
        borderWidth: 0,
        borderRadius: 0,
        backgroundColor: colors.mediumgray,
      },
      title: { color: colors.foreground, textTransform: 'uppercase' },
    },
    orbela: { title: { color: colors.foreground } },
    qrx2: { ...inForeground, title: { color: colors.foreground } },
    qrx5: {
      pill: { borderColor: colors.primaryColor },
      title: { color: colors.primaryColor },
    },
  };
});
