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
    const waitAnHour = () =>
      setInterval(() => {
        if (getCurrent() === 'active') listener('active');
      }, HOUR_MS);
    let timer = waitAnHour();
    const change = AppState.addEventListener('change', (state) => {
      // Overdue after a long absence, it would report the return a second time.
      clearInterval(timer);
      timer = waitAnHour();
      listener(toStatus(state));
    });
    return {
      remove: () => {
        change.remove();
        clearInterval(timer);
      },
    };
  },
};
