import { useEffect, useState } from 'react';
import { PanResponder, type ViewProps } from 'react-native';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { type DragHandlers, type UseDrag } from './dragTypes';
import { HOLD_MS, HOLD_REACH } from './holding';

const follow = (getHandlers: () => DragHandlers): ViewProps & { stop: () => void } => {
  let start = 0;
  let isLifted = false;
  let timer: ReturnType<typeof setTimeout>;
  const release = (): void => {
    clearTimeout(timer);
    if (isLifted) getHandlers().onDrop();
    isLifted = false;
  };
  const { panHandlers } = PanResponder.create({
    // Doesn't capture the touch, so buttons and swipes inside the row work until it is lifted.
    onStartShouldSetPanResponderCapture: ({ nativeEvent }) => {
      release();
      start = nativeEvent.pageY;
      timer = setTimeout(() => {
        isLifted = true;
        getHandlers().onLift();
      }, HOLD_MS);
      return false;
    },
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) => {
      if (!isLifted && Math.hypot(dx, dy) > HOLD_REACH) clearTimeout(timer);
      return isLifted;
    },
    onPanResponderTerminationRequest: () => false,
    onPanResponderMove: (_event, { moveY }) => getHandlers().onMove(moveY - start),
    onPanResponderRelease: release,
    onPanResponderTerminate: release,
  });
  // If a lifted row never moved, only these two report the end of the touch.
  return { ...panHandlers, onTouchEnd: release, onTouchCancel: release, stop: release };
};

export const useDrag: UseDrag = (handlers) => {
  const latest = useLatestRef(handlers);
  const [{ stop, ...dragProps }] = useState(() => follow(() => latest.current));
  useEffect(() => stop, [stop]);
  return { dragRef: null, dragProps };
};
