import { type PlaceInterface } from '@radio/weather';
import { tellAndWait } from '@/components/places/tellAndWait';
import {
  getWeatherSavedCities,
  type SavedWeatherCity,
  updateCitiesWeather,
} from '@/store/slices/trafficWeatherModuleSlice';
import { store } from '@/store/store';

/** Read from the store, because the list may change while a position is being found. */
const getSavedCities = (): readonly SavedWeatherCity[] => getWeatherSavedCities(store.getState());

/** False if the place is already on the list. Resolves after the listener has been told. */
export const saveCity = async (
  { name: region, locationId }: PlaceInterface,
  message: string,
): Promise<boolean> => {
  const cities = getSavedCities();
  if (cities.some((city) => city.locationId === locationId)) return false;
  store.dispatch(updateCitiesWeather([...cities, { region, locationId }]));
  await tellAndWait(message);
  return true;
};

export const removeItemFromSavedCities = async (
  { locationId }: SavedWeatherCity,
  message: string,
): Promise<void> => {
  const cities = getSavedCities();
  const others = cities.filter((city) => city.locationId !== locationId);
  // A second swipe on a row that is already being removed.
  if (others.length === cities.length) return;
  store.dispatch(updateCitiesWeather(others));
  await tellAndWait(message);
};
