/*
 * Finds places by text or by coordinates. A text is first sent to the suggestion service, and the
 * coordinates of its first match are then sent to the place service. Requests go through `getApi`,
 * so a failed one rejects, whereas a search without a match has a result of its own.
 */
import { clean, type Kind } from '@radio/toolkit';
import { WeatherDataProcessingError, WeatherError } from './errors';
import { getApi } from './request';
import { type Secure, toHttps } from './secure';
import { type PlaceInterface, type SearchedLocationInterface } from './types';

export const NO_PLACE: PlaceInterface = {
  locationId: -1,
  coordinate: { altitude: 0, latitude: 0, longitude: 0 },
  continent: '',
  state: '',
  federalState: '',
  region: '',
  district: '',
  name: '',
  postalCodes: [],
};

/**
 * The address must already end in the name of the parameter, as in "?query=". Encoding keeps a
 * text such as "Köln & Bonn?" in that one parameter.
 */
const withQuery = (url: string, text: string): string => `${url}${encodeURIComponent(text)}`;

/**
 * Starts the query itself, so the address must not have one yet.
 */
const withCoordinate = (url: string, latitude: string | number, longitude: string | number) =>
  `${url}?latitude=${latitude}&longitude=${longitude}`;

const placeFields: Kind = {
  locationId: 'number',
  name: 'text',
  district: 'text',
  coordinate: { latitude: 'number', longitude: 'number' },
};

/** The places that match a text. */
export const fetchSuggestions = async (
  suggestionUrl: string,
  text: string,
  secure: Secure = toHttps,
): Promise<PlaceInterface[]> => {
  const url = secure(withQuery(suggestionUrl, text));
  const places = await getApi<unknown>(url);
  // An empty list is a valid answer and means that nothing matches; a reply such as null is a
  // failure.
  if (!Array.isArray(places)) throw new WeatherError(`Error fetching Suggestions: URL = ${url} !`);
  return clean(places, [placeFields]) as PlaceInterface[];
};

/**
 * Uses the address as given; unlike in `fetchWeatherStation`, http isn't replaced here.
 */
export const getLocationsFromGeo = (
  latitude: string,
  longitude: string,
  placeUrl: string,
): Promise<PlaceInterface> => getApi(withCoordinate(placeUrl, latitude, longitude));

/** Finds the first place that matches a text; returns the nearest place with a weather station. */
export const fetchWeatherStation = async (
  text: string,
  suggestionUrl: string,
  placeUrl: string,
  secure: Secure = toHttps,
): Promise<PlaceInterface | PlaceInterface[]> => {
  const [first] = await fetchSuggestions(suggestionUrl, text, secure);
  // Without a match the result is a list with the placeholder, with a match it is a single place,
  // so callers must handle both shapes.
  if (!first) return [NO_PLACE];
  const { latitude, longitude } = first.coordinate;
  return getApi(secure(withCoordinate(placeUrl, latitude, longitude)));
};

export const getLocationsFromOSM = async (
  text: string,
  suggestionUrl: string,
  placeUrl: string,
): Promise<SearchedLocationInterface | undefined> => {
  const found = await getApi<unknown>(withQuery(suggestionUrl, text));
  // A reply that isn't a list counts as no match here, while `fetchSuggestions` throws for it.
  const [first] = Array.isArray(found) ? (found as PlaceInterface[]) : [];
  if (!first) return undefined;
  const url = withCoordinate(placeUrl, first.coordinate.latitude, first.coordinate.longitude);
  const place = await getApi<Partial<PlaceInterface> | null>(url);
  // The coordinates are required for the result; a missing name or number is filled with a default
  // below.
  if (!place?.coordinate) {
    throw new WeatherDataProcessingError(`Error processing place data URL = ${url}`, place);
  }
  const { name = '', locationId = NO_PLACE.locationId, coordinate } = place;
  const { latitude: lat, longitude: lon } = coordinate;
  return { place: { searchName: name, name, lat, lon, locationId } };
};
