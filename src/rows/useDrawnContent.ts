import { useDeferredValue, useEffect, useState } from 'react';
import { PageScroll$ } from './useGrid';
import { type RowContent } from './useRowDocuments';

const notYet: RowContent = { teasers: [], isLoading: true, isFetching: true };

/**
 * What a row draws of its content: at first nothing, so that the page opens quickly, and the
 * teasers as soon as React finds the time. On a slow phone it finds none while the page scrolls, so
 * the first movement ends the wait.
 */
export const useDrawnContent = (content: RowContent): RowContent => {
  const [isMoving, setMoving] = useState(false);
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
