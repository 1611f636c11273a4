import { useEffect, useRef } from 'react';
import { TabPressTriggerObservable } from '@/signals/navigation';

/**
 * Calls back when the tab that shows the calling screen is pressed again: from the press that
 * follows `pressCount` others in a row.
 */
export const useNavigationTabTrigger = (
  callback: () => void,
  pressCount: number,
  screenName: string,
  dependencies: unknown[] = [],
): void => {
  const presses = useRef({ routeName: '', clickCount: 0 });
  const latest = useRef({ callback, pressCount });
  useEffect(() => {
    latest.current = { callback, pressCount };
  });
  useEffect(() => {
    // The subject hands over its last press at once; that one has been dealt with.
    let isFresh = true;
    const subscription = TabPressTriggerObservable.subscribe((routeName) => {
      if (!isFresh) {
        const { current } = presses;
        presses.current =
          routeName === current.routeName
            ? { routeName, clickCount: current.clickCount + 1 }
            : { routeName, clickCount: 0 };
        const isReached = presses.current.clickCount >= latest.current.pressCount;
        if (isReached && routeName === screenName) latest.current.callback();
      }
      isFresh = false;
    });
    return () => subscription.unsubscribe();
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [screenName, ...dependencies]);
};
