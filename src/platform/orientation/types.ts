import type { Subscription } from '../shared/emitter';

export interface Orientation {
  subscribe(listener: (orientation: 'portrait' | 'landscape') => void): Subscription;
  /** Never rejects: if the device doesn't support locking, it can still be rotated. */
  lockPortrait(): Promise<void>;
  unlock(): Promise<void>;
}
