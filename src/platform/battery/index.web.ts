import type { Battery } from './types';

/** A browser lets a page play on in the background: there is nothing to exempt. */
export const battery: Battery = {
  supported: true,
  isOptimizationEnabled: async () => false,
  openOptimizationDialog: async () => undefined,
};
