import type { Orientation, OrientationKind } from './types';

const landscape = (): MediaQueryList => globalThis.matchMedia('(orientation: landscape)');

const kind = (matches: boolean): OrientationKind => (matches ? 'landscape' : 'portrait');

interface LockableScreen {
  lock?: (orientation: OrientationKind) => Promise<void>;
  unlock?: () => void;
}

const lock = async (orientation: OrientationKind): Promise<void> => {
  try {
    await (screen.orientation as LockableScreen | undefined)?.lock?.(orientation);
  } catch {
    // Browsers only allow this for full-screen pages on phones.
  }
};

export const orientation: Orientation = {
  get: async () => kind(landscape().matches),
  subscribe: (listener) => {
    const list = landscape();
    const report = (event: MediaQueryListEvent): void => listener(kind(event.matches));
    list.addEventListener('change', report);
    return { remove: () => list.removeEventListener('change', report) };
  },
  lockPortrait: () => lock('portrait'),
  lockLandscape: () => lock('landscape'),
  unlock: async () => {
    try {
      (screen.orientation as LockableScreen | undefined)?.unlock?.();
    } catch {
      // Some browsers don't support this.
    }
  },
};
