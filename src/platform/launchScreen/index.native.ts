import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import type { LaunchScreen } from './types';

export const launchScreen: LaunchScreen = {
  keep: () => {
    // Rejects if the launch picture is already hidden, for example after a reload.
    preventAutoHideAsync().catch(() => undefined);
  },
  hide: async () => {
    await hideAsync();
  },
};
