/*
 * Reads configuration values for code that can't use hooks. Nearly all getters go through the
 * store on each call, so a value kept by the caller becomes outdated when a new document is
 * loaded. Before the first load, they return the build's own profile.
 */
import { deviceFacts } from '@/platform/deviceFacts';
import { store } from '@/store/store';
import { getCurrentThemeName } from '@/theme/currentTheme';
import { station } from './buildConstants';
import { selectScreenConfiguration } from './screenSelectors';
import { selectEbboConfig, selectEndpointConfig } from './selectors';
import { type EbboConfig } from './types';

/** The current configuration, for code outside of components. Components use the selectors. */
export const getEbboConfig = (): EbboConfig => selectEbboConfig(store.getState());

/**
 * completeConfig fills in services that a document omits, so the getters below read nested fields
 * without null checks.
 */
export const getEndpointConfig = () => selectEndpointConfig(store.getState());

export const getContentDeliveryService = () => getEndpointConfig().ContentDeliveryService;

export const getRadioAPI = () => getEndpointConfig().RadioAPI;

export const getQuasslEndspoints = () => getEndpointConfig().vlkMessengerService.endpoints;

/**
 * Fixed at build time; a loaded document can't change it.
 */
export const getBackendStation = (): string => station;

const getScreens = () => selectScreenConfiguration(store.getState());

export const getFavoritesScreenTexts = () => getScreens().favoritesScreen.miscellaneous;

export const getActionSheetScreenTexts = () => getScreens().actionSheetScreen.miscellaneous;

export const getSettingsScreenTexts = () => getScreens().settingsScreen.miscellaneous;

export const getGeneralScreenTexts = () => getScreens().generalScreen.miscellaneous;

export const getMaxiPlayerScreenTexts = () => getScreens().maxiPlayerScreen.miscellaneous;

export const getMaxiPlayerScreenA11yText = () => getScreens().maxiPlayerScreen.accessibility;

export const getDiscoverScreenTexts = () => getScreens().discoverScreen.miscellaneous;

export const getMessengerScreenTexts = () => getScreens().messengerScreen.miscellaneous;

export const getMessengerA11yTexts = () => getScreens().messengerScreen.accessibility;

/** Returns the current theme's entry of a table, or the default entry. */
export const getStationContextConfig = <Entry extends object>(
  table: Readonly<Record<string, Entry | null | undefined>>,
): Partial<Entry> => table[getCurrentThemeName()] ?? table.default ?? {};

/** Whether this class of device shows the next generation of teasers. */
export const isNGEnabled = (): boolean => {
  // completeConfig doesn't fill in a missing phone or tablet switch, so the result may be
  // undefined, which counts as off.
  const { phone, tablet } = getEndpointConfig().configFlags.enableNextTeaserGeneration;
  return deviceFacts.isTablet() ? tablet : phone;
};

/**
 * Returns one of the two lists itself, not a copy. The fallback isn't checked, so the result is
 * empty if both are.
 */
export const checkArray = <Entry>(list: readonly Entry[], fallback: readonly Entry[]) =>
  list.length > 0 ? list : fallback;
