/*
 * Turns the cache's lists into console lines. The functions for whole maps hand each list to the
 * one for a single list, and every line ends in `outputDebug`. The list functions pass `true`,
 * because calling them is already the request for output; other callers can pass a setting
 * instead.
 */
import { type CacheConfig, type CacheEntry, type CacheItem, type ViewCacheDetail } from './types';

/** Writes a debug line if its category is switched on. */
export const outputDebug = (isOn: boolean | undefined, line: string): void => {
  // eslint-disable-next-line no-console -- the caller has asked for it by a setting
  if (isOn) console.debug(line);
};

/** The unit's name for an item, for debug output. */
export const getDText = (
  { blocks }: CacheConfig,
  unitName: string,
  item: CacheItem | null | undefined,
): string => {
  // Looks at own properties only, since a unit called `constructor` would otherwise find an
  // inherited function without `getTextForDebugging`.
  const unit = blocks && Object.hasOwn(blocks, unitName) ? blocks[unitName] : undefined;
  // The fallback covers a missing item, an unknown unit and an empty text alike.
  return (item && unit?.getTextForDebugging(item)) || 'leer';
};

export const debugBlockConfigInstance = (key: string, entries: CacheEntry[]): void =>
  entries.forEach(({ blockNummer, hashKey, sizeLoaded, status }) =>
    outputDebug(true, `${key}: block ${blockNummer} ${hashKey}, ${sizeLoaded} loaded, ${status}`),
  );

export const debugAllBlockConfigInstance = (lists: ReadonlyMap<string, CacheEntry[]>): void =>
  lists.forEach((entries, key) => debugBlockConfigInstance(key, entries));

export const debugViewCache = (config: CacheConfig, key: string, items: CacheItem[]): void =>
  items.forEach((item, place) =>
    outputDebug(true, `${key}: item ${place} ${getDText(config, item.entry.configUnit, item)}`),
  );

export const debugAllViewCache = (
  config: CacheConfig,
  lists: ReadonlyMap<string, CacheItem[]>,
): void => lists.forEach((items, key) => debugViewCache(config, key, items));

export const debugViewCacheDetails = (details: readonly ViewCacheDetail[]): void =>
  details.forEach(({ hashkey }) => outputDebug(true, `detail ${hashkey}`));
