import { type SavedWeatherCity } from '@/store/slices/trafficWeatherModuleSlice';

type WeatherTab = { name: string; label: string; key: number };

/** One tab for each place. Routes need different names, so a repeated name gets the id added. */
export const getWeatherTabs = (cities: readonly SavedWeatherCity[]): WeatherTab[] =>
  cities.map(({ region, locationId }, index) => {
    const isTaken = cities.slice(0, index).some((other) => other.region === region);
    return { name: isTaken ? `${region} ${locationId}` : region, label: region, key: locationId };
  });
