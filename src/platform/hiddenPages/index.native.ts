import { Platform } from 'react-native';
import { enableFreeze } from 'react-native-screens';
import type { KeepHiddenPages } from './types';

/**
 * Phones keep hidden pages automatically, but they must not re-render. iOS does this by default,
 * Android needs to be told.
 */
export const keepHiddenPages: KeepHiddenPages = () => {
  if (Platform.OS !== 'ios') enableFreeze(true);
};
