import { View } from 'react-native';
import { useWeatherQuery } from '@/api/weather';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { createHeaderButtonStyle } from '@/components/controls/headerButtonStyle';
import { navigate } from '@/signals/navigation';
import { useAppSelector } from '@/store/hooks';
import { getWeatherSavedCities } from '@/store/slices/trafficWeatherModuleSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { WeatherIconAsset } from './icons/WeatherIconAsset';
import { WEATHER_ICON_TYPE } from './icons/weatherIcons';
import { getWeatherTabs } from './weatherTabs';

/** Icons for places whose weather is still loading, and for an empty list. */
const WAITING_ICON = 20;
const EMPTY_ICON = 21;

/** The current weather of the first saved place; opens the weather pages. */
export const WeatherHeaderComponent = ({ a11yIndexLabel = '' }: { a11yIndexLabel?: string }) => {
  const cities = useAppSelector(getWeatherSavedCities);
  const records = useWeatherQuery().data ?? [];
  // Until the answer for a changed list comes, the records stand in the old order.
  const record =
    records.find(({ locationId }) => locationId === cities[0]?.locationId) ?? records[0];
  const styles = useThemedStyles(createStyles);
  const hasPlaces = cities.length > 0;

  const open = (): void => {
    const tabs = getWeatherTabs(cities);
    // The weather data may still contain a place that was just removed.
    const tab = tabs.find(({ key }) => key === record?.locationId) ?? tabs[0];
    if (record && tab) {
      const params = { trackingScreenName: 'WeatherDetail' };
      navigate('WeatherDetail', { screen: tab.name, params });
    } else {
      navigate('WeatherSettings');
    }
  };

  return (
    <CustomTouchableOpacity
      accessible
      accessibilityLabel={`${a11yIndexLabel}Wetter`}
      accessibilityRole="button"
      onPress={open}
      style={styles.button}
      testID="weather-button"
    >
      <View {...setNotAccessible()}>
        <WeatherIconAsset
          iconId={hasPlaces ? record?.todaysStatusId || WAITING_ICON : EMPTY_ICON}
          iconStyle={styles.icon}
          iconType={WEATHER_ICON_TYPE.CURRENT}
        />
      </View>
    </CustomTouchableOpacity>
  );
};

const createStyles = createStationStyle(createHeaderButtonStyle);
