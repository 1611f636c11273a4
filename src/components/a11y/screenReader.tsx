import { voidPromise } from '@radio/toolkit';
import { type Ref, useCallback, useEffect, useRef, useSyncExternalStore } from 'react';
import {
  type A11yElement,
  type A11yHiddenProps,
  getA11yHiddenProps,
  setAccessibilityFocus,
} from '@/components/a11y/utils';
import { accessibility } from '@/platform/accessibility';
import { A11yActiveObservable } from '@/player/subjects';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { OnboardingObservable } from '@/signals/onboarding';
import { useObservable } from '@/signals/useObservable';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectIsScreenReaderEnabled, setIsScreenReaderEnabled } from '@/store/slices/tempSlice';

/** Time that the platform needs to settle after a screen change before it takes a new focus. */
const FOCUS_DELAY_MS = 300;

/** Draws nothing; tells the app whether a screen reader runs. Mounted once, by the root. */
export const SetupScreenReaderComponent = (): null => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let isCurrent = true;
    const publish = (isEnabled: boolean): void => {
      if (!isCurrent) return;
      dispatch(setIsScreenReaderEnabled(isEnabled));
      A11yActiveObservable.next(isEnabled);
    };
    voidPromise(accessibility.isScreenReaderEnabled().then(publish));
    const subscription = accessibility.on('screenReaderChanged', publish);
    return () => {
      isCurrent = false;
      subscription.remove();
    };
  }, [dispatch]);
  return null;
};

export const useScreenReader = (): boolean => useAppSelector(selectIsScreenReaderEnabled);

/**
 * One question to the platform serves every animated control: lists hold hundreds of them, and a
 * control that mounts later starts with the right answer.
 */
const motion = {
  isAllowed: true,
  isAsked: false,
  listeners: new Set<() => void>(),
};

const setReduceMotion = (isReduced: boolean): void => {
  motion.isAllowed = !isReduced;
  motion.listeners.forEach((notify) => notify());
};

const subscribeMotion = (onChange: () => void): (() => void) => {
  motion.listeners.add(onChange);
  if (!motion.isAsked) {
    motion.isAsked = true;
    accessibility.on('reduceMotionChanged', setReduceMotion);
    voidPromise(accessibility.isReduceMotionEnabled().then(setReduceMotion));
  }
  return () => motion.listeners.delete(onChange);
};

const isMotionAllowed = (): boolean => motion.isAllowed;

/** False while the system asks for reduced motion; true until it has answered. */
export const useAnimations = (): boolean =>
  useSyncExternalStore(subscribeMotion, isMotionAllowed, isMotionAllowed);

/** For content that the maxi player and the introduction cover. */
export const useIsAccessbilityHidden = (): A11yHiddenProps => {
  const isScreenReaderOn = useScreenReader();
  const isMaxiPlayerOpen = useObservable(MaxiPlayerModalOpenObservable, false);
  const isOnboardingShown = useObservable(OnboardingObservable, false);
  // From the three present states: a stale answer would leave the content out of reach.
  return getA11yHiddenProps(isScreenReaderOn && (isMaxiPlayerOpen || isOnboardingShown));
};

type Action = () => unknown;

/** Puts the screen-reader focus back on an element after its action has run. */
export const useKeepA11yFocus = <Element extends A11yElement = A11yElement>(): {
  a11yRef: Ref<Element>;
  handleA11yPress: (action?: Action) => Promise<void>;
} => {
  const a11yRef = useRef<Element>(null);
  const handleA11yPress = useCallback(async (action?: Action): Promise<void> => {
    // Taken first: the action may replace what the reference holds.
    const element = a11yRef.current;
    await action?.();
    if (element) setTimeout(() => setAccessibilityFocus(element), FOCUS_DELAY_MS);
  }, []);
  return { a11yRef, handleA11yPress };
};
