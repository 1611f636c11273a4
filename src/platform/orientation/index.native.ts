import * as Screen from 'expo-screen-orientation';
import { Dimensions, Platform } from 'react-native';
import type { Orientation } from './types';

const LANDSCAPE = [Screen.Orientation.LANDSCAPE_LEFT, Screen.Orientation.LANDSCAPE_RIGHT];

const isLandscape = (orientation: Screen.Orientation): boolean => {
  if (orientation !== Screen.Orientation.UNKNOWN) return LANDSCAPE.includes(orientation);
  // An iPad that lies on a table doesn't tell which way it is turned.
  const { width, height } = Dimensions.get('screen');
  return width > height;
};

const lock = async (orientation: Screen.OrientationLock): Promise<void> => {
  try {
    await Screen.lockAsync(orientation);
  } catch {
    // Tablets in split view can't be locked.
  }
};

export const orientation: Orientation = {
  subscribe: (listener) =>
    Screen.addOrientationChangeListener(({ orientationInfo }) =>
      listener(isLandscape(orientationInfo.orientation) ? 'landscape' : 'portrait'),
    ),
  lockPortrait: () => lock(Screen.OrientationLock.PORTRAIT_UP),
  // "All" includes upside down, which iPhones without a home button refuse.
  unlock: () =>
    lock(Platform.OS === 'ios' ? Screen.OrientationLock.DEFAULT : Screen.OrientationLock.ALL),
};
