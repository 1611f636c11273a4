/*
 * Shows a rain icon and, next to it, the two given texts joined by a bar, for example `80% | 2
 * mm`. It has no accessibility label of its own: the rows that contain it describe the rain in
 * their label.
 */
import { View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { WeatherIconFont } from './icons/WeatherIconFont';
import { WEATHER_ICON_CONSTANT } from './icons/weatherIcons';

type PrecipitationProps = { probability: string; amount: string; iconSize: number };

/** Probability and amount of rain. */
export const Precipitation = ({ probability, amount, iconSize }: PrecipitationProps) => {
  // The caller passes the icon size before scaling. The styles apply calcFS to it, so a size that
  // is already scaled would be scaled twice.
  const styles = useThemedStyles(createStyles, { iconSize });
  return (
    <View style={styles.row}>
      <WeatherIconFont name={WEATHER_ICON_CONSTANT.REGEN} style={styles.icon} />
      <CustomText style={styles.text}>{`${probability} | ${amount}`}</CustomText>
    </View>
  );
};

const createStyles = createStationStyle(
  ({ theme, calcFS, iconSize }: StyleFactoryParams & { iconSize: number }) => {
    const color = theme.colors.greyPinkish ?? theme.colors.grey;
    return {
      default: {
        row: { flexDirection: 'row', alignItems: 'center', gap: theme.padding.small },
        icon: { color, fontSize: calcFS(iconSize) },
        text: { color, fontSize: calcFS(theme.fonts.sizes.base) },
      },
    };
  },
);
