export type HapticKind =
  'selection' | 'light' | 'medium' | 'heavy' | 'success' | 'warning' | 'error';

export interface Haptics {
  /** Fire and forget; a device without a motor stays still. */
  trigger(kind: HapticKind): void;
  /** Hums for so many milliseconds. */
  vibrate(duration: number): void;
}
