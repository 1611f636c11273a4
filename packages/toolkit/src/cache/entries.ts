/*
 * Builds the records that describe blocks, forms the keys of the store, and writes the status of
 * items. A new record counts nothing as loaded until a response or a stored block supplies its
 * numbers.
 */
import { type CacheEntry, type CacheItems, SIMPLECONFIGUNIT, STATUS_NOT_SETED } from './types';

/**
 * Ten items of `news` from 0 give `0/10/news`; details pass 0 twice before their id.
 */
export const hashKey = (
  first: number | string,
  second: number | string,
  third: number | string,
): string => `${first}/${second}/${third}`;

export const createEntry = (
  startIndex: number,
  size: number,
  detail: boolean,
  key: string,
  configUnit: string,
  blockNummer = 0,
): CacheEntry => ({
  startIndex,
  stopIndex: startIndex + size - 1,
  size,
  sizeLoaded: 0,
  cacheingTime: 0,
  detail,
  key,
  hashKey: hashKey(startIndex, size, key),
  configUnit,
  blockNummer,
  status: STATUS_NOT_SETED,
  more: 0,
  timestampFetch: new Date(),
  timestampViewCache: new Date(),
});

export const createDefaultEntry = (): CacheEntry => createEntry(0, 0, false, '', '');

export const isSimple = ({ configUnit }: CacheEntry): boolean => configUnit === SIMPLECONFIGUNIT;

/** Applies to all caches; the cache that was created last sets it. */
let writesStatus = false;

export const setStatusProzessing = (flag: boolean): void => {
  writesStatus = flag;
};

export const setStatus = (target: CacheItems | null | undefined, status: number): void => {
  if (!writesStatus || !target) return;
  // `flat` lets a single item and a list take the same path.
  for (const { entry } of [target].flat()) entry.status = status;
};
