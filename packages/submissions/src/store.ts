import { handleError, inTurn, isRecord, parseRecord, voidPromise } from '@radio/toolkit';
import { configureStore, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { getDevice } from './device';
import { type ClientStorageEntry } from './types';

type MessengerState = {
  clientStorage: Record<string, ClientStorageEntry>;
  /** The listener's profile has changed and the service doesn't have the new one yet. */
  pendingMiniProfilChange: boolean;
};

const KEY = 'messenger-root';

const initialState: MessengerState = { clientStorage: {}, pendingMiniProfilChange: false };

const slice = createSlice({
  name: 'messenger',
  initialState,
  reducers: {
    restore: (_state, { payload }: PayloadAction<MessengerState>) => payload,
    updateClientStorage: (
      state,
      { payload }: PayloadAction<{ storageId: string; data: ClientStorageEntry }>,
    ) => {
      state.clientStorage[payload.storageId] = payload.data;
    },
    updatePeningMiniProfileChange: (state, { payload }: PayloadAction<boolean>) => {
      state.pendingMiniProfilChange = payload;
    },
  },
});

export const { updateClientStorage, updatePeningMiniProfileChange } = slice.actions;

export const store = configureStore({
  reducer: { messenger: slice.reducer },
  devTools: false,
  middleware: (getDefaultMiddleware) =>
    getDefaultMiddleware({ immutableCheck: false, serializableCheck: false }),
});

const getState = (): MessengerState => store.getState().messenger;

export const getEntry = (storageId: string): ClientStorageEntry | undefined =>
  getState().clientStorage[storageId];

export const isProfileChangePending = (): boolean => getState().pendingMiniProfilChange;

let stored: MessengerState | undefined;

/** Resolves when the current state is stored. Several changes in a row need only one write. */
export const whenStored = (): Promise<void> =>
  inTurn(KEY, async () => {
    const state = getState();
    if (state === stored) return;
    await (await getDevice()).storage.setItem(KEY, JSON.stringify(state));
    stored = state;
  });

const restore = async (): Promise<void> => {
  const text = await (await getDevice()).storage.getItem(KEY);
  const state = text ? parseRecord(text) : undefined;
  if (isRecord(state?.clientStorage)) {
    store.dispatch(slice.actions.restore({ ...initialState, ...state }));
  } else if (text) {
    handleError(new Error('The stored conversations are unreadable'));
  }
  stored = getState();
  store.subscribe(() => voidPromise(whenStored()));
};

let restoring: Promise<void> | undefined;

/**
 * Must be awaited before the store is read or changed. Otherwise a new client could replace the
 * stored one, and the listener would lose all conversations. After an error the next call retries.
 */
export const whenRestored = (): Promise<void> => {
  restoring ??= restore().catch((error: unknown) => {
    restoring = undefined;
    throw error;
  });
  return restoring;
};
