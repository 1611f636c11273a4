/*
 * Joins the slices into one root reducer and adds two actions that concern the whole state. An
 * action first goes through the combined slice reducers; `RESET` hides the old state from them,
 * and `restoreState` lays a stored tree over their result. The root state type is derived from the
 * combined reducer, so a new slice appears in it without further typing.
 */
import { combineReducers, createAction, type UnknownAction } from '@reduxjs/toolkit';
import { ebboConfigSlice } from '@/config/ebboConfigSlice';
import { type StoredTree } from './migrations';
import { appSettingsSlice } from './slices/appSettingsSlice';
import { favoritesSlice } from './slices/favoritesSlice';
import { featureConfigurationLocalSlice } from './slices/featureConfigurationLocalSlice';
import { globalSettingsSlice } from './slices/globalSettingsSlice';
import { messengerProfileSlice } from './slices/messengerProfileSlice';
import { playerHistorySlice } from './slices/playerHistorySlice';
import { quasslSlice } from '@radio/messenger/state';
import { searchSlice } from './slices/searchSlice';
import { stationStreamsSlice } from './slices/stationStreamsSlice';
import { subscriptionsSlice } from './slices/subscriptionsSlice';
import { tempSlice } from './slices/tempSlice';
import { trackingSlice } from './slices/trackingSlice';
import { trafficWeatherModuleSlice } from './slices/trafficWeatherModuleSlice';
import { videoPlayerRegistrySlice } from './slices/videoPlayerRegistrySlice';

/**
 * These keys are also the slice names in a stored tree, where `restore` and the migrations look
 * them up. Renaming one would separate the slice from what was stored under the old name.
 */
const combined = combineReducers({
  videoPlayerRegistry: videoPlayerRegistrySlice.reducer,
  tracking: trackingSlice.reducer,
  temp: tempSlice.reducer,
  globalSettings: globalSettingsSlice.reducer,
  stationStreams: stationStreamsSlice.reducer,
  subscriptions: subscriptionsSlice.reducer,
  favorites: favoritesSlice.reducer,
  playerHistory: playerHistorySlice.reducer,
  messengerProfile: messengerProfileSlice.reducer,
  trafficWeatherModule: trafficWeatherModuleSlice.reducer,
  appSettings: appSettingsSlice.reducer,
  ebboConfig: ebboConfigSlice.reducer,
  quassl: quasslSlice.reducer,
  featureConfigurationLocal: featureConfigurationLocalSlice.reducer,
  searchReducer: searchSlice.reducer,
});

/**
 * Taken from `combined`, not from `rootReducer`, whose own signature needs this type.
 */
export type RootState = ReturnType<typeof combined>;

export const RESET = 'RESET';

/** Lays the fields of a stored state over those of the slices. */
export const restoreState = createAction<StoredTree>('RESTORE');

/**
 * Goes one level deep: fields absent from the stored slice keep their present value, while a
 * stored field replaces the present one completely, nested records included. A field that is
 * present as `undefined` also wins, which is how `mergeTrees` passes on a removal.
 */
const restore = (state: RootState, stored: StoredTree): RootState => ({
  ...state,
  ...Object.fromEntries(
    Object.entries(stored).map(([name, fields]) => [
      name,
      { ...state[name as keyof RootState], ...fields },
    ]),
  ),
});

/** On `RESET`, every slice returns to its initial state. */
export const rootReducer = (state: RootState | undefined, action: UnknownAction): RootState => {
  // Given `undefined`, each slice reducer falls back to its initial state. This runs before a
  // restore too, so the stored fields are laid over a complete state even if there was none yet.
  const next = combined(action.type === RESET ? undefined : state, action);
  return restoreState.match(action) ? restore(next, action.payload) : next;
};

/** Slices that are lost when the app ends. */
export const NOT_STORED: readonly (keyof RootState)[] = ['temp', 'tracking'];
