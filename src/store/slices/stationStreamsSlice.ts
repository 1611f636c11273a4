/*
 * Remembers which live stream is selected and whether regional streams exist and are in use. Each
 * setter writes its own field and doesn't adjust the others, so a caller whose change concerns
 * several fields has to dispatch an action for each. `hasRegionalStream` has a second source: it
 * is also derived from configuration updates that carry settings.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { type RootState } from '../store';

type StationStreamsState = {
  selectedStreamUuid: string | null;
  /** The station offers regional live streams. */
  hasRegionalStream: boolean;
  /** The listener picked one of them. */
  hasSelectedRegionalStream: boolean;
};

const initialState: StationStreamsState = {
  selectedStreamUuid: null,
  hasRegionalStream: false,
  hasSelectedRegionalStream: false,
};

export const stationStreamsSlice = createSlice({
  name: 'stationStreams',
  initialState,
  reducers: {
    setSelectedStreamUuid: (state, { payload }: PayloadAction<string | null>) => {
      state.selectedStreamUuid = payload;
    },
    setHasRegionalStream: (state, { payload }: PayloadAction<boolean>) => {
      state.hasRegionalStream = payload;
    },
    setHasSelectedRegionalStream: (state, { payload }: PayloadAction<boolean>) => {
      state.hasSelectedRegionalStream = payload;
    },
  },
  extraReducers: (builder) =>
    // The station may add or remove its regions while the app runs.
    builder.addCase(updateEbboConfig, (state, { payload: { settingsConfiguration } }) => {
      // An update without settings says nothing about the regions, so the last known value stays.
      if (!settingsConfiguration) return;
      // `settingsElements` has to be there whenever `settingsConfiguration` is, because
      // destructuring undefined throws.
      const { REGIONALLIVESTREAMS } = settingsConfiguration.settingsElements;
      // Only the presence counts: a truthy element gives true, a missing one false.
      state.hasRegionalStream = Boolean(REGIONALLIVESTREAMS);
    }),
});

export const { setSelectedStreamUuid, setHasRegionalStream, setHasSelectedRegionalStream } =
  stationStreamsSlice.actions;

export const selectSelectedStreamUuid = (state: RootState) =>
  state.stationStreams.selectedStreamUuid;

export const selectHasRegionalStream = (state: RootState) => state.stationStreams.hasRegionalStream;

export const selectRegionalStreamSelected = (state: RootState) =>
  state.stationStreams.hasSelectedRegionalStream;
