import type { Subscription } from '../shared/emitter';

export type OrientationKind = 'portrait' | 'landscape';

export interface Orientation {
  get(): Promise<OrientationKind>;
  subscribe(listener: (orientation: OrientationKind) => void): Subscription;
  /** Never rejects: if the device doesn't support locking, it can still be rotated. */
  lockPortrait(): Promise<void>;
  lockLandscape(): Promise<void>;
  unlock(): Promise<void>;
}
