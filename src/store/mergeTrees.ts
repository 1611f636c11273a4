import { isRecord } from '@radio/toolkit';
import { type StoredTree } from './migrations';
import { fieldRules, ID_FIELDS, NEVER_MERGED, NEWEST_FIRST } from './storedRules';
import { type Slices } from './storedTree';

const isSame = (one: unknown, other: unknown): boolean =>
  one === other || JSON.stringify(one) === JSON.stringify(other);

const idOf = (entry: unknown): unknown => {
  const field = isRecord(entry) ? ID_FIELDS.find((name) => entry[name] != null) : undefined;
  return field ? (entry as Record<string, unknown>)[field] : JSON.stringify(entry);
};

const byId = (list: unknown): Map<unknown, unknown> =>
  new Map(Array.isArray(list) ? list.map((entry) => [idOf(entry), entry]) : []);

const mergeLists = (older: unknown[], newer: unknown[], base: unknown, path: string): unknown[] => {
  const [inOlder, inNewer, inBase] = [byId(older), byId(newer), byId(base)];
  const own = [...inNewer].flatMap(([id, entry]) => {
    if (inOlder.has(id)) return [merge(inOlder.get(id), entry, inBase.get(id), `${path}.`)];
    return inBase.has(id) ? [] : [entry];
  });
  const others = older.filter((entry) => !inNewer.has(idOf(entry)) && !inBase.has(idOf(entry)));
  if (!NEWEST_FIRST.includes(path)) return [...others, ...own];
  // What the other has begun since is newer than what both have known.
  const isNew = (entry: unknown): boolean => !inBase.has(idOf(entry));
  return [...own.filter(isNew), ...others, ...own.filter((entry) => !isNew(entry))];
};

const merge = (older: unknown, newer: unknown, base: unknown, path: string): unknown => {
  if (isSame(older, base)) return newer;
  if (isSame(newer, base)) return older;
  // Removed by one, changed by the other: a deleted file or account must not come back.
  if (base != null && (older === undefined || newer === undefined)) return undefined;
  // One value, whatever its parts: the start of one route fits no other's end.
  if (fieldRules[path]) return newer;
  if (Array.isArray(older) && Array.isArray(newer)) return mergeLists(older, newer, base, path);
  // Only records that both began with are mixed: two downloads of one audio are not.
  if (!isRecord(older) || !isRecord(newer) || !isRecord(base)) return newer ?? older;
  // The store lays a slice over its own: there, a field that was removed has to be named.
  const isSlice = !path.includes('.');
  const names = new Set([...Object.keys(older), ...Object.keys(newer)]);
  return Object.fromEntries(
    [...names]
      .map((name) => [name, merge(older[name], newer[name], base[name], `${path}.${name}`)])
      .filter(([, value]) => isSlice || value !== undefined),
  );
};

/**
 * Joins what was stored with what the listener has done without it. What they left alone comes
 * from the older state, lists hold the entries of both, and a setting that they changed stays so.
 * `base` is what both have come from: whatever one of them has removed since is gone.
 */
export const mergeTrees = (
  older: StoredTree,
  newer: StoredTree,
  initial: Slices,
  base: StoredTree = {},
): StoredTree =>
  Object.fromEntries(
    Object.entries(initial).map(([name, initialSlice]) => {
      if (!older[name] || (newer[name] && NEVER_MERGED.includes(name))) return [name, newer[name]];
      // A field that a state didn't have yet hasn't been removed from it.
      const [one, other, both] = [older, newer, base].map((tree) => ({
        ...initialSlice,
        ...tree[name],
      }));
      return [name, merge(one, other, both, name)];
    }),
  ) as StoredTree;
