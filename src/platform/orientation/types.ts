export interface Orientation {
  /** Never rejects: if the device doesn't support locking, it can still be rotated. */
  lockPortrait(): Promise<void>;
  unlock(): Promise<void>;
}
