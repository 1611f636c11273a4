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
    /** Replaces whole sections; sections that the payload doesn't contain stay unchanged. */
    updateEbboConfig: (state, { payload }: PayloadAction<Partial<EbboConfig>>): EbboConfig => ({
      ...(state as EbboConfig),
      ...payload,
    }),
  },
  extraReducers: (builder) =>
    // An older version may have stored a configuration with which this version can't start.
    builder.addCase(REHYDRATE, (state, { payload }: Restored): EbboConfig => ({
      ...(state as EbboConfig),
      ...completeConfig(payload?.ebboConfig ?? {}),
    })),
});

export const { updateEbboConfig } = ebboConfigSlice.actions;
