import { type GestureResponderEvent } from 'react-native';

type Tap = {
  pageX: number;
  pageY: number;
  /** Phones and browsers write it differently. */
  timestamp?: number;
  timeStamp?: number;
  /** Browsers only: the count of the click, which is 0 for keys and screen readers. */
  detail?: number;
  pointerType?: string;
};

const DOUBLE_TAP_MS = 300;
/** How far apart the taps of a double tap may be. */
const DOUBLE_TAP_PX = 30;
let last = { pageX: 0, pageY: 0, time: 0 };

/**
 * Browsers count the clicks of a mouse. For a finger only the time and place of each tap tell: phones
 * don't count, and to an iPhone's browser every tap is the first.
 */
const isSecondTap = (event: Tap): boolean => {
  const { detail = 1, pointerType, pageX, pageY, timestamp, timeStamp = Number.NaN } = event;
  if (detail !== 1 || pointerType === 'mouse') return detail > 1;
  const tap = { pageX, pageY, time: timestamp ?? timeStamp };
  const distance = Math.hypot(tap.pageX - last.pageX, tap.pageY - last.pageY);
  const isSecond = distance < DOUBLE_TAP_PX && tap.time - last.time < DOUBLE_TAP_MS;
  last = tap;
  return isSecond;
};

/**
 * Ignores the second tap of a double tap, for buttons that toggle between start and stop, or that
 * take each other's place. Both of these need it, because it also notes the first tap.
 */
export const onSingleTap =
  (press: () => unknown) =>
  (event?: GestureResponderEvent): void => {
    if (!event || !isSecondTap(event.nativeEvent)) press();
  };
