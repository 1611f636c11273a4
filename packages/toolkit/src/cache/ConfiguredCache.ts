/*
 * Keeps data in two places: a store limited by number and age, and a list of detail documents that
 * stay until they are removed. What is particular to a kind of list comes from its unit in the
 * configuration, and lookups for an unknown unit fall back to 0, false or null. Simple lists have
 * no such unit, so several methods test for their name first. `BlockLists` extends this class and
 * uses the sizes and start indexes to lay out blocks.
 */
import { AgingCache } from '../agingCache';
import { getDText, outputDebug } from './diagnostics';
import {
  createDefaultEntry,
  createEntry,
  hashKey,
  setStatus,
  setStatusProzessing,
} from './entries';
import {
  type CacheConfig,
  type CacheEntry,
  type CacheItem,
  type ConfigUnit,
  SIMPLECONFIGUNIT,
  type ViewCacheDetail,
} from './types';

/** The store, the detail documents of the lists, and access to the configured units. */
export class ConfiguredCache {
  /**
   * The wrapper makes a found entry an object in every case, so `hasObject` can compare with
   * undefined.
   */
  readonly cache: AgingCache<{ value: unknown }>;
  viewCacheDetails: ViewCacheDetail[] = [];
  protected readonly createStatusInfo: boolean;

  constructor(readonly cacheConfig: CacheConfig) {
    this.cache = new AgingCache(cacheConfig.max, cacheConfig.maxAge);
    this.createStatusInfo = cacheConfig.createStatusInfo;
    setStatusProzessing(cacheConfig.createStatusInfo);
  }

  /**
   * Offers the module's functions on the instance too, so code that holds a cache needn't import
   * them.
   */
  hashKey = hashKey;
  createEntry = createEntry;
  createDefaultEntry = createDefaultEntry;
  setStatus = setStatus;
  setStatusProzessing = setStatusProzessing;

  outputDebug = outputDebug;

  /** The unit's name for an item, for debug output. */
  getDebugText(unitName: string, item: CacheItem | null | undefined): string {
    return getDText(this.cacheConfig, unitName, item);
  }

  isCacheActive(): boolean {
    return this.cacheConfig.cacheActive;
  }

  addObject(key: string, value: unknown, milliseconds?: number): void {
    // Nothing is stored and nothing removed, so an earlier value under this key stays.
    if (value === null || value === undefined) return;
    outputDebug(this.cacheConfig.debugLRU, `Stored ${key}`);
    // If `milliseconds` is undefined, the store uses the `maxAge` from its constructor.
    this.cache.set(key, { value }, milliseconds);
  }

  getObject(key: string): unknown {
    return this.cache.get(key)?.value;
  }

  /**
   * The check counts as a use: it makes the entry the newest, which protects it from being pushed
   * out, and removes it if it has expired.
   */
  hasObject(key: string): boolean {
    return this.cache.get(key) !== undefined;
  }

  delObject(key: string): void {
    outputDebug(this.cacheConfig.debugLRU, `Removed ${key}`);
    this.cache.delete(key);
  }

  prune(): void {
    this.cache.prune();
  }

  /** Never replaces the value of an existing key. */
  addToViewCacheDetails(hashkey: string | null | undefined, value: unknown): void {
    // Null can't be stored, because `getFromViewCacheDetails` returns it for a missing key.
    if (!hashkey || value === null || value === undefined) return;
    if (!this.existInViewCacheDetails(hashkey)) this.viewCacheDetails.push({ hashkey, value });
  }

  existInViewCacheDetails(hashkey: string): boolean {
    return this.viewCacheDetails.some((detail) => detail.hashkey === hashkey);
  }

  /**
   * Returns the stored value itself, not a copy, so changes to an object are seen by later
   * readers.
   */
  getFromViewCacheDetails(hashkey: string | null | undefined): unknown {
    return this.viewCacheDetails.find((detail) => detail.hashkey === hashkey)?.value ?? null;
  }

  removeFromViewCacheDetails(hashkey: string): void {
    // Removing the first match is enough, as `addToViewCacheDetails` doesn't add a key twice.
    const index = this.viewCacheDetails.findIndex((detail) => detail.hashkey === hashkey);
    if (index >= 0) this.viewCacheDetails.splice(index, 1);
  }

  cleanViewCacheDetails(): void {
    // A new array rather than an emptied one, so code that still holds the old list keeps its
    // contents.
    this.viewCacheDetails = [];
  }

  getConfigUnit(unitName: string): ConfigUnit | undefined {
    const { blocks } = this.cacheConfig;
    // Checks for an own property, because a name such as `toString` would otherwise find an
    // inherited function instead of a unit.
    return blocks && Object.hasOwn(blocks, unitName) ? blocks[unitName] : undefined;
  }

  getBlockSize(blockName: string, unitName: string): number {
    return this.getConfigUnit(unitName)?.blockConfig[blockName]?.size ?? 0;
  }

  getBlockDetail(blockName: string, unitName: string): boolean {
    return this.getConfigUnit(unitName)?.blockConfig[blockName]?.detail ?? false;
  }

  getStartIndex(unitName: string): number {
    return this.getConfigUnit(unitName)?.startIndex ?? 0;
  }

  /** The items of a response; for a simple list, the whole document. */
  getDataArray(unitName: string, document: unknown): unknown {
    // Comes before the test for a missing document, so a simple list gets back exactly what was
    // passed in.
    if (unitName === SIMPLECONFIGUNIT) return document;
    if (!document) return null;
    const items = this.getConfigUnit(unitName)?.getDataArray(document);
    // An empty list becomes null, so callers have one value for "no items".
    return items?.length ? items : null;
  }

  getDataSize(unitName: string, document: unknown): number {
    // The whole document counts as one item, whatever it contains.
    if (unitName === SIMPLECONFIGUNIT) return 1;
    if (!document) return 0;
    return this.getConfigUnit(unitName)?.getDataSize(document) ?? 0;
  }

  /**
   * Unlike `getDataSize`, this hands a missing document on to the unit's function.
   */
  getMore(unitName: string, document: unknown): number {
    if (unitName === SIMPLECONFIGUNIT) return 0;
    return this.getConfigUnit(unitName)?.getMore(document) ?? 0;
  }

  getDetailId(unitName: string, data: unknown): string | number | null {
    // `||` also turns 0 and an empty text into null, so neither can serve as an id.
    return this.getConfigUnit(unitName)?.getDetailId(data) || null;
  }

  setSizeLoaded(entry: CacheEntry, items: unknown, declared: number): void {
    // The limit is the declared size: 12 items with 10 declared count as 10. If `items` is null,
    // as for an empty response, the earlier number stays. `isBlockFilled` relies on this count.
    if (entry.configUnit === SIMPLECONFIGUNIT) entry.sizeLoaded = 1;
    else if (Array.isArray(items)) entry.sizeLoaded = Math.min(items.length, declared);
  }

  /**
   * Accepts null, so the result of a search for a block can be passed on unchecked.
   */
  setMore(entry: CacheEntry | null | undefined, more: number): void {
    if (entry) entry.more = more;
  }

  setTimestampFetch(entry: CacheEntry | null | undefined): void {
    if (entry) entry.timestampFetch = new Date();
  }

  /** Removes the detail document of an item. */
  protected dropDetail({ entry, data }: CacheItem): void {
    const id = this.getDetailId(entry.configUnit, data);
    if (id === null) return;
    // Details are keyed by id alone, with 0 for start and size. The document may be in the list,
    // in the store or in both, and removing a missing key does nothing.
    this.removeFromViewCacheDetails(hashKey(0, 0, id));
    this.delObject(hashKey(0, 0, id));
  }
}
