/*
 * Holds the listener's favourites as lists of uuids and the downloads as whole documents with
 * their file paths. Components change them through the exported actions and read them through the
 * selectors, which take the root state. Favourites and downloads are independent here: removing
 * one leaves the other in place. The slice also keeps two records of an older form, which
 * `migrateFavorites` converts.
 */
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type CDSDocument } from '@/api/model';
import { type RootState } from '../store';

export type OfflineAudioEntry = {
  item: CDSDocument;
  /**
   * `migrateFavorites` builds the same structure from older documents, so a change here concerns
   * that function too.
   */
  meta: {
    /** Bytes; 0 if the size is unknown. */
    downloadSize: number;
    offlinePathAudio?: string;
    /** Empty if only the audio could be loaded. */
    offlinePathArtwork?: string;
    offlinePathArtworkTeaserAufmacher?: string;
  };
};

type FavoritesState = {
  /**
   * In the order of adding, with the newest at the end.
   */
  favoriteAudioUuids: string[];
  favoriteSendungenUuids: string[];
  /**
   * The key is the uuid of the entry's `item`; the other reducers and the selectors find a
   * download by it.
   */
  offlineAudios: Record<string, OfflineAudioEntry>;
  /** Older form, emptied when a stored state is restored. */
  audios: Record<string, unknown>;
  /**
   * Must stay empty, like `audios`: a single entry in either makes `migrateFavorites` rebuild the
   * uuid lists and the downloads from these two records at the next restore.
   */
  programs: Record<string, unknown>;
};

const initialState: FavoritesState = {
  favoriteAudioUuids: [],
  favoriteSendungenUuids: [],
  offlineAudios: {},
  audios: {},
  programs: {},
};

/**
 * Drops every copy of the uuid. As the add actions push without looking for duplicates, one
 * deletion also clears a uuid that was added twice.
 */
const without = (uuids: readonly string[], removed: string) =>
  uuids.filter((uuid) => uuid !== removed);

export const favoritesSlice = createSlice({
  name: 'favorites',
  initialState,
  reducers: {
    addAudioToFavorites: (state, { payload }: PayloadAction<string>) => {
      state.favoriteAudioUuids.push(payload);
    },
    deleteAudioFromFavorites: (state, { payload }: PayloadAction<string>) => {
      state.favoriteAudioUuids = without(state.favoriteAudioUuids, payload);
    },
    addSendungToFavorites: (state, { payload }: PayloadAction<string>) => {
      state.favoriteSendungenUuids.push(payload);
    },
    deleteSendungFromFavorites: (state, { payload }: PayloadAction<string>) => {
      state.favoriteSendungenUuids = without(state.favoriteSendungenUuids, payload);
    },
    setOfflineAudio: (state, { payload }: PayloadAction<OfflineAudioEntry>) => {
      const { uuid } = payload.item;
      // A document without a uuid has no key to be stored under, so the state stays as it is. A
      // second download with the same uuid replaces the first entry, including its `meta`.
      return uuid
        ? { ...state, offlineAudios: { ...state.offlineAudios, [uuid]: payload } }
        : state;
    },
    deleteOfflineAudio: (state, { payload }: PayloadAction<string>) => {
      // Removes only the entry; the files that its paths name are not touched here.
      delete state.offlineAudios[payload];
    },
    addAudioDownloadSize: (
      state,
      { payload: { uuid, value } }: PayloadAction<{ uuid: string; value: number }>,
    ) => {
      const entry = state.offlineAudios[uuid];
      // The entry may be gone by the time a size arrives; then nothing is stored, and no partial
      // entry without an `item` comes into being.
      if (entry) entry.meta.downloadSize = value;
    },
  },
});

export const {
  addAudioToFavorites,
  deleteAudioFromFavorites,
  addSendungToFavorites,
  deleteSendungFromFavorites,
  setOfflineAudio,
  deleteOfflineAudio,
  addAudioDownloadSize,
} = favoritesSlice.actions;

export const getAllFavoriteAudioUuids = (state: RootState) => state.favorites.favoriteAudioUuids;

export const isAudioFavorite = (state: RootState, uuid: string): boolean =>
  getAllFavoriteAudioUuids(state).includes(uuid);

export const getAllFavoriteSendungUuids = (state: RootState) =>
  state.favorites.favoriteSendungenUuids;

export const isSendungFavorite = (state: RootState, uuid: string): boolean =>
  getAllFavoriteSendungUuids(state).includes(uuid);

const selectOfflineAudios = (state: RootState) => state.favorites.offlineAudios;

export const getOfflineAudio = (state: RootState, uuid: string): OfflineAudioEntry | undefined =>
  selectOfflineAudios(state)[uuid];

export const isAudioDownloaded = (state: RootState, uuid: string): boolean =>
  getOfflineAudio(state, uuid) !== undefined;

/**
 * Memoised, because `Object.values` builds a new array on each call, and `useSelector` would take
 * that for a change after every action.
 */
export const getAllOfflineAudios = createSelector(selectOfflineAudios, (audios) =>
  Object.values(audios),
);
