import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type View,
} from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { type DayPage } from '@/navigation/dayTabs/DayTabs';

/** A gliding list has arrived by then. */
const GLIDE_MS = 600;
/** Further than this from where the app has put it, a list has been moved by the listener. */
const TOLERANCE = 4;

/** The day's own tab leads to the top of its list, the app's tab to what is on air. */
type Presses = {
  addListener: (type: 'tabPress' | 'focus', listener: () => void) => () => void;
  isFocused: () => boolean;
  getParent: (name: 'MainTabNav') => Pick<Presses, 'addListener'> | undefined;
};

type Options = Pick<DayPage, 'onScroll' | 'keepHeader'> & {
  /** Of the running programme in the list; -1 when there is none. */
  onAirIndex: number;
};

/**
 * Puts the running programme at the top of the list when the page is opened. From then on the list
 * follows the programme only as long as the listener leaves it there.
 */
export const useOnAirPlace = ({ onAirIndex, onScroll, keepHeader }: Options) => {
  const listRef = useRef<ScrollView>(null);
  const rowsRef = useRef<View>(null);
  const onAirRef = useRef<View>(null);
  const [listHeight, setListHeight] = useState(0);
  const [rowTop, setRowTop] = useState<number>();
  const isMotionAllowed = useAnimations();
  const target = onAirIndex < 0 ? undefined : rowTop;

  const offset = useRef(0);
  const placed = useRef<number>(undefined);
  const glide = useRef<ReturnType<typeof setTimeout>>(undefined);

  /** Also when a text unfolds or another type size moves the rows. */
  const measureRows = useCallback((): void => {
    if (rowsRef.current) {
      onAirRef.current?.measureLayout(rowsRef.current, (_left, top) => setRowTop(top));
    }
  }, []);
  useEffect(measureRows, [measureRows, onAirIndex]);

  const place = useEffectEvent((isGliding: boolean): void => {
    if (target === undefined || listHeight === 0) return;
    placed.current = target;
    keepHeader();
    clearTimeout(glide.current);
    if (isGliding && isMotionAllowed) {
      glide.current = setTimeout(() => (glide.current = undefined), GLIDE_MS);
    }
    listRef.current?.scrollTo({ y: target, animated: isGliding && isMotionAllowed });
  });

  useEffect(() => {
    const isFirst = placed.current === undefined;
    const isThere = Math.abs(offset.current - (placed.current ?? 0)) <= TOLERANCE;
    if (isFirst || isThere) place(!isFirst);
  }, [target, listHeight]);
  useEffect(() => () => clearTimeout(glide.current), []);

  const navigation = useNavigation<Presses>();
  useEffect(() => {
    const whenShown = (move: () => void) => () => (navigation.isFocused() ? move() : undefined);
    const stops = [
      navigation.addListener('focus', () => place(false)),
      navigation.addListener(
        'tabPress',
        whenShown(() => listRef.current?.scrollTo({ y: 0 })),
      ),
      navigation.getParent('MainTabNav')?.addListener(
        'tabPress',
        whenShown(() => place(true)),
      ),
    ];
    return () => stops.forEach((stop) => stop?.());
  }, [navigation]);

  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>): void => {
    offset.current = event.nativeEvent.contentOffset.y;
    if (glide.current) keepHeader();
    else onScroll?.(event);
  };

  return {
    listRef,
    rowsRef,
    onAirRef,
    measureRows,
    measureList: ({ nativeEvent }: LayoutChangeEvent): void => {
      // A page that another one covers may have no size for a while.
      if (nativeEvent.layout.height > 0) setListHeight(nativeEvent.layout.height);
    },
    /** Late in the day there would be too little below the programme to bring it to the top. */
    leastHeight: target === undefined ? 0 : target + listHeight,
    handleScroll,
  };
};
