import { BlockLists } from './BlockLists';
import {
  debugAllBlockConfigInstance,
  debugAllViewCache,
  debugViewCacheDetails,
} from './diagnostics';
import { type CacheEntry, type CacheItem, type CacheItems } from './types';

/** All loaded items of each list in order. They stay when their entries in the store expire. */
export class ViewLists extends BlockLists {
  viewCache = new Map<string, CacheItem[]>();

  /** The index of the first item of block `position`; -1 if an earlier block is missing. */
  getViewCacheStartIndex(key: string, position: number): number {
    const before = this.getBlocks(key).slice(0, Math.max(0, position - 1));
    if (before.length < position - 1) return -1;
    return before.reduce((sum, { sizeLoaded }) => sum + sizeLoaded, 0);
  }

  getViewCacheStopIndex(key: string, position: number): number {
    const loaded = this.getEntryFromBlockConfig(key, position)?.sizeLoaded ?? 0;
    return this.getViewCacheStartIndex(key, position) + loaded - 1;
  }

  addDataToViewCache(key: string | null, items: CacheItems | null | undefined): void {
    if (!items || key === null) return;
    this.outputDebug(this.cacheConfig.debugViewCache, `Placing items of ${key}`);
    const view = this.viewCache.get(key) ?? [];
    this.viewCache.set(key, view);
    if (!Array.isArray(items)) {
      items.entry.timestampViewCache = new Date();
      view[0] = items;
      return;
    }
    const [first] = items;
    if (!first) return;
    const { blockNummer, sizeLoaded } = first.entry;
    const start = this.getViewCacheStartIndex(key, blockNummer);
    if (start < 0) return;
    // Items beyond the declared number have no place, and would push out those of later blocks.
    items.slice(0, sizeLoaded).forEach((item, index) => {
      const place = start + index;
      const present = view[place];
      item.entry.timestampViewCache = new Date();
      // Replaces items of this block, and moves items of later blocks back.
      const isLater = present !== undefined && present.entry.blockNummer > blockNummer;
      view.splice(place, isLater ? 0 : 1, item);
    });
    const last = this.getLastEntryFromBlockConfig(key);
    if (last) view.splice(this.getViewCacheStopIndex(key, last.blockNummer) + 1);
  }

  clearViewCache(key: string): void {
    this.viewCache.set(key, []);
  }

  /** All items from the first block up to and including this one. */
  getItems(entry: CacheEntry | null | undefined): CacheItem[] | null {
    const view = entry && this.viewCache.get(entry.key);
    return view
      ? view.slice(0, this.getViewCacheStopIndex(entry.key, entry.blockNummer) + 1)
      : null;
  }

  /** All items up to block `position`; up to the last one for 0 and for blocks that don't exist. */
  getData(key: string, position: number): CacheItem[] | null {
    return this.getItems(
      this.getEntryFromBlockConfig(key, position) ?? this.getLastEntryFromBlockConfig(key),
    );
  }

  getDataFromViewCache(key: string): CacheItem[] | null {
    return this.getData(key, 0);
  }

  getDataFromViewCacheScrollingViews(key: string, position: number): CacheItem[] | null {
    return this.getData(key, position);
  }

  /** Removes block `position` and all later ones, with their items and details. */
  cleanFrom(position: number, key: string): void {
    const blocks = this.getBlocks(key);
    if (blocks.length < position) return;
    const start = this.getViewCacheStartIndex(key, position);
    for (const item of this.viewCache.get(key)?.splice(start) ?? []) {
      this.dropDetail(item);
      this.delObject(item.entry.hashKey);
    }
    for (const entry of blocks.splice(position - 1)) this.delObject(entry.hashKey);
  }

  cleanDetails(key: string): void {
    for (const item of this.getData(key, 0) ?? []) this.dropDetail(item);
  }

  delAllBlocks(key: string): void {
    this.cleanDetails(key);
    this.cleanFrom(1, key);
  }

  debugAll(): void {
    debugAllBlockConfigInstance(this.blockConfigInstance);
    debugAllViewCache(this.cacheConfig, this.viewCache);
    debugViewCacheDetails(this.viewCacheDetails);
  }
}
