import type { Orientation } from './types';

interface LockableScreen {
  lock?: (orientation: 'portrait') => Promise<void>;
  unlock?: () => void;
}

const getScreen = (): LockableScreen | undefined => screen.orientation;

export const orientation: Orientation = {
  lockPortrait: async () => {
    try {
      await getScreen()?.lock?.('portrait');
    } catch {
      // Browsers only allow this for full-screen pages on phones.
    }
  },
  unlock: async () => {
    try {
      getScreen()?.unlock?.();
    } catch {
      // Some browsers don't support this.
    }
  },
};
