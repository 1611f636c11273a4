import { useEffect } from 'react';
import { type ViewStyle } from 'react-native';
import { getBehavior, useMouseDrag } from '@/components/layout/mouseDrag';
import {
  type GetRailSnap,
  type RailSnap,
  type SwitchSnap,
  type UseMouseAndKeys,
} from './railMotionTypes';

export { type RailSnap } from './railMotionTypes';

/** Uses the browser's own snapping, which stays in step with its scrolling. */
const css = (style: object): ViewStyle => style;

const basic = { userSelect: 'none' };

export const getRailSnap: GetRailSnap = (snap, inset) =>
  snap
    ? {
        scrollProps: {},
        railStyle: css({
          ...basic,
          scrollSnapType: 'none',
          scrollPaddingLeft: snap.align === 'start' ? inset : 0,
        }),
        itemStyle: css({ scrollSnapAlign: snap.align }),
      }
    : { scrollProps: {}, railStyle: css(basic) };

/**
 * As long as all items fit, a rail that snaps counts as snapped to each of them, and when more come,
 * WebKit scrolls to any of these.
 */
export const switchSnap: SwitchSnap = (scrollRef, isScrollable) => {
  const node = scrollRef.current?.getScrollableNode() as HTMLElement | undefined;
  if (node) node.style.scrollSnapType = isScrollable ? 'x mandatory' : 'none';
};

const isWhole = (item: Element, rail: Element): boolean => {
  const { left, right } = item.getBoundingClientRect();
  const frame = rail.getBoundingClientRect();
  return left >= frame.left && right <= frame.right;
};

/**
 * Scrolls to an item that gets the keyboard's focus. After a press this would move the target. A
 * video or menu that closes gives the focus back, and must find the row as the listener left it.
 */
const attachKeys = (node: HTMLElement, align: RailSnap['align'] | undefined): (() => void) => {
  const follow = ({ target }: FocusEvent): void => {
    if (!(target instanceof HTMLElement) || !target.matches(':focus-visible')) return;
    const item = target.closest('[data-rail-item]');
    if (!item || (align !== 'center' && isWhole(item, node))) return;
    const place = {
      inline: align ?? 'nearest',
      block: 'nearest',
      behavior: getBehavior(),
    } as const;
    // After this event WebKit itself scrolls to the focus, which would end another scrolling.
    requestAnimationFrame(() => item.scrollIntoView(place));
  };
  node.addEventListener('focusin', follow);
  return () => node.removeEventListener('focusin', follow);
};

export const useMouseAndKeys: UseMouseAndKeys = (scrollRef, snap) => {
  const align = snap?.align;
  useMouseDrag(scrollRef, snap?.interval);
  useEffect(() => {
    const node = scrollRef.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return undefined;
    // Some browsers also stop at the rail itself with the Tab key, before each of its items.
    node.tabIndex = -1;
    return attachKeys(node, align);
  }, [scrollRef, align]);
};
