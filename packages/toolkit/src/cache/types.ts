/** The unit of lists that consist of one document; it needs no entry in `blocks`. */
export const SIMPLECONFIGUNIT = 'SimpleConfigUnit';

export const STATUS_NOT_SETED = -1;
/** The block's items came from a fetch. */
export const STATUS_FETCHED = 1;
/** The block's items came from the store. */
export const STATUS_FROMCACHE = 2;
/** The last update of the list failed, so it still has its old items. */
export const STATUS_ERRPOR = 3;

export const BLOCKNAME1 = 'Block1';
export const BLOCKNAME2 = 'Block2';
export const BLOCKNAME3 = 'Block3';
export const BLOCKNAME4 = 'Block4';
export const BLOCKNAME5 = 'Block5';

export const NEW = 'New';
export const UPDATE = 'Update';

interface BlockSetting {
  /** Items per block. */
  size: number;
  /** Fetch the detail documents of the items after each fetch of the block. */
  detail: boolean;
}

/** One kind of paged list: how it is divided into blocks, and how its responses are read. */
export interface ConfigUnit {
  /** The server's index of the first item; 0 when missing. */
  startIndex?: number;
  blockConfig: Record<string, BlockSetting | undefined>;
  getDataArray(document: unknown): unknown[] | null | undefined;
  /** The number of items that the response declares. */
  getDataSize(document: unknown): number | null | undefined;
  /** Above 0 when the server has further items after this block. */
  getMore(document: unknown): number;
  getDetailId(data: unknown): string | number | null | undefined;
  /** True when a block with fewer items than its size ends the list. */
  getBlockMustBeFilled(): boolean;
  getTextForDebugging(item: CacheItem): string;
}

export interface CacheConfig {
  /** The store's largest number of entries. */
  max: number;
  /** Milliseconds for which an entry is kept if it has no maximum age of its own. */
  maxAge: number;
  /** Whether fetched blocks and details are stored and served again; may change at any time. */
  cacheActive: boolean;
  createStatusInfo: boolean;
  blocks?: Record<string, ConfigUnit | undefined>;
  debug?: boolean;
  debugExpInp?: boolean;
  debugLRU?: boolean;
  debugViewCache?: boolean;
}

/** One block of a list. */
export interface CacheEntry {
  startIndex: number;
  stopIndex: number;
  /** Planned number of items. */
  size: number;
  /** Items that the last fetch delivered; 0 until then. */
  sizeLoaded: number;
  /** Milliseconds for which the last response may be stored. */
  cacheingTime: number;
  detail: boolean;
  /** The name of the list. */
  key: string;
  /** The key of the block's items in the store. */
  hashKey: string;
  configUnit: string;
  /** Its place in the list, counted from 1. */
  blockNummer: number;
  status: number;
  more: number;
  timestampFetch: Date;
  timestampViewCache: Date;
}

/** An item with its block. All items of a block refer to the same record. */
export interface CacheItem {
  entry: CacheEntry;
  data: unknown;
}

/** The items of a block, or the single item of a simple list. */
export type CacheItems = CacheItem[] | CacheItem;

export interface ViewCacheDetail {
  hashkey: string;
  value: unknown;
}

/** The result of a fetch function; `map` contains the headers by lower-case name. */
export interface CacheResponse {
  headers?: { map?: Record<string, string | undefined> };
  responseJson: unknown;
}

type Answer = Promise<CacheResponse | null | undefined>;

/** `SimpleFetch` loads a simple list, which needs only its key. */
export type MasterFetch = (startIndex: number, size: number, key: string) => Answer;
export type SimpleFetch = (key: string) => Answer;
export type DetailFetch = (id: string | number) => Answer;

export type OperationCallback = (error: Error | null, hasFailed: boolean) => void;
export type MasterDataCallback = (
  result: CacheItems | Error | null | undefined,
  hasFailed: boolean,
) => void;

/** The contents of the lists as plain records, without the store. */
export interface CacheSnapshot {
  blockConfigInstance: { key: string; entry: Partial<CacheEntry> }[];
  viewCache: { key: string; entry: Partial<CacheEntry>; data: unknown }[];
  viewCacheDetails: ViewCacheDetail[];
}
