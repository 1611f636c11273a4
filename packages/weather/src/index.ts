export {
  WeatherDataProcessingError,
  WeatherError,
  WeatherNetworkError,
  WeatherXMLParsingError,
} from './errors';
export { fetchRandomQrxRegion, fetchWeather, fetchWeatherForLocationId } from './fetchWeather';
export {
  fetchSuggestions,
  fetchWeatherStation,
  getLocationsFromGeo,
  getLocationsFromOSM,
} from './places';
export { truncateUrl } from './request';
export { fetchStormWarnings } from './stormWarnings';
export type {
  CurrentGetByLocationIdInterface,
  ForecastInterface,
  ForecastsInterface,
  GetByLocationIdWithDatesInterface,
  LocationInterface,
  PlaceInterface,
  QRXLocationInterface,
  SearchedLocationInterface,
  StationInterface,
  WeatherObjectInterface,
} from './types';
export { createEmptyWeatherObj, createWeatherObj } from './weatherObject';
