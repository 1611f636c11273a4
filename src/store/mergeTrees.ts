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
  // Entries that are new since `base` come before the entries that both lists had.
  const isNew = (entry: unknown): boolean => !inBase.has(idOf(entry));
  return [...own.filter(isNew), ...others, ...own.filter((entry) => !isNew(entry))];
};

const merge = (older: unknown, newer: unknown, base: unknown, path: string): unknown => {
  // The store merges a slice into its own, so a removed field must be present as `undefined`.
  const isSlice = !path.includes('.');
  if (!isSlice && isSame(older, base)) return newer;
  if (!isSlice && isSame(newer, base)) return older;
  // If one state removed a value, it stays removed: a deleted file or account must not come back.
  if (base != null && (older === undefined || newer === undefined)) return undefined;
  // Values with a rule are never mixed: a route's start must not get another route's destination.
  if (fieldRules[path]) return newer;
  if (Array.isArray(older) && Array.isArray(newer)) return mergeLists(older, newer, base, path);
  // Records are mixed only if `base` has them too: two downloads of one audio stay separate.
  if (!isRecord(older) || !isRecord(newer) || !isRecord(base)) return newer ?? older;
  const names = new Set([...Object.keys(older), ...Object.keys(newer)]);
  return Object.fromEntries(
    [...names]
      .map((name) => [name, merge(older[name], newer[name], base[name], `${path}.${name}`)])
      .filter(([, value]) => isSlice || value !== undefined),
  );
};

/**
 * Merges the stored state with the changes that the listener made before it could be read.
 * Unchanged values come from the older state, changed ones from the newer, and lists contain the
 * entries of both. `base` is the common earlier state: it shows what either has removed since.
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
      // Adds missing fields: one that an older version didn't have doesn't count as removed.
      const [one, other, both] = [older, newer, base].map((tree) => ({
        ...initialSlice,
        ...tree[name],
      }));
      return [name, merge(one, other, both, name)];
    }),
  ) as StoredTree;
