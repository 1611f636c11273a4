import { BehaviorSubject } from 'rxjs';
import { connectivity } from '@/platform/connectivity';
import type { ConnectionState } from '@/platform/connectivity/types';
import { useObservable } from './useObservable';

/** An unknown state counts as online, so that the app doesn't block anything without reason. */
export const isOnline = ({ isConnected, isInternetReachable }: ConnectionState): boolean =>
  isConnected !== false && isInternetReachable !== false;

/** Whether the device was online at its last report. Emits only changes. */
export const Online$ = new BehaviorSubject(true);

connectivity.subscribe((state) => {
  if (isOnline(state) !== Online$.value) Online$.next(isOnline(state));
});

export const hasConnection = (): boolean => Online$.value;

export const useHasInetConnection = (): boolean => useObservable(Online$);

/** Asks the device for its current state. */
export const getHasInetConnection = async (): Promise<boolean> =>
  isOnline(await connectivity.fetch());
