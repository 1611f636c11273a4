/*
 * Keeps the records about subscribed programmes and push messages: which programmes have news,
 * which version of each is known, which removals are still open and which kinds of push are
 * switched on. The reducers for the two uuid lists add without duplicates and remove by value, so
 * repeating an action doesn't change the contents. The other reducers overwrite their field with
 * the payload. Nothing here contacts the push service; the slice just records what callers report.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type RootState } from '../store';

export type PushToken = { os: string; token: string };

/**
 * An entry of `lastModifiedCache`. Both versions may be a string or a number, so bring them to one
 * form before comparing them: '5' === 5 is false.
 */
export type ProgrammeRecord = {
  uuid: string;
  lastModified?: string | number;
  /** The version that the listener has seen on the programme's own page. */
  seen?: string | number;
};

type SubscriptionsState = {
  /** Subscribed programmes with episodes that the listener hasn't seen. */
  updatedSendungen: string[];
  lastModifiedCache: ProgrammeRecord[];
  /** Unsubscribed programmes that the push service doesn't know about yet. */
  undroppedSendungen: string[];
  pushForAbosActive: boolean;
  pushForMessengerActive: boolean;
  pushForMultiActive: boolean;
  /**
   * Separate from the three switches above, which already start as true while this is still false.
   */
  pushSettingsInitialized: boolean;
  pushAndroidPermissionAsked: boolean;
  /** Empty if the device isn't registered. */
  pushToken: PushToken;
};

const initialState: SubscriptionsState = {
  updatedSendungen: [],
  lastModifiedCache: [],
  undroppedSendungen: [],
  pushForAbosActive: true,
  pushForMessengerActive: true,
  pushForMultiActive: true,
  pushSettingsInitialized: false,
  pushAndroidPermissionAsked: false,
  pushToken: { os: '', token: '' },
};

export const subscriptionsSlice = createSlice({
  name: 'subscriptions',
  initialState,
  reducers: {
    addUpdatedSendung: (state, { payload }: PayloadAction<string>) => {
      // Without this check a second update of the same programme would list it twice, and the
      // length of the list would no longer be the number of programmes.
      if (!state.updatedSendungen.includes(payload)) state.updatedSendungen.push(payload);
    },
    removeUpdatedSendung: (state, { payload }: PayloadAction<string>) => {
      // `filter` makes a new array even if the uuid isn't in the list, so readers that compare
      // references see a change in that case too.
      state.updatedSendungen = state.updatedSendungen.filter((uuid) => uuid !== payload);
    },
    updateLastModifiedCache: (state, { payload }: PayloadAction<ProgrammeRecord[]>) => {
      // Replaces the whole cache, so the payload must also contain the records that stay as they
      // are.
      state.lastModifiedCache = payload;
    },
    addUndroppedSendung: (state, { payload }: PayloadAction<string>) => {
      if (!state.undroppedSendungen.includes(payload)) state.undroppedSendungen.push(payload);
    },
    removeUndroppedSendungen: (state, { payload }: PayloadAction<string[]>) => {
      // Removes just the named programmes: ['a', 'b', 'c'] with the payload ['a', 'c'] leaves
      // ['b']. One that was added in the meantime therefore stays until a later call names it.
      state.undroppedSendungen = state.undroppedSendungen.filter((uuid) => !payload.includes(uuid));
    },
    updatePushForAbosState: (state, { payload }: PayloadAction<boolean>) => {
      state.pushForAbosActive = payload;
    },
    updatePushForMessengerState: (state, { payload }: PayloadAction<boolean>) => {
      state.pushForMessengerActive = payload;
    },
    updatePushForMultiState: (state, { payload }: PayloadAction<boolean>) => {
      state.pushForMultiActive = payload;
    },
    updatePushSettingsInitialized: (state, { payload }: PayloadAction<boolean>) => {
      state.pushSettingsInitialized = payload;
    },
    updatePushAndroidPermissionAsked: (state, { payload }: PayloadAction<boolean>) => {
      state.pushAndroidPermissionAsked = payload;
    },
    setPushToken: (state, { payload }: PayloadAction<PushToken>) => {
      // Both fields are replaced together, so a token can't end up next to the `os` of another
      // one.
      state.pushToken = payload;
    },
  },
});

export const {
  addUpdatedSendung,
  removeUpdatedSendung,
  updateLastModifiedCache,
  addUndroppedSendung,
  removeUndroppedSendungen,
  updatePushForAbosState,
  updatePushForMessengerState,
  updatePushForMultiState,
  updatePushSettingsInitialized,
  updatePushAndroidPermissionAsked,
  setPushToken,
} = subscriptionsSlice.actions;

export const selectSubscriptions = (state: RootState) => state.subscriptions;

export const updatedProgrammesList = (state: RootState) => state.subscriptions.updatedSendungen;

export const isPushForAbosActive = (state: RootState) => state.subscriptions.pushForAbosActive;

export const isPushForMessengerActive = (state: RootState) =>
  state.subscriptions.pushForMessengerActive;

export const isPushForMultiActive = (state: RootState) => state.subscriptions.pushForMultiActive;
