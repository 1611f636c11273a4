export type StyleFunction<Params, Styles> = (params: Params) => Styles;
type Known = { params: object; styles: unknown };

/** Caches style sheets, because lists draw hundreds of rows with the same parameters. */
const sheets = new WeakMap<object, Known[]>();
const keptSheets = 12;

const isSame = (a: unknown, b: unknown): boolean => {
  if (Object.is(a, b)) {
    return true;
  }
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null) {
    return false;
  }
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every((key) => Object.is(a[key as keyof typeof a], b[key as keyof typeof b]))
  );
};

const isSameParams = (a: object, b: object): boolean => {
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every((key) => isSame(a[key as keyof typeof a], b[key as keyof typeof b]))
  );
};

export const getSheet = <Params extends object, Styles>(
  style: StyleFunction<Params, Styles>,
  params: Params,
): Styles => {
  const known = sheets.get(style) ?? [];
  const match = known.find((entry) => isSameParams(entry.params, params));
  if (match) {
    return match.styles as Styles;
  }
  const styles = style(params);
  sheets.set(style, [{ params, styles }, ...known].slice(0, keptSheets));
  return styles;
};
