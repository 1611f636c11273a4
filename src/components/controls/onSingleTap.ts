import { type GestureResponderEvent } from 'react-native';

type Tap = { timestamp: number; pageX: number; pageY: number; detail?: number };

const DOUBLE_TAP_MS = 300;
/** How far apart the taps of a double tap may be. */
const DOUBLE_TAP_PX = 30;
let last: Tap = { timestamp: 0, pageX: 0, pageY: 0 };

/**
 * Browsers count the clicks of a double click; phones only report the time and place of each tap.
 */
const isSecondTap = (tap: Tap): boolean => {
  if (tap.detail !== undefined) return tap.detail > 1;
  const distance = Math.hypot(tap.pageX - last.pageX, tap.pageY - last.pageY);
  const isSecond = distance < DOUBLE_TAP_PX && tap.timestamp - last.timestamp < DOUBLE_TAP_MS;
  last = tap;
  return isSecond;
};

/**
 * Ignores the second tap of a double tap, for buttons that toggle between start and stop, or that
 * take each other's place. On phones both of these need it, because it also notes the first tap.
 */
export const onSingleTap =
  (press: () => unknown) =>
  (event?: GestureResponderEvent): void => {
    if (!event || !isSecondTap(event.nativeEvent)) press();
  };
