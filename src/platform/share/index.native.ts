import { Platform, Share } from 'react-native';
import type { ShareSheet } from './types';

export const shareSheet: ShareSheet = {
  share: async ({ title, message, url }) => {
    // Android ignores the address, so it is added to the text, unless the message contains it.
    const joined = [message, url && !message?.includes(url) ? url : undefined]
      .filter(Boolean)
      .join('\n');
    const content =
      Platform.OS === 'ios' && url ? { title, message, url } : { title, message: joined };
    const result = await Share.share(content);
    return result.action === Share.sharedAction;
  },
};
