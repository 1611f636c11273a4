import { log } from '../shared/simulation';
import type { HapticKind, Haptics } from './types';

const DURATIONS: Record<HapticKind, number> = {
  selection: 5,
  light: 10,
  medium: 20,
  heavy: 30,
  success: 20,
  warning: 30,
  error: 40,
};

const vibrate = (duration: number): void => {
  // Chromium complains on the console about a page that moves before the first touch.
  const { userActivation } = navigator as { userActivation?: { hasBeenActive: boolean } };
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
