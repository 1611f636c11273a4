import { createThrottle, voidPromise } from '@radio/toolkit';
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
import { Subject } from 'rxjs';
import { appState } from '@/platform/appState';
import { asyncStorage, fastStorage } from '@/platform/storage';
import { type AsyncStorage } from '@/platform/storage/types';
import { mergeTrees } from './mergeTrees';
import { STORED_VERSION, type StoredTree } from './migrations';
import { NOT_STORED, RESET, rootReducer, type RootState } from './rootReducer';
import { createStoredState, KEY } from './storedState';
import { NEVER_MERGED } from './storedRules';
import { type Slices } from './storedTree';

export type { RootState } from './rootReducer';

/** The initial state of each stored slice. */
const getInitialSlices = (): Slices =>
  Object.fromEntries(
    Object.entries(rootReducer(undefined, { type: 'INITIAL' })).filter(
      ([name]) => !NOT_STORED.includes(name as keyof RootState),
    ),
  );

/** Creates a store with its persistence; each test creates its own. */
export const setupStore = (storage: AsyncStorage = asyncStorage) => {
  const initial = getInitialSlices();

  const mergeIntoStore = (other: StoredTree = {}, base?: StoredTree): void => {
    const merged = mergeTrees(other, store.getState() as unknown as StoredTree, initial, base);
    // Leaves out slices such as the configuration, because a new copy would redraw every page.
    const changed = Object.entries(merged).filter(([name]) => !NEVER_MERGED.includes(name));
    store.dispatch({ type: REHYDRATE, key: KEY, payload: Object.fromEntries(changed) });
  };

  const merged$ = new Subject<RootState>();

  const storedState = createStoredState(storage, initial, mergeIntoStore, (theirs, base) => {
    const before = store.getState();
    mergeIntoStore(theirs, base);
    merged$.next(before);
    // The state that waits to be written is out of date now.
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
      // The state is serialised only when it is written, once for many changes.
      serialize: false,
      version: STORED_VERSION,
      // No time-out: after one, the initial state would overwrite a state that is slow to read.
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
          // On a busy machine the default would fill the log of a run of tests.
          warnAfter: 1_000,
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

  /** Writes all pending changes at once. Resolves to false if they can't be stored. */
  const flush = async (): Promise<boolean> => {
    // Not awaited, because a web page that is being closed runs no later callbacks.
    voidPromise(persistor.flush());
    return storedState.flush();
  };

  /** Resets the state in the running app and on the device. */
  const purge = async (): Promise<void> => {
    store.dispatch({ type: RESET });
    const forgotten = storedState.forget();
    // Written at once, because the app may restart next.
    await flush();
    await forgotten;
  };

  /** Stops writing for good, so that later changes to the storage aren't overwritten. */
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
    merged$,
  };
};

const main = setupStore();

export const { store, persistor } = main;

/** Resolves when the stored state has been restored, or start-up continues without it. */
export const whenRestored = main.whenRestored;

export const stopStoring = main.stopStoring;

export const storeNow = main.flush;

export const dropStoredCopy = main.dropCopy;

/** Merges what the app's other browser tabs have stored. */
export const takeFromOtherTabs = main.takeForeign;

/** Emits the earlier state when changes by the app's other browser tabs have been merged. */
export const Merged$ = main.merged$;

/** Changes with each call of `storeForAllTabs`. */
const SHARED_KEY = 'stateShared';

fastStorage.onChange((key) => {
  if (key === SHARED_KEY) voidPromise(main.takeForeign());
});

/**
 * Also passes the state on to the app's other browser tabs. Otherwise they get it when they next
 * write or come to the front.
 */
export const storeForAllTabs = async (): Promise<void> => {
  if (await main.flush()) fastStorage.set(SHARED_KEY, `${Date.now()}`);
};

type AppStore = typeof store;
export type AppDispatch = AppStore['dispatch'];

const mayWriteAsleep = createThrottle(10_000);

/**
 * The store writes by timers, and a sleeping phone runs none while it plays on. If the system ends
 * the app then, the listener shouldn't hear the last hour again.
 */
store.subscribe(() => {
  if (appState.getCurrent() !== 'active' && mayWriteAsleep()) voidPromise(main.flush());
});

appState.subscribe((state) => voidPromise(state === 'active' ? main.takeForeign() : main.flush()));

/** Resets the state, including the stored state and its copies; the app keeps running. */
export const resetState = (): void => voidPromise(main.purge());
