import { useSyncExternalStore } from 'react';
import { Dimensions, useWindowDimensions } from 'react-native';
import { deviceFacts } from '@/platform/deviceFacts';
import { keyboard } from '@/platform/keyboard';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { store } from '@/store/store';
import { themeSubject } from './currentTheme';
import { type StyleFactoryParams } from './stationStyle';
import { calcFS } from './textScale';
import { themes } from './themes';
import { type FontSize } from './types';

/** The values that all styles depend on, independent of the component's position. */
type Look = Omit<StyleFactoryParams, 'insets'>;

/** In split screen a tablet's window can be as narrow as a phone, and then looks like one. */
const TABLET_WIDTH = 600;

export const isTabletWindow = (width: number): boolean =>
  deviceFacts.isTablet() && width >= TABLET_WIDTH;

/** Browsers' windows from this width on are rarely a tablet's, whose sizes would waste their room. */
const COMPUTER_WIDTH = 1200;

export const isComputerWindow = (width: number): boolean =>
  deviceFacts.isBrowser && width >= COMPUTER_WIDTH;

let shape = { width: 0, height: 0, isLandscape: false };

/** In browsers the keyboard makes the window lower, but doesn't turn the device. */
const readIsLandscape = (): boolean => {
  const { width, height } = Dimensions.get('window');
  const isLower = width === shape.width && height < shape.height;
  const isReduced = isLower && keyboard.isTyping() && keyboard.isOnScreen();
  // On a square screen, the pictures of an upright page would leave no room for anything else.
  if (!isReduced) shape = { width, height, isLandscape: width >= height };
  return shape.isLandscape;
};

const readLook = (last?: Look): Look => {
  const { width } = Dimensions.get('window');
  const textFactor = getTextFactor(store.getState());
  return {
    theme: themeSubject.value ?? themes.base,
    // Keeps the function while the text factor is unchanged, so that styles can be reused.
    calcFS: last?.textFactor === textFactor ? last.calcFS : (size) => calcFS(size, textFactor),
    textFactor,
    isTablet: isTabletWindow(width),
    isLandscape: readIsLandscape(),
  };
};

let look = readLook();
const listeners = new Set<() => void>();

const update = (): void => {
  const next = readLook(look);
  if ((Object.keys(next) as (keyof Look)[]).every((key) => next[key] === look[key])) return;
  look = next;
  listeners.forEach((listener) => listener());
};

// One subscription for all components, because lists mount hundreds of them while scrolling.
themeSubject.subscribe(update);
store.subscribe(update);
Dimensions.addEventListener('change', update);

const subscribe = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const getLook = (): Look => look;

export const useLook = (): Look => useSyncExternalStore(subscribe, getLook, getLook);

/** How many font sizes wide the window is: where it is only a few, long words break. */
export const useWidthInFontSizes = (size: FontSize): number => {
  const { width } = useWindowDimensions();
  const { theme, calcFS } = useLook();
  return width / calcFS(theme.fonts.sizes[size]);
};
