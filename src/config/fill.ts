import { isRecord } from '@radio/toolkit';

type Fields = Record<string, unknown>;

/** The number of levels in which missing fields are filled in, for all fields or by field name. */
export type Depth = number | { readonly [name: string]: Depth };

/** Optional fields: a missing one is left out on purpose, but not one of the wrong type. */
const OPTIONAL = new Set([
  'params',
  'queryParams',
  'defaultQueryParams',
  'checkRegionalStreams',
  'shouldUseRadioTextWhenNoMusic',
  'titleProperty',
  'netcast',
  'moreSpielbildLabel',
  'moreSpielbildUrl',
  'maxiPlayerArtist',
  'officeNumber',
  'metaContainerText1',
  'outgoingSendungShareMessage',
  'audioLength',
  'optInMessage',
  'optOutMessage',
  'infoMessage',
  'statusMessage',
]);

const ADDRESSES = new Set(['url', 'domain', 'path']);

/** Pages can't open without the addresses that they fetch from, so an unusable one is missing. */
const isBrokenAddress = (name: string, given: unknown, builtIn: unknown): boolean => {
  if (!ADDRESSES.has(name)) return false;
  const address = String(given);
  // The address of an app store may have a scheme of its own.
  const isWhole = /^https?:/.test(String(builtIn));
  return isWhole ? !/^[a-z][a-z\d+.-]*:\/\/[^/\s]/i.test(address) : address.trim() === '';
};

/** The depth of a list's entries: they keep their gaps, and may have switches of their own. */
const ENTRY = -1;

const getDepthBelow = (depth: Depth, name: string): Depth =>
  typeof depth === 'number' ? depth - 1 : (depth[name] ?? Infinity);

const kindOf = (value: unknown): string => (Array.isArray(value) ? 'list' : typeof value);

/** Converts between numbers and texts, because editors mix them up. */
const convert = (given: unknown, builtIn: unknown): unknown => {
  if (typeof builtIn === 'string' && typeof given === 'number') return String(given);
  const isNumber =
    typeof given === 'string' && given.trim() !== '' && Number.isFinite(Number(given));
  return typeof builtIn === 'number' && isNumber ? Number(given) : undefined;
};

/** An entry needs the fields that all built-in entries have; a missing switch counts as off. */
const readEntry = (given: unknown, builtIn: readonly Fields[]): unknown => {
  const [example] = builtIn;
  if (!isRecord(example)) return fill(given, example, 0);
  const fields: Fields = Object.assign({}, ...builtIn);
  const entry = fill(given, fields, ENTRY);
  const isComplete = Object.entries(fields).every(
    ([name, value]) =>
      typeof value === 'boolean' ||
      OPTIONAL.has(name) ||
      (isRecord(entry) && name in entry) ||
      builtIn.some((other) => !(name in other)),
  );
  return isComplete ? entry : undefined;
};

const readList = (given: readonly unknown[], builtIn: readonly Fields[]): unknown => {
  const valid = given.map((entry) => readEntry(entry, builtIn)).filter((entry) => entry != null);
  return valid.length === 0 && given.length > 0 ? undefined : valid;
};

const readRecord = (given: Fields, builtIn: Fields, depth: Depth): unknown => {
  const isFilled = typeof depth !== 'number' || depth > 0;
  const [first, ...others] = Object.values(builtIn);
  // If all members have the same type, the record is a table, and a document may add entries.
  const isTable = others.every((other) => kindOf(other) === kindOf(first));
  // A new entry may have the fields of any built-in one.
  const example: unknown = isTable && isRecord(first) ? Object.assign({}, first, ...others) : first;
  const read = (name: string, value: unknown): unknown => {
    if (isBrokenAddress(name, value, builtIn[name])) return undefined;
    if (Object.hasOwn(builtIn, name)) return fill(value, builtIn[name], getDepthBelow(depth, name));
    const isOwnSwitch = depth === ENTRY && typeof value === 'boolean';
    const isEntry = isTable && !isOwnSwitch && (!isFilled || kindOf(value) === kindOf(example));
    return fill(value, isEntry ? example : undefined, 0);
  };
  const valid = Object.entries(given)
    .map(([name, value]): [string, unknown] => [name, read(name, value)])
    .filter(([, value]) => value !== undefined);
  if (valid.length === 0 && (isFilled || Object.keys(given).length > 0)) return undefined;

  const record: Fields = Object.fromEntries(valid);
  if (!isFilled) return record;
  for (const [name, value] of Object.entries(builtIn)) {
    const isWrong = given[name] != null && kindOf(given[name]) !== kindOf(value);
    if (isWrong || !OPTIONAL.has(name)) record[name] ??= value;
  }
  return record;
};

/**
 * Checks a value from outside against the built-in one: removes parts of the wrong type, and fills
 * in missing fields down to `depth`. Returns `undefined` if nothing is valid.
 */
export const fill = (given: unknown, builtIn: unknown, depth: Depth): unknown => {
  if (given == null || builtIn == null) return given ?? undefined;
  if (kindOf(given) !== kindOf(builtIn)) return convert(given, builtIn);
  if (Array.isArray(given)) return readList(given, builtIn as Fields[]);
  return isRecord(given) ? readRecord(given, builtIn as Fields, depth) : given;
};
