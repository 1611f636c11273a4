import { useId } from 'react';
import { type GestureResponderEvent } from 'react-native';
import { PAUSE_MS } from './tapPause';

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

type Press = (event: GestureResponderEvent) => void;

/** How far apart the taps of a double tap may be. */
const DOUBLE_TAP_PX = 30;
let last = { pageX: 0, pageY: 0, time: 0, isSecond: false };

/**
 * Browsers count the clicks of a mouse. For a finger only the time and place of each tap tell: phones
 * don't count, and to an iPhone's browser every tap is the first.
 */
const isSecondTap = (tap: Tap | undefined): boolean => {
  // The library passes on a key's press as the browser's own event, which holds no other one.
  if (!tap) return false;
  const { detail = 1, pointerType, pageX, pageY, timestamp, timeStamp = Number.NaN } = tap;
  if (detail !== 1 || pointerType === 'mouse') return detail > 1;
  const time = timestamp ?? timeStamp;
  // The control asks about a tap, and then what it does asks again.
  if (time !== last.time) {
    const isNear = Math.hypot(pageX - last.pageX, pageY - last.pageY) < DOUBLE_TAP_PX;
    last = { pageX, pageY, time, isSecond: isNear && time - last.time < PAUSE_MS };
  }
  return last.isSecond;
};

/**
 * Ignores the second tap of a double tap, for buttons whose second press would undo the first one or
 * go a step too far.
 */
export const onSingleTap =
  (press: () => unknown) =>
  (event?: GestureResponderEvent): void => {
    if (!event || !isSecondTap(event.nativeEvent)) press();
  };

let lastControl = '';

/**
 * For the press of a control: ignores the second tap of a double tap that began on another one. Its
 * place is now on a new page, in a sheet or in a list that has moved.
 */
export const useOwnTaps = (onPress: Press | null | undefined): Press | undefined => {
  const control = useId();
  if (!onPress) return undefined;
  return (event) => {
    // A screen reader's press may come without an event.
    if (event && isSecondTap(event.nativeEvent) && control !== lastControl) return;
    lastControl = control;
    onPress(event);
  };
};
