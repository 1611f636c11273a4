/*
 * Draws one day as a row of short day name, icon, temperatures and rain, and gives screen readers
 * a single sentence for the whole row. The texts for temperatures and rain arrive finished from
 * the caller and are shown unchanged. Column widths are multiples of the scaled font size, so the
 * columns of different days line up and grow with the text.
 */
import { View } from 'react-native';
import { setNotAccessible, useScreenA11yTexts } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getLongDay, getShortDay } from './dates';
import { WeatherIconAsset } from './icons/WeatherIconAsset';
import { getForecastWeatherIconLable, WEATHER_ICON_TYPE } from './icons/weatherIcons';
import { Precipitation } from './Precipitation';

type ForecastItemProps = {
  iconId: number;
  date: number;
  minMax: string;
  precipitationProbability: string;
  precipitation: string;
};

const ICON = 37;
/**
 * Passed on unscaled, because Precipitation applies the text scale itself.
 */
const RAIN_ICON = 17;

/** The forecast for one of the next days. */
export const ForecastItem = (props: ForecastItemProps) => {
  const { iconId, date, minMax, precipitationProbability, precipitation } = props;
  // The label gets the long day name, while the row shows the short one. It also gets the
  // probability of rain but not the amount, which is therefore only visible in the row.
  const data = {
    dayName: getLongDay(date),
    status: getForecastWeatherIconLable(iconId),
    dayMaxMinTemp: minMax,
    dayPrecipitationProbability: precipitationProbability,
  };
  const { weatherForecastLabel } = useScreenA11yTexts('weatherScreen', [
    { name: 'weatherForecastLabel', data },
  ]);
  const styles = useThemedStyles(createStyles);
  return (
    <View accessible accessibilityLabel={weatherForecastLabel} role="img" testID="forecast-day">
      <View {...setNotAccessible()} style={styles.row}>
        <CustomText.Bold style={styles.date}>{getShortDay(date)}</CustomText.Bold>
        <WeatherIconAsset
          iconId={iconId}
          iconStyle={styles.icon}
          iconType={WEATHER_ICON_TYPE.FORECAST}
        />
        <CustomText style={styles.minMax}>{minMax}</CustomText>
        <View style={styles.rain}>
          <Precipitation
            amount={precipitation}
            iconSize={RAIN_ICON}
            probability={precipitationProbability}
          />
        </View>
      </View>
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  // Base for the minimum widths: at 16 the day takes at least 80, the temperatures 72 and the rain
  // 136. At 24 these become 120, 108 and 204, together 432, so on a narrow phone the row wraps
  // instead of squeezing its texts.
  const fontSize = calcFS(fonts.sizes.base);
  return {
    default: {
      row: {
        flexDirection: 'row',
        flexWrap: 'wrap',
        alignItems: 'center',
        justifyContent: 'space-between',
        columnGap: padding.small,
        rowGap: 10,
        paddingVertical: padding.main,
        borderBottomWidth: 1,
        borderBottomColor: colors.teaserSeparator,
      },
      date: { minWidth: 5 * fontSize, color: colors.foreground, fontSize },
      icon: { fontSize: Math.max(ICON, calcFS(ICON)) },
      minMax: { minWidth: 4.5 * fontSize, color: colors.greyPinkish ?? colors.grey, fontSize },
      // Aligns the columns of all days.
      rain: { minWidth: 8.5 * fontSize },
    },
  };
});
