import * as Screen from 'expo-screen-orientation';
import type { Orientation } from './types';

const LANDSCAPE = [Screen.Orientation.LANDSCAPE_LEFT, Screen.Orientation.LANDSCAPE_RIGHT];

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
      listener(LANDSCAPE.includes(orientationInfo.orientation) ? 'landscape' : 'portrait'),
    ),
  lockPortrait: () => lock(Screen.OrientationLock.PORTRAIT_UP),
  unlock: () => lock(Screen.OrientationLock.ALL),
};
