/*
 * Keeps local overrides of feature flags and the switch that unlocks the screen for them. An
 * override has three states: true, false, or absent, which the selectors report as `undefined`.
 * Readers must therefore tell `undefined` from false.
 */
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type RootState } from '../store';

type FeatureConfigurationLocalState = {
  /** The developers' screen is unlocked. */
  authorized: boolean;
  /** Overrides of the station's feature flags. */
  features: Partial<Record<string, boolean>>;
};

const initialState: FeatureConfigurationLocalState = { authorized: false, features: {} };

export const featureConfigurationLocalSlice = createSlice({
  name: 'featureConfigurationLocal',
  initialState,
  reducers: {
    authorizeFeatureToggle: (state) => {
      // Works both ways: a second call locks the screen again.
      state.authorized = !state.authorized;
    },
    toggleFeatureItemState: ({ features }, { payload }: PayloadAction<string>) => {
      // An absent override counts as false, so the first toggle stores true and the next one
      // false. Toggling never makes it absent again; `resetFeatureItem` does.
      features[payload] = !features[payload];
    },
    /** Removes the override, so that the station's value applies again. */
    resetFeatureItem: ({ features }, { payload }: PayloadAction<string>) => {
      delete features[payload];
    },
  },
});

export const { authorizeFeatureToggle, toggleFeatureItemState, resetFeatureItem } =
  featureConfigurationLocalSlice.actions;

export const isFeatureToggleAuthorized = (state: RootState) =>
  state.featureConfigurationLocal.authorized;

export const getLocalFeatureConfiguration = (state: RootState) =>
  state.featureConfigurationLocal.features;

/**
 * Returns a lookup function, memoised so that it stays the same function until an override
 * changes.
 */
export const getLocalFeatureState = createSelector(
  getLocalFeatureConfiguration,
  (features) =>
    (name: string): boolean | undefined =>
      features[name],
);
