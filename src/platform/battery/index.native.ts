/*
 * Checks and requests the app's exemption from Android's battery optimization. On other systems
 * the check gives false and the request does nothing.
 */
import { applicationId } from 'expo-application';
import { isBatteryOptimizationEnabledAsync } from 'expo-battery';
import { startActivityAsync } from 'expo-intent-launcher';
import { Platform } from 'react-native';
import type { Battery } from './types';

const supported = Platform.OS === 'android';

export const battery: Battery = {
  supported,
  isOptimizationEnabled: async () => supported && isBatteryOptimizationEnabledAsync(),
  openOptimizationDialog: async () => {
    if (supported) {
      // The `package:` address makes the dialog ask about this app.
      await startActivityAsync('android.settings.REQUEST_IGNORE_BATTERY_OPTIMIZATIONS', {
        data: `package:${applicationId}`,
      });
    }
  },
};
