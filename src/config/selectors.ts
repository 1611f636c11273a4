/*
 * Reads single sections of the configuration from the root state. The section selectors all go
 * through selectEbboConfig, so the place of the configuration in the state is written only once.
 * They return the held objects themselves, not copies; only the track parts have a fallback.
 */
import { type RootState } from '@/store/store';

export const selectEbboConfig = (state: RootState) => state.ebboConfig;

export const selectEndpointConfig = (state: RootState) =>
  selectEbboConfig(state).endpointConfiguration;

export const selectSettingsConfiguration = (state: RootState) =>
  selectEbboConfig(state).settingsConfiguration;

export const selectSideMenuConfigurationV2 = (state: RootState) =>
  selectEbboConfig(state).sideMenuConfigurationV2;

export const selectTrafficConfiguration = (state: RootState) =>
  selectEbboConfig(state).trafficConfiguration;

export const selectPlayerConfiguration = (state: RootState) =>
  selectEbboConfig(state).playerConfiguration;

/**
 * Kept outside the selector, so that repeated calls return the same array.
 */
const DEFAULT_TRACK_PARTS = ['title', 'interpret'];

/** The fields of a track that the player shows in one line. */
export const selectPlayerTrackParts = (state: RootState): string[] => {
  const parts = selectPlayerConfiguration(state).trackPartsConfig;
  // An empty list counts as not configured: [] gives title and interpret, while ['interpret',
  // 'title'] is returned unchanged, in its own order.
  return parts.length > 0 ? parts : DEFAULT_TRACK_PARTS;
};

export const selectMessengerConfiguration = (state: RootState) =>
  selectEbboConfig(state).messengerConfiguration;

export const selectStormWarningConfiguration = (state: RootState) =>
  selectEbboConfig(state).stormWarningConfiguration;

export const selectProfileConfiguration = (state: RootState) =>
  selectEbboConfig(state).profileConfiguration;

export const selectInAppLinkingConfiguration = (state: RootState) =>
  selectEbboConfig(state).inAppLinkConfiguration;

export const selectFeatureConfiguration = (state: RootState) =>
  selectEbboConfig(state).featureConfiguration;
