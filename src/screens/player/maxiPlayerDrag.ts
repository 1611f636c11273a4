import { useMemo } from 'react';
import {
  type GestureResponderEvent,
  PanResponder,
  type PanResponderCallbacks,
  type PanResponderInstance,
} from 'react-native';
import { useDimensions } from '@/components/layout/layout';
import { animateMaxiPlayerDown, animateMaxiPlayerUp } from '@/components/player/maxiPlayerMotion';
import { useModalContext } from '@/components/player/ModalContext';
import { type SharedValue } from '@/platform/motion/types';
import { isMouse } from './browserDrag';

type Movement = { dx: number; dy: number };

const CLICK_DISTANCE = 2;
const DRAG_DISTANCE = 100;
const SLOWEST_MS = 300;
/** A drag that is faster than this on average (points per millisecond) is a flick. */
const FLICK_SPEED = 0.4;
const FLICK_DISTANCE = 10;
/** How far a finger may slip during a tap: few rest, and those of some listeners tremble. */
const SLIP = 20;
/** A finger that has moved this far down from the picture pulls the player. */
const PULL_START = 6;

const isStill = (distance: number): boolean => Math.abs(distance) <= CLICK_DISTANCE;

export const isClick = ({ dx, dy }: Movement): boolean => isStill(dx) && isStill(dy);

/** After a flick the player keeps the finger's speed (points per millisecond, upwards negative). */
const getOpeningTime = (vy: number): number =>
  vy < 0 ? Math.min(SLOWEST_MS, SLOWEST_MS / -vy) : SLOWEST_MS;

type HoldHandler = (isHeld: boolean) => void;

type DragOptions = {
  value: SharedValue<number>;
  height: number;
  /** Direction of the drag: the mini player opens upwards, the player's header closes downwards. */
  direction: 'up' | 'down';
  /** False where the drag begins only after the finger has moved, so that its rest may look still. */
  isTappable?: boolean;
  onHold?: HoldHandler;
};

/**
 * The layer follows the finger from the point of the touch. It opens or closes after more than 100
 * points if the last move had the same direction; after a click or a finger's flick it does so at
 * once.
 */
const dragCallbacks = ({
  value,
  height,
  direction,
  isTappable = true,
  onHold,
}: DragOptions): PanResponderCallbacks => {
  const sign = direction === 'up' ? -1 : 1;
  let start = 0;
  let isOnItsWay = false;
  let startedAt = 0;
  /** The longest distance from the touch's start. */
  let way = 0;

  // The finger's own time: a busy app hears of its touches late.
  const getDuration = ({ nativeEvent }: GestureResponderEvent): number =>
    nativeEvent.timestamp - startedAt;

  // The system's own speed includes only the last move, even if the finger has rested since.
  const isFlick = (event: GestureResponderEvent, { dy }: Movement): boolean => {
    const distance = sign * dy;
    return distance > FLICK_DISTANCE && distance / getDuration(event) > FLICK_SPEED;
  };

  /** A finger that has put the player back to its place hasn't tapped. */
  const isTap = (event: GestureResponderEvent, gesture: Movement): boolean =>
    isTappable && way <= SLIP && (isClick(gesture) || !isMouse(event));

  const goBack = (): void =>
    direction === 'up' ? animateMaxiPlayerDown(value, height) : animateMaxiPlayerUp(value);

  return {
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: ({ nativeEvent }) => {
      start = Math.min(Math.max(value.get(), 0), height);
      isOnItsWay = false;
      startedAt = nativeEvent.timestamp;
      way = 0;
      onHold?.(true);
    },
    onPanResponderMove: (_event, { dx, dy, vy }) => {
      way = Math.max(way, Math.hypot(dx, dy));
      isOnItsWay = sign * vy >= 0;
      if (direction === 'down' || dy < 0) value.set(start + dy);
    },
    onPanResponderRelease: (event, gesture) => {
      onHold?.(false);
      // A mouse is always fast, so only its distance tells what the listener wants.
      const isFar =
        sign * gesture.dy > DRAG_DISTANCE || (!isMouse(event) && isFlick(event, gesture));
      if (!(isFar && isOnItsWay) && !isTap(event, gesture)) goBack();
      else if (direction === 'up') animateMaxiPlayerUp(value, getOpeningTime(gesture.vy));
      else animateMaxiPlayerDown(value, height);
    },
    onPanResponderTerminationRequest: () => false,
    // The system may still interrupt the drag; the layer must not stop halfway.
    onPanResponderTerminate: () => {
      onHold?.(false);
      goBack();
    },
  };
};

export const miniPlayerPanResponder = (
  value: SharedValue<number>,
  height: number,
  onHold?: HoldHandler,
): PanResponderInstance =>
  PanResponder.create(dragCallbacks({ value, height, direction: 'up', onHold }));

export const maxiPlayerPanResponderCallbacks = (
  value: SharedValue<number>,
  height: number,
): PanResponderCallbacks => dragCallbacks({ value, height, direction: 'down' });

export const maxiPlayerPanResponder = (
  value: SharedValue<number>,
  height: number,
): PanResponderInstance => PanResponder.create(maxiPlayerPanResponderCallbacks(value, height));

/** The same for the scrolling part: reacts only to a finger that moves downwards. */
export const picturePanResponder = (
  value: SharedValue<number>,
  height: number,
): PanResponderInstance =>
  PanResponder.create({
    ...dragCallbacks({ value, height, direction: 'down', isTappable: false }),
    onStartShouldSetPanResponder: () => false,
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => dy > PULL_START && dy > Math.abs(dx),
  });

type CreateResponder = (
  value: SharedValue<number>,
  height: number,
  onHold?: HoldHandler,
) => PanResponderInstance;

/** For a part that moves the player. The responder stays the same during a drag. */
export const usePanResponder = (
  create: CreateResponder,
  onHold?: HoldHandler,
): PanResponderInstance => {
  const { modalValueRef } = useModalContext();
  const { height } = useDimensions().windowSize;
  return useMemo(
    () => create(modalValueRef, height, onHold),
    [create, height, modalValueRef, onHold],
  );
};
