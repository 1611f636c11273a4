import { AppState, type AppStateStatus as NativeStatus } from 'react-native';
import type { AppStateStatus, AppStates } from './types';

const toStatus = (state: NativeStatus): AppStateStatus =>
  state === 'background' || state === 'inactive' ? state : 'active';

export const appState: AppStates = {
  getCurrent: () => toStatus(AppState.currentState),
  subscribe: (listener) =>
    AppState.addEventListener('change', (state) => listener(toStatus(state))),
};
