import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';
import { completeConfig } from './completeConfig';
import { getLocalEbboConfig } from './localProfile';
import { type EbboConfig } from './types';

type Restored = { type: string; payload?: { ebboConfig?: object } };

export const ebboConfigSlice = createSlice({
  name: 'ebboConfig',
  initialState: getLocalEbboConfig(),
  reducers: {
    /** A section in the payload replaces the held one whole; what it lacks stays. */
    updateEbboConfig: (state, { payload }: PayloadAction<Partial<EbboConfig>>): EbboConfig => ({
      ...(state as EbboConfig),
      ...payload,
    }),
  },
  extraReducers: (builder) =>
    // An earlier version may have stored what would keep this one from starting.
    builder.addCase(REHYDRATE, (state, { payload }: Restored): EbboConfig => ({
      ...(state as EbboConfig),
      ...completeConfig(payload?.ebboConfig ?? {}),
    })),
});

export const { updateEbboConfig } = ebboConfigSlice.actions;
