import { useDeferredValue, useEffect, useState } from 'react';
import { PageScroll$ } from './useGrid';
import { type RowContent } from './useRowDocuments';

const notYet: RowContent = { teasers: [], isLoading: true, isFetching: true };

/**
 * What a row draws of its content: at first nothing, so that the page opens quickly, and the
 * teasers as soon as React finds the time. It never does while the page scrolls, so the first
 * movement ends the wait.
 */
export const useDrawnContent = (content: RowContent): RowContent => {
  const deferred = useDeferredValue(content, notYet);
  const [isMoving, setMoving] = useState(false);
  const isWaiting = deferred === notYet && !isMoving;
  useEffect(() => {
    if (!isWaiting) return;
    const scrolling = PageScroll$.subscribe(() => setMoving(true));
    return () => scrolling.unsubscribe();
  }, [isWaiting]);
  return isMoving ? content : deferred;
};
