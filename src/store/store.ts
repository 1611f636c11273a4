import { voidPromise } from '@radio/toolkit';
import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import {
  FLUSH,
  PAUSE,
  PERSIST,
  persistReducer,
  persistStore,
  PURGE,
  REGISTER,
  REHYDRATE,
} from 'redux-persist';
import { type PersistPartial } from 'redux-persist/es/persistReducer';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { appState } from '@/platform/appState';
import { asyncStorage } from '@/platform/storage';
import { type AsyncStorage } from '@/platform/storage/types';
import { mergeTrees } from './mergeTrees';
import { STORED_VERSION, type StoredTree } from './migrations';
import { NOT_STORED, RESET, rootReducer, type RootState } from './rootReducer';
import { createStoredState, KEY } from './storedState';
import { NEVER_MERGED } from './storedRules';
import { type Slices } from './storedTree';

export type { RootState } from './rootReducer';

/** What each stored slice begins with. */
const getInitialSlices = (): Slices =>
  Object.fromEntries(
    Object.entries(rootReducer(undefined, { type: 'INITIAL' })).filter(
      ([name]) => !NOT_STORED.includes(name as keyof RootState),
    ),
  );

/** One store with its persistence; tests make one each. */
export const setupStore = (storage: AsyncStorage = asyncStorage) => {
  const initial = getInitialSlices();

  const takeIn = (other: StoredTree = {}, base?: StoredTree): void => {
    const merged = mergeTrees(other, store.getState() as unknown as StoredTree, initial, base);
    // Handed back, the station's document would be read anew, and every page drawn with it.
    const changed = Object.entries(merged).filter(([name]) => !NEVER_MERGED.includes(name));
    store.dispatch({ type: REHYDRATE, key: KEY, payload: Object.fromEntries(changed) });
  };

  const storedState = createStoredState(storage, initial, takeIn, (theirs, base) => {
    takeIn(theirs, base);
    // What is about to be written is out of date.
    voidPromise(persistor.flush());
  });

  const reducer = persistReducer<RootState, UnknownAction>(
    {
      key: KEY,
      keyPrefix: '',
      storage: {
        getItem: storage.getItem,
        removeItem: storage.removeItem,
        setItem: async (_key: string, tree: unknown) => storedState.schedule(tree),
      },
      // The text is made when it is written, once for many changes.
      serialize: false,
      version: STORED_VERSION,
      // Given up after a time, a slow restore would end in defaults written over the state.
      timeout: 0,
      blacklist: [...NOT_STORED],
      stateReconciler: autoMergeLevel2,
      getStoredState: async () => (await storedState.restore()) as StoredTree & PersistPartial,
    },
    rootReducer,
  );

  const store = configureStore({
    reducer,
    devTools: false,
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({
        immutableCheck: false,
        serializableCheck: {
          ignoredActions: [FLUSH, REHYDRATE, PAUSE, PERSIST, PURGE, REGISTER],
        },
      }),
    enhancers: (getDefaultEnhancers) => getDefaultEnhancers({ autoBatch: false }),
  });

  const persistor = persistStore(store);

  const restored = new Promise<void>((resolve) => {
    const check = (): void => {
      if (persistor.getState().bootstrapped) resolve();
    };
    persistor.subscribe(check);
    check();
  });

  /** Writes at once what still waits for its turn. */
  const flush = async (): Promise<void> => {
    // Collects the changed slices in the same turn: a page that is being left has no other.
    voidPromise(persistor.flush());
    await storedState.flush();
  };

  /** Back to the first start, in the running app and on the device. */
  const purge = async (): Promise<void> => {
    store.dispatch({ type: RESET });
    const forgotten = storedState.forget();
    // A restart may follow at once.
    await flush();
    await forgotten;
  };

  /** From here on nothing is written any more: whatever is done to the storage stays. */
  const stopStoring = async (): Promise<void> => {
    persistor.pause();
    await flush();
  };

  const { dropCopy, takeForeign } = storedState;

  return {
    store,
    persistor,
    whenRestored: () => restored,
    flush,
    purge,
    stopStoring,
    dropCopy,
    takeForeign,
  };
};

const main = setupStore();

export const { store, persistor } = main;

/** Ends when the stored state is in the store, or when it is certain that there is none. */
export const whenRestored = main.whenRestored;

export const stopStoring = main.stopStoring;

export const storeNow = main.flush;

export const dropStoredCopy = main.dropCopy;

type AppStore = typeof store;
export type AppDispatch = AppStore['dispatch'];

appState.subscribe((state) => voidPromise(state === 'active' ? main.takeForeign() : main.flush()));

/** Back to the first start, the stored state and its copies included; the app goes on running. */
export const resetState = (): void => voidPromise(main.purge());
