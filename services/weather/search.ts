/*
 * Finds places that have weather data by typed text, by id or by position. The text search
 * compares beginnings of words with an index built once when the module loads; the other two
 * searches scan the list itself.
 */
import { places, type WeatherPlace } from '../data/weather/places';

const MOST = 20;
const KILOMETRES_PER_DEGREE = 111;
/** Places further away than this have no weather data. */
const REACH = 60;

/** "koln" and "Koeln" find Köln as well. */
const simplify = (text: string): string[] => {
  const lower = text.trim().toLocaleLowerCase('de');
  const long = { ä: 'ae', ö: 'oe', ü: 'ue', ß: 'ss' };
  return [
    lower.normalize('NFD').replace(/\p{M}/gu, ''),
    lower.replace(/[äöüß]/g, (letter) => long[letter as keyof typeof long]),
  ];
};

const index = places.map((place) => ({
  place,
  words: [...simplify(place.name), ...place.postalCodes],
}));

/**
 * Typing "Kö" gives "kö" without its mark, "ko", and "koe"; one of them at the start of a name or
 * postal code is enough.
 */
const fits = (words: readonly string[], text: string): boolean =>
  simplify(text).some((part) => words.some((word) => word.startsWith(part)));

export const findPlaces = (text: string): WeatherPlace[] =>
  text.trim() === ''
    ? []
    : index
        .filter(({ words }) => fits(words, text))
        .map(({ place }) => place)
        .slice(0, MOST);

export const findPlace = (locationId: string): WeatherPlace | undefined =>
  places.find((place) => String(place.locationId) === locationId);

const getDistance = ({ coordinate }: WeatherPlace, latitude: number, longitude: number): number => {
  const north = coordinate.latitude - latitude;
  // Degrees of longitude shrink towards the poles: at latitude 60 the cosine is 0.5, so one degree
  // counts as 55.5 km.
  const east = (coordinate.longitude - longitude) * Math.cos((latitude / 180) * Math.PI);
  return Math.hypot(north, east) * KILOMETRES_PER_DEGREE;
};

export const findNearest = (latitude: number, longitude: number): WeatherPlace | undefined => {
  const distances = places.map((place) => getDistance(place, latitude, longitude));
  const least = Math.min(...distances);
  // An empty list makes the least distance Infinity, which also ends as undefined.
  return least <= REACH ? places[distances.indexOf(least)] : undefined;
};
