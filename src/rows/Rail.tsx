import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { SideScroll } from '@/components/layout/SideScroll';
import { RING_ROOM } from '@/theme/focusRing';
import { getRailSnap, type RailSnap, switchSnap, useMouseAndKeys } from './railMotion';
import { useRailEnd } from './useRailEnd';
import { useViewability } from './useViewability';

export type RailHandle = {
  scrollTo: (offset: number, animated: boolean) => void;
};

type RailProps<Item> = {
  ref?: Ref<RailHandle>;
  /** Identifies the rail while the app runs, so that it keeps its scroll position. */
  memoryKey?: string;
  items: readonly Item[];
  getKey: (item: Item, index: number) => string;
  renderItem: (item: Item, index: number) => ReactNode;
  /** When given, every item gets a box of this width. */
  itemWidth?: number;
  gap?: number;
  /** Free space before the first and after the last item. */
  inset?: number;
  /** Height above and below low items in which a finger still hits them. */
  touchMargin?: number;
  snap?: RailSnap;
  /** Number of items drawn at first; more are drawn as the listener scrolls. */
  firstCount?: number;
  /** Distance from the end that counts as near, in widths of the rail. */
  endDistance?: number;
  onEndReached?: (isNear: boolean) => void;
  onViewableItemsChanged?: (viewable: number[]) => void;
  onOffsetChange?: (offset: number) => void;
  isCentered?: boolean;
  footer?: ReactNode;
  testID?: string;
};

/**
 * The scroll position of each rail. A long page unmounts distant rows, which must look the same
 * when they return.
 */
const leftOffsets = new Map<string, number>();

export const getLeftOffset = (memoryKey: string): number => leftOffsets.get(memoryKey) ?? 0;

/** Marks the items for the web version. */
const railItem = { dataSet: { railItem: '' } };

const VISIBLE_SHARE = 0.5;

/** A short horizontal list. It has few, wide items, so they stay mounted. */
export const Rail = <Item,>(props: RailProps<Item>) => {
  const { items, getKey, renderItem, itemWidth, gap = 0, inset = 0, snap, isCentered } = props;
  const { firstCount = 10, endDistance = 2, onEndReached, onOffsetChange } = props;
  const { memoryKey = '', touchMargin = RING_ROOM } = props;
  const [startOffset] = useState(() => getLeftOffset(memoryKey));
  const { limit, hasHiddenItems, checkEnd, noteMovement } = useRailEnd({
    itemCount: items.length,
    firstCount,
    isReturning: startOffset > 0,
    endDistance,
    onEndReached,
  });
  const scrollRef = useRef<ScrollView>(null);
  const place = useRef({ offset: 0, width: 0, contentWidth: 0 });
  const isScrollable = useRef(false);
  const isPlaced = useRef(startOffset === 0);
  const widths = useRef(new Map<string, number>());
  const shown = items.slice(0, limit);

  const isMotionAllowed = useAnimations();
  useImperativeHandle(
    props.ref,
    () => ({
      scrollTo: (x, animated) =>
        scrollRef.current?.scrollTo({ x, animated: animated && isMotionAllowed }),
    }),
    [isMotionAllowed],
  );

  const viewability = useViewability(() => items.map(getKey), props.onViewableItemsChanged);

  const findVisible = (): string[] => {
    const { offset, width } = place.current;
    let start = inset;
    return shown.map(getKey).filter((key) => {
      const own = itemWidth ?? widths.current.get(key) ?? 0;
      const visible = Math.min(start + own, offset + width) - Math.max(start, offset);
      start += own + gap;
      return own > 0 && visible >= own * VISIBLE_SHARE;
    });
  };

  const watch = (): void => {
    if (props.onViewableItemsChanged) viewability.update(findVisible());
  };
  const update = (): void => {
    const { width, contentWidth } = place.current;
    if (width === 0 || contentWidth === 0) return;
    if (snap && isScrollable.current !== contentWidth > width) {
      isScrollable.current = !isScrollable.current;
      switchSnap(scrollRef, isScrollable.current);
    }
    watch();
    checkEnd(place.current);
  };

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    place.current.offset = nativeEvent.contentOffset.x;
    if (memoryKey && isPlaced.current) leftOffsets.set(memoryKey, place.current.offset);
    onOffsetChange?.(place.current.offset);
    noteMovement();
    update();
  };
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    place.current.width = nativeEvent.layout.width;
    update();
  };
  const handleContentSize = (width: number): void => {
    place.current.contentWidth = width;
    if (!isPlaced.current) {
      isPlaced.current = true;
      scrollRef.current?.scrollTo({ x: startOffset, animated: false });
    }
    update();
  };
  const measure = (key: string, { nativeEvent }: LayoutChangeEvent): void => {
    widths.current.set(key, nativeEvent.layout.width);
    // Phones report the widths of the items after that of the rail.
    watch();
  };

  const snapping = getRailSnap(snap, inset);
  useMouseAndKeys(scrollRef, snap);

  return (
    <SideScroll
      ref={scrollRef}
      testID={props.testID ?? 'teaser-rail'}
      directionalLockEnabled
      alwaysBounceHorizontal={false}
      // On Android, pages that are swiped would otherwise take every swipe on the rail.
      nestedScrollEnabled
      // One event a frame: what follows the scrolling must not lag behind it.
      scrollEventThrottle={1}
      onScroll={handleScroll}
      onLayout={handleLayout}
      onContentSizeChange={handleContentSize}
      {...snapping.scrollProps}
      style={[styles.rail, { marginVertical: -touchMargin }, snapping.railStyle]}
      contentContainerStyle={[
        { paddingHorizontal: inset, paddingVertical: touchMargin, gap },
        isCentered && styles.centered,
      ]}
    >
      {shown.map((item, index) => {
        const key = getKey(item, index);
        return (
          <View
            key={key}
            {...railItem}
            onLayout={itemWidth === undefined ? (event) => measure(key, event) : undefined}
            style={[itemWidth === undefined ? null : { width: itemWidth }, snapping.itemStyle]}
          >
            {renderItem(item, index)}
          </View>
        );
      })}
      {hasHiddenItems ? null : props.footer}
    </SideScroll>
  );
};

const styles = StyleSheet.create({
  rail: { flexGrow: 0, width: '100%' },
  centered: { minWidth: '100%', justifyContent: 'center' },
});
