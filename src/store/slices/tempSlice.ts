/*
 * Collects the short-lived state of the app, such as the text to copy, running downloads, the
 * sleep timer and the context of the messenger. The messenger part has a rule across fields: a
 * hand-off and a form exclude each other, so setting one clears the other. A form then advances
 * with `quasslFormNextMessage` until it has passed its last step, and `selectQuasslFormStep` gives
 * the current one. Downloads are filed under the uuid of the audio but can also be removed by
 * their job.
 */
import { type ReplyOption } from '@radio/messenger';
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NavigationState } from '@react-navigation/native';
import { type RootState } from '../store';

/**
 * Filed under the uuid of the audio, so an audio has at most one entry. Its mere presence means
 * that the download is running.
 */
export type DownloadProgressEntry = {
  /** 0 to 1 */
  progress: number;
  /**
   * The second way to the entry, for callers that know the job but not the audio.
   */
  jobId: number;
};

/** The document from which the listener opened the messenger; the next message refers to it. */
export type MessengerHandOffContext = {
  initialMessages?: string[];
  labels?: string[];
  media?: { type?: string; url?: string; title?: string; imageUrl?: string };
};

export type FormDialogMessage = {
  text: string;
  fieldType: string;
  /** Only for questions; empty if the listener types the answer. */
  replyOptions?: ReplyOption[];
  /** Only for questions; counted from 1. */
  questionNumber?: number;
  /** "2 von 5" */
  secondaryText?: string;
};

/** The station's messages up to its next question. */
export type FormDialogStep = {
  messages: FormDialogMessage[];
  stepNumber?: number;
  /**
   * Not consulted by `quasslFormNextMessage`, which goes by the length of `steps`.
   */
  isLastStep?: boolean;
  /** False for closing messages that need no answer. */
  sendToServer?: boolean;
};

/** A running form of the messenger. */
export type FormContext = {
  formId?: string;
  topic?: string;
  steps: FormDialogStep[];
  /**
   * Index into `steps`, counted from 0, unlike `questionNumber`.
   */
  currentStep: number;
  /** The form was just opened. */
  startDialog?: boolean;
};

type TempState = {
  stringToCopy: string;
  /** Messages whose file could not be sent. */
  messengerErrorConversations: string[];
  /** Milliseconds since 1970; with 0 the player isn't destroyed. */
  destroyTrackPlayerAfterTimeStamp: number;
  downloadProgress: Record<string, DownloadProgressEntry>;
  lastStateBeforeSideMenu?: NavigationState;
  /**
   * Undefined while no timer is set.
   */
  sleeptimerEndTimestamp?: number;
  quasslContext?: MessengerHandOffContext;
  quasslFormContext?: FormContext;
  selectedPlaylist?: string;
  selectedPlaylistDayDiff?: string;
  isScreenReaderEnabled: boolean;
};

/**
 * `quasslContext` starts as an empty record but is undefined after a reset or once a form was
 * opened, so readers have to cope with both.
 */
const initialState: TempState = {
  stringToCopy: '',
  messengerErrorConversations: [],
  destroyTrackPlayerAfterTimeStamp: 0,
  downloadProgress: {},
  quasslContext: {},
  isScreenReaderEnabled: false,
};

/** State that is lost when the app ends; never stored. */
export const tempSlice = createSlice({
  name: 'temp',
  initialState,
  reducers: {
    displayCopyContextMenu: (state, { payload }: PayloadAction<{ string: string }>) => {
      state.stringToCopy = payload.string;
    },
    hideCopyContextMenu: (state) => {
      state.stringToCopy = '';
    },
    updateMessengerErrorConversations: (state, { payload }: PayloadAction<string[]>) => {
      state.messengerErrorConversations = payload;
    },
    setDestroyTrackPlayerAfterTimeStamp: (state, { payload }: PayloadAction<number>) => {
      state.destroyTrackPlayerAfterTimeStamp = payload;
    },
    updateDownloadProgress: (
      state,
      {
        payload: { uuid, progress, jobId },
      }: PayloadAction<DownloadProgressEntry & { uuid: string }>,
    ) => {
      // Replaces the whole entry, so each report must repeat the `jobId`; otherwise the entry
      // could no longer be found by its job.
      state.downloadProgress[uuid] = { progress, jobId };
    },
    removeDownloadProgress: (state, { payload }: PayloadAction<{ uuid: string }>) => {
      // The key itself has to go, because `isAudioDownloading` is true for an existing entry, even
      // one with the progress 1.
      delete state.downloadProgress[payload.uuid];
    },
    removeDownloadProgressWithJobId: (state, { payload }: PayloadAction<{ jobId: number }>) => {
      // The record is keyed by uuid, so the job has to be searched for. With { a: { progress: 0.5,
      // jobId: 7 } }, job 7 finds the pair whose first element is 'a', the key to delete.
      const found = Object.entries(state.downloadProgress).find(
        ([, { jobId }]) => jobId === payload.jobId,
      );
      if (found) delete state.downloadProgress[found[0]];
    },
    // Returns a copy with the new field instead of writing to the draft. Don't add an assignment
    // to `state` here, because Immer throws if a reducer changes the draft and returns another
    // value as well.
    saveLastStateBeforeSideMenu: (
      state,
      { payload }: PayloadAction<NavigationState | undefined>,
    ) => ({ ...state, lastStateBeforeSideMenu: payload }),
    setSleeptimerEndTimestamp: (state, { payload }: PayloadAction<number>) => {
      state.sleeptimerEndTimestamp = payload;
    },
    resetSleeptimerEndTimestamp: (state) => {
      state.sleeptimerEndTimestamp = undefined;
    },
    setQuasslContext: (state, { payload }: PayloadAction<MessengerHandOffContext>) => {
      state.quasslContext = payload;
      // Ends a form that is still running; otherwise the messenger would have two contexts at
      // once.
      state.quasslFormContext = undefined;
    },
    /** Call this after sending the message, because the next one has a different context. */
    resetQuasslContext: (state) => {
      state.quasslContext = undefined;
    },
    setQuasslFormContext: (state, { payload }: PayloadAction<FormContext>) => {
      state.quasslFormContext = payload;
      // The counterpart of `setQuasslContext`: a waiting hand-off is dropped when a form opens.
      state.quasslContext = undefined;
    },
    /** Goes to the next step, or ends the dialogue after the last one. */
    quasslFormNextMessage: (state) => {
      const form = state.quasslFormContext;
      // After the end of the form a further call finds nothing to advance and leaves the state
      // unchanged.
      if (!form) return;
      // With three steps the index goes 0, 1, 2; then 2 < 2 is false and the form is removed. An
      // empty `steps` ends at the first call, since 0 < -1 is false.
      if (form.currentStep < form.steps.length - 1) form.currentStep += 1;
      else state.quasslFormContext = undefined;
    },
    resetQuasslFormContext: (state) => {
      state.quasslFormContext = undefined;
    },
    setStartDialog: (state, { payload }: PayloadAction<boolean>) => {
      // Without a form the action is ignored, as there is no dialogue to mark.
      if (state.quasslFormContext) state.quasslFormContext.startDialog = payload;
    },
    setSelectedPlaylist: (state, { payload }: PayloadAction<string | undefined>) => {
      state.selectedPlaylist = payload;
    },
    setSelectedPlaylistDayDiff: (state, { payload }: PayloadAction<string | undefined>) => {
      state.selectedPlaylistDayDiff = payload;
    },
    setIsScreenReaderEnabled: (state, { payload }: PayloadAction<boolean>) => {
      state.isScreenReaderEnabled = payload;
    },
  },
});

export const {
  displayCopyContextMenu,
  hideCopyContextMenu,
  updateMessengerErrorConversations,
  setDestroyTrackPlayerAfterTimeStamp,
  updateDownloadProgress,
  removeDownloadProgress,
  removeDownloadProgressWithJobId,
  saveLastStateBeforeSideMenu,
  setSleeptimerEndTimestamp,
  resetSleeptimerEndTimestamp,
  setQuasslContext,
  resetQuasslContext,
  setQuasslFormContext,
  quasslFormNextMessage,
  resetQuasslFormContext,
  setStartDialog,
  setSelectedPlaylist,
  setSelectedPlaylistDayDiff,
  setIsScreenReaderEnabled,
} = tempSlice.actions;

export const selectStringToCopy = (state: RootState) => state.temp.stringToCopy;

/**
 * Checks for the entry and not for its progress, because a download that has just begun may be at
 * 0.
 */
export const isAudioDownloading = (state: RootState, uuid: string): boolean =>
  state.temp.downloadProgress[uuid] !== undefined;

/**
 * Gives 0 both for a download at its start and for an audio without one; `isAudioDownloading`
 * tells them apart.
 */
export const downloadProgress = (state: RootState, uuid: string): number =>
  state.temp.downloadProgress[uuid]?.progress ?? 0;

export const selectSleeptimerEndTimestamp = (state: RootState) => state.temp.sleeptimerEndTimestamp;

export const selectLastStateBeforeSideMenu = (state: RootState) =>
  state.temp.lastStateBeforeSideMenu;

export const selectQuasslContext = (state: RootState) => state.temp.quasslContext;

export const selectQuasslFormContext = (state: RootState) => state.temp.quasslFormContext;

/**
 * Memoised, because it builds an object: otherwise each call would return a new reference, and a
 * component that compares references would render after unrelated changes. It is computed again
 * when the form object changes, as it does with each step. Without a form both fields are
 * undefined.
 */
export const selectQuasslFormStep = createSelector(selectQuasslFormContext, (form) => ({
  step: form?.steps[form.currentStep],
  index: form?.currentStep,
}));

export const selectSelectedPlaylist = (state: RootState) => state.temp.selectedPlaylist;

export const selectSelectedPlaylistDayDiff = (state: RootState) =>
  state.temp.selectedPlaylistDayDiff;

export const selectIsScreenReaderEnabled = (state: RootState) => state.temp.isScreenReaderEnabled;
