/*
 * Vibrates through the browser, with a fixed duration for each kind, and logs a request even where
 * nothing vibrates.
 */
import { log } from '../shared/simulation';
import type { HapticKind, Haptics } from './types';

const DURATIONS: Record<HapticKind, number> = { selection: 5, light: 10 };

const vibrate = (duration: number): void => {
  // Before the first touch, Chromium blocks vibration and logs a warning.
  const { userActivation } = navigator as { userActivation?: { hasBeenActive: boolean } };
  // Where the browser lacks `userActivation`, this is undefined, so `vibrate` does nothing there.
  if (userActivation?.hasBeenActive) {
    navigator.vibrate?.(duration);
  }
};

export const haptics: Haptics = {
  trigger: (kind) => {
    log('haptics', kind);
    vibrate(DURATIONS[kind]);
  },
  vibrate: (duration) => {
    log('haptics', `${duration} ms`);
    vibrate(duration);
  },
};
