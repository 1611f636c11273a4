/*
 * Holds a search query and a throttling flag, which one action sets together; the other fields
 * keep their initial values.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type RootState } from '../store';

const initialState = {
  query: '',
  categoryAmount: 0,
  numFound: 0,
  isLoading: false,
  isThrottling: false,
};

/** Kept because stored states contain it; the search screens have their own state. */
export const searchSlice = createSlice({
  name: 'search',
  initialState,
  reducers: {
    setSearchQuery: (
      state,
      { payload }: PayloadAction<{ query: string; isThrottling: boolean }>,
    ) => {
      state.query = payload.query;
      state.isThrottling = payload.isThrottling;
    },
  },
});

export const { setSearchQuery } = searchSlice.actions;

/**
 * The root state has this slice under `searchReducer`, not under the slice's own name.
 */
export const getSearchQuery = (state: RootState) => state.searchReducer.query;
