import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { appState } from '@/platform/appState';
import { type AppStateStatus } from '@/platform/appState/types';
import { connectivity } from '@/platform/connectivity';
import { type ConnectionState } from '@/platform/connectivity/types';
import { isOnline } from './connectivity';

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

/** Calls back once whenever the device goes offline or online. */
const useOnlineChangeEffect = (callback: (isNowOnline: boolean) => void): void => {
  const wasOnline = useRef(true);
  useNetInfoEffect((state) => {
    const isNowOnline = isOnline(state);
    if (isNowOnline !== wasOnline.current) callback(isNowOnline);
    wasOnline.current = isNowOnline;
  });
};

export const useConnectionLostEffect = (callback: () => void): void =>
  useOnlineChangeEffect((isNowOnline) => {
    if (!isNowOnline) callback();
  });

export const useReconnectEffect = (callback: () => void): void =>
  useOnlineChangeEffect((isNowOnline) => {
    if (isNowOnline) callback();
  });
