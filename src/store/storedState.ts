import { handleError, voidPromise } from '@radio/toolkit';
import { type AsyncStorage } from '@/platform/storage/types';
import { createBrokenCopy } from './brokenCopy';
import { mergeTrees } from './mergeTrees';
import { type StoredTree } from './migrations';
import { createStateWriter } from './stateWriter';
import { readStoredTree, type Slices } from './storedTree';

export const KEY = 'root';

/**
 * Takes what the listener does while "root" can't be read, so that neither is lost. A device may
 * never read it again: an entry can have grown larger than Android gives back.
 */
const MEANWHILE_KEY = 'root.meanwhile';

/** The start waits for these attempts; most failures are over by then. */
const SHORT_PAUSES_MS = [100, 400];

const FIRST_LONG_PAUSE_MS = 2000;
const LAST_LONG_PAUSE_MS = 10 * 60 * 1000;

const topic = 'store:restore';

type Take = (older: StoredTree | undefined) => void;

/** `base` is what the other tab has begun with. */
type TakeForeign = (theirs: StoredTree, base?: StoredTree) => void;

/** The state on the device. An entry that has not been read is never written over. */
export const createStoredState = (
  storage: AsyncStorage,
  initial: Slices,
  /** Gets the older state, if there is any, when it could be read only after the start. */
  onLateState: Take,
  onForeignState: TakeForeign,
) => {
  const copy = createBrokenCopy(storage);
  /** The entry that may be written; none before the first could be read. */
  let target: string | undefined;
  let isMeanwhileStored = false;

  const save = async (key: string, text: string): Promise<void> => {
    try {
      await storage.setItem(key, text);
    } catch (error) {
      // The listener's state comes before the copy of an old one.
      if (!(await copy.drop().catch(() => false))) throw error;
      await storage.setItem(key, text);
    }
    if (key === MEANWHILE_KEY) {
      isMeanwhileStored = true;
    } else if (isMeanwhileStored) {
      await storage.removeItem(MEANWHILE_KEY);
      isMeanwhileStored = false;
    }
  };

  /**
   * Another tab of the browser may have written since. Its state is taken in before this one's
   * takes its place, without a pause in which a third one could come.
   */
  const takeForeign = async (): Promise<void> => {
    const foreign = target === KEY ? await storage.takeForeign?.(KEY) : undefined;
    if (!foreign) return;
    const [base, theirs] = [foreign.known, foreign.text].map(
      (text) => readStoredTree(text, initial).tree,
    );
    if (theirs) onForeignState(theirs, base);
  };

  const writer = createStateWriter(save, takeForeign);

  const readTree = async (key: string): Promise<StoredTree | undefined> => {
    const text = await storage.getItem(key);
    if (text === null) return undefined;
    if (key === MEANWHILE_KEY) isMeanwhileStored = true;
    const { tree, broken } = readStoredTree(text, initial);
    if (broken.length > 0) {
      handleError('The stored state is broken', { topic, level: 'error', extra: { broken } });
      // Without room for the copy, the sound rest still counts.
      await copy.keep(text).catch((error: unknown) => handleError(error, { topic }));
    }
    return tree;
  };

  /** Goes on where the last attempt has failed, and throws when this one does. */
  const read = async (take: Take): Promise<void> => {
    for (const key of target ? [KEY] : [MEANWHILE_KEY, KEY]) {
      const tree = await readTree(key);
      // Purged while this was under way.
      if (target === KEY) return;
      take(tree);
      target = key;
    }
  };

  const readLater = (pause: number): void => {
    const attempt = async (): Promise<void> => {
      if (target === KEY) return;
      try {
        await read(onLateState);
      } catch {
        // The first failure has been reported.
        if (pause < LAST_LONG_PAUSE_MS) readLater(pause * 2);
      }
    };
    setTimeout(() => void attempt(), pause);
  };

  /** Answers with what the device gives back now; the rest follows when it can be read. */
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
    flush: writer.flush,
    schedule: (tree: unknown): void => {
      if (target) writer.schedule(target, tree);
    },
    /** For what is deleted for good: the copy of an older state may still hold it. */
    dropCopy: copy.drop,
    /** From now on the stored state no longer counts. */
    forget: async (): Promise<void> => {
      target = KEY;
      isMeanwhileStored = true;
      // Nor does what another tab has written last: taken now, it isn't taken in by the next write.
      await Promise.all([storage.takeForeign?.(KEY), copy.drop()]);
    },
  };
};
