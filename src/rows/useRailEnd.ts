import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

type RailPlace = { offset: number; width: number; contentWidth: number };

type RailEndOptions = {
  itemCount: number;
  /** Items drawn at once; more are drawn as the listener comes closer to them. */
  firstCount: number;
  /** The listener has been further on before. */
  isReturning: boolean;
  /** How far away the end counts as near, in widths of the rail. */
  endDistance: number;
  onEndReached?: (isNear: boolean) => void;
};

/** After so long without scrolling the next scroll event begins a new movement. */
const REST_MS = 300;

/** Draws a rail's items as they are needed, and tells when the end of all of them is near. */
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
  // More items move the end away; how far, the next layout tells.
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

  /** Whoever goes on at the end still wants more: a page that failed gets its next chance. */
  const noteMovement = (): void => {
    const isNew = Date.now() - movedAt.current > REST_MS;
    movedAt.current = Date.now();
    if (isNew && isEndNear.current) onEndReached?.(true);
  };

  return { limit, hasHiddenItems, checkEnd, noteMovement };
};
