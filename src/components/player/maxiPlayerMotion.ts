import { useDimensions } from '@/components/layout/layout';
import { Easing, scheduleOnRN, withTiming } from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { MaxiPlayerModalOpenObservable, MaxiPlayerWantedObservable } from '@/signals/maxiPlayer';
import { coverPage, trackPageDisplay } from '@/tracking/screens';
import { TRACKING_SCREEN_NAMES } from '@/tracking/tables';
import { useModalContext } from './ModalContext';

const MOTION_MS = 300;
const EASE = Easing.inOut(Easing.ease);

/** Whatever stops a motion, the open flag follows the wish. */
const followWish = (): void => MaxiPlayerModalOpenObservable.next(MaxiPlayerWantedObservable.value);

/** Set while the player covers a page. */
let reportReturn: (() => void) | undefined;

const finishOpening = (): void => {
  trackPageDisplay(TRACKING_SCREEN_NAMES.MAXIPLAYER_SCREEN);
  followWish();
};

const finishClosing = (): void => {
  // A new opening may have stopped the closing.
  if (!MaxiPlayerWantedObservable.value) {
    reportReturn?.();
    reportReturn = undefined;
  }
  followWish();
};

/** Also finishes after an interruption, because a finger may stop the player halfway. */
export const animateMaxiPlayerUp = (value: SharedValue<number>, duration?: number): void => {
  reportReturn = coverPage();
  MaxiPlayerWantedObservable.next(true);
  value.set(
    withTiming(0, { duration: duration || MOTION_MS, easing: EASE }, () => {
      scheduleOnRN(finishOpening);
    }),
  );
};

export const animateMaxiPlayerDown = (value: SharedValue<number>, target: number): void => {
  // After a drag that was too short to open the player, the page below counts again, too.
  reportReturn ??= coverPage();
  MaxiPlayerWantedObservable.next(false);
  value.set(
    withTiming(target, { duration: MOTION_MS, easing: EASE }, () => {
      scheduleOnRN(finishClosing);
    }),
  );
};

/** After a resize: a closed player must not be visible in a higher window. */
export const snapMaxiPlayer = (value: SharedValue<number>, height: number): void =>
  value.set(MaxiPlayerWantedObservable.value ? 0 : height);

export const useMaxiPlayerClose = (): (() => void) => {
  const { modalValueRef } = useModalContext();
  const { height } = useDimensions().windowSize;
  return () => animateMaxiPlayerDown(modalValueRef, height);
};
