/**
 * Decides recursively whether two values have the same content, and stops at the first difference.
 */
const isContainer = (value: unknown): value is object =>
  typeof value === 'object' && value !== null;

const isPlain = (value: object): boolean => {
  const prototype: unknown = Object.getPrototypeOf(value);
  return Array.isArray(value) || prototype === Object.prototype || prototype === null;
};

/** Compares the content. Instances (dates, elements, errors) are equal only to themselves. */
export const deepCompareProps = (a: unknown, b: unknown): boolean => {
  // Makes `NaN` equal to itself, but 0 and -0 different.
  if (Object.is(a, b)) return true;
  if (!isContainer(a) || !isContainer(b) || !isPlain(a) || !isPlain(b)) return false;
  // Otherwise `[]` and `{}` would be equal, as neither has keys.
  if (Array.isArray(a) !== Array.isArray(b)) return false;
  const keys = Object.keys(a);
  // The count alone isn't enough: `{ x: undefined }` and `{ y: undefined }` have one key each, but
  // differ.
  return (
    keys.length === Object.keys(b).length &&
    keys.every(
      (key) =>
        Object.hasOwn(b, key) &&
        deepCompareProps((a as Record<string, unknown>)[key], (b as Record<string, unknown>)[key]),
    )
  );
};
