import { voidPromise } from '@radio/toolkit';
import { NavigationContext } from '@react-navigation/native';
import { type Ref, use, useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { BehaviorSubject } from 'rxjs';
import { accessibility } from '@/platform/accessibility';
import { isLastWish } from '@/player/playing/playRequest';
import { A11yActiveObservable } from '@/player/subjects';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { OnboardingObservable } from '@/signals/onboarding';
import { useObservable } from '@/signals/useObservable';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectIsScreenReaderEnabled, setIsScreenReaderEnabled } from '@/store/slices/tempSlice';
import { type A11yElement, type A11yHiddenProps, focusSoon, getA11yHiddenProps } from './utils';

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

type ReadingStart = {
  /** Whether the element can be seen now. The focus moves each time that this becomes true. */
  isOpen?: boolean;
  delayMs?: number;
};

/** Where a screen reader begins in a page or layer that opens. */
export const useReadingStart = (
  getElement: () => A11yElement | null | undefined,
  { isOpen = true, delayMs }: ReadingStart = {},
): void => {
  const isNeeded = useScreenReader() && isOpen;
  const getStart = useEffectEvent(getElement);
  useEffect(
    () => (isNeeded ? focusSoon(() => getStart(), delayMs) : undefined),
    [isNeeded, delayMs],
  );
};

/** Reads out a text that appears without the focus, and again on each new occasion. */
export const useAnnouncement = (text: string | undefined, occasion?: unknown): void => {
  const navigation = use(NavigationContext);
  useEffect(() => {
    // Some pages are drawn before the listener opens them.
    const isHidden = navigation?.isFocused() === false;
    if (text && !isHidden) accessibility.announce(text);
  }, [text, occasion, navigation]);
};

const MotionIsReduced$ = new BehaviorSubject(false);
let isMotionAsked = false;

/** One question to the platform serves every animated control: lists hold hundreds of them. */
const motion = {
  get value() {
    return !MotionIsReduced$.value;
  },
  subscribe: (onChange: () => void) => {
    if (!isMotionAsked) {
      isMotionAsked = true;
      const publish = (isReduced: boolean): void => MotionIsReduced$.next(isReduced);
      accessibility.on('reduceMotionChanged', publish);
      voidPromise(accessibility.isReduceMotionEnabled().then(publish));
    }
    return MotionIsReduced$.subscribe(onChange);
  },
};

/** False while the system asks for reduced motion; true until it has answered. */
export const useAnimations = (): boolean => useObservable(motion);

/** Whether the full player or the introduction covers the pages. */
export const useIsAppCovered = (): boolean => {
  const isMaxiPlayerOpen = useObservable(MaxiPlayerModalOpenObservable);
  const isOnboardingShown = useObservable(OnboardingObservable);
  return isMaxiPlayerOpen || isOnboardingShown;
};

/** For content behind the full player and the introduction. */
export const useIsAccessbilityHidden = (): A11yHiddenProps => {
  const isScreenReaderOn = useScreenReader();
  const isCovered = useIsAppCovered();
  // Computed from the current states: an outdated value would make the content unreachable.
  return getA11yHiddenProps(isScreenReaderOn && isCovered);
};

type Action = () => unknown;

/** Puts the screen-reader focus back on an element after its action has run. */
export const useKeepA11yFocus = <Element extends A11yElement = A11yElement>(): {
  a11yRef: Ref<Element>;
  handleA11yPress: (action?: Action) => Promise<void>;
} => {
  const a11yRef = useRef<Element>(null);
  const handleA11yPress = useCallback(async (action?: Action): Promise<void> => {
    // Read before the action runs, which may replace the element in the reference.
    const element = a11yRef.current;
    // While a stream was on its way, the listener may have gone on and started something else.
    if ((await isLastWish(action?.())) && element) focusSoon(() => element);
  }, []);
  return { a11yRef, handleA11yPress };
};
