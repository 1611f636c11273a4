import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type Insets,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScrollViewContentOffsetY$ } from '@/signals/navigation';
import { RING_ROOM } from '@/theme/focusRing';
import { useTheme } from '@/theme/theme';
import { insets as knownInsets } from './layout';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;
type Offset = NativeScrollEvent['contentOffset'];

type HeaderInsetsOptions = {
  scrollViewStyles?: StyleProp<ViewStyle>;
  scrollViewOnScroll?: (event: ScrollEvent) => void;
  /** For lists that grow from the bottom. */
  isUpsideDownScrollView?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Height of what the page keeps in place below the header. */
  bandHeight?: number;
};

const isIos = Platform.OS === 'ios';

const getOffset = ({ nativeEvent }: ScrollEvent, isUpsideDown: boolean): number => {
  const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
  return isUpsideDown
    ? contentSize.height - layoutMeasurement.height - contentOffset.y
    : contentOffset.y;
};

/**
 * A browser scrolls to a focused element; this keeps it and its focus ring clear of the header and
 * the player. A page that the keyboard has made low must keep room for a field and its label.
 */
export const keepInSight = (top: number, bottom: number): ViewStyle | undefined =>
  Platform.select<object>({
    web: {
      scrollPaddingTop: top + RING_ROOM,
      scrollPaddingBottom: `min(${bottom + RING_ROOM}px, 40%)`,
    },
  });

/**
 * An iPhone shows a new list in the view of a closed one, which has lost its insets. It sets them
 * again only if they differ, so each list has its own: nobody sees a part of a point.
 */
export const useContentInset = (top: number): Insets => {
  const [bottom] = useState(Math.random);
  return { top, bottom };
};

/**
 * An iPhone or iPad moves a list to each new offset. Where the space above it changes, as on the
 * search page of a turned iPad, only a list at its top follows.
 */
export const useStartOffset = ({ x, y }: Offset) => {
  const [offset, setOffset] = useState({ x, y });
  const isAtTop = useRef(true);
  useLayoutEffect(() => {
    if (isAtTop.current) setOffset((before) => (before.y === y ? before : { x, y }));
  }, [x, y]);
  const noteScroll = ({ nativeEvent }: ScrollEvent): void => {
    isAtTop.current = nativeEvent.contentOffset.y <= y;
  };
  return { offset, noteScroll };
};

/**
 * Insets for a scrolling list, so that it begins below the header and ends above the mini player.
 */
export const useHeaderInsets = (options: HeaderInsetsOptions = {}) => {
  const { isUpsideDownScrollView = false, scrollViewOnScroll, bandHeight = 0 } = options;
  const { layout, padding } = useTheme();
  const safeAreaInsets = useSafeAreaInsets();
  const headerHeight = layout.headerHeight;
  // A video turns an iPhone, which then has no status bar: the lists below would jump to their tops.
  const top = safeAreaInsets.top || (isIos ? knownInsets.top : 0);
  const headerInset = headerHeight + top + bandHeight;
  const contentInset = useContentInset(headerInset);
  const bottomBars = layout.miniPlayerHeight + layout.mainTabBarHeight + safeAreaInsets.bottom;
  const paddingBottom = isIos ? bottomBars : bottomBars + padding.xxlarge + 60;

  useEffect(() => {
    if (isUpsideDownScrollView) ScrollViewContentOffsetY$.next(headerInset);
  }, [headerInset, isUpsideDownScrollView]);

  return {
    headerHeight,
    headerInset,
    safeAreaInsets,
    scrollViewContentContainerPaddingBottom: paddingBottom,
    refreshControlProps: { progressViewOffset: headerInset },
    scrollViewProps: {
      contentInset,
      contentOffset: { x: 0, y: isIos ? -headerInset : 0 },
      automaticallyAdjustContentInsets: false,
      scrollIndicatorInsets: { top: headerHeight + bandHeight },
      style: [
        options.scrollViewStyles,
        { paddingTop: isIos ? 0 : headerInset },
        keepInSight(headerInset, paddingBottom),
      ],
      contentContainerStyle: [options.contentContainerStyle, { paddingBottom }],
      scrollEventThrottle: 16,
      onScroll: (event: ScrollEvent): void => {
        ScrollViewContentOffsetY$.next(getOffset(event, isUpsideDownScrollView) || 0);
        scrollViewOnScroll?.(event);
      },
    },
  };
};

export type HeaderInsets = ReturnType<typeof useHeaderInsets>;

/** Scrolled less than this, a list still counts as being at its top. */
const TOP_PX = 40;

/** At its top a list may grow above its rows; further down they must keep their place. */
export const useIsAtTop = ({ scrollViewProps }: HeaderInsets) => {
  const [isAtTop, setAtTop] = useState(true);
  const handleScroll = ({ nativeEvent }: ScrollEvent): void =>
    setAtTop(nativeEvent.contentOffset.y - scrollViewProps.contentOffset.y < TOP_PX);
  return { isAtTop, handleScroll };
};
