/*
 * Joins both ends of the stored route into one line and shows it on a button that navigates to the
 * settings. The ends are read from the store at render, so a route changed there appears here
 * without any props.
 */
import { View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { CustomText } from '@/components/text/CustomText';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { navigate } from '@/signals/navigation';
import { useAppSelector } from '@/store/hooks';
import { getTrafficArea } from '@/store/slices/trafficWeatherModuleSlice';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The listener's route; a press opens its editor. */
export const RouteBox = () => {
  const { from, to } = useAppSelector(getTrafficArea);
  const { editOwnRoute } = useAppSelector(selectTrafficScreenTexts);
  const styles = useThemedStyles(createStyles);
  // Both ends are expected to be set: the template would print a missing one as the word
  // "undefined". "Köln" and "Bonn" become "Köln - Bonn", which serves as the visible text and as
  // the first part of the spoken label.
  const route = `${from} - ${to}`;
  return (
    <View style={styles.place}>
      <CustomTouchableOpacity
        accessible
        accessibilityLabel={`${route}, ${editOwnRoute}`}
        accessibilityRole="button"
        onPress={() => navigate('TrafficSettings')}
        style={styles.box}
      >
        <CustomText.Bold style={styles.route}>{route}</CustomText.Bold>
      </CustomTouchableOpacity>
    </View>
  );
};

/**
 * The height of 44 is a minimum, not a fixed value, so that a long route or enlarged text can wrap
 * and the box grows with it.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, layout, padding } = theme;
  return {
    default: {
      place: {
        ...getColumn(layout),
        paddingHorizontal: padding.main,
      },
      box: {
        justifyContent: 'center',
        minHeight: 44,
        padding: padding.small,
        borderRadius: border.teaser,
        backgroundColor: colors.foreground,
      },
      route: {
        color: colors.foregroundInvert,
        fontSize: calcFS(fonts.sizes.baseplus),
        textAlign: 'center',
      },
    },
  };
});
