import * as Screen from 'expo-screen-orientation';
import type { Orientation, OrientationKind } from './types';

const LANDSCAPE = [Screen.Orientation.LANDSCAPE_LEFT, Screen.Orientation.LANDSCAPE_RIGHT];

const kind = (orientation: Screen.Orientation): OrientationKind =>
  LANDSCAPE.includes(orientation) ? 'landscape' : 'portrait';

const lock = async (orientation: Screen.OrientationLock): Promise<void> => {
  try {
    await Screen.lockAsync(orientation);
  } catch {
    // Tablets in split view can't be locked.
  }
};

export const orientation: Orientation = {
  get: async () => kind(await Screen.getOrientationAsync()),
  subscribe: (listener) =>
    Screen.addOrientationChangeListener(({ orientationInfo }) =>
      listener(kind(orientationInfo.orientation)),
    ),
  lockPortrait: () => lock(Screen.OrientationLock.PORTRAIT_UP),
  lockLandscape: () => lock(Screen.OrientationLock.LANDSCAPE),
  unlock: () => lock(Screen.OrientationLock.ALL),
};
