import { useEffect, useState } from 'react';
import { type GestureResponderEvent, PanResponder, type ViewProps } from 'react-native';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { type DragHandlers, type UseDrag } from './dragTypes';
import { HOLD_MS, HOLD_REACH } from './holding';

const follow = (getHandlers: () => DragHandlers): ViewProps & { stop: () => void } => {
  let start = { identifier: '', pageY: 0 };
  let isLifted = false;
  let timer: ReturnType<typeof setTimeout>;
  const release = (): void => {
    clearTimeout(timer);
    if (isLifted) getHandlers().onDrop();
    isLifted = false;
  };
  /** Only the finger that began counts, not the hand that holds the tablet. */
  const findFinger = ({ nativeEvent }: GestureResponderEvent) =>
    nativeEvent.changedTouches.find(({ identifier }) => identifier === start.identifier);
  const end = (event: GestureResponderEvent): void => {
    if (findFinger(event)) release();
  };
  const carry = (event: GestureResponderEvent): void => {
    const finger = findFinger(event);
    if (finger) getHandlers().onMove(finger.pageY - start.pageY);
  };
  const { panHandlers } = PanResponder.create({
    // Doesn't capture the touch, so buttons and swipes inside the row work until it is lifted.
    onStartShouldSetPanResponderCapture: ({ nativeEvent }) => {
      if (isLifted && nativeEvent.touches.length > 1) return false;
      release();
      start = nativeEvent.changedTouches[0] ?? nativeEvent;
      timer = setTimeout(() => {
        isLifted = true;
        getHandlers().onLift();
      }, HOLD_MS);
      return false;
    },
    onMoveShouldSetPanResponderCapture: (event, { dx, dy }) => {
      const hasLeft = Math.hypot(dx, dy) > HOLD_REACH;
      if (isLifted) carry(event);
      else if (hasLeft) clearTimeout(timer);
      // A slow tap on a button in the row lifts it, too, and still counts.
      return isLifted && hasLeft;
    },
    onPanResponderTerminationRequest: () => false,
    onPanResponderMove: carry,
    onPanResponderRelease: release,
    onPanResponderTerminate: release,
  });
  // If a lifted row never moved, only these two report the end of the touch.
  return { ...panHandlers, onTouchEnd: end, onTouchCancel: end, stop: release };
};

export const useDrag: UseDrag = (handlers) => {
  const latest = useLatestRef(handlers);
  const [{ stop, ...dragProps }] = useState(() => follow(() => latest.current));
  useEffect(() => stop, [stop]);
  return { dragRef: null, dragProps };
};
