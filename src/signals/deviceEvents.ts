/*
 * Turns reports about the app state and the network into hooks for components, and into a stream
 * of reconnections. The hooks that listen to the platform directly subscribe once per mount;
 * `useEffectEvent` lets that subscription call the handlers of the latest render. The hooks for a
 * lost or regained connection build on `Online$` instead, so repeated reports of the same state
 * don't reach them.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { filter, skip } from 'rxjs';
import { appState } from '@/platform/appState';
import { type AppStateStatus } from '@/platform/appState/types';
import { connectivity } from '@/platform/connectivity';
import { type ConnectionState } from '@/platform/connectivity/types';
import { Online$ } from './connectivity';
import { useObservableEffect } from './useObservable';

type AppStateHandlers = {
  onChange?: (state: AppStateStatus) => void;
  onForeground?: () => void;
  onBackground?: () => void;
};

/**
 * The catch-up in the effect corrects only the returned state; it calls no handler.
 */
export const useAppStateEffect = (handlers: AppStateHandlers): AppStateStatus => {
  const [current, setCurrent] = useState(appState.getCurrent);
  const handleChange = useEffectEvent((next: AppStateStatus) => {
    setCurrent(next);
    handlers.onChange?.(next);
    if (next === 'active') handlers.onForeground?.();
    if (next === 'background') handlers.onBackground?.();
  });
  useEffect(() => {
    const subscription = appState.subscribe((next) => handleChange(next));
    // Nobody was listening yet if the app came to the front while the page was drawn.
    setCurrent(appState.getCurrent());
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

/** Calls back when the device goes offline, and at once if it already is. */
export const useConnectionLostEffect = (callback: () => void): void =>
  useObservableEffect(Online$, (isNowOnline) => {
    if (!isNowOnline) callback();
  });

/**
 * A `BehaviorSubject` emits its current value on subscribing. Without `skip(1)`, whoever
 * subscribes while online would be told of a reconnection at once.
 */
export const Reconnected$ = Online$.pipe(skip(1), filter(Boolean));

export const useReconnectEffect = (callback: () => void): void =>
  useObservableEffect(Reconnected$, callback);
