import { type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { getA11yHiddenProps } from '@/components/a11y/utils';
import { SideScroll } from '@/components/layout/SideScroll';

type PagerProps = {
  index: number;
  pages: { key: string; render: () => ReactNode }[];
  /** The listener has moved to another page. */
  onChange: (index: number) => void;
  /** How many pages to each side are ready before the listener moves to them. */
  preload?: number;
};

/** After this time without scrolling, the new page counts as reached. */
const REST_MS = 80;
/** The same while the app itself scrolls, because a busy device may begin late. */
const OWN_REST_MS = 500;
/** A smaller visible share of a page is ignored. */
const SLIVER = 0.01;

/** A browser doesn't need to draw distant pages. */
const hidden = Platform.OS === 'web' ? ({ display: 'none' } as const) : null;

/** Pages that the listener swipes. Each is mounted when first needed, and then stays mounted. */
export const Pager = ({ index, pages, onChange, preload = 0 }: PagerProps) => {
  const scroller = useRef<ScrollView>(null);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const restFrame = useRef(0);
  const place = useRef(index);
  const isHeld = useRef(false);
  /** True while the app itself scrolls to a page. */
  const isOnTheWay = useRef(false);
  const isMotionAllowed = useAnimations();
  const window = useWindowDimensions();
  const [measured, setMeasured] = useState(0);
  const width = measured || window.width;
  // Phones jump to a changed offset, so it names only the first page.
  const [startOffset] = useState({ x: index * width, y: 0 });

  /** Two pages are visible while a finger moves from one to the next. */
  const [seen, setSeen] = useState({ first: index, last: index });
  const isNear = (position: number): boolean =>
    position === index || (position >= seen.first - preload && position <= seen.last + preload);

  const [opened, setOpened] = useState<readonly string[]>([]);
  const isNew = ({ key }: { key: string }, position: number): boolean =>
    isNear(position) && !opened.includes(key);
  if (pages.some(isNew)) setOpened([...opened, ...pages.filter(isNew).map(({ key }) => key)]);

  const goTo = (animated: boolean): void =>
    scroller.current?.scrollTo({ x: index * width, animated });

  const forgetRest = useCallback((): void => {
    clearTimeout(restTimer.current);
    cancelAnimationFrame(restFrame.current);
  }, []);
  useEffect(() => forgetRest, [forgetRest]);

  const rest = (): void => {
    // A browser may give up its way to a page when the page’s content arrives.
    if (isOnTheWay.current) goTo(false);
    else onChange(Math.round(place.current));
  };
  const awaitRest = (): void => {
    forgetRest();
    // A finger that rests halfway hasn't decided yet.
    if (isHeld.current) return;
    // A busy browser may run this timer before it reports the latest scroll position.
    restTimer.current = setTimeout(
      () => (restFrame.current = requestAnimationFrame(rest)),
      isOnTheWay.current ? OWN_REST_MS : REST_MS,
    );
  };

  useLayoutEffect(() => {
    const way = Math.abs(place.current - index);
    // No animation to distant pages, because the pages in between aren't drawn.
    const isShort = way >= 1 && way <= 1 + preload;
    goTo(isShort && isMotionAllowed);
    isOnTheWay.current = way > SLIVER;
    if (isOnTheWay.current) awaitRest();
    // Only a new page or width scrolls here, not a change of the motion setting.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [index, width]);

  const hold = (isNowHeld: boolean): void => {
    isHeld.current = isNowHeld;
    isOnTheWay.current = false;
    awaitRest();
  };
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    // A turned phone moves the pages itself, also behind another page, until they have their new width.
    if (Math.abs(nativeEvent.layoutMeasurement.width - width) > 1) return;
    const now = nativeEvent.contentOffset.x / width;
    place.current = now;
    if (Math.abs(now - index) <= SLIVER) isOnTheWay.current = false;
    const first = Math.floor(now + SLIVER);
    const last = Math.ceil(now - SLIVER);
    if (first !== seen.first || last !== seen.last) setSeen({ first, last });
    awaitRest();
  };
  const measure = ({ nativeEvent }: LayoutChangeEvent): void => {
    // A covered page may temporarily have no size.
    if (nativeEvent.layout.width > 0) setMeasured(nativeEvent.layout.width);
  };

  return (
    <SideScroll
      ref={scroller}
      pagingEnabled
      contentOffset={startOffset}
      onLayout={measure}
      onScroll={handleScroll}
      onScrollBeginDrag={() => hold(true)}
      onScrollEndDrag={() => hold(false)}
      scrollEventThrottle={16}
      style={styles.scroller}
      contentContainerStyle={styles.content}
    >
      {pages.map(({ key, render }, position) => (
        <View
          key={key}
          {...getA11yHiddenProps(position !== index)}
          // Pages outside the window must not get the focus, or the browser would scroll to them.
          {...(Platform.OS === 'web' ? { inert: position !== index } : null)}
          style={[styles.page, { width }]}
        >
          {opened.includes(key) ? (
            <View
              // In a browser, `aria-hidden` makes the hidden page keep its layout. Without a height,
              // a long list would mount all its rows.
              {...getA11yHiddenProps(!isNear(position))}
              style={[styles.page, isNear(position) ? null : hidden]}
            >
              {render()}
            </View>
          ) : null}
        </View>
      ))}
    </SideScroll>
  );
};

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  // Behind the full player a page may have no height. To a browser, flat pages have no width either,
  // and it would scroll to the first one.
  content: { height: '100%', minHeight: 1 },
  page: { flex: 1 },
});
