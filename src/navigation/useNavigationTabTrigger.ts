import { skip } from 'rxjs';
import { useEffect, useEffectEvent, useRef } from 'react';
import { TabPressTriggerObservable } from '@/signals/navigation';

/** Calls back when the active tab is pressed again, after `pressCount` earlier presses in a row. */
export const useNavigationTabTrigger = (
  callback: () => void,
  pressCount: number,
  screenName: string,
): void => {
  const last = useRef({ routeName: '', clickCount: 0 });
  const handlePress = useEffectEvent((routeName: string) => {
    const clickCount = routeName === last.current.routeName ? last.current.clickCount + 1 : 0;
    last.current = { routeName, clickCount };
    if (clickCount >= pressCount && routeName === screenName) callback();
  });
  useEffect(() => {
    // The subject emits its last press at once, which has already been handled.
    const presses = TabPressTriggerObservable.pipe(skip(1));
    const subscription = presses.subscribe((routeName) => handlePress(routeName));
    return () => subscription.unsubscribe();
  }, []);
};
