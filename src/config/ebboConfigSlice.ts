import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import { getLocalEbboConfig } from './localProfile';
import { type EbboConfig } from './types';

/** The order of the fields counts too: introduction and settings show their parts in it. */
const isSame = (one: unknown, other: unknown): boolean =>
  JSON.stringify(one) === JSON.stringify(other);

export const ebboConfigSlice = createSlice({
  name: 'ebboConfig',
  initialState: getLocalEbboConfig(),
  reducers: {
    /**
     * Replaces whole sections; sections that the payload doesn't contain stay unchanged. So do equal
     * ones: the document is loaded on each return to the app, and a new copy would redraw every page.
     */
    updateEbboConfig: (state, { payload }: PayloadAction<Partial<EbboConfig>>) => {
      const held: Record<string, unknown> = original(state) ?? {};
      for (const [name, section] of Object.entries(payload)) {
        if (!isSame(section, held[name])) Object.assign(state, { [name]: section });
      }
    },
  },
});

export const { updateEbboConfig } = ebboConfigSlice.actions;
