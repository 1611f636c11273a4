import { ConfiguredCache } from './ConfiguredCache';
import { createEntry, hashKey } from './entries';
import { type CacheEntry, SIMPLECONFIGUNIT } from './types';

/** The blocks of each list. Blocks are added and removed only at the end. */
export class BlockLists extends ConfiguredCache {
  blockConfigInstance = new Map<string, CacheEntry[]>();

  protected getBlocks(key: string): CacheEntry[] {
    return this.blockConfigInstance.get(key) ?? [];
  }

  private append(entry: CacheEntry): CacheEntry {
    const blocks = this.blockConfigInstance.get(entry.key);
    if (blocks) blocks.push(entry);
    else this.blockConfigInstance.set(entry.key, [entry]);
    return entry;
  }

  /** A block starts at the planned end of the previous one, even if that one loaded fewer items. */
  addBlockConfig(key: string, blockName: string, unitName: string): CacheEntry {
    const last = this.getLastEntryFromBlockConfig(key);
    const size = this.getBlockSize(blockName, unitName);
    const detail = this.getBlockDetail(blockName, unitName);
    const start = last ? last.stopIndex + 1 : this.getStartIndex(unitName);
    const number = this.getBlocks(key).length + 1;
    return this.append(createEntry(start, size, detail, key, unitName, number));
  }

  addSimpleBlockConfig(key: string, detail: boolean): CacheEntry {
    return this.append(createEntry(1, 1, detail, key, SIMPLECONFIGUNIT, 1));
  }

  getLastEntryFromBlockConfig(key: string): CacheEntry | null {
    return this.getBlocks(key).at(-1) ?? null;
  }

  /** Block `position`, counted from 1; -1 is the block before the last. */
  getEntryFromBlockConfig(key: string, position: number): CacheEntry | null {
    const blocks = this.getBlocks(key);
    const number = position < 0 ? blocks.length + position : position;
    return number > 0 ? (blocks[number - 1] ?? null) : null;
  }

  getNextIndexFromBlockConfig(key: string): number {
    const last = this.getLastEntryFromBlockConfig(key);
    return last ? last.stopIndex + 1 : 0;
  }

  getBlockMustBeFilled(key: string): boolean {
    const [first] = this.getBlocks(key);
    return (first && this.getConfigUnit(first.configUnit)?.getBlockMustBeFilled()) ?? false;
  }

  /** Whether another block may follow. */
  isBlockFilled(key: string): boolean {
    const last = this.getLastEntryFromBlockConfig(key);
    if (!last || last.sizeLoaded === last.size) return true;
    return !this.getBlockMustBeFilled(key) && last.sizeLoaded > 0;
  }

  hasMore(key: string): boolean {
    return (this.getLastEntryFromBlockConfig(key)?.more ?? 0) > 0 && key !== '';
  }

  hasNext(key: string): boolean {
    return this.isBlockFilled(key) && this.hasMore(key);
  }

  /** Whether block `position` exists and has the size that belongs to `blockName`. */
  existBlockConfig(position: number, key: string, blockName: string, unitName: string): boolean {
    const block = this.getBlocks(key)[position - 1];
    if (!block) return false;
    const wanted = hashKey(block.startIndex, this.getBlockSize(blockName, unitName), key);
    return this.getBlocks(key).some((entry) => entry.hashKey === wanted);
  }

  existSimpleBlockConfig(key: string): boolean {
    return this.getBlocks(key).length > 0;
  }
}
