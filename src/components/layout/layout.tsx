import { useEffect, useState } from 'react';
import { Dimensions, Platform, useWindowDimensions } from 'react-native';
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboard } from '@/platform/keyboard';
import { type KeyboardState } from '@/platform/keyboard/types';
import { useLook } from '@/theme/look';

type Size = { width: number; height: number };

/**
 * The safe area for use outside components. Components take `useSafeAreaInsets`, because a change
 * of this object triggers no render.
 */
export const insets: EdgeInsets = { top: 0, left: 0, right: 0, bottom: 0 };

/**
 * Some systems briefly report an inset as 0 while bars appear or disappear. The known inset is
 * kept, so that the page doesn't jump under the notch.
 */
export const updateInsets = ({ top, left, right, bottom }: EdgeInsets): void => {
  if (top === 0 && bottom === 0) return;
  Object.assign(insets, {
    top: top || insets.top,
    bottom: bottom || insets.bottom,
    left,
    right,
  });
};

/** Draws nothing; keeps `insets` up to date. Mounted once, by the root. */
export const SetupInsetsComponent = (): null => {
  const reported = useSafeAreaInsets();
  useEffect(() => updateInsets(reported), [reported]);
  return null;
};

/** The window's shape counts: split screen and foldable phones change it without turning. */
export const useIsLandscape = (): boolean => useLook().isLandscape;

export type DimensionsInfo = {
  windowSize: Size;
  screen: Size;
  isLandscape: boolean;
  isTablet: boolean;
  /** Width of a detail column: half the window on a tablet in landscape. */
  detailWidth: number;
  top: number;
};

/** The screen as it is turned; a browser's window can have another shape. */
const readScreen = (isLandscape: boolean): Size => {
  const { width, height } = Dimensions.get('screen');
  const short = Math.min(width, height);
  const long = Math.max(width, height);
  return isLandscape ? { width: long, height: short } : { width: short, height: long };
};

export const useDimensions = (): DimensionsInfo => {
  const windowSize = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const { isTablet, isLandscape } = useLook();
  return {
    windowSize,
    screen: readScreen(isLandscape),
    isLandscape,
    isTablet,
    detailWidth: isTablet && isLandscape ? windowSize.width / 2 : windowSize.width,
    top,
  };
};

/** Keeps the last height while the keyboard is away: ask `visible` first. */
export const useKeyboard = (onShow?: () => void, onHide?: () => void): KeyboardState => {
  // A list of suggestions, for example, appears while the keyboard is already open.
  const [state, setState] = useState(keyboard.getState);
  const { bottom } = useSafeAreaInsets();
  useEffect(() => {
    let wasVisible = keyboard.getState().visible;
    const subscription = keyboard.subscribe(({ visible, height }) => {
      setState((last) => ({ visible, height: visible ? height : last.height }));
      if (visible !== wasVisible) (visible ? onShow : onHide)?.();
      wasVisible = visible;
    });
    return () => subscription.remove();
  }, [onShow, onHide]);
  // Android leaves out its navigation bar, which the keyboard covers too.
  return Platform.OS === 'android' ? { ...state, height: state.height + bottom } : state;
};
