import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { getLocalEbboConfig } from './localProfile';
import { type EbboConfig } from './types';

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
});

export const { updateEbboConfig } = ebboConfigSlice.actions;
