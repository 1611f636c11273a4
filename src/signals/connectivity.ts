import { connectivity } from '@/platform/connectivity';
import type { ConnectionState } from '@/platform/connectivity/types';
import { useObservable } from './useObservable';

/** An unknown state counts as online, so that the app doesn't block anything without reason. */
export const isOnline = ({ isConnected, isInternetReachable }: ConnectionState): boolean =>
  isConnected !== false && isInternetReachable !== false;

let online = true;

const connection = {
  get value() {
    return online;
  },
  subscribe: (onChange: () => void) => {
    const subscription = connectivity.subscribe((state) => {
      online = isOnline(state);
      onChange();
    });
    return { unsubscribe: () => subscription.remove() };
  },
};

/**
 * The last reported state, for synchronous code. It is up to date while a component uses
 * `useHasInetConnection`, as the offline notice always does.
 */
export const hasConnection = (): boolean => online;

export const useHasInetConnection = (): boolean => useObservable(connection);

/** Asks the device for its current state. */
export const getHasInetConnection = async (): Promise<boolean> =>
  isOnline(await connectivity.fetch());
