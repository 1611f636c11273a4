/*
 * Runs a style function only for parameters without a cached match, and otherwise returns the same
 * object as before. The cache goes by the function's identity, so one created anew on each render
 * never hits.
 */
import { deepCompareProps } from '@/signals/deepCompareProps';

export type StyleFunction<Params, Styles> = (params: Params) => Styles;
type Known = { params: object; styles: unknown };

/** Caches style sheets, because lists draw hundreds of rows with the same parameters. */
const sheets = new WeakMap<object, Known[]>();
const MAX_SHEETS = 12;

export const getSheet = <Params extends object, Styles>(
  style: StyleFunction<Params, Styles>,
  params: Params,
): Styles => {
  const known = sheets.get(style) ?? [];
  const match = known.find((entry) => deepCompareProps(entry.params, params));
  if (match) {
    return match.styles as Styles;
  }
  const styles = style(params);
  // The newest goes first and the oldest beyond twelve drops out; a hit doesn't move its entry.
  sheets.set(style, [{ params, styles }, ...known].slice(0, MAX_SHEETS));
  return styles;
};
