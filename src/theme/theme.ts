import { useContext } from 'react';
import { useWindowDimensions } from 'react-native';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { deviceFacts } from '@/platform/deviceFacts';
import { useSubject } from '@/signals/useSubject';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { themeSubject } from './currentTheme';
import { type StyleFactoryParams } from './stationStyle';
import { getSheet, type StyleFunction } from './styleSheets';
import { calcFS } from './textScale';
import { themes } from './themes';
import { type Theme } from './types';

export {
  getCurrentThemeName,
  getTheme,
  setTheme,
  themeNameSubject,
  themeSubject,
} from './currentTheme';
export {
  createStationStyle,
  createStyle,
  type StationStyleSpec,
  type StyleFactoryParams,
} from './stationStyle';
export { calcFS } from './textScale';

/** The current theme; the component draws again when another one is set. */
export const useTheme = (): Theme => useSubject(themeSubject) ?? themes.base;

const noInsets: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** One function per factor, so that equal parameters are recognised as equal. */
const boundScales = new Map<number, (size: number) => number>();

const getBoundScale = (factor: number) => {
  const known = boundScales.get(factor);
  if (known) {
    return known;
  }
  const bound = (size: number) => calcFS(size, factor);
  boundScales.set(factor, bound);
  return bound;
};

type Extras<Params> = Omit<Params, keyof StyleFactoryParams> & Partial<StyleFactoryParams>;

/** The styles of a component for the current theme, text size and window. */
export const useThemedStyles = <Params extends StyleFactoryParams, Styles>(
  style: StyleFunction<Params, Styles>,
  ...[extras]: object extends Extras<Params> ? [extras?: Extras<Params>] : [extras: Extras<Params>]
): Styles => {
  const theme = useTheme();
  const textFactor = useAppSelector(getTextFactor);
  const insets = useContext(SafeAreaInsetsContext) ?? noInsets;
  const { width, height } = useWindowDimensions();
  const params = {
    theme,
    calcFS: getBoundScale(textFactor),
    textFactor,
    isTablet: deviceFacts.isTablet(),
    isLandscape: width > height,
    insets,
    ...extras,
  } as unknown as Params;
  return getSheet(style, params);
};
