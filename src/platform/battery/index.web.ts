import type { Battery } from './types';

/** Browsers continue playback in the background, so no exemption is needed. */
export const battery: Battery = {
  supported: true,
  isOptimizationEnabled: async () => false,
  openOptimizationDialog: async () => undefined,
};
