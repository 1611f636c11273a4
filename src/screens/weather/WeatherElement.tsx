/*
 * Lays out one weather record from top to bottom: the current values, a sideways row with four
 * times of the day, the forecast for three days, and the time of the data. The record's fields
 * arrive as props and are handed on to the item components; nothing is fetched or stored here.
 * Headings and labels come from the configured screen texts, so the two sources meet in this
 * component. The text size setting also decides how the row reacts to swipes.
 */
import { type WeatherObjectInterface } from '@radio/weather';
import { Platform, View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { SideScroll } from '@/components/layout/SideScroll';
import { CustomText } from '@/components/text/CustomText';
import { translateTemplateString } from '@/components/text/templateString';
import { selectWeatherScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getDateTime } from '@/config/stationDate';
import { DayTimeItem } from './DayTimeItem';
import { ForecastItem } from './ForecastItem';
import { getCurrentWeatherIconLable } from './icons/weatherIcons';
import { TodayItem } from './TodayItem';

/** A swipe that the row has no use for leads to the next place. */
const browserStyle = Platform.select<object>({ web: { overscrollBehaviorX: 'auto' } });

/** The weather of a place: now, during the day, and on the next three days. */
export const WeatherElement = (record: WeatherObjectInterface) => {
  const texts = useAppSelector(selectWeatherScreenTexts);
  const styles = useThemedStyles(createStyles);
  // A factor of exactly 1 counts as normal: 1 gives false, 1.2 gives true. On Android the row then
  // takes part in nested scrolling, because its enlarged items may no longer fit the width.
  const hasLargeText = useAppSelector(getTextFactor) > 1;
  // The record is flat, with separate fields for each time of day and each forecast day, so the
  // items are written out instead of mapped. A new field needs its own line here, and the prefixes
  // nextDay, secondDay and thirdDay must not be mixed within one item. The flags first and last
  // mark the two ends of the row, so they have to move along if the order of the items changes.
  // The icon and its label both derive from todaysStatusId, which keeps them in step.
  return (
    <View>
      <View {...setNotAccessible()}>
        <CustomText.Bold style={styles.heading}>{texts.dataScreenTodayTitle}</CustomText.Bold>
      </View>
      <TodayItem
        region={record.region}
        currentTemp={record.currentTemp}
        todayIcon={record.todaysStatusId}
        todayIconLabel={getCurrentWeatherIconLable(record.todaysStatusId)}
        todaysPrecipitationProbability={record.todaysPrecipitationProbability}
        todaysPrecipitation={record.todaysPrecipitation}
        minMax={record.todaysMaxMinTemp}
      />
      <SideScroll
        // Android gives a swipe to the row or to the places, and only large text needs the row's.
        nestedScrollEnabled={hasLargeText}
        style={[browserStyle, innerFocusRing]}
        contentContainerStyle={styles.dayTimes}
      >
        <DayTimeItem
          first
          iconId={record.todaysMorningStatusId}
          label={texts.dataScreenTodayInTheMorning}
        />
        <DayTimeItem iconId={record.todaysAfternoonStatusId} label={texts.dataScreenTodayAtNoon} />
        <DayTimeItem
          iconId={record.todaysEveningStatusId}
          label={texts.dataScreenTodayInTheEvening}
        />
        <DayTimeItem
          last
          iconId={record.todaysNightStatusId}
          label={texts.dataScreenTodayAtNight}
        />
      </SideScroll>
      <CustomText.Bold accessibilityRole="header" aria-level={2} style={styles.heading}>
        {texts.dataScreenForecastTitle}
      </CustomText.Bold>
      <View style={styles.forecast}>
        <ForecastItem
          iconId={record.nextDayStatusId}
          date={record.nextDayDate}
          minMax={record.nextDayMaxMinTemp}
          precipitationProbability={record.nextDayPrecipitationProbability}
          precipitation={record.nextDayPrecipitation}
        />
        <ForecastItem
          iconId={record.secondDayStatusId}
          date={record.secondDayDate}
          minMax={record.secondDayMaxMinTemp}
          precipitationProbability={record.secondDayPrecipitationProbability}
          precipitation={record.secondDayPrecipitation}
        />
        <ForecastItem
          iconId={record.thirdDayStatusId}
          date={record.thirdDayDate}
          minMax={record.thirdDayMaxMinTemp}
          precipitationProbability={record.thirdDayPrecipitationProbability}
          precipitation={record.thirdDayPrecipitation}
        />
      </View>
      <CustomText style={styles.timestamp}>
        {translateTemplateString(texts.dataScreenTimestamp, {
          timestamp: getDateTime(record.timestamp),
        })}
      </CustomText>
    </View>
  );
};

/**
 * In dayTimes, flexGrow stretches the content to at least the row's width, so that justifyContent
 * can centre items that fit; wider content simply scrolls. The gap is a third of the small
 * padding, for example 4 for a padding of 12. The entry for vivanto names just the heading's
 * colour, while size and alignment stand in default alone.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  return {
    default: {
      heading: {
        color: colors.activityColor,
        fontSize: calcFS(fonts.sizes.baseplus),
        textAlign: 'center',
      },
      dayTimes: {
        // Below the row's focus ring.
        zIndex: -1,
        flexGrow: 1,
        justifyContent: 'center',
        gap: padding.small / 3,
        paddingVertical: padding.xlarge,
      },
      forecast: { paddingTop: padding.main, paddingHorizontal: padding.medium },
      timestamp: {
        paddingTop: padding.xlarge,
        paddingHorizontal: padding.medium,
        color: colors.subText,
        fontSize: calcFS(fonts.sizes.small),
        textAlign: 'center',
      },
    },
    vivanto: { heading: { color: colors.highlightBlue } },
  };
});
