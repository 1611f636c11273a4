/*
 * Lists permission names and looks up the state of each. Android takes both from React Native's
 * own list and check, while other systems go through a table that maps each name to the feature
 * that knows its state. No check here asks the listener for anything.
 */
import { getForegroundPermissionsAsync } from 'expo-location';
import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import { mediaPicker } from '../mediaPicker';
import { recorder } from '../recorder';
import { fromExpo } from './fromExpo';
import type { Permissions, PermissionState } from './types';

/** iOS has no list of its permissions: these are the ones that the app asks for. */
const checks: Partial<Record<string, () => Promise<PermissionState>>> = {
  CAMERA: () => mediaPicker.getPermission('camera'),
  PHOTO_LIBRARY: () => mediaPicker.getPermission('library'),
  MICROPHONE: () => recorder.getPermission(),
  // Location has no feature module to ask here, so its raw answer is converted on the spot.
  LOCATION_WHEN_IN_USE: async () => fromExpo(await getForegroundPermissionsAsync()),
};

const isAndroid = Platform.OS === 'android';

export const permissions: Permissions = {
  names: isAndroid ? Object.values(PermissionsAndroid.PERMISSIONS) : Object.keys(checks),
  check: async (name) => {
    // A name without an entry in `checks` gives undefined, and so `unavailable`.
    if (!isAndroid) return (await checks[name]?.()) ?? 'unavailable';
    // Android's check answers only yes or no, so `denied` here also covers permissions that are
    // blocked.
    return (await PermissionsAndroid.check(name as Permission)) ? 'granted' : 'denied';
  },
};
