import { useEffect } from 'react';
import { ignoreClick } from '@/platform/shared/ignoreClick';
import { type UseMouseDrag } from './mouseDragTypes';

/** The mouse also moves a little during a plain click. */
const CLICK_TOLERANCE = 5;
/** How far the rail moves on after a drag, in milliseconds at its last speed. */
const THROW_MS = 180;
const LONGEST_SCROLL_MS = 800;

type Drag = { start: number; offset: number; speed: number };

const getTarget = ({ start, offset, speed }: Drag, interval: number | undefined): number => {
  const way = offset - speed * THROW_MS - start;
  if (!interval) return start + way;
  // A mouse is always fast, so a drag that is long enough for an item goes no further by its speed.
  const furthest = Math.max(interval, Math.abs(offset - start));
  const target = start + Math.min(Math.max(way, -furthest), furthest);
  return Math.round(target / interval) * interval;
};

export const getBehavior = (): ScrollBehavior =>
  matchMedia('(prefers-reduced-motion: reduce)').matches ? 'auto' : 'smooth';

const attach = (node: HTMLElement, interval: number | undefined): (() => void) => {
  let start = { x: 0, offset: 0 };
  let last = { x: 0, at: 0, speed: 0 };
  let isDragging = false;

  let restTimer: ReturnType<typeof setTimeout> | undefined;
  let ownSnapType: string | undefined;

  /** Snapping would work against the drag. */
  const suspendSnap = (): void => {
    ownSnapType ??= node.style.scrollSnapType;
    node.style.scrollSnapType = 'none';
  };

  const restoreSnap = (): void => {
    clearTimeout(restTimer);
    node.removeEventListener('scrollend', restoreSnap);
    if (ownSnapType !== undefined) node.style.scrollSnapType = ownSnapType;
    ownSnapType = undefined;
  };

  const move = (event: MouseEvent): void => {
    // On a Mac, Ctrl and a click open the browser's menu, which keeps the release to itself.
    if (event.buttons !== 1) return release(event);
    const way = event.clientX - start.x;
    if (!isDragging && Math.abs(way) <= CLICK_TOLERANCE) return;
    isDragging = true;
    suspendSnap();
    node.scrollLeft = start.offset - way;
    const time = Math.max(1, event.timeStamp - last.at);
    last = { x: event.clientX, at: event.timeStamp, speed: (event.clientX - last.x) / time };
  };

  const release = (event: MouseEvent): void => {
    removeEventListener('mousemove', move);
    removeEventListener('mouseup', release);
    if (!isDragging) return;
    isDragging = false;
    ignoreClick();
    const speed = event.timeStamp - last.at > 50 ? 0 : last.speed;
    node.addEventListener('scrollend', restoreSnap);
    // If the rail is already in its place, there is no `scrollend` event.
    restTimer = setTimeout(restoreSnap, LONGEST_SCROLL_MS);
    const left = getTarget({ start: start.offset, offset: node.scrollLeft, speed }, interval);
    // React Native replaces the element's `scrollTo` by its own.
    node.scroll({ left, behavior: getBehavior() });
  };

  const press = (event: MouseEvent): void => {
    if (event.button !== 0) return;
    // Buttons that all fit can't be dragged, so a click may slip there.
    if (!interval && node.scrollWidth <= node.clientWidth) return;
    restoreSnap();
    start = { x: event.clientX, offset: node.scrollLeft };
    last = { x: event.clientX, at: event.timeStamp, speed: 0 };
    addEventListener('mousemove', move);
    addEventListener('mouseup', release);
  };

  const keepPicture = (event: Event): void => event.preventDefault();

  node.addEventListener('mousedown', press);
  node.addEventListener('dragstart', keepPicture);
  return () => {
    restoreSnap();
    node.removeEventListener('mousedown', press);
    node.removeEventListener('dragstart', keepPicture);
    removeEventListener('mousemove', move);
    removeEventListener('mouseup', release);
  };
};

/** Lets a mouse drag a row as a finger does; the browser itself only scrolls with fingers. */
export const useMouseDrag: UseMouseDrag = (scrollRef, interval) => {
  useEffect(() => {
    const node = scrollRef.current?.getScrollableNode() as HTMLElement | undefined;
    return node && attach(node, interval);
  }, [scrollRef, interval]);
};
