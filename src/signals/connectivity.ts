import { connectivity } from '@/platform/connectivity';
import type { ConnectionState } from '@/platform/connectivity/types';
import { useSubject } from './useSubject';

/** What isn't known yet counts as online: the app refuses nothing on a guess. */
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

/** As last reported, for whoever can't wait for an answer. */
export const hasConnection = (): boolean => online;

export const useHasInetConnection = (): boolean => useSubject(connection);

/** Asks the device itself, at this moment. */
export const getHasInetConnection = async (): Promise<boolean> =>
  isOnline(await connectivity.fetch());
