import { createDefaultEntry } from './entries';
import { type CacheEntry, type CacheItem, type CacheSnapshot, type ViewCacheDetail } from './types';
import { UpdatingCache } from './UpdatingCache';

const restore = (entry: Partial<CacheEntry>): CacheEntry => ({
  ...createDefaultEntry(),
  ...structuredClone(entry),
});

const append = <Value>(lists: Map<string, Value[]>, key: string, value: Value): void => {
  const list = lists.get(key);
  if (list) list.push(value);
  else lists.set(key, [value]);
};

/**
 * A cache for long lists that are loaded in blocks. The caller chooses a key for each list and
 * passes the functions that fetch its blocks. Blocks are kept for as long as the server allows,
 * and are read as one list of items:
 *
 * ```ts
 * const cache = new CacheQRX({ max: 100, maxAge: 60_000, cacheActive: true, createStatusInfo: true, blocks });
 * await cache.addBlockPR(1, false, 'news', BLOCKNAME1, 'articles', fetchPage);
 * if (cache.hasNext('news')) await cache.addBlockPR(2, false, 'news', BLOCKNAME1, 'articles', fetchPage);
 * const items = cache.getDataFromViewCache('news');
 * ```
 */
export class CacheQRX extends UpdatingCache {
  /** A snapshot of the lists for a later import. It doesn't include the store. */
  export(): CacheSnapshot {
    const snapshot = {
      blockConfigInstance: this.exportBlockConfigInstance(this.blockConfigInstance),
      viewCache: this.exportViewCache(this.viewCache),
      viewCacheDetails: this.exportViewCacheDetails(this.viewCacheDetails),
    };
    if (this.cacheConfig.debugExpInp) this.debugAll();
    return snapshot;
  }

  import(snapshot: CacheSnapshot): void {
    this.blockConfigInstance = this.importBlockConfigInstance(snapshot.blockConfigInstance);
    this.viewCache = this.importViewCache(snapshot.viewCache);
    this.viewCacheDetails = this.importViewCacheDetails(snapshot.viewCacheDetails);
    if (this.cacheConfig.debugExpInp) this.debugAll();
  }

  exportBlockConfigInstance(
    lists: ReadonlyMap<string, CacheEntry[]>,
  ): CacheSnapshot['blockConfigInstance'] {
    return [...lists].flatMap(([key, entries]) =>
      entries.map((entry) => ({ key, entry: structuredClone(entry) })),
    );
  }

  exportViewCache(lists: ReadonlyMap<string, CacheItem[]>): CacheSnapshot['viewCache'] {
    return [...lists].flatMap(([key, items]) =>
      items.map((item) => ({ key, ...structuredClone(item) })),
    );
  }

  exportViewCacheDetails(details: readonly ViewCacheDetail[]): ViewCacheDetail[] {
    return structuredClone([...details]);
  }

  importBlockConfigInstance(list: CacheSnapshot['blockConfigInstance']): Map<string, CacheEntry[]> {
    const lists = new Map<string, CacheEntry[]>();
    for (const element of list) if (element) append(lists, element.key, restore(element.entry));
    return lists;
  }

  /** Each item gets its own copy of the block record, so changes to it don't affect other items. */
  importViewCache(list: CacheSnapshot['viewCache']): Map<string, CacheItem[]> {
    const lists = new Map<string, CacheItem[]>();
    for (const { key, entry, data } of list) {
      append(lists, key, { entry: restore(entry), data: structuredClone(data) });
    }
    return lists;
  }

  importViewCacheDetails(list: readonly ViewCacheDetail[]): ViewCacheDetail[] {
    return structuredClone([...list]);
  }
}
