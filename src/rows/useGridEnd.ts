import { useEffect, useEffectEvent, useRef } from 'react';
import { Dimensions, type View } from 'react-native';
import { Subject, throttleTime } from 'rxjs';

/** Emits whenever the listener scrolls a page of rows. */
export const PageScroll$ = new Subject<void>();

const CHECK_MS = 200;
/** The end is near from half a screen below the visible part. */
const NEAR_SCREENS = 1.5;

/**
 * For a row that is as high as all its items, so that it can't scroll by itself: reports whether
 * its end is near. Loading regardless would push the next rows out of reach.
 */
export const useGridEnd = (itemCount: number, onEndReached: (isNear: boolean) => void) => {
  const grid = useRef<View>(null);
  const check = useEffectEvent((): void => {
    const limit = NEAR_SCREENS * Dimensions.get('window').height;
    grid.current?.measureInWindow((_x, y, _width, height) => {
      const end = y + height;
      // Above the screen, more items would push away what the listener is reading.
      onEndReached(end > 0 && end < limit);
    });
  });
  useEffect(() => {
    check();
    const scrolling = PageScroll$.pipe(
      throttleTime(CHECK_MS, undefined, { leading: true, trailing: true }),
    ).subscribe(() => check());
    return () => scrolling.unsubscribe();
  }, [itemCount]);
  return grid;
};
