import { type ComponentRef, useEffect, useRef } from 'react';
import { type View } from 'react-native';
import { ignoreClick } from '@/platform/shared/ignoreClick';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { type DragHandlers, type UseDrag } from './dragTypes';
import { HOLD_MS, HOLD_REACH } from './holding';

const follow = (node: HTMLElement, getHandlers: () => DragHandlers): (() => void) => {
  let start = { pointerId: 0, x: 0, y: 0 };
  let isLifted = false;
  let hasMoved = false;
  let timer: ReturnType<typeof setTimeout>;

  const lift = (): void => {
    clearTimeout(timer);
    isLifted = true;
    getHandlers().onLift();
  };
  const move = (event: PointerEvent): void => {
    const { pointerId, buttons, clientX, clientY, pointerType } = event;
    if (pointerId !== start.pointerId) return;
    // On a Mac, Ctrl and a click open the browser's menu, which keeps the release to itself.
    if (buttons === 0) return release();
    const [x, y] = [clientX - start.x, clientY - start.y];
    const hasLeft = Math.hypot(x, y) > HOLD_REACH;
    hasMoved ||= hasLeft;
    // A finger that moves at once scrolls the list; a mouse drags the row at once.
    if (!isLifted && hasLeft && pointerType === 'mouse' && Math.abs(y) > Math.abs(x)) lift();
    if (isLifted) getHandlers().onMove(y);
    else if (hasLeft) release();
  };
  /** A second finger on the screen neither moves nor drops the row. */
  const end = ({ pointerId }: PointerEvent): void => {
    if (pointerId === start.pointerId) release();
  };
  const release = (): void => {
    clearTimeout(timer);
    removeEventListener('pointermove', move);
    removeEventListener('pointerup', end);
    removeEventListener('pointercancel', end);
    if (!isLifted) return;
    isLifted = false;
    // A slow tap on a button in the row lifts it, too, and still counts.
    if (hasMoved) ignoreClick();
    getHandlers().onDrop();
  };
  const begin = ({ pointerId, isPrimary, button, clientX, clientY }: PointerEvent): void => {
    if (!isPrimary || button !== 0) return;
    start = { pointerId, x: clientX, y: clientY };
    hasMoved = false;
    timer = setTimeout(lift, HOLD_MS);
    addEventListener('pointermove', move);
    addEventListener('pointerup', end);
    addEventListener('pointercancel', end);
  };
  /** A lifted row keeps the page from scrolling, and the browser from offering its menu. */
  const hold = (event: Event): void => {
    if (isLifted && event.cancelable) event.preventDefault();
  };

  node.addEventListener('pointerdown', begin);
  node.addEventListener('touchmove', hold, { passive: false });
  node.addEventListener('contextmenu', hold);
  return () => {
    release();
    node.removeEventListener('pointerdown', begin);
    node.removeEventListener('touchmove', hold);
    node.removeEventListener('contextmenu', hold);
  };
};

export const useDrag: UseDrag = (handlers) => {
  const dragRef = useRef<ComponentRef<typeof View>>(null);
  const latest = useLatestRef(handlers);
  useEffect(
    () => follow(dragRef.current as unknown as HTMLElement, () => latest.current),
    [latest],
  );
  return { dragRef, dragProps: {} };
};
