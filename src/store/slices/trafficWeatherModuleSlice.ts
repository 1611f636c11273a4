/*
 * Stores the listener's choices for weather and traffic: the saved cities and one personal route.
 * Both actions replace their value as a whole, so adding a city means passing the complete list.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type RootState } from '../store';

export type SavedWeatherCity = { region: string; locationId: number };

/** A personal route: first the start, then the destination. */
export type TrafficArea = {
  /**
   * Index 0 of `lat` and `lon` together is the start, index 1 the destination.
   */
  lat: [number, number];
  lon: [number, number];
  from: string;
  to: string;
  personalized: true;
};

/**
 * Each field may be missing, so test for one of them before using the route.
 */
type NoArea = Partial<TrafficArea>;

type TrafficWeatherModuleState = {
  weather: { cities: SavedWeatherCity[] };
  /** An older stored state may lack the area. */
  traffic: { area?: TrafficArea | NoArea };
};

const initialState: TrafficWeatherModuleState = { weather: { cities: [] }, traffic: { area: {} } };

export const trafficWeatherModuleSlice = createSlice({
  name: 'trafficWeatherModule',
  initialState,
  reducers: {
    updateCitiesWeather: (state, { payload }: PayloadAction<SavedWeatherCity[]>) => {
      state.weather.cities = payload;
    },
    /** An empty record deletes the route. */
    updateAreaTraffic: (state, { payload }: PayloadAction<TrafficArea | NoArea>) => {
      state.traffic.area = payload;
    },
  },
});

export const { updateCitiesWeather, updateAreaTraffic } = trafficWeatherModuleSlice.actions;

/**
 * One object for all calls, so the selector returns the same reference as long as no area is
 * stored.
 */
const NO_AREA: NoArea = Object.freeze({});

export const getWeatherSavedCities = (state: RootState) =>
  state.trafficWeatherModule.weather.cities;

export const getTrafficArea = (state: RootState): TrafficArea | NoArea =>
  state.trafficWeatherModule.traffic.area ?? NO_AREA;
