import { voidPromise } from '@radio/toolkit';
import { useState } from 'react';
import { Animated, type LayoutChangeEvent, PanResponder, Platform } from 'react-native';
import { useLatestRef } from '@/platform/shared/useLatestRef';

/** The row moves less than the finger, so that nobody deletes it by accident. */
const FRICTION = 1.5;
const SETTLE_MS = 200;
/** Distance after which a touch counts as a swipe instead of a press. */
const BEGIN = 10;

type SwipeOptions = { onSwipe?: () => unknown; threshold: number; isLocked: boolean };

/** Moves a row aside with the finger, opens it beyond the threshold, and closes it afterwards. */
export const useSwipe = ({ onSwipe, threshold, isLocked }: SwipeOptions) => {
  const [width, setWidth] = useState(0);
  const [x] = useState(() => new Animated.Value(0));
  const latest = useLatestRef({ onSwipe, threshold, isLocked, width });

  const [panHandlers] = useState(() => {
    let isOpen = false;
    const getPlace = (dx: number): number =>
      Math.min(0, Math.max(-latest.current.width, dx / FRICTION));
    const settle = (toValue: number): Promise<void> =>
      new Promise((resolve) => {
        const options = { toValue, duration: SETTLE_MS, useNativeDriver: Platform.OS !== 'web' };
        Animated.timing(x, options).start(() => resolve());
      });
    const open = async (): Promise<void> => {
      isOpen = true;
      try {
        await settle(-latest.current.width);
        await latest.current.onSwipe?.();
      } finally {
        await settle(0);
        isOpen = false;
      }
    };
    return PanResponder.create({
      // The card inside has already captured the press.
      onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
        !isOpen && !latest.current.isLocked && dx < -BEGIN && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_event, { dx }) => x.setValue(getPlace(dx)),
      onPanResponderRelease: (_event, { dx }) => {
        voidPromise(-getPlace(dx) > latest.current.threshold ? open() : settle(0));
      },
      onPanResponderTerminate: () => void settle(0),
    }).panHandlers;
  });

  const handleLayout = ({ nativeEvent }: LayoutChangeEvent): void =>
    setWidth(nativeEvent.layout.width);
  return { x, panHandlers, handleLayout };
};
