/*
 * Tracks the registered video players and the item in the overlay. A player is entered with
 * `addVideoPlayer`, reports through `setVideoPlaybackState` and is taken out with
 * `removeVideoPlayer`. The reports feed two different answers: `playingInstanceId` names the video
 * that started last, while `isOnePlaying` tells whether at least one instance is playing.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type RootState } from '../store';

/** The video in the overlay; without `source` the overlay is closed. */
export interface HeadlessVideoItem {
  source?: { uri: string };
  metaData?: {
    allowLandscape?: boolean;
    isLiveStream?: boolean;
    title?: string;
    previewImageUrl?: string;
    /** Seconds. */
    seek?: number;
    externalId?: string;
  };
  subtitles?: { vtt?: string }[];
}

type VideoPlayerInstance = {
  instanceId?: string;
  groupId?: string;
  /** "stopped", "playing" or another state of the player. */
  playbackState?: string;
};

type VideoPlayerRegistryState = {
  headless: HeadlessVideoItem;
  instances: Record<string, VideoPlayerInstance>;
  playingInstanceId?: string;
  playingGroupId?: string;
  isOnePlaying?: boolean;
};

const initialState: VideoPlayerRegistryState = { headless: {}, instances: {} };

/**
 * Looks through the instances instead of at `playingInstanceId`, because that holds a single id
 * while several videos may be playing.
 */
const isAnyPlaying = ({ instances }: VideoPlayerRegistryState): boolean =>
  Object.values(instances).some(({ playbackState }) => playbackState === 'playing');

export const videoPlayerRegistrySlice = createSlice({
  name: 'videoPlayerRegistry',
  initialState,
  reducers: {
    setHeadlessPlayerItem: (state, { payload }: PayloadAction<HeadlessVideoItem>) => {
      state.headless = payload;
    },
    addVideoPlayer: (
      state,
      { payload }: PayloadAction<VideoPlayerInstance & { instanceId: string }>,
    ) => {
      // `playbackState` comes after the spread, so the entry starts as stopped whatever the
      // payload says.
      state.instances[payload.instanceId] = { ...payload, playbackState: 'stopped' };
    },
    removeVideoPlayer: (state, { payload }: PayloadAction<{ instanceId: string }>) => {
      delete state.instances[payload.instanceId];
      state.isOnePlaying = isAnyPlaying(state);
    },
    setVideoPlaybackState: (
      state,
      {
        payload: { instanceId, playbackState },
      }: PayloadAction<{ instanceId: string; playbackState: string }>,
    ) => {
      // Spreading undefined adds nothing, so a report for an unknown id creates an entry instead
      // of throwing.
      const instance = { ...state.instances[instanceId], playbackState };
      state.instances[instanceId] = instance;
      if (playbackState === 'playing') {
        state.playingInstanceId = instanceId;
        if (instance.groupId) state.playingGroupId = instance.groupId;
      } else if (state.playingInstanceId === instanceId) {
        // Reached only by the instance that is recorded as playing. If `b` starts and `a` pauses
        // afterwards, the report of `a` doesn't erase `b`.
        state.playingInstanceId = undefined;
        state.playingGroupId = undefined;
      }
      // Has to come after the write to `instances`, because it counts the new playback state.
      state.isOnePlaying = isAnyPlaying(state);
    },
  },
});

export const { setHeadlessPlayerItem, addVideoPlayer, removeVideoPlayer, setVideoPlaybackState } =
  videoPlayerRegistrySlice.actions;

export const selectHeadlessState = (state: RootState) => state.videoPlayerRegistry.headless;
