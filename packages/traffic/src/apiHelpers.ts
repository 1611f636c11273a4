/*
 * Bundles the package's pure helpers for jams, streets, places and filters into one object. It
 * adds no logic of its own, so callers get the same functions that the package uses internally.
 */
import { latLonEnlarge } from './addresses';
import { filterData } from './filterData';
import {
  filterDuplicates,
  getJamDetails,
  getJamList,
  getJamListString,
  getJamMessageLength,
  getMessage,
  getPersonalDataTotal,
  jam,
} from './jams';
import { checkNRW, filterCities } from './places';
import { sortStreets, transformTrafficDefaultData } from './streets';

export const apiHelpers = {
  transformTrafficDefaultData,
  sortStreets,
  getJamList,
  filterDuplicates,
  getJamListString,
  getJamDetails,
  getMessage,
  getJamMessageLength,
  getPersonalDataTotal,
  filterData,
  latLonEnlarge,
  filterCities,
  checkNRW,
  jam,
};
