import type { Subscription } from '../shared/emitter';

export type OrientationKind = 'portrait' | 'landscape';

export interface Orientation {
  get(): Promise<OrientationKind>;
  subscribe(listener: (orientation: OrientationKind) => void): Subscription;
  /** Locking never rejects: a device that refuses simply stays free to turn. */
  lockPortrait(): Promise<void>;
  lockLandscape(): Promise<void>;
  unlock(): Promise<void>;
}
