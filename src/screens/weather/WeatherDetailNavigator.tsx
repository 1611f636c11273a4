import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { createPagerNavigator } from '@/navigation/pager/createPagerNavigator';
import { useAppSelector } from '@/store/hooks';
import {
  getWeatherSavedCities,
  type SavedWeatherCity,
} from '@/store/slices/trafficWeatherModuleSlice';
import { WeatherDetailScreen } from './WeatherDetailScreen';
import { WeatherTabBar } from './WeatherTabBar';
import { getWeatherTabs } from './weatherTabs';

const Pager = createPagerNavigator<Record<string, { label: string; key: number } | undefined>>();

/** The pager needs at least one page, even right after the last place was removed. */
const nowhere: SavedWeatherCity[] = [{ region: 'default', locationId: 111111 }];

/** A page for each saved place. Without any, the weather pages make way for their settings. */
export const WeatherDetailNavigator = () => {
  const navigation = useNavigation();
  const cities = useAppSelector(getWeatherSavedCities);
  const isEmpty = cities.length === 0;
  // A link led here. Otherwise the last place was just removed in the settings above.
  const [wasEmpty] = useState(isEmpty && navigation.isFocused());
  useFocusEffect(
    useCallback(() => {
      if (!isEmpty) return;
      if (wasEmpty) navigation.dispatch(StackActions.replace('WeatherSettings'));
      else if (navigation.canGoBack()) navigation.goBack();
    }, [isEmpty, navigation, wasEmpty]),
  );
  const tabs = getWeatherTabs(isEmpty ? nowhere : cities);
  const labels = Object.fromEntries(tabs.map(({ name, label }) => [name, label]));
  return (
    <Pager.Navigator preload={2} tabBar={(props) => <WeatherTabBar {...props} labels={labels} />}>
      {tabs.map(({ name, label, key }) => (
        <Pager.Screen
          key={key}
          name={name}
          component={WeatherDetailScreen}
          initialParams={{ label, key }}
          options={{ title: `Wetter: ${label}` }}
          navigationKey={String(key)}
        />
      ))}
    </Pager.Navigator>
  );
};
