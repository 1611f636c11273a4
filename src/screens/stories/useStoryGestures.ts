import { useState } from 'react';
import {
  type GestureResponderHandlers,
  PanResponder,
  type PanResponderGestureState,
} from 'react-native';
import { useLatestRef } from '@/platform/shared/useLatestRef';

const HOLD_MS = 250;
const PULL_START = 8;
const TAP_DISTANCE = 20;

type Gesture = Pick<PanResponderGestureState, 'dx' | 'dy'>;

type StoryGestures = {
  /** False while a text is open. */
  canPull: boolean;
  onTap: (x: number) => void;
  /** Called when a finger begins or stops to rest on the picture or pull it. */
  onHold: (isHeld: boolean) => void;
  onPull: (distance: number) => void;
  onLetGo: (distance: number, speed: number) => void;
};

const isPull = ({ dx, dy }: Gesture): boolean => dy > PULL_START && dy > Math.abs(dx);
const isTap = ({ dx, dy }: Gesture): boolean => Math.hypot(dx, dy) < TAP_DISTANCE;

/** One finger on the picture: a tap, a hold or a pull downwards. */
const createGestures = (getTarget: () => StoryGestures): GestureResponderHandlers => {
  let holdTimer: ReturnType<typeof setTimeout>;
  let isHeld = false;
  let isPulled = false;

  const hold = (): void => {
    clearTimeout(holdTimer);
    if (!isHeld) getTarget().onHold(true);
    isHeld = true;
  };
  const release = (): void => {
    clearTimeout(holdTimer);
    if (isHeld) getTarget().onHold(false);
    isHeld = false;
    isPulled = false;
  };

  return PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // Texts and buttons keep their touches, except for a pull downwards.
    onMoveShouldSetPanResponder: (_event, gesture) => getTarget().canPull && isPull(gesture),
    onPanResponderGrant: () => {
      holdTimer = setTimeout(hold, HOLD_MS);
    },
    onPanResponderMove: (_event, gesture) => {
      if (!isPulled && getTarget().canPull && isPull(gesture)) {
        isPulled = true;
        hold();
      }
      if (isPulled) getTarget().onPull(gesture.dy);
    },
    onPanResponderRelease: (_event, gesture) => {
      const isShort = !isHeld && isTap(gesture);
      if (isPulled) getTarget().onLetGo(gesture.dy, gesture.vy);
      release();
      if (isShort) getTarget().onTap(gesture.x0);
    },
    // A browser would treat a resting finger as a request for its menu.
    onPanResponderTerminationRequest: () => false,
    onPanResponderTerminate: () => {
      if (isPulled) getTarget().onLetGo(0, 0);
      release();
    },
  }).panHandlers;
};

export const useStoryGestures = (options: StoryGestures): GestureResponderHandlers => {
  const latest = useLatestRef(options);
  const [handlers] = useState(() => createGestures(() => latest.current));
  return handlers;
};
