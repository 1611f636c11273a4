import { createSelector } from '@reduxjs/toolkit';
import { selectMiniProfilScreenConfiguration } from '@/config/screenSelectors';
import { selectProfileConfiguration } from '@/config/selectors';
import { type ProfileItemConfig, type ProfileItemTexts } from '@/config/types';

/** A field of the profile with its texts. */
export type ProfileFieldConfig = ProfileItemConfig & Partial<ProfileItemTexts>;

/** The station's fields in its own order. */
export const selectProfileListItems = createSelector(
  [selectProfileConfiguration, selectMiniProfilScreenConfiguration],
  ({ profileItems }, texts): ProfileFieldConfig[] =>
    profileItems.map((item) => ({ ...item, ...texts.profileItems[item.name] })),
);
