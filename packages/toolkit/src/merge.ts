type Fields = Record<string, unknown>;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Reads a JSON text from outside; undefined if it is broken or holds no record. The parser's error
 * is dropped, because its message would quote the text.
 */
export const parseRecord = (text: string): Fields | undefined => {
  try {
    const value: unknown = JSON.parse(text);
    return isRecord(value) ? value : undefined;
  } catch {
    return undefined;
  }
};

/** `extra` describes a single error, so it is replaced and never merged. */
export const mergeDeep = (target: unknown, source: unknown): unknown => {
  if (!isRecord(target) || !isRecord(source)) return source;
  const result: Fields = { ...target };
  for (const [key, value] of Object.entries(source)) {
    const present = result[key];
    if (key !== 'extra' && Array.isArray(present) && Array.isArray(value)) {
      result[key] = [...present, ...value];
    } else if (key !== 'extra' && isRecord(present) && isRecord(value)) {
      result[key] = mergeDeep(present, value);
    } else {
      result[key] = value;
    }
  }
  return result;
};

/** Overrides the defaults, but ignores fields that are undefined. */
export const withDefaults = <Options extends object>(
  defaults: Options,
  given: Partial<Options> | undefined,
): Options => ({
  ...defaults,
  ...Object.fromEntries(Object.entries(given ?? {}).filter(([, value]) => value !== undefined)),
});

const jsonOf = (value: unknown): string | undefined => {
  try {
    return JSON.stringify(value);
  } catch {
    return undefined;
  }
};

/** Adds an `extra`, and drops repeated ones. */
export const mergeExtras = (list: readonly Fields[] = [], extra?: Fields): Fields[] => {
  if (!extra) return [...list];
  const known = new Set<string>();
  return [...list, extra].filter((entry) => {
    const text = jsonOf(entry);
    if (text === undefined) return true;
    const isNew = !known.has(text);
    known.add(text);
    return isNew;
  });
};
