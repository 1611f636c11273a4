/*
 * Answers weather requests by place id, by coordinate and by search text, and offers a forecast
 * for a changing region. Forecasts and current weather are computed for a place that was found
 * first, at the present moment of the service's clock. An unknown id ends in a 404, while a
 * coordinate without a near place still gets an answer.
 */
import { fresh, refuse } from '../answers';
import { now } from '../clock';
import { sumOf } from '../data/sumOf';
import { places } from '../data/weather/places';
import type { Route, ServiceReply, ServiceRequest } from '../http';
import { findNearest, findPlace, findPlaces } from '../weather/search';
import { getCurrent, getForecast } from '../weather/weather';

const unknownPlace = refuse(404, 'No such place');

const forPlace =
  (read: (place: (typeof places)[number], request: ServiceRequest) => unknown) =>
  (request: ServiceRequest): ServiceReply => {
    const place = findPlace(request.params.id ?? '');
    return place ? fresh(read(place, request)) : unknownPlace;
  };

const homePlaces = places.filter(({ federalState }) => federalState === 'Nordrhein-Westfalen');

/** Another region every hour. */
const getRandomRegion = (): ServiceReply => {
  const hour = Math.floor(now() / 3_600_000);
  // The number of the hour picks the place, so requests within one hour agree. The remainder keeps
  // the index inside the list; an empty list would give NaN, no place and the 404.
  const place = homePlaces[sumOf(String(hour)) % homePlaces.length];
  return place ? fresh(getForecast(place, [], now())) : unknownPlace;
};

/** Far from all known places, the response is a place without an id. */
const getByCoordinate = ({ query }: ServiceRequest): ServiceReply => {
  const [latitude = NaN, longitude = NaN] = ['latitude', 'longitude'].map((name) =>
    Number.parseFloat(query.get(name) ?? ''),
  );
  // A sum with NaN is NaN, so one check covers both values: a latitude of 51.2 without a longitude
  // is refused.
  if (Number.isNaN(latitude + longitude)) {
    return refuse(400, 'A place has a latitude and a longitude');
  }
  const coordinate = { altitude: 0, latitude, longitude };
  return fresh(findNearest(latitude, longitude) ?? { name: '', coordinate });
};

const below = '/WetterRestWS15';

export const routes: Route[] = [
  {
    method: 'GET',
    path: `${below}/forecast/getByLocationIdWithDates/:id`,
    handle: forPlace((place, { query }) => getForecast(place, query.getAll('date'), now())),
  },
  {
    method: 'GET',
    path: `${below}/current/getByLocationId/:id`,
    handle: forPlace((place) => getCurrent(place, now())),
  },
  { method: 'GET', path: `${below}/forecast/getRandomQrxRegion`, handle: getRandomRegion },
  { method: 'GET', path: `${below}/place/getByCoordinate`, handle: getByCoordinate },
  {
    method: 'GET',
    path: '/QRXWetterWebsite/app/search/suggestions',
    handle: ({ query }) => fresh(findPlaces(query.get('query') ?? '')),
  },
];
