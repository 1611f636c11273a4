import { isRecord } from '@radio/toolkit';
import { type StoredTree } from './migrations';

type Fields = Record<string, unknown>;

const kindOf = (value: unknown): string => {
  if (value == null) return 'nothing';
  return Array.isArray(value) ? 'list' : typeof value;
};

/** Stored states hold a slice either as a record or as its JSON text. */
const readSlice = (value: unknown): unknown => {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return undefined;
  }
};

/** Fields of another kind than the slice begins with would stop the first screen that reads them. */
const keepSound = (slice: Fields, initial: Fields, onBroken: (field: string) => void): Fields =>
  Object.fromEntries(
    Object.entries(slice).filter(([field, value]) => {
      const isSound = initial[field] == null || kindOf(value) === kindOf(initial[field]);
      if (!isSound) onBroken(field);
      return isSound;
    }),
  );

export type ReadTree = {
  tree: StoredTree | undefined;
  /** The names of slices and fields that could not be used; "root" for the whole. */
  broken: string[];
};

/** Takes from a stored text what the store can work with. */
export const readStoredTree = (text: string | null, initial: Record<string, object>): ReadTree => {
  if (text === null) return { tree: undefined, broken: [] };
  const stored = readSlice(text);
  if (!isRecord(stored)) return { tree: undefined, broken: ['root'] };

  const broken: string[] = [];
  const tree: StoredTree = {};
  for (const [name, initialSlice] of Object.entries(initial)) {
    if (stored[name] === undefined) continue;
    const slice = readSlice(stored[name]);
    if (isRecord(slice)) {
      tree[name] = keepSound(slice, initialSlice as Fields, (field) =>
        broken.push(`${name}.${field}`),
      );
    } else {
      broken.push(name);
    }
  }
  return { tree, broken };
};
