import * as Screen from 'expo-screen-orientation';
import { Platform } from 'react-native';
import type { Orientation } from './types';

const lock = async (orientation: Screen.OrientationLock): Promise<void> => {
  try {
    await Screen.lockAsync(orientation);
  } catch {
    // Tablets in split view can't be locked.
  }
};

export const orientation: Orientation = {
  lockPortrait: () => lock(Screen.OrientationLock.PORTRAIT_UP),
  // "All" includes upside down, which iPhones without a home button refuse.
  unlock: () =>
    lock(Platform.OS === 'ios' ? Screen.OrientationLock.DEFAULT : Screen.OrientationLock.ALL),
};
