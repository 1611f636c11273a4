import { useSyncExternalStore } from 'react';
import { fastStorage } from '@/platform/storage';

/** The fast store that the developers' screen shares with the loader. */
export const storage = fastStorage;

const subscribe = (onChange: () => void): (() => void) => {
  const subscription = storage.onChange(onChange);
  return () => subscription.remove();
};

/** A value from the store, read again after every change. */
export const useStored = <Value>(read: () => Value): Value => useSyncExternalStore(subscribe, read);

export const S_EBBO_URL = 'ebboUrl';
/** If set, the configuration is loaded from the stored address without any checks. */
export const S_EBBO_SKIP_UPDATE = 'ebboSkipUpdate';
export const S_EBBO_LOCAL = 'ebboLocal';
