import { isRecord } from '@radio/toolkit';

type Fields = Record<string, unknown>;

/** The number of levels in which missing fields are filled in, for all fields or by field name. */
export type Depth = number | { readonly [name: string]: Depth };

/** Optional fields: if one is missing, it is left out on purpose. */
const OPTIONAL = new Set([
  'params',
  'queryParams',
  'defaultQueryParams',
  'checkRegionalStreams',
  'shouldUseRadioTextWhenNoMusic',
  'titleProperty',
  'officeNumber',
  'metaContainerText1',
  'outgoingSendungShareMessage',
  'audioLength',
  'optInMessage',
  'optOutMessage',
  'infoMessage',
  'statusMessage',
]);

/** The depth of a list's entries: they keep their gaps, and may have switches of their own. */
const ENTRY = -1;

const getDepthBelow = (depth: Depth, name: string): Depth =>
  typeof depth === 'number' ? depth - 1 : (depth[name] ?? Infinity);

const kindOf = (value: unknown): string => (Array.isArray(value) ? 'list' : typeof value);

/** Converts between numbers and texts, because editors mix them up. */
const convert = (held: unknown, builtIn: unknown): unknown => {
  if (typeof builtIn === 'string' && typeof held === 'number') return String(held);
  const isNumber = typeof held === 'string' && held.trim() !== '' && Number.isFinite(Number(held));
  return typeof builtIn === 'number' && isNumber ? Number(held) : undefined;
};

/** An entry needs the fields that all built-in entries have; a missing switch counts as off. */
const readEntry = (held: unknown, builtIn: readonly Fields[]): unknown => {
  const [example] = builtIn;
  if (!isRecord(example)) return fill(held, example, 0);
  const fields: Fields = Object.assign({}, ...builtIn);
  const entry = fill(held, fields, ENTRY);
  const isWhole = Object.entries(fields).every(
    ([name, value]) =>
      typeof value === 'boolean' ||
      OPTIONAL.has(name) ||
      (isRecord(entry) && name in entry) ||
      builtIn.some((other) => !(name in other)),
  );
  return isWhole ? entry : undefined;
};

const readList = (held: readonly unknown[], builtIn: readonly Fields[]): unknown => {
  const sound = held.map((entry) => readEntry(entry, builtIn)).filter((entry) => entry != null);
  return sound.length === 0 && held.length > 0 ? undefined : sound;
};

const readRecord = (held: Fields, builtIn: Fields, depth: Depth): unknown => {
  const isFilled = typeof depth !== 'number' || depth > 0;
  const [example, ...others] = Object.values(builtIn);
  // If all members have the same type, the record is a table, and a document may add entries.
  const isTable = others.every((other) => kindOf(other) === kindOf(example));
  const read = (name: string, value: unknown): unknown => {
    if (Object.hasOwn(builtIn, name)) return fill(value, builtIn[name], getDepthBelow(depth, name));
    const isOwnSwitch = depth === ENTRY && typeof value === 'boolean';
    const isEntry = isTable && !isOwnSwitch && (!isFilled || kindOf(value) === kindOf(example));
    return fill(value, isEntry ? example : undefined, 0);
  };
  const sound = Object.entries(held)
    .map(([name, value]): [string, unknown] => [name, read(name, value)])
    .filter(([, value]) => value !== undefined);
  if (sound.length === 0 && (isFilled || Object.keys(held).length > 0)) return undefined;

  const names = new Set(sound.map(([name]) => name));
  const gaps = Object.entries(builtIn).filter(
    ([name]) => isFilled && !names.has(name) && !OPTIONAL.has(name),
  );
  return Object.fromEntries([...sound, ...gaps]);
};

/**
 * Checks a value from outside against the built-in one: removes parts of the wrong type, and fills
 * in missing fields down to `depth`. Returns `undefined` if nothing is valid.
 */
export const fill = (held: unknown, builtIn: unknown, depth: Depth): unknown => {
  if (held == null || builtIn == null) return held ?? undefined;
  if (kindOf(held) !== kindOf(builtIn)) return convert(held, builtIn);
  if (Array.isArray(held)) return readList(held, builtIn as Fields[]);
  return isRecord(held) ? readRecord(held, builtIn as Fields, depth) : held;
};
