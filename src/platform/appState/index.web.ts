import { simulation } from '../shared/simulation';
import type { AppStateStatus, AppStates } from './types';

const current = (): AppStateStatus =>
  document.visibilityState === 'hidden' ? 'background' : 'active';

export const appState: AppStates = {
  getCurrent: current,
  subscribe: (listener) => {
    const report = (): void => listener(current());
    document.addEventListener('visibilitychange', report);
    const simulatedChange = simulation.on('appState', listener);
    return {
      remove: () => {
        document.removeEventListener('visibilitychange', report);
        simulatedChange.remove();
      },
    };
  },
};
