import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import {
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

type PagerViewProps = {
  /** The page on show. */
  index: number;
  /** The listener has swiped to another one. */
  onIndexChange: (index: number) => void;
  pages: readonly { key: string; content: ReactNode }[];
};

/** Without news for so long the pages have come to rest. */
const REST_MS = 80;

/** Pages side by side, a window's width each: swiped, or moved by whoever sets the index. */
export const PagerView = ({ index, onIndexChange, pages }: PagerViewProps) => {
  const { width } = useWindowDimensions();
  const isMotionAllowed = useAnimations();
  const scrollRef = useRef<ScrollView>(null);
  const offset = useRef(0);
  const placedAt = useRef<number>(undefined);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useLayoutEffect(() => {
    const x = index * width;
    // A turned device moves the pages, not the listener.
    const isMove = placedAt.current === width;
    placedAt.current = width;
    if (Math.abs(offset.current - x) < 1) return;
    scrollRef.current?.scrollTo({ x, animated: isMove && isMotionAllowed });
  }, [index, isMotionAllowed, width]);

  useEffect(() => () => clearTimeout(restTimer.current), []);

  const settle = (): void => {
    const page = Math.round(offset.current / width);
    // A finger may hold two pages halfway.
    const isAtRest = Math.abs(offset.current - page * width) < 2;
    if (isAtRest && page !== index) onIndexChange(page);
  };
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    offset.current = nativeEvent.contentOffset.x;
    clearTimeout(restTimer.current);
    restTimer.current = setTimeout(settle, REST_MS);
  };

  return (
    <ScrollView
      ref={scrollRef}
      horizontal
      pagingEnabled
      contentOffset={{ x: index * width, y: 0 }}
      directionalLockEnabled
      keyboardShouldPersistTaps="handled"
      onScroll={handleScroll}
      scrollEventThrottle={1}
      showsHorizontalScrollIndicator={false}
      style={[styles.pager, browserStyle]}
    >
      {pages.map(({ key, content }, position) => (
        <View
          key={key}
          {...getA11yHiddenProps(position !== index)}
          // No key reaches a page beside the window, or the browser would scroll to it.
          {...(Platform.OS === 'web' ? { inert: position !== index } : null)}
          style={[styles.page, { width }]}
        >
          {content}
        </View>
      ))}
    </ScrollView>
  );
};

/** At its ends a browser would take the swipe for "back". */
const browserStyle = Platform.select<object>({ web: { overscrollBehaviorX: 'contain' } });

const styles = StyleSheet.create({ pager: { flex: 1 }, page: { flex: 1 } });
