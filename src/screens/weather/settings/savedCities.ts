import { type PlaceInterface } from '@radio/weather';
import { accessibility } from '@/platform/accessibility';
import { showSnackbar } from '@/signals/snackbar';
import {
  getWeatherSavedCities,
  type SavedWeatherCity,
  updateCitiesWeather,
} from '@/store/slices/trafficWeatherModuleSlice';
import { store } from '@/store/store';

const NOTICE_MS = 3000;
/** Time for the screen reader to finish before the page changes. */
const ANNOUNCEMENT_MS = 4000;

/** Read from the store, because the list may change while a position is being found. */
const getSavedCities = (): readonly SavedWeatherCity[] => getWeatherSavedCities(store.getState());

export const announce = async (text: string): Promise<void> => {
  if (!(await accessibility.isScreenReaderEnabled())) return;
  accessibility.announce(text);
  await new Promise((resolve) => setTimeout(resolve, ANNOUNCEMENT_MS));
};

const tell = (text: string): Promise<void> => {
  showSnackbar(text, { intent: 'info', duration: NOTICE_MS });
  return announce(text);
};

/** False if the place is already on the list. Resolves after the listener has been told. */
export const saveCity = async (
  { name: region, locationId }: PlaceInterface,
  message: string,
): Promise<boolean> => {
  const cities = getSavedCities();
  if (cities.some((city) => city.locationId === locationId)) return false;
  store.dispatch(updateCitiesWeather([...cities, { region, locationId }]));
  await tell(message);
  return true;
};

export const removeCity = async (
  { locationId }: SavedWeatherCity,
  message: string,
): Promise<void> => {
  const cities = getSavedCities();
  const others = cities.filter((city) => city.locationId !== locationId);
  // A second swipe on a row that is already being removed.
  if (others.length === cities.length) return;
  store.dispatch(updateCitiesWeather(others));
  await tell(message);
};
