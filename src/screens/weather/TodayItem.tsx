/*
 * Draws the current weather with a large icon on the left and the temperatures and rain on the
 * right. Screen readers get one label for the whole block, built from the same values, while the
 * content inside is marked as not accessible. The styles shift the division between the two halves
 * according to the text factor.
 */
import { View } from 'react-native';
import { setNotAccessible, useScreenA11yTexts } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';
import { WeatherIconAsset } from './icons/WeatherIconAsset';
import { WEATHER_ICON_TYPE } from './icons/weatherIcons';
import { Precipitation } from './Precipitation';

type TodayItemProps = {
  region: string;
  /**
   * May be a text as well as a number, since it is only inserted into other texts. The unit is
   * added when it is drawn, so the value must come without one.
   */
  currentTemp: number | string;
  todayIcon: number;
  todayIconLabel: string;
  todaysPrecipitationProbability: string;
  todaysPrecipitation: string;
  minMax: string;
};

/** A summary of the current weather. */
export const TodayItem = (props: TodayItemProps) => {
  const { region, currentTemp, todayIcon, todayIconLabel: status, minMax } = props;
  const { todaysPrecipitationProbability, todaysPrecipitation } = props;
  // The region appears in this label but not in the visible block, and the amount of rain is
  // visible but not part of the label.
  const data = {
    region,
    status,
    currentTemp,
    todaysMaxMinTemp: minMax,
    todaysPrecipitationProbability,
  };
  const { weatherMainLabel } = useScreenA11yTexts('weatherScreen', [
    { name: 'weatherMainLabel', data },
  ]);
  // Taken from the theme unscaled, because Precipitation scales its icon size itself.
  const { sizes } = useTheme().fonts;
  const styles = useThemedStyles(createStyles);
  return (
    <View accessible accessibilityLabel={weatherMainLabel} role="img">
      <View {...setNotAccessible()} style={styles.row}>
        <View style={styles.left}>
          <WeatherIconAsset
            iconId={todayIcon}
            iconStyle={styles.icon}
            iconType={WEATHER_ICON_TYPE.CURRENT}
          />
        </View>
        <View style={styles.right}>
          <View style={styles.line}>
            <CustomText style={styles.temperature}>{`${currentTemp}°C `}</CustomText>
            <CustomText style={styles.minMax}>{minMax}</CustomText>
          </View>
          <Precipitation
            amount={todaysPrecipitation}
            iconSize={sizes.xlarge}
            probability={todaysPrecipitationProbability}
          />
        </View>
      </View>
    </View>
  );
};

/**
 * The left side has a flex of 1 and the right side one of `textFactor`. At 1 they share the width
 * equally; at 1.5 the right side gets 1.5 / 2.5, or 60 percent. The icon keeps its size of 100 at
 * any factor, so only the texts and the rain icon follow the listener's setting.
 */
const createStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { colors, fonts, padding } = theme;
  return {
    default: {
      row: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: padding.main,
        paddingTop: padding.main,
        paddingHorizontal: padding.main,
      },
      left: { flex: 1, alignItems: 'flex-end' },
      // Larger text needs more than half of the width.
      right: { flex: textFactor, gap: padding.small },
      icon: { fontSize: 100 },
      line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
      // The text scale would make this large text smaller.
      temperature: {
        color: colors.foreground,
        fontSize: Math.max(fonts.sizes.xxxlarge, calcFS(fonts.sizes.xxxlarge)),
      },
      minMax: {
        color: colors.greyPinkish ?? colors.grey,
        fontSize: calcFS(fonts.sizes.baseplus),
      },
    },
  };
});
