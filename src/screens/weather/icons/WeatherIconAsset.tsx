import { type StyleProp, View, type ViewStyle } from 'react-native';
import { clock } from '@/signals/clock';
import { useObservableValue } from '@/signals/useObservable';
import { getIsDayTime } from './getIsDayTime';
import {
  getCurrentWeatherIconName,
  getForecastWeatherIconName,
  type StatusId,
  WEATHER_ICON_TYPE,
} from './weatherIcons';
import { type GlyphStyle, WeatherIconFont } from './WeatherIconFont';
import { UNKNOWN_ICON } from './weatherIconTables';

type WeatherIconAssetProps = {
  iconId?: StatusId;
  /** Forecasts and the current weather use different tables of ids. */
  iconType?: (typeof WEATHER_ICON_TYPE)[keyof typeof WEATHER_ICON_TYPE];
  iconStyle?: StyleProp<GlyphStyle>;
  style?: StyleProp<ViewStyle>;
};

/** The icon of a weather condition; draws nothing if there is none. */
export const WeatherIconAsset = (props: WeatherIconAssetProps) => {
  const { iconId, iconType, iconStyle, style } = props;
  // The header's icon stays on screen from day to night.
  const isDay = useObservableValue(clock, () => getIsDayTime());
  if (!iconId) return null;
  const name =
    iconType === WEATHER_ICON_TYPE.FORECAST
      ? getForecastWeatherIconName(iconId)
      : getCurrentWeatherIconName(iconId, isDay);
  return name === UNKNOWN_ICON ? null : (
    <View style={style}>
      <WeatherIconFont name={name} style={iconStyle} />
    </View>
  );
};
