import { useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, PanResponder } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { noteOpening } from '@/components/controls/secondTap';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { useSheetDriver } from './sheetDriver';

const ENTER_MS = 420;
const LEAVE_MS = 280;
/** Further than most fingers slip on a button in the sheet, which would lose its press. */
const PULL_START = 15;
/** A flick of this speed (points per millisecond) closes the sheet, however short it is. */
const FLICK = 0.5;

type SheetMotionOptions = {
  isVisible: boolean;
  /** A sheet that closes is gone at once, because it can't move any more. */
  isPageLeft: boolean;
  onClose: () => void;
  onShown?: () => void;
  onHidden?: () => void;
};

/**
 * Animates a bottom sheet and lets a finger drag it; the sheet stays mounted until it is hidden.
 */
export const useSheetMotion = (options: SheetMotionOptions) => {
  const { isVisible, isPageLeft } = options;
  const isMoving = useAnimations();
  const [isMounted, setMounted] = useState(isVisible);
  const [height, setHeight] = useState(0);
  const { driver, backdropProps, sheetProps } = useSheetDriver(height);
  const latest = useLatestRef({ ...options, isMoving, height });

  if (isVisible && !isMounted) setMounted(true);
  if (isPageLeft && !isVisible && isMounted) {
    setMounted(false);
    setHeight(0);
  }

  const [{ move, panHandlers }] = useState(() => {
    const move = (progress: 0 | 1, onEnd?: () => void): void => {
      const duration = progress === 1 ? ENTER_MS : LEAVE_MS;
      driver.move(progress, latest.current.isMoving ? duration : 0, onEnd);
    };

    // A finger must not stop a sheet that already closes: it would stay, and nothing could close it.
    const returnToPlace = (): void => {
      if (latest.current.isVisible) move(1);
    };

    let start = { pageY: 0, timestamp: 0 };
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponderCapture: ({ nativeEvent: { pageY, timestamp } }) => {
        start = { pageY, timestamp };
        return false;
      },
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => dy > PULL_START && dy > Math.abs(dx),
      onPanResponderMove: (_event, { dy }) => {
        const { isVisible, height } = latest.current;
        if (isVisible) driver.place(1 - Math.max(0, dy) / height);
      },
      onPanResponderRelease: ({ nativeEvent }, { dy, vy }) => {
        driver.letGo();
        const isFar = dy > latest.current.height / 3;
        // `vy` is the speed of the last move only, and a finger slows down at the end.
        const speed = (nativeEvent.pageY - start.pageY) / (nativeEvent.timestamp - start.timestamp);
        const isFlick = vy > FLICK || speed > FLICK;
        const hasTurnedBack = vy <= -FLICK;
        if ((isFlick || isFar) && !hasTurnedBack) latest.current.onClose();
        // If the owner keeps the sheet open, it moves back to its place.
        setTimeout(returnToPlace);
      },
      onPanResponderTerminate: returnToPlace,
    });
    return { move, panHandlers };
  });

  const isMeasured = height > 0;
  useEffect(() => {
    if (!isMounted || !isMeasured) return;
    if (isVisible) {
      noteOpening(ENTER_MS);
      move(1, () => latest.current.onShown?.());
    } else {
      move(0, () => {
        setMounted(false);
        setHeight(0);
      });
    }
  }, [isVisible, isMounted, isMeasured, move, latest]);

  const wasMounted = useRef(false);
  useEffect(() => {
    if (wasMounted.current && !isMounted) {
      // A sheet that was gone at once is still in its place, where the next opening would show it.
      driver.place(0);
      latest.current.onHidden?.();
    }
    wasMounted.current = isMounted;
  }, [isMounted, driver, latest]);

  const handleLayout = ({ nativeEvent }: LayoutChangeEvent): void =>
    setHeight(nativeEvent.layout.height);

  return { isMounted, backdropProps, sheetProps, panHandlers, handleLayout };
};
