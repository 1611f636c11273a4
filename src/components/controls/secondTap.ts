import { useId } from 'react';
import { type GestureResponderEvent, Platform } from 'react-native';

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
export const DOUBLE_TAP_MS = 400;
const DOUBLE_TAP_PX = 30;
/** A finger that comes sooner than this was on its way before the listener saw what has opened. */
const NOTICE_MS = 300;

let last = { pageX: 0, pageY: 0, time: 0 };
let noticedAt = 0;

/**
 * Call this when a page or a layer has opened, which takes a slow device a while. Nobody means what
 * only slides past below the finger.
 */
export const noteOpening = (noticeMs = NOTICE_MS): void => {
  noticedAt = performance.now() + noticeMs;
};

/**
 * Browsers count the clicks of a mouse. For a finger only the time and place of each tap tell: phones
 * don't count, and to an iPhone's browser every tap is the first.
 */
const isSecondTap = (tap: Tap | undefined): boolean => {
  // The library passes on a key's press as the browser's own event, which holds no other one.
  if (!tap) return false;
  const { detail = 1, pointerType, pageX, pageY, timestamp, timeStamp = Number.NaN } = tap;
  const time = timestamp ?? timeStamp;
  const gap = time - last.time;
  const isNear = Math.hypot(pageX - last.pageX, pageY - last.pageY) < DOUBLE_TAP_PX;
  last = { pageX, pageY, time };
  if (detail !== 1 || pointerType === 'mouse') return detail > 1;
  // Phones count the time of taps from a moment that the app doesn't know.
  const isUnnoticed = (Platform.OS === 'web' ? time : performance.now()) < noticedAt;
  return isNear && (isUnnoticed || gap < DOUBLE_TAP_MS);
};

let lastControl = '';

/**
 * For the press of a control: ignores the second tap of a double tap. It would undo the first one or
 * go a step too far, or it meets what has only just appeared there. If the control `canRepeat`, quick
 * taps that began on it all count.
 */
export const useSingleTap = (
  onPress: Press | null | undefined,
  canRepeat = false,
): Press | undefined => {
  const control = useId();
  if (!onPress) return undefined;
  return (event) => {
    // A screen reader's press may come without an event.
    const isSecond = event && isSecondTap(event.nativeEvent);
    if (isSecond && !(canRepeat && control === lastControl)) return;
    lastControl = control;
    onPress(event);
  };
};
