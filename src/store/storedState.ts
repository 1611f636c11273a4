import { handleError, voidPromise } from '@radio/toolkit';
import { type AsyncStorage, type ForeignText } from '@/platform/storage/types';
import { createBrokenCopy } from './brokenCopy';
import { mergeTrees } from './mergeTrees';
import { type StoredTree } from './migrations';
import { createStateWriter } from './stateWriter';
import { readStoredTree, type Slices } from './storedTree';

const KEY = 'root';

/**
 * Stores the listener's changes while "root" can't be read, so that neither is lost. "root" may
 * stay unreadable, because Android can't read entries above a certain size.
 */
const MEANWHILE_KEY = 'root.meanwhile';

/** Pauses between the attempts that start-up waits for; most failures don't last longer. */
const SHORT_PAUSES_MS = [100, 400];

const FIRST_LONG_PAUSE_MS = 2000;
const LAST_LONG_PAUSE_MS = 10 * 60 * 1000;

const topic = 'store:restore';

type Take = (older: StoredTree | undefined) => void;

/** Reads and writes the state on the device. Never overwrites an entry that it couldn't read. */
export const createStoredState = (
  storage: AsyncStorage,
  initial: Slices,
  getState: () => object,
  /**
   * Called with the stored state if it could be read only after start-up, and with that of another
   * browser tab. `base` is the last state that both tabs had in common.
   */
  onOtherState: (other?: StoredTree, base?: StoredTree) => void,
) => {
  const copy = createBrokenCopy(storage);
  /** The key of the entry that may be written; `undefined` until an entry has been read. */
  let target: string | undefined;
  let isMeanwhileStored = false;
  let writesSinceReset = Infinity;

  const save = async (key: string, text: string): Promise<void> => {
    try {
      await storage.setItem(key, text);
    } catch (error) {
      // If the storage is full, the copy of the broken state is deleted to make room.
      if (!(await copy.drop().catch(() => false))) throw error;
      await storage.setItem(key, text);
    }
    writesSinceReset += 1;
    if (key === MEANWHILE_KEY) {
      isMeanwhileStored = true;
    } else if (isMeanwhileStored) {
      await storage.removeItem(MEANWHILE_KEY);
      isMeanwhileStored = false;
    }
  };

  const mergeForeign = (foreign: ForeignText): void => {
    const [base, theirs] = [foreign.known, foreign.text].map(
      (text) => readStoredTree(text, initial).tree,
    );
    if (theirs) onOtherState(theirs, base);
  };

  /**
   * Merges the state that another browser tab has written, before this tab overwrites it. There is
   * no pause between the two steps, so that a third tab can't write in between.
   */
  const takeForeign = async (): Promise<void> => {
    const foreign = target === KEY ? await storage.takeForeign?.(KEY) : undefined;
    if (foreign) mergeForeign(foreign);
  };

  const writer = createStateWriter(getState, save, async () => {
    await takeForeign();
    return target;
  });

  // Written at once: when the other tab writes next, it would take its lost changes for removed.
  storage.onOverwritten?.(KEY, (foreign) => {
    // What the reset itself has replaced must not come back.
    if (writesSinceReset === 1) return;
    mergeForeign(foreign);
    voidPromise(writer.flush());
  });

  const readTree = async (key: string): Promise<StoredTree | undefined> => {
    const text = await storage.getItem(key);
    if (text === null) return undefined;
    if (key === MEANWHILE_KEY) isMeanwhileStored = true;
    const { tree, broken } = readStoredTree(text, initial);
    if (broken.length > 0) {
      handleError('The stored state is broken', { topic, level: 'error', extra: { broken } });
      // If the copy can't be stored, the valid parts of the state are still used.
      await copy.keep(text).catch((error: unknown) => handleError(error, { topic }));
    }
    return tree;
  };

  /** Continues with the entry at which the last attempt failed; throws if it fails again. */
  const read = async (take: Take): Promise<void> => {
    for (const key of target ? [KEY] : [MEANWHILE_KEY, KEY]) {
      const tree = await readTree(key);
      // The state was reset while the entry was being read.
      if (target === KEY) return;
      take(tree);
      target = key;
    }
  };

  const readLater = (pause: number): void => {
    const attempt = async (): Promise<void> => {
      if (target === KEY) return;
      try {
        await read(onOtherState);
      } catch {
        // Not reported, because the first failure already was.
        if (pause < LAST_LONG_PAUSE_MS) readLater(pause * 2);
      }
    };
    setTimeout(() => void attempt(), pause);
  };

  /** Returns what can be read now; `onOtherState` gets the rest when it can be read. */
  const restore = async (): Promise<StoredTree | undefined> => {
    let tree: StoredTree | undefined;
    const take: Take = (older) => {
      tree = older && tree ? mergeTrees(older, tree, initial) : (older ?? tree);
    };
    for (const pause of [...SHORT_PAUSES_MS, undefined]) {
      try {
        await read(take);
        voidPromise(copy.dropOutdated(), { topic });
        return tree;
      } catch (error) {
        if (pause === undefined) handleError(error, { topic, level: 'error' });
        else await new Promise((resolve) => setTimeout(resolve, pause));
      }
    }
    readLater(FIRST_LONG_PAUSE_MS);
    return tree;
  };

  return {
    restore,
    takeForeign,
    /** Until an entry could be read, nothing is written. */
    flush: async (): Promise<boolean> => (await writer.flush()) && target !== undefined,
    schedule: writer.schedule,
    stop: writer.stop,
    /** Call this after deleting personal data, because the copy may still contain it. */
    dropCopy: copy.drop,
    /** Ignores the stored state from now on. */
    forget: async (): Promise<void> => {
      target = KEY;
      writer.schedule();
      isMeanwhileStored = true;
      writesSinceReset = 0;
      // Also discards another tab's last state, so that the next write doesn't merge it.
      await Promise.all([storage.takeForeign?.(KEY), copy.drop()]);
    },
  };
};
