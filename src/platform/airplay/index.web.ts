import type { AirPlay } from './types';

export const airplay: AirPlay = {
  supported: false,
  isConnected: () => false,
  isAvailable: () => false,
  watch: () => ({ remove: () => undefined }),
  onChange: () => ({ remove: () => undefined }),
  showPicker: () => undefined,
};
