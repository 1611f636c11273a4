import { handleError, voidPromise } from '@radio/toolkit';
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
import { migrate, type StoredTree } from './migrations';
import { NOT_STORED, RESET, rootReducer, type RootState } from './rootReducer';
import { createStateWriter } from './stateWriter';
import { readStoredTree } from './storedTree';

export type { RootState } from './rootReducer';

const KEY = 'root';
const SET_ASIDE_KEY = 'root.broken';

/** What can't be read stays available for a later repair; the app goes on with the rest. */
const readState = async (storage: AsyncStorage): Promise<StoredTree | undefined> => {
  try {
    const text = await storage.getItem(KEY);
    const initial = Object.entries(rootReducer(undefined, { type: 'INITIAL' })).filter(
      ([name]) => !NOT_STORED.includes(name as keyof RootState),
    );
    const { tree, broken } = readStoredTree(text, Object.fromEntries(initial));
    if (text !== null && broken.length > 0) {
      handleError('The stored state is broken', {
        topic: 'store:restore',
        level: 'error',
        extra: { broken },
      });
      await storage.setItem(SET_ASIDE_KEY, text);
    }
    return tree;
  } catch (error) {
    handleError(error, { topic: 'store:restore', level: 'error' });
    return undefined;
  }
};

/** One store with its persistence; tests make one each. */
export const setupStore = (storage: AsyncStorage = asyncStorage) => {
  const writer = createStateWriter(storage);

  const reducer = persistReducer<RootState, UnknownAction>(
    {
      key: KEY,
      keyPrefix: '',
      storage: {
        getItem: storage.getItem,
        removeItem: storage.removeItem,
        setItem: async (key: string, tree: unknown) => writer.schedule(key, tree),
      },
      // The writer makes the text, once for many changes.
      serialize: false,
      // Given up after a time, a slow restore would end in defaults written over the state.
      timeout: 0,
      blacklist: [...NOT_STORED],
      stateReconciler: autoMergeLevel2,
      getStoredState: async () => migrate(await readState(storage)) as StoredTree & PersistPartial,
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
    void persistor.flush();
    await writer.flush();
  };

  return { store, persistor, whenRestored: () => restored, flush };
};

const main = setupStore();

export const { store, persistor } = main;

/** Ends when the stored state is in the store, or when it is certain that there is none. */
export const whenRestored = main.whenRestored;

export type AppStore = typeof store;
export type AppDispatch = AppStore['dispatch'];

appState.subscribe((state) => {
  if (state !== 'active') voidPromise(main.flush());
});

/** Back to the first start, the stored state included. */
export const resetState = (): void => {
  store.dispatch({ type: RESET });
  // A restart may follow at once.
  voidPromise(main.flush());
};
