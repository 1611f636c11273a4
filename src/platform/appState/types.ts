import type { Subscription } from '../shared/emitter';

export type AppStateStatus = 'active' | 'background' | 'inactive';

export interface AppStates {
  getCurrent(): AppStateStatus;
  /**
   * A computer that wakes up reports "active" again, without a "background" before it; so does the
   * app after each hour in front.
   */
  subscribe(listener: (state: AppStateStatus) => void): Subscription;
}
