/*
 * Reports AirPlay as absent and does nothing, with the same interface as on phones.
 */
import type { AirPlay } from './types';

export const airplay: AirPlay = {
  isConnected: () => false,
  isAvailable: () => false,
  watch: () => ({ remove: () => undefined }),
  onChange: () => ({ remove: () => undefined }),
  showPicker: async () => undefined,
};
