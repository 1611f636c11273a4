/*
 * Keeps the resume positions of played tracks and the uuid of the track that was played last. Both
 * reducers replace their part of the state as a whole, so the caller passes the complete new list
 * and not a single entry. `getLastPlayedTrackHistory` joins the two parts: it takes the remembered
 * uuid and looks up its entry in the list.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type CDSDocument } from '@/api/model';
import { type RootState } from '../store';

export interface PlayHistoryEntry {
  item?: CDSDocument;
  /** The track's id, the key of the history. */
  id: string;
  /** 0 to 1 */
  progress: number;
  /** Seconds, like every field below. */
  duration: number;
  position: number;
  type: 'audio' | 'video';
  progressDuration?: number;
  progressRestDuration?: number;
}

type LastPlayedTrack = { uuid: string | null };

type PlayerHistoryState = {
  /** Resume positions, newest first. The player limits the list and removes duplicates. */
  items: PlayHistoryEntry[];
  lastPlayedTrack: LastPlayedTrack;
};

const initialState: PlayerHistoryState = { items: [], lastPlayedTrack: { uuid: null } };

export const playerHistorySlice = createSlice({
  name: 'playerHistory',
  initialState,
  reducers: {
    updateHistory: (state, { payload }: PayloadAction<{ history: PlayHistoryEntry[] }>) => ({
      ...state,
      items: payload.history,
    }),
    updateLastPlayedTrack: (state, { payload }: PayloadAction<LastPlayedTrack>) => ({
      ...state,
      lastPlayedTrack: { ...payload },
    }),
  },
});

export const { updateHistory, updateLastPlayedTrack } = playerHistorySlice.actions;

export const getLastPlayedTrack = (state: RootState) => state.playerHistory.lastPlayedTrack;

/**
 * `find` stops at the first match, so with the newest entry in front the newer of two equal ids
 * would win. Undefined means that no position is stored for the track.
 */
export const selectTrackFromHistory = (
  state: RootState,
  trackId: string,
): PlayHistoryEntry | undefined => state.playerHistory.items.find(({ id }) => id === trackId);

/**
 * The uuid is null until a track has been recorded, but the lookup takes a string.
 */
export const getLastPlayedTrackHistory = (state: RootState) =>
  selectTrackFromHistory(state, getLastPlayedTrack(state).uuid ?? '');

export const selectLastPlayedTrackHistory = getLastPlayedTrackHistory;

/** The last played episode of a programme. */
export const getLastPlayedTrackOfSenderreihe = (
  state: RootState,
  programmeUuid: string,
): PlayHistoryEntry | undefined =>
  state.playerHistory.items.find(({ item }) => item?.sophoraSendereiheUuid === programmeUuid);
