/*
 * Records for each screen which teasers were tracked and clicked and which ids were tracked last.
 * The reducers create a screen's entry when its first event arrives, so screens needn't be
 * registered. Each record has one selector for all screens and one for a single screen, and the
 * latter falls back to a shared empty value.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type RootState } from '../store';

export type TrackedTeaser = {
  uuid: string;
  vPos: number;
  hPos: number;
  teaserType: string;
  teaserContent: string;
  teaserCategory: string;
  numTrackedInSession: number;
};

type TrackingState = {
  /** By screen, then by teaser. */
  trackedTeasers: Record<string, Record<string, TrackedTeaser>>;
  trackedTeaserClicks: Record<string, string[]>;
  lastTrackedTeaserPublishIDs: Record<string, string[]>;
};

const initialState: TrackingState = {
  trackedTeasers: {},
  trackedTeaserClicks: {},
  lastTrackedTeaserPublishIDs: {},
};

/** Which teasers were reported on which screen since the start; never stored. */
export const trackingSlice = createSlice({
  name: 'tracking',
  initialState,
  reducers: {
    trackTeaser: (
      state,
      { payload: { screen, ...teaser } }: PayloadAction<TrackedTeaser & { screen: string }>,
    ) => {
      // A teaser that is tracked again replaces its former record. Nothing is counted here, so the
      // caller has to pass the new `numTrackedInSession`.
      (state.trackedTeasers[screen] ??= {})[teaser.uuid] = teaser;
    },
    trackTeaserClick: (
      state,
      { payload: { screen, uuid } }: PayloadAction<{ screen: string; uuid: string }>,
    ) => {
      // Appends without a check, so a teaser that was clicked twice is listed twice.
      (state.trackedTeaserClicks[screen] ??= []).push(uuid);
    },
    setLastTrackedTeaserIDs: (
      state,
      { payload: { screen, uuids } }: PayloadAction<{ screen: string; uuids: string[] }>,
    ) => {
      // Replaces the former ids of the screen, whereas the clicks add up.
      state.lastTrackedTeaserPublishIDs[screen] = uuids;
    },
  },
});

export const { trackTeaser, trackTeaserClick, setLastTrackedTeaserIDs } = trackingSlice.actions;

/**
 * Shared constants, because a new object on each call would look like a change to readers that
 * compare references. They are frozen, as the screens without data all get the same one.
 */
const NO_TEASERS: Readonly<Record<string, TrackedTeaser>> = Object.freeze({});
const NO_IDS: readonly string[] = Object.freeze([]);

export const selectTrackedTeasers = (state: RootState) => state.tracking.trackedTeasers;

export const selectTrackedTeaserClicks = (state: RootState) => state.tracking.trackedTeaserClicks;

export const selectLastTrackedTeaserIDs = (state: RootState) =>
  state.tracking.lastTrackedTeaserPublishIDs;

export const selectTrackedScreenTeasers = (state: RootState, screen: string) =>
  selectTrackedTeasers(state)[screen] ?? NO_TEASERS;

export const selectTrackedScreenTeaserClicks = (state: RootState, screen: string) =>
  selectTrackedTeaserClicks(state)[screen] ?? NO_IDS;

export const selectLastTrackedScreenTeaserIDs = (state: RootState, screen: string) =>
  selectLastTrackedTeaserIDs(state)[screen] ?? NO_IDS;
