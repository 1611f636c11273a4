/** For `memo`: parents build style records anew at every draw, with the same values. */
export const deepCompareProps = (a: unknown, b: unknown): boolean => {
  if (Object.is(a, b)) {
    return true;
  }
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null) {
    return false;
  }
  const keys = Object.keys(a);
  return (
    Array.isArray(a) === Array.isArray(b) &&
    keys.length === Object.keys(b).length &&
    keys.every(
      (key) =>
        Object.hasOwn(b, key) &&
        deepCompareProps(a[key as keyof typeof a], b[key as keyof typeof b]),
    )
  );
};
