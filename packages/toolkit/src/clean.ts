import { decodeCharacters } from './characters';
import { isRecord } from './merge';

/**
 * The type of a field: "line" is a text without markup or line breaks, whose characters may still
 * be escaped; "texts" and "lines" are one or several; a "mark" counts with any value, even null;
 * `[kind]` is a list.
 */
export type Kind =
  | 'text'
  | 'line'
  | 'texts'
  | 'lines'
  | 'number'
  | 'record'
  | 'mark'
  | readonly [Kind]
  | { readonly [field: string]: Kind };

/** The type of all entries in a record whose keys are ids. */
export const ANY = '*';

/** Removes null values, which the service sends for missing fields. */
const withoutNulls = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNulls);
  return isRecord(value) ? cleanRecord(value, {}) : value;
};

const cleanText = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

const cleanNumber = (value: unknown): number | undefined => {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
};

const isListKind = (kind: Kind): kind is readonly [Kind] => Array.isArray(kind);

/** Returns `undefined` for a value of the wrong kind. A single value becomes a list if needed. */
export const clean = (value: unknown, kind: Kind | undefined): unknown => {
  if (kind === 'mark') return true;
  if (value === null || value === undefined) return undefined;
  if (kind === undefined) return withoutNulls(value);
  if (kind === 'text') return cleanText(value);
  if (kind === 'line') {
    const text = cleanText(value);
    return (
      text &&
      decodeCharacters(text)
        .replace(/[ \t\r\n]+/g, ' ')
        .trim()
    );
  }
  if (kind === 'number') return cleanNumber(value);
  if (kind === 'texts') return clean(value, Array.isArray(value) ? ['text'] : 'text');
  if (kind === 'lines') return clean(value, Array.isArray(value) ? ['line'] : 'line');
  if (isListKind(kind)) {
    const entries: unknown[] = Array.isArray(value) ? value : [value];
    return entries.map((entry) => clean(entry, kind[0])).filter((entry) => entry !== undefined);
  }
  return isRecord(value) ? cleanRecord(value, kind === 'record' ? {} : kind) : undefined;
};

function cleanRecord(
  record: Record<string, unknown>,
  kinds: Readonly<Record<string, Kind>>,
): Record<string, unknown> {
  const kindOf = (name: string) => (Object.hasOwn(kinds, name) ? kinds[name] : kinds[ANY]);
  return Object.fromEntries(
    Object.entries(record)
      .map(([name, value]) => [name, clean(value, kindOf(name))] as const)
      .filter(([, value]) => value !== undefined),
  );
}
