/*
 * Opens the system's share sheet, waits through `followWindow` and drops the result.
 */
import { Share } from 'react-native';
import { followWindow } from '../shared/systemWindows';
import type { ShareSheet } from './types';

export const shareSheet: ShareSheet = {
  share: async (content) => {
    await followWindow(Share.share(content));
  },
};
