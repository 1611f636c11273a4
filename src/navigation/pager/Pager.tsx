import { type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { getA11yHiddenProps } from '@/components/a11y/utils';

type PagerProps = {
  index: number;
  pages: { key: string; render: () => ReactNode }[];
  /** The listener has moved to another page. */
  onChange: (index: number) => void;
  /** How many pages to each side are ready before the listener moves to them. */
  preload?: number;
};

/** After so long without movement a page has been reached. */
const REST_MS = 80;
/** Less of a page than this, as a share of it, isn't seen. */
const SLIVER = 0.01;

/** A browser needn't draw a page that is far away. */
const hidden = Platform.OS === 'web' ? ({ display: 'none' } as const) : null;

/** At its ends a browser would take the swipe for "back". */
const browserStyle = Platform.select<object>({ web: { overscrollBehaviorX: 'contain' } });

/**
 * Pages that follow the finger. Each is made when it is first needed, then kept with all that it
 * holds.
 */
export const Pager = ({ index, pages, onChange, preload = 0 }: PagerProps) => {
  const scroller = useRef<ScrollView>(null);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const restFrame = useRef(0);
  const place = useRef(index);
  const isMotionAllowed = useAnimations();
  const window = useWindowDimensions();
  const [measured, setMeasured] = useState(0);
  const width = measured || window.width;

  /** Two pages while a finger moves from one to the next. */
  const [seen, setSeen] = useState({ first: index, last: index });
  const isNear = (position: number): boolean =>
    position === index || (position >= seen.first - preload && position <= seen.last + preload);

  const [opened, setOpened] = useState<readonly string[]>([]);
  const isNew = ({ key }: { key: string }, position: number): boolean =>
    isNear(position) && !opened.includes(key);
  if (pages.some(isNew)) setOpened([...opened, ...pages.filter(isNew).map(({ key }) => key)]);

  useLayoutEffect(() => {
    const way = Math.abs(place.current - index);
    // Further off, the way would lead over pages that aren't drawn.
    const isShort = way >= 1 && way <= 1 + preload;
    scroller.current?.scrollTo({ x: index * width, animated: isShort && isMotionAllowed });
    // Only another page or width moves it, not the listener's wish for less motion.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [index, width]);
  const forgetRest = useCallback((): void => {
    clearTimeout(restTimer.current);
    cancelAnimationFrame(restFrame.current);
  }, []);
  useEffect(() => forgetRest, [forgetRest]);

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    const now = nativeEvent.contentOffset.x / width;
    place.current = now;
    const first = Math.floor(now + SLIVER);
    const last = Math.ceil(now - SLIVER);
    if (first !== seen.first || last !== seen.last) setSeen({ first, last });
    forgetRest();
    // A busy browser runs the timer before it tells how far the page has come by then.
    restTimer.current = setTimeout(() => {
      restFrame.current = requestAnimationFrame(() => onChange(Math.round(now)));
    }, REST_MS);
  };
  const measure = ({ nativeEvent }: LayoutChangeEvent): void => {
    // A page that another one covers may have no size for a while.
    if (nativeEvent.layout.width > 0) setMeasured(nativeEvent.layout.width);
  };

  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      contentOffset={{ x: index * width, y: 0 }}
      onLayout={measure}
      onScroll={handleScroll}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      style={[styles.scroller, browserStyle]}
      contentContainerStyle={styles.content}
    >
      {pages.map(({ key, render }, position) => (
        <View
          key={key}
          {...getA11yHiddenProps(position !== index)}
          // No key reaches a page beside the window, or the browser would scroll to it.
          {...(Platform.OS === 'web' ? { inert: position !== index } : null)}
          style={[styles.page, { width }]}
        >
          {opened.includes(key) ? (
            <View style={[styles.page, isNear(position) ? null : hidden]}>{render()}</View>
          ) : null}
        </View>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  content: { height: '100%' },
  page: { flex: 1 },
});
