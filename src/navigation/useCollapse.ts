import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { useAnimations, useScreenReader } from '@/components/a11y/screenReader';
import { type ScrollEvent } from '@/components/layout/headerInsets';
import { useSharedValue, withTiming } from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { DrawnSnackbars$ } from '@/signals/snackbar';
import { useObservableEffect } from '@/signals/useObservable';

const clamp = (value: number): number => Math.min(1, Math.max(0, value));

/** After this time without scrolling, a half-collapsed header opens or closes fully. */
const REST_MS = 120;
const SETTLE_MS = 160;
/** A list that is turned moves to keep its place, in one or more steps: nobody has scrolled. */
const TURN_MS = 300;

/** Shows a hidden header again when the keyboard's focus moves into it. */
export const reveal = (progress: SharedValue<number>): void =>
  progress.set(withTiming(0, { duration: SETTLE_MS }));

/**
 * Hides an element, such as the header, while a list scrolls down, and shows it again on the way
 * up. The progress runs from 0 (shown) to 1 (hidden) over the element's height. With reduced motion
 * or a screen reader there is no scroll listener, and the element stays visible. `list` must change
 * whenever another list takes the place of the first.
 */
export const useCollapse = (height: number, list?: unknown) => {
  const isMotionAllowed = useAnimations();
  const isScreenReaderOn = useScreenReader();
  const isMoving = isMotionAllowed && !isScreenReaderOn;
  // On iPhones a list at rest begins above 0, where its header ends.
  const offset = useSharedValue(-height);
  const progress = useSharedValue(0);
  const lastOffset = useRef(0);
  const windowWidth = useWindowDimensions().width;
  const lastWidths = useRef<string>(undefined);
  const turnEnd = useRef(0);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isFocused = useRef(false);

  useFocusEffect(
    useCallback(() => {
      isFocused.current = true;
      progress.set(0);
      return () => {
        isFocused.current = false;
        clearTimeout(restTimer.current);
        // A story leaves the page visible: on the way back the header would appear with a jump.
        reveal(progress);
      };
    }, [progress]),
  );
  // A new list begins at its top, where nobody could scroll back to a hidden header.
  useEffect(() => progress.set(0), [list, progress]);
  useEffect(() => {
    if (isMoving) return;
    progress.set(0);
    // Nothing reports how far the list has scrolled, so the header keeps its background.
    offset.set(0);
  }, [isMoving, offset, progress]);
  useEffect(() => () => clearTimeout(restTimer.current), []);
  // A notice comes from under the header, and would otherwise hang in the middle of the page.
  useObservableEffect(DrawnSnackbars$, ({ length }) => {
    if (length === 0) return;
    clearTimeout(restTimer.current);
    reveal(progress);
  });

  const handleScroll = useCallback(
    ({ nativeEvent }: ScrollEvent) => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      // Beyond its end an iPhone's list springs back: that isn't the way up.
      const end = Math.max(0, contentSize.height - layoutMeasurement.height);
      const y = Math.min(contentOffset.y, end);
      // The list is turned at once, its content only when the app has drawn it for the new window.
      const widths = `${layoutMeasurement.width} ${windowWidth}`;
      const now = Date.now();
      if (widths !== (lastWidths.current ?? widths)) turnEnd.current = now + TURN_MS;
      const isTurning = now < turnEnd.current;
      const moved = isTurning ? 0 : Math.max(0, y) - Math.max(0, lastOffset.current);
      lastOffset.current = y;
      lastWidths.current = widths;
      offset.set(y);
      // Behind a story the list may still come to rest, but the header has returned.
      if (!isFocused.current || DrawnSnackbars$.value.length > 0) return;
      progress.set(y <= 0 ? 0 : clamp(progress.get() + moved / height));
      clearTimeout(restTimer.current);
      restTimer.current = setTimeout(() => {
        const value = progress.get();
        if (value > 0 && value < 1) {
          const isTop = lastOffset.current < height;
          progress.set(withTiming(isTop ? 0 : Math.round(value), { duration: SETTLE_MS }));
        }
      }, REST_MS);
    },
    [height, offset, progress, windowWidth],
  );
  return { progress, offset, handleScroll: isMoving ? handleScroll : undefined };
};
