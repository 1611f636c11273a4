import type { Subscription } from '../shared/emitter';

export type AppStateStatus = 'active' | 'background' | 'inactive';

export interface AppStates {
  getCurrent(): AppStateStatus;
  subscribe(listener: (state: AppStateStatus) => void): Subscription;
}
