import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

type RailPlace = { offset: number; width: number; contentWidth: number };

type RailEndOptions = {
  itemCount: number;
  /** Number of items drawn at first; more are drawn as the listener scrolls. */
  firstCount: number;
  /** True if the listener has scrolled this rail before. */
  isReturning: boolean;
  /** Distance from the end that counts as near, in widths of the rail. */
  endDistance: number;
  onEndReached?: (isNear: boolean) => void;
};

/** After this pause the next scroll event counts as a new movement. */
const REST_MS = 300;

/** Draws a rail's items as they are needed, and reports when the end of all items is near. */
export const useRailEnd = (options: RailEndOptions) => {
  const { itemCount, firstCount, isReturning, endDistance, onEndReached } = options;
  const [limit, setLimit] = useState(isReturning ? itemCount : firstCount);
  const isEndNear = useRef(false);
  const movedAt = useRef(0);
  const hasHiddenItems = itemCount > limit;

  const forgetEnd = useEffectEvent(() => {
    if (isEndNear.current) onEndReached?.(false);
    isEndNear.current = false;
  });
  // With more items the end is further away; the next layout reports it again.
  useLayoutEffect(() => forgetEnd(), [itemCount, limit]);

  const checkEnd = ({ offset, width, contentWidth }: RailPlace): void => {
    const isNear = contentWidth - offset - width < endDistance * width;
    if (isNear && hasHiddenItems) {
      setLimit((last) => last + firstCount);
    } else if (isNear !== isEndNear.current) {
      isEndNear.current = isNear;
      onEndReached?.(isNear);
    }
  };

  /** Scrolling on at the end asks for more again, so that a failed page is retried. */
  const noteMovement = (): void => {
    const isNew = Date.now() - movedAt.current > REST_MS;
    movedAt.current = Date.now();
    if (isNew && isEndNear.current) onEndReached?.(true);
  };

  return { limit, hasHiddenItems, checkEnd, noteMovement };
};
