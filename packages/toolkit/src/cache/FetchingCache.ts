import { hashKey, isSimple } from './entries';
import {
  type CacheEntry,
  type CacheItem,
  type CacheItems,
  type CacheResponse,
  type DetailFetch,
  type MasterDataCallback,
  type MasterFetch,
  type SimpleFetch,
  STATUS_FETCHED,
  STATUS_FROMCACHE,
} from './types';
import { ViewLists } from './ViewLists';

const SHORTEST_SECONDS = 4;

type Held = CacheItems | null | undefined;

/** The error that callbacks receive. */
export const toOwnError = (failure: unknown): Error =>
  new Error(failure instanceof Error ? failure.message : String(failure));

/** Reads blocks and details from the store, or from the server if they are missing or too old. */
export class FetchingCache extends ViewLists {
  /** Milliseconds for which a response may be stored. */
  getTimeFromHeader(headers: CacheResponse['headers'] | null): number {
    const seconds = /max-age=(\d+)/.exec(String(headers?.map?.['cache-control'] ?? ''))?.[1];
    return Math.max(Number(seconds ?? 0), SHORTEST_SECONDS) * 1000;
  }

  concatDataWithEntry(entry: CacheEntry, data: unknown, status: number): CacheItems | null {
    if (this.createStatusInfo) entry.status = status;
    if (isSimple(entry)) return { entry, data };
    if (!Array.isArray(data) || data.length === 0) return null;
    return data.map((each: unknown) => ({ entry, data: each }));
  }

  private takeResponse(
    entry: CacheEntry,
    response: CacheResponse | null | undefined,
    detailFetch?: DetailFetch,
  ): Held {
    if (!response) throw new Error('NO DATA');
    const { configUnit } = entry;
    const { headers, responseJson: document } = response;
    const more = this.getMore(configUnit, document);
    const data = this.getDataArray(configUnit, document);
    entry.cacheingTime = this.getTimeFromHeader(headers);
    this.setSizeLoaded(entry, data, this.getDataSize(configUnit, document));
    this.setMore(entry, more);
    this.setTimestampFetch(entry);
    const items = this.concatDataWithEntry(entry, data, STATUS_FETCHED);
    if (this.isCacheActive()) {
      this.addObject(entry.hashKey, items, entry.cacheingTime);
      if (entry.detail) this.loadAllDetailData(entry, 0, items, detailFetch);
    }
    return items;
  }

  prozessResponse(
    entry: CacheEntry,
    response: CacheResponse | null | undefined,
    callback: MasterDataCallback,
    detailFetch?: DetailFetch,
  ): void {
    let items: Held;
    try {
      items = this.takeResponse(entry, response, detailFetch);
    } catch (failure) {
      return callback(toOwnError(failure), true);
    }
    callback(items, false);
  }

  /**
   * Connects stored items of the same block to its new record, and copies their count. Without the
   * count the new block would never be regarded as filled.
   */
  private adopt(entry: CacheEntry, items: Held): Held {
    const former = [items ?? []].flat()[0]?.entry;
    if (!former || former === entry) return items;
    const { sizeLoaded, more, cacheingTime, timestampFetch } = former;
    Object.assign(entry, { sizeLoaded, more, cacheingTime, timestampFetch });
    const take = ({ data }: CacheItem): CacheItem => ({ entry, data });
    return Array.isArray(items) ? items.map(take) : items && take(items);
  }

  private isListed(entry: CacheEntry): boolean {
    return this.getBlocks(entry.key).includes(entry);
  }

  /**
   * Calls `take` in the same step that updates the block's count. In between, another block could
   * be placed by the new count while the list still has the old items.
   */
  protected async readBlock<Result>(
    entry: CacheEntry,
    masterFetch: MasterFetch | SimpleFetch,
    detailFetch: DetailFetch | undefined,
    take: (items: Held) => Result,
  ): Promise<Result> {
    if (this.isCacheActive() && this.hasObject(entry.hashKey)) {
      const items = this.adopt(entry, this.getObject(entry.hashKey) as Held);
      this.setStatus(items, STATUS_FROMCACHE);
      return take(items);
    }
    const wasListed = this.isListed(entry);
    const response = await (isSimple(entry)
      ? (masterFetch as SimpleFetch)(entry.key)
      : (masterFetch as MasterFetch)(entry.startIndex, entry.size, entry.key));
    // The block was removed during the request, and another block may have its number now.
    if (wasListed && !this.isListed(entry)) return take(null);
    return take(this.takeResponse(entry, response, detailFetch));
  }

  getMasterDataPR(
    entry: CacheEntry,
    masterFetch: MasterFetch | SimpleFetch,
    detailFetch?: DetailFetch,
  ): Promise<Held> {
    return this.readBlock(entry, masterFetch, detailFetch, (items) => items);
  }

  getMasterData(
    entry: CacheEntry,
    masterFetch: MasterFetch | SimpleFetch,
    callback: MasterDataCallback,
    detailFetch?: DetailFetch,
  ): void {
    void this.getMasterDataPR(entry, masterFetch, detailFetch).then(
      (items) => callback(items, false),
      (failure: unknown) => callback(toOwnError(failure), true),
    );
  }

  private async fetchDetail(id: string | number, detailFetch: DetailFetch): Promise<unknown> {
    const response = await detailFetch(id);
    if (!response) throw new Error('NO DATA');
    const { headers, responseJson: document } = response;
    if (!this.isCacheActive()) return document;
    this.addObject(hashKey(0, 0, id), document, this.getTimeFromHeader(headers));
    this.addToViewCacheDetails(hashKey(0, 0, id), document);
    return this.getObject(hashKey(0, 0, id));
  }

  /** Loads one detail after the other, and stops at the first that is already stored. */
  private async loadDetails(
    entry: CacheEntry,
    items: CacheItem[],
    detailFetch: DetailFetch,
  ): Promise<void> {
    const wasListed = this.isListed(entry);
    for (const item of items) {
      const id = item.data ? this.getDetailId(entry.configUnit, item.data) : null;
      if (!this.isCacheActive() || id === null || this.hasObject(hashKey(0, 0, id))) return;
      await this.fetchDetail(id, detailFetch);
      // The block was removed during the request, so its detail must not stay in the store.
      if (wasListed && !this.isListed(entry)) return this.dropDetail(item);
    }
  }

  /** Runs in the background. Details that are still missing are loaded when an item is opened. */
  loadAllDetailData(
    entry: CacheEntry,
    index: number,
    items: Held,
    detailFetch?: DetailFetch,
  ): void {
    if (!Array.isArray(items) || !detailFetch) return;
    const wanted = items.slice(index, entry.sizeLoaded);
    this.loadDetails(entry, wanted, detailFetch).catch(() => undefined);
  }

  async getDetailDataPR(
    id: string | number | null | undefined,
    detailFetch: DetailFetch,
  ): Promise<unknown> {
    if (id === null || id === undefined) return {};
    if (this.hasObject(hashKey(0, 0, id))) return this.getObject(hashKey(0, 0, id));
    try {
      return await this.fetchDetail(id, detailFetch);
    } catch (failure) {
      const held = this.getFromViewCacheDetails(hashKey(0, 0, id));
      if (held === null) throw failure;
      return held;
    }
  }

  getDetailData(
    id: string | number | null | undefined,
    detailFetch: DetailFetch,
    callback: (document: unknown) => void,
  ): void {
    void this.getDetailDataPR(id, detailFetch)
      .catch(() => ({}))
      .then(callback);
  }
}
