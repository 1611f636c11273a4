import { AppState, type AppStateStatus as NativeStatus } from 'react-native';
import type { AppStateStatus, AppStates } from './types';

/**
 * A tablet in the kitchen may show the app for weeks. Each hour in front counts as a return, so that
 * its pages refresh.
 */
const HOUR_MS = 3_600_000;

const toStatus = (state: NativeStatus): AppStateStatus =>
  state === 'background' || state === 'inactive' ? state : 'active';

const getCurrent = (): AppStateStatus => toStatus(AppState.currentState);

export const appState: AppStates = {
  getCurrent,
  subscribe: (listener) => {
    const change = AppState.addEventListener('change', (state) => listener(toStatus(state)));
    const timer = setInterval(() => {
      if (getCurrent() === 'active') listener('active');
    }, HOUR_MS);
    return {
      remove: () => {
        change.remove();
        clearInterval(timer);
      },
    };
  },
};
