import { useRef } from 'react';
import { skip } from 'rxjs';
import { TabPressTriggerObservable } from '@/signals/navigation';
import { useObservableEffect } from '@/signals/useObservable';

/** The subject emits its last press at once, which has already been handled. */
const presses$ = TabPressTriggerObservable.pipe(skip(1));

/** Calls back when the active tab is pressed again, after `pressCount` earlier presses in a row. */
export const useNavigationTabTrigger = (
  callback: () => void,
  pressCount: number,
  screenName: string,
): void => {
  const last = useRef({ routeName: '', clickCount: 0 });
  useObservableEffect(presses$, (routeName) => {
    const clickCount = routeName === last.current.routeName ? last.current.clickCount + 1 : 0;
    last.current = { routeName, clickCount };
    if (clickCount >= pressCount && routeName === screenName) callback();
  });
};
