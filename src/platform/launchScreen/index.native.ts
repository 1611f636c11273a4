import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import type { LaunchScreen } from './types';

export const launchScreen: LaunchScreen = {
  keep: () => {
    // Refused when it is gone already, as after a reload.
    preventAutoHideAsync().catch(() => undefined);
  },
  hide: async () => {
    await hideAsync();
  },
};
