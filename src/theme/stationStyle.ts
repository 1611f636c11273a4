import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { type EdgeInsets } from 'react-native-safe-area-context';
import { type Theme, type ThemeId } from './types';

export type StyleFactoryParams = {
  theme: Theme;
  /** Text size for the current text factor. */
  calcFS: (size: number) => number;
  textFactor: number;
  isTablet: boolean;
  isLandscape: boolean;
  insets: EdgeInsets;
};

type Style = ViewStyle | TextStyle | ImageStyle;
type StyleMap = Record<string, Style>;
type Overrides = Record<string, Style | null | undefined | false>;

export type StationStyleSpec<Styles extends StyleMap = StyleMap> = {
  default: Styles;
} & Partial<Record<ThemeId, Overrides>>;

const mergeStyles = <Styles extends StyleMap>(defaults: Styles, overrides: Overrides): Styles => {
  const merged: StyleMap = { ...defaults };
  for (const [name, override] of Object.entries(overrides)) {
    if (override) {
      merged[name] = { ...merged[name], ...override } as Style;
    }
  }
  return merged as Styles;
};

/**
 * The styles of a component: `default` applies to all stations, and the entry of a theme id
 * overrides it. A factory may depend only on its parameters, because its results are cached and
 * shared.
 */
export const createStationStyle =
  <Styles extends StyleMap, Params extends StyleFactoryParams = StyleFactoryParams>(
    factory: (params: Params) => StationStyleSpec<Styles>,
  ) =>
  (params: Params): Styles => {
    const spec = factory(params);
    return StyleSheet.create(mergeStyles(spec.default, spec[params.theme.id] ?? {}));
  };

/** Styles that differ between stations only in the theme's values. */
export const createStyle =
  <Styles extends StyleMap, Params extends StyleFactoryParams = StyleFactoryParams>(
    factory: (params: Params) => Styles,
  ) =>
  (params: Params): Styles =>
    StyleSheet.create(factory(params));
