import { useContext } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useLook } from './look';
import { type StyleFactoryParams } from './stationStyle';
import { getSheet, type StyleFunction } from './styleSheets';
import { type Theme } from './types';

export {
  createStationStyle,
  createStyle,
  type StationStyleSpec,
  type StyleFactoryParams,
} from './stationStyle';

/** The current theme; the component re-renders when another one is set. */
export const useTheme = (): Theme => useLook().theme;

const noInsets: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

type Extras<Params> = Omit<Params, keyof StyleFactoryParams> & Partial<StyleFactoryParams>;

/** The styles of a component for the current theme, text size and window. */
export const useThemedStyles = <Params extends StyleFactoryParams, Styles>(
  style: StyleFunction<Params, Styles>,
  ...[extras]: object extends Extras<Params> ? [extras?: Extras<Params>] : [extras: Extras<Params>]
): Styles => {
  const look = useLook();
  const insets = useContext(SafeAreaInsetsContext) ?? noInsets;
  const params = { ...look, insets, ...extras } as unknown as Params;
  return getSheet(style, params);
};
