/*
 * Holds what the listener enters around the registration for the messenger: checkboxes, the
 * progress of the registration by email, profile fields and an unsent draft. The actions write the
 * slice, and selectors that take the root state read it. Reducers for a single value replace their
 * field, while `updateMailRegistration` and `updateProfileItem` merge a partial record, so a
 * caller sends just what has changed. Immer turns the assignments into a new state, which keeps
 * `initialState` intact for the resets.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type RootState } from '../store';

type MessengerProfileItems = Partial<
  Record<'nickname' | 'mail' | 'place' | 'phone' | 'gender' | 'avatar', string>
>;

/** The step of the registration by email; stored, because the listener leaves the app meanwhile. */
export type MailRegistration = {
  step: 'mail' | 'code' | 'newRequest';
  /** The address to which the last code was sent. */
  address: string;
};

type MessengerProfileState = {
  isPrivacyChecked: boolean;
  isRegisterMethodEMailChecked: boolean;
  isQuasslRegisteredViaMail: boolean;
  /** Saved after the registration. */
  isProfileUpdated: boolean;
  mailRegistration: MailRegistration;
  profileItems: MessengerProfileItems;
  /** The text that the listener hasn't sent yet. */
  draft: string;
};

const initialState: MessengerProfileState = {
  isPrivacyChecked: false,
  isRegisterMethodEMailChecked: false,
  isQuasslRegisteredViaMail: false,
  isProfileUpdated: false,
  mailRegistration: { step: 'mail', address: '' },
  profileItems: { nickname: '' },
  draft: '',
};

export const messengerProfileSlice = createSlice({
  name: 'messengerProfile',
  initialState,
  reducers: {
    updatePrivacyChecked: (state, { payload }: PayloadAction<boolean>) => {
      state.isPrivacyChecked = payload;
    },
    updateRegisterMethodEMailChecked: (state, { payload }: PayloadAction<boolean>) => {
      state.isRegisterMethodEMailChecked = payload;
      // A change of the checkbox in either direction starts the registration by email over: a step
      // such as 'code' becomes 'mail' again and the address is dropped.
      state.mailRegistration = initialState.mailRegistration;
    },
    updateMailRegistration: (state, { payload }: PayloadAction<Partial<MailRegistration>>) => {
      // A payload of { step: 'code' } keeps the address. The merge is shallow, which suffices
      // because both fields are strings.
      Object.assign(state.mailRegistration, payload);
    },
    updateQuasslRegisteredViaMail: (state, { payload }: PayloadAction<boolean>) => {
      state.isQuasslRegisteredViaMail = payload;
    },
    updateProfileUpdated: (state, { payload }: PayloadAction<boolean>) => {
      state.isProfileUpdated = payload;
    },
    updateProfileItem: (state, { payload }: PayloadAction<MessengerProfileItems>) => {
      // A key can be overwritten here but not removed. One that is present with the value
      // undefined overwrites too, so leave out the fields that should stay.
      Object.assign(state.profileItems, payload);
    },
    updateDraft: (state, { payload }: PayloadAction<string>) => {
      state.draft = payload;
    },
    // Replaces the whole slice, so the checkboxes, the email step and the draft go together with
    // the profile fields.
    resetMessengerProfile: () => initialState,
  },
});

export const {
  updatePrivacyChecked,
  updateRegisterMethodEMailChecked,
  updateMailRegistration,
  updateQuasslRegisteredViaMail,
  updateProfileUpdated,
  updateProfileItem,
  updateDraft,
  resetMessengerProfile,
} = messengerProfileSlice.actions;

export const selectMessengerProfile = (state: RootState) => state.messengerProfile;

export const selectHasProfileItems = (state: RootState): boolean =>
  Object.keys(state.messengerProfile.profileItems).length > 0;

export const selectIsPrivacyChecked = (state: RootState) => state.messengerProfile.isPrivacyChecked;

export const selectIsRegisterMethodEMailChecked = (state: RootState) =>
  state.messengerProfile.isRegisterMethodEMailChecked;

export const selectIsQuasslRegisteredViaMail = (state: RootState) =>
  state.messengerProfile.isQuasslRegisteredViaMail;

export const selectIsProfileUpdated = (state: RootState) => state.messengerProfile.isProfileUpdated;

export const selectDraft = (state: RootState) => state.messengerProfile.draft;
