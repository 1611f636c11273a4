export type PlainData =
  string | number | boolean | null | PlainData[] | { [key: string]: PlainData };

const MAX_DEPTH = 8;
const MAX_VALUES = 2000;

/**
 * A copy that can always be written as JSON. The data of a report may contain anything, such as
 * cycles, errors, or objects whose getters throw. None of this may prevent the report, and a huge
 * record must not block the app.
 */
export const toPlainData = (value: unknown): PlainData => {
  let budget = MAX_VALUES;

  const convert = (current: unknown, ancestors: readonly object[]): PlainData => {
    budget -= 1;
    if (current === null || typeof current === 'string' || typeof current === 'boolean') {
      return current;
    }
    if (typeof current === 'number') return Number.isFinite(current) ? current : String(current);
    if (typeof current === 'function') return '[Function]';
    if (typeof current !== 'object') return String(current);
    if (ancestors.includes(current)) return '[Circular]';
    if (ancestors.length >= MAX_DEPTH || budget <= 0) return '[…]';
    // An invalid date gives null, which its type doesn't mention.
    if (current instanceof Date) return current.toJSON();

    const path = [...ancestors, current];
    if (Array.isArray(current)) return convertList(current, path);
    const result: Record<string, PlainData> = {};
    if (current instanceof Error) {
      result.name = current.name;
      result.message = current.message;
    }
    for (const key of Object.keys(current)) {
      if (budget <= 0) break;
      const member = read(current, key);
      if (member !== undefined) result[key] = convert(member, path);
    }
    return result;
  };

  const convertList = (list: readonly unknown[], path: readonly object[]): PlainData[] =>
    list.slice(0, Math.max(budget, 0)).map((member) => convert(member ?? null, path));

  return convert(value, []);
};

const read = (holder: object, key: string): unknown => {
  try {
    return (holder as Record<string, unknown>)[key];
  } catch {
    return '[Unreadable]';
  }
};
