import { isRecord } from '@radio/toolkit';
import { type StoredTree } from './migrations';
import { ID_FIELDS, NEVER_MERGED, NEWEST_FIRST } from './storedRules';
import { type Slices } from './storedTree';

const isSame = (one: unknown, other: unknown): boolean =>
  one === other || JSON.stringify(one) === JSON.stringify(other);

const idOf = (entry: unknown): unknown => {
  const field = isRecord(entry) ? ID_FIELDS.find((name) => entry[name] != null) : undefined;
  return field ? (entry as Record<string, unknown>)[field] : JSON.stringify(entry);
};

const mergeLists = (older: unknown[], newer: unknown[], path: string): unknown[] => {
  const known = new Set(newer.map(idOf));
  const others = older.filter((entry) => !known.has(idOf(entry)));
  return NEWEST_FIRST.includes(path) ? [...newer, ...others] : [...others, ...newer];
};

const merge = (older: unknown, newer: unknown, initial: unknown, path: string): unknown => {
  if (older === undefined) return newer;
  if (newer === undefined || isSame(newer, initial)) return older;
  if (Array.isArray(older) && Array.isArray(newer)) return mergeLists(older, newer, path);
  // Only records that every state has are mixed: two downloads of one audio are not.
  if (!isRecord(older) || !isRecord(newer) || !isRecord(initial)) return newer;
  const names = new Set([...Object.keys(older), ...Object.keys(newer)]);
  return Object.fromEntries(
    [...names].map((name) => [
      name,
      merge(older[name], newer[name], initial[name], `${path}.${name}`),
    ]),
  );
};

/**
 * Joins what was stored with what the listener has done without it. What they left alone comes
 * from the older state, lists hold the entries of both, and a setting that they changed stays so.
 */
export const mergeTrees = (older: StoredTree, newer: StoredTree, initial: Slices): StoredTree =>
  Object.fromEntries(
    Object.entries(initial).map(([name, initialSlice]) => {
      const isKept = NEVER_MERGED.includes(name) && newer[name] !== undefined;
      return [
        name,
        isKept ? newer[name] : merge(older[name], newer[name], initialSlice, name),
      ] as const;
    }),
  ) as StoredTree;
