import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { appState } from '@/platform/appState';
import { type AppStateStatus } from '@/platform/appState/types';
import { connectivity } from '@/platform/connectivity';
import { type ConnectionState } from '@/platform/connectivity/types';

type AppStateHandlers = {
  onChange?: (state: AppStateStatus) => void;
  onForeground?: () => void;
  onBackground?: () => void;
};

export const useAppStateEffect = (handlers: AppStateHandlers): AppStateStatus => {
  const [current, setCurrent] = useState<AppStateStatus>('active');
  const handleChange = useEffectEvent((next: AppStateStatus) => {
    setCurrent(next);
    handlers.onChange?.(next);
    if (next === 'active') handlers.onForeground?.();
    if (next === 'background') handlers.onBackground?.();
  });
  useEffect(() => {
    const subscription = appState.subscribe((next) => handleChange(next));
    return () => subscription.remove();
  }, []);
  return current;
};

export const useNetInfoEffect = (callback: (state: ConnectionState) => void): void => {
  const handleReport = useEffectEvent(callback);
  useEffect(() => {
    const subscription = connectivity.subscribe((state) => handleReport(state));
    return () => subscription.remove();
  }, []);
};

/** Calls back once for each loss of the internet. */
export const useConnectionLostEffect = (callback: () => void): void => {
  const wasLost = useRef(false);
  useNetInfoEffect(({ isInternetReachable }) => {
    const isLost = isInternetReachable === false;
    if (isLost && !wasLost.current) callback();
    wasLost.current = isLost;
  });
};

const isOnline = ({ isConnected, isInternetReachable }: ConnectionState): boolean | null =>
  isConnected === null ? null : isConnected && isInternetReachable !== false;

/** Calls back once each time the connection comes back after it was lost. */
export const useReconnectEffect = (callback: () => void): void => {
  const wasOffline = useRef(false);
  useNetInfoEffect((state) => {
    const online = isOnline(state);
    if (online && wasOffline.current) callback();
    if (online !== null) wasOffline.current = !online;
  });
};
