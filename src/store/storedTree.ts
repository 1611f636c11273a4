import { isRecord, parseRecord } from '@radio/toolkit';
import { migrate, type StoredTree } from './migrations';
import { CHECKED_ELSEWHERE, entryRules, fieldRules } from './storedRules';

type Fields = Record<string, unknown>;

/** By the names of the slices. */
export type Slices = Record<string, object>;

type Report = (path: string) => void;

const kindOf = (value: unknown): string => {
  if (value == null) return 'nothing';
  return Array.isArray(value) ? 'list' : typeof value;
};

/** Stored states hold a slice either as a record or as its JSON text. */
const readSlice = (value: unknown): unknown =>
  typeof value === 'string' ? parseRecord(value) : value;

const keepValidEntries = (entries: unknown, path: string, report: Report): unknown => {
  const isValid = (entry: unknown): boolean => {
    const isKept = entryRules[path]?.(entry) ?? true;
    if (!isKept) report(`${path}[]`);
    return isKept;
  };
  return Array.isArray(entries)
    ? entries.filter(isValid)
    : Object.fromEntries(Object.entries(entries as Fields).filter(([, entry]) => isValid(entry)));
};

const hasKnownFields = (value: unknown, path: string): value is Fields =>
  isRecord(value) && !CHECKED_ELSEWHERE.some((name) => path.startsWith(`${name}.`));

/** Replaces invalid values with `undefined`, because they would crash screens that read them. */
const keepValid = (value: unknown, initial: unknown, path: string, report: Report): unknown => {
  if (value == null && initial == null) return value;
  const isValid =
    fieldRules[path]?.(value) ?? (initial == null || kindOf(value) === kindOf(initial));
  if (!isValid) {
    report(path);
    return undefined;
  }
  if (entryRules[path]) return keepValidEntries(value, path, report);
  return hasKnownFields(value, path) && isRecord(initial)
    ? keepValidFields(value, initial, path, report)
    : value;
};

const keepValidFields = (fields: Fields, initial: Fields, path: string, report: Report): Fields => {
  const valid: Fields = {};
  for (const [name, value] of Object.entries(fields)) {
    const fieldPath = `${path}.${name}`;
    const builtIn = initial[name];
    const kept = keepValid(value, builtIn, fieldPath, report);
    if (kept === undefined) continue;
    // The store fills in missing fields of a slice, but not those of the records inside it.
    const isFilled = isRecord(builtIn) && hasKnownFields(kept, fieldPath);
    valid[name] = isFilled ? { ...builtIn, ...kept } : kept;
  }
  return valid;
};

type ReadTree = {
  tree: StoredTree | undefined;
  /** The names of slices, fields and lists with invalid parts; "root" if nothing could be read. */
  broken: string[];
};

/** Reads a stored state of any version and keeps only its valid parts. */
export const readStoredTree = (text: string | null, initial: Slices): ReadTree => {
  if (text === null) return { tree: undefined, broken: [] };
  const stored = parseRecord(text);
  if (!stored) return { tree: undefined, broken: ['root'] };

  const broken = new Set<string>();
  const report: Report = (path) => void broken.add(path);

  const slices: StoredTree = {};
  for (const [name, value] of Object.entries(stored)) {
    const slice = readSlice(value);
    if (isRecord(slice)) slices[name] = slice;
    else if (initial[name]) report(name);
  }

  const migrated = migrate(slices, report);
  const tree: StoredTree = {};
  for (const [name, initialSlice] of Object.entries(initial)) {
    const slice = migrated[name];
    if (slice) tree[name] = keepValid(slice, initialSlice, name, report) as Fields;
  }
  return { tree, broken: [...broken] };
};
