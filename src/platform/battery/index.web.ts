import type { Battery } from './types';

export const battery: Battery = {
  supported: false,
  isOptimizationEnabled: async () => false,
  openOptimizationDialog: async () => undefined,
};
