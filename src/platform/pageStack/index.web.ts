import type { PageStack } from './types';

const KEY = 'pageStack';

type Kept = { address: string; pages: object };

/** Only after a reload or "back": a listener who enters an address wants that page only. */
const isReturning = (): boolean => {
  const [entry] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return entry?.type === 'reload' || entry?.type === 'back_forward';
};

const write = (pages?: object): void => {
  try {
    const kept: Kept | undefined = pages && { address: location.href, pages };
    sessionStorage.setItem(KEY, JSON.stringify(kept ?? null));
  } catch {
    // Storage is blocked or full: only the page in the address is restored.
  }
};

export const pageStack: PageStack = {
  keep: (read) => {
    // Deletes the stored pages, so that a page that fails isn't restored when the app is redrawn.
    write();
    const handle = (): void => write(read());
    addEventListener('pagehide', handle);
    return { remove: () => removeEventListener('pagehide', handle) };
  },
  restore: () => {
    try {
      const kept = JSON.parse(sessionStorage.getItem(KEY) ?? 'null') as Kept | null;
      return isReturning() && kept?.address === location.href ? kept.pages : undefined;
    } catch {
      return undefined;
    }
  },
};
