import { FetchingCache, toOwnError } from './FetchingCache';
import {
  type CacheEntry,
  type DetailFetch,
  type MasterFetch,
  type OperationCallback,
  type SimpleFetch,
  STATUS_ERRPOR,
} from './types';

const tell = (work: Promise<unknown>, callback: OperationCallback): void =>
  void work.then(
    () => callback(null, false),
    (failure: unknown) => callback(toOwnError(failure), true),
  );

/** Extends and updates lists. Each operation exists with a promise and with a callback. */
export class UpdatingCache extends FetchingCache {
  /** Adds the block's items to the list; resolves with false if there were none. */
  private place(
    entry: CacheEntry,
    masterFetch: MasterFetch | SimpleFetch,
    detailFetch?: DetailFetch,
  ): Promise<boolean> {
    return this.readBlock(entry, masterFetch, detailFetch, (items) => {
      this.addDataToViewCache(entry.key, items);
      return Boolean(items);
    });
  }

  private async renew(
    entry: CacheEntry,
    masterFetch: MasterFetch | SimpleFetch,
    detailFetch?: DetailFetch,
  ): Promise<boolean> {
    try {
      return await this.place(entry, masterFetch, detailFetch);
    } catch (failure) {
      this.setStatus(this.viewCache.get(entry.key), STATUS_ERRPOR);
      throw failure;
    }
  }

  /**
   * Appends a block and fetches it. Does nothing while the last block isn't filled, or if block
   * `position` already exists and `force` isn't set.
   */
  async addBlockPR(
    position: number,
    force: unknown,
    key: string,
    blockName: string,
    unitName: string,
    masterFetch: MasterFetch,
    detailFetch?: DetailFetch,
  ): Promise<null> {
    const exists = this.existBlockConfig(position, key, blockName, unitName);
    if (!this.isBlockFilled(key) || (exists && !force)) {
      this.outputDebug(this.cacheConfig.debug, `Refused: block ${position} of ${key}`);
      return null;
    }
    await this.place(this.addBlockConfig(key, blockName, unitName), masterFetch, detailFetch);
    return null;
  }

  addBlock(
    position: number,
    force: unknown,
    key: string,
    blockName: string,
    unitName: string,
    masterFetch: MasterFetch,
    callback: OperationCallback,
    detailFetch?: DetailFetch,
  ): void {
    const parts = [position, force, key, blockName, unitName, masterFetch, detailFetch] as const;
    tell(this.addBlockPR(...parts), callback);
  }

  async addSimpleBlockPR(key: string, masterFetch: SimpleFetch): Promise<null> {
    if (!this.existSimpleBlockConfig(key)) {
      await this.place(this.addSimpleBlockConfig(key, false), masterFetch);
    }
    return null;
  }

  addSimpleBlock(key: string, masterFetch: SimpleFetch, callback: OperationCallback): void {
    tell(this.addSimpleBlockPR(key, masterFetch), callback);
  }

  /** Updates blocks one after the other, and stops at the first one without items. */
  async updateFromToPR(
    from: number,
    to: number,
    key: string,
    _unread: unknown,
    masterFetch: MasterFetch,
    detailFetch?: DetailFetch,
  ): Promise<void> {
    for (let position = from; position === from || position <= to; position += 1) {
      this.prune();
      const entry = this.getEntryFromBlockConfig(key, position);
      if (!entry || !(await this.renew(entry, masterFetch, detailFetch))) return;
    }
  }

  updateFromTo(
    from: number,
    to: number,
    key: string,
    unread: unknown,
    masterFetch: MasterFetch,
    callback: OperationCallback,
    detailFetch?: DetailFetch,
  ): void {
    tell(this.updateFromToPR(from, to, key, unread, masterFetch, detailFetch), callback);
  }

  /** Removes all blocks after `to` and updates the rest; if that fails, the old items stay. */
  async updateAndCleanAllPR(
    from: number,
    to: number,
    key: string,
    unread: unknown,
    masterFetch: MasterFetch,
    detailFetch?: DetailFetch,
  ): Promise<void> {
    this.cleanFrom(to + 1, key);
    try {
      await this.updateFromToPR(from, to, key, unread, masterFetch, detailFetch);
    } catch {
      // The status of the items shows the error.
    }
  }

  updateAndCleanAll(
    from: number,
    to: number,
    key: string,
    unread: unknown,
    masterFetch: MasterFetch,
    callback: OperationCallback,
    detailFetch?: DetailFetch,
  ): void {
    this.cleanFrom(to + 1, key);
    this.updateFromTo(from, to, key, unread, masterFetch, callback, detailFetch);
  }

  async updateSimplePR(key: string, masterFetch: SimpleFetch): Promise<void> {
    this.prune();
    const entry = this.getEntryFromBlockConfig(key, 1);
    if (entry) await this.renew(entry, masterFetch);
  }

  updateSimple(key: string, masterFetch: SimpleFetch, callback: OperationCallback): void {
    tell(this.updateSimplePR(key, masterFetch), callback);
  }
}
