export type HapticKind = 'selection' | 'light';

export interface Haptics {
  /** Does nothing on devices without a vibration motor. */
  trigger(kind: HapticKind): void;
  /** Vibrates for `duration` milliseconds. */
  vibrate(duration: number): void;
}
