import { useDeferredValue, useEffect, useState } from 'react';
import { PageScroll$ } from './useGrid';
import { type RowContent } from './useRowDocuments';

/** Between two events of one movement. */
const PAUSE_MS = 150;

let movedAt = -Infinity;
PageScroll$.subscribe(() => {
  movedAt = performance.now();
});
const isPageMoving = (): boolean => performance.now() - movedAt < PAUSE_MS;

const notYet: RowContent = { teasers: [], isLoading: true, isFetching: true };

/**
 * What a row draws of its content: at first nothing, so that the page opens quickly, and the
 * teasers as soon as React finds the time. On a slow phone it finds none while the page scrolls, so
 * the first movement ends the wait, and rows that come up meanwhile don't wait at all.
 */
export const useDrawnContent = (content: RowContent): RowContent => {
  const [isMoving, setMoving] = useState(isPageMoving);
  // With a value that stays the same, React has nothing left to draw later.
  const deferred = useDeferredValue(isMoving ? notYet : content, notYet);
  const isWaiting = deferred === notYet && !isMoving;
  useEffect(() => {
    if (!isWaiting) return;
    const scrolling = PageScroll$.subscribe(() => setMoving(true));
    return () => scrolling.unsubscribe();
  }, [isWaiting]);
  return isMoving ? content : deferred;
};
