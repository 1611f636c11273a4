/*
 * Gives components typed access to the texts of a single screen in the store. Three small
 * factories take a screen name and return a selector: one for the whole group, one for the visible
 * texts and one for those read by screen readers. All of them go through
 * selectScreenConfiguration, so the place of the texts in the configuration is known in one spot.
 * The selectors pass on parts of the configuration as they are and build no objects of their own,
 * which suits a store that compares results by reference.
 */
import { type RootState } from '@/store/store';
import { selectEbboConfig } from './selectors';
import { type EbboConfig } from './types';

/**
 * Derived from the configuration type, so a renamed screen turns the calls below into compile
 * errors.
 */
type Screens = EbboConfig['screenConfiguration'];

/**
 * The common root of the selectors below. If the texts move within the configuration, this is the
 * line to change.
 */
export const selectScreenConfiguration = (state: RootState): Screens =>
  selectEbboConfig(state).screenConfiguration;

/**
 * Needed where a screen has parts beside its two text groups, such as lists or records. The type
 * parameter keeps the exact screen, so the result has that screen's type and not a union of all.
 */
const group =
  <Name extends keyof Screens>(name: Name) =>
  (state: RootState): Screens[Name] =>
    selectScreenConfiguration(state)[name];

/**
 * Returns the miscellaneous group. The screen has to exist in the configuration: for a missing
 * one, reading the property throws instead of giving undefined.
 */
const texts =
  <Name extends keyof Screens>(name: Name) =>
  (state: RootState): Screens[Name]['miscellaneous'] =>
    selectScreenConfiguration(state)[name].miscellaneous;

/**
 * Works like texts, for the accessibility group. It relies on all screens declaring that group,
 * even if it is empty.
 */
const a11yTexts =
  <Name extends keyof Screens>(name: Name) =>
  (state: RootState): Screens[Name]['accessibility'] =>
    selectScreenConfiguration(state)[name].accessibility;

/**
 * Also gives access to header, which lies outside the two text groups.
 */
export const selectDiscoverScreenConfiguration = group('discoverScreen');
export const selectDiscoverScreenTexts = texts('discoverScreen');
export const selectDiscoverScreenA11yTexts = a11yTexts('discoverScreen');

export const selectGeneralScreenTexts = texts('generalScreen');
export const selectGeneralScreenA11yTexts = a11yTexts('generalScreen');

export const selectMessengerScreenConfiguration = group('messengerScreen');
export const selectMessengerScreenTexts = texts('messengerScreen');
export const selectMessengerScreenA11yTexts = a11yTexts('messengerScreen');

/**
 * The texts of sections and elements are records beside the text groups, so they are reached
 * through this selector and not through the next two.
 */
export const selectSettingsScreenConfiguration = group('settingsScreen');
export const selectSettingsScreenTexts = texts('settingsScreen');
export const selectSettingsScreenA11yTexts = a11yTexts('settingsScreen');

export const selectSendungDetailScreenTexts = texts('sendungDetailScreen');
export const selectSendungDetailScreenA11yTexts = a11yTexts('sendungDetailScreen');

/**
 * Leads to profileItems and avatarActionSheet as well as to the texts.
 */
export const selectMiniProfilScreenConfiguration = group('miniProfilScreen');
export const selectMiniProfilScreenTexts = texts('miniProfilScreen');
export const selectMiniProfilScreenA11yTexts = a11yTexts('miniProfilScreen');

/**
 * The accessibility group of this screen has no keys, so there is no selector for it.
 */
export const selectCastScreenTexts = texts('castScreen');

/**
 * The labels of the menu entries are in sideMenuLabels, which selectSideMenuScreenTexts does not
 * include.
 */
export const selectSideMenuScreenConfiguration = group('sideMenuScreen');
export const selectSideMenuScreenTexts = texts('sideMenuScreen');

export const selectVideoDetailScreenTexts = texts('videoDetailScreen');

export const selectWeatherScreenTexts = texts('weatherScreen');
export const selectWeatherScreenA11yTexts = a11yTexts('weatherScreen');

/**
 * Also carries settingsSections, a list beside the text groups.
 */
export const selectMaxiPlayerScreenConfiguration = group('maxiPlayerScreen');
export const selectMaxiPlayerScreenTexts = texts('maxiPlayerScreen');
export const selectMaxiPlayerScreenA11yTexts = a11yTexts('maxiPlayerScreen');

/**
 * Reads favoritesScreenV2. The configuration also has a favoritesScreen with other keys, and
 * neither of these two selectors touches it.
 */
export const selectFavoritesScreenTextsV2 = texts('favoritesScreenV2');
export const selectFavoritesScreenA11yTextsV2 = a11yTexts('favoritesScreenV2');

export const selectProgrammScreenTexts = texts('programmScreen');

export const selectContactScreenTexts = texts('contactScreen');
export const selectContactScreenA11yTexts = a11yTexts('contactScreen');

export const selectOnboardingScreenTexts = texts('onboardingScreen');
export const selectOnboardingScreenA11yTexts = a11yTexts('onboardingScreen');

export const selectAudioDetailScreenTexts = texts('audioDetailScreen');
export const selectAudioDetailScreenA11yTexts = a11yTexts('audioDetailScreen');

export const selectActionSheetScreenTexts = texts('actionSheetScreen');
export const selectActionSheetScreenA11yTexts = a11yTexts('actionSheetScreen');

export const selectTrafficScreenTexts = texts('trafficScreen');
export const selectTrafficScreenA11yTexts = a11yTexts('trafficScreen');

export const selectSearchScreenTexts = texts('searchScreen');
export const selecSearchScreenA11yTexts = a11yTexts('searchScreen');

/**
 * As with the cast screen, the accessibility group has no keys here.
 */
export const selectPlaylistScreenTexts = texts('playlistScreen');
