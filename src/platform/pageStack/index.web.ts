import type { PageStack } from './types';

const KEY = 'pageStack';
/** Every entry contains all pages below it, and the storage is small. */
const MAX_ENTRIES = 50;

type Entry = { id?: string };

let read: Parameters<PageStack['keep']>[0] | undefined;

const write = (entries?: object[]): void => {
  try {
    sessionStorage.setItem(KEY, JSON.stringify(entries?.slice(-MAX_ENTRIES) ?? null));
  } catch {
    // Storage is blocked or full: only the page in the address is restored.
  }
};

export const pageStack: PageStack = {
  keep: (next) => {
    // Deletes the stored pages, so that a page that fails isn't restored when the app is redrawn.
    write();
    if (!read) addEventListener('pagehide', () => write(read?.()));
    read = next;
  },
  restore: () => {
    try {
      const entries = JSON.parse(sessionStorage.getItem(KEY) ?? 'null') as Entry[] | null;
      // A listener who enters an address gets a new entry, and wants that page only.
      const { id } = history.state as Entry;
      return entries?.some((entry) => entry.id === id) ? entries : undefined;
    } catch {
      return undefined;
    }
  },
};
