import type { Orientation } from './types';

interface LockableScreen {
  lock?: (orientation: 'portrait') => Promise<void>;
  unlock?: () => void;
}

const getScreen = (): LockableScreen | undefined => screen.orientation;

export const orientation: Orientation = {
  subscribe: (listener) => {
    const landscape = globalThis.matchMedia('(orientation: landscape)');
    const report = ({ matches }: MediaQueryListEvent): void =>
      listener(matches ? 'landscape' : 'portrait');
    landscape.addEventListener('change', report);
    return { remove: () => landscape.removeEventListener('change', report) };
  },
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
