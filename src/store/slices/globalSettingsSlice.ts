/*
 * Holds settings and small records that belong to no single feature, such as the text size, the
 * seen introduction slides and the sorting of audios. Most actions replace one field as a whole,
 * so their callers pass the complete new value. The contact form and the audio filter are the
 * exceptions: their actions change single properties and keep the rest.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type RootState } from '../store';

/** A slide of the introduction that the listener has seen. */
type SeenSlide = {
  img: string;
  headline: string;
  text: string;
  a11yText?: string;
  visible: boolean;
};

export type AudioSortFilter = {
  filterMethod: 'allAudios' | 'downloaded' | 'lastChance';
  filterReverse: boolean;
};

type InAppReview = { version: string; loadCount: number };
type AkkuOpt = { storedAppVersion: string; isBatteryOptShowed: boolean };

/**
 * A stored state is laid over this one field by field, but not deeper. A new field at this level
 * gets its initial value after an update, whereas a new property inside `inAppReview` or `akkuOpt`
 * is missing from states stored earlier.
 */
type GlobalSettingsState = {
  textFactor: number;
  showSoccerContent: boolean;
  /** An empty list shows the introduction again. */
  onboardingSlides: SeenSlide[];
  /** Counts the starts of one app version. */
  inAppReview: InAppReview;
  akkuOpt: AkkuOpt;
  /** The name and address from the contact form, saved for the next message. */
  persistedForm: Record<string, unknown>;
  audioSortFilter: AudioSortFilter;
};

const initialState: GlobalSettingsState = {
  textFactor: 1,
  showSoccerContent: false,
  onboardingSlides: [],
  inAppReview: { version: '-1', loadCount: 0 },
  akkuOpt: { storedAppVersion: '-1', isBatteryOptShowed: false },
  persistedForm: {},
  audioSortFilter: { filterMethod: 'allAudios', filterReverse: true },
};

export const globalSettingsSlice = createSlice({
  name: 'globalSettings',
  initialState,
  reducers: {
    setTextFactor: (state, { payload }: PayloadAction<number>) => {
      // No range is checked here, so limits are up to the caller.
      state.textFactor = payload;
    },
    setShowSoccerContent: (state, { payload }: PayloadAction<boolean>) => {
      state.showSoccerContent = payload;
    },
    setOnboardingSlides: (state, { payload }: PayloadAction<SeenSlide[]>) => {
      state.onboardingSlides = payload;
    },
    setInAppReview: (state, { payload }: PayloadAction<InAppReview>) => {
      // Nothing is counted here: the caller passes the raised `loadCount` together with its
      // version.
      state.inAppReview = payload;
    },
    setAkkuOpt: (state, { payload }: PayloadAction<AkkuOpt>) => {
      state.akkuOpt = payload;
    },
    setPersistedForm: (
      state,
      { payload: { property, value } }: PayloadAction<{ property: string; value: unknown }>,
    ) => {
      // One property per action; the others keep their values. An `undefined` value leaves the key
      // in place.
      state.persistedForm[property] = value;
    },
    // Takes a part of the filter. The nested draft must be changed through its properties, as
    // below, because assigning to the local name would not reach the state.
    setAudioSortFilter: (
      { audioSortFilter },
      { payload: { filterMethod, filterReverse } }: PayloadAction<Partial<AudioSortFilter>>,
    ) => {
      // A truth test is enough, since none of the three methods is an empty string.
      if (filterMethod) audioSortFilter.filterMethod = filterMethod;
      // Here false is a real choice, so only `undefined` means "not given": `{ filterReverse:
      // false }` turns the initial true into false and leaves "allAudios" alone.
      if (filterReverse !== undefined) audioSortFilter.filterReverse = filterReverse;
    },
  },
});

export const {
  setTextFactor,
  setShowSoccerContent,
  setOnboardingSlides,
  setInAppReview,
  setAkkuOpt,
  setPersistedForm,
  setAudioSortFilter,
} = globalSettingsSlice.actions;

export const getTextFactor = (state: RootState) => state.globalSettings.textFactor;

export const getOnboardingSlides = (state: RootState) => state.globalSettings.onboardingSlides;

/**
 * Returns the stored object itself, so a component draws again only after one of the two
 * properties has changed.
 */
export const audioSortFilter = (state: RootState) => state.globalSettings.audioSortFilter;
