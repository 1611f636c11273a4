import { createThrottle, voidPromise } from '@radio/toolkit';
import { configureStore } from '@reduxjs/toolkit';
import { BehaviorSubject, filter, firstValueFrom, Subject } from 'rxjs';
import { completeConfig } from '@/config/completeConfig';
import { appState } from '@/platform/appState';
import { asyncStorage, fastStorage } from '@/platform/storage';
import { type AsyncStorage } from '@/platform/storage/types';
import { mergeTrees } from './mergeTrees';
import { STORED_VERSION, type StoredTree } from './migrations';
import { NOT_STORED, RESET, restoreState, rootReducer, type RootState } from './rootReducer';
import { createStoredState } from './storedState';
import { NEVER_MERGED } from './storedRules';
import { type Slices } from './storedTree';

export type { RootState } from './rootReducer';

/** The slices that are stored. */
const pickStored = (state: RootState): Slices =>
  Object.fromEntries(
    Object.entries(state).filter(([name]) => !NOT_STORED.includes(name as keyof RootState)),
  );

/** Creates a store with its persistence; each test creates its own. */
export const setupStore = (storage: AsyncStorage = asyncStorage) => {
  const store = configureStore({
    reducer: rootReducer,
    devTools: false,
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({
        immutableCheck: false,
        // On a busy machine the default would fill the log of a run of tests.
        serializableCheck: { warnAfter: 1_000 },
      }),
    enhancers: (getDefaultEnhancers) => getDefaultEnhancers({ autoBatch: false }),
  });
  const initial = pickStored(store.getState());

  const merged$ = new Subject<RootState>();

  const mergeIntoStore = (other: StoredTree = {}, base?: StoredTree): void => {
    const before = store.getState();
    const merged = mergeTrees(other, before as unknown as StoredTree, initial, base);
    // Leaves out slices such as the configuration, because a new copy would redraw every page.
    const changed = Object.entries(merged).filter(([name]) => !NEVER_MERGED.includes(name));
    store.dispatch(restoreState(Object.fromEntries(changed)));
    merged$.next(before);
  };

  const storedState = createStoredState(
    storage,
    initial,
    // Earlier versions of the app look there for the number, too.
    () => ({ ...pickStored(store.getState()), _persist: { version: STORED_VERSION } }),
    mergeIntoStore,
  );

  /** False while the stored state is being read, which must not be overwritten. */
  const isRestored$ = new BehaviorSubject(false);

  const storedSlices = Object.keys(initial) as (keyof RootState)[];
  let last = store.getState();
  store.subscribe(() => {
    const state = store.getState();
    const isChanged = storedSlices.some((name) => state[name] !== last[name]);
    if (isChanged && isRestored$.value) storedState.schedule();
    last = state;
  });

  const restore = async (): Promise<void> => {
    const { ebboConfig = {}, ...stored } = (await storedState.restore()) ?? {};
    // An older version may have stored a configuration with which this version can't start.
    store.dispatch(restoreState({ ...stored, ebboConfig: completeConfig(ebboConfig) }));
    storedState.schedule();
    isRestored$.next(true);
  };
  voidPromise(restore());

  /** Resets the state in the running app and on the device. */
  const purge = async (): Promise<void> => {
    store.dispatch({ type: RESET });
    const forgotten = storedState.forget();
    // Written at once, because the app may restart next.
    await storedState.flush();
    await forgotten;
  };

  const { flush, stop, dropCopy, takeForeign } = storedState;

  return {
    store,
    /** True once the stored state has been restored, or start-up continues without it. */
    isRestored$,
    whenRestored: (): Promise<boolean> => firstValueFrom(isRestored$.pipe(filter(Boolean))),
    /** Writes all pending changes at once. Resolves to false if they can't be stored. */
    flush,
    purge,
    /** Stops writing for good, so that later changes to the storage aren't overwritten. */
    stopStoring: stop,
    dropCopy,
    /** Merges what the app's other browser tabs have stored. */
    takeForeign,
    /** Emits the earlier state when changes by another browser tab, or a late stored state, are merged. */
    merged$,
  };
};

export const { store, ...persistor } = setupStore();

/** Changes with each call of `storeForAllTabs`. */
const SHARED_KEY = 'stateShared';

fastStorage.onChange((key) => {
  if (key === SHARED_KEY) voidPromise(persistor.takeForeign());
});

/**
 * Also passes the state on to the app's other browser tabs. Otherwise they get it when they next
 * write or come to the front.
 */
export const storeForAllTabs = async (): Promise<void> => {
  if (await persistor.flush()) fastStorage.set(SHARED_KEY, `${Date.now()}`);
};

type AppStore = typeof store;
export type AppDispatch = AppStore['dispatch'];

const mayWriteAsleep = createThrottle(10_000);

/**
 * The store writes by timers, and a sleeping phone runs none while it plays on. If the system ends
 * the app then, the listener shouldn't hear the last hour again.
 */
store.subscribe(() => {
  if (appState.getCurrent() !== 'active' && mayWriteAsleep()) voidPromise(persistor.flush());
});

appState.subscribe((state) =>
  voidPromise(state === 'active' ? persistor.takeForeign() : persistor.flush()),
);

/** Resets the state, including the stored state and its copies; the app keeps running. */
export const resetState = (): void => voidPromise(persistor.purge());
