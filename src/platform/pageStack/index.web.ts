import { isRecord } from '@radio/toolkit';
import { whenStepped } from '../shared/layerHistory';
import type { PageStack } from './types';

const KEY = 'pageStacks';
/** Every entry contains all pages below it, and the storage is small. */
const MAX_ENTRIES = 50;
const MAX_STACKS = 20;

type Entry = { id?: string };
type Stack = Entry[];

const getEntryId = (): string | undefined => (history.state as Entry | null)?.id;

const isCurrent = (stack: Stack): boolean => stack.some(({ id }) => id && id === getEntryId());

const isStack = (value: unknown): value is Stack => Array.isArray(value) && value.every(isRecord);

const readStacks = (): Stack[] => {
  try {
    // Anything else would end each start until the tab is closed.
    return (JSON.parse(sessionStorage.getItem(KEY) ?? '[]') as unknown[]).filter(isStack);
  } catch {
    return [];
  }
};

const storeStacks = (stacks: Stack[]): void => {
  try {
    sessionStorage.setItem(KEY, JSON.stringify(stacks.slice(-MAX_STACKS)));
  } catch {
    // Storage is blocked or full: only the page in the address is restored.
  }
};

/**
 * A phone ends tabs in the background. When the listener returns, the browser loads each entry of
 * their history anew, so each becomes a stack of its own: a step of the app to one of them would
 * restart the app, and the radio would stop. Only such tabs have lost their window's name.
 */
const splitRestored = (): void => {
  if (window.name) return;
  window.name = 'app';
  storeStacks(readStacks().flatMap((stack) => stack.map((entry) => [entry])));
};

let read: Parameters<PageStack['keep']>[0] | undefined;

/**
 * Each address that the listener enters begins a stack of its own. "Back" leads from there to the
 * older ones, which the browser loads anew.
 */
const write = (entries: object[] = []): void => {
  const others = readStacks().filter((stack) => stack.length > 0 && !isCurrent(stack));
  storeStacks([...others, entries.slice(-MAX_ENTRIES)]);
};

export const pageStack: PageStack = {
  whenStepped,
  keep: (next) => {
    // Deletes the stored pages, so that a page that fails isn't restored when the app is redrawn.
    write();
    if (!read) {
      addEventListener('pagehide', () => write(read?.()));
      // Phones end the tabs in the background without another event.
      document.addEventListener('visibilitychange', () =>
        write(document.visibilityState === 'hidden' ? read?.() : undefined),
      );
    }
    read = next;
  },
  // A listener who enters an address gets a new entry, and wants that page only.
  // Older browsers have no `findLast`, and this runs at the start.
  restore: () => {
    splitRestored();
    return readStacks().reverse().find(isCurrent);
  },
};
