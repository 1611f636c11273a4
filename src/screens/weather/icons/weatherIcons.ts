/*
 * Turns a weather code into an icon name or a status text, separately for current weather and for
 * forecasts. Every lookup ends in a fixed fallback, so a code without a table entry still gives a
 * string.
 */
import {
  currentWeatherIconTable,
  forecastIconIdRemap,
  forecastWeatherIconTable,
  UNKNOWN_ICON,
} from './weatherIconTables';

export const WEATHER_ICON_TYPE = { FORECAST: 'forecast', CURRENT: 'current' } as const;
export const WEATHER_ICON_CONSTANT = { REGEN: 'day12' } as const;

export type StatusId = number | string;

const UNKNOWN_STATUS = 'unbekannt';

/**
 * An id that the remap table lacks is looked up as it is.
 */
const findForecast = (id: StatusId) =>
  forecastWeatherIconTable[forecastIconIdRemap[String(id)] ?? String(id)];

export const getCurrentWeatherIconName = (code: StatusId, isDay: boolean): string => {
  // The empty object keeps the destructuring from throwing for an unknown code.
  const { dayTimeIcon, nightTimeIcon } = currentWeatherIconTable[String(code)] ?? {};
  return (isDay ? dayTimeIcon : nightTimeIcon) || UNKNOWN_ICON;
};

export const getForecastWeatherIconName = (id: StatusId): string =>
  findForecast(id)?.externalIcons.defaultIcon ?? UNKNOWN_ICON;

export const getCurrentWeatherIconLable = (code: StatusId): string =>
  currentWeatherIconTable[String(code)]?.status || UNKNOWN_STATUS;

export const getForecastWeatherIconLable = (id: StatusId): string =>
  findForecast(id)?.status ?? UNKNOWN_STATUS;
