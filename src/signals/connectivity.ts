import { useSyncExternalStore } from 'react';
import { connectivity } from '@/platform/connectivity';
import type { ConnectionState } from '@/platform/connectivity/types';

/** What isn't known yet counts as online: nobody is to be stopped on a guess. */
const isOnline = ({ isConnected, isInternetReachable }: ConnectionState): boolean =>
  isConnected !== false && isInternetReachable !== false;

let online = true;

const subscribe = (onChange: () => void): (() => void) => {
  const subscription = connectivity.subscribe((state) => {
    online = isOnline(state);
    onChange();
  });
  return () => subscription.remove();
};

const getValue = (): boolean => online;

export const useHasInetConnection = (): boolean =>
  useSyncExternalStore(subscribe, getValue, getValue);

/** Asks the device itself, at this moment. */
export const getHasInetConnection = async (): Promise<boolean> =>
  isOnline(await connectivity.fetch());
