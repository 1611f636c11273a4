import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import type { Permissions } from './types';

/** iOS has no list of its permissions. */
export const permissions: Permissions = {
  names: Platform.OS === 'android' ? Object.values(PermissionsAndroid.PERMISSIONS) : [],
  check: async (name) =>
    (await PermissionsAndroid.check(name as Permission)) ? 'granted' : 'denied',
};
